#pragma once

#include "engine/stage/Node.h"

/// A box over the battlefield that tells of what the player has tapped, and fades away by itself. There is
/// one at a time, of whatever kind. Its anchor is its middle.
class WarInfoBox : public engine::Node {
public:
    /// Removes the one that is shown, if any.
    static void hide();

protected:
    /// Takes the place of the one before. Without a parent it goes to the scene.
    void present(engine::Node* parent);
    /// Adds a node with its anchor at this point.
    engine::Node* place(engine::Node* node, engine::Point point, engine::Point anchor = {});
    /// Last in `init`.
    void addBack(engine::Size size, const engine::Rect& capInsets);

private:
    static inline engine::WeakRef<WarInfoBox> s_shown;
};
