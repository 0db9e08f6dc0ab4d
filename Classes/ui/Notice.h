#pragma once

#include "engine/stage/Node.h"

/// A short text or picture in the middle of the screen that fades away by itself, and takes no touches.
///
/// There is one at a time, of whatever kind: a new one takes the place of the old one at once.
class Notice : public engine::Node {
public:
    static void removeCurrent();
    /// Null when none is shown.
    [[nodiscard]] static Notice* getCurrent();

    /// Stays in front of dialogs that open later.
    void update(float seconds) override;

protected:
    /// Without a parent it goes to the scene on the screen.
    void present(engine::Node* parent);
};
