#include "Classes/configs/AllianceConfig.h"

#include "Classes/utils/JsonUtil.h"

AllianceConfig* AllianceConfig::sharedConfigs() {
    static AllianceConfig configs;
    return &configs;
}

void AllianceConfig::fromJson(const Json::Value& document) {
    m_levels.clear();
    for (const Json::Value& row : JsonUtil::member(document, "level_l")) {
        m_levels.push_back(JsonUtil::GetWithDefault(row, "v", 0));
    }
}
