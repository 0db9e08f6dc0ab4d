#pragma once

#include "engine/sprites/ColorLayer.h"

namespace engine {

/// A layer that fills its size with a passage from one colour to another. Its own opacity fades both.
class GradientLayer : public ColorLayer {
public:
    /// `direction` points from the first colour to the second: (0, -1) is from the top down.
    bool init(Color4B start, Color4B end, Point direction = {0, -1});

protected:
    void updateColor() override;

private:
    Color4B m_start;
    Color4B m_end;
    Point m_direction;
};

}  // namespace engine
