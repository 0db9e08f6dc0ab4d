/*
 * Covers a change of scene with a flight up into the sky and down again. The old scene and the sky
 * slide down together, the switch begins when they arrive, and the bar shows the new scene's
 * loading. Then the new scene and the sky slide back up, and the transition finishes. The sky and
 * the bar are made in `toHideOldState`, so that step must come before all the others.
 */
#include "Classes/utils/AirShipTransitionScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/SwitchProgress.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/sprites/ColorLayer.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

#include <cstdlib>

namespace {

constexpr float kSkyHeight = 3;  // screens

}  // namespace

void AirShipTransitionScene::showSwitchScene(MyScene* newScene) {
    show(new AirShipTransitionScene(newScene));
}

void AirShipTransitionScene::toHideOldState() {
    MyTransitionScene::toHideOldState();
    const auto [width, height] = engine::Director::shared().getWindowSize();
    m_sky = engine::make<engine::ColorLayer>(engine::Color4B{123, 164, 161, 255}, width, kSkyHeight * height);
    // The sky starts just above the screen, three screens high. After sliding down by three it
    // reaches from -2 to 1 screens, so its top third fills the view; `top` lies at 2 in the sky,
    // which is then 0 on the screen.
    m_sky->setPosition({0, height});
    addChild(m_sky);
    auto* top = engine::make<engine::Node>();  // of the sky: what is on the screen while it is loaded
    top->setPosition({0, (kSkyHeight - 1) * height});
    top->setContentSize({width, height});
    m_sky->addChild(top, 2);

    SkeletonFactory* factory = SkeletonFactory::sharedManager();
    engine::Point barPlace(width / 2, height / 2);
    Skeleton* airShip = nullptr;
    factory->createSkeletonAndAnimation(spine_transition_airship, airShip, m_airShip, true);
    if (airShip) {
        airShip->setPosition(barPlace);
        top->addChild(airShip, 1);
        if (Bone* bar = airShip->findBone("airship_52")) bar->setEnable(false);
        // Added only after the ship has been placed, since both start from the middle of the
        // screen. Without a ship the bar stays in the middle.
        barPlace += airShip->getGpPoint();
    }
    Skeleton* clouds = nullptr;
    factory->createSkeletonAndAnimation(spine_transition_airship_cloud, clouds, m_clouds, true);
    if (clouds) {
        clouds->setPosition({width / 2, height});
        top->addChild(clouds, 1);
    }
    for (AnimationPlayer* player : {m_airShip, m_clouds}) {
        // Loading takes no fixed time, so the animations repeat until it is over.
        if (player) player->setLoop(true);
        start(player);
    }
    scatterClouds();

    m_bar = SwitchProgress::create(154, 14, image_ss_loadingbar);
    m_bar->setAnchorPoint({0, 0.5f});
    m_bar->setPosition(barPlace);
    m_bar->setTip("str_please_wait");
    top->addChild(m_bar, 0);

    slide(getOldScene(), -kSkyHeight, &AirShipTransitionScene::toSwitchState);
}

void AirShipTransitionScene::scatterClouds() {
    const auto [width, height] = m_sky->getContentSize();
    // A margin of 1/32 of the screen is kept at the edges. On a 960 by 640 screen the sky is 1920
    // high, which gives x from 30 to 929 and y from 20 to 1899 for the clouds' positions.
    const int left = static_cast<int>(width / 32);
    const int bottom = static_cast<int>(height / kSkyHeight / 32);
    const int right = static_cast<int>(width - left);
    const int top = static_cast<int>(height - bottom);
    for (int i = 0; i < 12; ++i) {
        const ImageData& image = lrand48() & 1 ? image_ss_camp_upcloud3 : image_ss_camp_upcloud2;
        const long x = left + lrand48() % (right - left);
        const long y = bottom + lrand48() % (top - bottom);
        engine::Sprite* cloud = engine::Sprite::fromFrame(image.name);
        // A missing frame ends the scattering; the clouds placed so far stay.
        if (!cloud) return;
        cloud->setPosition(engine::Point(x, y));
        m_sky->addChild(cloud);
    }
}

void AirShipTransitionScene::slide(engine::Node* scene, float heights,
                                   void (AirShipTransitionScene::*then)()) {
    // `heights` counts screens, and a negative number moves down: -3 on a screen 640 high is a way
    // of -1920.
    const engine::Point way(0, heights * engine::Director::shared().getWindowSize().height);
    engine::Action* move =
        engine::make<engine::Ease>(engine::make<engine::MoveBy>(1.0f, way), engine::Ease::Curve::InOut, 3.0f);
    // Each node needs an action of its own, so the scene runs a copy. Only the sky's sequence
    // carries the call, which makes `then` run once.
    scene->runAction(move->copy());
    m_sky->runAction(engine::make<engine::Sequence>(move, engine::make<engine::Call>(this, then)));
}

void AirShipTransitionScene::toShowNewState() {
    MyTransitionScene::toShowNewState();
    // The new scene starts three screens below, where the old one ended, and so comes to rest at 0
    // while the sky returns above the screen.
    getNewScene()->setPositionY(-kSkyHeight * engine::Director::shared().getWindowSize().height);
    slide(getNewScene(), kSkyHeight, &AirShipTransitionScene::toFinishState);
}

void AirShipTransitionScene::displayWhenSwitch(float seconds) {
    // Asking for the progress also hands the new scene the time passed, and its answer is the
    // bar's value.
    m_bar->setValue(getNewScene()->resourceLoadProcess(seconds));
}

void AirShipTransitionScene::update(float seconds) {
    MyTransitionScene::update(seconds);
    // The players are moved on by hand here, and either may be null.
    if (m_airShip) m_airShip->update(seconds);
    if (m_clouds) m_clouds->update(seconds);
}
