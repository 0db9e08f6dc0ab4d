#pragma once

#include <json/value.h>
#include <vector>

class ClassType;

/// Which level of the hero opens each level of a unit class. Heroes are named by their place in
/// `GlobalType::s_heroTypeArray`.
class UnitLabConfig {
public:
    [[nodiscard]] static UnitLabConfig* sharedConfigs();

    /// Takes over a list with a list of classes for each hero; anything but a list changes nothing.
    void fromJson(const Json::Value& heroes);

    /// How often a hero's units can be improved: as often as the first of them. 0 for an unknown hero.
    [[nodiscard]] int getMaxLv(int heroType) const;
    /// The hero's level that a level of the class needs; 0 for level 0 and for what the table lacks.
    [[nodiscard]] int getOpenLv(int heroType, const ClassType* type, int level) const;

private:
    struct ClassLevels {
        int cls;
        std::vector<int> heroLevels;  ///< for level 1 and up
    };

    [[nodiscard]] const std::vector<ClassLevels>& classesOf(int heroType) const;

    std::vector<std::vector<ClassLevels>> m_heroes;
};
