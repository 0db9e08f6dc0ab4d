#pragma once

#include "Classes/war/Thrown.h"

/// Flies in a bow and follows its target sideways. What copters throw over a distance sometimes circles.
class ThrownBezier : public Thrown {
public:
    void start(Unit* thrower, Unit* target, const ThrownConfig& weapon) override;
    void update(float dt) override;
    [[nodiscard]] float getAngle() const override { return Thrown::getAngle(m_previous); }

protected:
    /// Draws twice.
    void setNormalControlPoint();

private:
    /// Draws three times.
    void setCircleControlPoint();

    SpellPoint m_previous;
    SpellPoint m_control1;  ///< both relative to the start
    SpellPoint m_control2;
    bool m_circles = false;
};
