/*
 * Works out what has happened to a player since his last visit from stored moments and his own
 * clock, `player.now`, instead of counting ticks. A run digs the mine for the time passed, moves
 * the clock, and then settles energy, recruits and studies against it. Shortening a wait moves the
 * stored moment into the past and runs the same steps again, so a timer that was paid for ends
 * just like one that ran out.
 */
#include "server/rules/Timers.h"

#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/TechLevels.h"
#include "Classes/configs/TechType.h"
#include "server/Body.h"
#include "server/Player.h"
#include "server/rules/Camp.h"
#include "server/rules/NewDay.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"

#include <algorithm>
#include <utility>

namespace {

// Hands over the soldiers whose time is up, order by order. With a start of 100, 30 seconds each
// and 5 ordered, at 170 two are done: the start moves to 160, three remain, and the third keeps
// his 10 seconds.
void finishRecruits(Player& player) {
    RecruitQueue& queue = player.army.recruiting;
    while (!queue.orders.empty()) {
        RecruitOrder& order = queue.orders.front();
        const Seconds ready = (player.now - queue.start) / std::max(order.secondsEach, 1);
        const auto done = static_cast<int>(std::clamp<Seconds>(ready, 0, order.count));
        if (done > 0) {
            // Moving the start by whole soldiers only keeps the time left over, for the next
            // soldier or the next order.
            queue.start += Seconds{done} * order.secondsEach;
            order.count -= done;
            player.army.reserve[order.unit] += done;
            report(player, Deed::Recruit, done, order.unit);
        }
        // Orders are trained one after another, so an unfinished one holds back those behind it.
        if (order.count > 0) return;
        queue.orders.erase(queue.orders.begin());
    }
    queue.start = 0;
}

void finishStudies(Player& player) {
    // The exchange clears the record while it yields the unit, so a finished upgrade cannot raise
    // the level a second time. The two studies below work alike.
    if (UnitUpgrade& upgrade = player.army.upgrade; upgrade.unit != 0 && upgrade.end <= player.now)
        ++player.army.unitLevels[std::exchange(upgrade, {}).unit];
    if (ArmyTechs& techs = player.army.techs; techs.studied != 0 && techs.end <= player.now) {
        ++techs.levels[std::exchange(techs.studied, 0)];
        techs.end = 0;
    }
    if (CampTechs& techs = player.base.techs; !techs.studied.empty() && techs.end <= player.now) {
        if (const TechType* tech = TechType::Get(std::exchange(techs.studied, {})))
            setTechLevel(player, *tech, techLevel(player, *tech) + 1);
        techs.end = 0;
    }
}

// Adds one energy for each full period. With a period of 600 seconds, 3 lacking and 1500 seconds
// gone, 2 are added and the time moves on by 1200, so 300 seconds count towards the next. Energy
// above the limit is left as it is.
void growEnergy(Player& player) {
    HeroSection& hero = player.hero;
    const int lacking = energyLimit(player) - hero.energy;
    const Seconds period = Seconds{60} * ParamsConfig::hero_eng_recover;
    const Seconds grown = period > 0 ? std::max<Seconds>(player.now - hero.energyTime, 0) / period : 0;
    hero.energy += static_cast<int>(std::clamp<Seconds>(lacking, 0, grown));
    // Once full, the period starts afresh from now; otherwise time spent at the limit would pay
    // out after the next fight.
    hero.energyTime = grown >= lacking ? player.now : hero.energyTime + grown * period;
}

// Digs up to the capacity of the mine. Coins are whole, so the rest is carried over: 10 seconds at
// 0.25 a second with 0.2 left from before make 2.7, which adds 2 coins and keeps 0.7. Without
// this, frequent short visits would lose coins.
void workMine(Player& player, Seconds passed) {
    const TechLevelData* mine = techRow(player, TechType::mine, techLevel(player, TechType::mine));
    if (!mine || passed <= 0 || player.finance.mined >= mine->v) return;
    const double dug = static_cast<double>(passed) * mine->sal_s + player.hidden.minedFraction;
    const double coins = std::min<double>(player.finance.mined + dug, mine->v);
    player.finance.mined = static_cast<int>(coins);
    player.hidden.minedFraction = coins - player.finance.mined;
}

void runUntil(Player& player, Seconds now) {
    // Must come before the clock moves, as the time passed is the difference to the old
    // `player.now`; the steps after it read the new one.
    workMine(player, now - player.now);
    player.now = now;
    growEnergy(player);
    finishRecruits(player);
    finishStudies(player);
}

/// The moment that moves when the wait is shortened.
auto& anchorOf(auto& player, Timer timer) {
    // The recruits hang on their start, since their end follows from the orders; the studies hang
    // on their end. Either way a smaller value means an earlier finish.
    switch (timer) {
        case Timer::Recruiting:
            return player.army.recruiting.start;
        case Timer::UnitUpgrade:
            return player.army.upgrade.end;
        case Timer::CampStudy:
            return player.base.techs.end;
        case Timer::ArmyStudy:
            break;
    }
    return player.army.techs.end;
}

}  // namespace

