#pragma once

#include "engine/base/Object.h"

#include <vector>

namespace engine {

class Action;
class Node;

/// The actions that one node runs. Each may start and stop any of them while it is stepped.
class ActionList {
public:
    ActionList();
    ~ActionList();

    /// `pass` is the number of the latest action step.
    void run(Action* action, Node* target, unsigned pass);
    /// Does nothing when the action is null or not among these.
    void stop(Action* action);
    void stopAll();
    /// The node has entered or left the stage.
    void setOnStage(bool onStage);
    /// The first with this tag, or null.
    [[nodiscard]] Action* find(int tag) const;
    [[nodiscard]] bool isEmpty() const;

    /// Moves those on that were not started in this very step, whose number is `pass`.
    void step(float seconds, unsigned pass);

private:
    std::vector<Ref<Action>> m_actions;  // null where one was stopped during a step
    bool m_stepping = false;
    bool m_onStage = false;
};

}  // namespace engine
