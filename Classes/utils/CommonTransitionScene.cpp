/*
 * Covers the change of scenes with a door that plays one animation to close and another to open.
 * Everything is built when hiding starts. The end of the closing animation leads to the switch
 * state, where the bar is visible and follows the new scene's loading; the end of the opening one
 * finishes the transition. In states other than hiding and showing, the base class does the
 * update.
 */
#include "Classes/utils/CommonTransitionScene.h"

#include "assets/catalogue.h"
#include "Classes/ui/SwitchProgress.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/sprites/NineSlice.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr int kBarWidth = 480;

}  // namespace

void CommonTransitionScene::showSwitchScene(MyScene* newScene) {
    show(new CommonTransitionScene(newScene));
}

void CommonTransitionScene::toHideOldState() {
    MyTransitionScene::toHideOldState();
    const engine::Point centre = pointInSize(getContentSize(), 0.5f, 0.5f);
    engine::Point barPlace = centre;
    // Without a door both players stay null, and the bar is still built, at the centre of the
    // screen.
    if (Skeleton* door =
            SkeletonFactory::sharedManager()->createSkeleton(spine_transition_door, false, true, true)) {
        door->setPosition(centre);
        addChild(door);
        m_comeIn = door->createAnimationPlayer("comein", false);
        m_getOut = door->createAnimationPlayer("getout", false);
        barPlace += door->getGpPoint();
    }

    m_bar = SwitchProgress::create(kBarWidth);
    // Bar and frame are both anchored at the middle of their left edge and share one position, so
    // they line up; that position is the bar's left end, not its centre.
    m_bar->setAnchorPoint({0, 0.5f});
    m_bar->setPosition(barPlace);
    m_bar->setTip("str_please_wait");
    addChild(m_bar);
    m_barFrame = engine::NineSlice::fromFrame(image_ss_loadingbar_wrapper.name, {{58, 35}, {1, 1}});
    m_barFrame->setContentSize({kBarWidth, 70});
    m_barFrame->setAnchorPoint({0, 0.5f});
    m_barFrame->setPosition(barPlace);
    addChild(m_barFrame);
    // Hidden while the door is still closing; toSwitchState shows both parts.
    showBar(false);

    start(m_comeIn);
}

void CommonTransitionScene::toSwitchState() {
    MyTransitionScene::toSwitchState();
    showBar(true);
}

void CommonTransitionScene::toShowNewState() {
    MyTransitionScene::toShowNewState();
    showBar(false);
    start(m_getOut);
}

void CommonTransitionScene::showBar(bool visible) {
    m_bar->setVisible(visible);
    m_barFrame->setVisible(visible);
}

void CommonTransitionScene::displayWhenSwitch(float seconds) {
    m_bar->setValue(getNewScene()->resourceLoadProcess(seconds));
}

void CommonTransitionScene::update(float seconds) {
    if (getState() == State::Hiding) {
        if (!advance(m_comeIn, seconds)) toSwitchState();
    } else if (getState() == State::Showing) {
        if (!advance(m_getOut, seconds)) toFinishState();
    } else {
        MyTransitionScene::update(seconds);
    }
}
