#pragma once

struct Player;

/// Opens the maps of both modes that the player has earned; true when there was one. Comes after every
/// handler.
bool openMaps(Player& player);
