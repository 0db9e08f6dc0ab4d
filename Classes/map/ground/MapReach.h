#pragma once

#include "Classes/map/BitArray.h"
#include "Classes/map/IntPoint.h"

#include <memory>
#include <vector>

class MapGeo;
class MapGround;
class MapItemForHeroAction;

/// The tiles to which the hero can come from another one, as the map stands now.
///
/// Unbeaten enemies and closed doors and road blocks let him come up to them, but not past. Gates lead on,
/// and so does each lit teleporter to the others.
class MapReach {
public:
    MapReach(const MapGround& ground, IntPoint start);

    [[nodiscard]] bool contains(IntPoint tile) const;

private:
    void reach(IntPoint tile);
    void lookAround(IntPoint tile);
    /// For an object on a tile that has been reached.
    void goThrough(const MapItemForHeroAction& object);
    [[nodiscard]] bool isAtEnemy(IntPoint tile) const;

    const MapGround& m_ground;
    std::shared_ptr<MapGeo> m_geo;
    BitArray m_reached;
    /// Those that have been reached, but not looked around from.
    std::vector<IntPoint> m_open;
};
