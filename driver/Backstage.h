#pragma once

#include <string>

class LocalServer;

// What no player can do, for the one who is logged in, or was last: changing him on the server, which tells
// the game. Each throws `StepError` when it cannot be done, also for a null server.

/// Gives him the game of a prepared player anew.
void becomePlayer(LocalServer* server, const std::string& name);
/// `path` names a field as the player's file does, such as "hero.eng". `json` is its new value.
void setPlayerField(LocalServer* server, const std::string& path, const std::string& json);
/// Fails unless the server has carried out the command since it was last asked for, or he became another.
void checkServed(LocalServer* server, int command);
