/*
 * Lets the player wear down a boss of his own over several fights. The damage is kept in
 * hidden.boss.wounds, and the life left is worked out from it each time rather than stored, less
 * the fixed shares of two rivals. startFight uses up one of the day's tries, endFight adds the
 * damage and pays for it, and the blow that takes the last life replaces the boss state, so that
 * the next dragon begins.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Armies.h"
#include "server/rules/Awards.h"
#include "server/rules/Fights.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewDay.h"
#include "server/rules/Texts.h"

#include <algorithm>

namespace {

const Rewards kChampionsPrize{{100, 5}, {10003, 1}};
/// More than the soldiers cost who fall for it, at every level.
constexpr int kCoinsForHundred = 100;

struct Rival {
    int uid;
    int percent;  ///< of the dragon's life, which he has taken before the player comes
};
/// A weaker dragon would pay less for the same soldiers.
constexpr Rival kRivals[] = {{kStrongRivalUid, 2}, {kWeakRivalUid, 1}};

/// Each player has a boss of his own, of his level.
int bossLife(const Player& player) {
    // Taken from the table for the player's present level, so a new level changes the full life
    // while the wounds already made stay as they are.
    return found(
               BattleConfigs::sharedConfigs()->getClassLevelConfig(&ClassType::rams_none, player.base.level))
        .hp;
}

/// Who has wounded the boss, and how much.
std::vector<std::pair<int, int>> listWounds(const Player& player) {
    std::vector<std::pair<int, int>> wounds{{player.hidden.boss.wounds, player.base.uid}};
    // Of a life of 5000 the strong rival takes 100 and the weak one 50.
    for (const Rival& rival : kRivals)
        wounds.emplace_back(bossLife(player) * rival.percent / 100, rival.uid);
    return wounds;
}

// With a life of 5000 and 1200 taken by the player, 5000 - 1200 - 100 - 50 = 3650 are left. At
// least 1 stays, so the boss falls only by a blow in endFight, and the range for the clamp there
// is valid.
int lifeLeft(const Player& player) {
    int life = bossLife(player);
    for (const auto& [wound, uid] : listWounds(player))
        life -= wound;
    return std::max(life, 1);
}

// Checks only; startFight does the counting, so looking at the boss costs no try.
void requireTry(const Player& player) {
    require(player.base.level >= ParamsConfig::wboss_start_lv, Error::LevelTooLow);
    require(player.hidden.today.bossFights < ParamsConfig::bosschall_count, Error::NoMoreToday);
}

std::vector<Json::Value> rankFighters(const Player& player) {
    std::vector<std::pair<int, int>> scores = listWounds(player);
    // The greatest wound comes first; with equal ones the higher uid does, as the pairs are
    // compared whole.
    std::ranges::sort(scores, std::greater());
    std::vector<Json::Value> ranks;
    for (const auto& [score, uid] : scores)
        ranks.push_back(jsonObject({{"user", describeUser(player, uid)}, {"score", score}}));
    return ranks;
}

/// The world boss, who can be fought all day.
Reply describeBoss(Request& request) {
    constexpr int kOpen = 2;
    const Player& player = request.player;
    const BossState& boss = player.hidden.boss;
    const std::vector<Json::Value> ranks = rankFighters(player);
    // Until the player has felled a boss, the strong rival is named as champion.
    const std::string champion = boss.champion.empty() ? findNeighbour(kStrongRivalUid)->name : boss.champion;
    return {{"state", kOpen},
            {"tstart", endOfDay(player.now) - kDay},
            {"tend", endOfDay(player.now)},
            {"bossid", ClassType::rams_none.id},
            {"name", translate(player, "The dragon")},
            {"hp_cur", lifeLeft(player)},
            {"hp_max", bossLife(player)},
            {"myscore", boss.wounds},
            {"mynum", player.hidden.today.bossFights},
            {"max_num", ParamsConfig::bosschall_count},
            {"fight_u", static_cast<int>(ranks.size())},
            {"champion", jsonObject({{"name", champion}})},
            {"ranks", ranks}};
}

/// The boss, alone before a wall that outlasts him.
Reply showBoss(Request& request) {
    constexpr int kDragon = 5;  // among the client's names for bosses
    constexpr int kDash = 1101;
    constexpr int kClaws = 1102;
    const Player& player = request.player;
    requireTry(player);
    std::vector<int> boss = lineUp({{ClassType::rams_none.id, 1}}).at(0);
    boss.insert(boss.begin() + 1, player.base.level);
    // His spells, and neither potions nor equipment.
    boss.insert(boss.end(), {-1, kDash, 0, kClaws, 0, -1, 0, 0, 0, -1});
    Reply reply = describeFight({boss, {ClassType::wall_none.id, 10 * bossLife(player)}});
    reply.body["hp"] = lifeLeft(player);
    reply.body["boss"] = jsonObject({{"lv", player.base.level}, {"idx", kDragon}});
    return reply;
}

/// The fight begins.
Reply startFight(Request& request) {
    // If openFight returns false the request still succeeds, but no try is checked or counted.
    if (!openFight(request, FightKind::Boss)) return {};
    requireTry(request.player);
    ++request.player.hidden.today.bossFights;
    return {};
}

/// The fight has ended; only the damage counts.
Reply endFight(Request& request) {
    Player& player = request.player;
    const FightEnd end = closeFight(player, FightKind::Boss, request.body);
    // Read before the wounds grow, since the comparisons below ask whether this fight took all
    // that was left.
    const int life = lifeLeft(player);
    // The client reports the damage: of 9000 with 3650 left, 3650 count, and a negative number
    // counts as 0.
    const auto hurt = static_cast<int>(std::clamp<double>(request.body.get<double>("hurt"), 0, life));
    player.hidden.boss.wounds += hurt;
    Rewards rewards{{ClassType::coin.id, hurt * kCoinsForHundred / 100}};
    if (hurt == life) {
        // A whole new state, in which only the champion is set, so the old wounds are gone.
        player.hidden.boss = {.champion = player.base.name};
        rewards.insert(rewards.end(), kChampionsPrize.begin(), kChampionsPrize.end());
    }
    Reply reply = rewardFight(player, end, rewards);
    reply.body["hurt"] = hurt;
    reply.body["tip"] = translate(player, hurt == life ? "You have felled the dragon!"
                                                       : "The dragon lives, but its wounds will not heal.");
    return reply;
}

/// What the fights bring, and the rule.
Reply listAwards(Request& request) {
    const std::string language = request.body.text("lan");
    return {
        {"l", describeAwards(language, {{"For every 100 damage", {{ClassType::coin.id, kCoinsForHundred}}},
                                        {"For the last blow", kChampionsPrize}})},
        {"srule", translate(language,
                            "The dragon keeps its wounds from fight to fight. Whoever fells it is the "
                            "champion, and a new one comes.")}};
}

// Turn::play lets the description through even before a hero is chosen.
constexpr Command kCommands[] = {
    {.number = Requests::kDescribeBoss, .handle = describeBoss, .needsHero = false},
    {.number = Requests::kShowBoss, .handle = showBoss},
    {.number = Requests::kStartBossFight, .handle = startFight},
    {.number = Requests::kEndBossFight, .handle = endFight},
    {.number = Requests::kListBossAwards, .handle = listAwards},
};

}  // namespace

std::span<const Command> bossCommands() {
    return kCommands;
}
