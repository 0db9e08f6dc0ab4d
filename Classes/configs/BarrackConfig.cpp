/*
 * Keeps a list of levels for each hero and translates between barrack level, hero level and opened
 * class. Lookups go through `levelsOf`, so an unknown hero meets an empty list instead of a bad
 * index.
 */
#include "Classes/configs/BarrackConfig.h"

#include "Classes/configs/ClassType.h"

BarrackConfig* BarrackConfig::sharedConfigs() {
    static BarrackConfig configs;
    return &configs;
}

void BarrackConfig::fromJson(const Json::Value& heroes) {
    if (!heroes.isArray()) return;
    m_heroes.clear();
    // Each entry adds a list, even an empty one, because its place is the hero's number.
    for (const Json::Value& levels : heroes)
        m_heroes.emplace_back().append(levels);
}

const TechLevels& BarrackConfig::levelsOf(int heroType) const {
    static const TechLevels kNone;
    return heroType >= 0 && heroType < static_cast<int>(m_heroes.size()) ? m_heroes[heroType] : kNone;
}

int BarrackConfig::getBarrackLvByHeroLv(int heroType, int heroLv) const {
    return levelsOf(heroType).levelByHero(heroLv, 0);
}

const TechLevelData* BarrackConfig::getInfoByBarrackLv(int heroType, int lv) const {
    return levelsOf(heroType).at(lv);
}

int BarrackConfig::getHeroLvByBuildingLv(int heroType, int lv) const {
    const TechLevelData* row = getInfoByBarrackLv(heroType, lv);
    return row ? row->herolv : 0;
}

// The level is the index of the first row with this class, so 0 means either the first row or no
// row at all. `type` must not be null.
int BarrackConfig::getBarrackLvByClassType(int heroType, const ClassType* type) const {
    int level = 0;
    for (const TechLevelData& row : levelsOf(heroType)) {
        if (row.v == type->id) return level;
        ++level;
    }
    return 0;
}

std::vector<ClassType*> BarrackConfig::getUnitList(int heroType) const {
    std::vector<ClassType*> types;
    for (const TechLevelData& row : levelsOf(heroType))
        types.push_back(ClassType::Get(row.v));
    return types;
}
