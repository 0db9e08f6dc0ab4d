/*
 * Starts damage, heals, stuns and temporary stat changes on units, each as a pooled action object.
 * The public start methods only choose the action class and its id; run fetches or creates the
 * object, starts it and puts it among the active ones. From there its update decides when it acts
 * and when it finishes. Amounts are applied to the unit as floats and turned into whole numbers
 * just for the listener.
 */
#include "Classes/war/SkillActionManager.h"

#include "Classes/war/DamageOnceAction.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitHelper.h"
#include "Classes/war/UnitListener.h"

#include <algorithm>

namespace {

constexpr int kActiveCapacity = 256;
constexpr int kRecycleCapacity = 128;

/// Each kind of action is pooled under its own id.
enum ActionId {
    kDamageOnce,
    kDamageRepeat,
    kHealthOneTime,
    kHealthRepeat,
    kSuspend,
    kAttack,
    kDefence,
    kAttackSpeed,
    kMoveSpeed,
};

// Hurts the target by the full damage at each beat, not by a share of a total.
class DamageRepeatAction : public RepeatSkillAction {
public:
    void start(Unit* source, Unit* target, float damage, float duration, int effect) {
        // Set before the base start, since that already hands this action to the target's
        // listener.
        m_damage = damage;
        RepeatSkillAction::start(source, target, duration, effect);
    }

protected:
    using RepeatSkillAction::start;
    void doAction() override {
        if (!UnitHelper::isUnitHurtAble(m_target)) {
            // Ends the whole effect, not just this beat. The return has to follow at once, because
            // finish sets m_target to null.
            finish();
            return;
        }
        m_target->damage(m_damage);
        if (UnitListener* listener = m_target->getListener()) {
            listener->onDamage(m_source, SkillActionManager::toShownAmount(m_damage), false);
        }
    }

private:
    float m_damage = 0;
};

// Restores life or mana once, after the delay. Potions use it, with their flight time or 0 as the
// delay.
class HealthOneTimeAction : public OneTimeSkillAction {
public:
    void start(Unit* target, bool isHp, float amount, float delay, int effect) {
        m_isHp = isHp;
        m_amount = amount;
        OneTimeSkillAction::start(nullptr, target, delay, effect);
    }

protected:
    using OneTimeSkillAction::start;
    void doAction() override {
        m_target->toHealing();
        // The sign is not checked, and the listener below is told the amount asked for, whatever
        // the unit makes of it.
        m_isHp ? m_target->deltaHp(m_amount) : m_target->deltaMp(m_amount);
        if (UnitListener* listener = m_target->getListener()) {
            listener->onHealth(SkillActionManager::toShownAmount(m_amount));
        }
    }

private:
    bool m_isHp = false;
    float m_amount = 0;
};

// Restores the full amount at each beat. Only life is reported to the listener; a mana beat
// returns before that.
class HealthRepeatAction : public RepeatSkillAction {
public:
    void start(Unit* target, bool isHp, float amount, float duration, int effect) {
        m_isHp = isHp;
        m_amount = amount;
        RepeatSkillAction::start(nullptr, target, duration, effect);
    }

protected:
    using RepeatSkillAction::start;
    void doAction() override {
        m_target->toHealing();
        if (!m_isHp) {
            m_target->deltaMp(m_amount);
            return;
        }
        m_target->deltaHp(m_amount);
        if (UnitListener* listener = m_target->getListener()) {
            listener->onHealth(SkillActionManager::toShownAmount(m_amount));
        }
    }

private:
    bool m_isHp = false;
    float m_amount = 0;
};

// Waits for the delay, then hands the stun to the unit and is finished; the duration is passed on
// and not counted here.
class SunspendAction : public OneTimeSkillAction {
public:
    void start(Unit* target, int kind, float duration, float delay, int effect) {
        m_kind = kind;
        m_duration = duration;
        OneTimeSkillAction::start(nullptr, target, delay, effect);
    }

protected:
    using OneTimeSkillAction::start;
    void doAction() override {
        // Tested when the delay is over, not at the launch, so a target that cannot be hurt at
        // that moment is spared.
        if (UnitHelper::isUnitHurtAble(m_target)) m_target->toSuspend(m_kind, m_duration);
    }

private:
    int m_kind = 0;
    float m_duration = 0;
};

/// Changes a stat for a while, also when the target dies meanwhile. Several on one unit add up.
template <auto Change>
class LastingSkillAction : public SkillAction {
public:
    void start(Unit* source, Unit* target, float value, float duration, int effect) {
        SkillAction::start(source, target, duration, effect);
        // Must be set before doAction, which applies it and may replace it with what the unit
        // returns.
        m_value = value;
        m_elapsed = 0;
        showSkillFontEffect();
        doAction();
    }
    void update(float dt) override {
        // Here m_time stays the whole duration and m_elapsed runs up to it. Whether the target is
        // alive is not asked, so the change is taken back in any case.
        m_elapsed += dt;
        if (m_elapsed < m_time) return;
        (m_target->*Change)(-m_value);
        // Comes after the change has been taken back, because it clears m_target.
        finish();
    }

protected:
    using SkillAction::start;
    void doAction() override {
        // The return type of Change picks the branch at compile time. If it returns nothing, the
        // requested value is undone later. If it returns a number, that one is undone: 30
        // requested and 20 returned means -20 at the end.
        if constexpr (std::is_void_v<decltype((m_target->*Change)(m_value))>) {
            (m_target->*Change)(m_value);
        } else {
            m_value = (m_target->*Change)(m_value);  // what the unit tells to take back
        }
    }

private:
    // What will be subtracted at the end, which may differ from the value given to start.
    float m_value = 0;
    float m_elapsed = 0;
};

using AttackSkillAction = LastingSkillAction<&Unit::deltaAttack>;
using DefenceSkillAction = LastingSkillAction<&Unit::deltaDefence>;
using AttackSpeedSkillAction = LastingSkillAction<&Unit::deltaAttackSpeed>;
using MoveSpeedSkillAction = LastingSkillAction<&Unit::deltaMoveSpeed>;

}  // namespace

