/*
 * Places a node of 100 x 50 on a screen of 960 x 640 and compares its position with worked-out
 * values.
 */
#include "Classes/utils/ScreenLayout.h"
#include "engine/stage/Node.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>

TEST(ScreenLayout, PutsNodesWhereTheyCanBeSeen) {
    const engine::TestStage stage(960, 640);
    auto* node = engine::make<engine::Node>();
    node->setContentSize({100, 50});
    // Corner 1 with half sizes and an inset of 10 gives x = 960 - 50 - 10 = 900 and y = 25 + 10 =
    // 35. There is no corner 4: the node keeps its place, so that case depends on the one before
    // it.
    const struct {
        int corner;
        bool halfSize;
        float inset;
        engine::Point expected;
    } kCases[] = {
        {0, true, 0, {50, 25}},    {1, true, 10, {900, 35}},   {2, true, 0, {50, 615}},
        {3, true, 0, {910, 615}},  {0, false, 0, {100, 50}},   {1, false, 10, {850, 60}},
        {2, false, 10, {10, 580}}, {3, false, 10, {850, 580}}, {4, true, 0, {850, 580}},
    };
    for (const auto& each : kCases) {
        ScreenLayout::putCorner(node, each.corner, each.halfSize, each.inset);
        EXPECT_EQ(node->getPosition(), each.expected) << each.corner << each.halfSize;
    }
    ScreenLayout::putCenter(node, true);
    EXPECT_EQ(node->getPosition(), engine::Point(480, 320));
    ScreenLayout::putCenter(node, false);
    EXPECT_EQ(node->getPosition(), engine::Point(430, 295));
}
