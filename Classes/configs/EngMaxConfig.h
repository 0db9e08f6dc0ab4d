#pragma once

#include "Classes/configs/BuildingTable.h"

/// The levels of the hero's energy; "v" is the most that it can have.
class EngMaxConfig : public BuildingTable<EngMaxConfig> {
public:
    /// The highest level that a hero may have, or -1.
    [[nodiscard]] int getEngMaxLvByHeroLv(int heroLv) const { return m_levels.levelByHero(heroLv, -1); }
    /// The row of a level, the first for levels below 0, null past the end.
    [[nodiscard]] const TechLevelData* getInfoByEngMaxLv(int lv) const { return infoAt(lv); }
};
