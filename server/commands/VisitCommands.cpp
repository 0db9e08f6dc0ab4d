/*
 * Answers what a player can do at a friend's camp: look round it, put out its fire, and do favours
 * that count once a day at each friend's. The uid in the body must be one of the player's friends
 * before anything else happens. Favours are noted in `hidden.today.favours`, which the handlers
 * fill through `useFavour` and `visit` reads to tell the client what is left. The friend's camp is
 * made up for each visit from his `UserRecord` and is not kept.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/configs/TipMsgType.h"
#include "net/Requests.h"
#include "server/ClientView.h"
#include "server/Command.h"
#include "server/Dice.h"
#include "server/Player.h"
#include "server/rules/Armies.h"
#include "server/rules/Camp.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewPlayer.h"
#include "server/rules/Pieces.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"

#include <algorithm>
#include <array>

namespace {

// What can be done once a day at each friend's, by the names of the visit's flags
constexpr char kCoins[] = "coin";
constexpr char kChest[] = "chest";
constexpr char kCheer[] = "eng";
// These names serve both as flags in the reply to `visit` and as the buildings that `lendHand`
// accepts, so a new entry works in both places.
constexpr std::array kWorkshops{"barrack", "lab", "depot"};

/// Where a friend's fire is: no favour is done there.
constexpr char kBurningBuilding[] = "smith";
constexpr unsigned kVisitors = 2;

// Takes the uid from the body and refuses one that is not among the player's friends with
// `NotFound`.
int readFriend(const Request& request) {
    const int uid = request.body.id("pear_uid");
    require(request.player.social.friends.contains(uid), Error::NotFound);
    return uid;
}

/// Returns the friend's uid.
int useFavour(Request& request, const std::string& favour) {
    // The friend is checked first, because `favours[uid]` makes an entry for whatever uid it gets.
    const int uid = readFriend(request);
    // One insert both asks and marks: `second` is false when the favour is already in today's set,
    // so a repeat ends with `NoMoreToday`.
    require(request.player.hidden.today.favours[uid].insert(favour).second, Error::NoMoreToday);
    return uid;
}

// Goes by the visitor's own level, not the friend's: 50 coins at level 0, 170 at level 12.
int coinsInFriendsMine(const Player& player) {
    return 50 + 10 * player.base.level;
}

/// The neighbour as a player of his level, to be looked at.
Player makeHost(const Player& guest, const UserRecord& user) {
    Player host{.now = guest.now};
    beginGame(host, user.heroType, user.name);
    give(host, {{ClassType::exp.id, expOfLevel(user.level)}});
    // A negative maximum from the table becomes level 0.
    for (const TechType* tech : *TechType::s_enums)
        setTechLevel(host, *tech, std::max(TechsConfig::getMaxTechLevel(tech, user.level, user.heroType), 0));
    for (const int unit : unitClasses(user.heroType)) {
        if (isUnitOpen(host, unit)) host.army.reserve[unit] = 3;
    }
    for (const int id : heroLooks(user.heroType, user.level)) {
        const EquipLooksConfig& look = findLook(id);
        const bool isOrnament = look.slot == &HeroItemUIType::el_decorate;
        // Worn pieces are kept by slot name, and ornament slots are numbered: the key is
        // "decorate1", while other slots use their plain name.
        wearPiece(host, givePiece(host, look, 0).id, slotOf(look) + (isOrnament ? "1" : ""));
    }
    // Reckoned from the guest, so that the mine shows the sum from which `emptyMine` pays him.
    host.finance.mined = coinsInFriendsMine(guest);
    if (user.isBurning) host.base.burning = {kBurningBuilding};
    return host;
}

/// The other companions stroll through the camp.
Json::Value describeVisitors(const Player& player, int hostUid) {
    Json::Value visitors(Json::arrayValue);
    for (const Neighbour& each : neighbours()) {
        // Passes over neighbours who are no companions and the host himself; once two are listed,
        // the rest are passed over too.
        if (each.role != Neighbour::Role::Companion || each.uid == hostUid || visitors.size() == kVisitors)
            continue;
        const UserRecord user = describeUser(player, each.uid);
        // `append` returns the element inside the array, so the looks are added to the visitor
        // just listed.
        visitors.append(toJson(user))["eq_l"] = toJson(heroLooks(user.heroType, user.level));
    }
    return visitors;
}

/// A friend's camp, and what is left to do there today.
Reply visit(Request& request) {
    Player& player = request.player;
    const UserRecord user = describeUser(player, readFriend(request));
    // A set, so visiting the same friend again changes nothing.
    player.camp.visited.insert(user.uid);

    const Json::Value sections = describeSections(makeHost(player, user));
    Json::Value target =
        jsonObject({{"camp", jsonObject({{"visitor", describeVisitors(player, user.uid)}})}});
    for (const char* name : {"base", "hero", "army", "finance"})
        target[name] = sections[name];
    const Json::Value record = toJson(user);
    // The record's fields go over the made-up base section, replacing those of the same name. This
    // has to follow the copying of the sections, which would otherwise overwrite them.
    for (const std::string& name : record.getMemberNames())
        target["base"][name] = record[name];

    // In these flags true means that there is still something to do.
    Json::Value flags = jsonObject({{"canfix", user.isBurning}});
    const std::set<std::string>& used = player.hidden.today.favours[user.uid];
    for (const char* favour : {kCoins, kChest, kCheer})
        flags[favour] = !used.contains(favour);
    for (const char* building : kWorkshops)
        flags[building] = !used.contains(building);
    return {{"target", target}, {"flag", flags}};
}

/// Puts out a friend's fire.
Reply putOutFire(Request& request) {
    Player& player = request.player;
    const int uid = readFriend(request);
    require(describeUser(player, uid).isBurning && request.body.text("name") == kBurningBuilding,
            Error::NotNow);
    // The fire is noted here and not among the favours, so it uses up none of them.
    player.camp.firesPutOut.insert(uid);
    report(player, Deed::Help);
    return {};
}

/// Cheers a friend on, who cheers back.
Reply cheer(Request& request) {
    // The favour is used while the arguments are worked out, so it is marked before the tip is
    // pushed.
    request.pushTip(TipMsgType::vt_cheer, useFavour(request, kCheer));
    // Both halves, for cheering and for being cheered back, are paid to the player at once.
    give(request.player, {{ClassType::eng.id, ParamsConfig::cheeron_mine + ParamsConfig::cheeron_friend}});
    report(request.player, Deed::Help);
    return {};
}

/// A share of a friend's mine.
Reply emptyMine(Request& request) {
    Player& player = request.player;
    useFavour(request, kCoins);
    require(coinRoom(player) > 0, Error::StoreFull);
    // Pays no more than fits: at level 5 the share is 100 coins, but with room for 30 it is 30.
    // The check above keeps it from being 0.
    const Rewards share{{ClassType::coin.id, std::min(coinsInFriendsMine(player), coinRoom(player))}};
    give(player, share);
    report(player, Deed::Help);
    return {{"rew", share}};
}

/// The chest in a friend's camp holds a potion.
Reply openChest(Request& request) {
    constexpr std::array kPotions{10000, 10001};
    useFavour(request, kChest);
    const Rewards potion{{request.dice.pick(kPotions), 1}};
    give(request.player, potion);
    return {{"rew", potion}};
}

/// Lends a hand in one of a friend's buildings.
Reply lendHand(Request& request) {
    const std::string building = request.body.text("name");
    // The name goes into the day's favours as the client sent it, so it must be a workshop: "coin"
    // would otherwise use up the mine's favour.
    require(std::ranges::any_of(kWorkshops, [&building](const char* each) { return building == each; }));
    useFavour(request, building);
    report(request.player, Deed::Help);
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kPutOutFriendsFire, putOutFire},
    {Requests::kCheerOn, cheer},
    {Requests::kVisit, visit},
    {Requests::kEmptyFriendsMine, emptyMine},
    {Requests::kOpenFriendsChest, openChest},
    {Requests::kLendHand, lendHand},
};

}  // namespace

// The span points into a table that lasts as long as the program, so callers may keep it.
std::span<const Command> visitCommands() {
    return kCommands;
}
