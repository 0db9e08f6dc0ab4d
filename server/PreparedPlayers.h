#pragma once

#include <string>

struct Player;

// Games that are already under way, for tests and for looking at screens. A preparation is a stage and,
// after a colon, a hero ("soulblade", which is the default, "orcthunder" or "magister"):
//
//     novice         the hero is chosen, the lessons in the camp are about to begin
//     veteran        level 25, all open, an army, goods of every kind, friends, a union, reports and mail
//     140            the tutorial has just reached this checkpoint; also by its name, as "forge_equip"
//     220+:magister  the same, and he has played on until the next lesson can begin

[[nodiscard]] bool isPreparation(const std::string& preparation);
/// For an account without a game, whose `now` is set.
void prepare(Player& player, const std::string& preparation);
