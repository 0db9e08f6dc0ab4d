#include "server/rules/Raids.h"

#include "Classes/configs/ClassType.h"
#include "Classes/war/ArmTechsInfo.h"
#include "server/Dice.h"
#include "server/Player.h"
#include "server/rules/Armies.h"
#include "server/rules/Mail.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewDay.h"
#include "server/rules/Purse.h"

#include <algorithm>
#include <array>

namespace {

constexpr std::array kBuildings{"smith", "barrack", "depot", "store", "lab"};
constexpr std::array kRaiders{kWeakRivalUid, kStrongRivalUid};
constexpr int kMedalsLost = 5;

/// The guard with its technologies and its totems, which never leave the camp.
Rows homeArmy(const Player& player) {
    Rows army = guardArmy(player);
    for (const int totem : player.army.totems) {
        if (totem != 0) army.push_back({totem});
    }
    ArmTechsInfo techs;
    techs.getLevels() = player.army.techs.levels;
    army.push_back(techs.getData());
    return army;
}

}  // namespace

void raidCamp(Player& player) {
    if (player.base.shieldEnd > player.now) return;
    const auto seed = static_cast<int>(player.now / kDay) + player.base.uid;
    Dice dice(static_cast<std::uint64_t>(seed));
    const UserRecord rival = describeUser(player, dice.pick(kRaiders));
    // Far too strong for any guard: the replay has to end as the report says.
    const Rows raiders =
        makeArmy({.level = player.base.level + 8, .seed = seed, .percent = 300, .heroType = rival.heroType});

    const int coins = std::min(player.finance.coin / 20, 50 * (player.base.level + 1));
    const int medals = std::min(player.base.medals, kMedalsLost);
    pay(player, {.coin = coins});
    player.base.medals -= medals;
    player.base.burning.insert(dice.pick(kBuildings));
    fileReport(
        player, Side::Defence,
        {.rival = rival, .stars = 2, .loot = {{ClassType::coin.id, coins}, {ClassType::medal.id, medals}}},
        makeReplay(rival, raiders, describeUser(player, player.base.uid), homeArmy(player), seed));
}

void nameSides(Json::Value& replay, const UserRecord& attacker, const UserRecord& defender) {
    replay["lname"] = attacker.name;
    replay["rname"] = defender.name;
    replay["llv"] = attacker.level;
    replay["rlv"] = defender.level;
    replay["skin"] = "common";
}

Json::Value makeReplay(const UserRecord& attacker, const Rows& attackers, const UserRecord& defender,
                       const Rows& defenders, int seed) {
    Json::Value replay =
        jsonObject({{"sd", seed}, {"v", 2}, {"la", attackers}, {"ra", defenders}, {"input", Rows()}});
    nameSides(replay, attacker, defender);
    return replay;
}
