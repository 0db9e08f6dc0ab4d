/*
 * Recruits soldiers, raises classes and technologies, and moves totems between bag and slots.
 * Levels take time: a handler checks the conditions, pays, and notes an end time, and hurry speeds
 * up the wait. One class and one technology can be in the works at once. recruit fills the queue
 * before it has paid, which works because a refusal forgets all that the handler has changed.
 */
#include "Classes/configs/ArmTechConfig.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Price.h"
#include "Classes/configs/UnitLabConfig.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Camp.h"
#include "server/rules/Purse.h"
#include "server/rules/Timers.h"

#include <algorithm>

namespace {

constexpr int kMostRecruits = 9999;

/// Adds soldiers to the queue; a negative count takes them out, and their coins come back.
Reply recruit(Request& request) {
    Player& player = request.player;
    const PayIn means = readPayIn(request.body);
    Price price;
    std::set<int> classes;
    for (const Body& order : request.body.objects("units")) {
        const int unit = order.id();
        const int count = order.number("count", -kMostRecruits, kMostRecruits);
        // A class named twice in one request is refused as a bad request.
        require(classes.insert(unit).second);
        require(isUnitOpen(player, unit), Error::NotNow);
        Price each = found(recruitRow(unit, unitLevel(player, unit))).getCost();
        if (count > 0) queueRecruits(player, unit, count);
        // What cancelRecruits returns is used as the coins for one soldier, since it is multiplied
        // by the negative count below: 3 new ones at 100 and 2 cancelled at 50 make 300 - 100 =
        // 200.
        if (count < 0) each.set(&ClassType::coin, cancelRecruits(player, unit, -count));
        price = price.add(each.multiply(count));
    }
    // Upgrades can leave a camp overfull; it may still get emptier.
    require(price.getPopu() <= 0 || population(player) <= populationLimit(player), Error::CampFull);
    // Only the balance of the order moves coins: a positive one is paid here, a negative one comes
    // back in the next line, and the other amount is 0.
    pay(player, {.coin = std::max(price.getCoin(), 0)}, means);
    require(give(player, {{ClassType::coin.id, std::max(-price.getCoin(), 0)}}) == 0, Error::StoreFull);
    return {};
}

/// Begins the next level of a class.
Reply upgradeUnit(Request& request) {
    Player& player = request.player;
    const int unit = request.body.id();
    require(isUnitOpen(player, unit), Error::NotNow);
    require(player.army.upgrade.unit == 0, Error::Busy);
    const UnitLabConfig& lab = *UnitLabConfig::sharedConfigs();
    const int level = unitLevel(player, unit) + 1;
    require(level <= lab.getMaxLv(player.hero.type), Error::AtHighest);
    require(player.base.level >= lab.getOpenLv(player.hero.type, ClassType::Get(unit), level),
            Error::LevelTooLow);

    const RecruitLevelConfig& row = found(recruitRow(unit, level), Error::AtHighest);
    pay(player, {.coin = row.openCoin, .ruby = row.openRuby}, readPayIn(request.body));
    player.army.upgrade = {unit, player.now + row.openTime};
    return {};
}

/// Begins the next level of a technology of the laboratory.
Reply study(Request& request) {
    Player& player = request.player;
    ArmyTechs& techs = player.army.techs;
    const int tech = request.body.id();
    const ArmTechConfig& table = *ArmTechConfig::sharedConfigs();
    // Asked first, so that an unknown id is refused before it is used to look into the levels.
    require(table.getMaxLevel(tech) > 0, Error::NotFound);
    require(techs.studied == 0, Error::Busy);
    // Looked up by the level already reached, while upgradeUnit looks up the one to come.
    const TechLevelData& row = found(table.getLevelData(tech, techs.levels[tech]), Error::AtHighest);
    require(player.base.level >= std::max(row.herolv, ParamsConfig::armtech_open_lv), Error::LevelTooLow);

    pay(player, {.ruby = row.cost});
    techs.studied = tech;
    techs.end = player.now + row.time;
    return {};
}

// A template, so that each timer gets a handler that takes only the request, as the command table
// needs.
template <Timer timer>
Reply hurry(Request& request) {
    speedUp(request.player, timer, readSpeedUp(request.body));
    return {};
}

/// A totem from the bag into an empty slot.
Reply setTotem(Request& request) {
    Player& player = request.player;
    const int totem = request.body.id();
    int& slot = request.body.element("idx", player.army.totems);
    require(ClassType::isTotem(totem));
    require(slot == 0, Error::NotNow);
    pay(player, {.items = {{totem, 1}}});
    slot = totem;
    return {};
}

/// A totem back into the bag.
Reply removeTotem(Request& request) {
    Player& player = request.player;
    int& slot = request.body.element("idx", player.army.totems);
    // An empty slot holds 0, so it is refused even if the request names 0.
    require(slot != 0 && slot == request.body.id(), Error::NotNow);
    // Goes before the clearing, as the slot still supplies the id.
    give(player, {{slot, 1}});
    slot = 0;
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kRecruit, recruit},  //
    {Requests::kUpgradeUnit, upgradeUnit},
    {Requests::kSpeedUpRecruiting, hurry<Timer::Recruiting>},
    {Requests::kSetTotem, setTotem},
    {Requests::kRemoveTotem, removeTotem},
    {Requests::kSpeedUpUpgrade, hurry<Timer::UnitUpgrade>},
    {Requests::kStudyForArmy, study},
    {Requests::kSpeedUpArmyStudy, hurry<Timer::ArmyStudy>},
};

}  // namespace

std::span<const Command> armyCommands() {
    return kCommands;
}
