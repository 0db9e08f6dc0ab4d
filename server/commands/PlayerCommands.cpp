/*
 * Opens the game for a client, sends it the player's data, and sets who the player is: hero, name,
 * motto, face, e-mail and password. A new player logs in and fetches data without a hero, then
 * chooseHero starts the game, once. logIn stores the language and supplies the tutorial before it
 * replies, while sendUserData works on a copy and leaves the player as he was. Names and e-mail
 * addresses are compared with those of the other players in the world's store, so that no two
 * share one.
 */
#include "Classes/configs/DirtyWordsConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/utils/StringUtil.h"
#include "net/Md5.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Downloads.h"
#include "server/GameWorld.h"
#include "server/rules/Names.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewDay.h"
#include "server/rules/NewPlayer.h"
#include "server/rules/Offers.h"
#include "server/rules/Tutorial.h"

#include <algorithm>

namespace {

/// Opens the game, and tells which configuration files the client should fetch. Its key is checked
/// before it gets here.
Reply logIn(Request& request) {
    Player& player = request.player;
    if (request.body.has("lan")) player.hidden.language = request.body.text("lan");
    supplyTutorial(player);
    const bool canFightBoss = player.hasHero() && player.base.level >= ParamsConfig::wboss_start_lv &&
                              player.hidden.today.bossFights < ParamsConfig::bosschall_count;
    const auto versions =
        request.body.has("conf_vers") ? request.body.get<Json::Value>("conf_vers") : Json::Value();
    return {{"time", std::to_string(request.world.getMilliseconds())},
            {"tz_s", ""},
            {"wboss", canFightBoss ? 1 : 0},
            {"mconf", Downloads(request.world.getFiles()).findChanged(versions)},
            {"pay", describeTopUps()}};
}

/// The player's data, all of it or the sections that are named.
Reply sendUserData(Request& request) {
    // The client adds up the losses of every report that it gets at a login.
    const Seconds lastSync = std::atoll(request.body.text("synct").c_str()) / 1000;
    // A copy, because the reports are dropped from the reply alone; the player's own mail keeps
    // them.
    Player shown = request.player;
    // "synct" is in milliseconds and report times are in seconds. After 1700000000999 a report of
    // second 1700000000 is left out and one of 1700000001 is sent. Unreadable text counts as 0,
    // which keeps every report with a later time.
    std::erase_if(shown.mail.defences, [=](const FightReport& report) { return report.time <= lastSync; });

    Reply reply(describeSections(shown));
    // When "keys" is missing or is a plain string, all sections are sent.
    if (request.body.has("keys") && !request.body.get<Json::Value>("keys").isString()) {
        const auto wanted = request.body.get<std::set<std::string>>("keys");
        // getMemberNames returns a list of its own, so members can be removed during the loop.
        for (const std::string& name : reply.body.getMemberNames()) {
            if (!wanted.contains(name)) reply.body.removeMember(name);
        }
    }
    // Added after the filter, so that both clocks are sent whatever sections were named.
    reply.body["time"] = std::to_string(request.world.getMilliseconds());
    reply.body["next_day"] = endOfDay(request.player.now);
    return reply;
}

// A name is taken if a neighbour has it, or another player has it in the game or as the name he
// logs in with. The account name of a device does not count. The asker is left out by his uid, so
// his own login name may become his hero's name. The comparison is exact, so upper and lower case
// differ.
bool isTaken(const PlayerStore& players, const std::string& name, unsigned askerUid) {
    return std::ranges::any_of(neighbours(), [&name](const Neighbour& each) { return name == each.name; }) ||
           players.findIf([&](const Player& other) {
               const bool isLoginName = !other.account.isDevice && other.account.name == name;
               return other.uid() != askerUid && (other.base.name == name || isLoginName);
           });
}

/// The hero and his name.
Reply chooseHero(Request& request) {
    require(!request.player.hasHero(), Error::NotNow);
    const std::string name = request.body.text("name");
    // A name that is not sound is refused before the players are searched.
    require(isSoundName(name) && !isTaken(request.world.getPlayers(), name, request.player.uid()),
            Error::BadName);
    beginGame(request.player, request.body.get<int>("t"), name);
    return {};
}

/// The tutorial has reached a checkpoint; the story also goes back to one.
Reply setCheckpoint(Request& request) {
    request.player.base.checkpoint = readCheckpoint(request.body, "v");
    return {};
}

/// An e-mail address, and perhaps a password, with which the game can be opened elsewhere.
Reply bindAccount(Request& request) {
    Player& player = request.player;
    const std::string email = request.body.text("email", 100);
    const std::string digest = request.body.text("pass");
    require(digest.empty() || isMd5(digest));
    require(player.base.email.empty(), Error::NotNow);
    // The player himself needs no exception here, as his own e-mail has just been found empty.
    const auto hasIt = [&email](const Player& other) { return other.base.email == email; };
    require(StringUtil::IsEmailString(email) && !request.world.getPlayers().findIf(hasIt), Error::BadEmail);

    player.base.email = email;
    if (!digest.empty()) player.account.passwordHex = digest;
    // Looks at the stored password and not at the digest sent: without "pass" an earlier password
    // stays and still counts.
    player.base.hasOwnPassword = !player.account.passwordHex.empty();
    return {};
}

// The stored value is a digest, and "oldpass" must equal it as it stands. An account without a
// password gets the same error as a wrong one; bindAccount can give it a first.
Reply changePassword(Request& request) {
    std::string& password = request.player.account.passwordHex;
    require(!password.empty() && request.body.text("oldpass") == password, Error::WrongPassword);
    password = request.body.text("newpass");
    require(isMd5(password));
    return {};
}

Reply setMotto(Request& request) {
    request.player.base.motto = request.body.text("v", 400);
    require(!DirtyWordsConfig::_instance.isDirty(request.player.base.motto));
    return {};
}

/// One of the hero's six faces.
Reply setFace(Request& request) {
    request.player.base.icon = request.body.number("v", 0, 5);
    return {};
}

/// News of the platform, which changes nothing here.
Reply acknowledge(Request& /*request*/) {
    return {};
}

// Entries with needsHero off include those a player uses before chooseHero has run. Fields left
// out keep the defaults of Command.
constexpr Command kCommands[] = {
    {.number = Requests::kLogIn, .handle = logIn, .needsHero = false},
    {.number = Requests::kFetchUserData, .handle = sendUserData, .news = News::AllData, .needsHero = false},
    {.number = Requests::kReportPayState, .handle = acknowledge, .news = News::Later, .needsHero = false},
    {.number = Requests::kChooseHero, .handle = chooseHero, .news = News::Later, .needsHero = false},
    {.number = Requests::kSetMotto, .handle = setMotto},
    {.number = Requests::kSetFace, .handle = setFace},
    {.number = Requests::kSetCheckpoint, .handle = setCheckpoint, .news = News::ByPush, .needsHero = false},
    {.number = Requests::kChangePassword, .handle = changePassword},
    {.number = Requests::kBindAccount, .handle = bindAccount},
    {.number = Requests::kReportLowMemory, .handle = acknowledge, .news = News::Later, .needsHero = false},
    {.number = Requests::kReportShared, .handle = acknowledge, .news = News::Later, .needsHero = false},
};

}  // namespace

std::span<const Command> playerCommands() {
    return kCommands;
}
