#include "Classes/hero_choose/HeroChooseScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"

HeroChooseScene::HeroChooseScene() : MyScene(SceneManager::kHeroChoose) {}

void HeroChooseScene::onEnter() {
    MyScene::onEnter();
    addChild(UIHelper::createBackground(image_login_bg));
}
