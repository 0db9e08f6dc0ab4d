/*
 * Builds an enemy from the server's JSON and tells whether the player can fight him now. fromJson
 * sets the plain numbers on each call, but replaces drops, units and user only when their member
 * is present. findObstacle compares the fight counters and then the hero's energy, which HeroData
 * brings up to date on the way.
 */
#include "Classes/data/EnemyItemData.h"

#include "Classes/configs/ClassType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/HString.h"

#include <algorithm>

EnemyItemData::EnemyItemData(int id) : m_id(id), m_user(std::make_shared<UserAccount>()) {}

void EnemyItemData::fromJson(const Json::Value& json) {
    m_costEnergy = countOf(json, "cost_eng");
    m_fighted = countOf(json, "fighted");
    m_fightMax = countOf(json, "fight_max");
    m_recoverCost = countOf(json, "rcost");
    m_isCritical = JsonUtil::GetWithDefault(json, "critical", false);
    if (const Json::Value* drops = JsonUtil::find(json, "drop")) m_drops = JsonUtil::AsVector<int>(*drops);
    if (const Json::Value* units = JsonUtil::find(json, "units")) readUnits(*units);
    if (const Json::Value* user = JsonUtil::find(json, "user")) m_user = UserAccount::create(*user);
}

void EnemyItemData::readUnits(const Json::Value& units) {
    m_units.clear();
    if (!units.isObject()) return;
    for (auto unit = units.begin(); unit != units.end(); ++unit) {
        ClassType* type = ClassType::Get(HString(unit.name()).to<int>(-1));
        // Barrels and rocks only stand around on the battlefield.
        if (!type || type == &ClassType::barrel_none || type == &ClassType::rock_none) continue;
        m_units.push_back({type, countOf(JsonUtil::element(*unit, 0)), countOf(JsonUtil::element(*unit, 1))});
    }
    // Stable, so heroes and the others each keep the order in which they were read: creep A, hero
    // B, creep C becomes B, A, C.
    std::ranges::stable_partition(m_units, [](const stUnitsInfo& unit) { return unit.type->isHero(); });
}

FightObstacle findObstacle(const EnemyItemData& enemy) {
    // Chances go first: after 3 fights of 3 the answer is NoChances, whatever the energy is. A
    // maximum of 0 bars the fight as well.
    if (enemy.getFightedNum() >= enemy.getFightMax()) return FightObstacle::NoChances;
    const int energy = DataManager::SharedManager().getHeroData().updateGetEng();
    return energy < enemy.getCostEnergy() ? FightObstacle::NoEnergy : FightObstacle::None;
}
