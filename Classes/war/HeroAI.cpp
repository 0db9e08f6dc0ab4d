/*
 * Plays a hero by itself, one update per tick. It casts spells that have been ready for a while,
 * with a gap between casts, and for the left hero it also picks up and drinks potions if the
 * parameters allow. It only posts decisions to the battle and changes no stats itself.
 */
#include "Classes/war/HeroAI.h"

#include "Classes/configs/ParamsConfig.h"
#include "Classes/war/BattleInput.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/BattlePickManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/RedBluePickItem.h"
#include "Classes/war/SpellHelper.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/UnitHelper.h"

// One wait per launcher, matched by index, so the hero's launchers must be complete before the AI
// is made.
HeroAI::HeroAI(Hero& hero) : m_hero(hero), m_waits(hero.getLaunchers().size(), kSpellWaitTime) {}

void HeroAI::update(float dt) {
    if (!m_enabled) return;
    castSpells(dt);
    if (m_gap > 0) m_gap -= dt;
    if (!m_hero.isLeft()) return;
    if (ParamsConfig::eat_rb_effect != 0) pickUpPotions();
    if (ParamsConfig::eat_rb_item != 0) drinkPotions();
}

void HeroAI::castSpells(float dt) {
    for (std::size_t i = 0; i < m_waits.size(); ++i) {
        SpellLauncher& launcher = *m_hero.getLaunchers()[i];
        if (launcher.getState() != SpellLauncher::kReady || launcher.isPassive()) continue;
        // The wait runs only while the spell is ready. Once it is over, a spell that finds no
        // target or mana is tried again each tick.
        if (m_waits[i] > 0) {
            m_waits[i] -= dt;
        } else if (m_gap <= 0 && tryLaunchSpell(launcher)) {
            // The tick's dt is added because update takes it off again right after; with a dt of
            // 0.1 the full gap still remains.
            m_gap = kSpellGap + dt;
            m_waits[i] = kSpellWaitTime;
            // One cast per tick; the waits of later spells stand still in this one.
            return;
        }
    }
}

bool HeroAI::tryLaunchSpell(SpellLauncher& launcher) {
    SpellAiResult aim;
    // Mana is checked first, so no target is searched for a spell that cannot be paid.
    if (!UnitHelper::canHeroLaunchSpellByMP(&m_hero, &launcher) ||
        !SpellHelper::getSpellTargetForEnemyAI(&m_hero, launcher.getSpellID(), launcher.getSpellLevel(),
                                               aim)) {
        return false;
    }
    m_hero.getBattle().postHeroDecision(
        std::make_shared<HeroSpellInput>(m_hero.isLeft(), launcher.getSpellID(), aim.x, aim.y));
    return true;
}

void HeroAI::pickUpPotions() {
    constexpr float kFull = 0.95f;
    constexpr float kFresh = 0.93f;  // players shall see what has dropped before it is gone
    const UnitBattleData& now = m_hero.getCurrentData();
    const UnitBattleData& full = m_hero.getMaxData();
    const bool needsHp = now.hp / full.hp < kFull;
    const bool needsMp = now.mp / full.mp < kFull;
    if (!needsHp && !needsMp) return;
    BattleManager& battle = m_hero.getBattle();
    battle.getPickManager().fetchActiveEntity(RedBluePickItem::kItemID, m_potions);
    for (const Entity* entity : m_potions) {
        const auto& potion = static_cast<const RedBluePickItem&>(*entity);
        const bool isOld = potion.isLying() && potion.getLifePercent() <= kFresh;
        // The needs are not measured again between potions, so several can be posted in one tick.
        if (isOld && (potion.isHpItem() ? needsHp : needsMp))
            battle.postHeroDecision(std::make_shared<PickItemInput>(potion.getIndex()));
    }
    // Empties the list but keeps its memory, so no pointer to a potion is held until the next
    // tick.
    m_potions.clear();
}

void HeroAI::drinkPotions() {
    constexpr float kThirsty = 0.65f;
    const UnitBattleData& now = m_hero.getCurrentData();
    const UnitBattleData& full = m_hero.getMaxData();
    for (const bool isHp : {true, false}) {
        const float share = isHp ? now.hp / full.hp : now.mp / full.mp;
        // The input can name the left side outright, since update returns before this for a right
        // hero. Both bottles may be posted in the same tick.
        if (share < kThirsty && m_hero.getItem(isHp).getState() == HeroRedBlueItem::kReady)
            m_hero.getBattle().postHeroDecision(std::make_shared<UseHeroItemInput>(true, isHp));
    }
}
