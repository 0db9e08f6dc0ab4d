/*
 * Searches the tile grid outwards from the start until the goal is met, then reads the way back
 * through the parents. findPath takes the best waiting tile from a heap, getOpenNodes meets its
 * neighbours, and makeNodeList turns the parents into a list.
 */
#include "Classes/map/TileSearcher.h"

#include "Classes/map/MapGeo.h"

#include <algorithm>
#include <cstdlib>

namespace {

int distance(IntPoint a, IntPoint b) {
    // From start (0,0) to goal (3,0), tile (1,0) scores 1 + 2 = 3 and (0,1) scores 1 + 4 = 5, so
    // (1,0) is looked at first.
    return std::abs(a.x - b.x) + std::abs(a.y - b.y);
}

}  // namespace

std::vector<IntPoint> TileSearcher::findPath(IntPoint start, IntPoint goal) {
    if (start == goal || !m_geo.contains(start) || !m_geo.getPathFlag(goal.x, goal.y)) return {};
    m_parents.assign(m_geo.getTileCount(), kUnmet);
    // The start is its own parent, so no neighbour can meet it again.
    m_parents[m_geo.getIndex(start)] = start;
    m_open.clear();

    for (IntPoint tile = start; !getOpenNodes(tile, start, goal);) {
        if (m_open.empty()) return {};
        std::pop_heap(m_open.begin(), m_open.end());
        tile = m_open.back().tile;
        m_open.pop_back();
    }
    return makeNodeList(start, goal);
}

std::vector<IntPoint> TileSearcher::makeNodeList(IntPoint start, IntPoint goal) const {
    std::vector<IntPoint> path;
    for (IntPoint tile = goal; tile != start; tile = m_parents[m_geo.getIndex(tile)])
        path.push_back(tile);
    std::reverse(path.begin(), path.end());
    return path;
}

bool TileSearcher::getOpenNodes(IntPoint tile, IntPoint start, IntPoint goal) {
    const IntPoint neighbours[] = {
        {tile.x, tile.y + 1}, {tile.x, tile.y - 1}, {tile.x - 1, tile.y}, {tile.x + 1, tile.y}};
    for (const IntPoint next : neighbours) {
        if (!m_geo.getPathFlag(next.x, next.y)) continue;
        IntPoint& parent = m_parents[m_geo.getIndex(next)];
        if (parent != kUnmet) continue;
        parent = tile;
        if (next == goal) return true;
        m_open.push_back({distance(next, start) + distance(next, goal), m_met++, next});
        std::push_heap(m_open.begin(), m_open.end());
    }
    return false;
}
