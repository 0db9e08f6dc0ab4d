/*
 * Drags, coasts and slides a scroll view on a test stage, and then a table view with rows. Touches
 * take effect in the steps that follow them, after which the content offset is read and compared.
 * Both fixtures use Told, which counts scroll notices and writes down row events as words with the
 * row's index. The table's fixture is also its data source, and records which rows were asked for
 * and how many cells had to be made.
 */
#include "engine/actions/Motion.h"
#include "engine/controls/TableView.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/testing/TestStage.h"

#include <functional>
#include <gtest/gtest.h>

namespace {

using namespace engine;

struct Told : TableViewDelegate {
    void scrollViewDidScroll(ScrollView*) override { ++scrolls; }
    void tableCellTouched(TableView*, TableCell* cell) override { note("touched", cell); }
    void tableCellHighlight(TableView*, TableCell* cell) override { note("lit", cell); }
    void tableCellUnhighlight(TableView*, TableCell* cell) override { note("dark", cell); }
    void note(const char* what, TableCell* cell) {
        rows += std::string(what) + std::to_string(cell->getIndex()) + " ";
    }
    std::string rows;
    int scrolls = 0;
};

/// A view of 200 x 100 at (100, 100) onto a container of 200 x 400.
class ScrollViewTest : public testing::Test {
protected:
    void SetUp() override {
        auto* container = make<Node>();
        container->setContentSize({200, 400});
        view = make<ScrollView>(Size{200, 100}, container);
        view->setDirection(ScrollView::Direction::Vertical);
        view->setPosition({100, 100});
        view->setDelegate(&told);
        stage.scene()->addChild(view);
        stage.step(0.02f);
    }
    // The view is 100 high and the container 400, so offsets at rest run from 100 - 400 = -300,
    // where the top shows, to 0, where the bottom shows.
    float offset() const { return view->getContentOffset().y; }

