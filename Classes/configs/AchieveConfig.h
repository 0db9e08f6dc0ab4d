#pragma once

#include "Classes/configs/Reward.h"

#include <map>

/// What each achievement gives.
class AchieveConfig {
public:
    [[nodiscard]] static AchieveConfig* sharedConfigs();

    /// Takes over the rows {"id", "rew"}, the first of an id; anything but a list changes nothing.
    void fromJson(const Json::Value& list);

    /// By the achievement's id.
    [[nodiscard]] const std::map<int, std::vector<Reward>>& getRewards() const { return m_rewards; }

private:
    std::map<int, std::vector<Reward>> m_rewards;
};
