/*
 * Holds the levels of one building or technology and searches them by the hero's level. The
 * position of a row is its level, so the order in which `append` receives the rows matters to all
 * lookups.
 */
#include "Classes/configs/TechLevels.h"

#include "Classes/utils/JsonUtil.h"

#include <algorithm>

void TechLevels::append(const Json::Value& list) {
    constexpr int kMostValue = 1'000'000'000;  // leaves room for what is added to it
    for (const Json::Value& row : list) {
        m_rows.push_back({.cost = JsonUtil::GetWithDefault(row, "cost", 0),
                          .herolv = JsonUtil::GetWithDefault(row, "herolv", 0),
                          .time = JsonUtil::GetWithDefault(row, "time", 0),
                          .v = std::clamp(JsonUtil::GetWithDefault(row, "v", 0), 0, kMostValue),
                          .sal_s = JsonUtil::GetWithDefault(row, "sal_s", 0.0f)});
    }
}

const TechLevelData* TechLevels::at(int level) const {
    return level >= 0 && level < size() ? &m_rows[level] : nullptr;
}

// Searches from the top. With `herolv` 1, 5 and 9, a hero of level 6 gets level 1, and one of
// level 0 gets `none`.
int TechLevels::levelByHero(int heroLv, int none) const {
    for (int level = size() - 1; level >= 0; --level) {
        if (m_rows[level].herolv <= heroLv) return level;
    }
    return none;
}

// With `herolv` 1, 5 and 9, a hero of level 6 gets the row that needs 9.
const TechLevelData* TechLevels::firstNeeding(int heroLv) const {
    const auto found = std::find_if(m_rows.begin(), m_rows.end(),
                                    [heroLv](const TechLevelData& row) { return row.herolv >= heroLv; });
    return found == m_rows.end() ? nullptr : &*found;
}
