#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "net/Requests.h"
#include "server/ClientView.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Awards.h"
#include "server/rules/Chat.h"
#include "server/rules/Names.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"
#include "server/rules/Unions.h"

#include <algorithm>
#include <limits>

namespace {

constexpr int kLastLogo = 7;

/// The player's union, which "aid" must name.
PlayerUnion& readUnion(Request& request) {
    std::optional<PlayerUnion>& alliance = request.player.hidden.alliance;
    require(alliance && alliance->id == request.body.id("aid"), Error::NotFound);
    return *alliance;
}

/// The same, for what only its leader may do.
PlayerUnion& readLedUnion(Request& request) {
    PlayerUnion& alliance = readUnion(request);
    require(alliance.leader == request.player.base.uid, Error::NotNow);
    return alliance;
}

/// A member other than the player.
int readFellow(const Request& request, const PlayerUnion& alliance) {
    const int uid = request.body.id("pear_uid");
    require(uid != request.player.base.uid && alliance.members.contains(uid), Error::NotFound);
    return uid;
}

/// Removes an application, and returns who has made it. For the leader and his deputies.
int takeApplication(Request& request) {
    const int uid = request.body.id("pear_uid");
    PlayerUnion& alliance = readUnion(request);
    const int own = request.player.base.uid;
    require(alliance.leader == own || alliance.deputies.contains(own), Error::NotNow);
    require(alliance.applicants.erase(uid) > 0, Error::NotFound);
    return uid;
}

void requireFreeToJoin(const Player& player) {
    require(player.base.level >= ParamsConfig::alia_start_lv, Error::LevelTooLow);
    require(!player.hidden.alliance, Error::NotNow);
}

/// With the player, if he is in it.
PlayerUnion theirUnion(const Player& player) {
    return player.base.unionId == kNeighboursUnionId ? player.hidden.alliance.value() : neighboursUnion();
}

/// Gives reputation for a deed, and tells the union of it, and of the rank that it has brought.
void honour(Player& player, const std::string& deed, Json::Value info, int reputation) {
    const int rank = player.base.unionLevel;
    give(player, {{ClassType::rep.id, reputation}});
    info["rep"] = reputation;
    noteUnionEvent(player, deed, player.base.uid, std::move(info));
    if (player.base.unionLevel > rank) noteUnionEvent(player, "upg", player.base.uid);
}

Reply foundUnion(Request& request) {
    Player& player = request.player;
    requireFreeToJoin(player);
    const std::string name = request.body.text("name");
    require(isSoundName(name) && name != neighboursUnion().name, Error::BadName);
    pay(player, {.zeus = ParamsConfig::alia_create_cost});
    // Never the id of an earlier one, of which the client has kept the chat and the news.
    enterUnion(player, {.id = kNeighboursUnionId + player.newId(),
                        .name = name,
                        .logo = request.body.number("logo", 0, kLastLogo),
                        .leader = player.base.uid});
    return {};
}

/// The unions that can be joined.
Reply recommend(Request& request) {
    return {{"recom", std::vector{describeUnionBasics(theirUnion(request.player))}}};
}

/// The neighbours accept an application at once.
Reply applyToUnion(Request& request) {
    Player& player = request.player;
    requireFreeToJoin(player);
    require(request.body.id("aid") == kNeighboursUnionId, Error::NotFound);
    enterUnion(player, neighboursUnion());
    const Json::Value news = jsonObject({{"base", jsonObject({{"aid", player.base.unionId}})}});
    request.push(Pushes::kUnionAccepted, jsonObject({{"userdata", news}}));
    return {};
}

Reply admit(Request& request) {
    const int uid = takeApplication(request);
    PlayerUnion& alliance = readUnion(request);
    if (std::ssize(alliance.members) >= ParamsConfig::alia_member_max) return {{"flag", 0}};
    alliance.members.insert(uid);
    noteUnionEvent(request.player, "join", uid);
    return {{"flag", 1}};
}

Reply turnAway(Request& request) {
    takeApplication(request);
    return {};
}

/// A union by its name; none is no error.
Reply search(Request& request) {
    const PlayerUnion alliance = theirUnion(request.player);
    if (request.body.text("name") != alliance.name) return {};
    return {{"target", describeUnionBasics(alliance)}};
}

/// The player's union, whole; nothing when he has none.
Reply sendUnion(Request& request) {
    const Player& player = request.player;
    if (!player.hidden.alliance) return {};
    Json::Value body = describeUnion(player);
    // The client takes any "msg" for news.
    const int known = request.body.number("mmid", -1, std::numeric_limits<int>::max());
    if (std::ranges::all_of(body["msg"]["l"],
                            [=](const Json::Value& each) { return each["id"].asInt() <= known; }))
        body.removeMember("msg");
    body["time"] = std::to_string(player.now * 1000);
    return Reply(body);
}

/// A union that the player has led ends with this.
Reply leave(Request& request) {
    readUnion(request);
    request.player.hidden.alliance.reset();
    request.player.base.unionId = 0;
    return {};
}

Reply expel(Request& request) {
    PlayerUnion& alliance = readLedUnion(request);
    const int uid = readFellow(request, alliance);
    alliance.members.erase(uid);
    alliance.deputies.erase(uid);
    std::erase_if(alliance.helps, [uid](const UnionHelp& help) { return help.from == uid; });
    noteUnionEvent(request.player, "kick", uid);
    return {};
}

/// Materials for reputation.
Reply donate(Request& request) {
    Player& player = request.player;
    std::vector<UnionDonation>& donations = readUnion(request).donations;
    const auto donation = std::ranges::find(donations, request.body.id(), &UnionDonation::item);
    require(donation != donations.end(), Error::NotFound);
    require(player.hidden.today.donated.insert(donation->item).second, Error::NoMoreToday);
    donation->isGiven = true;

    pay(player, {.items = {{donation->item, donation->count}}});
    honour(player, "dona", jsonObject({{"id", donation->item}}), donation->reputation);
    return {{"rew", Rewards{{ClassType::rep.id, donation->reputation}}}};
}

/// Helps a member with his recruits.
Reply help(Request& request) {
    Player& player = request.player;
    const int uid = request.body.id("pear_uid");
    const auto isHis = [uid](const UnionHelp& each) { return each.from == uid; };
    if (std::erase_if(readUnion(request).helps, isHis) == 0) return {{"flag", 0}};
    player.hidden.today.hasHelpedUnion = true;
    report(player, Deed::Help);
    // With his name: the news stay when he has left.
    const Json::Value target = jsonObject({{"uid", uid}, {"name", describeUser(player, uid).name}});
    honour(player, "help", jsonObject({{"target", target}}), ParamsConfig::alia_help_recr);
    return {{"flag", 1}};
}

/// A line in the union's chat, which a member answers.
Reply chat(Request& request) {
    Player& player = request.player;
    const PlayerUnion& alliance = readUnion(request);
    const ChatLine line = readChatLine(request.body);
    sayInUnion(player, player.base.uid, line);
    if (const std::optional<int> fellow = firstFellow(player, alliance))
        sayInUnion(player, *fellow, {.content = answerTo(line, request.dice)});
    return {};
}

/// What a union brings.
Reply listAwards(Request& request) {
    std::vector<Award> awards;
    for (const UnionDonation& donation : dailyDonations())
        awards.push_back({awards.empty() ? "A small donation" : "A large donation",
                          {{ClassType::rep.id, donation.reputation}}});
    awards.push_back({"Helping a member", {{ClassType::rep.id, ParamsConfig::alia_help_recr}}});
    return {{"l", describeAwards(request.body.text("lan"), awards)}};
}

/// Makes a deputy, or recalls one.
Reply appoint(Request& request) {
    PlayerUnion& alliance = readLedUnion(request);
    const int uid = readFellow(request, alliance);
    const bool promotes = request.body.number("flag", 0, 1) == 1;
    require(promotes ? alliance.deputies.insert(uid).second : alliance.deputies.erase(uid) > 0,
            Error::NotNow);
    require(!promotes || std::ssize(alliance.deputies) <= ParamsConfig::allia_vice_max, Error::ListFull);
    noteUnionEvent(request.player, promotes ? "set_vice" : "fire_vice", uid);
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kFoundUnion, foundUnion},
    {Requests::kRecommendUnions, recommend},
    {Requests::kApplyToUnion, applyToUnion},
    {Requests::kAcceptMember, admit},
    {Requests::kRejectMember, turnAway},
    {Requests::kSearchUnion, search},
    {Requests::kFetchUnion, sendUnion},
    {Requests::kLeaveUnion, leave},
    {Requests::kExpelMember, expel},
    {Requests::kDonate, donate},
    {Requests::kHelpMember, help},
    {Requests::kTellUnion, chat},
    {Requests::kListUnionAwards, listAwards},
    {Requests::kAppoint, appoint},
};

}  // namespace

std::span<const Command> unionCommands() {
    return kCommands;
}