SkillActionManager::SkillActionManager(BattleManager& battle)
    : BattleEntityManager(battle, kActiveCapacity, kRecycleCapacity) {}

int SkillActionManager::toShownAmount(float amount) {
    constexpr float kMost = 2e9f;  // equipment of other players may claim anything
    // The limit lies below the largest int, 2147483647, because converting a float beyond that
    // range is undefined. 5e9 is shown as 2000000000, and 12.9 as 12.
    return static_cast<int>(std::clamp(amount, -kMost, kMost));
}

template <class Action, class... Arguments>
void SkillActionManager::run(int id, Arguments... arguments) {
    // With no room the action is dropped without a sign to the caller. This has to be tested
    // before start: a lasting action changes the stat there, and without updates it would never
    // take the change back.
    if (!hasRoom()) return;
    // The id must belong to this Action class alone, since whatever the pool returns for it is
    // used as that class.
    auto* action = fetchEntity<Action>(id);
    if (!action) {
        // Only a new object gets its id and battle; a recycled one goes straight to start, which
        // therefore has to reset all its other state.
        action = new Action;
        action->id = id;
        action->setBattleManager(&getBattle());
    }
    action->start(arguments...);
    addEntityToActive(action);
}

void SkillActionManager::startDamageSingleAction(Unit* source, Unit* target, float damage, int kind,
                                                 float delay, int effect) {
    run<DamageOnceAction>(kDamageOnce, source, target, damage, kind, delay, effect);
}

// The damage is meant per beat: 20 over 3 seconds, updated in steps of 0.25, hits twice and takes
// 40 in all.
void SkillActionManager::startDamageRepeatAction(Unit* source, Unit* target, float damage, float duration,
                                                 int effect) {
    run<DamageRepeatAction>(kDamageRepeat, source, target, damage, duration, effect);
}

void SkillActionManager::startHealthSingleAction(Unit* target, bool isHp, float amount, float delay,
                                                 int effect) {
    run<HealthOneTimeAction>(kHealthOneTime, target, isHp, amount, delay, effect);
}

// Like repeated damage, the amount counts per beat and the first beat comes after about a second.
void SkillActionManager::startHealthRepeatAction(Unit* target, bool isHp, float amount, float duration,
                                                 int effect) {
    run<HealthRepeatAction>(kHealthRepeat, target, isHp, amount, duration, effect);
}

// The duration comes before the delay here; swapped, both would still compile as floats.
void SkillActionManager::startSuspendAction(Unit* target, int kind, float duration, float delay, int effect) {
    run<SunspendAction>(kSuspend, target, kind, duration, delay, effect);
}

// The value is added within this call, not at the next update, and taken back after the duration.
void SkillActionManager::startAttackAction(Unit* source, Unit* target, float value, float duration,
                                           int effect) {
    run<AttackSkillAction>(kAttack, source, target, value, duration, effect);
}

void SkillActionManager::startDefenceAction(Unit* source, Unit* target, float value, float duration,
                                            int effect) {
    run<DefenceSkillAction>(kDefence, source, target, value, duration, effect);
}

void SkillActionManager::startAttackSpeedAction(Unit* source, Unit* target, float value, float duration,
                                                int effect) {
    run<AttackSpeedSkillAction>(kAttackSpeed, source, target, value, duration, effect);
}

// A negative value works the same way: -0.3 is applied now and undone with the opposite sign. Two
// overlapping calls run as separate actions, each with its own end.
void SkillActionManager::startMoveSpeedAction(Unit* source, Unit* target, float value, float duration,
                                              int effect) {
    run<MoveSpeedSkillAction>(kMoveSpeed, source, target, value, duration, effect);
}
