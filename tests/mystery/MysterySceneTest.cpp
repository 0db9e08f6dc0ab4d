/*
 * Plays the mystery land: its nodes and treasure boxes, the reset, the buying of chances and the
 * end of the tutorial. The tests write a MysteryProgress into the player on the server and then
 * enter the scene or let an open one catch up. After that they tap through it and compare what is
 * shown with the client's data and the requests sent. Several steps are refused first and repeated
 * after mendServer(), to show that a failure leaves the scene usable.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/SceneManager.h"
#include "driver/Driver.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

class MysterySceneTest : public ScreenTest {
protected:
    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }
    // The progress is replaced as a whole: members a test does not name get their defaults. It has
    // to be set before the scene opens.
    void enterWith(const MysteryProgress& progress) {
        changePlayer([&](Player& player) { player.hero.mystery = progress; });
        play("scene mystery");
    }
};

TEST_F(MysterySceneTest, OnlyTheNextTreasureOpensAndTheLandMovesOn) {
    start();
    // With 0 to 4 passed the second box is next. The first box and node 3 lie behind the player,
    // and node 4 is still closed.
    enterWith({.passed = {0, 1, 2, 3, 4}, .restarts = 1, .treasure = {{ClassType::ruby.id, 3}}});
    play("picture land; tap mystery_treasure_box1_open; lacks str_mystery_claim");
    play(
        "tap mystery_fight_node3; shows Round 3; shows str_mystery_challenge_done; picture won; tap "
        "closeBtn");
    play("tap mystery_fight_node3; tap closeBtn; tap mystery_fight_node4; lacks str_enemy_lineup");
    // Node 3 was opened twice but described by the server once, so the scene keeps the answer.
    // Node 4 did not ask at all.
    EXPECT_EQ(sent(Requests::kDescribeNode).size(), 1U);

    const int rubies = DataManager::SharedManager().getRuby();
    // The refused claim must leave the box as it was, for the same button is tapped again below
    // and brings the 3 rubies.
    refuse(Requests::kClaimTreasure);
    play("tap mystery_treasure_box2_closed; picture treasure; tap str_mystery_claim; tap ui_button_confirm");
    mendServer();
    play("tap str_mystery_claim; shows X 3; wait 1; shows mystery_treasure_box2_open");
    EXPECT_EQ(DataManager::SharedManager().getRuby(), rubies + 3);
    // After the claim the land has moved so that the next fight stands in the middle.
    EXPECT_NEAR(rectOf("mystery_fight_node4").midX(), 480, 1);

    // A drag that begins on a node moves the land and must not count as a tap on the node.
    play("drag mystery_fight_node4 to 300,220; lacks str_enemy_lineup");
    refuse(Requests::kRestartMystery);
    play("tap str_mystery_reset; tap ui_button_confirm; shows [701/300]; tap ui_button_confirm");
    // The refused reset has changed nothing: the land still shows node 4 and has not gone back to
    // the start.
    play("shows mystery_fight_node4; lacks mystery_fight_node1");
    mendServer();
    play("tap str_mystery_reset; tap ui_button_confirm; wait 1; shows mystery_fight_node1");
    // The one restart has been used up by now, so the button does not even ask.
    play("lacks mystery_treasure_box1_open; tap str_mystery_reset; lacks str_mystery_reset_tip");
    play("tap str_mystery_rule; picture rules; tap closeBtn; tap ui_backcamp");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

TEST_F(MysterySceneTest, SellsNewChancesBeforeTheNextFight) {
    start({.language = "cn", .width = 1136});
    // With 10 zeus the player is told that he cannot pay, with 11 below he gets the offer.
    changePlayer([](Player& player) { player.finance.zeus = 10; });
    enterWith({.failures = 5});
    // The chances are five less the failures: 5 failures leave 0 here, and 2 failures leave 3 in
    // the next test.
    EXPECT_EQ(textOf("chance_count"), "0");
    play("tap mystery_fight_node1; shows str_ERR_314; picture land_cn");

    changePlayer([](Player& player) { player.finance.zeus = 11; });
    refuse(Requests::kBuyMysteryFights);
    play("tap mystery_fight_node1; tap ui_button_confirm; shows [707/300]; tap ui_button_confirm");
    // The purchase was refused, so no chance may have been added.
    EXPECT_EQ(textOf("chance_count"), "0");
    mendServer();
    play("tap mystery_fight_node1; shows str_reset_more_chances; tap ui_button_confirm");
    EXPECT_EQ(textOf("chance_count"), "5");
    play("tap str_mystery_rule; picture rules_cn; tap closeBtn");

    // Without its description the node does not open at all. When only the enemy is refused,
    // further down, the window stays and its button can be tapped again.
    refuse(Requests::kDescribeNode);
    play("tap mystery_fight_node1; shows [703/300]; tap ui_button_confirm; lacks challenge_btn");
    mendServer();
    refuse(Requests::kShowMysteryEnemy);
    play("tap mystery_fight_node1; picture enemy_cn; tap challenge_btn; tap ui_button_confirm");
    mendServer();
    play("tap challenge_btn");
    EXPECT_EQ(scene(), SceneManager::kFight);
}

TEST_F(MysterySceneTest, FollowsAWayThatWasGoneElsewhere) {
    start();
    enterWith({.passed = {0, 1, 2}, .treasure = {{ClassType::ruby.id, 3}}});
    play("tap mystery_treasure_box1_closed; shows str_mystery_claim");
    // The progress moves on at the server while the claim window is open. The scene has to close
    // the window, since the box is no longer next, and to open node 3.
    changePlayer([](Player& player) { player.hero.mystery = {.passed = {0, 1, 2, 3}}; });
    play("lacks str_mystery_claim; tap mystery_fight_node3; shows str_tofight; tap closeBtn");
    ASSERT_EQ(sent(Requests::kDescribeNode).size(), 1U);

    // With nothing passed the land starts anew: the first box is closed again and node 1 is the
    // next fight.
    changePlayer([](Player& player) { player.hero.mystery = {.failures = 2}; });
    EXPECT_EQ(textOf("chance_count"), "3");
    play("wait 1; lacks mystery_treasure_box1_open; tap mystery_fight_node1; shows str_tofight");
    // Node 1 needs a description of its own, which makes the second request.
    EXPECT_EQ(sent(Requests::kDescribeNode).size(), 2U);
}

TEST_F(MysterySceneTest, TheTutorialEndsThere) {
    start({.player = "360+", .width = 1024, .height = 768});
    play("follow 370; picture lesson; follow 10000");
    EXPECT_EQ(scene(), SceneManager::kMystery);
    // No lesson may be left that would catch this tap.
    play("tap mystery_fight_node1; shows str_tofight");
}

}  // namespace
