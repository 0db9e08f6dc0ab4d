#pragma once

#include "Classes/configs/BuildingTable.h"

/// The levels of the wall; "v" is its life.
class WallConfig : public BuildingTable<WallConfig> {
public:
    /// The highest level that a hero may have, or -1.
    [[nodiscard]] int getWallLvByHeroLv(int heroLv) const { return m_levels.levelByHero(heroLv, -1); }
    /// The first row with a "herolv" of at least `lv`, or null. The file's rows need a "herolv" equal to
    /// their level, so this is the level's own row.
    [[nodiscard]] const TechLevelData* getInfoByWallLv(int lv) const { return m_levels.firstNeeding(lv); }
};
