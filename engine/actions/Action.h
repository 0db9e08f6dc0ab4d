#pragma once

#include "engine/base/Object.h"

namespace engine {

class Node;

/// Something that happens to a node over time or at once. The concrete ones are in Motion.h, Looks.h and
/// Flow.h; make them with `make<MoveTo>(seconds, end)`.
///
/// An action belongs to one node at a time; `copy()` gives a fresh one for another. One that is kept can
/// run again after it has ended. A subclass of its own needs `clone`, `update` and mostly `startWithTarget`.
class Action : public Object {
public:
    /// Which of the objects that it is going to call an action keeps alive.
    enum class Hold { Nothing, AllButNodes, All };

    explicit Action(float duration = 0) : m_duration(duration) {}

    /// Seconds; 0 for one that acts at once, infinite for one that never ends.
    [[nodiscard]] float getDuration() const { return m_duration; }
    [[nodiscard]] int getTag() const { return m_tag; }
    void setTag(int tag) { m_tag = tag; }
    /// Null while it does not run.
    [[nodiscard]] Node* getTarget() const { return m_target; }

    /// A fresh action that does the same, with the same tag.
    [[nodiscard]] Action* copy() const;
    /// What `copy` begins with.
    [[nodiscard]] virtual Action* clone() const = 0;

    /// Called when the action begins; overriders call the base first.
    virtual void startWithTarget(Node* target);
    /// How far the action is: t goes from 0 to exactly 1. A springy ease also goes past 1 on the way.
    virtual void update(float t) override = 0;
    /// Called when it has ended or was stopped.
    virtual void stop();
    /// Told to the outermost action by the node that runs it; those made of others pass it on.
    virtual void holdCalled(Hold /*hold*/) {}

    /// Moves on by this much time; returns what is left over when the action ends within it, else a
    /// negative number.
    virtual float step(float seconds);
    [[nodiscard]] bool isDone() const { return m_done; }

protected:
    void setDuration(float seconds) { m_duration = seconds; }
    /// For actions with a `step` of their own: it has ended.
    void finish() { m_done = true; }
    /// Changes whenever the action is started or stopped.
    [[nodiscard]] unsigned getRun() const { return m_run; }

private:
    friend class ActionList;

    Node* m_target = nullptr;
    double m_elapsed = 0;
    float m_duration;
    int m_tag = -1;
    unsigned m_run = 0;
    unsigned m_pass = 0;  // the scheduler's action step in which it was started
    bool m_done = false;
};

}  // namespace engine
