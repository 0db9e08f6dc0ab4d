/*
 * Plays the named animations of one skeleton, one at a time, and tells a delegate about key points
 * and ends. `changePlayer` starts an animation and clears the marks of the last one; `update`
 * advances it each frame, and at its end `onPlayerOver` reports, then repeats it, goes on to the
 * next state or lets it rest. Delegate calls may start another animation in the middle of this, so
 * marks are set before a call and checked again after it.
 */
#include "skeleton/AnimItem.h"

#include "Classes/utils/ScreenLayout.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/AnimDelegate.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

#include <cmath>

AnimItem::AnimItem() = default;

AnimItem::AnimItem(const ResourceData& resource)
    : AnimItem(SkeletonFactory::sharedManager()->createSkeleton(resource, false, true, true)) {}

// Makes a player for every animation in advance. Without a skeleton there are none, so later
// changes of state do nothing and the item has no place or size.
AnimItem::AnimItem(Skeleton* skeleton) : m_skeleton(skeleton) {
    if (!m_skeleton) return;
    for (const auto& [name, animation] : m_skeleton->getData().animations)
        m_players[name] = m_skeleton->createAnimationPlayer(name, false);
}

AnimItem::~AnimItem() {
    if (m_skeleton) m_skeleton->removeFromParent();
}

// --- States ---

void AnimItem::changePlayer(const std::string& name, bool reverse, bool loop) {
    // An unknown name leaves the running animation untouched.
    const auto found = m_players.find(name);
    if (found == m_players.end()) return;
    if (m_curState.empty() || m_curState == name) {
        ++m_curStateCount;
    } else {
        m_curStateCount = 0;
        m_curStateTotalDuration = 0;
    }
    // With both names equal, a play that does not loop comes to rest at its end, unless another
    // next state is set meanwhile.
    m_curState = m_toNextState = found->first;  // `name` may be one of the two
    m_curStateDuration = 0;
    m_keyPointPassed = m_overReported = false;
    m_loop = loop;
    m_reverse = reverse;
    m_currentPlayer = found->second;
    m_currentPlayer->setReversePlay(reverse);
    m_currentPlayer->reset(false);
    m_currentPlayer->play();
}

void AnimItem::update(float seconds) {
    const engine::Ref<AnimItem> held(this);  // the delegate may drop it
    m_curStateTotalDuration += seconds;
    if (!m_keyPointPassed) m_curStateDuration += seconds;
    updateZOrder();
    // Nothing has been started yet: this frame only tries to start the next state, and the
    // animation advances from the following one.
    if (!m_currentPlayer) {
        changePlayer(m_toNextState, m_reverse, m_loop);
    } else if (!m_currentPlayer->update(seconds)) {
        onPlayerOver();
    } else if (m_delegate && m_keyPointEnabled && !m_keyPointPassed && m_curStateDuration > m_keyPointTime) {
        // Set before the call: if the delegate starts another animation, that one's cleared mark
        // must not be overwritten.
        m_keyPointPassed = true;
        m_curStateDuration = 0;
        // Passes a copy of the name, as the delegate may change the state while it still reads it.
        m_delegate->onKeyPoint(std::string(m_curState));
    }
}

// Runs in every frame in which the player is at its end. `onOver` comes in the first of them,
// `onOverRepeat` in each while the item rests.
void AnimItem::onPlayerOver() {
    reportOver();
    if (m_overReported && m_delegate) m_delegate->onOverRepeat(std::string(m_curState));
    // `changePlayer` clears this mark, so a cleared mark here means a new play has begun, which
    // must not be replaced.
    if (!m_overReported) return;  // the delegate has started something else
    if (m_loop || (!m_toNextState.empty() && m_toNextState != m_curState)) {
        changePlayer(m_toNextState.empty() ? m_curState : m_toNextState, m_reverse, m_loop);
    }
}

void AnimItem::reportOver() {
    if (m_overReported) return;
    m_overReported = true;
    if (m_delegate) m_delegate->onOver(std::string(m_curState));
}

// --- Place ---

void AnimItem::setPosition(engine::Point position) {
    if (m_skeleton) m_skeleton->setPosition(position);
}

engine::Point AnimItem::getPosition() const {
    return m_skeleton ? m_skeleton->getPosition() : engine::Point();
}

engine::Size AnimItem::getSize() const {
    return m_skeleton ? m_skeleton->getSize() : engine::Size();
}

bool AnimItem::hitTest(engine::Point point) const {
    return m_skeleton && m_skeleton->hitTest(point);
}

void AnimItem::setZOrder(int z) {
    if (m_skeleton) m_skeleton->setZOrder(z);
}

int AnimItem::getZOrder() const {
    return m_skeleton ? m_skeleton->getZOrder() : 0;
}

void AnimItem::updateZOrder() {
    if (!m_updateZOrder) return;
    const float height = std::floor(ScreenLayout::getVisibleRect().size.height);
    // The smaller the y, the higher the order: with a height of 640, an item at y 100 gets 540 and
    // one at y 300 gets 340, so the first is drawn in front.
    setZOrder(static_cast<int>(height - getPosition().y));
}
