/*
 * Replaces the items as a whole when the JSON has "v": an empty list clears them, a missing one
 * leaves them. The period is renewed before the new items join it. The mirror is served in both
 * cases.
 */
#include "Classes/data/AlliaDonatData.h"

#include "Classes/data/AlliaMirror.h"
#include "Classes/data/ServerNumbers.h"

void AlliaDonatData::fromJson(const Json::Value& json, Json::Value* mirror) {
    if (const Json::Value* list = JsonUtil::find(json, "v")) {
        m_period.renew();
        m_items.clear();
        for (const Json::Value& entry : *list) {
            const auto item = std::make_shared<DonatItem>();
            item->belongTo(m_period);
            item->id = JsonUtil::GetWithDefault(entry, "id", 0);
            item->count = countOf(entry, "count");
            item->v = countOf(entry, "v");
            item->flag = JsonUtil::asInt(JsonUtil::member(entry, "flag")) != 0;
            m_items.push_back(item);
        }
    }
    AlliaMirror::copyMembers(json, mirror);
}
