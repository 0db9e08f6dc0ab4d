/*
 * Turns one notice into a record that does not change afterwards. Missing texts are empty, and
 * each entry of "gifts" becomes one pack of rewards in the same order. "tend" is read apart from
 * the texts for the dates.
 */
#include "Classes/data/ActivityData.h"

#include "Classes/data/ServerNumbers.h"

ActivityData::ActivityData(const Json::Value& json)
    : m_id(JsonUtil::GetWithDefault(json, "id", 0)),
      m_type(JsonUtil::GetWithDefault(json, "t", 0)),
      m_title(JsonUtil::GetWithDefault<std::string>(json, "title", "")),
      m_content(JsonUtil::GetWithDefault<std::string>(json, "content", "")),
      m_timeStart(JsonUtil::GetWithDefault<std::string>(json, "datestart", "")),
      m_timeEnd(JsonUtil::GetWithDefault<std::string>(json, "dateend", "")),
      m_secTimeEnd(timeOf(json, "tend")),
      m_isRead(JsonUtil::GetWithDefault(json, "read", false)) {
    for (const Json::Value& gift : JsonUtil::member(json, "gifts"))
        m_gifts.push_back(Reward::TryGetRegularRewards(gift));
}
