/*
 * Answers the two commands that come before a session: one lists the single world, the other
 * checks a login. The login proof is recomputed from the name, the password digest and the time,
 * and compared with the one sent. On a match the account is found or made, a fresh session key
 * goes out XORed with the digest, and the world opens the session with keys built from that same
 * session key.
 */
#include "Classes/utils/BufLib.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/base/Clock.h"
#include "net/LoginKey.h"
#include "net/Passwd.h"
#include "server/Command.h"
#include "server/GameWorld.h"

#include <random>

namespace {

constexpr int kWrongLogin = -103;
constexpr int kDeviceLogin = 2;
/// Commands whose bodies go through AES: the player's data, and what he pays.
constexpr int kSecretCommands[] = {303, 304, 305, 999};

std::string now() {
    return std::to_string(engine::Clock::get().microseconds() / 1000);
}

std::string makeSessionKey() {
    std::random_device random;
    std::string key(16, '\0');
    // Each byte keeps the low eight bits of a random number, so the key may hold zero bytes and
    // must be handled by its length.
    for (char& byte : key)
        byte = static_cast<char>(random());
    return key;
}

/// 101: the worlds, of which there is one.
Reply checkVersion(const Request& request) {
    Json::Value world;
    world["id"] = 1;
    world["name"] = "Local";
    world["servers"].append(request.world.getAddress());
    Reply reply;
    reply.body["now"] = now();
    reply.body["worlds"]["l"].append(world);
    return reply;
}

/// 102: proves who the player is, and begins his session. Devices and platforms need no account before.
Reply authenticate(const Request& request) {
    const std::string name = JsonUtil::GetWithDefault(request.body, "name", std::string());
    const bool isDevice = JsonUtil::GetWithDefault(request.body, "t", 0) == kDeviceLogin;
    Player* player = request.world.getPlayers().findByAccount(name);
    if (name.empty() || (!isDevice && (!player || player->passwordHex.empty())))
        return {.result = kWrongLogin};

    // Without a password the name stands for it, on distribution channels by its digest.
    const Passwd password = !isDevice                    ? Passwd::fromHex(player->passwordHex)
                            : request.frame.channel == 0 ? Passwd::fromHex(name)
                                                         : Passwd::fromRaw(name);
    const auto time = static_cast<std::uint32_t>(JsonUtil::GetWithDefault(request.body, "time", 0));
    if (JsonUtil::GetWithDefault(request.body, "skey", std::string()) !=
        makeAuthKey(name, password.getDigest(), time)) {
        return {.result = kWrongLogin};
    }
    // Reached without a player only by a device login, and only after the proof matched, so a
    // failed login creates no account.
    if (!player) player = &request.world.getPlayers().create(name, "");

    std::string digest = password.getDigest();
    // Cut or padded to the 16 bytes of the session key, so that the two pair up byte for byte in
    // the XOR.
    digest.resize(16);
    const std::string sessionKey = makeSessionKey();
    const std::string hidden = str_xor(sessionKey, digest);
    CryptStep keys(sessionKey);
    Reply reply;
    reply.body["uid"] = player->uid;
    reply.body["sskey"] = YeltLib::BufLib::strHex(hidden.data(), hidden.size(), true);
    reply.body["logicsvr"] = request.world.getAddress();
    // The reply and the session's keys get their commands from one list, so both ends agree on
    // which bodies are encrypted.
    for (const int command : kSecretCommands) {
        keys.addCmdSecret(command);
        reply.body["sceret"].append(command);
    }
    request.world.openSession(player->uid, std::move(keys));
    return reply;
}

constexpr Command kCommands[] = {
    {101, checkVersion},
    {102, authenticate},
};

}  // namespace

std::span<const Command> accountCommands() {
    return kCommands;
}
