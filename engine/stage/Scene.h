#pragma once

#include "engine/stage/Node.h"

namespace engine {

/// The root of a tree that the director shows; as large as the window.
class Scene : public Node {
public:
    Scene();
    bool init() { return true; }

    /// After `onEnter` of a plain replacement, and when the transition into this scene says so.
    virtual void onEnterTransitionDidFinish() {}
    /// Before a transition away from this scene; called by the transition.
    virtual void onExitTransitionStarts() {}
    [[nodiscard]] virtual bool isTransition() const { return false; }
};

}  // namespace engine
