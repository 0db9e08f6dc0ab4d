#include "Classes/hero_choose/HeroChooseScene.h"

#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/hero_choose/HeroChooseLayer.h"
#include "Classes/utils/JsonBuilder.h"
#include "net/GameNet.h"

namespace {

constexpr int kTutorialStep = 335;

}  // namespace

HeroChooseScene::HeroChooseScene() : MyScene(SceneManager::kHeroChoose) {}

void HeroChooseScene::onEnter() {
    MyScene::onEnter();
    addChild(HeroChooseLayer::create());
    GameNet::instance().request(
        kTutorialStep, JsonBuilder().set("v", TutorialCheckPoint::hero_choose.id).build(), nullptr, false);
}
