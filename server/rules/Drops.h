#pragma once

#include "server/JsonFields.h"

#include <functional>

class Dice;

// What can be found where: all that a hero's recipes and skills take, and nothing that only another needs.

/// Item ids. The later the map, the later the recipes that they serve.
[[nodiscard]] std::vector<int> mapDrops(int heroType, int map, bool isElite);
/// The same for a fight in the mystery land.
[[nodiscard]] std::vector<int> mysteryDrops(int heroType, int node);
/// One of the drops, so many times over. Basic materials come in heaps.
[[nodiscard]] Reward drawLoot(const std::vector<int>& drops, int times, Dice& dice);

/// The six chests after a victory. The player gets the first, whichever he picks.
[[nodiscard]] Rewards fillChests(const std::function<Reward()>& draw);

/// All of it, by place and by item, as the client keeps it.
[[nodiscard]] Json::Value describeDrops(int heroType);
