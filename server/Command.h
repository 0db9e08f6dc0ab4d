#pragma once

#include <json/value.h>
#include <span>
#include <string>

class GameWorld;
struct Player;
struct NetFrame;

/// What the handler of a command gets to work with.
struct Request {
    GameWorld& world;
    /// Null for the account commands, 101 to 199: nobody has logged in yet.
    Player* player;
    const Json::Value& body;
    /// As it came, for its header.
    const NetFrame& frame;
};

struct Reply {
    /// 0, or an error: the client shows the text "str_ERR_%d" for it.
    int result = 0;
    Json::Value body{};
    /// Instead of the body, when the client wants bytes.
    bool isRaw = false;
    std::string raw{};
};

/// One command and its handler. Each file of handlers has a table of them, listed in `GameWorld.cpp`.
///
/// What a handler changes in the player's data is saved after it. To tell the client of it, the changed
/// sections go into the member "userdata" of any reply.
struct Command {
    int number;
    Reply (*handle)(const Request& request);
};

std::span<const Command> accountCommands();
std::span<const Command> downloadCommands();
std::span<const Command> playerCommands();
