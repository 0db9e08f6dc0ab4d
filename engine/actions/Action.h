#pragma once

#include "engine/base/Object.h"

namespace engine {

class Node;

/// Something that happens to a node over time or at once. The concrete ones are in the files beside this.
///
/// An action belongs to one node at a time; `copy()` gives a fresh one for another. One that is kept can
/// run again after it has ended.
class Action : public Object {
public:
    explicit Action(float duration = 0) : m_duration(duration) {}

    /// Seconds; 0 for one that acts at once.
    [[nodiscard]] float getDuration() const { return m_duration; }
    [[nodiscard]] int getTag() const { return m_tag; }
    void setTag(int tag) { m_tag = tag; }
    /// Null while it does not run.
    [[nodiscard]] Node* getTarget() const { return m_target; }

    /// A fresh action that does the same.
    [[nodiscard]] virtual Action* copy() const = 0;

    /// Called when the action begins; overriders call the base first.
    virtual void startWithTarget(Node* target);
    /// How far the action is: t goes from 0 to exactly 1.
    virtual void update(float t) override = 0;
    /// Called when it has ended or was stopped.
    virtual void stop();

    /// Moves on by this much time; returns what is left over when the action ends within it, else a
    /// negative number.
    virtual float step(float seconds);
    [[nodiscard]] virtual bool isDone() const;

protected:
    void setDuration(float seconds) { m_duration = seconds; }

private:
    Node* m_target = nullptr;
    float m_duration;
    float m_elapsed = 0;
    bool m_done = false;
    int m_tag = -1;
};

}  // namespace engine
