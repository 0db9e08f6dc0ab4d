/*
 * Ends a flight by striking whoever a spell's range covers around the place reached, for the value
 * of that spell's level 0.
 */
#include "Classes/war/ThrownRamsNone.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/SpellHelper.h"

void ThrownRamsNone::hitTarget() {
    constexpr int kClaws = 1100;  // a spell that nobody casts, for its range and damage
    const SpellConfig* config = BattleConfigs::sharedConfigs()->getSpellConfig(kClaws);
    // Without the spell or its level nobody is hurt, but the flight still ends.
    if (const SpellConfig::LevelConfig* claws = config ? config->getLevelConfig(0) : nullptr) {
        for (Unit* unit : SpellHelper::getSpellTargets(m_thrower, kClaws, 0, m_current.x, m_current.y))
            m_skills->startDamageSingleAction(m_thrower, unit, claws->value, SkillActionManager::kBlow, 0, 0);
    }
    finish();
}
