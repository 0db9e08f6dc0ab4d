/*
 * Answers three of a client's commands: the login, the sign of life and the request for the
 * player's data. The handlers read the player through the request and write only to the reply they
 * return. The table at the end pairs them with their command numbers, and `playerCommands` hands
 * it out.
 */
#include "Classes/utils/BufLib.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/base/Clock.h"
#include "net/LoginKey.h"
#include "server/Command.h"
#include "server/Downloads.h"
#include "server/GameWorld.h"

namespace {

constexpr int kLoggedOut = -101;

// Whole milliseconds as text, rounded down: 1234567 microseconds become "1234".
std::string now() {
    return std::to_string(engine::Clock::get().microseconds() / 1000);
}

/// 201: opens the game, and tells which configuration files the client should fetch.
Reply logIn(const Request& request) {
    const std::string key =
        YeltLib::BufLib::hex2bin(JsonUtil::GetWithDefault(request.body, "key", std::string()));
    const unsigned uid = request.player->uid;
    if (decodeLoginKey(key, request.world.getKeys(uid).getLongKey()).uid != uid)
        return {.result = kLoggedOut};

    Reply reply;
    reply.body["time"] = now();
    reply.body["tz_s"] = "";
    reply.body["userdata"]["base"] = JsonUtil::member(request.player->data, "base");
    reply.body["wboss"] = 0;
    reply.body["mconf"] =
        Downloads(request.world.getFiles()).findNewer(JsonUtil::member(request.body, "conf_vers"));
    reply.body["pay"] = Json::Value(Json::objectValue);
    return reply;
}

/// 301: the client is still there.
Reply hearHeartBeat(const Request& /*request*/) {
    return {};
}

/// 303: the player's data, all of it or the sections that are named.
Reply sendUserData(const Request& request) {
    const Json::Value& keys = JsonUtil::member(request.body, "keys");
    Reply reply;
    // An empty list yields only the time; without a list everything is sent.
    if (keys.isArray()) {
        for (const std::string& key : JsonUtil::AsVector<std::string>(keys)) {
            // An unknown name is left out and does not make the request fail.
            if (const Json::Value* section = JsonUtil::find(request.player->data, key))
                reply.body[key] = *section;
        }
    } else {
        reply.body = request.player->data;
    }
    // Comes last, so that it replaces a section of the same name.
    reply.body["time"] = now();
    return reply;
}

constexpr Command kCommands[] = {
    {201, logIn},
    {301, hearHeartBeat},
    {303, sendUserData},
};

}  // namespace

std::span<const Command> playerCommands() {
    return kCommands;
}
