#pragma once

#include "server/player/Records.h"

struct Player;

/// Unless a shield runs, a rival overruns the guard: a few coins and medals go, a building burns, and there
/// is a report to take revenge for.
void raidCamp(Player& player);

/// Adds the names and levels that a replay shows.
void nameSides(Json::Value& replay, const UserRecord& attacker, const UserRecord& defender);
/// The replay of a fight in which nobody gave an order.
[[nodiscard]] Json::Value makeReplay(const UserRecord& attacker, const Rows& attackers,
                                     const UserRecord& defender, const Rows& defenders, int seed);
