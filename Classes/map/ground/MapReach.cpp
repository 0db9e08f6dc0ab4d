/*
 * Floods the map from the start tile. A tile is marked when it is first reached and put on a
 * stack; each tile taken from there adds its free neighbours and the far ends of gates and
 * teleporters used from it. The marks keep the search from going in circles. All this happens in
 * the constructor, so a change on the map calls for a new object.
 */
#include "Classes/map/ground/MapReach.h"

#include "Classes/configs/MapItemType.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/units/MapItemForHeroAction.h"

namespace {

bool isLit(const MapItemForHeroAction& object) {
    return object.getItemType() == &MapItemType::teleporter && object.getUnitState() != 0;
}

}  // namespace

MapReach::MapReach(const MapGround& ground, IntPoint start)
    : m_ground(ground), m_geo(MapPvEData::instance().getMapGeo()), m_reached(m_geo->getTileCount()) {
    // A start that cannot be walked on leaves the stack empty, and `contains` is then false for
    // all tiles.
    reach(start);
    while (!m_open.empty()) {
        const IntPoint tile = m_open.back();
        m_open.pop_back();
        lookAround(tile);
    }
}

bool MapReach::contains(IntPoint tile) const {
    return m_geo->contains(tile) && m_reached.get(m_geo->getIndex(tile));
}

void MapReach::reach(IntPoint tile) {
    if (!m_geo->getPathFlag(tile.x, tile.y) || contains(tile)) return;
    m_reached.set(m_geo->getIndex(tile));
    m_open.push_back(tile);
}

void MapReach::lookAround(IntPoint tile) {
    const auto [x, y] = tile;
    for (const IntPoint next : {IntPoint{x - 1, y}, {x + 1, y}, {x, y - 1}, {x, y + 1}}) {
        if (!m_geo->getPathFlag(next.x, next.y) || contains(next)) continue;
        // Enemies are asked about here and not in `reach`, so a start or an exit within an enemy's
        // reach still counts.
        if (!m_ground.isCrossing(tile, next) && !isAtEnemy(next)) reach(next);
    }
    for (const MapItemForHeroAction* object : m_ground.getMapObjects()) {
        if (object->getStopPosition() == tile) goThrough(*object);
    }
}

void MapReach::goThrough(const MapItemForHeroAction& object) {
    if (object.getItemType() == &MapItemType::teleporter_bind) {
        const std::map<int, int>& gates = MapPvEData::instance().getTeleporters();
        const auto gate = gates.find(object.getID());
        const MapItemForHeroAction* exit =
            gate == gates.end() ? nullptr : m_ground.findItemByID(gate->second);
        if (exit) reach(exit->getVPos());
    } else if (isLit(object)) {
        for (const MapItemForHeroAction* other : m_ground.getMapObjects()) {
            // The teleporter he came by is among them too, but its tile is marked already, so
            // `reach` returns at once.
            if (isLit(*other)) reach(other->getStopPosition());
        }
    }
}

bool MapReach::isAtEnemy(IntPoint tile) const {
    return m_ground.hitTestEnemy(m_geo->getTileCentre(tile)) != nullptr;
}
