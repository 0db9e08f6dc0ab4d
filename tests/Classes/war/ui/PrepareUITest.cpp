/*
 * Drives the screen on which an army is lined up before a fight, and compares the field with the
 * bar of soldiers still to be placed. A test opens a fight with a given reserve, then places units
 * by script or by a finger it controls frame by frame. What placed() and onBar() report must add
 * up to the reserve after every drop, replacement, removal or loaded line-up. Other tests change
 * the reserve in the middle of a drag, store line-ups on a server that may refuse, and try several
 * screen widths.
 */
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "driver/Driver.h"
#include "engine/input/InputQueue.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "net/Requests.h"
#include "tests/Classes/war/ui/FightScreenTest.h"

namespace {

constexpr char kEnemies[] = "[[[10,0,0,1], [20,0,0,3], [30,0,2,2], [40,0,3,4], [600,500]]]";

class PrepareUITest : public FightScreenTest {
protected:
    // The reserve maps the id of a class to the number of its soldiers, so {10, 2} gives two
    // orge_none. It has to be set before the fight opens, since the bar is filled from it.
    void open(const std::map<int, int>& reserve, const Start& how = {}) {
        start(how);
        setReserve(reserve);
        openFight(makeFight(kEnemies));
    }
    // Leaves finger 0 down, so that a test can look at the screen in the middle of a drag. Each
    // press needs a lift before the next gesture, because all three helpers use the same finger.
    void press(const std::string& target) {
        engine::Director::shared().getInput().fingerDown(0, driver().locate(target));
        driver().frames();
    }
    void moveTo(engine::Point point) {
        engine::Director::shared().getInput().fingerMoved(0, point);
        driver().frames();
    }
    void lift(engine::Point point) {
        engine::Director::shared().getInput().fingerUp(0, point);
        settle();
    }
};

TEST_F(PrepareUITest, PlacesMovesReplacesAndTakesBackSingleUnits) {
    open({{10, 2}, {20, 1}});
    play("picture empty; tap enter");
    EXPECT_FALSE(controller().getBattleManager()->getEverFighted()) << "nobody stands on the field";

    play("place pikeman_none at 0,2; place orge_none at 1,2; drag pikeman_none to 200,200");
    // A layout row holds class id, column and row. The reserve had a single pikeman, so the drag
    // from the bar finds nobody to take and the field stays as it was.
    EXPECT_EQ(placed(), (Layout{{10, 1, 2}, {20, 0, 2}})) << "the last pikeman was placed already";
    play("place orge_none at 0,2");
    EXPECT_EQ(placed(), (Layout{{10, 0, 2}, {10, 1, 2}}));
    // The orge takes the cell of the pikeman, who returns to the bar instead of being lost.
    EXPECT_EQ(onBar(ClassType::pikeman_none), 1);
    EXPECT_EQ(onBar(ClassType::orge_none), 0);

    // Columns are counted from the middle outwards and are 61 points wide here: x 418 is column 0,
    // 357 is column 1 and 235 is column 3. The first drag moves one orge to the back, the second
    // takes the other off the field.
    play("drag 418,267 to 235,328; drag 357,267 to 700,20");
    EXPECT_EQ(placed(), (Layout{{10, 3, 4}}));
    EXPECT_EQ(onBar(ClassType::orge_none), 1);

    play("tap delete_layout; tap cancel");
    EXPECT_EQ(placed().size(), 1U);
    play("tap delete_layout; picture clear; tap ok");
    EXPECT_EQ(placed(), Layout());
    EXPECT_EQ(onBar(ClassType::orge_none), 2);
}

TEST_F(PrepareUITest, FillsAColumnFromAboveAndARowFromBeforeIt) {
    open({{20, 4}, {80, 5}}, {.width = 1136});
    press("ents_none");
    moveTo({290, 460});
    // The finger is still down, yet the bar already counts the whole column as taken: 5 - 3 = 2.
    // Moving down into the field leaves one in hand, 5 - 1 = 4, and moving up again restores the
    // three.
    EXPECT_EQ(onBar(ClassType::ents_none), 2) << "three of two rows each fill a column";
    play("picture column");
    moveTo({290, 240});
    EXPECT_EQ(onBar(ClassType::ents_none), 4);
    moveTo({290, 460});
    lift({290, 460});
    EXPECT_EQ(placed(), (Layout{{80, 4, 0}, {80, 4, 2}, {80, 4, 4}}));

    play("place pikeman_none at -1,3");
    // Column -1 lies in front of the field, so the pikemen fill row 3 from column 0 until all four
    // are used. An ents covers two columns and two rows: the one at 4,2 also stands on 3,3, where
    // the last pikeman goes, and so it returns to the bar.
    EXPECT_EQ(placed(), (Layout{{20, 0, 3}, {20, 1, 3}, {20, 2, 3}, {20, 3, 3}, {80, 4, 0}, {80, 4, 4}}));
    EXPECT_EQ(onBar(ClassType::ents_none), 3);

    play("place hero_soulblade_none at 6,6");
    EXPECT_EQ(onBar(ClassType::hero_soulblade_none), 1) << "a hero fills no column";

    press("hero_soulblade_none");
    moveTo({140, 85});
    engine::Director::shared().getTouchDispatcher().cancelAll();
    lift({140, 85});
    // The rows come sorted by class id, so the hero with 530 is the last one. The lift after
    // cancelAll finds no touch to end and must not change the result.
    EXPECT_EQ(placed().back(), (std::vector{530, 6, 0})) << "a touch that is taken away is a drop";
    play("picture wide");
}

TEST_F(PrepareUITest, KeepsTheSoldierInHandWhenTheArmyChangesWhileADragPauses) {
    constexpr int kPauseFrames = 90;
    open({{10, 2}, {20, 1}});
    // The centre of column 0, row 3 for a unit one cell wide, computed by the same helper the game
    // uses, so the test does not depend on the screen size.
    const engine::Point cell{WarHelper::leftGridToScreenCenterX(0, 1, true),
                             WarHelper::bottomGridToScreenCenterY(3, 1)};
    press("pikeman_none");
    moveTo(cell + engine::Point{0, 100});
    driver().frames(kPauseFrames);
    // The reserve changes while a pikeman is held and the finger rests. The new three include the
    // one in hand, so two must be left after the drop; a bar rebuilt carelessly would lose or
    // double him.
    setReserve({{10, 2}, {20, 3}, {30, 1}});
    driver().frames(kPauseFrames);
    moveTo(cell);
    lift(cell);
    EXPECT_EQ(placed().size(), 1U);
    EXPECT_EQ(onBar(ClassType::pikeman_none), 2);
}

TEST_F(PrepareUITest, TakesBackWhoeverIsDroppedInTheBin) {
    // The width changes where the field and the bin lie, so the way from one to the other is tried
    // on a narrow, a medium and a wide screen.
    for (const int width : {960, 1280, 1422}) {
        open({{20, 6}}, {.width = width});
        play("place pikeman_none at 0,3");
        const engine::Point cell{WarHelper::leftGridToScreenCenterX(0, 1, true),
                                 WarHelper::bottomGridToScreenCenterY(3, 1)};
        driver().drag(cell, driver().locate("delete_layout"));
        settle();
        EXPECT_EQ(placed(), Layout()) << width;
        EXPECT_EQ(onBar(ClassType::pikeman_none), 6) << width;
    }
}

TEST_F(PrepareUITest, FillsTheLowestRowRightAboveTheBin) {
    open({{20, 1}}, {.width = 1422});
    play("place pikeman_none at 1,0");
    EXPECT_EQ(placed(), (Layout{{20, 1, 0}}));
}

TEST_F(PrepareUITest, TurnsThePagesOfTheBarAndSlidesThePanelAway) {
    open({{10, 1}, {20, 1}, {30, 1}, {40, 1}, {60, 1}, {90, 12}}, {.width = 1024, .height = 768});
    // Five kinds of soldier and a sixth do not fit on one page: viking_none appears only after the
    // bar is turned, and orge_none is gone until it is turned back.
    play("lacks viking_none; picture tablet; tap switch_layout; shows viking_none; lacks orge_none");
    play("tap switch_layout; shows orge_none; tap switch; lacks ui_layout_savebtn; picture away");
    play("tap switch; shows ui_layout_savebtn");
}

TEST_F(PrepareUITest, PutsSoldiersWhoArriveMeanwhileOnTheBar) {
    open({{10, 1}, {20, 2}});
    play("place orge_none at 6,0");
    press("pikeman_none");
    setReserve({{10, 1}, {20, 5}, {30, 2}});
    play("lacks hackbuteer_none");  // not under his finger
    lift(driver().locate("pikeman_none"));
    EXPECT_EQ(onBar(ClassType::orge_none), 0);
    EXPECT_EQ(onBar(ClassType::pikeman_none), 5);
    play("shows orge_none; place hackbuteer_none at 3,3");
    EXPECT_EQ(placed(), (Layout{{10, 6, 0}, {30, 3, 3}}));

    // A soldier who has been placed cannot be taken from the bar, and is not given twice.
    setReserve({{20, 5}, {30, 2}});
    setReserve({{10, 1}, {20, 4}, {30, 2}});
    settle();
    EXPECT_EQ(onBar(ClassType::orge_none), 0);
    EXPECT_EQ(onBar(ClassType::pikeman_none), 4);
}

TEST_F(PrepareUITest, TakesOfAStoredFormationWhatIsThereAndHasRoom) {
    open({{20, 2}, {80, 2}});
    // Rows are taken in order, and a bad one is skipped without stopping the rest. Dropped are the
    // empty and the short row, the unknown class 4711, the orge missing from the reserve, and the
    // cells 7,0 and 0,6 outside the field. The ents at 0,0 would need a column in front of the
    // first. The one at 1,0 fits and covers 0,1, so the pikeman there is refused, and the last row
    // finds both pikemen used.
    controller().resetLayout({{},
                              {600},
                              {4711, 0, 0},
                              {10, 5, 5},
                              {20, 7, 0},
                              {20, 0, 6},
                              {80, 0, 0},
                              {80, 1, 0},
                              {20, 0, 1},
                              {20, 2, 1},
                              {20, 2, 2},
                              {20, 2, 3}});
    EXPECT_EQ(placed(), (Layout{{20, 2, 1}, {20, 2, 2}, {80, 1, 0}}));
    EXPECT_EQ(onBar(ClassType::ents_none), 1);
}

TEST_F(PrepareUITest, SavesALineupOnlyWhenTheServerHasItAndPutsItBack) {
    open({{20, 3}});
    play("place pikeman_none at 1,4; tap save_layout; picture list");
    // The refused save must leave no trace in the list, so the name Lost may not appear after the
    // server has said no.
    refuse(Requests::kSaveFormation);
    play("tap str_click_to_saved_lineup#1; type Lost; picture naming; key return; tap ok; lacks Lost");
    mendServer();

    play("tap str_click_to_saved_lineup#1; key return; shows item2");
    play("tap str_click_to_saved_lineup#1; type Abcdefghijklmnopqrstuvw; key return");
    // The refused request counts as well: one failure and two successes. The #1 picks the second
    // empty slot, counted from zero; once slot 1 is filled, the same words reach slot 2.
    EXPECT_EQ(sent(Requests::kSaveFormation).size(), 3U);
    EXPECT_EQ(player().layouts.slots.at(1).rows, (Layout{{20, 1, 4}}));
    // The typed name has 23 letters and is cut after 20.
    EXPECT_EQ(player().layouts.slots.at(2).name, "Abcdefghijklmnopqrst");

    play("tap closeBtn; place pikeman_none at 0,0; tap read_layout; tap item2; picture read");
    // Loading replaces the whole field: the pikeman at 0,0 goes back to the bar, which then holds
    // 3 - 1 = 2.
    EXPECT_EQ(placed(), (Layout{{20, 1, 4}}));
    EXPECT_EQ(onBar(ClassType::pikeman_none), 2);
}

TEST_F(PrepareUITest, SpeaksChinese) {
    open({{10, 6}, {30, 9}}, {.language = "cn"});
    play("deploy; tap read_layout; picture cn; tap str_empty#1");
    EXPECT_EQ(placed(), Layout()) << "an empty line-up clears the field";
}

}  // namespace
