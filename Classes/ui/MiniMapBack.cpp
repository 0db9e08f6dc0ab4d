/*
 * Plays the opening and closing of a scroll and reports its progress through the value of
 * `updateAni`. `showBorn` and `showDie` start a phase, and each frame's update advances it until
 * it falls back to idle. One-time answers are given in a single frame, so the owner must look at
 * every one.
 */
#include "Classes/ui/MiniMapBack.h"

#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr float kAlmostOpenTime = 0.4f;  // seconds
constexpr engine::Point kCloseButtonShift{12, 0};

}  // namespace

MiniMapBack* MiniMapBack::create(const ResourceData& skeleton) {
    return engine::make<MiniMapBack>(skeleton);
}

bool MiniMapBack::init(const ResourceData& skeleton) {
    m_skeleton = SkeletonFactory::sharedManager()->createSkeleton(skeleton, false, true, true);
    // Without a skeleton the players stay null, and `updateAni` treats a null player as one that
    // has finished.
    if (!m_skeleton) return true;
    const engine::Size size = m_skeleton->getSize();
    setContentSize(size);
    m_skeleton->setPosition({size.width / 2, size.height / 2});
    addChild(m_skeleton);
    m_on = m_skeleton->createAnimationPlayer("on", false);
    m_off = m_skeleton->createAnimationPlayer("off", false);
    return true;
}

void MiniMapBack::showBorn() {
    // Each opening gives its early signal anew.
    m_signalled = false;
    play(kOpening, m_on);
}

void MiniMapBack::showDie() {
    play(kClosing, m_off);
}

void MiniMapBack::play(Phase phase, AnimationPlayer* player) {
    m_phase = phase;
    m_elapsed = 0;
    m_current = player;
    if (!player) return;
    player->reset(false);
    player->play();
}

MiniMapBack::Phase MiniMapBack::updateAni(float seconds) {
    if (m_phase == kIdle) return kIdle;
    const bool running = m_current && m_current->update(seconds);
    m_elapsed += seconds;
    // Also when the opening is over sooner: the owner waits for it.
    if (m_phase == kOpening && !m_signalled && (m_elapsed > kAlmostOpenTime || !running)) {
        m_signalled = true;
        return kAlmostOpen;
    }
    if (running) return m_phase;
    // Answers once and goes idle in the same step. Without a player, an opening gives
    // `kAlmostOpen`, then `kOpened`, then `kIdle` on three updates.
    return std::exchange(m_phase, kIdle) == kOpening ? kOpened : kClosed;
}

engine::Point MiniMapBack::closeBnPosition() const {
    const Bone* bone = m_skeleton ? m_skeleton->findBone("bone4") : nullptr;
    return bone ? m_skeleton->getPosition() + bone->getWorldPosition() + kCloseButtonShift : engine::Point{};
}
