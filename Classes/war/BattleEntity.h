#pragma once

#include "Classes/utils/Entity.h"

class BattlePickManager;
class BattleManager;
class SkillActionManager;
class SpellManager;
class ThrownManager;

/// Something short-lived in a battle: a hit, a projectile, a spell, a dropped potion.
class BattleEntity : public Entity {
public:
    /// Before the first start. The battle outlives its entities.
    void setBattleManager(BattleManager* battle);

protected:
    BattleManager* m_battle = nullptr;
    SkillActionManager* m_skills = nullptr;
    SpellManager* m_spells = nullptr;
    BattlePickManager* m_picks = nullptr;
    ThrownManager* m_throwns = nullptr;
};
