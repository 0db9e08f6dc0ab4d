#pragma once

#include "engine/base/Callback.h"
#include "engine/stage/StageList.h"

#include <concepts>
#include <vector>

namespace engine {

/// Calls objects back as time passes: first the nodes' actions, then every node's `update`, in order of
/// asking, then the timers, in order of scheduling.
///
/// Targets are not held; a timer ends with its target. Timers of any object run here, on stage or not;
/// nodes that want theirs to rest while they are off stage use `Node::schedule`. Everything may be
/// scheduled, unscheduled and released inside a call.
class Scheduler {
public:
    Scheduler();

    using Timer = Callback<void(float)>;

    /// Calls `member` with the seconds since its last call.
    ///
    /// Interval 0 means every frame; otherwise there is at most one call a frame and what is left over counts
    /// for the next. `repeat` is the number of calls, 0 for ever. The first call comes after `delay`, or
    /// without one after the interval, never in the frame of scheduling. The same target and member again
    /// start afresh.
    template <std::derived_from<Object> Target, class Owner>
    void schedule(Target* target, void (Owner::*member)(float), float interval, int repeat = 0,
                  float delay = 0, bool paused = false) {
        schedule(Timer(target, member), interval, repeat, delay, paused);
    }
    void schedule(const Timer& timer, float interval, int repeat = 0, float delay = 0, bool paused = false);

    template <std::derived_from<Object> Target, class Owner>
    void unschedule(Target* target, void (Owner::*member)(float)) {
        unschedule(Timer(target, member));
    }
    void unschedule(const Timer& timer);
    /// Ends all timers of the target and, for a node, its `update` too.
    void unscheduleAll(Object* target);

    /// Timers and `update` of the target rest. For a node, `pauseTarget` rests its actions as well.
    void pauseTarget(Object* target);
    void resumeTarget(Object* target);

    /// Tells that a frame begins: timers scheduled from here on wait for the next one.
    void beginFrame() { ++m_frame; }
    void stepActions(float seconds);
    void stepUpdates(float seconds);
    void stepTimers(float seconds);

private:
    friend class Node;  // asks for its actions, its `update` and timers that rest while it is off stage
    void addActor(Node* node) { m_actors.add(node); }
    void addUpdate(Node* node) { m_updates.add(node); }
    void removeUpdate(Node* node) { m_updates.remove(node); }
    void scheduleOnStage(const Timer& timer, float interval, int repeat, float delay);
    void forget(Node* node);
    [[nodiscard]] unsigned getActionPass() const { return m_actionPass; }

    struct Entry {
        Timer timer;  // empty when it was unscheduled during a step
        float interval;
        int remaining;  // calls, 0 for ever
        double wait;    // until the next call
        double sinceCall;
        unsigned frame;  // in which it was scheduled
        bool paused;
        bool onStageOnly;
    };
    void add(Entry entry);

    StageList m_actors;
    StageList m_updates;
    std::vector<Entry> m_timers;
    unsigned m_actionPass = 0;
    unsigned m_frame = 0;
};

}  // namespace engine
