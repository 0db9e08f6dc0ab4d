/*
 * Checks when queued news, toasts and the level dialog may appear over whatever else is on the
 * screen. The tests start on an empty scene, or call ScreenTest::start() where they need the camp,
 * and then play steps in which shows and lacks are the assertions. News goes through the one
 * shared herald, while a new level is set on the player's record and has to reach the screen from
 * there.
 */
#include "Classes/ui/CommonDialog.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/ToastBox.h"
#include "driver/Driver.h"
#include "server/Player.h"
#include "server/rules/Purse.h"
#include "tests/Classes/ui/OnEmptyScene.h"

namespace {

class HeraldTest : public OnEmptyScene {
protected:
    Herald& herald = Herald::instance();
};

TEST_F(HeraldTest, NewsComesOneByOneWhenNothingCoversIt) {
    start();
    MyMessageBox::showMessage("", "Well?");
    herald.tell("First");
    herald.tell("Second");
    play(
        "wait 1; lacks First; tap ok; shows First; lacks Second; wait 4; shows Second; wait 5; lacks Second");
}

TEST_F(HeraldTest, NewsThatWasCutOffIsToldAgain) {
    start();
    herald.tell("Recruits");
    play("shows Recruits");
    MyMessageBox::showMessage("", "Well?");
    play("wait 3; lacks Recruits; tap ok; shows Recruits");
    ToastBox::show("Locked");
    play("lacks Recruits; wait 4; shows Recruits");

    engine::Director::shared().replace(engine::make<engine::Scene>());
    play("wait 0.5; shows Recruits; wait 6; lacks Recruits");
}

TEST_F(HeraldTest, AToastStaysInFrontOfADialogThatOpensLater) {
    start();
    ToastBox::show("Done");
    // The dialog is opened second, yet the toast has to be drawn after it, that is, in front of
    // it.
    const engine::Ref<CommonDialog> dialog = openDialog<CommonDialog>();
    driver().frames();
    EXPECT_TRUE(Notice::getCurrent()->isDrawnAfter(*dialog));
}

TEST_F(HeraldTest, AToastWaitsUntilThePlayerHasLeftTheResultOfAFight) {
    ScreenTest::start();
    play("tap hud_arena; tap str_challenge_player#1; deploy; tap enter");
    herald.tell("Barracks", 20);
    herald.tell("Recruits", 600);
    play("wait 11; shows Barracks; tap ui_closebtn; tap ok; fight; shows str_war_defeat");
    play("lacks Barracks; wait 5; lacks Recruits; tap close; shows Recruits");
}

TEST_F(HeraldTest, ALevelFromElsewhereWaitsUntilThePlayerHasTyped) {
    ScreenTest::start();
    play("tap avartUI; tap signature; type Onw");
    // The level rises in the middle of a word: Onw is typed before it and ard after it, so a
    // dialog that took the keys would spoil the motto Onward.
    changePlayer([](Player& player) {
        ++player.base.level;
        player.base.exp = expOfLevel(player.base.level);
    });
    play("wait 1; type ard; lacks title_label; key return; wait 1; shows title_label");
    EXPECT_TRUE(player().base.motto.ends_with("Onward"));
}

TEST_F(HeraldTest, ALevelDoesNotWaitForALessonThatThePlayerHasDeclined) {
    ScreenTest::start({.player = "120"});
    changePlayer([](Player& player) { player.finance.coin = 100'000; });
    play("follow; follow; shows do not fit; tap cancel; tap closeBtn");
    changePlayer([](Player& player) { ++player.base.level; });
    play("shows title_label");
}

TEST_F(HeraldTest, ALevelWonOnAMapIsReadBeforeTheSpoils) {
    ScreenTest::start();
    // One point short of the next level, so the smallest gain from the fight is enough to reach
    // it.
    changePlayer([](Player& player) { player.base.exp = expOfLevel(player.base.level + 1) - 1; });
    play(
        "map 0; wait 1; tap 480,100; wait 1; visit creep; tap str_tofight; wait 4; deploy; fight; shows "
        "title_label; tap ui_button_confirm; lacks title_label; tap box1");
}

}  // namespace
