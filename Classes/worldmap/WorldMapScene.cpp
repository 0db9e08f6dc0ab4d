#include "Classes/worldmap/WorldMapScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"

WorldMapScene::WorldMapScene() : MyScene(SceneManager::kWorldMap) {}

void WorldMapScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_w_map0));
}
