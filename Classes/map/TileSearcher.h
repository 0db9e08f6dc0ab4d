#pragma once

#include "Classes/map/IntPoint.h"

#include <vector>

class MapGeo;

/// Finds the way from tile to tile of one map, up, down, left and right.
///
/// It goes on where the sum of the distances to start and goal is least, and from equal tiles at the one that
/// it met first. So the way need not be the shortest, but the same walk always takes the same way.
class TileSearcher {
public:
    /// `geo` owns the searcher.
    explicit TileSearcher(const MapGeo& geo) : m_geo(geo) {}

    /// The tiles to walk, from the one after the start to the goal; empty when there is no way or nothing to
    /// walk. The start itself need not be walkable.
    [[nodiscard]] std::vector<IntPoint> findPath(IntPoint start, IntPoint goal);

private:
    /// A tile that has been met and waits to be looked around from.
    struct OpenNode {
        int distance;  // to the start and to the goal together
        unsigned order;
        IntPoint tile;
        /// Whether the other one comes first.
        bool operator<(const OpenNode& other) const {
            return distance != other.distance ? distance > other.distance : order > other.order;
        }
    };
    /// Meets the neighbours of a tile. True when the goal is one of them.
    bool getOpenNodes(IntPoint tile, IntPoint start, IntPoint goal);
    /// The way by which the goal has been met.
    [[nodiscard]] std::vector<IntPoint> makeNodeList(IntPoint start, IntPoint goal) const;

    const MapGeo& m_geo;
    // Kept from search to search for their memory
    std::vector<OpenNode> m_open;  // a heap
    unsigned m_met = 0;            // tiles so far
    /// By tile: the one from which it was met, or `kUnmet`.
    std::vector<IntPoint> m_parents;
    static constexpr IntPoint kUnmet{-1, -1};
};
