/*
 * Counts a hero's potions of one kind and paces how fast they are drunk. fill sets the stock and
 * the amount, startFight makes the bottle ready, and from then on execute and update move it
 * between ready and cooling until the last potion leaves it empty.
 */
#include "Classes/war/HeroRedBlueItem.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/HeroRedBlueConfig.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/UnitEffect.h"

#include <algorithm>

HeroRedBlueItem::HeroRedBlueItem(Hero& hero, bool isHp)
    : m_hero(hero), m_isHp(isHp), m_config(BattleConfigs::sharedConfigs()->getRedBlueConfig(isHp ? 0 : 10)) {}

void HeroRedBlueItem::fill(int count) {
    constexpr int kMost = 10;
    // Without a config the count stays 0, so the bottle never leaves kEmpty and the other methods
    // never reach the null pointer.
    if (!m_config) return;
    const UnitBattleData& stats = m_hero.getCurrentData();
    m_count = std::min(count, kMost);
    // The config value is a share of the maximum: 0.3 of 1000 life is 300, and an rhm of 0.5 makes
    // it 450. Later changes of the stats have no effect until the next fill.
    m_amount = m_config->value * (m_isHp ? m_hero.getMaxData().hp : m_hero.getMaxData().mp);
    if (stats.rhm > 0) m_amount *= 1 + stats.rhm;
    m_elapsed = m_config->coolDown;
}

void HeroRedBlueItem::startFight() {
    if (m_count > 0) m_state = kReady;
}

void HeroRedBlueItem::update(float dt) {
    if (m_state != kCooling) return;
    m_elapsed += dt;
    if (m_elapsed > m_config->coolDown) m_state = kReady;
}

void HeroRedBlueItem::execute() {
    if (m_state != kReady) return;
    m_hero.getSkillManager().startHealthSingleAction(
        &m_hero, m_isHp, m_amount, 0, m_isHp ? UnitEffect::kLifePotion : UnitEffect::kManaPotion);
    --m_count;
    m_elapsed = 0;
    // The last potion starts no pause, since update would otherwise make an empty bottle ready
    // again.
    m_state = m_count > 0 ? kCooling : kEmpty;
}

float HeroRedBlueItem::getPercent() const {
    return m_config && m_config->coolDown > 0 ? std::min(m_elapsed / m_config->coolDown, 1.0f) : 1;
}
