#pragma once

#include "Classes/war/ui/WarFigure.h"

/// The circle that shows how far a dragged spell will reach.
class DragSpellEffect {
public:
    /// Hidden at first.
    explicit DragSpellEffect(engine::Node* parent);

    /// Moves it there; it appears when it was not shown. `range` is its scale.
    void show(engine::Point point, float range);
    /// `gone`: the spell is cast; else it was taken back.
    void fadeOut(bool gone);
    void hide();
    void update(float dt);

private:
    enum State { kShown = 0, kFading = 2, kHidden = 3 };

    WarFigure m_figure;
    State m_state = kHidden;
};
