/*
 * Keeps one formation per kind of fight in memory and rewrites the player's file on each change;
 * `loadFromFile` comes first, as only it passes on the uid.
 */
#include "Classes/data/LastLayoutData.h"

namespace {

// Indexed by `Mode`, so the order has to follow that enum.
constexpr const char* kKeys[] = {"pve", "pvp", "wboss", "mystery"};

}  // namespace

LastLayoutData LastLayoutData::_instance;

bool LastLayoutData::loadFromFile(unsigned uid) {
    const Json::Value document = m_file.load(uid);
    for (int mode = kPve; mode < kModes; ++mode)
        m_layouts[mode] = JsonUtil::getIntegerArrayArray(JsonUtil::member(document, kKeys[mode]));
    return document.isObject();
}

void LastLayoutData::clear() {
    *this = {};
}

void LastLayoutData::keep(Mode mode, const Layout& rows) {
    m_layouts[mode] = rows;
    // The file is written whole, so the other modes go in again.
    Json::Value document(Json::objectValue);
    for (int key = kPve; key < kModes; ++key) {
        if (!m_layouts[key].empty()) JsonUtil::saveArrayArray(document, kKeys[key], m_layouts[key]);
    }
    m_file.save(document);
}
