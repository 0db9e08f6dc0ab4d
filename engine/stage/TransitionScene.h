#pragma once

#include "engine/stage/Scene.h"

namespace engine {

/// A scene shown between two others, both of which it holds.
///
/// It draws neither by itself, and exits the outgoing and enters the incoming one when it likes. At its
/// `finish` the director makes the incoming scene the running one without entering it again.
class TransitionScene : public Scene {
public:
    /// The outgoing scene is the running one; it may be null.
    bool init(Scene* incoming);

    [[nodiscard]] bool isTransition() const override { return true; }
    [[nodiscard]] Scene* getIncoming() const { return m_incoming; }
    [[nodiscard]] Scene* getOutgoing() const { return m_outgoing; }

    /// Ends the transition at the next frame's start, unless another scene has been asked for by then.
    void finish();

private:
    Ref<Scene> m_incoming;
    Ref<Scene> m_outgoing;
};

}  // namespace engine
