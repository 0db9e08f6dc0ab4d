#pragma once

#include "Classes/configs/Reward.h"

#include <map>

/// The daily tasks, and the chests that the day's score opens.
class DailyTaskConfig {
public:
    struct TaskItem {
        int id;
        int maxNum;  ///< how often it counts in a day
        int score;   ///< points each time
    };
    struct RewItem {
        std::vector<Reward> rewards;
        int score;  ///< points of a day that open the chest
    };

    [[nodiscard]] static DailyTaskConfig* sharedConfigs();

    /// Takes over "task_l" and "rew_l".
    void fromJson(const Json::Value& document);

    [[nodiscard]] const std::vector<TaskItem>& getTasks() const { return m_tasks; }
    [[nodiscard]] const std::vector<RewItem>& getRewards() const { return m_rewards; }
    /// The points for a day's counts, by the ids of the tasks.
    [[nodiscard]] int scoreOf(const std::map<int, int>& counts) const;

private:
    std::vector<TaskItem> m_tasks;
    std::vector<RewItem> m_rewards;
};
