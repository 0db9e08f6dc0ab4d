/*
 * Follows pairs of tutorial lessons in which something is begun and then sped up. Each row of the
 * table starts a player at a checkpoint, and the guide is followed by touches until the server has
 * stored a later one. The three tests cover the straight way, a refusal with a restart in between,
 * and a player who simply waits. They compare the requests sent, the zeus spent and what is still
 * running on the server.
 */
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

/// A lesson that begins something, and the one after it that speeds that up.
struct Lessons {
    const char* name;
    // Names the player to start with. Two tests append a suffix such as ":magister", so "80"
    // becomes "80:magister".
    const char* before;
    // The checkpoint at which the errand is running; `done` is the one reached once it is over.
    int begun;
    int done;
    int beginCommand;
    int speedUpCommand;
};

class ArmyLessonsTest : public ScreenTest, public testing::WithParamInterface<Lessons> {
protected:
    void followTo(int checkpoint) { play("follow " + std::to_string(checkpoint)); }
    // Covers the three errands that the rows begin: recruiting, a study in the camp and an
    // upgrade.
    [[nodiscard]] bool isAnythingRunning() {
        return !player().army.recruiting.orders.empty() || player().base.techs.end != 0 ||
               player().army.upgrade.unit != 0;
    }
};

TEST_P(ArmyLessonsTest, AreFollowedByTouchesAndTheSpeedUpIsFree) {
    const Lessons& lessons = GetParam();
    start({.player = lessons.before});
    const int zeus = player().finance.zeus;
    followTo(lessons.done);
    EXPECT_EQ(sent(lessons.beginCommand).size(), 1U);
    EXPECT_EQ(sent(lessons.speedUpCommand).size(), 1U);
    // In the lessons the speed-up must cost no zeus.
    EXPECT_EQ(player().finance.zeus, zeus);
    EXPECT_FALSE(isAnythingRunning());
}

TEST_P(ArmyLessonsTest, GoOnAfterARefusalAndARestart) {
    const Lessons& lessons = GetParam();
    start({.player = lessons.before + std::string(":magister")});
    refuse(lessons.beginCommand);
    // Follows single gestures until the order has gone out; a refused one counts as sent. The
    // limit ends the loop if the guide never gets there.
    for (int gestures = 0; gestures < 40 && sent(lessons.beginCommand).empty(); ++gestures)
        play("follow");
    if (shows("str_notify")) play("tap ok");
    // The server has to accept orders again before the lesson can reach its checkpoint.
    mendServer();
    followTo(lessons.begun);
    ASSERT_TRUE(isAnythingRunning());

    // Restarts while the errand is running, so the guide must find its place again from the stored
    // checkpoint.
    restart();
    followTo(lessons.done);
    EXPECT_FALSE(isAnythingRunning());
}

TEST_P(ArmyLessonsTest, GoOnWhenThePlayerWaitsInsteadOfSpeedingUp) {
    const Lessons& lessons = GetParam();
    start({.player = lessons.before + std::string(":orcthunder")});
    followTo(lessons.begun);
    // An hour is meant to outlast the errand, so the lesson has nothing left to speed up.
    play("wait 3600");
    for (int gestures = 0; gestures < 10 && player().base.checkpoint < lessons.done; ++gestures)
        play("follow");
    EXPECT_EQ(player().base.checkpoint, lessons.done);
    // The game and the server must agree on how far the player has come.
    EXPECT_EQ(DataManager::SharedManager().getUserAccount().getTutorialFlag(), lessons.done);
    EXPECT_TRUE(sent(lessons.speedUpCommand).empty());
}

INSTANTIATE_TEST_SUITE_P(
    Camp, ArmyLessonsTest,
    testing::Values(
        Lessons{"FirstRecruits", "80", 90, 100, Requests::kRecruit, Requests::kSpeedUpRecruiting},
        Lessons{"FirstStudy", "160", 170, 180, Requests::kStudyInCamp, Requests::kSpeedUpCampStudy},
        Lessons{"NewRecruits", "180", 190, 200, Requests::kRecruit, Requests::kSpeedUpRecruiting},
        Lessons{"FirstUpgrade", "260+", 290, 300, Requests::kUpgradeUnit, Requests::kSpeedUpUpgrade}),
    [](const auto& test) { return std::string(test.param.name); });

}  // namespace