    Told told;
    TestStage stage;
    Ref<ScrollView> view;
};

TEST_F(ScrollViewTest, FollowsOneFingerBeyondTheDeadZone) {
    stage.touch().down(150, 150);
    stage.step(0.02f);
    stage.touch().move(150, 145);  // 5 pixels of the 7 that are ignored at 160 dots an inch
    stage.step(0.02f);
    EXPECT_EQ(offset(), 0);
    // 10 pixels in all are past the 7, but this step merely starts the drag. Movement counts from
    // 140 on, so going to 120 gives -20, and the 30 sideways are dropped because the direction is
    // vertical.
    stage.touch().move(150, 140);
    stage.step(0.02f);
    EXPECT_EQ(offset(), 0) << "the dead zone is not made up for";
    stage.touch().move(180, 120);
    stage.step(0.02f);
    EXPECT_EQ(view->getContentOffset(), (Point{0, -20}));

    stage.touch(1).down(150, 150);
    stage.touch().move(150, 190);
    stage.step(0.02f);
    EXPECT_EQ(offset(), -20) << "a second finger stops the drag";
}

TEST_F(ScrollViewTest, CoastsAndSettlesWithinItsEnds) {
    view->setContentOffset({0, -300});
    // 80 pixels in 4 steps are 20 a step, and the first step after the release goes on at that
    // speed.
    stage.drag({150, 110}, {150, 190}, 4);
    const float released = offset();
    stage.step(0.02f);
    EXPECT_NEAR(offset(), released + 20, 0.01f);
    stage.step(0.02f, 200);
    EXPECT_GT(offset(), released + 200);
    EXPECT_LE(offset(), 0);

    view->setContentOffset({0, -10});
    stage.drag({150, 110}, {150, 190}, 4);
    EXPECT_GT(offset(), 0) << "it gives way at its ends";
    stage.step(0.02f, 20);
    EXPECT_EQ(offset(), 0);

    view->setBounceable(false);
    stage.drag({150, 110}, {150, 190}, 4);
    EXPECT_EQ(offset(), 0);
}

TEST_F(ScrollViewTest, CoastsOnWhenItsContentChangesUnderWay) {
    const auto change = [this] { view->setContentOffset({0, -200}); };
    view->setContentOffset({0, -300});
    stage.drag({150, 110}, {150, 190}, 4);
    // Moves the content to -200 without taking its speed: it coasts more than 50 further in the
    // next 5 steps. At rest, the same change leaves it at exactly -200.
    view->changeUnderWay(change);
    stage.step(0.02f, 5);
    EXPECT_GT(offset(), -150);

    view->setContentOffset({0, -300});
    view->changeUnderWay(change);
    stage.step(0.02f, 5);
    EXPECT_EQ(offset(), -200) << "it was at rest";
}

TEST_F(ScrollViewTest, DoesNotCoastAfterAFingerThatRested) {
    view->setContentOffset({0, -200});
    stage.touch().down(150, 110);
    stage.step(0.02f);
    // These 20 pixels cross the dead zone and are lost; the next 30 count, so -200 becomes -170.
    // The finger then rests for some steps, so no speed is left when it lifts.
    stage.touch().move(150, 130);
    stage.step(0.02f);
    stage.touch().move(150, 160);
    stage.step(0.02f, 10);
    stage.touch().up();
    stage.step(0.02f, 10);
    EXPECT_EQ(offset(), -170);
}

TEST_F(ScrollViewTest, SlidesInTheTimeAskedFor) {
    view->setContentOffsetInDuration({0, -100}, 0.4f);
    stage.step(0.1f, 2);
    EXPECT_NEAR(offset(), -50, 0.01f);
    told.scrolls = 0;
    stage.step(0.1f, 2);
    EXPECT_EQ(offset(), -100);
    EXPECT_EQ(told.scrolls, 2);
    stage.step(0.1f, 2);
    EXPECT_EQ(told.scrolls, 2) << "it has come to rest";

    // The animated slide runs as an action of the container, so stopping the container's actions
    // ends it, and the notices must end with it.
    view->setContentOffset({0, -200}, true);
    view->getContainer()->stopAllActions();
    stage.step(0.1f);
    told.scrolls = 0;
    stage.step(0.1f, 2);
    EXPECT_EQ(told.scrolls, 0) << "it was stopped";
}

TEST_F(ScrollViewTest, TakesTouchesAgainAfterBeingHiddenDuringOne) {
    stage.touch().down(150, 150);
    stage.step(0.02f);
    // Hidden with the finger down, the view must forget that finger; otherwise the next drag would
    // count as a second one and not scroll.
    view->setVisible(false);
    stage.touch().up();
    stage.step(0.02f);
    view->setVisible(true);
    view->setContentOffset({0, -200});
    stage.drag({150, 110}, {150, 190}, 4);
    EXPECT_GT(offset(), -200);
}

TEST_F(ScrollViewTest, ForgetsFingersHandedToItWhoseEndItNeverHears) {
    /// Lies above the view, and hands on how touches begin but not how they end.
    struct Cover : Layer {
        // The view takes note of a finger here, but its end goes to the cover alone. If the view
        // still counted it after cancelAll, the drag below would look like a second finger.
        bool ccTouchBegan(Touch* touch, Event* event) override { return view->ccTouchBegan(touch, event); }
        ScrollView* view = nullptr;
    };
    const Ref<Cover> cover = Ref<Cover>::adopt(new Cover);
    cover->view = view;
    cover->setTouchMode(Layer::TouchMode::OneByOne);
    cover->setTouchEnabled(true);
    stage.scene()->addChild(cover);
    stage.touch().down(150, 150);
    stage.step(0.02f);
    Director::shared().getTouchDispatcher().cancelAll();  // the application goes to the background
    cover->removeFromParent();
    view->setContentOffset({0, -200});
    stage.drag({150, 110}, {150, 190}, 4);
    EXPECT_GT(offset(), -200);
}

/// Ten rows, each 30 high, in a view of 200 x 100.
class TableViewTest : public testing::Test, public TableViewDataSource {
protected:
    Size cellSizeForTable(TableView*) override { return {200, 30}; }
    unsigned numberOfCellsInTableView(TableView*) override { return count; }
    TableCell* tableCellAtIndex(TableView* table, unsigned row) override {
        built += std::to_string(row) + " ";
        // Emptied before it is called, so a reload from inside, which asks for rows again, does
        // not run it a second time.
        if (whileBuilding) std::exchange(whileBuilding, nullptr)();
        TableCell* cell = table->dequeueCell();
        if (!cell) ++made;
        return cell ? cell : make<TableCell>();
    }
    void SetUp() override {
        table = make<TableView>(this, Size{200, 100});
        table->setDelegate(&told);
        stage.scene()->addChild(table);
    }
    void start() {
        table->reloadData();
        stage.step(0.02f);
    }

