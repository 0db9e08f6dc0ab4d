/*
 * Ranks the player among his neighbours and lets him attack them for medals and loot. startFight
 * opens a fight and notes the report it avenges; endFight closes it, books medals, loot and
 * reports, and marks a beaten rival for the day. The look-ups findRival, findUnbeatenRival and
 * findGrudge hold the conditions for an attack, and both the preview and the start go through
 * them. The set of rivals beaten today links endFight, which fills it, to listRivals, which can
 * empty it for a price.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Armies.h"
#include "server/rules/Awards.h"
#include "server/rules/Camp.h"
#include "server/rules/Fights.h"
#include "server/rules/Mail.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"
#include "server/rules/Raids.h"
#include "server/rules/Texts.h"

#include <algorithm>

namespace {

// The figure is also written out in kRules, and recordOf divides by it, so all three change
// together.
constexpr int kMedalsWon = 10;
constexpr int kMedalsLost = 5;
constexpr const char* kRules[] = {
    "Players are ranked by their medals.",
    "A victory brings 10 medals, a defeat costs 5.",
    "Attacking ends your shield.",
};

// --- Who is who ---

ArenaRecord recordOf(const Player& player, const UserRecord& user) {
    if (user.uid == player.base.uid) return player.hero.arena;
    // A neighbour's record is worked out from his medals: 57 medals give 57 / 10 = 5 wins and 5 +
    // 5 / 2 = 7 fights.
    const int wins = user.medals / kMedalsWon;
    return {.fights = wins + wins / 2, .wins = wins};
}

/// The player and his neighbours, by their medals.
Reply listRanks(Request& request) {
    const Player& player = request.player;
    std::vector<UserRecord> users{describeUser(player, player.base.uid)};
    for (const Neighbour& neighbour : neighbours()) {
        if (neighbour.role != Neighbour::Role::Service) users.push_back(describeUser(player, neighbour.uid));
    }
    // The player was put in first and the sort is stable, so with equal medals he stands ahead of
    // his neighbours.
    std::ranges::stable_sort(users, std::greater(), &UserRecord::medals);

    Json::Value rows;
    for (const UserRecord& user : users) {
        Json::Value& row = rows.append(toJson(user));
        row["pvp_win"] = recordOf(player, user).wins;
        row["isvip"] = user.vipEnd >= player.now ? 1 : 0;
    }
    std::vector<std::string> rules;
    for (const char* rule : kRules)
        rules.push_back(translate(player, rule));
    const auto place = std::ranges::find(users, player.base.uid, &UserRecord::uid) - users.begin();
    return {{"list", rows}, {"v", static_cast<int>(place)}, {"rule", rules}};
}

/// The awards for the ranks. There are no seasons here, hence nothing to promise.
Reply listAwards(Request& request) {
    const std::vector<Award> awards{{.description = "Ranks bring no rewards.", .rewards = {}}};
    return {{"l", describeAwards(request.body.text("lan"), awards)}};
}

/// Somebody's hero.
Reply describeHero(Request& request) {
    const Player& player = request.player;
    const UserRecord user = describeUser(player, request.body.id("pear_uid"));
    const bool isHimself = user.uid == player.base.uid;
    std::vector<int> looks;
    std::vector<int> qualities;
    FlatCounts skills;
    if (isHimself) {
        for (const auto& [slot, piece] : player.hero.worn) {
            looks.push_back(piece.look);
            qualities.push_back(piece.quality);
        }
        skills = chosenSkills(player);
    } else {
        looks = heroLooks(user.heroType, user.level);
        // Fills in a zero for each look, so that both lists keep the same length.
        qualities.resize(looks.size());
        skills = heroSkills(user.heroType, user.level);
    }
    const ArenaRecord record = recordOf(player, user);
    return {{"uid", user.uid},
            {"name", user.name},
            {"sign", user.motto},
            {"icon", user.icon},
            {"herot", user.heroType},
            {"level", user.level},
            {"exp", isHimself ? player.base.exp : expOfLevel(user.level)},
            {"metal", user.medals},
            {"pvp_num", record.fights},
            {"pvp_win", record.wins},
            {"eq_id", looks},
            {"eq_qual", qualities},
            {"skills", skills}};
}

// --- Choosing an enemy ---

/// Coins, which replace the soldiers that a victory costs, and a material.
Rewards lootOf(const Player& player, const Neighbour& rival) {
    // At level 10 this makes 100 + 10 * (60 + 70) = 1400 coins and 1 + 10 / 5 = 3 pieces of the
    // material; the weak rival has leather, any other one iron.
    const int level = neighbourLevel(player, rival);
    const ClassType& material = rival.uid == kWeakRivalUid ? ClassType::mater_leather : ClassType::mater_iron;
    return {{ClassType::coin.id, 100 + level * (60 + 7 * level)}, {material.id, 1 + level / 5}};
}

/// Refuses whom the player cannot attack.
const Neighbour& findRival(const Player& player, int uid) {
    require(player.base.level >= ParamsConfig::pvp_start_lv, Error::LevelTooLow);
    const Neighbour& neighbour = found(findNeighbour(uid));
    // Asked before the role, so a friend is refused as a friend whatever his role is.
    require(!player.social.friends.contains(uid), Error::RivalIsFriend);
    require(neighbour.role == Neighbour::Role::Rival, Error::RivalOnline);
    return neighbour;
}

/// A beaten one comes back with the next refresh or day.
const Neighbour& findUnbeatenRival(const Player& player, int uid) {
    require(!player.hidden.today.rivalsBeaten.contains(uid), Error::NotNow);
    return findRival(player, uid);
}

// Finds the report of a lost defence that has not been avenged yet. The reference points into the
// player's own mail, so it holds only while that list stays unchanged.
const FightReport& findGrudge(const Player& player, const std::string& replayId) {
    const auto report = std::ranges::find(player.mail.defences, replayId, &FightReport::replayId);
    require(report != player.mail.defences.end(), Error::NotFound);
    require(!report->isWon && report->avenged == 0, Error::NotNow);
    return *report;
}

Reply describeCamp(const Player& player, const Neighbour& neighbour) {
    return describeFight(neighbourArmy(player, neighbour), describeUser(player, neighbour.uid));
}

Reply describeRobbery(const Player& player, const Neighbour& rival) {
    Reply reply = describeCamp(player, rival);
    reply.body["canrob"] = toJson(lootOf(player, rival));
    return reply;
}

/// The rivals; a refresh lets him fight the beaten ones again. There are no others, so without a beaten one
/// it is not counted.
Reply listRivals(Request& request) {
    Player& player = request.player;
    std::set<int>& beaten = player.hidden.today.rivalsBeaten;
    if (request.body.get<bool>("fresh") && !beaten.empty()) {
        // A reference, so the count below is written back to the player. With 1 free refresh left
        // this one costs nothing and leaves 0; the next costs pvp_f_cost, and the count stays at
        // 0.
        int& free = player.hero.arenaRefreshes.free;
        pay(player, {.zeus = free > 0 ? 0 : ParamsConfig::pvp_f_cost});
        free = std::max(free - 1, 0);
        beaten.clear();
    }
    Json::Value rows;
    for (const Neighbour& rival : neighbours()) {
        if (rival.role != Neighbour::Role::Rival) continue;
        rows.append(jsonObject({{"user", describeUser(player, rival.uid)},
                                {"flag", beaten.contains(rival.uid) ? 1 : 0},
                                {"rob", lootOf(player, rival)}}));
    }
    return {{"l", rows}};
}

/// A rival's army.
Reply showRival(Request& request) {
    return describeRobbery(request.player, findUnbeatenRival(request.player, request.body.id("pear_uid")));
}

/// The army of one who has robbed the camp.
Reply showRobber(Request& request) {
    const Player& player = request.player;
    // Goes by findRival rather than findUnbeatenRival, so a robber can be looked at even if he was
    // already beaten today.
    return describeRobbery(player,
                           findRival(player, findGrudge(player, request.body.text("srcid")).rival.uid));
}

/// A friend's army, for a fight of which the server hears nothing.
Reply showFriend(Request& request) {
    const int uid = request.body.id("pear_uid");
    require(request.player.social.friends.contains(uid), Error::NotFound);
    return describeCamp(request.player, found(findNeighbour(uid)));
}

// --- The fight ---

/// An attack or a revenge begins.
Reply startFight(Request& request) {
    Player& player = request.player;
    const int uid = request.body.id("pear_uid");
    const std::string grudge = request.body.text("srcid");
    // A revenge skips the check for rivals beaten today, but needs its report, which the next line
    // compares with the rival named in the request.
    const Neighbour& rival = grudge.empty() ? findUnbeatenRival(player, uid) : findRival(player, uid);
    require(grudge.empty() || findGrudge(player, grudge).rival.uid == rival.uid);
    // Has to come before the next line, which writes through hidden.fight and so needs an open
    // fight there.
    openFight(request, FightKind::Arena, rival.uid);
    player.hidden.fight->avenges = grudge;
    player.base.shieldEnd = 0;
    return {};
}

/// It has ended.
Reply endFight(Request& request) {
    Player& player = request.player;
    // Copied before closeFight, so that the revenge can still be settled once the fight is closed.
    const std::string grudge = player.hidden.fight ? player.hidden.fight->avenges : "";
    FightEnd end = closeFight(player, FightKind::Arena, request.body);
    // The rival named at the end must be the one the fight was opened against; otherwise the
    // refusal undoes the closing too.
    require(request.body.id("pear_uid") == end.target);
    const UserRecord rival = describeUser(player, end.target);
    ++player.hero.arena.fights;
    report(player, Deed::FightInArena);

    // A defeat takes medals as a negative reward, at most those he has: with 3 medals he loses 3,
    // with 20 he loses 5. A victory overwrites this list below.
    Rewards loot{{ClassType::medal.id, -std::min(player.base.medals, kMedalsLost)}};
    if (end.isWon) {
        loot = lootOf(player, found(findNeighbour(rival.uid)));
        loot.emplace_back(ClassType::medal.id, kMedalsWon);
        ++player.hero.arena.wins;
        report(player, Deed::WinInArena);
        player.hidden.today.rivalsBeaten.insert(rival.uid);
        // Marks the report so that findGrudge refuses it from now on; after a lost revenge it
        // stays open for another try.
        for (FightReport& defence : player.mail.defences) {
            if (defence.replayId == grudge) defence.avenged = 1;
        }
    }
    nameSides(end.replay, describeUser(player, player.base.uid), rival);
    fileReport(player, Side::Attack, {.isWon = end.isWon, .rival = rival, .stars = end.stars, .loot = loot},
               end.replay);
    // Added after the report is filed, so the report shows loot and medals but not the experience.
    if (end.isWon) loot.push_back(expForVictory(player, rival.level));
    return rewardFight(player, end, loot);
}

/// The replay of a report.
Reply sendReplay(Request& request) {
    const auto& replays = request.player.hidden.replays;
    const auto replay = replays.find(request.body.text("id"));
    require(replay != replays.end(), Error::NotFound);
    return Reply(replay->second);
}

constexpr Command kCommands[] = {
    {Requests::kStartRivalFight, startFight}, {Requests::kEndRivalFight, endFight},
    {Requests::kShowRobber, showRobber},      {Requests::kFetchReplay, sendReplay, News::Later},
    {Requests::kListRanking, listRanks},      {Requests::kDescribeHero, describeHero},
    {Requests::kListRankAwards, listAwards},  {Requests::kListRivals, listRivals},
    {Requests::kShowRival, showRival},        {Requests::kShowFriend, showFriend},
};

}  // namespace

std::span<const Command> arenaCommands() {
    return kCommands;
}
