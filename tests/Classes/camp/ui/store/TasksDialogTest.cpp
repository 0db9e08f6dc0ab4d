/*
 * Drives the task dialog from the camp's button through claims, guidance and fights, with a server
 * that can be told to refuse, delay or lose replies. Tests first put tasks into the server's
 * player, then open the dialog, and afterwards compare the screen with the requests sent and the
 * player's record. Requests add up until the next start(), so a refused claim counts beside its
 * repetition.
 */
#include "Classes/configs/TaskKind.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/SceneManager.h"
#include "guidance/TaskGuideManager.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

class TasksDialogTest : public ScreenTest {
protected:
    // Replaces the player's open tasks instead of adding to them, and does so before the tap, so
    // the dialog opens on exactly this list.
    void openWith(const std::vector<TaskRecord>& tasks) {
        changePlayer([&](Player& player) { player.tasks.open = tasks; });
        play("tap hud_tasks");
    }
    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }
};

TEST_F(TasksDialogTest, PutsADoneTaskFirstAndPaysItOnce) {
    start({.language = "cn", .width = 1136});
    // From zero coins, the final 300 is the reward of a single claim.
    changePlayer([](Player& player) { player.finance.coin = 0; });
    // The done task stands last here. The claim below goes out for id 11 without a row being
    // tapped, which shows that it was moved to the front and selected.
    openWith({{.id = 13, .type = TaskKind::Recruit},
              {.id = 25, .type = TaskKind::Fight},
              {.id = 11, .type = TaskKind::Study, .isDone = true}});

    refuse(Requests::kClaimTask);
    play("picture tasks_cn; tap startTaskBtn; shows str_ERR_300");
    mendServer();
    // The delay makes the second tap fall while the first claim is unanswered. Two requests in all
    // are therefore the refused one and one of these taps.
    delay(Requests::kClaimTask, 2);
    play("tap startTaskBtn; tap startTaskBtn; wait 1.5; picture claimed");
    ASSERT_EQ(sent(Requests::kClaimTask).size(), 2U);
    EXPECT_EQ(sent(Requests::kClaimTask)[1]["id"], 11);
    EXPECT_EQ(player().finance.coin, 300);
}

TEST_F(TasksDialogTest, AsksBeforeCoinsAreLost) {
    start();
    const DataManager& data = DataManager::SharedManager();
    const int limit = data.getCoin() + data.getCointLimitRest();
    // Room for 30 coins is left, so of the reward of 300 the question must name 300 - 30 = 270 as
    // lost. After ok the purse stands at the limit exactly.
    changePlayer([&](Player& player) { player.finance.coin = limit - 30; });
    openWith({{.id = 11, .type = TaskKind::Study, .isDone = true}});
    play("tap startTaskBtn; shows 270 coins; tap cancel");
    EXPECT_TRUE(sent(Requests::kClaimTask).empty());
    play("tap startTaskBtn; tap ok");
    EXPECT_EQ(player().finance.coin, limit);
}

TEST_F(TasksDialogTest, TellsHowManyPiecesHaveBeenForged) {
    start();
    openWith({{.id = 24, .type = TaskKind::Forge, .counts = {{0, 1}}}});
    play("tap Keep the fire going; shows 1/3; picture forged");
}

TEST_F(TasksDialogTest, LeadsToWhereATaskIsDone) {
    start();
    const std::vector<TaskRecord> tasks{{.id = 13, .type = TaskKind::Recruit},
                                        {.id = 34, .type = TaskKind::BindAccount},
                                        {.id = 25, .type = TaskKind::Fight}};
    openWith(tasks);
    play("tap Fill the ranks; picture tasks; tap str_task_guide; lacks startTaskBtn");
    EXPECT_TRUE(TaskGuideManager::SharedManager().isGuiding(TaskKind::Recruit));
    // Ends the guidance by hand, so that it does not run on into the next task's steps.
    TaskGuideManager::SharedManager().stopGuidance();

    play("tap hud_tasks; tap Who are you; tap startTaskBtn; lacks startTaskBtn; tap closeBtn");

    // A refused request must leave the dialog open with its button working, as the next tap comes
    // without opening it again.
    refuse(Requests::kShowTaskEnemy);
    play("tap hud_tasks; tap array_task25[0]; tap startTaskBtn; shows str_ERR_300");
    mendServer();
    play("tap startTaskBtn");
    EXPECT_EQ(scene(), SceneManager::kFight);
    EXPECT_EQ(sent(Requests::kShowTaskEnemy).back()["id"], 25);
}

