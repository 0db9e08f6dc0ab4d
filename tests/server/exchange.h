#pragma once

#include "Classes/utils/BufLib.h"
#include "net/LoginKey.h"
#include "server/GameWorld.h"

/// "key" of a login.
inline std::string makeLoginKey(unsigned uid, const std::string& sessionKey) {
    const std::string key = encodeLoginKey({.uid = uid}, sessionKey);
    return YeltLib::BufLib::strHex(key.data(), key.size(), true);
}

/// One request and its reply, through the cipher and without a socket.
inline NetFrame exchange(GameWorld& world, unsigned uid, const CryptStep& keys, int command,
                         std::string body) {
    keys.cryptReq(command, body);
    NetFrame reply =
        world.answer({.command = static_cast<std::uint16_t>(command), .subject = uid, .body = body});
    keys.cryptRsp(command, reply.body);
    return reply;
}
