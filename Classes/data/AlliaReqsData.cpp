/*
 * Replaces the join requests whenever a reply carries a list, and takes out those of one user on
 * demand.
 */
#include "Classes/data/AlliaReqsData.h"

#include "Classes/data/AlliaMirror.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"

void AlliaReqsData::fromJson(const Json::Value& json, Json::Value* mirror) {
    if (const Json::Value* list = JsonUtil::find(json, "l")) {
        m_period.renew();
        m_items.clear();
        for (const Json::Value& entry : *list) {
            const auto item = std::make_shared<ReqItem>();
            item->belongTo(m_period);
            item->time = timeOf(entry, "time");
            item->from = UserAccount::create(JsonUtil::member(entry, "from"));
            // Sent as 1, 2, 3, they are kept as 3, 2, 1.
            m_items.insert(m_items.begin(), item);
        }
    }
    // Runs without a list too, so that other members still reach the copy.
    AlliaMirror::copyMembers(json, mirror);
}

std::shared_ptr<AlliaReqsData::ReqItem> AlliaReqsData::getItem(unsigned n) const {
    return n < m_items.size() ? m_items[n] : nullptr;
}

void AlliaReqsData::removeByUid(int uid) {
    // Retiring comes before erasing, because the erasure goes by `isCurrent`; a screen that still
    // holds the item can tell as well.
    for (const auto& item : m_items)
        if (item->from->getUid() == uid) item->retire();
    std::erase_if(m_items, [](const auto& item) { return !item->isCurrent(); });
}
