#include "Classes/configs/TaskConfig.h"

TaskConfig::TaskConfig(const Json::Value& row)
    : m_id(JsonUtil::asInt(JsonUtil::member(row, SPara::kID))),
      m_rewards(Reward::TryGetRegularRewards(row)),
      m_taskType(JsonUtil::asInt(JsonUtil::member(row, "taskType"))),
      m_xId(JsonUtil::asInt(JsonUtil::member(row, "x_id"))),
      m_xNum(JsonUtil::asInt(JsonUtil::member(row, "x_num"))),
      m_guide(JsonUtil::asInt(JsonUtil::member(row, "guild")) != 0) {
    for (const Json::Value& target : JsonUtil::member(row, "items")) {
        m_targets.emplace_back(JsonUtil::asInt(JsonUtil::member(target, "id")),
                               JsonUtil::asInt(JsonUtil::member(target, "count")));
    }
}

bool TaskConfig::isOnMap() const {
    return m_taskType == 12 || m_taskType == 13 || m_taskType == 14 || m_taskType == 22;
}
