/*
 * Sets up a skill from its id and level, and fills descriptions with the stats of the hero in
 * `DataManager`.
 */
#include "Classes/data/HeroSpellItem.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/war/UnitBattleData.h"

// The base wants a count, hence the 1; the level is set separately.
HeroSpellItem::HeroSpellItem(int id, int level) {
    initiate(id, 1);
    setLevel(level);
    m_config.initiate(id);
}

std::string HeroSpellItem::fillDescription(int level, const std::string& description) const {
    const HeroData& hero = DataManager::SharedManager().getHeroData();
    return m_config.fillDescription(level, description, hero.getHeroEquipAttribute(),
                                    hero.getHeroBattleData());
}
