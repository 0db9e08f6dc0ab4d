/*
 * Reads the tutorial's ready-made armies and separates each hero from the army that it leads.
 * `fromJson` files the layout under the kind that the row names, then moves the matching unit from
 * the army to the table of heroes. The getters look up these two tables, and spells and equipment
 * come from the stored hero.
 */
#include "Classes/configs/TutorialFormationConfig.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/HeroInfo.h"

#include <algorithm>

namespace {

// "hero_x#2" is looked up as "hero_x". A name that contains "hero" but no "#" gives null, and its
// row is skipped.
GlobalType* kindOf(const std::string& name) {
    if (name.find("hero") == std::string::npos) return GlobalType::Get(name);
    const std::size_t end = name.rfind('#');
    return end == std::string::npos ? nullptr : GlobalType::Get(name.substr(0, end));
}

}  // namespace

void TutorialFormationConfig::fromJson(const Json::Value& group) {
    for (const Json::Value& row : JsonUtil::member(group, "data")) {
        GlobalType* const kind = kindOf(JsonUtil::asString(JsonUtil::member(row, SPara::kName)));
        if (!kind) continue;
        auto layout = std::make_shared<BattleLayout>();
        layout->fromJson(JsonUtil::member(row, "data"), nullptr);
        // A later row of the same kind replaces the layout, so the last of several names for one
        // hero decides.
        m_layouts[kind] = layout;

        ArmyInfo& army = *layout->getArmyInfo();
        const auto& units = army.getUnits();
        // A unit of class `witch_none` is passed over even when its kind matches, and stays in the
        // army.
        const auto found = std::find_if(units.begin(), units.end(), [kind](const auto& unit) {
            return unit->getUnitType() == kind && unit->getClassType() != &ClassType::witch_none;
        });
        // The layout is kept without a hero, so `getBattleLayout` may find something where
        // `getHeroInfo` gives null.
        if (found == units.end()) continue;
        // The shared pointer is stored before the army lets go of the unit, which keeps the hero
        // alive. A unit that is no `HeroInfo` is stored as null.
        m_heroes[kind] = std::dynamic_pointer_cast<HeroInfo>(*found);
        army.removeUnitInfo(found->get());
    }
}

void TutorialFormationConfig::clear() {
    m_layouts.clear();
    m_heroes.clear();
}

std::shared_ptr<BattleLayout> TutorialFormationConfig::getBattleLayout(GlobalType* kind) const {
    const auto found = m_layouts.find(kind);
    return found == m_layouts.end() ? nullptr : found->second;
}

std::shared_ptr<HeroInfo> TutorialFormationConfig::getHeroInfo(GlobalType* kind) const {
    const auto found = m_heroes.find(kind);
    return found == m_heroes.end() ? nullptr : found->second;
}

std::vector<int> TutorialFormationConfig::getHeroSpells(ClassType* hero) const {
    const auto info = getHeroInfo(hero->toUnitType());
    return info ? info->getSpells() : std::vector<int>();
}

std::vector<int> TutorialFormationConfig::getEquipDatas(ClassType* hero) const {
    const auto info = getHeroInfo(hero->toUnitType());
    return info ? info->getEquipIds() : std::vector<int>();
}
