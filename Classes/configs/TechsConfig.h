#pragma once

class TechType;
struct TechLevelData;

/// Asks the table that belongs to a technology of the camp. Technologies without a table give 0, and so do
/// levels past the end. `heroType` is the hero's place in `GlobalType::s_heroTypeArray`; only the barrack
/// (`TechType::arms`) differs by it.
class TechsConfig {
public:
    TechsConfig() = delete;

    /// The row of a level, or null.
    [[nodiscard]] static const TechLevelData* getLevelData(const TechType* tech, int lv, int heroType);
    /// The highest level that a hero may have; -1 where even the first level needs a better hero.
    [[nodiscard]] static int getMaxTechLevel(const TechType* tech, int heroLv, int heroType);
    [[nodiscard]] static int getTechStudyCost(const TechType* tech, int lv, int heroType);
    /// The hero's level that a level needs.
    [[nodiscard]] static int getStudyNeedLv(const TechType* tech, int lv, int heroType);
};
