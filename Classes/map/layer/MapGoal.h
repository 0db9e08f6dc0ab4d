#pragma once

#include "Classes/configs/Reward.h"

class TaskConfig;

/// What the player works for on the map that he is on: its task, then all its creeps, then all their stars.
struct MapGoal {
    enum Kind { kTask, kCreeps, kStars };
    enum State { kNone = 0, kInProgress = 1, kRewardReady = 2 };

    [[nodiscard]] static MapGoal current();
    [[nodiscard]] const std::vector<Reward>& getRewards() const;

    Kind kind = kCreeps;
    /// `kNone` outside a map, and once the last reward is taken.
    State state = kNone;
    /// For `kTask` only.
    const TaskConfig* task = nullptr;
};
