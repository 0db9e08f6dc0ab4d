#pragma once

struct Player;

/// What happens and leaves no trace to be found later. Goals that are states (friends, worn equipment, a
/// totem, a union, levels, items, cleared maps) need no report.
enum class Deed {
    WinFight,      ///< of any kind
    WinTaskFight,  ///< the subject is the task
    WinOnMap,
    GainStars,  ///< more than the creep had given before
    Kill,       ///< on a map; the subject is the class
    BeatChief,  ///< the critical creep of a map
    Recruit,    ///< the timers report it; the subject is the class
    Help,
    SetGuard,
    Forge,
    EmptyMine,
    FightInArena,
    WinInArena,
};

/// Counts a deed for the tasks, the achievements and the daily tasks. `Expedition` adds the map, unless that
/// is an elite one, which has no tasks.
void report(Player& player, Deed deed, int count = 1, int subject = 0, int map = -1);
/// Marks the tasks whose goal is a state that holds. Comes after every handler.
void checkGoals(Player& player);

/// The first goal of each kind.
void beginAchievements(Player& player);
/// Gives the reward of the kind's goal, and sets the next; refuses when it is not reached.
void claimAchievement(Player& player, int kind);
