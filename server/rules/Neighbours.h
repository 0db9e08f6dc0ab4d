#pragma once

#include "server/player/Records.h"

#include <span>

struct Player;

/// One of the other players. They are no accounts: their strength follows the player's level, and only what
/// he has done to them is kept, with him.
struct Neighbour {
    enum class Role {
        Service,    ///< a friend from the start, and for ever
        Companion,  ///< accepts friendship at once, chats, can be visited
        Rival,      ///< never a friend, never online
    };

    int uid;
    Role role;
    const char* name;
    const char* motto;
    int heroType;
    int icon;
    int levelsAhead;  ///< of the player
    int medalsAhead;
};

inline constexpr int kServiceUid = 1;
inline constexpr int kLeaderUid = 2;  ///< leads the neighbours' union
inline constexpr int kMemberUid = 3;  ///< is in it
inline constexpr int kLonerUid = 4;   ///< the companion without a union
inline constexpr int kWeakRivalUid = 5;
inline constexpr int kStrongRivalUid = 6;
inline constexpr int kNeighboursUnionId = 1;

[[nodiscard]] std::span<const Neighbour> neighbours();
/// Null when there is none.
[[nodiscard]] const Neighbour* findNeighbour(int uid);
[[nodiscard]] int neighbourLevel(const Player& player, const Neighbour& neighbour);
/// The army that guards his camp.
[[nodiscard]] Rows neighbourArmy(const Player& player, const Neighbour& neighbour);

/// A neighbour, or the player himself; refuses any other uid.
[[nodiscard]] UserRecord describeUser(const Player& player, int uid);
[[nodiscard]] std::vector<UserRecord> describeUsers(const Player& player, const std::set<int>& uids);
/// One of the heroes who hold places on the maps and in the mystery land; the same number is the same hero.
[[nodiscard]] UserRecord describeWanderer(const Player& player, int number, int level);
/// The neighbours who are no friends.
[[nodiscard]] std::vector<UserRecord> describeStrangers(const Player& player);
