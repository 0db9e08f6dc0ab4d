#pragma once

#include "server/player/Hidden.h"

struct ChatLine;
struct Player;

/// The union that two of the companions keep, without the player.
[[nodiscard]] PlayerUnion neighboursUnion();
/// Makes the player a member of this union, or its leader when it names him so.
void enterUnion(Player& player, PlayerUnion alliance);
/// What comes anew each day: two donations, a member's call for help, and applicants to a union of his own.
void renewUnion(Player& player);

/// What every union asks for, the smaller first.
[[nodiscard]] std::vector<UnionDonation> dailyDonations();
/// The member who talks to the player and asks for his help; none while he is alone.
[[nodiscard]] std::optional<int> firstFellow(const Player& player, const PlayerUnion& alliance);

// Both are for a player who is in a union, and drop the oldest of a list that has grown long.

/// `kind` is the name of an `AlliaEventType`.
void noteUnionEvent(Player& player, const std::string& kind, int fromUid, Json::Value info = {});
/// Refuses a replay that is too long to be sent back.
void sayInUnion(Player& player, int uid, const ChatLine& line);
