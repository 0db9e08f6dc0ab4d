/*
 * Plays the choice of a hero through the screens while the server refuses requests or loses
 * replies. Scripts given to play() operate the interface, refuse(), drop() and mendServer() steer
 * the server, and sent() shows which requests went out. The point is that a repeated attempt never
 * makes a second hero.
 */
#include "Classes/utils/SceneManager.h"
#include "net/Error.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

class HeroChooseTest : public ScreenTest {};

TEST_F(HeroChooseTest, MakesOneHeroHoweverOftenSomethingFails) {
    start({.player = ""});
    play("tap play; tap start_btn; tap 20,20; lacks nameText; tap Soulblade; tap start_btn");
    // The name with a space is turned down by the client itself, so no request has been sent yet.
    play("tap nameText; type a b; tap 20,20; tap sure; shows str_ERR_322; tap ui_button_confirm");
    EXPECT_TRUE(sent(Requests::kChooseHero).empty());

    refuse(Requests::kChooseHero, Error::BadName);
    // Two backspaces leave "a" of "a b", and "sh" makes it "ash".
    play(
        "tap nameText; key backspace; key backspace; type sh; tap sure; shows [319/322]; tap "
        "ui_button_confirm");
    mendServer();
    // Now the hero is made and just the request after it fails, so the next attempt must go on
    // from there.
    refuse(Requests::kListDrops);
    play("tap sure; shows [310/300]; tap ui_button_confirm; lacks nameText");
    EXPECT_EQ(player().base.name, "ash");

    mendServer();
    play("tap Magister; tap start_btn; wait 2");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kStory);
    // One refused and one accepted request. Tapping another hero afterwards sends no third, and
    // the drops are asked for the hero really made.
    ASSERT_EQ(sent(Requests::kChooseHero).size(), 2U);
    EXPECT_EQ(sent(Requests::kListDrops).back()["herot"], sent(Requests::kChooseHero).back()["t"]);
}

TEST_F(HeroChooseTest, GoesOnWithTheHeroWhoseReplyWasLost) {
    start({.player = ""});
    // The server makes the hero but the client never hears of it. The second tap has to find him
    // instead of asking again.
    drop(Requests::kChooseHero);
    play("tap play; tap start_btn; tap nameText; type ash; key return; tap sure; wait 9; tap ok");
    mendServer();
    play("wait 3; tap sure; wait 3");
    EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kStory);
    EXPECT_EQ(sent(Requests::kChooseHero).size(), 1U);
}

}  // namespace
