/*
 * Keeps the union's events with the latest first, though the JSON has the latest last. Each entry
 * goes to the front and replaces one with the same id; then the list is cut to its limit and the
 * saved copy is told which ids are left.
 */
#include "Classes/data/AlliaEventsData.h"

#include "Classes/configs/AlliaEventType.h"
#include "Classes/configs/TipMsgData.h"
#include "Classes/configs/TipMsgType.h"
#include "Classes/data/AlliaMembersData.h"
#include "Classes/data/AlliaMirror.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"

#include <algorithm>

namespace {

/// Whether it tells that somebody has helped the player.
bool checkHelpSelf(const AlliaEventsData::EventItem& event) {
    if (event.type != &AlliaEventType::help) return false;
    const Json::Value& target = JsonUtil::member(event.info, "target");
    // The target is either an object with a "uid" or the bare uid.
    const int uid = JsonUtil::asInt(target.isObject() ? JsonUtil::member(target, "uid") : target);
    // Without the check for 0, an event that names no target would match while the player's own
    // uid is 0.
    return uid != 0 && uid == DataManager::SharedManager().getUid();
}

}  // namespace

int AlliaEventsData::fromJson(const Json::Value& json, Json::Value* mirror, const AlliaMembersData& members) {
    constexpr std::size_t kMostEvents = 30;
    constexpr int kMostTips = 4;
    int tips = 0;
    for (const Json::Value& entry : JsonUtil::member(json, "l")) {
        const int id = JsonUtil::GetWithDefault(entry, "id", 0);
        // Deleting first serves two ends: an entry that comes again does not stand twice in the
        // list, and the result tells whether it was known.
        const bool isNew = !delItemByID(id);
        AlliaEventType* type = AlliaEventType::Get(JsonUtil::GetWithDefault<std::string>(entry, "t", ""));
        const Json::Value& from = JsonUtil::member(entry, "from");
        const auto member = from.isObject() ? nullptr : members.getMemberByUid(JsonUtil::asInt(from));
        // A bare uid that belongs to no member leaves nobody to show, so such an entry is passed
        // over, as is one of unknown type.
        if (!type || !(member || from.isObject())) continue;

        const auto event = std::make_shared<EventItem>();
        event->belongTo(m_period);
        event->type = type;
        event->time = timeOf(entry, "time");
        // A copy of the member, so the event does not depend on later changes to the members'
        // list.
        event->from = member ? std::make_shared<UserAccount>(*member) : UserAccount::create(from);
        event->id = id;
        const Json::Value& info = JsonUtil::member(entry, "info");
        if (info.isObject()) event->info = info;
        m_items.push_front(event);

        // What this device has kept is no news.
        if (mirror && isNew && tips < kMostTips && checkHelpSelf(*event)) {
            DataManager::SharedManager().getTipMsgData().messages.push_back(
                {&TipMsgType::vt_union_boost_rec, event->from->getName(), {}});
            ++tips;
        }
    }
    // The oldest are at the back. With 28 kept and 5 new ones there are 33, so three go. Deleting
    // by id also retires them.
    while (m_items.size() > kMostEvents)
        delItemByID(m_items.back()->id);

    // The saved list is read as the server's are, so the latest comes last.
    std::vector<int> ids;
    // Inserting at the front turns the order round: events 9, 8, 7 give the ids 7, 8, 9.
    for (const auto& event : m_items)
        ids.insert(ids.begin(), event->id);
    if (JsonUtil::find(json, "l")) AlliaMirror::updateList(json, mirror, "id", ids);
    return tips;
}

std::shared_ptr<AlliaEventsData::EventItem> AlliaEventsData::getItem(unsigned n) const {
    return n < m_items.size() ? m_items[n] : nullptr;
}

std::shared_ptr<AlliaEventsData::EventItem> AlliaEventsData::getItemByID(int id) const {
    const auto event = std::ranges::find(m_items, id, &EventItem::id);
    return event == m_items.end() ? nullptr : *event;
}

bool AlliaEventsData::delItemByID(int id) {
    const auto event = getItemByID(id);
    if (!event) return false;
    // Others may still hold the shared pointer; the mark tells them that the event has left the
    // list.
    event->retire();
    std::erase(m_items, event);
    return true;
}
