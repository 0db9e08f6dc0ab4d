#pragma once

#include <json/forwards.h>

class ClassType;
class Unit;

/// How the units of one class fight. One object serves all of them in all battles, so it keeps nothing of
/// a battle.
class ClassAction {
public:
    explicit ClassAction(ClassType* type) : m_class(type) {}
    virtual ~ClassAction() = default;

    /// Reads the class's row of "class_action.conf".
    virtual void init(const Json::Value& /*row*/) {}
    /// The blow of the unit against its current target.
    virtual void onUnitDoAttack(Unit* unit) = 0;
    /// Whether a unit of this class blocks the attacker's blow. May draw.
    [[nodiscard]] virtual bool onTryBlock(Unit* /*attacker*/) { return false; }

    [[nodiscard]] ClassType* getClassType() const { return m_class; }

private:
    ClassType* m_class;
};
