#pragma once

#include "Classes/war/BattleEntityManager.h"

class Unit;

/// All that changes a unit's life, mana or stats: hits, heals, stuns and timed buffs, each an action that
/// waits, acts on its target and ends. Times in seconds; effects are those of `UnitEffect`.
///
/// A start is refused, before it has any effect, when 256 actions run already.
class SkillActionManager : public BattleEntityManager {
public:
    /// How a hit is resolved.
    enum DamageKind {
        kBlow = 0,   ///< may be critical
        kPlain = 1,  ///< never critical
        kSpell = 2,  ///< neither critical nor followed by effects or reflection
    };

    explicit SkillActionManager(BattleManager& battle);

    void startDamageSingleAction(Unit* source, Unit* target, float damage, int kind, float delay, int effect);
    void startDamageRepeatAction(Unit* source, Unit* target, float damage, float duration, int effect);
    void startHealthSingleAction(Unit* target, bool isHp, float amount, float delay, int effect);
    void startHealthRepeatAction(Unit* target, bool isHp, float amount, float duration, int effect);
    void startSuspendAction(Unit* target, int kind, float duration, float delay, int effect);
    void startAttackAction(Unit* source, Unit* target, float value, float duration, int effect);
    void startDefenceAction(Unit* source, Unit* target, float value, float duration, int effect);
    void startAttackSpeedAction(Unit* source, Unit* target, float value, float duration, int effect);
    void startMoveSpeedAction(Unit* source, Unit* target, float value, float duration, int effect);

    /// The whole number that listeners are told.
    [[nodiscard]] static int toShownAmount(float amount);

private:
    template <class Action, class... Arguments>
    void run(int id, Arguments... arguments);
};
