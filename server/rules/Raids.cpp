/*
 * Lets a rival attack the player's camp and settles the outcome at once. raidCamp picks the rival,
 * builds both armies and has defend play the battle to its end with the game's own battle code.
 * The replay carries the armies, the seed and the inputs, and goes into the player's report
 * whether the guard wins or loses; only a defeat costs coins, medals and a fire.
 */
#include "server/rules/Raids.h"

#include "Classes/configs/ClassType.h"
#include "Classes/war/ArmTechsInfo.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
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
    // A 0 is a slot without a totem and must not become a row of the army.
    for (const int totem : player.army.totems) {
        if (totem != 0) army.push_back({totem});
    }
    ArmTechsInfo techs;
    techs.getLevels() = player.army.techs.levels;
    army.push_back(techs.getData());
    return army;
}

/// Fights it out, both heroes casting by themselves, and adds what they have done to the replay. Returns
/// whether the guard has held.
bool defend(const Rows& guard, const Rows& raiders, Json::Value& replay) {
    constexpr int kSecondsUntilRetreat = 600;  // most end within four minutes
    ArmyInfo left;
    ArmyInfo right;
    left.initiate(raiders, 2);
    right.initiate(guard, 2);
    BattleManager battle(nullptr);
    battle.prepareFight(right, &left);
    // The battle rolls with the seed that the replay carries; with another one, playing the replay
    // could show a different fight.
    battle.getRandom().SetRandomSeed(replay["sd"].asInt());
    battle.startFight();
    battle.getLogicLeftHero()->setSpellHosing(true);
    // Each update counts as one second. The retreat is posted once, at second 600, and the loop
    // still waits for the battle to leave its fighting state.
    for (int second = 0; battle.getState() == BattleManager::kFighting; ++second) {
        if (second == kSecondsUntilRetreat) battle.postBattleRetreatInput();
        battle.update(1);
    }
    replay["input"] = battle.getReplayInputJson()["input"];
    // The raiders stand on the left. Whatever is not a win for them counts as held.
    return !battle.isLeftWin();
}

}  // namespace

void raidCamp(Player& player) {
    // Under a shield nothing happens at all, not even a report.
    if (player.base.shieldEnd > player.now) return;
    // The number of the day plus the uid: day 20000 and uid 7 give 20007. The dice, the raiders'
    // army and the battle all start from it, so they are fixed for one player and day but differ
    // from one day to the next.
    const auto seed = static_cast<int>(player.now / kDay) + player.base.uid;
    Dice dice(static_cast<std::uint64_t>(seed));
    const UserRecord rival = describeUser(player, dice.pick(kRaiders));
    // Only a guard that has been built up holds against these.
    const Rows raiders =
        makeArmy({.level = player.base.level + 8, .seed = seed, .percent = 300, .heroType = rival.heroType});
    const Rows guard = homeArmy(player);
    Json::Value replay = makeReplay(rival, raiders, describeUser(player, player.base.uid), guard, seed);
    if (defend(guard, raiders, replay))
        return fileReport(player, Side::Defence, {.isWon = true, .rival = rival}, replay);

    // A twentieth of the coins, up to a limit that grows with the level: at level 9, 20,000 coins
    // would lose 1000, but the limit is 50 * 10 = 500. As this is never more than he has, pay does
    // not refuse it.
    const int coins = std::min(player.finance.coin / 20, 50 * (player.base.level + 1));
    // Somebody with 3 medals loses 3, so the number cannot fall below 0; the report shows what was
    // really lost.
    const int medals = std::min(player.base.medals, kMedalsLost);
    pay(player, {.coin = coins});
    player.base.medals -= medals;
    player.base.burning.insert(dice.pick(kBuildings));
    fileReport(
        player, Side::Defence,
        {.rival = rival, .stars = 2, .loot = {{ClassType::coin.id, coins}, {ClassType::medal.id, medals}}},
        replay);
}

// The attacker is always the left side, the defender the right, as in the armies of makeReplay.
void nameSides(Json::Value& replay, const UserRecord& attacker, const UserRecord& defender) {
    replay["lname"] = attacker.name;
    replay["rname"] = defender.name;
    replay["llv"] = attacker.level;
    replay["rlv"] = defender.level;
    replay["skin"] = "common";
}

Json::Value makeReplay(const UserRecord& attacker, const Rows& attackers, const UserRecord& defender,
                       const Rows& defenders, int seed) {
    // The inputs start as an empty list; a battle that is fought here fills them in afterwards, as
    // defend does.
    Json::Value replay =
        jsonObject({{"sd", seed}, {"v", 2}, {"la", attackers}, {"ra", defenders}, {"input", Rows()}});
    nameSides(replay, attacker, defender);
    return replay;
}