TEST_F(TasksDialogTest, LeavesTheWayToALessonThatANewLevelBrings) {
    // The level rises either while the guidance already runs or before it is asked for. In both
    // orders the lesson must appear and the guidance must be over.
    for (const bool isOnHisWay : {false, true}) {
        SCOPED_TRACE(isOnHisWay);
        start({.player = "300"});
        openWith({{.id = 10, .type = TaskKind::EmptyMine}});
        if (isOnHisWay) play("tap str_task_guide");
        changePlayer([](Player& player) { player.base.level = 7; });
        EXPECT_EQ(TaskGuideManager::SharedManager().isGuiding(), isOnHisWay);
        play("tap okBtn");
        if (!isOnHisWay) play("tap str_task_guide");
        play("shows str_tutorial_29_1_lady");
        EXPECT_FALSE(TaskGuideManager::SharedManager().isGuiding());
    }
}

TEST_F(TasksDialogTest, CarriesTheTutorialThroughItsClaims) {
    // Each pair is the saved player to start from and the checkpoint to reach. The claim itself
    // carries the new checkpoint in new_tut, and its reward lifts the level by one.
    for (const auto& [from, to] : {std::pair{120, 130}, {150, 160}, {210, 220}}) {
        SCOPED_TRACE(from);
        start({.player = std::to_string(from)});
        const int level = player().base.level;
        play("follow " + std::to_string(to));
        EXPECT_EQ(player().base.level, level + 1);
        ASSERT_EQ(sent(Requests::kClaimTask).size(), 1U);
        EXPECT_EQ(sent(Requests::kClaimTask)[0]["new_tut"], to);
    }
}

TEST_F(TasksDialogTest, RepeatsARefusedClaimOfTheTutorialAndOpensAgainForTheNextTask) {
    start({.player = "120"});
    refuse(Requests::kClaimTask);
    // The second gesture after the refusal sends no further claim; the lesson goes on once the
    // server is mended.
    play("follow; follow");
    ASSERT_EQ(sent(Requests::kClaimTask).size(), 1U);
    mendServer();
    play("follow 130");
    // Two bounded loops, since the dialog must first go and then come back: one loop waiting for
    // the button would end at once on the old dialog.
    for (int gestures = 0; gestures < 12 && shows("startTaskBtn"); ++gestures)
        play("follow");
    play("lacks startTaskBtn");
    for (int gestures = 0; gestures < 12 && !shows("startTaskBtn"); ++gestures)
        play("follow");
    play("shows str_task_guide; follow; lacks startTaskBtn");
    EXPECT_FALSE(TaskGuideManager::SharedManager().isGuiding());
}

TEST_F(TasksDialogTest, LeavesAfterTheLastClaimWhileItsRewardRises) {
    start();
    // With ids 0 to 199 claimed except 19, no task follows the last claim, and the reopened dialog
    // has to say so.
    changePlayer([](Player& player) {
        for (int id = 0; id < 200; ++id) {
            if (id != 19) player.hidden.claimedTasks.insert(id);
        }
    });
    openWith({{.id = 19, .type = TaskKind::Study, .isDone = true}});
    play("tap startTaskBtn; lacks startTaskBtn; shows X 40; tap hud_tasks; shows str_no_tasks");
}

TEST_F(TasksDialogTest, ForgetsATaskWhoseClaimWasPaidButNotAnswered) {
    start();
    openWith({{.id = 19, .type = TaskKind::Study, .isDone = true}});
    // The server pays but its reply is lost. The second tap must not send the claim again, and
    // after the error the row has to disappear with its reward.
    drop(Requests::kClaimTask);
    play("tap startTaskBtn; tap startTaskBtn; shows array_task19[1]; wait 6; shows str_ERR_12");
    play("wait 1; lacks array_task19[1]; lacks x2000");
    EXPECT_EQ(sent(Requests::kClaimTask).size(), 1U);
}

TEST_F(TasksDialogTest, EntersTheMapOfATaskAfterARefusal) {
    start();
    openWith({{.id = 121, .type = TaskKind::ClearMap}});
    refuse(Requests::kEnterMap);
    play("tap array_task121[0]; tap str_enter; shows str_ERR_300");
    mendServer();
    play("wait 5; tap str_enter");
    // The request names map 21 for task 121: the map's id is not the task's.
    EXPECT_EQ(sent(Requests::kEnterMap).back()["id"], 21);
    EXPECT_NE(scene(), SceneManager::kCamp);
}

}  // namespace
