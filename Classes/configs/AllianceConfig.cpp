/*
 * Rebuilds the list of union levels from the rows; a row without "v" still takes its place, as 0.
 */
#include "Classes/configs/AllianceConfig.h"

#include "Classes/utils/JsonUtil.h"

AllianceConfig* AllianceConfig::sharedConfigs() {
    static AllianceConfig configs;
    return &configs;
}

void AllianceConfig::fromJson(const Json::Value& rows) {
    m_levels.clear();
    for (const Json::Value& row : rows) {
        m_levels.push_back(JsonUtil::GetWithDefault(row, "v", 0));
    }
}
