/*
 * Builds a record of one achievement from JSON in the constructor alone. Apart from the time, a
 * missing member becomes 0 or false.
 */
#include "Classes/data/AchieveDatasubSet.h"

#include "Classes/data/ServerNumbers.h"

AchieveDatasubSet::AchieveDatasubSet(const Json::Value& json)
    : m_id(JsonUtil::GetWithDefault(json, "id", 0)),
      m_time(timeOf(json, "time")),
      m_type(JsonUtil::GetWithDefault(json, "t", 0)),
      m_isDone(JsonUtil::GetWithDefault(json, "done", false)),
      m_current(JsonUtil::GetWithDefault(json, "cur", 0)),
      m_max(JsonUtil::GetWithDefault(json, "max", 0)) {}
