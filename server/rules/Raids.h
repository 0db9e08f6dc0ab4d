#pragma once

#include "server/player/Records.h"

struct Player;

/// Unless a shield runs, a rival fights the guard, and there is a report of it. When the guard falls, a few
/// coins and medals go, and a building burns.
void raidCamp(Player& player);

/// Adds the names and levels that a replay shows.
void nameSides(Json::Value& replay, const UserRecord& attacker, const UserRecord& defender);
/// The replay of a fight in which nobody gave an order.
[[nodiscard]] Json::Value makeReplay(const UserRecord& attacker, const Rows& attackers,
                                     const UserRecord& defender, const Rows& defenders, int seed);
