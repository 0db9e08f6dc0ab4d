/*
 * Keeps one shared record of the version check, which fromJson fills from the reply: the world
 * list is rebuilt each time, the other values are overwritten where given.
 */
#include "net/VerCheckData.h"

#include "Classes/utils/JsonUtil.h"

VerCheckData& VerCheckData::instance() {
    static VerCheckData only;
    return only;
}

void VerCheckData::fromJson(const Json::Value& reply) {
    m_worlds.clear();
    for (const Json::Value& world : JsonUtil::member(JsonUtil::member(reply, "worlds"), "l")) {
        m_worlds.push_back({JsonUtil::GetWithDefault(world, "id", 0),
                            JsonUtil::GetWithDefault(world, "name", std::string()),
                            JsonUtil::AsVector<std::string>(JsonUtil::member(world, "servers"))});
    }
    // The current value is the default, so a missing key changes nothing.
    m_force = JsonUtil::GetWithDefault(reply, "force", m_force);
    m_newVersion = JsonUtil::GetWithDefault(reply, "new_v", m_newVersion);
    m_newVersionUrl = JsonUtil::GetWithDefault(reply, "new_v_url", m_newVersionUrl);
}