void runTimers(Player& player, Seconds now) {
    if (!player.hasHero()) {
        player.now = now;
        return;
    }
    // A better mine or more energy counts from the end of its study on.
    if (const Seconds end = player.base.techs.end; end > player.now && end < now) runUntil(player, end);
    runUntil(player, now);
    if (now >= player.hidden.nextDay) beginDay(player);
}

void queueRecruits(Player& player, int unit, int count) {
    const TechLevelData* drill = techRow(player, TechType::recr, techLevel(player, TechType::recr));
    // The cuts are percentages and add up: 20 from the drill and 10 for a VIP turn 60 seconds into
    // 42. The time stays at 1 second or more.
    const int cut = (drill ? drill->v : 0) + (isVip(player) ? ParamsConfig::vip_recr : 0);
    const RecruitLevelConfig& soldier = found(recruitRow(unit, unitLevel(player, unit)));
    const int seconds = std::max(soldier.recruitTime * (100 - cut) / 100, 1);
    RecruitQueue& queue = player.army.recruiting;
    // Only an empty queue starts now; otherwise the soldier in training would lose his progress.
    if (queue.orders.empty()) queue.start = player.now;
    // The barracks show one entry for each class.
    const auto order = std::ranges::find(queue.orders, unit, &RecruitOrder::unit);
    if (order == queue.orders.end())
        return queue.orders.push_back({unit, count, seconds, soldier.recruitCoin});
    // Soldiers who join a waiting order take on its time for each, not the one reckoned above.
    order->count += count;
}

int cancelRecruits(Player& player, int unit, int count) {
    std::vector<RecruitOrder>& orders = player.army.recruiting.orders;
    const auto order = std::ranges::find(orders, unit, &RecruitOrder::unit);
    // The first order has one soldier in training, so of its 5 at most 4 can be taken out, and it
    // cannot become empty here.
    const int inTraining = order == orders.begin() ? 1 : 0;
    require(order != orders.end() && count <= order->count - inTraining, Error::NotNow);
    const int price = found(recruitRow(unit, unitLevel(player, unit))).recruitCoin;
    const int refund = std::min(order->coinsEach.value_or(price), price);
    order->count -= count;
    if (order->count == 0) orders.erase(order);
    return refund;
}

// The whole queue counts: a start of 100 with 3 soldiers of 30 seconds and 2 of 60 ends at 310, so
// at 160 there are 150 left. An idle timer has its moment in the past and gives 0.
Seconds timeLeft(const Player& player, Timer timer) {
    Seconds end = anchorOf(player, timer);
    if (timer == Timer::Recruiting) {
        for (const RecruitOrder& order : player.army.recruiting.orders)
            end += Seconds{order.count} * order.secondsEach;
    }
    return std::max<Seconds>(end - player.now, 0);
}

SpeedUpWith readSpeedUp(const Body& body) {
    return body.number("t", 0, 1) == 0 ? SpeedUpWith::Zeus : SpeedUpWith::Items;
}

void speedUp(Player& player, Timer timer, SpeedUpWith means) {
    Seconds saved = timeLeft(player, timer);
    if (saved == 0) return;
    const bool isFree = timer != Timer::ArmyStudy && player.base.level <= Prices::kLastLevelOfFreeSpeedUps;
    const int cost = isFree ? 0 : Prices::ofSpeedUp(saved);
    if (means == SpeedUpWith::Zeus || isFree) {
        pay(player, {.zeus = cost});
    } else {
        // Asks for at least one item, even from a player who has none, and for no more than the
        // wait costs.
        const int used = std::clamp(itemCount(player, ClassType::item_speedup.id), 1, std::max(cost, 1));
        pay(player, {.items = {{ClassType::item_speedup.id, used}}});
        // Too few items buy only their own share of time; with enough, the whole wait stays in
        // `saved`.
        if (used < cost)
            saved = static_cast<Seconds>(static_cast<float>(used) * ParamsConfig::diamond2time_rate);
    }
    anchorOf(player, timer) -= saved;
    // No time passes here, so the mine yields nothing more, but whatever has just become ready is
    // handed over at once.
    runUntil(player, player.now);
}
