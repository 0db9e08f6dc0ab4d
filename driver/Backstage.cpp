/*
 * Reaches into the game's own server past the game: it swaps the device's player for a prepared
 * one, sets a single field of his, or checks that a command was served. Each of these begins with
 * worldOf(), which throws a StepError when the server is not in this process. Both changes go
 * through changePlayer().
 */
#include "driver/Backstage.h"

#include "Classes/data/LoginData.h"
#include "Classes/data/SaveUserData.h"
#include "Classes/utils/JsonUtil.h"
#include "driver/PreparedLogin.h"
#include "driver/Step.h"
#include "net/GameNet.h"
#include "server/LocalServer.h"
#include "server/Player.h"
#include "server/PreparedPlayers.h"

#include <sstream>

namespace {

GameWorld& worldOf(LocalServer* server) {
    if (!server) throw StepError("this needs the game's own server");
    return server->getWorld();
}

void changePlayer(GameWorld& world, const std::function<void(Player&)>& change) {
    const Player* player = world.getPlayers().find(GameNet::instance().getUid());
    // Tried when the server has no player with the uid that the game's connection gives.
    if (!player) player = world.getPlayers().findByAccount(LoginData::instance().getCurrent().name);
    if (!player) throw StepError("nobody plays on this device");
    world.changePlayer(player->uid(), change);
}

/// The letters and reports of the game before, of which the server will know nothing.
void forgetMail() {
    Json::Value& mail = JsonUtil::openObject(SaveUserData::SharedUserData().cache, "mail");
    for (const char* list : {"public", "at", "df"})
        mail.removeMember(list);
}

}  // namespace

void becomePlayer(LocalServer* server, const std::string& name) {
    checkPlayerName(name);
    GameWorld& world = worldOf(server);
    forgetMail();
    changePlayer(world, [&name](Player& player) {
        // Account, time and uid carry over, and what is not copied here or set by prepare() starts
        // at its default.
        Player fresh{.account = player.account, .now = player.now, .base = {.uid = player.base.uid}};
        // The game keeps his letters and reports by their numbers, which must not come again.
        fresh.hidden.lastId = player.hidden.lastId;
        fresh.hidden.language = player.hidden.language;
        prepare(fresh, name);
        player = std::move(fresh);
    });
    // What was served before the change must not satisfy a later checkServed().
    world.getServed().clear();
}

void setPlayerField(LocalServer* server, const std::string& path, const std::string& json) {
    changePlayer(worldOf(server), [&](Player& player) {
        Json::Value whole = toJson(player);
        Json::Value* field = &whole;
        std::istringstream names(path);
        // Steps down one name at a time: "base.uid" leads to whole["base"]["uid"]. The body checks
        // a name before the loop moves to it, so operator[] never creates a member.
        for (std::string name; std::getline(names, name, '.'); field = &(*field)[name]) {
            if (!field->isObject() || !field->isMember(name)) throw StepError("he has no \"" + name + "\"");
        }
        Player changed;
        if (!JsonUtil::parse(json, *field) || !fromJson(whole, changed))
            throw StepError("the value does not suit the field");
        // Reached only when the whole player could be read back, so a wrong value leaves him as he
        // was.
        player = std::move(changed);
    });
}

void checkServed(LocalServer* server, int command) {
    // The check uses up the record: to pass again, the command must be served again.
    if (worldOf(server).getServed().erase(command) == 0) throw StepError("the server has not done that");
}
