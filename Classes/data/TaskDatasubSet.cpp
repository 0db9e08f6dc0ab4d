/*
 * Reads a task's JSON once, on construction, and afterwards answers from the stored values.
 */
#include "Classes/data/TaskDatasubSet.h"

#include "Classes/data/ServerNumbers.h"
#include "Classes/utils/HString.h"

TaskDatasubSet::TaskDatasubSet(const Json::Value& json)
    : m_id(JsonUtil::GetWithDefault(json, "id", 0)),
      m_time(timeOf(json, "time")),
      m_missionType(JsonUtil::GetWithDefault(json, "t", 0)),
      m_isDone(JsonUtil::GetWithDefault(json, "done", false)) {
    const Json::Value& counts = JsonUtil::member(json, "cur");
    if (!counts.isObject()) return;
    // The keys are target ids written as text: {"5": 3} makes `getCurCount(5)` return 3, while a
    // target without a key counts as 0.
    for (auto count = counts.begin(); count != counts.end(); ++count)
        m_counts[HString(count.name()).to<int>()] = JsonUtil::asInt(*count);
}

int TaskDatasubSet::getCurCount(int target) const {
    const auto found = m_counts.find(target);
    return found == m_counts.end() ? 0 : found->second;
}
