/*
 * Reads a map file, turns its objects into `TmxObjInfo` records and makes the unit findable by the
 * map's path. `read` fills only the unit's own members; `takeOver` then enters it in `g_units` and
 * passes the skin on. `letGo` and the destructor both take the entry out again, so that `find`
 * does not return a unit that is gone.
 */
#include "Classes/utils/loadres/TmxResourceUnit.h"

#include "Classes/data/MapPvEData.h"
#include "engine/base/Log.h"
#include "engine/data/MapFile.h"

#include <map>

namespace {

/// The units that are loaded.
std::map<std::string, TmxResourceUnit*> g_units;

TmxObjInfo readObject(const engine::MapFile& map, const engine::PropertyList& object) {
    TmxObjInfo info;
    info.rect = {object.getNumber("x"), object.getNumber("y"), object.getNumber("width"),
                 object.getNumber("height")};
    info.name = object.getText("name");
    info.gid = static_cast<std::uint32_t>(object.getInteger("gid"));
    info.type = static_cast<int>(object.getInteger("type"));
    info.creepObjId = static_cast<int>(object.getInteger("creep_objid"));
    if (info.gid != 0) {
        if (const engine::MapFile::Tileset* tileset = map.getTileset(info.gid)) {
            // The tile's size replaces the width and height that the object itself gives.
            info.rect.size = tileset->tileSize;
        }
        const engine::PropertyList& tile = map.getTileProperties(info.gid);
        info.unitType = tile.getText("unittype");
        info.isFacingLeft = tile.getText("towards") == "left";
    }
    // The tile's own type goes first; the object's counts only when there is no tile or the tile
    // names none.
    if (info.unitType.empty()) info.unitType = object.getText("unittype");
    return info;
}

}  // namespace

TmxResourceUnit::TmxResourceUnit() : ResourceUnit(3000) {}

TmxResourceUnit::~TmxResourceUnit() {
    forgetName();
}

bool TmxResourceUnit::init(const std::string& map) {
    m_map = map;
    return true;
}

TmxResourceUnit* TmxResourceUnit::find(const std::string& map) {
    const auto found = g_units.find(map);
    return found == g_units.end() ? nullptr : found->second;
}

void TmxResourceUnit::read() {
    m_objects.clear();
    m_file = engine::make<engine::MapFile>(m_map);
    // With `m_file` null, `takeOver` does nothing either, so a map that failed to load is not
    // entered in `g_units`.
    if (!m_file) return;
    if (m_file->getProperties().getText("skin").empty()) {
        engine::Log::line("%s: the map has no skin", m_map.c_str());
    }
    if (m_file->getObjectGroups().empty()) engine::Log::line("%s: the map has no objects", m_map.c_str());
    for (const engine::MapFile::ObjectGroup& group : m_file->getObjectGroups()) {
        for (const engine::PropertyList& object : group.objects) {
            TmxObjInfo info = readObject(*m_file, object);
            // An object with neither tile nor type, such as a bare named rectangle, is left out.
            if (info.gid != 0 || !info.unitType.empty()) m_objects.push_back(std::move(info));
        }
    }
}

void TmxResourceUnit::takeOver() {
    if (!m_file) return;
    // The first unit of a map keeps the entry; a second one for the same path does not displace
    // it.
    g_units.try_emplace(m_map, this);
    const std::string& skin = m_file->getProperties().getText("skin");
    if (!skin.empty()) MapPvEData::instance().setSkin(skin);
}

void TmxResourceUnit::letGo() {
    forgetName();
    m_file = nullptr;
    m_objects.clear();
}

void TmxResourceUnit::forgetName() {
    // Without this comparison, releasing a second unit of the same map would remove the entry of
    // the first.
    if (find(m_map) == this) g_units.erase(m_map);
}
