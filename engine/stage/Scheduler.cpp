/*
 * Runs actions, updates and timers in separate passes over nodes and targets it does not own.
 * Actions and updates walk a StageList each, while timers sit in a vector. Unscheduling blanks a
 * timer's entry and the end of `stepTimers` erases it, so indexes hold during a step.
 */
#include "engine/stage/Scheduler.h"

#include <algorithm>

namespace engine {
namespace {

// Sums of frame times miss round numbers by a little: ten steps of 0.1 s are to make 1 s.
constexpr double kTolerance = 1e-6;

}  // namespace

Scheduler::Scheduler() : m_actors(&Node::m_actionSlot), m_updates(&Node::m_updateSlot) {}

void Scheduler::schedule(const Timer& timer, float interval, int repeat, float delay, bool paused) {
    add({timer, interval, repeat, delay > 0 ? delay : interval, 0, m_frame, paused, false});
}

void Scheduler::scheduleOnStage(const Timer& timer, float interval, int repeat, float delay) {
    add({timer, interval, repeat, delay > 0 ? delay : interval, 0, m_frame, false, true});
}

void Scheduler::add(Entry entry) {
    // Blanking the old entry makes the timer start afresh, at the end of the calling order.
    unschedule(entry.timer);
    // A timer given to a paused node must not run before the node is resumed.
    if (const auto* node = dynamic_cast<Node*>(entry.timer.getTarget())) entry.paused |= node->m_paused;
    m_timers.push_back(std::move(entry));
}

void Scheduler::unschedule(const Timer& timer) {
    for (Entry& entry : m_timers) {
        if (entry.timer == timer) entry.timer = {};
    }
}

void Scheduler::unscheduleAll(Object* target) {
    for (Entry& entry : m_timers) {
        if (entry.timer.getTarget() == target) entry.timer = {};
    }
    if (auto* node = dynamic_cast<Node*>(target)) {
        m_updates.remove(node);
        node->m_paused = false;
    }
}

void Scheduler::pauseTarget(Object* target) {
    for (Entry& entry : m_timers) {
        if (entry.timer.getTarget() == target) entry.paused = true;
    }
    if (auto* node = dynamic_cast<Node*>(target)) node->m_paused = true;
}

void Scheduler::resumeTarget(Object* target) {
    for (Entry& entry : m_timers) {
        if (entry.timer.getTarget() == target) entry.paused = false;
    }
    if (auto* node = dynamic_cast<Node*>(target)) node->m_paused = false;
}

void Scheduler::forget(Node* node) {
    m_actors.remove(node);
    m_updates.remove(node);
}

void Scheduler::stepActions(float seconds) {
    ++m_actionPass;
    m_actors.walk([&](Node& node) {
        node.m_actions.step(seconds, m_actionPass);
        if (node.m_actions.isEmpty()) m_actors.remove(&node);
    });
}

void Scheduler::stepUpdates(float seconds) {
    m_updates.walk([&](Node& node) { node.update(seconds); });
}

void Scheduler::stepTimers(float seconds) {
    // Timers added by a call lie beyond this count, and the vector is not shortened until the loop
    // is over.
    const std::size_t count = m_timers.size();
    for (std::size_t i = 0; i < count; ++i) {
        Entry& entry = m_timers[i];
        Object* target = entry.timer.getTarget();
        // Skipped timers gather no time, so a pause delays the next call by its own length.
        if (!target || entry.paused || entry.frame == m_frame) continue;
        // The cast is unchecked: the target of an on-stage timer must be a Node.
        if (entry.onStageOnly && !static_cast<Node*>(target)->isRunning()) continue;
        entry.sinceCall += seconds;
        entry.wait -= seconds;
        if (entry.wait > kTolerance) continue;
        // The overshoot shortens the next wait. With interval 1 and steps of 0.4, the wait reaches
        // -0.2 at the third step and becomes 0.8, so the second call comes at the fifth.
        entry.wait = entry.interval > 0 ? entry.wait + entry.interval : 0;
        const auto passed = static_cast<float>(std::exchange(entry.sinceCall, 0));
        // The call may add timers, and so move this entry.
        const Timer timer = entry.timer;
        // The last call blanks its entry beforehand, so the callback can schedule the same timer
        // again without losing it. A count of 0 is never lowered and runs for ever.
        if (entry.remaining > 0 && --entry.remaining == 0) entry.timer = {};
        timer(passed);
    }
    std::erase_if(m_timers, [](const Entry& entry) { return !entry.timer; });
}

}  // namespace engine
