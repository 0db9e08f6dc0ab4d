#pragma once

#include "Classes/configs/BuildingTable.h"

/// The levels of the storehouse; "v" is how many coins it holds.
class StoreConfig : public BuildingTable<StoreConfig> {
public:
    /// The highest level that a hero may have, or 0.
    [[nodiscard]] int getStoreLvByHeroLv(int heroLv) const { return m_levels.levelByHero(heroLv, 0); }
    /// The row of a level, the first for levels below 0, null past the end.
    [[nodiscard]] const TechLevelData* getInfoByStoreLv(int lv) const { return infoAt(lv); }
};
