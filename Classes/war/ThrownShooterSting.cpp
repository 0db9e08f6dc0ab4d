/*
 * Strikes the target and then, one after another, the units found behind it, with the damage
 * worked out once on arrival.
 */
#include "Classes/war/ThrownShooterSting.h"

#include "Classes/war/SkillActionManager.h"
#include "Classes/war/UnitEffect.h"
#include "Classes/war/UnitHelper.h"

void ThrownShooterSting::setChain(int length, float factor, float delay) {
    m_chainLength = length;
    m_chainFactor = factor;
    m_chainDelay = delay;
}

void ThrownShooterSting::hitTarget() {
    const float damage = UnitHelper::getDamage(m_thrower, m_target);
    const int effect = m_chainLength > 0 ? UnitEffect::kSting : UnitEffect::kNone;
    m_skills->startDamageSingleAction(m_thrower, m_target, damage, SkillActionManager::kBlow, 0, effect);
    Unit* next = m_target;
    for (int i = 1; i <= m_chainLength; ++i) {
        // Searches on from the unit struck last, so the chain ends early where nobody stands
        // behind it.
        next = UnitHelper::getNearestBackFriend(next, m_thrower);
        if (!next) break;
        // The factor does not build up: damage 100 and factor 0.5 give 50 for each unit behind.
        m_skills->startDamageSingleAction(m_thrower, next, damage * m_chainFactor, SkillActionManager::kBlow,
                                          m_chainDelay * static_cast<float>(i + 1), effect);
    }
    finish();
}
