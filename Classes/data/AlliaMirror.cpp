/*
 * Merges a reply into the saved copy: members are overwritten by name, a list is rebuilt from old
 * and new entries by id.
 */
#include "Classes/data/AlliaMirror.h"

#include "Classes/utils/JsonUtil.h"

#include <map>

void AlliaMirror::copyMembers(const Json::Value& json, Json::Value* mirror) {
    if (!mirror || !json.isObject()) return;
    JsonUtil::makeObject(*mirror);
    for (auto member = json.begin(); member != json.end(); ++member)
        (*mirror)[member.name()] = *member;
}

void AlliaMirror::updateList(const Json::Value& json, Json::Value* mirror, const char* idKey,
                             const std::vector<int>& ids) {
    if (!mirror) return;
    const Json::Value earlier = JsonUtil::member(*mirror, "l");
    std::map<int, const Json::Value*> entries;
    // The reply comes second, so its entry wins over an earlier one with the same id. Bare ids are
    // no objects and leave the earlier entry in force.
    for (const Json::Value* list : {&earlier, &JsonUtil::member(json, "l")})
        for (const Json::Value& entry : *list)
            if (entry.isObject()) entries[JsonUtil::asInt(JsonUtil::member(entry, idKey))] = &entry;

    Json::Value list(Json::arrayValue);
    for (const int id : ids) {
        const auto entry = entries.find(id);
        // An id without an entry in either list is left out.
        if (entry != entries.end()) list.append(*entry->second);
    }
    JsonUtil::makeObject(*mirror)["l"] = std::move(list);
}
