#pragma once

#include "Classes/war/Thrown.h"

/// Falls as it flies, arced like an arrow or flat like a bullet, and hits whatever way it passes its target.
class ThrownGravity : public Thrown {
public:
    explicit ThrownGravity(bool arced) : m_arced(arced) {}

    void start(Unit* thrower, Unit* target, const ThrownConfig& weapon) override;
    void update(float dt) override;
    [[nodiscard]] float getAngle() const override;

private:
    /// So that it comes down that far from its start.
    void setSpeed(float dx, float dy, float speed);

    bool m_arced;
    SpellPoint m_velocity;  ///< cells a second
    float m_gravity = 0;
    float m_timeLeft = 0;
};
