#pragma once

#include "Classes/ui/Notice.h"

/// Tells of what the player has tapped on the battlefield. Its anchor is its middle.
class WarInfoBox : public Notice {
public:
    /// Removes the one that is shown, if any. Leaves a toast there.
    static void hide();

protected:
    /// Without a parent it goes to the scene.
    void present(engine::Node* parent);
    /// Adds a node with its anchor at this point.
    engine::Node* place(engine::Node* node, engine::Point point, engine::Point anchor = {});
    /// Last in `init`.
    void addBack(engine::Size size, const engine::Rect& capInsets);
};
