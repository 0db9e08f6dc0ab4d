/*
 * Hands each part of a union's JSON to the section that keeps it, along with the matching part of
 * the saved copy, and builds the list of recommended unions.
 */
#include "Classes/data/AlliaData.h"

#include "Classes/utils/JsonUtil.h"

int AlliaData::fromJson(const Json::Value& json, Json::Value* mirror) {
    if (!json.isObject()) return 0;
    // With no saved copy to write to, the sections get null as well.
    const auto saved = [mirror](const char* key) {
        return mirror ? &JsonUtil::openObject(*mirror, key) : nullptr;
    };
    const auto read = [&](const char* key, auto& section) {
        if (const Json::Value* value = JsonUtil::find(json, key)) section.fromJson(*value, saved(key));
    };
    read("basic", m_basic);
    read("members", m_members);
    read("reqs", m_reqs);
    // The events come after the members, since an event can name somebody by uid alone. A member
    // who arrives in this same answer is then already found.
    int tips = 0;
    if (const Json::Value* events = JsonUtil::find(json, "events"))
        tips = m_events.fromJson(*events, saved("events"), m_members);
    read("dona", m_donat);
    read("helps", m_helps);
    read("msg", m_messages);
    // What is read from the file has no mirror and so does not raise the flag.
    if (mirror && JsonUtil::find(json, "msg")) m_hasMessages = true;
    m_members.syncSelfData();
    if (const Json::Value* time = JsonUtil::find(json, "time"); time && mirror)
        JsonUtil::makeObject(*mirror)["time"] = *time;
    return tips;
}

void AlliaData::loadRecom(const Json::Value& json) {
    const Json::Value* unions = JsonUtil::find(json, "recom");
    if (!unions) return;
    // Renewed before the loop, so that the new records belong to the new period and not to that of
    // the old list.
    m_recomPeriod.renew();
    m_recom.clear();
    for (const Json::Value& entry : *unions) {
        const auto recommended = std::make_shared<AlliaBasicData>();
        recommended->fromJson(entry, nullptr);
        recommended->belongTo(m_recomPeriod);
        m_recom.push_back(recommended);
    }
}

const AlliaMembersData& AlliaData::getMembersData() {
    m_members.syncSelfData();
    return m_members;
}
