/*
 * Plays the screen on which a player places his guard, and checks when a changed guard reaches the
 * server: ten seconds after a change, on leaving, or later, once the line is back. The saving
 * tests open the scene with a known reserve, drive it with text steps and look in the server's
 * copy of the player for rows of class id, column and row. Faults set between the steps hold until
 * mendServer(), so the place of that call decides which save can arrive. The last tests play
 * lessons and a warning on the same screen.
 */
#include "Classes/war/ui/RenderArmy.h"
#include "driver/PreparedLogin.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"
#include "tests/Classes/war/ui/FightScreenTest.h"

#include <gmock/gmock.h>

namespace {

using testing::Contains;

class SetLayoutControllerTest : public FightScreenTest {
protected:
    // The reserve is set before the scene is entered, so the bar starts with three of class 10,
    // which the steps call orge_none.
    void open() {
        start();
        setReserve({{10, 3}});
        play("scene set_layout");
    }
};

TEST_F(SetLayoutControllerTest, SavesTenSecondsAfterTheFirstChangeAndOnLeaving) {
    open();
    EXPECT_EQ(onBar(ClassType::hero_soulblade_none), 0) << "he is on guard";
    play("picture guard; lacks ui_button_confirm; place orge_none at 6,0; wait 5; place orge_none at 6,1");
    EXPECT_TRUE(sent(Requests::kSetGuard).empty());
    // Ten seconds have now passed since the first change but only five since the second. A timer
    // that began anew with every change would still be silent here.
    play("wait 5");
    EXPECT_EQ(sent(Requests::kSetGuard).size(), 1U);
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 1}));
    // Three in the reserve less the two that were placed.
    EXPECT_EQ(onBar(ClassType::orge_none), 1) << "saving takes nobody from the bar";

    // No ten seconds pass here, so it is the leaving that saves.
    play("place orge_none at 6,5; tap ui_closebtn");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 5}));

    play("scene set_layout");
    EXPECT_THAT(placed(), Contains(std::vector{10, 6, 5}));
    play("tap ui_closebtn");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    // One save came from the timer and one from leaving; leaving an unchanged guard adds no third.
    EXPECT_EQ(sent(Requests::kSetGuard).size(), 2U) << "nothing was changed";
}

TEST_F(SetLayoutControllerTest, SavesAlsoBehindAnOpenPage) {
    open();
    play("place orge_none at 6,0; tap ui_button_totem; wait 10");
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 0}));
}

TEST_F(SetLayoutControllerTest, RepeatsARefusedSaveAndLocksNobodyIn) {
    open();
    refuse(Requests::kSetGuard);
    // The later steps place another unit without opening the scene again, so this refused close
    // has to leave the player where he is, with an army that is not paused.
    play("place orge_none at 6,0; tap ui_closebtn; tap ok");
    EXPECT_NE(controller().getRenderArmy()->getPhase(), RenderArmy::kPaused);
    mendServer();
    // Nothing is changed after the server is mended, so the guard can only get there by a repeated
    // save.
    play("wait 10");
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 0}));

    refuse(Requests::kSetGuard);
    // The refusal still holds, yet this time the close button leads to the camp.
    play("place orge_none at 6,1; tap ui_closebtn");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

TEST_F(SetLayoutControllerTest, SavesWhatWasChangedWithoutALineOnceThatIsBack) {
    open();
    // Nothing arrives, and nothing comes back.
    refuse(0);
    // Both faults are needed: a command whose reply is merely dropped is still carried out, and
    // the guard would be saved at once.
    drop(0);
    play("place orge_none at 6,0; wait 60; lacks ui_button_confirm");
    play("tap ui_closebtn; wait 7; tap ok; tap ui_closebtn; wait 8");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    mendServer();
    // The scene is closed by now, so the waiting guard has to be sent from the camp.
    play("wait 10");
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 0}));
}

