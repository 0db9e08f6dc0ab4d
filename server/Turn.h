#pragma once

#include "server/Player.h"
#include "server/Request.h"

#include <functional>

struct Command;

/// One change of one player, on a copy of him: time catches up, the change happens, and then all that follows
/// from it (maps open, tasks come and get done, the tutorial's needs are met).
class Turn {
public:
    Turn(Player player, Seconds now);

    [[nodiscard]] Player& getPlayer() { return m_player; }

    void apply(const std::function<void(Player&)>& change);

    struct Outcome {
        Reply reply{};
        /// With one, only time has passed for the player.
        std::optional<Error::Code> error{};
    };
    /// Runs a handler. `request` is about this turn's player, and `body` is its document.
    [[nodiscard]] Outcome play(const Command& command, Request& request, const Json::Value& body);

private:
    [[nodiscard]] Outcome playLesson(const Command& command, Request& request, Json::Value body);

    Player m_player;
};
