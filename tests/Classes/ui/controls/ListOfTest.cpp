/*
 * Tests a typed list through a dialog that owns it and passes tapped numbers on to the fixture.
 * The tiles record what the list tells them, so number, mark and pressed state can be read from
 * the visible ones. As the data are the numbers from 0 on, an item's value equals its index until
 * a test puts in other data.
 */
#include "Classes/ui/controls/ListOf.h"
#include "tests/Classes/ui/PanelTest.h"

#include <numeric>

namespace {

using testing::ElementsAre;

struct Tile : engine::Node {
    bool init(float side) {
        setContentSize({side, side});
        return true;
    }
    void setData(int shown) { number = shown; }
    void setSelected(bool on) { selected = on; }
    void setPressed(bool on) { pressed = on; }

    int number = -1;
    bool selected = false;
    bool pressed = false;
};

/// Has two columns and three rows of 100 x 100 in view, which show the numbers from 0 on.
struct Dialog : engine::Node {
    bool init() {
        setContentSize({200, 300});
        list = ListOf<Tile, int>::addTo(this, {.cell = {100, 100}, .columns = 2, .reused = true}, 100.0f);
        list->setOnTap({this, &Dialog::tapped});
        // 41 items fill 20 rows and half of another, which leaves an empty place beside number 40.
        list->setData(numbers(41));
        return true;
    }
    static std::vector<int> numbers(std::size_t count) {
        std::vector<int> all(count);
        std::iota(all.begin(), all.end(), 0);
        return all;
    }
    // When closing, the list is emptied and the dialog removed before number and taps are read.
    // The list must therefore keep both the tapped item and the dialog alive until this returns.
    void tapped(const int& number) {
        if (closes) {
            list->setData({});
            removeFromParent();
        }
        taps->push_back(number);
    }

    ListOf<Tile, int>* list = nullptr;
    std::vector<int>* taps = nullptr;
    bool closes = false;
};

class ListOfTest : public PanelTest {
protected:
    ListOfTest() { dialog->taps = &taps; }
    // Sees only tiles in view, so a marked item that is scrolled away is not in the result.
    std::vector<int> marked() {
        std::vector<int> numbers;
        for (const Tile* tile : seen<Tile>(&list)) {
            if (tile->selected) numbers.push_back(tile->number);
        }
        return numbers;
    }

    std::vector<int> taps;
    Dialog* dialog = show(engine::make<Dialog>());
    ListOf<Tile, int>& list = *dialog->list;
};

TEST_F(ListOfTest, TellsOfTapsOnItemsButNotOfDragsOrEmptyPlaces) {
    stage.tap(150, 150);
    stage.drag({20, 150}, {90, 150});
    // Brings the last row to the bottom: 50,50 hits number 40 and 150,50 the empty place. In view
    // are 36 to 40, five tiles.
    list.goToIndex(40);
    stage.tap(50, 50);
    stage.tap(150, 50);
    EXPECT_THAT(taps, ElementsAre(3, 40));
    EXPECT_EQ(seen<Tile>(&list).size(), 5u);
}

TEST_F(ListOfTest, TellsAnItemForHowLongAFingerIsOnIt) {
    for (const bool isCancelled : {false, true}) {
        stage.touch().down(150, 150);
        stage.stepFrames();
        EXPECT_TRUE(list.viewAt(3)->pressed);
        // Turning touches off takes the place of lifting the finger, which must release the tile
        // without counting as a tap. The cast makes both branches void, as the conditional
        // operator requires.
        isCancelled ? list.setTouchEnabled(false) : static_cast<void>(stage.touch().up());
        stage.stepFrames();
        EXPECT_FALSE(list.viewAt(3)->pressed);
    }
    EXPECT_THAT(taps, ElementsAre(3));
}

TEST_F(ListOfTest, KeepsTheMarkOnTheItemWhileCellsAreReused) {
    stage.tap(50, 250);
    stage.tap(150, 250);
    EXPECT_THAT(marked(), ElementsAre(1));
    // The reused tiles now show other numbers and must drop the mark, which belongs to the item
    // and not to the tile.
    list.goToIndex(20);
    EXPECT_THAT(marked(), ElementsAre());
    list.goToIndex(0);
    EXPECT_THAT(marked(), ElementsAre(1));
}

TEST_F(ListOfTest, KeepsPlaceAndSelectionForNewsButNotForOtherData) {
    list.goToIndex(20);
    list.setSelectedIndex(22);
    // With 30 items index 22 still exists and stays selected; with 22 the last index is 21, so the
    // selection goes. setData clears it even though index 0 remains, and returns to the start.
    list.updateData(Dialog::numbers(30));
    EXPECT_THAT(marked(), ElementsAre(22));
    list.updateData(Dialog::numbers(22));
    EXPECT_FALSE(list.getSelected());

    list.setSelectedIndex(0);
    list.setData(Dialog::numbers(30));
    EXPECT_FALSE(list.getSelected());
    EXPECT_TRUE(list.viewAt(0));
}

TEST_F(ListOfTest, DropsATapWhenTheDataChangeUnderTheFinger) {
    stage.touch().down(50, 250);
    stage.stepFrames();
    // The finger went down on 0, and 7 is in that place when it is lifted; neither may be
    // reported.
    list.updateData({7, 8, 9});
    stage.touch().up();
    stage.stepFrames();
    EXPECT_THAT(taps, ElementsAre());
}

TEST_F(ListOfTest, LetsATapEmptyTheListAndCloseTheDialog) {
    stage.stepFrames();  // only the scene holds the dialog from here on
    dialog->closes = true;
    stage.tap(150, 250);
    // The numbers are kept by the fixture, so they can be read after the dialog has gone.
    EXPECT_THAT(taps, ElementsAre(1));
}

}  // namespace
