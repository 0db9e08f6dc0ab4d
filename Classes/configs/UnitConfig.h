#pragma once

#include <vector>

class ClassType;
class GlobalType;
struct ClassConfig;

/// What all classes of a unit kind have in common.
struct UnitConfig {
    GlobalType* unitType = nullptr;
    int width = 0;                      ///< columns that a unit covers
    int height = 0;                     ///< rows that a unit covers
    float attackTime = 0;               ///< seconds that an attack lasts
    std::vector<double> attackTimings;  ///< when in an attack the unit may strike, in seconds
    float redOdds = 0;                  ///< chance that a dying enemy leaves a potion of life
    float blueOdds = 0;                 ///< chance that a dying enemy leaves a potion of mana
    float skeletonScale = 1;
    std::vector<const ClassConfig*> classes;  ///< in the order of the file

    /// The kind's first configuration of the class, or null.
    [[nodiscard]] const ClassConfig* getClassConfig(const ClassType* type) const;
    [[nodiscard]] bool isWall() const;
};
