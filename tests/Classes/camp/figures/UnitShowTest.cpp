/*
 * Shows a UnitShow by itself and checks that it holds one figure at most, replaces it when the
 * class changes, and lets it cheer for a limited time after a tap.
 */
#include "Classes/camp/figures/UnitShow.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/DataManager.h"
#include "driver/Driver.h"
#include "tests/ScreenTest.h"

class UnitShowTest : public ScreenTest {};

TEST_F(UnitShowTest, ShowsOneFigureWhoCheersOnceWhenTapped) {
    start();
    UnitShow* view = UnitShow::create();
    view->setPosition({370, 190});
    show(view);
    play("tap unit_show");  // nobody is there yet

    view->setClassType(&ClassType::copter_none);
    // Counted with one figure standing. The same number after the next class shows that the old
    // figure was removed.
    const std::size_t onPlate = view->widget("plate")->getChildrenCount();
    view->setClassType(DataManager::SharedManager().getHeroType());
    EXPECT_EQ(view->widget("plate")->getChildrenCount(), onPlate);

    play("tap unit_show; picture cheer");
    EXPECT_EQ(view->getUnit()->getCurState(), CampUnit::kPlay);
    play("wait 3");
    EXPECT_NE(view->getUnit()->getCurState(), CampUnit::kPlay);

    // A null class takes the figure away and leaves the rest of the plate.
    view->setClassType(nullptr);
    EXPECT_EQ(view->widget("plate")->getChildrenCount(), onPlate - 1);
}
