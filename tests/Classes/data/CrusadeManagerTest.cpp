/*
 * Checks when CrusadeManager asks the server about the event and what it makes of the reply. The
 * fixture puts a FakeServer behind the requests and gives it one answer, which tests change or
 * remove; login sends the first request, and goTo moves the clock, runs frames and returns the
 * commands that were sent. The manager is a singleton that asks by itself when the start or the
 * end has come, so the order of clock, answer and frames decides each result.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/data/CrusadeData.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/data/PlayerStart.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/MyProtocal.h"
#include "net/Requests.h"
#include "tests/Classes/data/FakeServer.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class CrusadeManagerTest : public PlayerTest {
protected:
    CrusadeManagerTest() {
        ParamsConfig::wboss_start_lv = 5;
        // The start lies 3661 seconds after kNow, which reads as 01:01:01, and the end 7200
        // seconds after it.
        server.answers[Requests::kDescribeBoss] =
            json(R"({"state": 0, "tstart": 1700003661, "tend": 1700007200, "hp_max": 100,
            "ranks": [{"user": {"uid": 8}, "score": 3}], "champion": {"name": "Bob"}})");
    }
    ~CrusadeManagerTest() override {
        // The manager outlives the test, so the replaced callback has to be put back.
        manager.isCampShown = m_isCampShown;
        ParamsConfig::wboss_start_lv = 0;
    }
    void login(int level) {
        data.getUserAccount().setLevel(level);
        manager.requestSync(CrusadeManager::kPlain, false);
        server.runFrames(0);
    }
    /// What has been asked of the server in the first frames of this second.
    std::vector<int> goTo(std::int64_t second) {
        setServerTime(kNow + second);
        std::vector<int> commands = server.runFrames(1);
        // A second batch in the same second, so that a request sent twice would show up in the
        // list.
        for (const int command : server.runFrames(2))
            commands.push_back(command);
        return commands;
    }
    CrusadeManager& manager = CrusadeManager::SharedManager();
    FakeServer server;

private:
    // Has to stay below manager: members are initialised in the order of declaration, and this one
    // reads the old callback from it.
    std::function<bool()> m_isCampShown = std::exchange(manager.isCampShown, [] { return true; });
};

TEST_F(CrusadeManagerTest, CountsDownToTheStartAndToTheEnd) {
    EXPECT_EQ(manager.getStartS(), -1);
    login(5);
    EXPECT_EQ(manager.getCrusadeData()->getPlayerRank().at(0).user->getUid(), 8);
    EXPECT_EQ(manager.getCrusadeData()->getChampion(), "Bob");
    EXPECT_EQ(manager.getStartTimeStr(), "01:01:01");
    EXPECT_EQ(manager.getCrusadeState(), CrusadeManager::kBeforeStart);
    EXPECT_FALSE(manager.isNextSecond());
    setServerTime(kNow + 1);
    EXPECT_TRUE(manager.isNextSecond());
    EXPECT_THAT(goTo(1), IsEmpty());
    EXPECT_EQ(manager.getStartTimeStr(), "01:01:00");

    const EventCounter updated(MyProtocal::Msg_UpdateCrusade);
    server.answers[Requests::kDescribeBoss]["state"] = 1;
    // The answer is changed before the clock reaches the start, since this very step fetches it.
    EXPECT_THAT(goTo(3661), ElementsAre(Requests::kDescribeBoss));
    EXPECT_EQ(manager.getStartTimeStr(), "00:00:00");
    EXPECT_EQ(updated.count, 1);
    EXPECT_THAT(goTo(3662), IsEmpty());
    // The server answered 1, and a second later the state reads 2 and the countdown runs to the
    // end: 7200 - 3662 = 3538 seconds, or 00:58:58.
    EXPECT_EQ(manager.getCrusadeData()->getState(), 2);
    EXPECT_EQ(manager.getEndTimeStr(), "00:58:58");
    EXPECT_EQ(manager.getCrusadeState(), CrusadeManager::kBeforeEnd);
}

TEST_F(CrusadeManagerTest, AsksAgainWhenTheTimeCameInTheBackground) {
    login(5);
    goTo(0);
    // No frame ran at second 3661, so the manager must notice a start that already lies behind it,
    // not only one that it meets exactly.
    EXPECT_THAT(goTo(3700), ElementsAre(Requests::kDescribeBoss));
    EXPECT_EQ(manager.getStartTimeStr(), "00:00:00");
    EXPECT_THAT(goTo(3701), IsEmpty()) << "the server still says that it has not begun";

    server.answers[Requests::kDescribeBoss]["state"] = 2;
    manager.requestSync(CrusadeManager::kPlain, false);
    goTo(3702);
    // The same for the end: the clock jumps far past second 7200, and one request follows, not one
    // per second.
    EXPECT_THAT(goTo(90000), ElementsAre(Requests::kDescribeBoss));
    EXPECT_THAT(goTo(90001), IsEmpty());
}

TEST_F(CrusadeManagerTest, RestsForBeginnersAndOutsideTheCamp) {
    login(4);
    EXPECT_THAT(server.runFrames(200), IsEmpty());
    EXPECT_FALSE(manager.getSyncFlag());
    data.getUserAccount().setLevel(5);
    // The level now suffices, so the hidden camp alone holds the request back.
    manager.isCampShown = [] { return false; };
    EXPECT_THAT(server.runFrames(200), IsEmpty());
    manager.isCampShown = [] { return true; };
    EXPECT_THAT(server.runFrames(200), ElementsAre(Requests::kDescribeBoss));
    EXPECT_TRUE(manager.getSyncFlag());

    data.reset();
    EXPECT_FALSE(manager.getSyncFlag());
    EXPECT_EQ(manager.getCrusadeData()->getMaxHp(), 0);
    // The reset also took the player's level away, so nothing is asked although the camp is shown.
    EXPECT_THAT(server.runFrames(200), IsEmpty());
}

TEST_F(CrusadeManagerTest, OpensTheEventWithFreshData) {
    const EventCounter opened(MyProtocal::Msg_OpenCrusade);
    data.getUserAccount().setLevel(5);
    EXPECT_TRUE(manager.isNeedSync());
    // Two requests are made before a frame runs, and only the one with kOpen may open the event.
    manager.requestSync(CrusadeManager::kUpdate, true);
    manager.requestSync(CrusadeManager::kOpen, true);
    server.runFrames(0);
    EXPECT_EQ(opened.count, 1);
    EXPECT_FALSE(manager.isNeedSync());
    setServerTime(kNow + ParamsConfig::bossopen_sync + 1);
    EXPECT_TRUE(manager.isNeedSync());

    // Without an answer the request fails, and the event must not open on old data.
    server.answers.clear();
    manager.requestSync(CrusadeManager::kOpen, true);
    server.runFrames(0);
    EXPECT_EQ(opened.count, 1);
}

TEST_F(CrusadeManagerTest, IsAskedForOnceANewPlayerHasReachedItsLevel) {
    ParamsConfig::sync_internal = 0;
    data.getUserAccount().setLevel(0);
    // Called just once, while the level is still 0; the request has to follow by itself when the
    // level reaches 5.
    PlayerStart::requestExtras();
    EXPECT_THAT(goTo(1), testing::Not(testing::Contains(Requests::kDescribeBoss)));
    data.getUserAccount().setLevel(5);
    EXPECT_THAT(goTo(2), testing::Contains(Requests::kDescribeBoss));
}

TEST_F(CrusadeManagerTest, KeepsAwardsAndRulesThatAReplyLacks) {
    CrusadeData& event = *manager.getCrusadeData();
    // Rewards are pairs of id and amount: 101 with 500 is one, and the 7 left over is dropped. The
    // bare 5 still takes a place among the awards, hence two of them.
    event.awardsFromJson(json(R"({"l": [{"desc": "1-3", "rew": [101, 500, 7]}, 5], "srule": "Hit it"})"));
    event.awardsFromJson(json("{}"));
    ASSERT_EQ(event.getAwards().size(), 2U);
    EXPECT_EQ(event.getAwards()[0].desc, "1-3");
    EXPECT_THAT(event.getAwards()[0].rew, ElementsAre(ClassType::coin.id, 500)) << "half a pair is none";
    EXPECT_EQ(event.getRuleStr(), "Hit it");
}

}  // namespace
