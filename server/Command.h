#pragma once

#include "server/Request.h"

#include <span>

/// A command that neither reads nor changes a player's game.
struct OpenCommand {
    int number;
    Reply (*handle)(const OpenRequest& request);
};

/// How the client hears of what has changed in the player's data. No handler sees to that.
enum class News {
    InReply,  ///< as "userdata" and "allia_data"
    Later,    ///< with another reply: the client keeps this one whole
    ByPush,   ///< the client does not look at this reply
    AllData,  ///< the reply is the data themselves, at its top level
};

/// A command of a player, and its handler.
struct Command {
    int number;
    Reply (*handle)(Request& request);
    News news = News::InReply;
    /// Refused until the player has chosen his hero.
    bool needsHero = true;
};

/// Null when there is none. Both throw std::logic_error when a number has two handlers.
[[nodiscard]] const OpenCommand* findOpenCommand(int number);
[[nodiscard]] const Command* findCommand(int number);

// Each file in commands/ has one table; `Command.cpp` lists them.
std::span<const OpenCommand> accountCommands();
std::span<const OpenCommand> downloadCommands();
std::span<const Command> playerCommands();
std::span<const Command> offerCommands();
std::span<const Command> shopCommands();
std::span<const Command> campCommands();
std::span<const Command> armyCommands();
std::span<const Command> equipmentCommands();
std::span<const Command> skillCommands();
std::span<const Command> taskCommands();
std::span<const Command> bossCommands();
std::span<const Command> mapCommands();
std::span<const Command> formationCommands();
std::span<const Command> arenaCommands();
std::span<const Command> mysteryCommands();
std::span<const Command> friendCommands();
std::span<const Command> visitCommands();
std::span<const Command> unionCommands();
