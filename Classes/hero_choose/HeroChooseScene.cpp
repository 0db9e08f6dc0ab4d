/*
 * Puts the layer with the heroes on the stage and reports to the server that the player has got
 * this far.
 */
#include "Classes/hero_choose/HeroChooseScene.h"

#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/hero_choose/HeroChooseLayer.h"
#include "Classes/utils/JsonBuilder.h"
#include "net/GameNet.h"
#include "net/Requests.h"

HeroChooseScene::HeroChooseScene() : MyScene(SceneManager::kHeroChoose) {}

void HeroChooseScene::onEnter() {
    MyScene::onEnter();
    addChild(HeroChooseLayer::create());
    // Sent without a callback: the choice goes on whatever the server answers.
    GameNet::instance().request(Requests::kSetCheckpoint,
                                JsonBuilder().set("v", TutorialCheckPoint::hero_choose.id).build(), nullptr,
                                false);
}
