/*
 * Feeds finger events to a board of 4000 by 3000 under a window of 960 by 640 and checks what the
 * layer makes of them: a tap, a drag, a slide after release or a zoom. Time moves only through
 * frames, so speeds are the same on every run. The table counts the calls that it gets, and the
 * last case checks the limits of the window without any fingers.
 */
#include "Classes/map/ground/MapBoard.h"
#include "Classes/map/layer/BoardLayer.h"
#include "driver/DrivenClock.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>

using engine::Point;

namespace {

class Board : public MapBoard {
public:
    bool init(engine::Size size) {
        setContentSize(size);
        return true;
    }
};

class Table : public BoardLayer {
public:
    int taps = 0;
    int rests = 0;
    Point dragged;

private:
    void onTouchDrag(Point delta) override { dragged += delta; }
    void onTouchDragEnd() override { ++rests; }
    void onTouchClick(Point) override { ++taps; }
};

class BoardLayerTest : public testing::Test {
protected:
    BoardLayerTest() {
        table->addBoardNode(board, 0);
        stage.scene()->addChild(table);
        frames(1);
    }
    /// Of 20 milliseconds each.
    void frames(int count) {
        for (int i = 0; i < count; ++i) {
            // The clock and the frame advance by the same 20 milliseconds; if they differed, the
            // measured speed of a finger would not fit the movement on the screen.
            clock.step(0.02);
            engine::Director::shared().frame(0.02f);
        }
    }
    static engine::InputQueue& input() { return engine::Director::shared().getInput(); }

    // Members are made in the order of their declaration, so the stage and the clock exist before
    // the nodes.
    engine::TestStage stage{960, 640};
    DrivenClock clock{DrivenClock::Mode::Fixed};
    Table* table = engine::make<Table>();
    Board* board = engine::make<Board>(engine::Size{4000, 3000});
};

TEST_F(BoardLayerTest, TellsTapsFromFlicksAndDrags) {
    // Fifty frames are a press of one second and still a tap, and so is trembling by 6, 3 in all.
    // Only the last gesture, 100 units in each frame, is fast enough to slide on.
    const struct {
        const char* what;
        int frames;
        Point step;
        int taps;
        float slides;
    } gestures[] = {
        {"a long press", 50, {}, 1, 0},        {"a trembling tap", 3, {2, 1}, 1, 0},
        {"a short flick", 3, {30, 10}, 0, 0},  {"a drag along one axis", 10, {20, 0}, 0, 0},
        {"a fast drag", 10, {80, 60}, 0, 570},
    };
    for (const auto& gesture : gestures) {
        SCOPED_TRACE(gesture.what);
        table->taps = table->rests = 0;
        Point place{50, 20};
        input().fingerDown(0, place);
        for (int i = 0; i < gesture.frames; ++i) {
            frames(1);
            if (gesture.step != Point()) input().fingerMoved(0, place += gesture.step);
        }
        frames(1);
        // Cleared after the last move has been handled, so that only the slide after the release
        // is measured. The 40 frames give it 0.8 seconds to come to rest.
        table->dragged = {};
        input().fingerUp(0, place);
        frames(40);
        EXPECT_EQ(table->taps, gesture.taps);
        // The end is told exactly once for each gesture, taps included.
        EXPECT_EQ(table->rests, 1);
        EXPECT_NEAR(table->dragged.length(), gesture.slides, 30);
    }
}

TEST_F(BoardLayerTest, ZoomsAroundTheFingersAndSnapsBackWithoutATap) {
    const Point before = board->getPosition();
    const Point between = table->winPos2Map({300, 200});
    input().fingerDown(0, {250, 200});
    input().fingerDown(1, {350, 200});
    // The distance of the fingers grows from 100 to 400, four times as much, but the scale stops
    // at 2.5. The point between them must stay under the fingers all the while.
    for (const float reach : {60.0f, 100.0f, 200.0f}) {
        frames(1);
        input().fingerMoved(0, {300 - reach, 200});
        input().fingerMoved(1, {300 + reach, 200});
    }
    frames(1);
    EXPECT_EQ(board->getScale(), 2.5f);
    EXPECT_LT(table->mapPos2Win(between).distance({300, 200}), 0.1f);

    input().fingerUp(0, {100, 200});
    input().fingerUp(1, {500, 200});
    frames(1);
    // The zoom lasts only as long as the fingers are down: scale and position return to those
    // before, and neither finger counts as a tap.
    EXPECT_EQ(board->getScale(), 1);
    EXPECT_EQ(board->getPosition(), before);
    EXPECT_EQ(table->taps, 0);
}

TEST_F(BoardLayerTest, ASecondFingerEndsADragWithoutASlide) {
    Point place{50, 20};
    input().fingerDown(0, place);
    for (int i = 0; i < 10; ++i) {
        frames(1);
        input().fingerMoved(0, place += Point(40, 30));
    }
    frames(1);
    // From here the gesture is no longer a drag. Lifting the first finger must therefore neither
    // slide the board nor tap, although it was moving 50 units in each frame.
    input().fingerDown(1, {800, 100});
    frames(1);
    table->dragged = {};
    input().fingerUp(0, place);
    frames(40);
    EXPECT_EQ(table->dragged, Point());
    EXPECT_EQ(table->taps, 0);
}

TEST_F(BoardLayerTest, KeepsTheWindowOnTheMapAndNearTheFocus) {
    // The wish lies outside the map, so the window stops at the left edge and at the top, where
    // its lower edge is at 2360.
    board->setWinCenter({-500, 9000});
    EXPECT_EQ(board->getWinRect().origin, Point(0, 3000 - 640));

    auto* focus = engine::make<engine::Node>();
    focus->setPosition({2000, 1000});
    board->addChild(focus);
    board->setFocusNode(focus);
    board->setWinCenter({0, 3000});
    // With a focus the window may leave it behind by at most 0.3 of its own size: the right edge
    // stops at 2000 - 288 = 1712 and the lower one at 1000 + 192 = 1192.
    EXPECT_NEAR(board->getWinRect().maxX(), 2000 - 0.3 * 960, 0.01);
    EXPECT_NEAR(board->getWinRect().minY(), 1000 + 0.3 * 640, 0.01);
}

}  // namespace
