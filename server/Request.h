#pragma once

#include "server/Body.h"

#include <cstdint>

class Dice;
class GameWorld;
class TipMsgType;
struct NetFrame;
struct Player;

/// A request that needs no player.
struct OpenRequest {
    GameWorld& world;
    Body body;
    /// As it came, for its header.
    const NetFrame& frame;
};

/// A request of a player who has logged in.
struct Request : OpenRequest {
    struct Push {
        int number;
        Json::Value body;
    };

    /// One of `Pushes`. Goes out behind the reply, unless the request is refused. The client keeps only 20
    /// frames at a time.
    void push(int number, Json::Value content) { pushes.push_back({number, std::move(content)}); }
    /// Tells in the ticker what a friend has done.
    void pushTip(const TipMsgType& tip, int fromUid);

    /// A copy, brought up to the present (`player.now`), that is kept if the handler returns.
    Player& player;
    Dice& dice;
    /// Set when the client has sent this before and missed the reply: it is told all of the player again.
    bool isRepeated = false;
    std::vector<Push> pushes{};
};

/// The answer to a request that has worked: `return {};` or `return {{"rew", rewards}, {"flag", 1}};`.
struct Reply {
    Reply() = default;
    Reply(std::initializer_list<JsonMember> members) : body(jsonObject(members)) {}
    explicit Reply(Json::Value document) : body(std::move(document)) {}

    [[nodiscard]] static Reply ofBytes(std::string content) {
        Reply reply;
        reply.bytes = std::move(content);
        return reply;
    }

    Json::Value body;
    /// Instead of the body, when the client wants a file.
    std::optional<std::string> bytes;
};
