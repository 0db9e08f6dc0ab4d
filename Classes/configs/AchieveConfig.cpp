/*
 * Replaces the table of rewards with the rows of a list; `emplace` ignores a row whose id is
 * already there.
 */
#include "Classes/configs/AchieveConfig.h"

AchieveConfig* AchieveConfig::sharedConfigs() {
    static AchieveConfig configs;
    return &configs;
}

void AchieveConfig::fromJson(const Json::Value& list) {
    if (!list.isArray()) return;
    m_rewards.clear();
    for (const Json::Value& row : list) {
        m_rewards.emplace(JsonUtil::asInt(JsonUtil::member(row, SPara::kID)),
                          Reward::TryGetRegularRewards(row));
    }
}
