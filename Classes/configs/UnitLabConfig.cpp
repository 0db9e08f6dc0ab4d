/*
 * Keeps, for each hero and unit class, the hero levels that open the class's levels. `fromJson`
 * builds the nested lists, and both queries reach them through `classesOf`, which checks the
 * hero's index for them.
 */
#include "Classes/configs/UnitLabConfig.h"

#include "Classes/configs/ClassType.h"
#include "Classes/utils/JsonUtil.h"

UnitLabConfig* UnitLabConfig::sharedConfigs() {
    static UnitLabConfig configs;
    return &configs;
}

void UnitLabConfig::fromJson(const Json::Value& heroes) {
    // Tested before the clearing, so a bad document leaves the old table in use.
    if (!heroes.isArray()) return;
    m_heroes.clear();
    for (const Json::Value& classes : heroes) {
        auto& rows = m_heroes.emplace_back();
        for (const Json::Value& entry : classes) {
            ClassLevels& row = rows.emplace_back();
            row.cls = JsonUtil::GetWithDefault(entry, "cls", 0);
            for (const Json::Value& level : JsonUtil::member(entry, "l")) {
                row.heroLevels.push_back(JsonUtil::GetWithDefault(level, "v", 0));
            }
        }
    }
}

const std::vector<UnitLabConfig::ClassLevels>& UnitLabConfig::classesOf(int heroType) const {
    // The method returns a reference, so the empty list has to outlive the call.
    static const std::vector<ClassLevels> kNone;
    return heroType >= 0 && heroType < static_cast<int>(m_heroes.size()) ? m_heroes[heroType] : kNone;
}

int UnitLabConfig::getMaxLv(int heroType) const {
    const auto& classes = classesOf(heroType);
    return classes.empty() ? 0 : static_cast<int>(classes.front().heroLevels.size());
}

int UnitLabConfig::getOpenLv(int heroType, const ClassType* type, int level) const {
    for (const ClassLevels& row : classesOf(heroType)) {
        if (row.cls != type->id) continue;
        // Levels count from 1 but the list from 0: with 1, 4 and 8, level 2 needs hero level 4,
        // while levels 0 and 4 give 0.
        return level >= 1 && level <= static_cast<int>(row.heroLevels.size()) ? row.heroLevels[level - 1] : 0;
    }
    return 0;
}
