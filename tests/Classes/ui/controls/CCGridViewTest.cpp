/*
 * Exercises the grid view with a class that is grid, data source and delegate at once, so one
 * object decides the cells, hears the touches and counts what is made. Tests change its public
 * fields, reload where the layout depends on them, and then measure cell places or drive fingers
 * over the stage. Rows count from the top while y grows upwards, so with 100 per row the first row
 * in view has y 200 and the third y 0.
 */
#include "Classes/ui/controls/CCGridView.h"
#include "engine/testing/TestStage.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

/// 400 x 300, with rows 100 high and cells of 80 x 80 whose content is tagged with its index.
class Grid : public CCGridView, public CCGridViewDataSource, public CCGridViewDelegate {
public:
    // The delegate is set before the first reload, so that it is known by the time cells are
    // filled.
    bool init() {
        CCGridView::init(this, {400, 300});
        setDelegate(this);
        reloadData();
        return true;
    }
    unsigned numberOfRowsInGridView() override { return rows; }
    unsigned numberOfColumnsInGridView() override { return columns; }
    engine::Size rowSizeForGridView(CCGridView*) override { return {400, 100}; }
    // Counts creations only; a reused cell passes through updateGridViewCellAtIndex alone, which
    // gives it its new tag.
    engine::Node* createCellView(unsigned, unsigned) override {
        ++made;
        auto* content = engine::make<engine::Node>();
        content->setAnchorPoint({0.5f, 1});
        content->setContentSize({80, 80});
        return content;
    }
    void updateGridViewCellAtIndex(CCGridView*, CCGridViewCell* cell, unsigned index) override {
        cell->getContent()->setTag(static_cast<int>(index));
    }
    bool gridViewCellTouchBegan(CCGridView*, CCGridViewCell*, engine::Touch*, engine::Event*,
                                int index) override {
        heard.push_back("began " + std::to_string(index));
        return accepts;
    }
    void gridViewCellTouchEnded(CCGridView*, CCGridViewCell*, engine::Touch*, engine::Event*,
                                int index) override {
        heard.push_back("ended " + std::to_string(index));
    }
    bool gridViewMoveEnabled(CCGridViewCell*) override { return moves; }

    /// Where the content of a cell is on the screen.
    engine::Point cornerOf(unsigned index) {
        // Converts the content's own origin, its lower left corner, so the unusual anchor doesn't
        // enter into the result.
        return gridCellAtIndex(index)->getContent()->convertToWorldSpace({});
    }

    unsigned rows = 50;
    unsigned columns = 4;
    int made = 0;
    bool accepts = true;
    bool moves = true;
    std::vector<std::string> heard;
};

class CCGridViewTest : public testing::Test {
protected:
    CCGridViewTest() { stage.scene()->addChild(&grid); }

    engine::TestStage stage;
    Grid& grid = *engine::make<Grid>();
};

TEST_F(CCGridViewTest, SpreadsCellsOverTheRow) {
    // With margins each of four cells gets 400 / 4 = 100 and sits in its middle, 10 from the left.
    // Without them the free 400 - 320 = 80 is split into three gaps of 26.67, so the second cell
    // starts at 106.67. A single cell has no gap to split and must land at 160 or 0.
    const struct {
        bool margin;
        std::vector<float> places;
    } cases[] = {
        {true, {10, 110, 210, 310}}, {false, {0, 106.67f, 213.33f, 320}}, {true, {160}}, {false, {0}}};
    for (const auto& [margin, places] : cases) {
        grid.columns = static_cast<unsigned>(places.size());
        grid.setLeftMarginEnable(margin);
        grid.reloadData();
        for (unsigned column = 0; column < grid.columns; ++column)
            EXPECT_NEAR(grid.cornerOf(column).x, places[column], 0.01);
    }
}

