/*
 * Checks that turning grid cells into screen places and back gives the same cell, for units of one
 * to three cells a side on a wide screen.
 */
#include "Classes/war/ui/WarHelper.h"
#include "tests/ScreenTest.h"

namespace {

using WarHelperTest = ScreenTest;

TEST_F(WarHelperTest, OnAWideScreenEveryFootprintIsFoundWhereItIsDrawn) {
    start({.width = 1136});
    EXPECT_EQ(WarHelper::kLeftWallOffset, 110);
    // The walls lie at equal distances from the edges: 1136 - 110 = 1026.
    EXPECT_EQ(WarHelper::kRightWallOffset, 1026);
    EXPECT_EQ(WarHelper::leftGridToScreenCenterX(0, 1, true), 506.5f);
    EXPECT_EQ(WarHelper::leftGridToScreenCenterX(0, 1, false), 628.5f);
    EXPECT_EQ(WarHelper::screenYToBottomY(114, 1), -1);

    for (int size = 1; size <= 3; ++size) {
        int places = 0;
        // Runs one cell past the grid on each side, so that isGridValid has to refuse something.
        for (int column = -1; column <= WarHelper::kGridColums; ++column) {
            for (int row = -1; row <= WarHelper::kGridRows; ++row) {
                if (!WarHelper::isGridValid(column, row, size, size)) continue;
                ++places;
                const float x = WarHelper::leftGridToScreenCenterX(column, size, true);
                const float y = WarHelper::bottomGridToScreenCenterY(row, size);
                // Points on both sides of the centre must lead to the same cell.
                for (const float off : {-30.0f, 30.0f}) {
                    EXPECT_EQ(WarHelper::screenXToLeftX(x + off, size), column) << size;
                    EXPECT_EQ(WarHelper::screenYToBottomY(y + off, size), row) << size;
                }
            }
        }
        // The grid is 7 by 6, which gives 42, 30 and 20 places for the sizes 1, 2 and 3.
        EXPECT_EQ(places, (8 - size) * (7 - size));
    }
}

}  // namespace
