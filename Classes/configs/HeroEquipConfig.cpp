/*
 * Joins the equipment's own record to the interface of bag items, passing most questions on to
 * `m_equip`.
 */
#include "Classes/configs/HeroEquipConfig.h"

#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/Prices.h"
#include "Classes/war/UnitBattleData.h"

void HeroEquipConfig::fromJson(const Json::Value& json) {
    // Must come first: the base class builds the name's key from `getLookId`, which reads
    // `m_equip`.
    m_equip.fromJson(json);
    HeroItemConfig::fromJson(json);
}

int HeroEquipConfig::getZeus() const {
    return Prices::ofStoreEquipment(getCoin());
}

void HeroEquipConfig::getHeroAbility(UnitBattleData& stats) const {
    for (const Ability& ability : m_equip.getAbilities())
        stats.updateData(ability);
}

std::string HeroEquipConfig::getEffectInfo(int index) const {
    const Ability* ability = rowAt(m_equip.getAbilities(), index);
    return ability ? ability->getAbilityInfo() : "";
}
