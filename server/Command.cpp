/*
 * Gathers the listed command tables into one map from number to handler, built on the first
 * lookup, and answers both find functions from it. The map keeps pointers into the tables, so
 * these must live as long as the program.
 */
#include "server/Command.h"

#include <stdexcept>

namespace {

constexpr std::span<const OpenCommand> (*kOpenTables[])() = {
    accountCommands,
    downloadCommands,
};

constexpr std::span<const Command> (*kTables[])() = {
    playerCommands,     //
    offerCommands,      //
    campCommands,       //
    armyCommands,       //
    equipmentCommands,  //
    shopCommands,       //
    skillCommands,      //
    taskCommands,       //
    mapCommands,        //
    formationCommands,  //
    arenaCommands,      //
    mysteryCommands,    //
    bossCommands,       //
    friendCommands,     //
    visitCommands,      //
    unionCommands,      //
};

// One of the two is set for a known number, and both are null for an unknown one.
struct Handlers {
    const OpenCommand* open = nullptr;
    const Command* player = nullptr;
};

std::map<int, Handlers> collectHandlers() {
    std::map<int, Handlers> all;
    const auto add = [&all](int number, Handlers handlers) {
        // Both kinds share this map, so a number used by an open command and a player's command
        // throws too.
        if (!all.emplace(number, handlers).second)
            throw std::logic_error("server: command " + std::to_string(number) + " has two handlers");
    };
    for (const auto table : kOpenTables) {
        for (const OpenCommand& command : table())
            add(command.number, {.open = &command});
    }
    for (const auto table : kTables) {
        for (const Command& command : table())
            add(command.number, {.player = &command});
    }
    return all;
}

Handlers findHandlers(int number) {
    // If building throws, the static stays uninitialised and the next lookup tries again.
    static const std::map<int, Handlers> kAll = collectHandlers();
    const auto entry = kAll.find(number);
    return entry == kAll.end() ? Handlers() : entry->second;
}

}  // namespace

const OpenCommand* findOpenCommand(int number) {
    return findHandlers(number).open;
}

const Command* findCommand(int number) {
    return findHandlers(number).player;
}
