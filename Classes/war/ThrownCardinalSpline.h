#pragma once

#include "Classes/war/Thrown.h"

#include <array>

/// Flies a loop before it comes down on its target. No class throws anything in this way yet.
class ThrownCardinalSpline : public Thrown {
public:
    void start(Unit* thrower, Unit* target, const ThrownConfig& weapon) override;
    void update(float dt) override;
    [[nodiscard]] float getAngle() const override { return Thrown::getAngle(m_previous); }

private:
    std::array<SpellPoint, 10> m_points;
    SpellPoint m_previous;
};
