/*
 * Sends a shell from a fixed point of the sky to a chosen one, after a delay in which it neither
 * moves nor is announced, and on arrival strikes whoever the spell finds there.
 */
#include "Classes/war/ThrownAirStrikes.h"

#include "Classes/war/SkillActionManager.h"
#include "Classes/war/SpellHelper.h"

void ThrownAirStrikes::startAt(SpellPoint point, Unit* caster, int spellId, int level, float damage,
                               float delay) {
    Entity::start();
    m_thrower = caster;
    m_target = nullptr;
    m_spellId = spellId;
    m_level = level;
    m_damage = damage;
    m_delay = delay;
    m_start = m_current = {3, 9};
    m_targetPoint = point;
    m_elapsed = 0;
    m_duration = 2;
    setNormalControlPoint();
    if (delay <= 0) announce(spellId);
}

void ThrownAirStrikes::update(float dt) {
    if (m_delay > 0) {
        m_delay -= dt;
        if (m_delay <= 0) announce(m_spellId);
        // The update that ends the delay does not move the shell, so its flight starts with the
        // next one.
        return;
    }
    ThrownBezier::update(dt);
}

void ThrownAirStrikes::hitTarget() {
    for (Unit* unit :
         SpellHelper::getSpellTargets(m_thrower, m_spellId, m_level, m_targetPoint.x, m_targetPoint.y))
        m_skills->startDamageSingleAction(m_thrower, unit, m_damage, SkillActionManager::kSpell, 0, 0);
    finish();
}
