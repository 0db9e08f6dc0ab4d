#include "login/LoginScene.h"

#include "assets/catalogue.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/loadres/PListResourceUnit.h"
#include "guidance/SuggestionManager.h"
#include "login/WelcomeLayer.h"

#include <utility>

LoginScene::LoginScene() : MyScene(SceneManager::kLogin) {}

void LoginScene::onEnter() {
    MyScene::onEnter();
    // Whoever has played until now must not go on syncing behind the title.
    DataManager::SharedManager().setIsLogined(false);
    AlliaManager::SharedManager().reset();
    m_welcome = WelcomeLayer::create();
    addChild(m_welcome);
    SuggestionManager::initData();
}

void LoginScene::onExit() {
    const MyScene* next = std::exchange(m_welcome, nullptr)->getNextScene();
    const bool keepsBackground = next && next->getSceneType() == SceneManager::kHeroChoose;
    MyScene::onExit();
    // The rest of the group stays: loading bars are needed everywhere.
    engine::make<PListResourceUnit>(&plist_ui_login1)->resycle();
    if (!keepsBackground) engine::make<ImageResourceUnit>(&image_login_bg)->resycle();
}