TEST_F(SetLayoutControllerTest, NeverPutsAnOlderGuardInPlaceOfANewerOne) {
    open();
    refuse(0);
    drop(0);
    // Leaves the older guard, with the unit at 6,0, unsaved behind the player.
    play("place orge_none at 6,0; tap ui_closebtn; wait 7; tap ok; tap ui_closebtn; wait 12");
    play("scene set_layout; place orge_none at 6,3; wait 6");
    mendServer();
    delay(0, 1.5);  // the line comes back while the newer one is on its way
    // Six of the ten seconds are over, so the newer save falls due early in this wait, while
    // replies are still 1.5 seconds late. If the older guard were written last, the unit at 6,3
    // would be missing.
    play("wait 15; tap ui_closebtn");
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 3}));
}

TEST_F(SetLayoutControllerTest, SavesTheNewestChangeOfAPlayerWhoGoesToTheTitleWithoutALine) {
    open();
    refuse(0);
    drop(0);
    play("place orge_none at 6,0; tap ui_closebtn; wait 7; tap ok; tap ui_closebtn; wait 12");
    // Two unsaved guards exist when the player goes to the title; after the next login the one
    // with 6,3 has to win.
    play("scene set_layout; place orge_none at 6,3; wait 12; key back; tap ok; wait 3");
    mendServer();
    play("tap play; wait 10");
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 3}));
}

TEST_F(SetLayoutControllerTest, KeepsAGuardForItsOwnerWhileAnotherPlaysOnTheDevice) {
    open();
    refuse(0);
    drop(0);
    play("place orge_none at 6,0; tap ui_closebtn; wait 7; tap ok; tap ui_closebtn; wait 12");
    play("key back; tap ok; wait 3");
    mendServer();
    logIn(driver(), preparePlayer(server(), "veteran:magister"));
    // The reserve that open() set belongs to the first player, so the second needs his own.
    setReserve({{10, 3}});
    play("scene set_layout; place orge_none at 6,3; tap ui_closebtn");
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 3}));

    play("key back; tap ok; wait 3");
    // Only now is the owner of the first guard back, and his unit has to appear at 6,0, untouched
    // by the 6,3 of the other player.
    logIn(driver(), preparePlayer(server(), "veteran"));
    play("wait 10");
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 0}));
}

TEST_F(SetLayoutControllerTest, LeavesALessonTheButtonThatItNeedsOnceMore) {
    start({.player = "330"});
    drop(Requests::kSetTotem);
    // Follows the lesson until it has sent the command itself. The reply is dropped, so the lesson
    // cannot learn that it was carried out.
    while (sent(Requests::kSetTotem).empty())
        play("follow");
    mendServer();
    play("wait 20; follow; picture set");
    // The unanswered request and its repetition, for which the button had to be there again.
    EXPECT_EQ(sent(Requests::kSetTotem).size(), 2U);
    play("follow; wait 1");
}

TEST_F(SetLayoutControllerTest, KeepsAChangeThatIsMadeWhileASaveIsOnItsWay) {
    open();
    delay(Requests::kSetGuard, 3);
    // The save leaves after ten seconds and its reply takes three more. The unit at 6,1 is placed
    // in between, so that reply must not mark it as saved; closing then has to send it.
    play("place orge_none at 6,0; wait 10; place orge_none at 6,1; wait 3");
    mendServer();
    play("tap ui_closebtn");
    EXPECT_THAT(player().army.guard, Contains(std::vector{10, 6, 1}));
}

TEST_F(SetLayoutControllerTest, TeachesToPutTheHeroOnGuard) {
    start({.player = "pvp"});
    play("scene set_layout");
    // The lesson's first steps, which lead here through the gate, are tapped away.
    for (int taps = 0; taps < 20 && !Tutorial::isDragShown(); ++taps) {
        Tutorial::resume();
        settle();
        if (!Tutorial::isDragShown()) play("tap 700,300");
    }
    play("picture lesson; follow set_defence");
    EXPECT_EQ(onBar(ClassType::hero_soulblade_none), 0);
    play("wait 11");
    EXPECT_THAT(player().army.guard, Contains(Contains(ClassType::hero_soulblade_none.id)));
}

TEST_F(SetLayoutControllerTest, WarnsOfAWeakGuard) {
    start({.language = "cn", .width = 1136});
    // Changed at the server and fetched before the scene opens, so the warning is there from the
    // start.
    changePlayer([](Player& player) { player.army.isGuardWeak = true; });
    play("scene set_layout; wait 3; shows str_guide_guardweak_1_lady; picture weak");
}

}  // namespace
