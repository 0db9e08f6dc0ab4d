#pragma once

struct Player;
struct PlayerUnion;

/// The union that two of the companions keep, without the player.
[[nodiscard]] PlayerUnion neighboursUnion();
/// Makes the player a member of this union, or its leader when it names him so.
void enterUnion(Player& player, PlayerUnion alliance);
/// What comes anew each day: two donations, a member's call for help, and applicants to a union of his own.
void renewUnion(Player& player);
