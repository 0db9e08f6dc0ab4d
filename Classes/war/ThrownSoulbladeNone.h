#pragma once

#include "Classes/war/ThrownLine.h"

#include <vector>

class Hero;

/// The sword wind: sweeps over its targets and back to the hero, who keeps casting until it returns. Each
/// target is struck on both ways.
class ThrownSoulbladeNone : public ThrownLine {
public:
    /// The weapon's speed must be above 0.
    void startSweep(Hero* hero, const ThrownConfig& weapon, const std::vector<Unit*>& targets, float damage,
                    float reach);
    void update(float dt) override;
    void finish() override;

private:
    /// Sets out from where it is.
    void sweepTo(SpellPoint end);

    std::vector<Unit*> m_targets;  ///< in the order in which they are struck
    std::vector<float> m_times;    ///< seconds from setting out: to the start, each target and the end
    std::size_t m_stop = 0;        ///< which of them comes next
    float m_damage = 0;
    float m_speed = 0;
    bool m_returning = false;
};
