/*
 * Turns rows of integers from JSON into an army and back, and sums up its level and population.
 * The army comes from the constructor, the setter, fromJson or setWall; without one the two
 * numbers are 0 and ToJson gives an empty object.
 */
#include "Classes/data/BattleLayout.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/UnitInfo.h"
#include "Classes/war/WallInfo.h"

std::string BattleLayout::check(const Json::Value& rows) {
    return rows.isArray() ? ArmyInfo::check(JsonUtil::getIntegerArrayArray(rows)) : "no list of rows";
}

void BattleLayout::fromJson(const Json::Value& rows, Json::Value* /*mirror*/) {
    // A new object, not a refill: whoever holds the former pointer keeps the former army and has
    // to ask this layout again.
    m_army = std::make_shared<ArmyInfo>();
    m_army->initiate(JsonUtil::getIntegerArrayArray(rows), 1);
}

Json::Value BattleLayout::ToJson() const {
    Json::Value json(Json::objectValue);
    if (m_army) JsonUtil::saveArrayArray(json, "army", m_army->getData());
    return json;
}

void BattleLayout::setWall(int life) {
    if (!m_army) m_army = std::make_shared<ArmyInfo>();
    m_army->addUnitInfo(WallInfo::create(life));
}

int BattleLayout::getLevel() const {
    return m_army ? m_army->getLevel() : 0;
}

int BattleLayout::getPopulation() const {
    if (!m_army) return 0;
    int population = 0;
    for (const auto& unit : m_army->getUnits()) {
        const RecruitLevelConfig* config =
            BattleConfigs::sharedConfigs()->getRecruitLevelConfig(unit->getClassType(), unit->getLevel());
        // A unit whose class and level have no recruit config adds nothing, and the sum goes on.
        if (config && unit->getClassType()->isNormalUnit()) population += config->population;
    }
    return population;
}
