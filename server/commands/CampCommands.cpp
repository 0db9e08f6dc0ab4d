#include "Classes/configs/BldFixConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Price.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/TechLevels.h"
#include "Classes/configs/TechType.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Dice.h"
#include "server/Player.h"
#include "server/rules/Camp.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"
#include "server/rules/Timers.h"

#include <algorithm>

namespace {

struct Prize {
    int id;
    int count;
    int percent;
};

/// In the order of the lottery's wheel.
constexpr Prize kPrizes[] = {
    {101, 300, 14},  // coins
    {10000, 2, 10},  // potions of life
    {100, 10, 6},    // zeus
    {11000, 5, 9},   // a material
    {101, 1000, 8},  //
    {10002, 3, 8},   // speed-ups
    {107, 2, 4},     // rubies
    {10001, 2, 10},  // potions of mana
    {101, 3000, 3},  //
    {11001, 5, 9},   //
    {10003, 3, 7},   // stones
    {106, 10, 8},    // energy
    {100, 100, 1},   //
    {10023, 1, 3},   // a shield
};

/// Takes from the mine what the storehouse has room for.
Reply emptyMine(Request& request) {
    Player& player = request.player;
    const int coins = std::min(player.finance.mined, coinRoom(player));
    player.finance.mined -= coins;
    give(player, {{ClassType::coin.id, coins}});
    if (coins > 0) report(player, Deed::EmptyMine);
    return {{"pkcoin", coins}};
}

/// Begins the next level of a technology of the town center.
Reply study(Request& request) {
    Player& player = request.player;
    const TechType& tech = found(TechType::Get(request.body.text("name")));
    const int level = techLevel(player, tech) + 1;
    const TechLevelData& row = found(techRow(player, tech, level), Error::AtHighest);
    require(player.base.techs.studied.empty(), Error::Busy);
    require(player.base.level >= row.herolv, Error::LevelTooLow);

    const Price price = Prices::ofStudy(tech, level, player.hero.type);
    pay(player, {.coin = price.getCoin(), .ruby = price.getRuby()}, readPayIn(request.body));
    player.base.techs.studied = tech.name;
    player.base.techs.end = player.now + row.time;
    return {};
}

/// Speeds the running study up. "name" can be that of the next one.
Reply speedUpStudy(Request& request) {
    speedUp(request.player, Timer::CampStudy, readSpeedUp(request.body));
    return {};
}

/// Puts out a fire in the player's own camp.
Reply repair(Request& request) {
    Player& player = request.player;
    const std::string building = request.body.text("name");
    require(player.base.burning.erase(building) > 0, Error::NotNow);
    pay(player, {.coin = BldFixConfig::sharedConfigs()->getFixCost(building, player.base.level)},
        readPayIn(request.body));
    return {};
}

/// What the lottery's wheel shows.
Reply listPrizes(Request& /*request*/) {
    Rows prizes;
    for (const Prize& prize : kPrizes)
        prizes.push_back({prize.id, prize.count});
    return {{"l", prizes}};
}

/// Turns the wheel. A draw that is free costs nothing, even when the player was ready to pay.
Reply drawPrize(Request& request) {
    Player& player = request.player;
    const bool wouldPay = request.body.get<bool>("fresh");
    if (player.now >= player.camp.nextFreeDraw) {
        player.camp.nextFreeDraw = player.now + Seconds{60} * ParamsConfig::lottery_gap;
    } else {
        require(wouldPay, Error::NotNow);
        pay(player, {.zeus = ParamsConfig::lottery_cost});
    }
    int slot = 0;
    for (int luck = request.dice.below(100); slot + 1 < std::ssize(kPrizes) && luck >= kPrizes[slot].percent;)
        luck -= kPrizes[slot++].percent;
    give(player, {{kPrizes[slot].id, kPrizes[slot].count}});
    return {{"v", slot}};
}

constexpr Command kCommands[] = {
    {Requests::kEmptyMine, emptyMine},           {Requests::kStudyInCamp, study},
    {Requests::kSpeedUpCampStudy, speedUpStudy}, {Requests::kPutOutFire, repair},
    {Requests::kListPrizes, listPrizes},         {Requests::kDrawPrize, drawPrize},
};

}  // namespace

std::span<const Command> campCommands() {
    return kCommands;
}
