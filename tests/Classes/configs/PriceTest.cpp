/*
 * Checks that a Price reads a flat list of resource ids and amounts, and that its arithmetic
 * treats each resource by itself.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/Price.h"

#include <climits>
#include <gtest/gtest.h>

TEST(Price, ReadsPairsOfResourceAndAmount) {
    // 999 is no known resource and the last 101 has no amount; both are passed over, and the pairs
    // around them still count.
    const Price price({101, 50, 100, 3, 103, 60, 104, 2, 107, 9, 102, 8, 999, 7, 101});
    EXPECT_EQ(price.getCoin(), 50);
    EXPECT_EQ(price.getZeus(), 3);
    EXPECT_EQ(price.getTime(), 60);
    EXPECT_EQ(price.getPopu(), 2);
    EXPECT_EQ(price.getRuby(), 9);
    EXPECT_EQ(Price({999, 7, 101}), Price());
}

TEST(Price, CalculatesEachPartBelowZeroToo) {
    const Price small({101, 5, 100, 1});
    const Price large({101, 7, 107, 4});
    EXPECT_EQ(small.add(large), Price({101, 12, 100, 1, 107, 4}));
    EXPECT_EQ(small.del(large), Price({101, -2, 100, 1, 107, -4}));
    EXPECT_EQ(large.multiply(-1), Price({101, -7, 107, -4}));
    EXPECT_EQ(large.multiply(0), Price());
    EXPECT_EQ(Price({101, INT_MIN}).del(Price({101, 1})).getCoin(), INT_MAX) << "wraps around";
}
