#pragma once

#include "Classes/configs/TechLevels.h"

class ClassType;

/// The levels of each hero's barrack; "v" is the class that the level opens. Heroes are named by their place
/// in `GlobalType::s_heroTypeArray`.
class BarrackConfig {
public:
    [[nodiscard]] static BarrackConfig* sharedConfigs();

    /// Takes over a list with a list of rows for each hero; anything but a list changes nothing.
    void fromJson(const Json::Value& heroes);

    /// The highest level that a hero may have, or 0.
    [[nodiscard]] int getBarrackLvByHeroLv(int heroType, int heroLv) const;
    /// Null when there is no such level.
    [[nodiscard]] const TechLevelData* getInfoByBarrackLv(int heroType, int lv) const;
    /// The hero's level that a level needs; 0 when there is no such level.
    [[nodiscard]] int getHeroLvByBuildingLv(int heroType, int lv) const;
    /// The level that opens a class, or 0.
    [[nodiscard]] int getBarrackLvByClassType(int heroType, const ClassType* type) const;
    /// The classes in the order of the levels; null for an id that names none.
    [[nodiscard]] std::vector<ClassType*> getUnitList(int heroType) const;

private:
    [[nodiscard]] const TechLevels& levelsOf(int heroType) const;

    std::vector<TechLevels> m_heroes;
};
