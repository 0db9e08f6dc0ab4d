#pragma once

#include "Classes/war/BattleEntity.h"

class Unit;

/// Something that changes a unit's life, mana or stats. There is always a target; heals and stuns have no
/// source.
class SkillAction : public BattleEntity {
public:
    void finish() override;

protected:
    using BattleEntity::start;
    void start(Unit* source, Unit* target, float time, int effect);
    /// Tells the target's listener of the effect that the action was started with.
    void showSkillFontEffect();
    virtual void doAction() = 0;

    Unit* m_source = nullptr;
    Unit* m_target = nullptr;
    float m_time = 0;  ///< seconds that are left

private:
    int m_effect = 0;
};

/// Acts once, after a delay, unless the target has died by then.
class OneTimeSkillAction : public SkillAction {
public:
    void update(float dt) override;
};

/// Acts about every second, the first time after one.
class RepeatSkillAction : public SkillAction {
public:
    void update(float dt) override;

protected:
    using SkillAction::start;
    void start(Unit* source, Unit* target, float duration, int effect);

private:
    float m_clock = 0;
};
