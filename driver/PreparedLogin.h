#pragma once

#include <string>

class Driver;
class LocalServer;

/// Throws `StepError`, with one line that says what would be right, when the server prepares no such player.
void checkPlayerName(const std::string& name);

/// Has the server make one of its prepared players ("novice", "veteran", a checkpoint), unless it has him
/// from an earlier run, and returns his account. The game's tables must be loaded. Throws `StepError` for a
/// name that it does not know.
[[nodiscard]] std::string preparePlayer(LocalServer& server, const std::string& name);

/// Takes a game that has just been launched through the login of this device account, which it then
/// remembers, and into the player's first scene: the camp, unless he has not come through the story. Throws
/// `StepError` when the server does not let it in.
void logIn(Driver& driver, const std::string& account);
