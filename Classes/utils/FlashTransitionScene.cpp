/*
 * Plays the change between two scenes in three steps, each ended by its animation: the flash over
 * the old scene, the sign over full light, and the sign played backwards while the light fades.
 * `toHideOldState` makes all the parts, with light and sign still invisible; the later states only
 * show, start or remove them. `update` drives the states and moves on when `advance` returns
 * false.
 */
#include "Classes/utils/FlashTransitionScene.h"

#include "assets/catalogue.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/actions/Looks.h"
#include "engine/sprites/ColorLayer.h"
#include "engine/stage/Director.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

FlashTransitionScene::FlashTransitionScene(MyScene* newScene, engine::Point flashPoint)
    : MyTransitionScene(newScene), m_flashPoint(flashPoint) {}

void FlashTransitionScene::showSwitchScene(MyScene* newScene, const engine::Point& flashPoint) {
    show(new FlashTransitionScene(newScene, flashPoint));
}

void FlashTransitionScene::toHideOldState() {
    MyTransitionScene::toHideOldState();
    SkeletonFactory* factory = SkeletonFactory::sharedManager();
    factory->createSkeletonAndAnimation(spine_map_screenswitch, m_flash, m_flashPlayer, true);
    if (m_flash) {
        m_flash->setPosition(m_flashPoint);
        // Flash and sign get order 1, so both are drawn above the light.
        addChild(m_flash, 1);
    }
    start(m_flashPlayer);

    const auto [width, height] = engine::Director::shared().getWindowSize();
    m_light = engine::make<engine::ColorLayer>(engine::Color4B{255, 255, 223, 255}, width, height);
    m_light->setVisible(false);
    addChild(m_light);

    m_sign = factory->createSkeleton(spine_transition_common, false, true, true);
    // The light is already made here, because the later states use it without a check. Without a
    // sign both of its players stay null.
    if (!m_sign) return;
    m_sign->setPosition(pointInSize(getContentSize(), 0.5f, 0.5f));
    m_sign->setVisible(false);
    addChild(m_sign, 1);
    m_born = m_sign->createAnimationPlayer(SkeletonFactory::kBornAni, false);
    m_bornReversed = m_sign->createAnimationPlayer(SkeletonFactory::kBornAni, false);
    if (m_bornReversed) m_bornReversed->setReversePlay(true);
}

void FlashTransitionScene::toSwitchState() {
    MyTransitionScene::toSwitchState();
    if (m_flash) m_flash->removeFromParent();
    start(m_born);
    // Light and sign appear in the same step in which the flash goes.
    if (m_sign) m_sign->setVisible(true);
    m_light->setVisible(true);
}

void FlashTransitionScene::toShowNewState() {
    MyTransitionScene::toShowNewState();
    start(m_bornReversed);
    m_light->runAction(engine::make<engine::FadeOut>(0.8f));
}

void FlashTransitionScene::update(float seconds) {
    switch (getState()) {
        case State::Hiding:
            if (!advance(m_flashPlayer, seconds)) toSwitchState();
            break;
        case State::Switching: {
            // Needs both: if the animation ends first, the light stays until loading is done; if
            // loading ends first, the animation still plays out.
            const bool loaded = getNewScene()->resourceLoadEnd();
            if (!advance(m_born, seconds) && loaded) toShowNewState();
            break;
        }
        case State::Showing:
            if (!advance(m_bornReversed, seconds, 0.05f)) toFinishState();
            break;
        case State::Finished:
            break;
    }
}
