#pragma once

#include "Classes/war/Unit.h"

/// Told of what happens to one unit, to show it. The rules of `BattleListener` hold.
class UnitListener {
public:
    virtual ~UnitListener() = default;
    virtual void onStartFight() = 0;
    virtual void onStateChange(Unit::State now, Unit::State before) = 0;
    virtual void onDoAttack() = 0;
    virtual void onDamage(Unit* attacker, int amount, bool critical) = 0;
    virtual void onHealth(int /*amount*/) {}
    virtual void onWeakenSuspend() = 0;
    /// The id is one of `UnitEffect`; `cause` may be null.
    virtual void onAddEffect(int effectId, Entity* cause) = 0;
    /// Where effects hit the unit, on the screen.
    virtual std::pair<float, float> getUnitEffectPoint(Unit* unit) = 0;
};
