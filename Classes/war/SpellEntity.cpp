#include "Classes/war/SpellEntity.h"

#include "Classes/war/Hero.h"

void SpellEntity::update(float dt) {
    // Whoever is stunned right after the cast goes on with it afterwards.
    if (!m_started && m_cast.caster.getState() == Unit::kSuspended) return;
    m_started = true;

    if (m_elapsed >= m_cast.config.getTiming()) {
        m_effect.attack(m_cast);
        finish();
        return;
    }
    const float before = m_elapsed;
    m_elapsed += dt;
    const bool passesPrelude = before < m_effect.preludeTime && m_elapsed >= m_effect.preludeTime;
    if (m_effect.prelude && passesPrelude) m_effect.prelude(m_cast);
}
