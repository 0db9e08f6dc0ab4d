#pragma once

#include "server/player/Records.h"

class TechType;
struct Player;
struct RecruitLevelConfig;
struct TechLevelData;

// What follows from the levels of a player who has a hero.

[[nodiscard]] int techLevel(const Player& player, const TechType& tech);
/// Null past the last level, and for a technology without a table.
[[nodiscard]] const TechLevelData* techRow(const Player& player, const TechType& tech, int level);
/// Sets the level; a better wall goes into the guard.
void setTechLevel(Player& player, const TechType& tech, int level);

[[nodiscard]] bool isVip(const Player& player);
[[nodiscard]] int coinLimit(const Player& player);
[[nodiscard]] int energyLimit(const Player& player);
[[nodiscard]] int wallLife(const Player& player);
[[nodiscard]] int populationLimit(const Player& player);
/// The room that reserve, guard and recruits take.
[[nodiscard]] int population(const Player& player);

/// The class id of a hero type; 0 for none.
[[nodiscard]] int heroClass(int heroType);
/// The classes of a hero's barracks, in the order in which they open.
[[nodiscard]] std::vector<int> unitClasses(int heroType);
[[nodiscard]] bool isUnitOpen(const Player& player, int unit);
/// The hero has the player's.
[[nodiscard]] int unitLevel(const Player& player, int unit);
/// Null for what cannot be recruited, and past the last level.
[[nodiscard]] const RecruitLevelConfig* recruitRow(int unit, int level);

/// Makes the guard of these rows [class, column, row] and the wall. Moves no soldier from or to the reserve.
void placeGuard(Player& player, Rows units);