TEST_F(CCGridViewTest, FillsReusedCellsWithTheirNewIndex) {
    grid.setIsReusedCell(true);
    // Goes through all 50 x 4 cells. Three rows of four fit the view, so 12 cells have to be
    // enough for the whole way, and the cell of index 0 has been given to another index by the
    // end.
    for (unsigned index = 0; index < 200; ++index) {
        grid.goToIndex(static_cast<int>(index));
        ASSERT_EQ(grid.gridCellAtIndex(index)->getContent()->getTag(), static_cast<int>(index));
    }
    EXPECT_EQ(grid.made, 12);
    EXPECT_FALSE(grid.gridCellAtIndex(0));
}

TEST_F(CCGridViewTest, GoesToARowButNotBeyondItsEnd) {
    // Index 9 is in row 9 / 4 = 2, which comes to the top of the view. An index past the end stops
    // with the last row at the bottom and leaves no empty space under it.
    grid.goToIndex(9);
    EXPECT_EQ(grid.cornerOf(9).y, 200);
    grid.goToIndex(1000);
    EXPECT_EQ(grid.cornerOf(199).y, 0);

    grid.setDirection(Grid::Direction::Horizontal);
    grid.reloadData();
    grid.goToIndex(9);
    EXPECT_EQ(grid.cornerOf(8).x, 10);
}

TEST_F(CCGridViewTest, KeepsItsPlaceWhenReloadedInPlace) {
    grid.goToIndex(40);
    // Index 40 is in row 10, which still exists among 30 rows, so it stays at the top. Two rows
    // are lower than the view, and then the first row goes to the top.
    grid.rows = 30;
    grid.reloadInPlace();
    EXPECT_EQ(grid.cornerOf(40).y, 200);
    grid.rows = 2;
    grid.reloadInPlace();
    EXPECT_EQ(grid.cornerOf(0).y, 200);
}

TEST_F(CCGridViewTest, LeavesEachRowInItsCellsWhenReloadedInPlace) {
    grid.setIsReusedCell(true);
    for (const unsigned first : {0U, 40U}) {
        grid.goToIndex(static_cast<int>(first));
        // Compares the cell objects themselves: reloading in place must refill each cell for the
        // index it already had, not deal the cells out anew.
        const CCGridViewCell* cell = grid.gridCellAtIndex(first);
        grid.reloadInPlace();
        EXPECT_EQ(grid.gridCellAtIndex(first), cell);
    }
}

TEST_F(CCGridViewTest, TellsOfFingersOnCellsThatTheDelegateAccepts) {
    // The point 150,140 is in the second row and second column, index 4 + 1 = 5. A refused touch
    // is heard as "began 0" with no "ended", and with scrolling off the cell isn't even asked.
    stage.tap(150, 140);
    stage.tap(100, 140);  // between two
    grid.accepts = false;
    stage.tap(50, 240);
    grid.setScrollEnabled(false);
    stage.tap(150, 140);
    EXPECT_THAT(grid.heard, ElementsAre("began 5", "ended 5", "began 0"));
}

TEST_F(CCGridViewTest, StaysStillWhileACellIsDraggedButScrollsFromAGap) {
    grid.moves = false;
    // Starts on a cell that forbids moving, so row 1 stays at y 100. The same drag from the gap at
    // x 100 meets no cell and scrolls.
    stage.drag({150, 40}, {150, 140});
    EXPECT_EQ(grid.cornerOf(4).y, 100);
    const float offset = grid.getContentOffset().y;
    stage.drag({100, 40}, {100, 140});
    EXPECT_GT(grid.getContentOffset().y, offset);
}

TEST_F(CCGridViewTest, PressesNoCellWithASecondFinger) {
    // The first finger rests in a gap, so it presses no cell, but it still keeps the second finger
    // from pressing index 5.
    stage.touch(0).down(100, 140);  // between two
    stage.stepFrames();
    stage.touch(1).down(150, 140);
    stage.stepFrames();
    stage.touch(0).up();
    stage.touch(1).up();
    stage.stepFrames();
    EXPECT_THAT(grid.heard, ElementsAre());
}

}  // namespace
