#pragma once

#include <string>

struct Player;

/// Gives an account its hero and all that a game begins with; refuses a hero who cannot be chosen.
void beginGame(Player& player, int heroType, const std::string& name);
