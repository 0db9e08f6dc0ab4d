/*
 * Turns one row of the task table into a task and decides whether a player should be given it. The
 * constructor copies the type, rewards, targets and conditions out of the JSON. `isDue` then tests
 * those conditions and first uses `isOnMap` to rule out tasks that belong to a map.
 */
#include "Classes/configs/TaskConfig.h"

#include <algorithm>

TaskConfig::TaskConfig(const Json::Value& row)
    : m_id(JsonUtil::asInt(JsonUtil::member(row, SPara::kID))),
      m_rewards(Reward::TryGetRegularRewards(row)),
      m_taskType(JsonUtil::asInt(JsonUtil::member(row, "taskType"))),
      m_xId(JsonUtil::asInt(JsonUtil::member(row, "x_id"))),
      m_xNum(JsonUtil::asInt(JsonUtil::member(row, "x_num"))),
      m_tech(JsonUtil::asString(JsonUtil::member(row, "tech"))),
      m_guide(JsonUtil::asInt(JsonUtil::member(row, "guild")) != 0),
      m_openLevel(JsonUtil::asInt(JsonUtil::member(row, "lv"))),
      m_after(JsonUtil::AsVector<int>(JsonUtil::member(row, "after"))),
      m_heroes(JsonUtil::AsVector<int>(JsonUtil::member(row, "heroes"))) {
    for (const Json::Value& target : JsonUtil::member(row, "items")) {
        m_targets.emplace_back(JsonUtil::asInt(JsonUtil::member(target, "id")),
                               JsonUtil::asInt(JsonUtil::member(target, "count")));
    }
}

bool TaskConfig::isOnMap() const {
    return m_taskType == TaskKind::HoldItems || m_taskType == TaskKind::Kill ||
           m_taskType == TaskKind::ClearMap || m_taskType == TaskKind::BeatChief;
}

bool TaskConfig::isDue(int heroType, int level, const std::set<int>& claimed) const {
    if (isOnMap() || level < m_openLevel || claimed.contains(m_id)) return false;
    // An empty hero list lets every hero through, so the search runs only when heroes are named.
    if (!m_heroes.empty() && std::ranges::find(m_heroes, heroType) == m_heroes.end()) return false;
    // One claimed predecessor is enough: with `after` 3 and 7, a player who has claimed just 7
    // gets the task.
    return m_after.empty() || std::ranges::any_of(m_after, [&](int id) { return claimed.contains(id); });
}
