/*
 * Reads one chat message from JSON and writes it back under the same keys. "fromSelf" is written
 * only if the message came with it, so an old message is still known as old after saving and
 * loading.
 */
#include "Classes/data/ChatData.h"

#include "Classes/data/ServerNumbers.h"

// The last initialiser reads m_time and m_newFormat, so both must stay declared before m_fromSelf.
ChatData::ChatData(const Json::Value& json)
    : m_type(JsonUtil::GetWithDefault(json, "t", 0)),
      m_content(JsonUtil::member(json, "content")),
      m_time(timeOf(json, "time")),
      m_uid(JsonUtil::GetWithDefault(json, "pear_uid", 0)),
      m_newFormat(JsonUtil::find(json, "fromSelf") != nullptr),
      // The first versions kept a time only with what they received.
      m_fromSelf(JsonUtil::GetWithDefault(json, "fromSelf", !m_newFormat && m_time == 0)) {}

Json::Value ChatData::toJson() const {
    Json::Value json;
    json["t"] = m_type;
    json["content"] = m_content;
    json["time"] = Json::Int64(m_time);
    json["pear_uid"] = m_uid;
    if (m_newFormat) json["fromSelf"] = m_fromSelf;
    return json;
}
