/*
 * Plays the drill fights through the screen, from the guided first lessons to the trial of a
 * single class. The fixture's play() runs scripts of taps and waits, and the tests compare the
 * scene, the player and the kWinDrill requests sent.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/war/BattleManager.h"
#include "net/Requests.h"
#include "tests/Classes/war/ui/FightScreenTest.h"

namespace {

class DrillFightTest : public FightScreenTest {
protected:
    /// From the checkpoint before the first task to the moment at which its fight is about to start.
    void placeForFirstTask() {
        // The scene is tested first, so the units are counted only once the fight is showing.
        // Seven placed units mark the moment before the start.
        while (scene() != SceneManager::kFight || placed().size() < 7)
            play("follow");
    }
};

// A retreat counts as a defeat: no win is reported and the lesson can be played again. The single
// report comes with the later win and carries the next checkpoint, 120.
TEST_F(DrillFightTest, BeginsTheLessonAnewAfterADefeat) {
    start({.player = "110"});
    placeForFirstTask();
    play("follow");
    controller().getBattleManager()->postBattleRetreatInput();
    play("fight; shows war_result_title_lose; follow; wait 2");
    EXPECT_TRUE(sent(Requests::kWinDrill).empty());

    play("follow 120");
    ASSERT_EQ(sent(Requests::kWinDrill).size(), 1U);
    EXPECT_EQ(sent(Requests::kWinDrill)[0]["new_tut"], 120);
    play("follow 130");
    EXPECT_EQ(player().base.level, 1);
}

TEST_F(DrillFightTest, LeadsToTheLoginWhenTheWinOfALessonIsRefused) {
    start({.player = "110:orcthunder"});
    placeForFirstTask();
    refuse(Requests::kWinDrill);
    play("follow; fight; tap ok");
    EXPECT_EQ(scene(), SceneManager::kLogin);

    // Once the server accepts requests again, the lesson must be playable from the login to
    // checkpoint 130.
    mendServer();
    play("wait 2; tap play; follow 130");
}

TEST_F(DrillFightTest, ShowsWhereTheClassOfATaskBelongs) {
    start();
    changePlayer([](Player& player) { player.tasks.open = {{.id = 47, .type = 118}}; });
    play("tap hud_tasks; tap Trial: copters; tap startTaskBtn");
    play("shows str_guide_fight_coper_1_lady; picture lines");
    play("follow; picture arrow; follow; picture placed");
    EXPECT_EQ(onBar(ClassType::copter_none), 0);

    play("fight; tap close; wait 1");
    ASSERT_EQ(sent(Requests::kWinDrill).size(), 1U);
    // Unlike a lesson, a trial must not move the player's tutorial checkpoint.
    EXPECT_FALSE(sent(Requests::kWinDrill)[0].isMember("new_tut"));
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

}  // namespace
