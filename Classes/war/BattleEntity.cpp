/*
 * Binds an entity to its battle and copies out pointers to four of its managers.
 */
#include "Classes/war/BattleEntity.h"

#include "Classes/war/BattleManager.h"

void BattleEntity::setBattleManager(BattleManager* battle) {
    m_battle = battle;
    m_skills = &battle->getSkillManager();
    m_spells = &battle->getSpellManager();
    m_picks = &battle->getPickManager();
    m_throwns = &battle->getThrownManager();
}
