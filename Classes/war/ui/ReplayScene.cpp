#include "Classes/war/ui/ReplayScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"

ReplayScene::ReplayScene() : MyScene(SceneManager::kReplay) {}

void ReplayScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_war_back_common));
}
