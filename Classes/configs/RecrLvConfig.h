#pragma once

#include "Classes/configs/BuildingTable.h"

/// The levels of recruitment; "v" is the time saved, in percent.
class RecrLvConfig : public BuildingTable<RecrLvConfig> {
public:
    /// The highest level that a hero may have, or 0.
    [[nodiscard]] int getRecrLvByHeroLv(int heroLv) const { return m_levels.levelByHero(heroLv, 0); }
    /// The row of a level, the first for levels below 0, null past the end.
    [[nodiscard]] const TechLevelData* getInfoByRecrLv(int lv) const { return infoAt(lv); }
};
