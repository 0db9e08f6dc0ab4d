#pragma once

#include "Classes/configs/TechLevels.h"

#include <map>

/// The levels of the laboratory's technologies, by the id of their `ArmTechType`; "v" is the bonus in
/// percent.
class ArmTechConfig {
public:
    [[nodiscard]] static ArmTechConfig* sharedConfigs();

    /// Takes over a list of {"t": type, "l": rows}; anything but a list changes nothing.
    void fromJson(const Json::Value& types);

    /// How many levels there are.
    [[nodiscard]] int getMaxLevel(int typeId) const { return levelsOf(typeId).size(); }
    /// The row at an index, or null: that of index 0 tells what level 1 needs and gives.
    [[nodiscard]] const TechLevelData* getLevelData(int typeId, int index) const {
        return levelsOf(typeId).at(index);
    }
    /// The highest index that a hero may have, or 0.
    [[nodiscard]] int getLevelByHero(int typeId, int heroLv) const {
        return levelsOf(typeId).levelByHero(heroLv, 0);
    }

private:
    [[nodiscard]] const TechLevels& levelsOf(int typeId) const;

    std::map<int, TechLevels> m_types;
};
