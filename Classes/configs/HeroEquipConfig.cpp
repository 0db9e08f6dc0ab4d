#include "Classes/configs/HeroEquipConfig.h"

#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/war/UnitBattleData.h"

#include <cmath>

void HeroEquipConfig::fromJson(const Json::Value& json) {
    m_equip.fromJson(json);
    HeroItemConfig::fromJson(json);
}

int HeroEquipConfig::getZeus() const {
    return static_cast<int>(std::ceil(static_cast<float>(getCoin()) * ParamsConfig::coin_to_zeus_rate));
}

void HeroEquipConfig::getHeroAbility(UnitBattleData& stats) const {
    for (const Ability& ability : m_equip.getAbilities())
        stats.updateData(ability);
}

std::string HeroEquipConfig::getEffectInfo(int index) const {
    const Ability* ability = rowAt(m_equip.getAbilities(), index);
    return ability ? ability->getAbilityInfo() : "";
}
