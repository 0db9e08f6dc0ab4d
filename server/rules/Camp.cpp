/*
 * Derives a player's limits from his stored levels: a technology's level leads to its row in the
 * tables, and the row to the value. Units go the same way, from class and level to a recruit row
 * that says how much room one soldier takes. Nearly all of it only reads; setTechLevel and
 * placeGuard write, and both take the wall's life in the guard from the wall technology.
 */
#include "server/rules/Camp.h"

#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TechLevels.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "server/Player.h"

#include <algorithm>

namespace {

// A missing row counts as 0, so a technology without data at this level does not fail.
int techValue(const Player& player, const TechType& tech) {
    const TechLevelData* row = techRow(player, tech, techLevel(player, tech));
    return row ? row->v : 0;
}

bool isSoldier(int id) {
    const ClassType* type = ClassType::Get(id);
    return type && type->isNormalUnit();
}

}  // namespace

int techLevel(const Player& player, const TechType& tech) {
    const auto level = player.base.techs.levels.find(tech.name);
    return level == player.base.techs.levels.end() ? 0 : level->second;
}

const TechLevelData* techRow(const Player& player, const TechType& tech, int level) {
    return TechsConfig::getLevelData(&tech, level, player.hero.type);
}

void setTechLevel(Player& player, const TechType& tech, int level) {
    // Must come before the loop, since wallLife reads the level back from here.
    player.base.techs.levels[tech.name] = level;
    for (std::vector<int>& row : player.army.guard) {
        if (row.at(0) == ClassType::wall_none.id) row.at(1) = wallLife(player);
    }
}

bool isVip(const Player& player) {
    // The last moment still counts, and an end of 0 is no VIP at all.
    return player.base.vipEnd != 0 && player.base.vipEnd >= player.now;
}

int coinLimit(const Player& player) {
    return techValue(player, TechType::store);
}

int energyLimit(const Player& player) {
    return techValue(player, TechType::eng_max) + (isVip(player) ? ParamsConfig::vip_extra_eng : 0);
}

int wallLife(const Player& player) {
    return techValue(player, TechType::wall);
}

int populationLimit(const Player& player) {
    int limit = techValue(player, TechType::popu);
    // Each purchase opens one step, in order: with 2 bought, the first two steps add their room
    // and the rest add 0. Purchases beyond the last step add nothing.
    int bought = player.army.roomPurchases;
    for (const auto& step : BuyExtendedConfig::sharedConfigs()->getPopuSteps())
        limit += bought-- > 0 ? step.popu : 0;
    return limit;
}

int population(const Player& player) {
    const auto roomOf = [&player](int unit) {
        // The room goes by the present level of the class, so a new level also changes what
        // soldiers already there take. What is no normal unit has no row and takes none.
        const RecruitLevelConfig* row = recruitRow(unit, unitLevel(player, unit));
        return row ? row->population : 0;
    };
    int room = 0;
    for (const auto& [unit, count] : player.army.reserve)
        room += roomOf(unit) * count;
    for (const std::vector<int>& row : player.army.guard)
        room += roomOf(row.at(0));
    for (const RecruitOrder& order : player.army.recruiting.orders)
        room += roomOf(order.unit) * order.count;
    return room;
}

int heroClass(int heroType) {
    const ClassType* type = ClassType::getHeroClassType(heroType);
    return type ? type->id : 0;
}

std::vector<int> unitClasses(int heroType) {
    std::vector<int> ids;
    for (const ClassType* type : BarrackConfig::sharedConfigs()->getUnitList(heroType)) {
        if (type) ids.push_back(type->id);
    }
    return ids;
}

// A class without an entry in unitLevels is closed, however high the arms technology is.
bool isUnitOpen(const Player& player, int unit) {
    return player.army.unitLevels.contains(unit) &&
           BarrackConfig::sharedConfigs()->getBarrackLvByClassType(player.hero.type, ClassType::Get(unit)) <=
               techLevel(player, TechType::arms);
}

int unitLevel(const Player& player, int unit) {
    // Tested first, so the hero's level never comes from unitLevels.
    if (unit == heroClass(player.hero.type)) return player.base.level;
    const auto level = player.army.unitLevels.find(unit);
    return level == player.army.unitLevels.end() ? 0 : level->second;
}

const RecruitLevelConfig* recruitRow(int unit, int level) {
    if (!isSoldier(unit)) return nullptr;
    return BattleConfigs::sharedConfigs()->getRecruitLevelConfig(ClassType::Get(unit), level);
}

void placeGuard(Player& player, Rows units) {
    // A wall among the given rows is dropped and built anew below, so the guard ends with one wall
    // and its life is never the caller's choice.
    std::erase_if(units, [](const auto& row) { return row.at(0) == ClassType::wall_none.id; });
    // An empty guard is weak too. The unchecked row[0] relies on the line above, where at(0)
    // throws for an empty row.
    player.army.isGuardWeak = std::ranges::none_of(units, [](const auto& row) { return isSoldier(row[0]); });
    units.push_back({ClassType::wall_none.id, wallLife(player)});
    player.army.guard = std::move(units);
}
