#pragma once

#include "Classes/map/BitArray.h"
#include "Classes/map/IntPoint.h"
#include "Classes/map/TileSearcher.h"
#include "engine/base/Geometry.h"

/// The grid of one map: its sizes, which tiles can be walked on, and which tile a point lies in.
///
/// Points are in units of the map, from its lower left corner. What is outside the grid cannot be walked on.
class MapGeo {
public:
    /// `mapSize` counts tiles. Nothing can be walked on yet. Sizes that no map has give a grid without tiles.
    MapGeo(engine::Size mapSize, engine::Size tileSize, engine::Size contentSize);
    MapGeo(const MapGeo&) = delete;
    MapGeo& operator=(const MapGeo&) = delete;

    [[nodiscard]] engine::Size getTileSize() const { return m_tileSize; }
    [[nodiscard]] engine::Size getContentSize() const { return m_contentSize; }
    [[nodiscard]] int getColumns() const { return m_columns; }
    [[nodiscard]] int getRows() const { return m_rows; }
    [[nodiscard]] unsigned getTileCount() const { return m_walkable.getBitCount(); }
    [[nodiscard]] bool contains(IntPoint tile) const {
        return tile.x >= 0 && tile.y >= 0 && tile.x < m_columns && tile.y < m_rows;
    }
    /// The tile's place in a list of all tiles, row by row. The tile must be in the grid.
    [[nodiscard]] unsigned getIndex(IntPoint tile) const {
        return static_cast<unsigned>(tile.y * m_columns + tile.x);
    }

    [[nodiscard]] bool getPathFlag(int x, int y) const {
        return contains({x, y}) && m_walkable.get(getIndex({x, y}));
    }
    void setPathFlag(int x, int y, bool walkable);

    /// Finds the ways between the map's tiles.
    [[nodiscard]] TileSearcher& getTileSearcher() { return m_searcher; }

    /// The tile in which a point lies.
    [[nodiscard]] IntPoint points2map(engine::Point point) const;
    [[nodiscard]] engine::Point getTileCentre(IntPoint tile) const;
    /// The tile of a point or, when nobody can walk there, one beside it. Where that does not help either,
    /// the tile itself.
    [[nodiscard]] IntPoint getMapPos(engine::Point point) const;
    /// The nearest tile that can be walked on; the tile itself when the map has none.
    [[nodiscard]] IntPoint nearestPathPoint(IntPoint tile) const;

    /// Where on a tile somebody stands: on its vertical middle line, in the centre or above it.
    struct Foothold {
        engine::Point point;
        float above = 0;  ///< the distance from the centre
    };
    /// Moves a point to the middle line of its tile. Tiles that nobody can walk on have only their centre.
    [[nodiscard]] Foothold adjustToPath(engine::Point point) const;

private:
    engine::Size m_tileSize;
    engine::Size m_contentSize;
    int m_columns = 0;
    int m_rows = 0;
    BitArray m_walkable;
    TileSearcher m_searcher{*this};
};
