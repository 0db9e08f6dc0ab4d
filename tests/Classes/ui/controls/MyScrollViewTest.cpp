/*
 * Plays fingers and frames against a scroll view and checks which child is reported, which strips
 * are visible and where the content comes to rest. The content is 1000 high behind a window of
 * 200, so its vertical offset is -800 at the top and 0 at the bottom. Tests send touches through
 * the stage, step frames where movement needs time, and read the offset back.
 */
#include "Classes/ui/controls/MyScrollView.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>

namespace {

/// A screen with a view of 200 x 200 onto ten strips of 100 x 100, one above the other, tagged from below.
class Screen : public engine::Layer, public MyScrollViewDelegate {
public:
    bool init() {
        setContentSize({200, 200});
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
        view = MyScrollView::addTo(this);
        view->setDelegate(this);
        view->getContainer()->setContentSize({200, 1000});
        for (int i = 0; i < 10; ++i) {
            auto* strip = engine::make<engine::Node>();
            strip->setContentSize({100, 100});
            strip->setPositionY(100.0f * static_cast<float>(i));
            view->addChild(strip, 0, i);
        }
        view->scrollToTop();
        return true;
    }
    // The count is at least 1 after the increment, so the touch is claimed as well as counted.
    bool ccTouchBegan(engine::Touch*, engine::Event*) override { return ++fingers; }
    void scrollViewDidClick(engine::Node* child) override { tapped.push_back(child->getTag()); }

    MyScrollView* view = nullptr;
    std::vector<int> tapped;
    int fingers = 0;
};

class MyScrollViewTest : public testing::Test {
protected:
    MyScrollViewTest() { stage.scene()->addChild(screen); }
    [[nodiscard]] float offset() const { return view.getContentOffset().y; }
    [[nodiscard]] bool shows(int strip) const {
        return view.getContainer()->getChildByTag(strip)->isVisible();
    }

    engine::TestStage stage;
    Screen* screen = engine::make<Screen>();
    // Needs the view that Screen::init made, so it has to be declared after screen.
    MyScrollView& view = *screen->view;
};

TEST_F(MyScrollViewTest, ReportsTapsOnChildrenAndLetsTheScreenHearThemToo) {
    // At the top, 150 on the stage is 150 + 800 = 950 in the content, which is strip 9; the next
    // tap, at x = 150, lies beside the strips.
    stage.tap(50, 150);
    stage.tap(150, 150);
    stage.drag({50, 20}, {50, 90});
    EXPECT_EQ(screen->tapped, std::vector{9});
    EXPECT_EQ(screen->fingers, 3);
}

TEST_F(MyScrollViewTest, HidesWhatIsOutOfViewUntilItComesBack) {
    EXPECT_TRUE(shows(9));
    EXPECT_FALSE(shows(0));
    view.reset_ContainerPos();
    EXPECT_FALSE(shows(9));
    EXPECT_TRUE(shows(0));
}

TEST_F(MyScrollViewTest, FollowsTheFirstFingerOnly) {
    stage.touch(0).down(50, 20);
    stage.touch(1).down(150, 20);
    // The second finger moves twice as far, so following it would end elsewhere than at -800 + 30
    // = -770.
    for (const float y : {40.0f, 70.0f}) {
        stage.touch(0).move(50, y);
        stage.touch(1).move(150, 2 * y);
        stage.stepFrames();
    }
    EXPECT_EQ(offset(), -770);  // the move that leaves the dead zone does not count
}

TEST_F(MyScrollViewTest, CoastsOnlyWhenItBouncesAndStopsAtItsInsets) {
    const struct {
        bool bounces, stopsAtInsets, coasts;
    } cases[] = {{true, true, true}, {true, false, false}, {false, true, false}};
    for (const auto& [bounces, stopsAtInsets, coasts] : cases) {
        view.setBounceable(bounces);
        view.setStopAtInsets(stopsAtInsets);
        view.scrollToTop();
        // A drag of 100 reaches -700 at most, so an offset above -600 after the frames must come
        // from coasting.
        stage.drag({50, 20}, {50, 120});
        stage.stepFrames(100);
        EXPECT_EQ(offset() > -600, coasts) << bounces << stopsAtInsets;
    }
}

TEST_F(MyScrollViewTest, SpringsBackFromBeyondItsEnd) {
    stage.drag({50, 180}, {50, 80});
    EXPECT_LT(offset(), -800);
    stage.stepFrames(30);
    EXPECT_EQ(offset(), -800);
}

TEST_F(MyScrollViewTest, MovesItsBarWithTheContent) {
    MyScroller* scroller = MyScroller::create(MyScrollViewDirection::Vertical, {10, 200});
    scroller->setSpriteScroller("bar", {});
    ASSERT_TRUE(scroller->getBar());
    view.setScroller(scroller);
    EXPECT_EQ(scroller->getBoundingBox(), engine::Rect(190, 0, 10, 200));
    // The bar's length is 200 * 200 / 1000 = 40, and at the top it starts at 200 - 40 = 160. At
    // -400, halfway, that becomes 80, and content no higher than the view gives a full bar.
    EXPECT_EQ(scroller->getBar()->getBoundingBox(), engine::Rect(0, 160, 10, 40));

    view.setContentOffset({0, -400}, true);
    stage.stepFrames(30);
    EXPECT_EQ(scroller->getBar()->getPositionY(), 80);

    view.setContentSize({200, 200});
    view.scrollToTop();
    EXPECT_EQ(scroller->getBar()->getBoundingBox(), engine::Rect(0, 0, 10, 200));
}

}  // namespace
