#include "server/ClientView.h"
#include "server/Command.h"
#include "server/Player.h"

#include <algorithm>
#include <limits>

namespace {

/// 957: the player's union, whole; nothing when he has none.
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

constexpr Command kCommands[] = {
    {957, sendUnion},
};

}  // namespace

std::span<const Command> unionCommands() {
    return kCommands;
}
