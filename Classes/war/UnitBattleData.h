#pragma once

class AttackType;
class DefenceType;
class Ability;
class UnitInfo;

/// The stats of a fighter, or what equipment adds to them.
struct UnitBattleData {
    float hp = 0;
    float mp = 0;
    float ar = 0;    ///< defence
    float at = 0;    ///< attack
    float crt = 0;   ///< chance of a critical blow, 0 to 1
    float aspd = 0;  ///< attack speed
    float mspd = 0;  ///< move speed; negative for whoever walks to the left
    float ahp = 0;   ///< life regained a second
    float amp = 0;   ///< mana regained a second
    float athp = 0;  ///< life gained by a blow
    float atmp = 0;  ///< mana gained by a blow
    float slow = 0;
    float fr = 0;
    float stun = 0;
    float fire = 0;
    float poi = 0;
    float cd = 0;    ///< share by which spells cool down faster
    float miss = 0;  ///< chance to dodge a blow
    float ret = 0;   ///< share of a blow that goes back to the attacker
    float rhm = 0;   ///< share by which the hero's potions restore more
    float ext = 0;   ///< seconds by which the hero's spells last longer
    float erg = 0;   ///< cells by which the hero's spells reach further
    float range = 0;
    AttackType* attackType = nullptr;
    DefenceType* defenceType = nullptr;

    /// What the record's class has at its level.
    [[nodiscard]] static UnitBattleData createData(const UnitInfo& info);
    /// Adds the ability to the stat of its type. What only a hero in battle has (`rhm`, `ext`, `erg`) and
    /// what no stat stands for stays as it is.
    void updateData(const Ability& ability);
    /// Everything but the chance to dodge, which a copy starts without.
    [[nodiscard]] UnitBattleData getCopy() const;
    /// What `to` has more than `from`, again without the chance to dodge; the types are those of `to`.
    [[nodiscard]] static UnitBattleData delta(const UnitBattleData& from, const UnitBattleData& to);
};
