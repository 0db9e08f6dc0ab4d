#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/ParamsConfig.h"
#include "net/Md5.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Armies.h"
#include "server/rules/Drops.h"
#include "server/rules/Expedition.h"
#include "server/rules/Fights.h"
#include "server/rules/MapPlan.h"
#include "server/rules/Maps.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"

#include <algorithm>
#include <utility>

namespace {

/// What differs between normal and elite maps.
struct Terms {
    int energy;      ///< for each fight
    int fightsADay;  ///< against each enemy
    int zeusForMore;
    int rewardTimes;
};

constexpr Terms kNormalTerms{.energy = 6, .fightsADay = 10, .zeusForMore = 10, .rewardTimes = 1};
constexpr Terms kEliteTerms{.energy = 12, .fightsADay = 3, .zeusForMore = 20, .rewardTimes = 2};

const Terms& termsOf(const Expedition& map) {
    return map.isElite() ? kEliteTerms : kNormalTerms;
}

Rewards clearingReward(const Expedition& map) {
    const int times = termsOf(map).rewardTimes;
    return {{ClassType::coin.id, 100 * map.getLevel() * times}, {ClassType::eng_stone.id, times}};
}

Rewards starReward(const Expedition& map) {
    const int times = termsOf(map).rewardTimes;
    return {{ClassType::zeus.id, 10 * times}, {ClassType::ruby.id, times}};
}

/// The "id" of the request, which must be an object of this type.
int readObject(const Request& request, const Expedition& map, const MapItemType& type) {
    const int number = request.body.id();
    require(map.getObject(number).type == &type, Error::NotFound);
    return number;
}

// --- Entering ---

/// What drops where, unless the client has it already.
Reply listDrops(Request& request) {
    Reply reply(describeDrops(request.player.hero.type));
    const std::string text = toFrameText(reply.body);
    const std::string digest = md5_str(text.data(), text.size());
    if (request.body.has("md5") && request.body.text("md5") == digest) return {{"flag", 0}};
    reply.body["flag"] = 1;
    reply.body["md5"] = digest;
    return reply;
}

void addEnemies(const Player& player, const Expedition& map, Json::Value& body) {
    const Terms& terms = termsOf(map);
    const std::vector<int> drops = mapDrops(player.hero.type, map.getMap(), map.isElite());
    // Without these the client would keep those of the map before.
    body["creep"] = body["npc_infos"] = Json::Value(Json::objectValue);
    for (const auto& [number, object] : map.getPlan().getObjects()) {
        const std::optional<UserRecord> leader = map.getLeader(number);
        if (!leader && object.type != &MapItemType::creep) continue;
        const std::string key = std::to_string(number);
        body["creep"][key] = jsonObject({{"units", describeUnits(map.getArmy(number))},
                                         {"cost_eng", terms.energy},
                                         {"fighted", map.fightsToday(number)},
                                         {"fight_max", terms.fightsADay},
                                         {"rcost", terms.zeusForMore},
                                         {"drop", drops},
                                         {"critical", number == map.getPlan().getChief()},
                                         {"user", leader}});
        if (!leader) continue;
        body["npc_infos"][key] = toJson(*leader);
        body["npc_infos"][key]["eq_l"] = toJson(heroLooks(leader->heroType, leader->level));
    }
}

/// The player enters a map, or comes back to it from a fight.
Reply enterMap(Request& request) {
    Player& player = request.player;
    const int mode = request.body.number("t", 0, 1);
    const bool isFirst = Expedition::enter(player, request.body.id(), mode != 0);
    const Expedition map(player);
    const MapPlan& plan = map.getPlan();
    std::map<int, int> states;
    for (const auto& [number, object] : plan.getObjects())
        states[number] = map.getState(number);

    Reply reply{{"t", mode},
                {"done", map.getLeastStars() > 0},
                {"first", isFirst},
                {"reload", isFirst},
                {"data", jsonObject({{"id", map.getMap()}, {"lastp", plan.getStart()}})},
                {"initp", plan.getStart()},
                {"states", states},
                {"tele_map", plan.getGates()},
                {"rew_end", map.getProgress().isEndRewardTaken},
                {"rew_star", map.getProgress().isStarRewardTaken},
                {"end_rew", clearingReward(map)},
                {"star_rew", starReward(map)}};
    addEnemies(player, map, reply.body);
    return reply;
}

/// Where he has been, for a device that has no fog of this map.
Reply listVisited(Request& request) {
    std::vector<int> objects;
    for (const auto& [number, state] : Expedition(request.player).getProgress().objects) {
        if (state != 0) objects.push_back(number);
    }
    return {{"objs", objects}};
}

/// He leaves by the map's exit. The client remembers where he stands.
Reply leaveMap(Request& /*request*/) {
    return {};
}

// --- Fights ---

/// Refuses when he cannot fight this enemy now.
Rows challenge(const Player& player, const Expedition& map, int enemy) {
    Rows army = map.getArmy(enemy);
    require(map.fightsToday(enemy) < termsOf(map).fightsADay, Error::NoMoreToday);
    require(player.hero.energy >= termsOf(map).energy, Error::NoEnergy);
    return army;
}

/// Returns coins and experience, which are still to be given.
Rewards win(Player& player, Expedition& map, int enemy, int stars) {
    map.beat(enemy, stars);
    report(player, Deed::WinOnMap);
    return spoilsOf(player, map.getLevel(), termsOf(map).rewardTimes);
}

/// Which of the client's names for bosses the chief has.
int chiefName(const Expedition& map) {
    // Robbers, then the witch's captains, and the dead
    constexpr int kBySet[] = {0, 6, 6, 6, 2};
    if (const StoryChief* chief = map.getStoryChief()) return chief->name;
    const int set = Singleton<MapConfigs>::sharedInstance().getMapSetIdByMapId(map.getMap());
    return kBySet[set % std::ssize(kBySet)];
}

/// The army of a creep or a hero.
Reply showEnemy(Request& request) {
    const Expedition map(request.player);
    const int enemy = request.body.id();
    const Rows army = challenge(request.player, map, enemy);
    const bool isChief = enemy == map.getPlan().getChief();
    Reply reply = describeFight(army);
    reply.body["is_critical"] = isChief;
    reply.body["boss"]["lv"] = map.getLevel();
    if (isChief) reply.body["boss"]["idx"] = chiefName(map);
    return reply;
}

/// The fight begins.
Reply startFight(Request& request) {
    const Expedition map(request.player);
    const int enemy = request.body.id();
    const bool isNew = openFight(request, FightKind::Map, enemy);
    request.player.hidden.fight->map = map.getMap();
    request.player.hidden.fight->isElite = map.isElite();
    if (!isNew) return {};
    challenge(request.player, map, enemy);
    pay(request.player, {.energy = termsOf(map).energy});
    return {};
}

/// The fight has ended. While the line was away, he may have gone to another map.
Reply endFight(Request& request) {
    Player& player = request.player;
    const OpenFight fight = player.hidden.fight.value_or(OpenFight());
    const FightEnd end = closeFight(player, FightKind::Map, request.body);
    // One that was begun with an older server has no map.
    Expedition map = fight.map < 0 ? Expedition(player) : Expedition(player, fight.map, fight.isElite);
    ++map.fightsToday(end.target);
    for (const Reward& kill : end.kills)
        map.report(Deed::Kill, kill.getCount(), kill.getType());
    if (!end.isWon) return rewardFight(player, end);

    Reply reply = rewardFight(player, end, win(player, map, end.target, end.stars));
    const Rewards chests = fillChests([&] { return map.drawDrop(request.dice); });
    give(player, {chests.front()});
    reply.body["rew2"] = toJson(chests);
    reply.body["open_next"] = openMaps(player);
    return reply;
}

/// A creep that has given three stars is beaten again without a fight.
Reply sweep(Request& request) {
    Player& player = request.player;
    Expedition map(player);
    const int creep = readObject(request, map, MapItemType::creep);
    require(player.base.level >= ParamsConfig::sweep_start_lv, Error::LevelTooLow);
    require(map.getState(creep) == Expedition::kMostStars, Error::NotNow);
    for (const auto& [unit, count] : countUnits(challenge(player, map, creep)))
        map.report(Deed::Kill, count, unit);
    pay(player, {.energy = termsOf(map).energy});
    ++map.fightsToday(creep);

    report(player, Deed::WinFight);
    Rewards rewards = win(player, map, creep, Expedition::kMostStars);
    rewards.push_back(map.drawDrop(request.dice));
    return {{"rew", giveWhatFits(player, rewards)}};
}

/// Today's fights against an enemy are forgotten.
Reply buyFights(Request& request) {
    const Expedition map(request.player);
    require(std::exchange(map.fightsToday(request.body.id()), 0) > 0, Error::NotNow);
    pay(request.player, {.zeus = termsOf(map).zeusForMore});
    return {};
}

// --- Objects ---

/// Picks something up. Coins stay where they lie while the storehouse is full, and else come all at once.
Reply pickUp(Request& request) {
    Expedition map(request.player);
    const int number = request.body.id();
    const Reward pickup = map.getPickup(number);
    require(map.getState(number) != 1, Error::NotNow);
    if (pickup.getType() == ClassType::coin.id && coinRoom(request.player) == 0) return {{"n", 0}};
    giveInFull(request.player, {pickup});
    map.setState(number, 1);
    return {{"n", pickup.getCount()}};
}

/// A lever is thrown, either way.
Reply throwLever(Request& request) {
    Expedition map(request.player);
    const int lever = readObject(request, map, MapItemType::organ);
    const int state = 1 - map.getState(lever);
    map.setState(lever, state);
    const std::map<int, int> blocks = map.getPlan().getLevers();
    if (!blocks.contains(lever)) return {};
    map.setState(blocks.at(lever), state);
    return {{"target", jsonObject({{"id", blocks.at(lever)}, {"state", state == 1}})}};
}

/// A door takes one key, once.
Reply openDoor(Request& request) {
    Expedition map(request.player);
    const int door = readObject(request, map, MapItemType::door);
    if (map.getState(door) == 0) pay(request.player, {.items = {{ClassType::portkeys.id, 1}}});
    map.setState(door, 1);
    return {};
}

/// A treasure box.
Reply openBox(Request& request) {
    Expedition map(request.player);
    const int box = readObject(request, map, MapItemType::treasure_box);
    const Rewards contents = map.getState(box) == 0 ? Rewards{map.drawDrop(request.dice)} : Rewards();
    give(request.player, contents);
    map.setState(box, 1);
    return {{"rew", contents}};
}

/// A teleporter is lit.
Reply lightTeleporter(Request& request) {
    Expedition map(request.player);
    map.setState(readObject(request, map, MapItemType::teleporter), 1);
    return {};
}

// --- The map's own rewards ---

/// For beating every creep.
Reply claimClearing(Request& request) {
    const Expedition map(request.player);
    require(map.getLeastStars() > 0 && !std::exchange(map.getProgress().isEndRewardTaken, true),
            Error::NotNow);
    give(request.player, clearingReward(map));
    return {};
}

/// For all their stars.
Reply claimStars(Request& request) {
    const Expedition map(request.player);
    require(map.getLeastStars() == Expedition::kMostStars, Error::NotNow);
    require(!std::exchange(map.getProgress().isStarRewardTaken, true), Error::NotNow);
    give(request.player, starReward(map));
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kListDrops, listDrops, News::Later},
    {Requests::kEnterMap, enterMap},
    {Requests::kPickUp, pickUp},
    {Requests::kShowMapEnemy, showEnemy},
    {Requests::kStartMapFight, startFight},
    {Requests::kEndMapFight, endFight},
    {Requests::kThrowLever, throwLever},
    {Requests::kOpenDoor, openDoor},
    {Requests::kLeaveMap, leaveMap},
    {Requests::kOpenBox, openBox},
    {Requests::kListVisited, listVisited},
    {Requests::kLightTeleporter, lightTeleporter},
    {Requests::kBuyMapFights, buyFights},
    {Requests::kClaimClearing, claimClearing},
    {Requests::kClaimStars, claimStars},
    {Requests::kSweep, sweep},
};

}  // namespace

std::span<const Command> mapCommands() {
    return kCommands;
}