    Told told;
    TestStage stage;
    Ref<TableView> table;
    unsigned count = 10;
    int made = 0;
    std::string built;
    std::function<void()> whileBuilding;  // once
};

TEST_F(TableViewTest, BuildsTheRowsThatAreSeenAndUsesThemAgain) {
    start();
    EXPECT_EQ(built, "0 1 2 3 ");
    // Ten rows of 30 are 300 high, and 100 - 300 = -200 shows the content from 200 to 300: row 0
    // lies at 270, and row 3 at 180 still reaches in. At an offset of 0 the rows 6 to 9 show,
    // built from the same four cells.
    EXPECT_EQ(table->getContentOffset(), (Point{0, -200}));
    EXPECT_EQ(table->cellAtIndex(0)->getPosition(), (Point{0, 270}));
    EXPECT_EQ(table->getRowOffset(9), Point());

    built.clear();
    table->setContentOffset({0, 0});
    EXPECT_EQ(built, "6 7 8 9 ");
    EXPECT_EQ(made, 4);
    EXPECT_EQ(table->cellAtIndex(0), nullptr);
    EXPECT_EQ(table->indexAt({10, 299}), 0);
    EXPECT_EQ(table->indexAt({10, 0}), 9);
    EXPECT_EQ(table->indexAt({10, 300.5f}), -1);
}

TEST_F(TableViewTest, ScrollsOnWithoutItsSource) {
    start();
    table->setDataSource(nullptr);
    table->setContentOffset({0, 0});
    EXPECT_EQ(table->cellAtIndex(9), nullptr);
}

TEST_F(TableViewTest, ShortContentRestsAtItsStart) {
    count = 2;
    start();
    // Two rows are 60 high, so 100 - 60 = 40 puts them at the top of the view. Filled from the
    // bottom they rest at 0, with row 1 above row 0.
    EXPECT_EQ(table->getContentOffset(), (Point{0, 40}));
    stage.drag({50, 50}, {50, 95}, 3);
    stage.step(0.02f, 60);
    EXPECT_EQ(table->getContentOffset(), (Point{0, 40}));

    table->setVerticalFillOrder(TableView::VerticalFillOrder::BottomUp);
    start();
    EXPECT_EQ(table->getContentOffset(), Point());
    EXPECT_EQ(table->cellAtIndex(1)->getPosition(), (Point{0, 30}));
    count = 0;
    start();
    EXPECT_EQ(table->indexAt({10, 10}), -1);
}

TEST_F(TableViewTest, TellsOfTappedRowsButNotOfDraggedOnes) {
    start();
    // A height of 60 in the view is 260 in the content at an offset of -200, and row 1 covers 240
    // to 270.
    stage.tap(50, 60);
    EXPECT_EQ(told.rows, "lit1 dark1 touched1 ");
    told.rows.clear();
    stage.drag({50, 60}, {50, 90}, 3);
    EXPECT_EQ(told.rows, "lit1 dark1 ");
}

TEST_F(TableViewTest, CanBeReloadedDuringATouch) {
    start();
    stage.touch().down(50, 60);
    stage.step(0.02f);
    // Row 1 is lit but no longer exists after the reload: it is told dark, and the lift must not
    // report it as touched.
    count = 1;
    table->reloadData();
    stage.touch().up();
    stage.step(0.02f);
    EXPECT_EQ(told.rows, "lit1 dark1 ");
    EXPECT_NE(table->cellAtIndex(0), nullptr);
}

TEST_F(TableViewTest, CanBeReloadedWhileItBuildsARow) {
    for (const unsigned rows : {4u, 0u}) {
        // Reloads while the outer reload is still at its first row. The outer one must give way,
        // or rows from both would make the count of children wrong.
        whileBuilding = [&] {
            count = rows;
            table->reloadData();
        };
        start();
        EXPECT_EQ(table->getContainer()->getChildrenCount(), rows);
    }
}

TEST_F(TableViewTest, RowsThatAreUsedAgainGoOnMoving) {
    start();
    auto* star = make<Node>();
    table->cellAtIndex(0)->addChild(star);
    star->runAction(make<MoveBy>(1.0f, Point{10, 0}));
    // Puts the cell away and takes it into use again; the action on its child must survive this to
    // finish its 10 pixels within the 1.5 seconds.
    table->reloadData();
    stage.step(0.5f, 3);
    EXPECT_EQ(star->getPositionX(), 10);
}

TEST_F(TableViewTest, RowsFadeWithIt) {
    start();
    table->setOpacity(50);
    EXPECT_EQ(table->cellAtIndex(0)->getDisplayedOpacity(), 50);
}

TEST_F(TableViewTest, LetsItsDialogCloseItselfOnARow) {
    struct Dialog : Node, TableViewDelegate {
        void tableCellHighlight(TableView*, TableCell*) override {
            if (closesOnLanding) close();
        }
        void tableCellTouched(TableView*, TableCell*) override { close(); }
        void close() {
            // The dialog holds the table that is calling it, so it must live until the call
            // returns and go afterwards. The second pass closes it as the finger lands, before the
            // lift.
            const WeakRef<Node> self(this);
            removeFromParent();
            EXPECT_TRUE(self);
        }
        bool closesOnLanding = false;
    };
    for (const bool onLanding : {false, true}) {
        const WeakRef<Dialog> dialog = make<Dialog>();
        dialog->closesOnLanding = onLanding;
        table->removeFromParent();
        table->setDelegate(dialog.get());
        dialog->addChild(table);
        stage.scene()->addChild(dialog.get());
        start();
        stage.tap(50, 60);
        EXPECT_FALSE(dialog);
    }
}

}  // namespace
