#pragma once

#include "Classes/war/Thrown.h"

/// Flies straight to where the target stood.
class ThrownLine : public Thrown {
public:
    void start(Unit* thrower, Unit* target, const ThrownConfig& weapon) override;
    void update(float dt) override;
    [[nodiscard]] float getAngle() const override { return Thrown::getAngle(m_targetPoint); }
};
