/*
 * Converts between points and tiles and finds a place to walk or stand near a given one. Points
 * become tiles in points2map, and the searches then ask getPathFlag, which answers no for a tile
 * outside the grid. That is why they may try neighbours beyond the edge without checking.
 */
#include "Classes/map/MapGeo.h"

#include <algorithm>
#include <cmath>

namespace {

/// More than any map has in one direction.
constexpr float kMostTiles = 1024;

// A size that is not a number fails the comparisons too and gives 0. The upper limit also keeps
// columns times rows, at most 1024 * 1024, within an int.
int countTiles(float count, float tileSize) {
    return count >= 1 && count <= kMostTiles && tileSize > 0 ? static_cast<int>(count) : 0;
}

int toTile(float position, float tileSize) {
    // Rounds down, not towards zero: with tiles of 32 a position of -5 gives tile -1, outside the
    // grid, where a plain cast would give 0.
    const float tile = std::floor(position / tileSize);
    // Checked before the cast, which is undefined for a float that does not fit. Dividing by a
    // tile size of 0 ends here as well, as -1.
    return std::abs(tile) <= kMostTiles ? static_cast<int>(tile) : -1;
}

}  // namespace

MapGeo::MapGeo(engine::Size mapSize, engine::Size tileSize, engine::Size contentSize)
    : m_tileSize(tileSize),
      m_contentSize(contentSize),
      m_columns(countTiles(mapSize.width, tileSize.width)),
      m_rows(countTiles(mapSize.height, tileSize.height)),
      m_walkable(static_cast<unsigned>(m_columns * m_rows)) {}

void MapGeo::setPathFlag(int x, int y, bool walkable) {
    if (contains({x, y})) m_walkable.set(getIndex({x, y}), walkable);
}

IntPoint MapGeo::points2map(engine::Point point) const {
    return {toTile(point.x, m_tileSize.width), toTile(point.y, m_tileSize.height)};
}

engine::Point MapGeo::getTileCentre(IntPoint tile) const {
    return {(static_cast<float>(tile.x) + 0.5f) * m_tileSize.width,
            (static_cast<float>(tile.y) + 0.5f) * m_tileSize.height};
}

IntPoint MapGeo::getMapPos(engine::Point point) const {
    const IntPoint tile = points2map(point);
    if (getPathFlag(tile.x, tile.y)) return tile;
    // Takes the first hit, column by column from the left and upwards in each, not the closest.
    // Around (5, 5), with (4, 6) and (6, 5) walkable, it gives (4, 6).
    for (int x = tile.x - 1; x <= tile.x + 1; ++x)
        for (int y = tile.y - 1; y <= tile.y + 1; ++y)
            if (getPathFlag(x, y)) return {x, y};
    return tile;
}

IntPoint MapGeo::nearestPathPoint(IntPoint tile) const {
    // Without tiles a limit below could be -1, and std::clamp must not get an upper bound under
    // the lower one.
    if (getTileCount() == 0) return tile;
    // Rings around a tile far outside would take for ever to reach the map.
    const int x = std::clamp(tile.x, 0, m_columns - 1);
    const int y = std::clamp(tile.y, 0, m_rows - 1);
    if (getPathFlag(x, y)) return {x, y};

    // The distance to the farthest edge; a larger ring would lie wholly outside. From (2, 3) in a
    // grid of 10 by 8 it is max(2, 3, 7, 4) = 7.
    const int last = std::max({x, y, m_columns - 1 - x, m_rows - 1 - y});
    for (int ring = 1; ring <= last; ++ring) {
        // The four tiles straight ahead come first, then the sides of the ring, four tiles at a time.
        const IntPoint ahead[] = {{x + ring, y}, {x - ring, y}, {x, y + ring}, {x, y - ring}};
        for (const IntPoint next : ahead)
            if (getPathFlag(next.x, next.y)) return next;
        for (int k = -ring; k < ring; ++k) {
            const IntPoint sides[] = {
                {x + ring, y + k}, {x - ring, y + k}, {x + k, y + ring}, {x + k, y - ring}};
            for (const IntPoint next : sides)
                if (getPathFlag(next.x, next.y)) return next;
        }
    }
    return tile;
}

MapGeo::Foothold MapGeo::adjustToPath(engine::Point point) const {
    const IntPoint tile = points2map(point);
    const engine::Point centre = getTileCentre(tile);
    // With tiles of 32 the point (40, 60) lies in tile (1, 1) with its centre at (48, 48), so it
    // moves to (48, 60), 12 above. The point (40, 35) lies below the centre and moves up to it.
    if (point.y > centre.y && getPathFlag(tile.x, tile.y)) return {{centre.x, point.y}, point.y - centre.y};
    return {centre};
}
