/*
 * Holds the friend's data and the set of favours still open, which replies fill and `setDone`
 * shrinks.
 */
#include "Classes/data/VisitFriendData.h"

#include "Classes/data/DataChanges.h"

void VisitFriendData::fromJson(const Json::Value& json) {
    // A copy, because the reply is const and a member may be removed.
    Json::Value target = JsonUtil::member(json, "target");
    // His battle reports would replace the player's own.
    if (target.isObject()) target.removeMember("mail");
    m_friend.fromJson(target, nullptr);
    const Json::Value& flags = JsonUtil::member(json, "flag");
    for (const char* favour : {"coin", "chest", "eng", "barrack", "lab", "depot", "canfix"}) {
        const Json::Value* flag = JsonUtil::find(flags, favour);
        // A favour that the reply leaves out keeps its state; 0 closes it, another number opens
        // it.
        if (!flag) continue;
        if (JsonUtil::asInt(*flag) != 0) {
            m_open.insert(favour);
        } else {
            m_open.erase(favour);
        }
    }
    DataChanges::note();
}

void VisitFriendData::setDone(const std::string& favour) {
    m_open.erase(favour);
    DataChanges::note();
}
