#include "Classes/map/MapScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"

MapScene::MapScene() : MyScene(SceneManager::kMap) {}

void MapScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_war_back_forest));
}
