/*
 * Holds the open requests for help. A list in the JSON or a single push replaces all earlier ones
 * through `clear()` and `add()`, and listeners are told by an event. `clearExpire()` drops those
 * whose time has passed.
 */
#include "Classes/data/AlliaHelpsData.h"

#include "Classes/data/AlliaMirror.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "net/GameNet.h"

void AlliaHelpsData::fromJson(const Json::Value& json, Json::Value* mirror) {
    if (const Json::Value* list = JsonUtil::find(json, "recr")) {
        clear();
        for (const Json::Value& entry : *list)
            add(entry);
    }
    AlliaMirror::copyMembers(json, mirror);
    EventUtil::postEvent(MyProtocal::kUnionHelpUpdated);
}

void AlliaHelpsData::onPushRecr(const Json::Value& push) {
    clear();
    add(push);
    EventUtil::postEvent(MyProtocal::kUnionHelpUpdated);
}

void AlliaHelpsData::clear() {
    // Has to come before `add()`, which ties new items to the present period.
    m_period.renew();
    m_items.clear();
}

void AlliaHelpsData::add(const Json::Value& json) {
    const auto item = std::make_shared<HelpItem>();
    item->belongTo(m_period);
    item->tend = timeOf(json, "tend");
    item->from = JsonUtil::GetWithDefault(json, "from", 0);
    // Put in front, so the last entry of the JSON ends up first.
    m_items.insert(m_items.begin(), item);
}

int AlliaHelpsData::clearExpire() {
    const auto now = GameNet::instance().serverTime();
    // Retired first and then erased by that mark, so whoever still holds an item can see that it
    // is over. At time 100 a "tend" of 99 goes and one of 100 stays.
    for (const auto& item : m_items)
        if (item->tend < now) item->retire();
    const auto cleared = std::erase_if(m_items, [](const auto& item) { return !item->isCurrent(); });
    if (cleared > 0) DataChanges::note();
    return static_cast<int>(cleared);
}

std::shared_ptr<AlliaHelpsData::HelpItem> AlliaHelpsData::getItem(unsigned n) const {
    return n < m_items.size() ? m_items[n] : nullptr;
}
