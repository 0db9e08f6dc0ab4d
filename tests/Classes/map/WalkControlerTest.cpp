/*
 * Sends a walker over a small grid and checks the distance, the end point and the steps left. Ways
 * run along the axes: from 5, 5 to 35, 25 he walks 30 + 20 = 50.
 */
#include "Classes/map/MapGeo.h"
#include "Classes/map/WalkControler.h"

#include <gtest/gtest.h>

using engine::Point;

namespace {

/// Six by six tiles of ten units, with a wall in column 4.
class WalkControlerTest : public testing::Test {
protected:
    WalkControlerTest() {
        for (int x = 0; x < 6; ++x) {
            for (int y = 0; y < 6; ++y)
                geo.setPathFlag(x, y, x != 4);
        }
    }

    MapGeo geo{{6, 6}, {10, 10}, {60, 60}};
    WalkControler walk{geo};
};

TEST_F(WalkControlerTest, EndsExactlyWhereItWasSentAndWalksNoFurther) {
    const struct {
        Point from, to;
        float length;
    } walks[] = {
        {{5, 5}, {35, 25}, 50}, {{5, 5}, {5, 8}, 3},   {{5, 8}, {5, 5}, 3},   {{5, 6}, {5, 9}, 3},
        {{5, 8}, {5, 25}, 17},  {{5, 8}, {25, 5}, 23}, {{5, 25}, {5, 8}, 17}, {{5, 5}, {25, 8}, 23},
        {{5, 28}, {5, 7}, 21},  {{5, 5}, {5, 5}, 0},
    };
    for (const auto& [from, to, length] : walks) {
        walk.findPath(from, to);
        Point place = from;
        float walked = 0;
        // Twenty moves of 4 allow 80, more than the longest way of 50, so the surplus must not
        // carry him past the end.
        for (int i = 0; i < 20; ++i)
            walked += walk.goForword(place, 4);
        EXPECT_EQ(place, to) << from.y << " to " << to.x << ", " << to.y;
        EXPECT_EQ(walked, length) << from.y << " to " << to.x << ", " << to.y;
        EXPECT_EQ(walk.curStep(), nullptr);
    }
}

TEST_F(WalkControlerTest, KeepsItsStepsForAWallAndHasNoneForWhatLiesBehindOne) {
    walk.findPath({5, 5}, {25, 5});
    // The point lies in the wall, so the two steps of the first call stay. The next target is free
    // but behind the wall, which leaves no steps.
    walk.findPath({5, 5}, {45, 5});
    EXPECT_EQ(walk.getSteps().size(), 2U);
    walk.findPath({5, 8}, {55, 5});
    EXPECT_EQ(walk.curStep(), nullptr);
}

TEST_F(WalkControlerTest, IsCutToWholeStepsAndKnowsTheNextTurn) {
    walk.findPath({35, 5}, {5, 25});
    EXPECT_EQ(walk.nextLeftRight(), WalkStep::kLeft);
    // Of 25 only two whole tiles of 10 remain, so he walks 20 to the left and never reaches the
    // turn.
    walk.cut(25);
    Point place{35, 5};
    EXPECT_EQ(walk.goForword(place, 100), 20);
    EXPECT_EQ(walk.nextLeftRight(), WalkStep::kNone);
}

}  // namespace
