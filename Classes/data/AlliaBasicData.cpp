/*
 * Merges JSON into what is known of a union: the present value serves as the default, so a partial
 * answer keeps the rest. "vice" is no merge; when present, it replaces the whole set of deputies.
 */
#include "Classes/data/AlliaBasicData.h"

#include "Classes/data/AlliaMirror.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/ServerTexts.h"

void AlliaBasicData::fromJson(const Json::Value& json, Json::Value* mirror) {
    m_id = JsonUtil::GetWithDefault(json, "id", m_id);
    m_name = nameOf(json, "name", m_name);
    m_logo = JsonUtil::GetWithDefault(json, "logo", m_logo);
    m_memberCount = countOf(json, "mem_n", m_memberCount);
    m_admin = JsonUtil::GetWithDefault(json, "admin", m_admin);
    if (const Json::Value* vice = JsonUtil::find(json, "vice")) m_vice = idsOf(*vice);
    AlliaMirror::copyMembers(json, mirror);
}
