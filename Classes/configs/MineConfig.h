#pragma once

#include "Classes/configs/BuildingTable.h"

/// The levels of the mine; "v" is how many coins it holds.
class MineConfig : public BuildingTable<MineConfig> {
public:
    /// The highest level that a hero may have, or 0.
    [[nodiscard]] int getMineLvByHeroLv(int heroLv) const { return m_levels.levelByHero(heroLv, 0); }
    /// The first row with a "herolv" of at least `lv`, or null. The file's rows need a "herolv" equal to
    /// their level, so this is the level's own row.
    [[nodiscard]] const TechLevelData* getInfoByMineLv(int lv) const { return m_levels.firstNeeding(lv); }
};
