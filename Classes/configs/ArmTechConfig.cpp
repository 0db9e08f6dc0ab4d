/*
 * Files rows of levels under their technology's id; `levelsOf` answers an unknown id with one
 * shared empty list.
 */
#include "Classes/configs/ArmTechConfig.h"

#include "Classes/utils/JsonUtil.h"

ArmTechConfig* ArmTechConfig::sharedConfigs() {
    static ArmTechConfig configs;
    return &configs;
}

void ArmTechConfig::fromJson(const Json::Value& types) {
    if (!types.isArray()) return;
    m_types.clear();
    for (const Json::Value& type : types) {
        // `[]` makes the entry when needed, so repeated types go to the same `TechLevels`.
        m_types[JsonUtil::GetWithDefault(type, "t", 0)].append(JsonUtil::member(type, "l"));
    }
}

const TechLevels& ArmTechConfig::levelsOf(int typeId) const {
    static const TechLevels kNone;
    const auto found = m_types.find(typeId);
    return found == m_types.end() ? kNone : found->second;
}
