#pragma once

#include "engine/base/Callback.h"

#include <concepts>
#include <vector>

namespace engine {

class Node;

/// Calls objects back as time passes: first every node's `update`, in order of asking, then the timers, in
/// order of scheduling.
///
/// Targets are not held; a timer ends with its target. Timers of any object run here, on stage or not;
/// nodes that want theirs to rest while they are off stage use `Node::schedule`. Everything may be
/// scheduled, unscheduled and released inside a call.
class Scheduler {
public:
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

    /// `update(dt)` every frame; for nodes, which call these themselves.
    void scheduleUpdate(Object* target, bool paused);
    void unscheduleUpdate(Object* target);

    /// One frame: updates, then timers.
    void step(float seconds);

private:
    struct Update {
        WeakRef<Object> target;
        bool paused;
    };
    struct Entry {
        Timer timer;
        float interval;
        int remaining;
        float delay;
        double elapsed;
        bool paused;
        bool fresh;
    };
    std::vector<Update> m_updates;
    std::vector<Entry> m_timers;
};

}  // namespace engine
