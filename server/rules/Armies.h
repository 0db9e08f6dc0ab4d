#pragma once

#include "server/player/Records.h"

struct Player;

// Armies as fights take them: rows [class, level, column, row], at most one hero, and the wall [600, life].

struct ArmyRecipe {
    /// The player's level that it is a match for.
    int level = 0;
    /// The same recipe always gives the same army.
    int seed = 0;
    /// Of the soldiers and the wall that such a player brings.
    int percent = 100;
    /// Who leads it; none for creeps.
    std::optional<int> heroType{};
    /// Classes and counts that stand in it whatever else does: what a task wants killed.
    Rewards core{};
    /// Whom the others are drawn from; when empty, from all that such a player can recruit.
    std::vector<int> classes{};
};

/// For creeps, the fights of tasks, the mystery land and the neighbours.
[[nodiscard]] Rows makeArmy(const ArmyRecipe& recipe);
/// The skills, with their levels, of a hero who is not the player's.
[[nodiscard]] FlatCounts heroSkills(int heroType, int level);
/// What such a hero is shown in: the best suit of his level.
[[nodiscard]] std::vector<int> heroLooks(int heroType, int level);
/// Those that the player's hero takes into fights, with their levels.
[[nodiscard]] FlatCounts chosenSkills(const Player& player);
/// The player's guard with its levels, and with all that his hero wears.
[[nodiscard]] Rows guardArmy(const Player& player);
/// Places soldiers, given by class and count, as rows [class, column, row]; leaves out those without room.
[[nodiscard]] Rows lineUp(const Rewards& units);
