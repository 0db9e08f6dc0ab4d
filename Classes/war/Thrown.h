#pragma once

#include "Classes/war/BattleEntity.h"
#include "Classes/war/SpellPoint.h"

class ClassType;
class GlobalType;
class Unit;
struct ThrownConfig;

/// A projectile: it leaves its thrower, flies to a point of the field and does its harm there.
///
/// Each way of flying is a class of its own. What is thrown hits in any case: a target that has died or gone
/// on meanwhile changes only the harm.
class Thrown : public BattleEntity {
public:
    /// Takes off. The weapon must have an offset.
    virtual void start(Unit* thrower, Unit* target, const ThrownConfig& weapon) = 0;

    [[nodiscard]] float getX() const { return m_current.x; }
    [[nodiscard]] float getY() const { return m_current.y; }
    /// In degrees, for drawing only.
    [[nodiscard]] virtual float getAngle() const = 0;

    [[nodiscard]] Unit* getThrower() const { return m_thrower; }
    /// Null for what is aimed at a point.
    [[nodiscard]] Unit* getTarget() const { return m_target; }
    [[nodiscard]] ClassType* getClassType() const;
    [[nodiscard]] bool isLeft() const;
    [[nodiscard]] BattleManager* getBattleManager() const { return m_battle; }

    /// How far above its place a unit of this kind is drawn, and therefore aimed at, in cells.
    [[nodiscard]] static float getUnitOffsetY(GlobalType* type);

protected:
    using BattleEntity::start;

    /// Where the thrower's hand is in this blow.
    void toLaunchPoint(const ThrownConfig& weapon);
    /// Somewhere on the target's body. Draws twice, but not for a wall.
    void updateTargetPoint();
    /// Shows it. `spellId` is -1 for the shots of a class.
    void announce(int spellId = -1);
    /// Also at once for a flight that takes no time, or for ever.
    [[nodiscard]] bool hasArrived() const;
    /// Does the thrower's damage, as both units are now, and ends.
    virtual void hitTarget();
    [[nodiscard]] float getAngle(SpellPoint towards) const;

    Unit* m_thrower = nullptr;
    Unit* m_target = nullptr;
    SpellPoint m_start;
    SpellPoint m_current;
    SpellPoint m_targetPoint;
    float m_duration = 0;  ///< seconds of the whole flight
    float m_elapsed = 0;
};
