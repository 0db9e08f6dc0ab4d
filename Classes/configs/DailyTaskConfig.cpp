/*
 * Replaces the daily tasks and chests from one document and adds up a day's points from the counts
 * of each task.
 */
#include "Classes/configs/DailyTaskConfig.h"

#include "Classes/configs/ConfigRow.h"

#include <algorithm>
#include <limits>

DailyTaskConfig* DailyTaskConfig::sharedConfigs() {
    static DailyTaskConfig configs;
    return &configs;
}

void DailyTaskConfig::fromJson(const Json::Value& document) {
    m_tasks.clear();
    for (const Json::Value& row : JsonUtil::member(document, "task_l")) {
        m_tasks.push_back({JsonUtil::asInt(JsonUtil::member(row, "id")),
                           limitedCount(JsonUtil::asInt(JsonUtil::member(row, "max_num"))),
                           limitedCount(JsonUtil::asInt(JsonUtil::member(row, "score")))});
    }
    m_rewards.clear();
    for (const Json::Value& row : JsonUtil::member(document, "rew_l")) {
        m_rewards.push_back(
            {Reward::TryGetRegularRewards(row), JsonUtil::asInt(JsonUtil::member(row, "score"))});
    }
}

int DailyTaskConfig::scoreOf(const std::map<int, int>& counts) const {
    // Sums in 64 bits: 3000 times a task of 1000000 points makes 3000000000, which the end cuts to
    // 2147483647.
    std::int64_t score = 0;
    for (const TaskItem& task : m_tasks) {
        // Ids without a task add nothing. The count is taken as given; `maxNum` plays no part
        // here.
        if (counts.contains(task.id)) score += std::int64_t{counts.at(task.id)} * task.score;
    }
    return static_cast<int>(std::clamp<std::int64_t>(score, 0, std::numeric_limits<int>::max()));
}
