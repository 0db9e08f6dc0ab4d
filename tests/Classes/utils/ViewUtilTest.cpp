/*
 * Checks colour parsing, two-finger zoom, full-screen scaling and the curve of TrickBezier with
 * inputs that can be worked out by hand.
 */
#include "Classes/utils/TrickBezier.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/input/Touch.h"
#include "engine/stage/Node.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>

namespace {

using engine::Color3B;
using engine::Color4B;
using engine::Point;

TEST(ViewUtil, ReadsColours) {
    // Six digits leave alpha at 1, and a wrong length gives black. Each pair is read up to its
    // first bad digit: 1x gives 1, gg gives 0, 30 gives 48 and ff gives 255.
    const struct {
        const char* text;
        Color4B color;
    } cases[] = {
        {"#102030", {16, 32, 48, 1}}, {"FFff00", {255, 255, 0, 1}},  {"10203040", {16, 32, 48, 64}},
        {"#12345", {0, 0, 0, 1}},     {"1xgg30ff", {1, 0, 48, 255}}, {"", {0, 0, 0, 1}},
    };
    for (const auto& [text, color] : cases) {
        EXPECT_EQ(hex2Color4B(text), color) << text;
        EXPECT_EQ(hex2Color3B(text), (Color3B{color.r, color.g, color.b})) << text;
    }
}

TEST(ViewUtil, ZoomsByTheDistanceOfTwoFingers) {
    engine::AutoreleaseScope scope;
    auto* touches = engine::make<engine::TouchSet>();
    const auto first = engine::Ref<engine::Touch>::adopt(new engine::Touch(0));
    const auto second = engine::Ref<engine::Touch>::adopt(new engine::Touch(1));
    Point centre{7, 7};
    touches->add(first);
    EXPECT_EQ(touchesScaleChange(*touches, centre), 1);
    touches->add(second);
    first->moveTo({100, 100});
    second->moveTo({200, 100});
    EXPECT_EQ(touchesScaleChange(*touches, centre), 1);  // both have only just landed
    EXPECT_EQ(centre, (Point{7, 7}));
    // Moving to the same place makes it the previous position of the finger too. The distance
    // grows from 100 to 200, hence 2, and the centre lies between the old middle at 150 and the
    // new one at 200.
    first->moveTo({100, 100});
    second->moveTo({300, 100});
    EXPECT_EQ(touchesScaleChange(*touches, centre), 2);
    EXPECT_EQ(centre, (Point{175, 100}));
    first->moveTo({300, 100});
    second->moveTo({300, 100});
    // Both fingers were on one point, so the old distance is 0 and can't be divided by; the scale
    // stays 1.
    first->moveTo({400, 100});
    second->moveTo({300, 100});
    EXPECT_EQ(touchesScaleChange(*touches, centre), 1);
}

TEST(ViewUtil, CoversTheScreenInWholeUnits) {
    const engine::TestStage stage(1137.5f, 640);
    auto* node = engine::make<engine::Node>();
    node->setScale(2);
    node->setPosition({5, 5});
    setFullSceenNode(node);
    EXPECT_EQ(node->getBoundingBox(), engine::Rect(0, 0, 1137, 640));
}

TEST(TrickBezier, EndsExactlyAtTheEnd) {
    TrickBezier path;
    path.prepare({0, 0}, {50, 100}, {100, 0}, 1, false);
    // Halfway, the curve is at 0.25 * start + 0.5 * control + 0.25 * end = (50, 50).
    EXPECT_TRUE(path.update(0.5f));
    EXPECT_EQ(path.current, (Point{50, 50}));
    EXPECT_FALSE(path.update(7));
    EXPECT_EQ(path.previous, (Point{50, 50}));
    EXPECT_EQ(path.current, (Point{100, 0}));

    // A duration of 0 ends at the first update.
    path.prepare({1, 1}, {2, 2}, {3, 3}, 0, false);
    EXPECT_FALSE(path.update(0));
    EXPECT_EQ(path.current, (Point{3, 3}));
    // Run backwards, the path ends at its first point.
    path.prepare({1, 1}, {2, 2}, {3, 3}, 1, true);
    EXPECT_FALSE(path.update(1));
    EXPECT_EQ(path.current, (Point{1, 1}));
}

}  // namespace
