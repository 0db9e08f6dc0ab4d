#pragma once

#include "server/player/Records.h"
#include "server/rules/Progress.h"

class ClassType;
class Dice;
class MapPlan;
struct MapObject;
struct MapState;
struct Player;

/// Whom the story's texts name as the last enemy of a map.
struct StoryChief {
    int map;
    const ClassType* type;
    int name;     ///< among the client's names for bosses
    int percent;  ///< by which his army is stronger than that of another chief
};

/// A player on a map, in its mode: what stands there, and what he has done to it. Objects are named by their
/// numbers. Lasts for one request.
class Expedition {
public:
    static constexpr int kMostStars = 3;

    /// On his current map; refuses when he is on none.
    explicit Expedition(Player& player);
    /// On one that he may have left.
    Expedition(Player& player, int map, bool isElite);
    /// Makes an open map the current one; true when he has never been there.
    static bool enter(Player& player, int map, bool isElite);

    [[nodiscard]] int getMap() const { return m_map; }
    [[nodiscard]] bool isElite() const { return m_isElite; }
    /// The player's level that its enemies are a match for.
    [[nodiscard]] int getLevel() const;
    [[nodiscard]] const MapPlan& getPlan() const { return m_plan; }
    [[nodiscard]] MapState& getProgress() const { return m_progress; }

    // --- Objects. Each of these refuses a number that the map does not have. ---

    [[nodiscard]] const MapObject& getObject(int number) const;
    /// Stars for an enemy, the look for equipment that still lies there, else 0 or 1.
    [[nodiscard]] int getState(int number) const;
    void setState(int number, int state);
    /// What a pickup gives; refuses any other object.
    [[nodiscard]] Reward getPickup(int number) const;
    /// One of the things that are found here.
    [[nodiscard]] Reward drawDrop(Dice& dice) const;

    // --- Creeps, and the heroes who stand on maps ---

    /// Refuses what is no enemy.
    [[nodiscard]] Rows getArmy(int enemy) const;
    /// Null when the map's last enemy is nobody special.
    [[nodiscard]] const StoryChief* getStoryChief() const;
    /// None for a creep.
    [[nodiscard]] std::optional<UserRecord> getLeader(int enemy) const;
    /// The count of today's fights against him, to be read or changed.
    [[nodiscard]] int& fightsToday(int enemy) const;
    /// Keeps the best stars; the last creep makes the map done.
    void beat(int enemy, int stars);
    /// Counts a deed that was done here.
    void report(Deed deed, int count = 1, int subject = 0) const;
    /// The stars of the creep that has given the fewest.
    [[nodiscard]] int getLeastStars() const;

private:
    Player& m_player;
    bool m_isElite;
    int m_map;
    const MapPlan& m_plan;
    MapState& m_progress;
};
