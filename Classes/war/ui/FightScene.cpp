#include "Classes/war/ui/FightScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"

FightScene::FightScene() : MyScene(SceneManager::kFight) {}

void FightScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_war_back_common));
}
