/*
 * Reads one letter from JSON, with empty text or 0 for what is missing; "popup" and "Read" are
 * true for whatever reads as a number other than 0.
 */
#include "Classes/data/SysMailData.h"

#include "Classes/data/ServerNumbers.h"

SysMailData::SysMailData(const Json::Value& json)
    : m_id(JsonUtil::GetWithDefault<std::string>(json, "id", "")),
      m_title(JsonUtil::GetWithDefault<std::string>(json, "title", "")),
      m_content(JsonUtil::GetWithDefault<std::string>(json, "content", "")),
      m_time(timeOf(json, "time")),
      m_timeStr(JsonUtil::GetWithDefault<std::string>(json, "stime", "")),
      m_type(JsonUtil::GetWithDefault(json, "t", 0)),
      m_isPopUp(JsonUtil::asInt(JsonUtil::member(json, "popup")) != 0),
      m_isRead(JsonUtil::asInt(JsonUtil::member(json, "Read")) != 0) {}
