#pragma once

#include "Classes/war/UnitArmy.h"

#include <vector>

class Ability;
class AttackType;
class DefenceType;
class GlobalType;
class Hero;
class SpellLauncher;
class Unit;

/// Questions about units on the field: distances, targets, damage, counts. No state of its own.
class UnitHelper {
public:
    /// Bodies this near count as touching.
    static constexpr float kMinOffset = 0.1f;

    // --- Geometry, in cells ---
    /// The gap between two bodies; below 0 when they overlap.
    [[nodiscard]] static float GetDistanceX(const Unit* a, const Unit* b);
    [[nodiscard]] static float GetDistanceY(const Unit* a, const Unit* b);
    [[nodiscard]] static float GetDistance(const Unit* unit, float x, float y);
    [[nodiscard]] static float length(float dx, float dy);
    [[nodiscard]] static bool isXIntersect(const Unit* a, const Unit* b) { return GetDistanceX(a, b) < 0; }
    [[nodiscard]] static bool isYIntersect(const Unit* a, const Unit* b) { return GetDistanceY(a, b) < 0; }
    [[nodiscard]] static bool isTargetValid(const Unit* unit, const Unit* target);
    [[nodiscard]] static bool isTargetInRange(const Unit* unit, const Unit* target, float range);
    [[nodiscard]] static bool isTargetInRange(const Unit* unit, float x, float y, float range);
    /// Ahead, in the unit's band, and within its reach without overlapping it.
    [[nodiscard]] static bool isTargetInAttackRange(const Unit* unit, const Unit* target);
    /// Ahead and touched by the unit's attack box.
    [[nodiscard]] static bool isInAttackRange(const Unit* unit, const Unit* target);
    [[nodiscard]] static float leftGridToBattleLeft(int column, int width, bool isLeft);
    [[nodiscard]] static float leftGridToBattleX(int column, int width, bool isLeft);
    [[nodiscard]] static bool isUnitInGridRange(int column, int row, int width, int height, const Unit* unit,
                                                bool isLeft);
    [[nodiscard]] static Unit* getUnitByLeftBottom(const UnitArmy* army, int column, int row);
    /// Whether v stands nearer the centre than u.
    [[nodiscard]] static bool isInFrontSource(const Unit* u, const Unit* v);
    [[nodiscard]] static Unit* getNearestBackFriend(const Unit* target, const Unit* attacker);
    /// How fast a unit that wants to move at `speed` can, behind `front`; 0 when it must stop.
    [[nodiscard]] static float getMoveSpeed(const Unit* unit, const Unit* front, float speed);

    // --- Targets ---
    [[nodiscard]] static Unit* getNearestTarget(const Unit* unit, const UnitArmy::Rows& rows);
    /// Mode 1: those in the unit's band; 3: the first unblocked of each row; else all in reach. Nearest
    /// first; draws once for each that is exactly as far as another.
    static void getNearestTargets(const Unit* unit, const UnitArmy::Rows& rows, int maxCount,
                                  std::vector<Unit*>& out, int mode);

    // --- Damage ---
    [[nodiscard]] static float getDamage(AttackType* attackType, float attack, DefenceType* defenceType,
                                         float defence, bool heroVsHero);
    [[nodiscard]] static float getDamage(const Unit* attacker, const Unit* target);
    /// From -2 to 2; positive when class a counters class b.
    [[nodiscard]] static int getClassRestriction(ClassType* a, ClassType* b);

    // --- Kinds ---
    [[nodiscard]] static bool isShooter(const Unit* unit);
    [[nodiscard]] static bool isBoomer(const Unit* unit);
    [[nodiscard]] static bool isLongAttack(const Unit* unit);
    /// A casting unit cannot be hurt.
    [[nodiscard]] static bool isUnitHurtAble(const Unit* unit);
    [[nodiscard]] static bool isUnitCountToDead(const Unit* unit);

    // --- Heroes ---
    [[nodiscard]] static bool canHeroLaunchSpell(const Hero* hero, const SpellLauncher* launcher);
    [[nodiscard]] static bool canHeroLaunchSpellByMP(const Hero* hero, const SpellLauncher* launcher);
    /// The set of which five pieces are worn, or -1.
    [[nodiscard]] static int getActiveEquipGroup(const std::vector<int>& lookIds);
    [[nodiscard]] static std::vector<const Ability*> getSetBonusAbilities(GlobalType* heroType,
                                                                          const std::vector<int>& lookIds);

    // --- Drops and counts ---
    /// The potion that a dying unit drops, or -1.
    [[nodiscard]] static int createRedBlueItem(const Unit* unit);
    /// [class id, count...], by class id.
    [[nodiscard]] static std::vector<int> getAliveDatasInUnitArmy(const UnitArmy* army);
    [[nodiscard]] static std::vector<int> getDeadDatasInUnitArmy(const UnitArmy* army);
    /// Rows [class id, level, count], then [wall class id] when the wall fell.
    [[nodiscard]] static std::vector<std::vector<int>> getDeadDatasInUnitArmy2(const UnitArmy* army);

    [[nodiscard]] static int floatToIntBits(float value);
    [[nodiscard]] static float intBitsToFloat(int bits);
};
