/*
 * Carries out one hit in a fixed order. It first asks whether the target averts it, then draws for
 * a critical, starts the side effects, deals the damage and perhaps throws half of it back.
 * Listeners hear of the results but decide nothing. Spells can be averted too, but they cause no
 * side effects and are not reflected.
 */
#include "Classes/war/DamageOnceAction.h"

#include "Classes/configs/AbilityType.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ClassAction.h"
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitEffect.h"
#include "Classes/war/UnitHelper.h"
#include "Classes/war/UnitListener.h"

namespace {

constexpr float kHitEffectTime = 3;
constexpr float kStaggerTime = 0.5f;

}  // namespace

// The base keeps the units, delay and effect; damage and kind wait here until doAction needs them.
void DamageOnceAction::start(Unit* source, Unit* target, float damage, int kind, float delay, int effect) {
    OneTimeSkillAction::start(source, target, delay, effect);
    m_damage = damage;
    m_kind = kind;
}

void DamageOnceAction::doAction() {
    if (isAverted()) return;
    BattleRandom& random = m_battle->getRandom();
    const bool critical =
        m_kind == SkillActionManager::kBlow && random.RandomBoolean(m_source->getCurrentData().crt);
    const bool isSpell = m_kind == SkillActionManager::kSpell;
    // Comes before the damage, so the target's state is judged as it was when the blow arrived.
    if (!isSpell) startHitEffects(critical);

    const float damage = critical ? 2 * m_damage : m_damage;
    m_target->damage(damage);
    const float reflected = m_target->getCurrentData().ret;
    // The stat is the chance, not the share, which is fixed at half. A critical blow of 40 deals
    // 80 and sends back 40. That goes directly to the source and not through another hit, so it is
    // not blocked, dodged or reflected in turn.
    if (!isSpell && reflected > 0 && random.RandomBoolean(reflected)) {
        const float back = damage * 0.5f;
        m_source->damage(back);
        if (UnitListener* listener = m_source->getListener()) {
            listener->onDamage(m_target, SkillActionManager::toShownAmount(back), false);
        }
    }
    if (UnitListener* listener = m_target->getListener()) {
        listener->onDamage(m_source, SkillActionManager::toShownAmount(damage), critical);
    }
}

bool DamageOnceAction::isAverted() {
    int effect = UnitEffect::kNone;
    ClassAction* const defence = m_target->getClassAction();
    if (!UnitHelper::isUnitHurtAble(m_target)) {
        effect = UnitEffect::kImmune;
    } else if (!defence) {
        return false;
    } else if (defence->onTryBlock(m_source)) {
        effect = UnitEffect::kBlocked;
    } else if (m_battle->getRandom().RandomBoolean(m_target->getCurrentData().miss)) {
        effect = UnitEffect::kDodged;
    } else {
        return false;
    }
    if (UnitListener* listener = m_target->getListener()) listener->onAddEffect(effect, this);
    return true;
}

void DamageOnceAction::startHitEffects(bool critical) {
    AbilityType* const ability = m_source->getAbilityTypeProp();
    const UnitBattleData& source = m_source->getCurrentData();
    // A target that is already suspended is not suspended again, so a row of stunning hits does
    // not restart the time.
    if (m_target->getState() != Unit::kSuspended) startSuspend(ability, critical);

    // Every such hit starts a burn, poison or slow of its own beside those that run already.
    if (ability == &AbilityType::fire || ability == &AbilityType::poi) {
        m_skills->startDamageRepeatAction(
            m_source, m_target, m_source->getAbiliTypeValue(ability), kHitEffectTime,
            ability == &AbilityType::fire ? UnitEffect::kBurning : UnitEffect::kPoisoned);
    } else if (ability == &AbilityType::slow) {
        m_skills->startMoveSpeedAction(m_source, m_target, -source.slow, kHitEffectTime, 0);
    }
    if (source.athp > 0) m_skills->startHealthSingleAction(m_source, true, source.athp, 0, 0);
    if (source.atmp > 0) m_skills->startHealthSingleAction(m_source, false, source.atmp, 0, 0);
}

// One suspension at most: a stunning or freezing ability goes before the short stagger of a
// critical hit, even when the hit is critical.
void DamageOnceAction::startSuspend(AbilityType* ability, bool critical) {
    if (ability == &AbilityType::stun) {
        m_skills->startSuspendAction(m_target, UnitSuspend::kStun, kHitEffectTime, 0, 0);
    } else if (ability == &AbilityType::fr) {
        m_skills->startSuspendAction(m_target, UnitSuspend::kFreeze, kHitEffectTime, 0, 0);
    } else if (critical) {
        m_skills->startSuspendAction(m_target, UnitSuspend::kStagger, kStaggerTime, 0, 0);
    }
}
