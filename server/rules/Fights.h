#pragma once

#include "server/player/Records.h"

class Body;
struct Player;
struct Reply;
struct Request;

// A player has one open fight. The client fights it, and the server believes how it ended.

enum class FightKind { Map, Task, Arena, Mystery, Boss };

/// Takes the place of a fight that never ended. The request's "replay" has both armies; `target` is the
/// object, task, rival or node. Returns false for the same fight within a minute of its start: the client has
/// missed the reply, and what the fight costs is paid.
bool openFight(Request& request, FightKind kind, int target = 0);

struct FightEnd {
    int target = 0;
    bool isWon = false;
    int stars = 0;         ///< none for a defeat
    int lossPercent = 0;   ///< of the army that he brought
    Rewards losses{};      ///< the soldiers that are gone for good
    Rewards kills{};       ///< by class
    Json::Value replay{};  ///< with both armies, without their names
};

/// Takes the fallen soldiers and the potions that were drunk, and counts a victory. Refuses when no fight of
/// this kind is open.
[[nodiscard]] FightEnd closeFight(Player& player, FightKind kind, const Body& end);

/// For beating an army of this level, so many times over.
[[nodiscard]] Reward expForVictory(const Player& player, int level, int times = 1);
/// That, and coins.
[[nodiscard]] Rewards spoilsOf(const Player& player, int level, int times = 1);
/// Gives the rewards, and tells of them and of the fight as the result dialog wants it.
[[nodiscard]] Reply rewardFight(Player& player, const FightEnd& end, const Rewards& rewards = {});

/// What the client prepares a fight from.
[[nodiscard]] Reply describeFight(const Rows& army);
/// The same against somebody with a name.
[[nodiscard]] Reply describeFight(const Rows& army, const UserRecord& leader);
/// Level and count of each class, as an enemy's board lists them.
[[nodiscard]] std::map<int, std::vector<int>> describeUnits(const Rows& army);
/// Heroes and soldiers by class.
[[nodiscard]] std::map<int, int> countUnits(const Rows& army);
