#pragma once

/// What a task asks for: the type in its table, its record and its guide. From 112 to 120 it is a drill too,
/// each with another class; from 501 to 511 something to be done so many times.
namespace TaskKind {

enum Code : int {
    Fight = 0,  ///< against the army of its own table
    DrillFight = 1,
    Recruit = 2,
    UpgradeUnit = 3,
    HaveFriends = 4,
    Help = 5,  ///< friends, in their camps
    SetGuard = 6,
    Wear = 7,
    BindAccount = 8,
    SetMotto = 9,
    HoldItems = 12,  ///< that are collected on a map
    Kill = 13,       ///< on a map
    ClearMap = 14,
    Forge = 15,
    SetTotem = 16,
    Study = 17,  ///< in the town center
    EmptyMine = 18,
    WinInArena = 19,
    JoinUnion = 20,
    InviteFriend = 21,
    BeatChief = 22,   ///< of a map
    OwnQuality = 23,  ///< equipment that is as good as this
};

}  // namespace TaskKind
