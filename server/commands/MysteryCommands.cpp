#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Armies.h"
#include "server/rules/Drops.h"
#include "server/rules/Fights.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Purse.h"

#include <algorithm>
#include <utility>

namespace {

const MysteryLandConfig& kLand = MysteryLandConfig::_instance;

/// Null at the end of the way.
const MysteryLandNodeConfig* nextNode(const Player& player) {
    require(player.base.level >= kLand.openLevel, Error::LevelTooLow);
    const std::vector<int>& passed = player.hero.mystery.passed;
    return rowAt(kLand.nodes, passed.empty() ? 0 : passed.back() + 1);
}

/// Refuses when no fight comes next, or he has failed too often.
int nextFight(const Player& player) {
    const MysteryLandNodeConfig& node = found(nextNode(player), Error::NotNow);
    require(node.getIsWar(), Error::NotNow);
    require(player.hero.mystery.failures < kLand.failMax, Error::NoMoreToday);
    return node.getId();
}

/// A treasure's dialog shows one thing, before it is claimed.
void layOutTreasure(Player& player) {
    const MysteryLandNodeConfig* node = nextNode(player);
    player.hero.mystery.treasure.clear();
    if (node && !node->getIsWar())
        player.hero.mystery.treasure.emplace_back(ClassType::ruby.id, 1 + node->getId() / 2);
}

void pass(Player& player, int node) {
    player.hero.mystery.passed.push_back(node);
    layOutTreasure(player);
}

// The client keeps what it was told of a node, so its enemy does not grow with the player.

UserRecord keeperOf(const Player& player, int node) {
    return describeWanderer(player, node, std::min(kLand.openLevel - 2 + 2 * node, lastLevel()));
}

Rows armyOf(const UserRecord& keeper, int node) {
    return makeArmy(
        {.level = keeper.level, .seed = node, .percent = 70 + 5 * node, .heroType = keeper.heroType});
}

/// The way begins anew. Where it has not begun yet, that is not counted.
Reply restart(Request& request) {
    MysteryProgress& progress = request.player.hero.mystery;
    require(progress.restarts > 0, Error::NoMoreToday);
    if (progress.passed.empty() && progress.failures == 0) return {};
    progress = {.restarts = progress.restarts - 1};
    request.player.hidden.fight.reset();
    layOutTreasure(request.player);
    return {};
}

/// The treasure that comes next.
Reply claimTreasure(Request& request) {
    Player& player = request.player;
    const MysteryLandNodeConfig& node = found(nextNode(player), Error::NotNow);
    require(!node.getIsWar(), Error::NotNow);
    give(player, player.hero.mystery.treasure);
    pass(player, node.getId());
    return {};
}

/// Who holds a node, won or not.
Reply describeNode(Request& request) {
    const int node = request.body.id();
    require(found(rowAt(kLand.nodes, node)).getIsWar(), Error::NotFound);
    const UserRecord keeper = keeperOf(request.player, node);
    return {{"units", describeUnits(armyOf(keeper, node))},
            {"drop", mysteryDrops(request.player.hero.type, node)},
            {"user", keeper}};
}

/// The army that comes next.
Reply showEnemy(Request& request) {
    const int node = nextFight(request.player);
    const UserRecord keeper = keeperOf(request.player, node);
    return describeFight(armyOf(keeper, node), keeper);
}

/// The fight begins.
Reply startFight(Request& request) {
    openFight(request, FightKind::Mystery, nextFight(request.player));
    return {};
}

/// The fight has ended.
Reply endFight(Request& request) {
    Player& player = request.player;
    const FightEnd end = closeFight(player, FightKind::Mystery, request.body);
    Reply reply = rewardFight(player, end);
    if (!end.isWon) {
        ++player.hero.mystery.failures;
        return reply;
    }
    pass(player, end.target);
    const std::vector<int> drops = mysteryDrops(player.hero.type, end.target);
    const Rewards chests = fillChests([&] { return drawLoot(drops, 1 + end.target / 4, request.dice); });
    give(player, {chests.front()});
    reply.body["rew2"] = toJson(chests);
    return reply;
}

/// The failures are forgotten.
Reply buyChances(Request& request) {
    require(std::exchange(request.player.hero.mystery.failures, 0) > 0, Error::NotNow);
    pay(request.player, {.zeus = kLand.failReset});
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kRestartMystery, restart},
    {Requests::kClaimTreasure, claimTreasure},
    {Requests::kDescribeNode, describeNode, News::Later},
    {Requests::kShowMysteryEnemy, showEnemy},
    {Requests::kStartMysteryFight, startFight},
    {Requests::kEndMysteryFight, endFight},
    {Requests::kBuyMysteryFights, buyChances},
};

}  // namespace

std::span<const Command> mysteryCommands() {
    return kCommands;
}
