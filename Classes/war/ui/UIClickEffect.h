#pragma once

#include "Classes/war/ui/WarFigure.h"

/// The flash on a button of the hero's panel that has been used.
class UIClickEffect {
public:
    /// Lies in the middle of the node, which outlives it.
    explicit UIClickEffect(engine::Node* node);

    void showEffect();
    void update(float dt);

private:
    WarFigure m_flash;
};
