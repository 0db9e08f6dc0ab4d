#pragma once

#include "Classes/war/ui/WarFigure.h"

namespace engine {
class ProgressTimer;
}

/// The pause of a spell or a potion on its button: a shade that shrinks, and a glow when it is over.
class UIProcessEffect {
public:
    /// Lies in the middle of the node, which outlives it. The sizes are widths.
    UIProcessEffect(engine::Node* node, float shadeSize, float readySize);

    /// How much of the pause is over, from 0 to 1. It glows at 1.
    void setPercent(float percent);
    void showEffect(bool on);
    void update(float dt);

private:
    engine::ProgressTimer* m_shade;
    WarFigure m_glow;
};
