/*
 * Keeps two bit sets of uncovered tiles and tells observers when the shown one changes. The
 * constructor loads the player's file into the shown set and copies that to the working one.
 * spread goes through the blocks around a point and hands the corners within the radius to
 * setExploredFog, which marks them, notifies and carries the change on to the touching blocks.
 * toFile writes the working set, so what a walk was about to uncover is shown after the next load.
 */
#include "Classes/map/WarFogData.h"

#include "Classes/map/MapGeo.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"

#include <algorithm>
#include <cmath>

namespace {

struct Touching {
    IntPoint block;  // relative to that of the corner
    int corner;
};

struct BlockCorner {
    int flag;
    IntPoint tile;  // relative to the block
    Touching touching[2];
};

// Each corner tile is listed with its two direct neighbours in other blocks. The lower left tile
// touches the lower right tile of the block at (-2,0) and the upper left tile of the one at
// (0,-2). The diagonal neighbour is reached through either of these.
constexpr BlockCorner kCorners[] = {
    {WarFogData::kLowerLeft, {0, 0}, {{{-2, 0}, WarFogData::kLowerRight}, {{0, -2}, WarFogData::kUpperLeft}}},
    {WarFogData::kLowerRight, {1, 0}, {{{2, 0}, WarFogData::kLowerLeft}, {{0, -2}, WarFogData::kUpperRight}}},
    {WarFogData::kUpperRight, {1, 1}, {{{2, 0}, WarFogData::kUpperLeft}, {{0, 2}, WarFogData::kLowerRight}}},
    {WarFogData::kUpperLeft, {0, 1}, {{{-2, 0}, WarFogData::kUpperRight}, {{0, 2}, WarFogData::kLowerLeft}}},
};

constexpr IntPoint operator+(IntPoint a, IntPoint b) {
    return {a.x + b.x, a.y + b.y};
}

}  // namespace

// The sets take their size from m_geo because geo has been moved from by then; m_geo must
// therefore stay declared before them.
WarFogData::WarFogData(int mapId, bool isElite, unsigned uid, std::shared_ptr<const MapGeo> geo)
    : m_geo(std::move(geo)), m_shown(m_geo->getTileCount()), m_working(m_geo->getTileCount()) {
    const std::string folder = HString::format("data/%u/", uid);
    FileUtil::creatDirectory(folder);
    m_path = FileUtil::getWritablePath() + folder +
             HString::format(isElite ? "map_pve_elite_fog_%d" : "map_pve_fog_%d", mapId);
    // This is also true when there is a file but its size does not suit the map.
    m_hasNoCache = !fromFile();
    // fromFile fills the shown set alone, so the working one has to follow it.
    syncData();
}

bool WarFogData::getFlag(int x, int y, bool shown) const {
    return m_geo->contains({x, y}) && (shown ? m_shown : m_working).get(m_geo->getIndex({x, y}));
}

void WarFogData::setFlag(int x, int y, bool shown) {
    if (m_geo->contains({x, y})) (shown ? m_shown : m_working).set(m_geo->getIndex({x, y}));
}

int WarFogData::getClearCorners(IntPoint block) const {
    int corners = 0;
    for (const BlockCorner& corner : kCorners) {
        const IntPoint tile = block + corner.tile;
        if (getFlag(tile.x, tile.y, true)) corners |= corner.flag;
    }
    return corners;
}

bool WarFogData::isInFog(engine::Point point) const {
    const IntPoint tile = m_geo->points2map(point);
    return !getFlag(tile.x, tile.y, true);
}

void WarFogData::spread(engine::Point point, float radius, bool shown) {
    // Written as a negation so that a radius that is not a number is turned away too.
    if (m_geo->getTileCount() == 0 || !(radius > 0)) return;
    const IntPoint tile = m_geo->points2map(point);
    const int longest = std::max(m_geo->getColumns(), m_geo->getRows());
    // Capped at the longer side of the map before the conversion, so that a huge radius cannot
    // overflow the int. A radius of 100 with tiles of 40 gives 2.5, rounded up to 3.
    const int reach = static_cast<int>(
        std::ceil(std::min(radius / m_geo->getTileSize().width, static_cast<float>(longest))));
    // Rounded down to even numbers, because blocks start there: tile 5 with a reach of 2 gives 3,
    // and so block 2.
    const IntPoint first{std::max(tile.x - reach, 0) / 2 * 2, std::max(tile.y - reach, 0) / 2 * 2};
    const IntPoint last{std::min(tile.x + reach, m_geo->getColumns() - 1),
                        std::min(tile.y + reach, m_geo->getRows() - 1)};
    for (int y = first.y; y <= last.y; y += 2) {
        for (int x = first.x; x <= last.x; x += 2) {
            const IntPoint block{x, y};
            int corners = 0;
            for (const BlockCorner& corner : kCorners) {
                const engine::Point way = m_geo->getTileCentre(block + corner.tile) - point;
                // Compares squares, which spares the root; a centre at exactly the radius stays
                // covered.
                if (way.x * way.x + way.y * way.y < radius * radius) corners |= corner.flag;
            }
            setExploredFog(block, corners, shown);
        }
    }
}

// Collects the corners that were clear before and those that become clear now. If corner 1 was
// clear and 1 and 2 are asked for, newly is 2 and observers are told 3.
void WarFogData::setExploredFog(IntPoint block, int corners, bool shown) {
    int before = 0;
    int newly = 0;
    for (const BlockCorner& corner : kCorners) {
        const IntPoint tile = block + corner.tile;
        // In a map with an odd number of columns or rows, the blocks at the far edge reach beyond
        // it.
        if (!m_geo->contains(tile)) continue;
        if (getFlag(tile.x, tile.y, shown)) {
            before |= corner.flag;
        } else if (corners & corner.flag) {
            setFlag(tile.x, tile.y, shown);
            newly |= corner.flag;
        }
    }
    if (newly == 0) return;
    if (shown) {
        m_changedBlock = block;
        m_changedCorners = before | newly;
        // Must come before the recursion below, which overwrites the changed block and corners
        // with those of the neighbours.
        notifyAll();
    }
    // Ends after the four tiles around one point of the grid, since each is uncovered only once.
    for (const BlockCorner& corner : kCorners)
        if (newly & corner.flag)
            for (const Touching& next : corner.touching)
                setExploredFog(block + next.block, next.corner, shown);
}

bool WarFogData::toFile() const {
    return FileUtil::writeStringToFile(m_path, m_working.toString());
}

bool WarFogData::fromFile() {
    if (!FileUtil::isFileExist(m_path)) return false;
    unsigned long size = 0;
    const auto data = FileUtil::getFileData(m_path, "r", &size);
    // A little more than the map's tiles does no harm; anything else is another map, or half a file.
    constexpr unsigned kTolerance = 10;
    // For a map of 600 tiles, sizes from 600 to 610 are accepted.
    if (!data || size < m_geo->getTileCount() || size > m_geo->getTileCount() + kTolerance) return false;
    m_shown.fromString({reinterpret_cast<const char*>(data.get()), size});
    return true;
}
