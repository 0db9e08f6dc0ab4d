/*
 * Reads which maps are open, new and done in each of the two modes, and works out from these how
 * far the player has come. The ids lie in ordered sets, so a walk through them meets the lowest
 * first.
 */
#include "Classes/data/MapsIdInfo.h"

#include "Classes/configs/MapConfigs.h"
#include "Classes/data/ServerNumbers.h"

#include <algorithm>

namespace {

/// False when there is something that is no list.
bool readIds(const Json::Value& json, std::string_view key, std::set<int>& ids) {
    const Json::Value* list = JsonUtil::find(json, key);
    // A missing key counts as success and leaves the set as it was.
    if (!list) return true;
    if (!list->isArray()) return false;
    ids = idsOf(*list);
    return true;
}

}  // namespace

void PveMapsIdInfo::fromJson(const Json::Value& json) {
    if (const Json::Value* current = JsonUtil::find(json, "cur")) {
        m_curId = JsonUtil::GetWithDefault(*current, "id", -1);
        m_tid = JsonUtil::GetWithDefault<std::string>(*current, "tid", "");
    }
    // They belong together: half an answer is none.
    if (readIds(json, "open", m_open) && readIds(json, "done", m_done)) readIds(json, "new", m_new);
}

int PveMapsIdInfo::getLastMapId() const {
    // With 1, 2 and 3 open and 1 and 2 done, this finds 3.
    const auto next = std::ranges::find_if(m_open, [this](int id) { return !m_done.contains(id); });
    return next == m_open.end() ? 0 : *next;
}

int PveMapsIdInfo::getMaxOpenSetID() const {
    // Compares the set of each open map, so the result does not depend on higher map ids lying in
    // later sets.
    int last = -1;
    for (const int id : m_open)
        last = std::max(last, Singleton<MapConfigs>::sharedInstance().getMapSetIdByMapId(id));
    return last;
}

void MapsIdInfo::fromJson(const Json::Value& json, Json::Value* mirror) {
    // An empty list stands for "no change".
    if (!json.isObject()) return;
    m_pve.fromJson(JsonUtil::member(json, "pve"));
    m_pveX.fromJson(JsonUtil::member(json, "pve_x"));
    // Without "cur_t" the mode stays as it was.
    m_curType = JsonUtil::GetWithDefault(json, "cur_t", m_curType);
    copyToMirror(json, mirror, "maps");
}
