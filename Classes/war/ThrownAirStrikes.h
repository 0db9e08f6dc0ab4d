#pragma once

#include "Classes/war/ThrownBezier.h"

/// A shell of the air strike. It waits for its turn, and then falls from the same point of the sky.
class ThrownAirStrikes : public ThrownBezier {
public:
    void startAt(SpellPoint point, Unit* caster, int spellId, int level, float damage, float delay);
    void update(float dt) override;

protected:
    void hitTarget() override;

private:
    int m_spellId = 0;
    int m_level = 0;
    float m_damage = 0;
    float m_delay = 0;
};
