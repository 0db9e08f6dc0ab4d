/*
 * Keeps the last answer about notices as JSON in `m_cache` and derives the rest from it:
 * `rebuild()` makes the activities and the version anew and posts the event. A change goes into
 * the cache first, then comes the rebuild, then the save, so the file holds the read marks too.
 */
#include "Classes/data/ActivitiesData.h"

#include "Classes/data/ActivityData.h"
#include "Classes/data/DataChanges.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "net/GameNet.h"

#include <algorithm>
#include <set>

namespace {

/// The notices in an answer, to be changed.
Json::Value& openNotices(Json::Value& answer) {
    // The non-const `[]` adds a null "v" when there is none. A loop over null has no steps, so
    // callers need no check.
    return JsonUtil::makeObject(answer)["v"];
}

int getId(const Json::Value& notice) {
    return JsonUtil::GetWithDefault(notice, "id", 0);
}

}  // namespace

bool ActivitiesData::loadFromFile(unsigned uid) {
    // `rebuild()` keeps the old version when the cache has no "ver", so that of a previous player
    // must go first.
    m_version = 0;
    m_cache = m_file.load(uid);
    const bool isThere = m_cache.isObject();
    rebuild();
    return isThere;
}

void ActivitiesData::syncData(const Json::Value& json) {
    // An answer without notices is none, even an empty list tells something.
    if (!JsonUtil::find(json, "v")) return;
    // With version 7 here, an answer with "ver" 7 ends at this line; one with 8, or with none, is
    // taken.
    if (JsonUtil::find(json, "ver") && JsonUtil::GetWithDefault(json, "ver", 0) == m_version) return;
    // The marks exist only here, so they are collected before the cache is replaced. If 3 and 5
    // were read and the new answer has 5 and 6, then 5 is marked again, 6 is unread and 3 is gone.
    std::set<int> read;
    for (const Json::Value& notice : JsonUtil::member(m_cache, "v"))
        if (JsonUtil::GetWithDefault(notice, "read", false)) read.insert(getId(notice));
    m_cache = json;
    for (Json::Value& notice : openNotices(m_cache)) {
        // Writing a member by name into a value that is no object would fail.
        if (!notice.isObject()) continue;
        notice["read"] = JsonUtil::GetWithDefault(notice, "read", false) || read.contains(getId(notice));
    }
    rebuild();
    m_file.save(m_cache);
}

void ActivitiesData::rebuild() {
    const auto now = GameNet::instance().serverTime();
    m_activities.clear();
    for (const Json::Value& notice : JsonUtil::member(m_cache, "v")) {
        const auto activity = std::make_shared<const ActivityData>(notice);
        // A notice still counts in the second in which it ends. Those that are over stay in the
        // cache.
        if (activity->getSecTimeEnd() >= now) m_activities.push_back(activity);
    }
    m_version = JsonUtil::GetWithDefault(m_cache, "ver", m_version);
    DataChanges::note();
    EventUtil::postEvent(MyProtocal::Msg_UpdateActivityData);
}

std::shared_ptr<const ActivityData> ActivitiesData::getActivity(int id) const {
    const auto found = std::ranges::find(m_activities, id, &ActivityData::getID);
    return found == m_activities.end() ? nullptr : *found;
}

int ActivitiesData::getunReadCount() const {
    return static_cast<int>(std::ranges::count(m_activities, false, &ActivityData::getisRead));
}

void ActivitiesData::setReadFlag(int id, bool read) {
    for (Json::Value& notice : openNotices(m_cache)) {
        if (!notice.isObject() || getId(notice) != id) continue;
        // Without a change there is neither an event nor a write to the file.
        if (JsonUtil::GetWithDefault(notice, "read", false) == read) return;
        notice["read"] = read;
        rebuild();
        m_file.save(m_cache);
        return;
    }
}
