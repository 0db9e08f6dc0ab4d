/*
 * Plays the tapping hand and builds the endless action that drags it along a path. The node moves
 * and hides, while the skeleton of the animation hangs below it as a child and is advanced from
 * `update` only while the node is visible.
 */
#include "guidance/TapMark.h"

#include "assets/catalogue.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "skeleton/AnimItem.h"
#include "skeleton/Skeleton.h"

TapMark::TapMark() = default;
TapMark::~TapMark() = default;

bool TapMark::init() {
    m_animation = engine::Ref<AnimItem>::adopt(new AnimItem(spine_tuto_click));
    m_animation->setUpdateZOrderEnabled(false);
    if (Skeleton* skeleton = m_animation->getSkeleton()) addChild(skeleton);
    setVisible(false);
    scheduleUpdate();
    return true;
}

void TapMark::showAt(engine::Point position) {
    // An earlier drag would otherwise pull the hand away from its new position.
    stopAllActions();
    setVisible(true);
    setPosition(position);
    m_animation->changePlayer(AnimItem::kDefaultAni, false, true);
}

void TapMark::hide() {
    // A running `repeatDrag` would show the hand again at its next round.
    stopAllActions();
    setVisible(false);
}

void TapMark::update(float seconds) {
    if (isVisible()) m_animation->update(seconds);
}

engine::Action* repeatDrag(engine::Action* move, engine::Point start) {
    using namespace engine;
    constexpr float kWayBackSeconds = 0.1f;
    // `Show` comes first because each round ends hidden. A way of 300 at `kDragGuideSpeed` takes
    // 1.5 seconds, so with the way back a round lasts 1.6.
    return make<Forever>(
        make<Sequence>(make<Show>(), move, make<Hide>(), make<MoveTo>(kWayBackSeconds, start)));
}
