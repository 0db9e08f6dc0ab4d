/*
 * Follows achievements, daily chests and notices from the camp's buttons to the server and back.
 * Each test puts the player into a known state with changePlayer(), opens the dialog and claims or
 * reads something; then it compares the screen with the player's record and the requests. Claims
 * are also refused or lose their answer, to see that they can be repeated after the one and are
 * not sent twice after the other.
 */
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/DataManager.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

/// Achievements, daily tasks and events.
class GoalsTest : public ScreenTest {};

TEST_F(GoalsTest, AnAchievementThatIsReachedComesFirstAndGoesOnToItsNextGoal) {
    for (const std::string language : {"en", "cn"}) {
        start({.language = language});
        changePlayer([](Player& player) {
            // All goals are set halfway, so that only the record at 1 can be claimed. The one at 2
            // gets id -1 and counts as finished, which shows it as already received.
            auto& all = player.tasks.achievements;
            for (AchievementRecord& achievement : all) {
                achievement.isDone = false;
                achievement.count = achievement.goal / 2;
            }
            all.at(1).isDone = true;
            all.at(1).count = all.at(1).goal;
            all.at(2) = {.id = -1, .kind = all.at(2).kind, .isDone = true, .goal = all.at(2).goal};
        });
        // A copy, since the claim puts the next goal into the same place of the list.
        const AchievementRecord reached = player().tasks.achievements.at(1);
        play("tap hud_achievements; shows str_has_received_achievement; picture achieve_" + language);
        EXPECT_EQ(count("getachieve"), 1);
        // Y grows upwards: the button must be higher than the progress bar, although its goal is
        // not first in the data.
        EXPECT_GT(rectOf("getachieve").midY(), rectOf("progress_bar#1").midY());

        refuse(Requests::kClaimAchievement);
        play("tap getachieve; tap ok");
        mendServer();
        play("tap getachieve; lacks getachieve");
        EXPECT_EQ(sent(Requests::kClaimAchievement).back()["t"], reached.kind);
        EXPECT_NE(player().tasks.achievements.at(1).id, reached.id);
    }
}

TEST_F(GoalsTest, TheDaysPointsOpenEachChestOnceUntilTheNextDay) {
    for (const std::string language : {"en", "cn"}) {
        start({.language = language});
        // These counts make 46 points, enough for the first two chests but not for the third,
        // which only tells what it holds.
        changePlayer([](Player& player) { player.tasks.daily.counts = {{1, 3}, {2, 4}}; });
        play("tap hud_daily; shows 46/100; shows 4/5; tap treasurebox_3; shows str_chest_with; wait 6");
        refuse(Requests::kOpenDailyChest);
        play("tap treasurebox_2; tap ok");
        mendServer();
        play("tap treasurebox_2; tap treasurebox_2; picture daily_" + language);
        // One request was refused and one succeeded; the second tap on the opened chest sends
        // nothing.
        EXPECT_EQ(sent(Requests::kOpenDailyChest).size(), 2U);
        // Chests are numbered from 1 on the screen and from 0 here, so treasurebox_2 is the second
        // entry.
        EXPECT_EQ(player().tasks.daily.boxes, (std::vector{0, 1, 0, 0}));
        EXPECT_EQ(count("treasure_box_can_open"), 1);

        // A new day has no counts and four closed chests; the open dialog must show it.
        changePlayer([](Player& player) { player.tasks.daily = {.boxes = {0, 0, 0, 0}}; });
        play("shows 0/100");
        EXPECT_EQ(count("treasure_box_close"), 4);
    }
}

TEST_F(GoalsTest, ANoticeThatWasShownStaysRead) {
    for (const std::string language : {"en", "cn"}) {
        start({.language = language});
        play("tap hud_activities; shows str_recharge; picture activity_" + language);
        // The notice shown on opening counts as read at once, which leaves one.
        EXPECT_EQ(DataManager::SharedManager().getActivitiesData().getunReadCount(), 1);
        EXPECT_EQ(count("unread"), 1);
        play("tap activity_name#2; shows str_shop_around; tap closeBtn; tap hud_activities; lacks unread");
    }
}

TEST_F(GoalsTest, NoticesLeadToTheTopUpAndToTheGiftPacks) {
    start();
    play("tap hud_activities; tap ctlBtn; shows str_diamond_buying; tap closeBtn");
    play("tap activity_name#2; tap ctlBtn; shows str_overflow_gift; tap closeBtn");
    // The notices are still open below the closed dialog. At level 0 the same button no longer
    // leads to the gift packs.
    changePlayer([](Player& player) { player.base.level = 0; });
    play("tap ctlBtn; lacks str_overflow_gift");
}

TEST_F(GoalsTest, LostClaimsAreToldAndTheDayTurnsInTheOpenDialog) {
    start();
    changePlayer([](Player& player) {
        for (AchievementRecord& achievement : player.tasks.achievements) {
            // Comparing addresses picks out the record at 1, so one achievement is done and the
            // rest stand at 0.
            achievement.isDone = &achievement == &player.tasks.achievements.at(1);
            achievement.count = achievement.isDone ? achievement.goal : 0;
        }
    });
    play("tap hud_achievements");
    drop(Requests::kClaimAchievement);
    play("tap getachieve#1; tap getachieve#1; wait 6; shows str_notify; tap ok");
    // The server has granted the claim and only its answer was lost, so the sync has to take the
    // button away without a second request.
    DataManager::SharedManager().requestSync();
    play("wait 1; lacks getachieve");
    EXPECT_EQ(sent(Requests::kClaimAchievement).size(), 1U);

    drop(Requests::kOpenDailyChest);
    play("tap closeBtn; tap hud_daily; tap treasurebox_1; tap treasurebox_1; wait 6; tap ok");
    DataManager::SharedManager().requestSync();
    EXPECT_EQ(sent(Requests::kOpenDailyChest).size(), 1U);
    // A whole day passes with the dialog open, and the next sync has to reset points and chests in
    // it.
    play("shows treasure_box_opened; wait 86400");
    play("wait 5; picture turned; shows 0/100; lacks treasure_box_opened");
    play("tap closeBtn; tap hud_activities; shows 2024-01-09~2024-01-10");
}

}  // namespace
