#include "login/LoginScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/sprites/Sprite.h"

LoginScene::LoginScene() : MyScene(SceneManager::kLogin) {}

void LoginScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_login_bg));
    engine::Sprite* heroes = ResourceDataHelper::createSpirte(image_login_heros);
    heroes->setAnchorPoint({0, 0});
    addChild(heroes);
    engine::Sprite* logo = ResourceDataHelper::createSpirte(image_login_logo);
    logo->setPosition(pointInSize(getContentSize(), 0.5f, 0.5f));
    addChild(logo);
}
