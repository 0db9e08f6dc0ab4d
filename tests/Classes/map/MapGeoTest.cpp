/*
 * Checks path finding and the conversion between points and tiles on small maps. DrawnMap turns
 * rows of text into path flags, so that a test can show its map as a drawing; searches, nearest
 * places and footholds are then compared with tiles read off that drawing. Tiles count from the
 * bottom left. Useless sizes and far-off coordinates must give empty or unchanged results instead
 * of failing.
 */
#include "Classes/map/MapGeo.h"

#include <gmock/gmock.h>
#include <limits>
#include <string_view>
#include <vector>

using testing::ElementsAre;
using testing::IsEmpty;

// GoogleTest finds this by argument-dependent lookup, so it stands beside IntPoint and outside the
// unnamed namespace.
void PrintTo(IntPoint tile, std::ostream* out) {
    *out << '(' << tile.x << ", " << tile.y << ')';
}

namespace {

constexpr int kFar = std::numeric_limits<int>::max();

/// A map of tiles 10 wide and 20 high, drawn as players see it: the first row is the top one, "." is a way.
class DrawnMap : public MapGeo {
public:
    explicit DrawnMap(const std::vector<std::string_view>& rows)
        : MapGeo({static_cast<float>(rows[0].size()), static_cast<float>(rows.size())}, {10, 20}, {}) {
        // Row 0 of the map is the last string: with three rows, y = 0 reads rows[2]. There must be
        // at least one string, and none may be shorter than the first, which sets the width.
        for (int y = 0; y < getRows(); ++y)
            for (int x = 0; x < getColumns(); ++x)
                setPathFlag(x, y, rows[getRows() - 1 - y][x] == '.');
    }
};

TEST(TileSearcher, TakesTheSameWayAmongEqualOnes) {
    DrawnMap map({"...", "...", "..."});
    TileSearcher& searcher = map.getTileSearcher();
    // The path leaves out the start and ends with the goal. Among ways of equal length the
    // vertical steps come first, upwards here and downwards on the way back.
    EXPECT_THAT(searcher.findPath({0, 0}, {2, 2}),
                ElementsAre(IntPoint{0, 1}, IntPoint{0, 2}, IntPoint{1, 2}, IntPoint{2, 2}));
    EXPECT_THAT(searcher.findPath({2, 2}, {0, 0}),
                ElementsAre(IntPoint{2, 1}, IntPoint{2, 0}, IntPoint{1, 0}, IntPoint{0, 0}));
}

TEST(TileSearcher, GoesAroundWallsOrNotAtAll) {
    DrawnMap map({"...#.",  //
                  ".#.##",  //
                  "##..."});
    TileSearcher& searcher = map.getTileSearcher();
    EXPECT_THAT(searcher.findPath({0, 1}, {4, 0}),
                ElementsAre(IntPoint{0, 2}, IntPoint{1, 2}, IntPoint{2, 2}, IntPoint{2, 1}, IntPoint{2, 0},
                            IntPoint{3, 0}, IntPoint{4, 0}));
    // A start inside a wall is allowed, a goal inside one is not, as the search from (0, 1) to (0,
    // 0) below shows.
    EXPECT_THAT(searcher.findPath({0, 0}, {0, 2}), ElementsAre(IntPoint{0, 1}, IntPoint{0, 2}))
        << "out of a wall";

    EXPECT_THAT(searcher.findPath({0, 1}, {4, 2}), IsEmpty()) << "an island";
    EXPECT_THAT(searcher.findPath({0, 1}, {0, 0}), IsEmpty()) << "into a wall";
    // No step is needed, so the path is empty, just as it is when there is none. Callers cannot
    // tell these apart by the path alone.
    EXPECT_THAT(searcher.findPath({0, 1}, {0, 1}), IsEmpty());
    EXPECT_THAT(searcher.findPath({-1, 1}, {0, 1}), IsEmpty());
    EXPECT_THAT(searcher.findPath({0, 1}, {kFar, kFar}), IsEmpty());
}

TEST(MapGeo, FindsAPlaceToStand) {
    const DrawnMap map({".###",  //
                        "####",  //
                        "####",  //
                        "##.#"});
    // Tiles are 10 by 20. Point (35, 25) falls into the wall (3, 1), whose diagonal neighbour (2,
    // 0) is free. Around (0, 0) nothing is free, so that tile itself is returned.
    EXPECT_EQ(map.getMapPos({25, 5}), (IntPoint{2, 0}));
    EXPECT_EQ(map.getMapPos({35, 25}), (IntPoint{2, 0})) << "beside it";
    EXPECT_EQ(map.getMapPos({5, 5}), (IntPoint{0, 0})) << "none beside it";

    struct Case {
        IntPoint from, to;
    };
    // The ways are (2, 0) and (0, 3). From (1, 2) the latter is one step off in each direction. In
    // the last case the difference from -kFar to row 3 exceeds an int, so distances need a wider
    // type.
    for (const auto& [from, to] : {Case{{2, 0}, {2, 0}}, Case{{2, 2}, {2, 0}}, Case{{0, 1}, {0, 3}},
                                   Case{{1, 2}, {0, 3}}, Case{{kFar, -kFar}, {2, 0}}})
        EXPECT_EQ(map.nearestPathPoint(from), to) << from.x << ", " << from.y;
}

TEST(MapGeo, HasNoPlaceToStandOnAnEmptyMap) {
    constexpr IntPoint tile{3, -2};
    // Without any way the tile comes back unchanged, even if it lies outside the map.
    EXPECT_EQ(DrawnMap({"##", "##"}).nearestPathPoint(tile), tile);

    constexpr float kNone = std::numeric_limits<float>::quiet_NaN();
    // Zero, negative, a size asking for 10^18 tiles, and not a number. Such a map has no usable
    // tile: setting a flag does nothing and searches find nothing.
    for (const engine::Size size :
         {engine::Size{0, 0}, engine::Size{-5, 5}, engine::Size{1e9f, 1e9f}, engine::Size{kNone, 3}}) {
        MapGeo map(size, {10, 10}, {});
        map.setPathFlag(0, 0, true);
        EXPECT_EQ(map.nearestPathPoint(tile), tile);
        EXPECT_THAT(map.getTileSearcher().findPath({0, 0}, {0, 1}), IsEmpty());
    }
    // Tiles of size 0 would mean dividing by zero, so the map has none, and whatever tile a point
    // is turned into lies outside.
    const MapGeo flat({5, 5}, {0, 0}, {});
    EXPECT_EQ(flat.getTileCount(), 0U);
    EXPECT_FALSE(flat.contains(flat.points2map({7, kNone})));
}

TEST(MapGeo, KeepsWalkersOnTheMiddleLineOfTheirTile) {
    const DrawnMap map({".#"});
    // The middle of the tile is (5, 10). The walker is moved sideways to x = 5 but keeps his
    // height, and 13 - 10 = 3 is reported as above.
    const MapGeo::Foothold above = map.adjustToPath({7, 13});
    EXPECT_EQ(above.point, (engine::Point{5, 13}));
    EXPECT_EQ(above.above, 3);
    // At or below the middle he is put onto it, with nothing above.
    for (const engine::Point point : {engine::Point{2, 4}, engine::Point{5, 10}}) {
        EXPECT_EQ(map.adjustToPath(point).point, (engine::Point{5, 10}));
        EXPECT_EQ(map.adjustToPath(point).above, 0);
    }
    // In a wall the height is not kept: the point becomes the middle of that tile.
    EXPECT_EQ(map.adjustToPath({17, 13}).point, (engine::Point{15, 10})) << "in a wall";
}

}  // namespace
