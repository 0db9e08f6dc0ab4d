#include "mystery/MysteryScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"

MysteryScene::MysteryScene() : MyScene(SceneManager::kMystery) {}

void MysteryScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_mystery_map1));
}
