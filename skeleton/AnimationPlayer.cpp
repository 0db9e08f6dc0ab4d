/*
 * Runs a clock through one animation and writes the pose of each moment into the skeleton. An
 * update moves the elapsed time, then `apply` lets the timelines change the bones and has the
 * skeleton place them. Normal animations begin every round from the bind pose, while mixed ones
 * lie over the present pose with a falling weight.
 */
#include "skeleton/AnimationPlayer.h"

#include "skeleton/Skeleton.h"

#include <algorithm>
#include <cstdlib>

AnimationPlayer::AnimationPlayer(const AnimationData& animation, Skeleton& skeleton)
    : m_animation(animation), m_skeleton(skeleton), m_cursors(animation.timelines.size()) {}

float AnimationPlayer::getDuration() const {
    return m_animation.duration;
}

float AnimationPlayer::getPercent() const {
    return m_animation.duration > 0 ? m_elapsed / m_animation.duration : 1;
}

void AnimationPlayer::reset(bool random) {
    m_cycleCompleted = false;
    resetForLoop();
    // Only the time is random; the pose stays that of the start until the next update.
    if (random) m_elapsed = static_cast<float>(lrand48()) * 0x1p-31F * m_animation.duration;
}

void AnimationPlayer::toEndFrame() {
    m_elapsed = m_animation.duration;
}

void AnimationPlayer::resetForLoop() {
    m_elapsed = m_reverse ? m_animation.duration : 0;
    if (m_animation.mixed) return;
    if (!m_skeleton.getActiveAll()) {
        m_skeleton.disableSpBones();
        m_skeleton.enableSpBones(m_animation);
    }
    // Bones without a timeline here would otherwise keep what another animation left in them.
    m_skeleton.setToBindPose();
    apply(1);
}

void AnimationPlayer::apply(float weight) {
    for (std::size_t i = 0; i < m_cursors.size(); ++i)
        m_cursors[i] = m_animation.timelines[i]->update(m_skeleton, m_cursors[i], m_elapsed, weight);
    m_skeleton.updateTransform();
}

bool AnimationPlayer::update(float seconds) {
    if (!m_playing) return false;
    return m_animation.mixed ? updateMixed(seconds) : updateNormal(seconds);
}

bool AnimationPlayer::updateNormal(float seconds) {
    const float duration = m_animation.duration;
    m_elapsed += m_reverse ? -seconds : seconds;
    // With a duration of 1, going from 0.9 by 0.3 gives 0.2 beyond, so a loop goes on at 0.2;
    // backward from 0.1 it goes on at 0.8.
    const float beyond = m_reverse ? -m_elapsed : m_elapsed - duration;
    if (beyond >= 0) {
        if (m_loop) {
            resetForLoop();
            // A frame longer than the whole animation ends where the next round does.
            m_elapsed = m_reverse ? std::max(duration - beyond, 0.0F) : std::min(beyond, duration);
            m_cycleCompleted = true;
        } else {
            m_elapsed = m_reverse ? 0 : duration;
            m_playing = false;
        }
    }
    apply(1);
    return m_playing;
}

bool AnimationPlayer::updateMixed(float seconds) {
    const float duration = m_animation.duration;
    m_elapsed = std::min(m_elapsed + seconds, duration);
    m_playing = m_elapsed < duration;
    // The weight is the share of time left: 0.75 after 0.5 of 2 seconds. A duration of 0 ends at
    // once, so it never divides.
    apply(m_playing ? (duration - m_elapsed) / duration : 0);
    return m_playing;
}
