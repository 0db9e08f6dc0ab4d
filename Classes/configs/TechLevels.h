#pragma once

#include <json/value.h>
#include <vector>

/// One level of a building or a technology.
struct TechLevelData {
    int cost = 0;
    int herolv = 0;   ///< the hero's level that it needs
    int time = 0;     ///< seconds of building
    int v = 0;        ///< what the level gives, see each table
    float sal_s = 0;  ///< coins a second; only the mine has it
};

/// The levels of one building or technology: level n is the row at index n.
class TechLevels {
public:
    /// Adds the rows of the list.
    void append(const Json::Value& list);

    [[nodiscard]] int size() const { return static_cast<int>(m_rows.size()); }
    /// Null when there is no such level.
    [[nodiscard]] const TechLevelData* at(int level) const;
    /// The highest level that a hero may have; `none` when not even the first is allowed.
    [[nodiscard]] int levelByHero(int heroLv, int none) const;
    /// The first level that needs at least this level of the hero, or null.
    [[nodiscard]] const TechLevelData* firstNeeding(int heroLv) const;

    [[nodiscard]] auto begin() const { return m_rows.begin(); }
    [[nodiscard]] auto end() const { return m_rows.end(); }

private:
    std::vector<TechLevelData> m_rows;
};
