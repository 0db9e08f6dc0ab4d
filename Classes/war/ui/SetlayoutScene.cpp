#include "Classes/war/ui/SetlayoutScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"

SetlayoutScene::SetlayoutScene() : MyScene(SceneManager::kSetLayout) {}

void SetlayoutScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_war_back_common));
}
