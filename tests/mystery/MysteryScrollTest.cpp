/*
 * Checks where the land comes to rest, as its left edge in screen coordinates, when it shows a
 * node, is dragged or glides on.
 */
#include "mystery/MysteryScroll.h"

#include <gtest/gtest.h>

namespace {

constexpr MysteryScroll kLand{.landWidth = 3000, .screenWidth = 1000};

TEST(MysteryScroll, CentresANodeUnlessThatWouldShowAMargin) {
    // Centring would give 500 - 150 = 350, which lies beyond the limit of -50.
    EXPECT_EQ(kLand.showing(150), -50);
    EXPECT_EQ(kLand.showing(1500), -1000);
    EXPECT_EQ(kLand.showing(2900), -1950);
}

TEST(MysteryScroll, LetsAFingerReachTheEdges) {
    EXPECT_EQ(kLand.dragged(-50, 200), 0);
    EXPECT_EQ(kLand.dragged(-1950, -200), -2000);
}

TEST(MysteryScroll, GlidesOnButComesToRestBetweenTheMargins) {
    // A glide adds six times the last move: -500 + 6 * 10 = -440. The result is held between -1950
    // and -50, and a start within a margin goes back to its edge.
    const struct {
        float position, lastMove, rest;
    } cases[] = {{-20, -30, -50}, {-1990, 30, -1950}, {-500, 10, -440}, {-80, 10, -50}, {-1900, -10, -1950}};
    for (const auto& [position, lastMove, rest] : cases)
        EXPECT_EQ(kLand.glided(position, lastMove), rest) << position;
}

}  // namespace
