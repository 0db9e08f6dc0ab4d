// What the camp's errands have in common: a price, a time, and a request that can get lost.

#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "net/GameNet.h"
#include "tests/Classes/camp/CampTest.h"

namespace {

constexpr int kPikeman = 20;

DataManager& data() {
    return DataManager::SharedManager();
}

// One errand as a row of the table below. `open` and `begin` are scripts for the screen and
// `command` is the number of its request. `level` reads the game's data while `end` reads the
// server's player, so a test can tell whether the two agree.
struct Work {
    const char* name;
    const char* open;
    const char* begin;
    // Decides whether a player short of coins is expected to be offered payment in zeus. The study
    // of arms is the row without that offer.
    bool costsCoins;
    int command;
    /// What it raises by one, as the game has it, and when the server will.
    int (*level)();
    Seconds (*end)(const Player&);
};

const Work kWorks[] = {
    {"Recruit", "tap barrack", "tap warrior_cost#1; tap str_confirm", true, 311,
     [] { return data().getArmyData().getAvailableCampUnitsCount(); },
     [](const Player& player) -> Seconds {
         // Gives the end of the first soldier, not of the whole queue, since the level rises with
         // him. A start at 1000 with 60 seconds each gives 1060. An empty queue gives 0.
         const auto& [start, orders] = player.army.recruiting;
         return orders.empty() ? 0 : start + orders.front().secondsEach;
     }},
    {"CampStudy", "tap town_center", "tap str_study#1; tap ok", true, 347,
     [] { return data().getUserAccount().getTeckLevel("arms"); },
     [](const Player& player) { return player.base.techs.end; }},
    {"Upgrade", "tap unitlab", "tap str_training; tap ok", true, 321,
     [] { return data().getArmyData().getUnitLevel(ClassType::Get(kPikeman)); },
     [](const Player& player) { return player.army.upgrade.end; }},
    {"ArmsStudy", "tap unitlab; tap ui_soldier_tech", "tap str_study#1; tap ok", false, 372,
     [] { return data().getArmyData().getTechLevel(&ArmTechType::life_value); },
     [](const Player& player) { return player.army.techs.end; }},
};

class CampWorkTest : public CampTest, public testing::WithParamInterface<Work> {
protected:
    // Everything starts from zero, so that a finished errand reads as level 1 in each row. Without
    // items in the bag a speed-up cannot use any, unless a test puts some there. The dialog is
    // opened last, so it shows the changed player.
    void SetUp() override {
        start();
        changePlayer([](Player& player) {
            player.base.techs.levels["arms"] = player.army.unitLevels[kPikeman] = 0;
            player.army.reserve.clear();
            player.bag.items.clear();
        });
        play(GetParam().open);
    }
    static int countBadges() { return data().userTechBadge + data().labBadge; }
};

TEST_P(CampWorkTest, EndsAtItsSecondWithoutAWordFromTheServer) {
    const Work& work = GetParam();
    play(work.begin);
    const Seconds end = work.end(player());
    // Measured by the game's own idea of the server's time, because that is the clock by which it
    // has to finish the errand.
    const auto left = [end] { return end - GameNet::instance().serverTime(); };
    ASSERT_GT(left(), 0);
    // Jumps to about six seconds before the end and goes on by single frames, so that the last
    // second is not missed. With 600 seconds left it waits 594.
    if (left() > 6) play("wait " + std::to_string(left() - 6));
    while (left() > 1)
        driver().frames();
    // Some more frames within the last second show that the errand does not end early.
    driver().frames(20);
    ASSERT_EQ(left(), 1);
    EXPECT_EQ(work.level(), 0);
    EXPECT_TRUE(shows("str_speedup"));

    while (left() > 0)
        driver().frames();
    // One more frame lets the game act on the time that has just run out.
    driver().frames();
    EXPECT_EQ(work.level(), 1);
    EXPECT_FALSE(shows("str_speedup"));
    const int badges = countBadges();
    // Any change of the player will do here. The level and badge that the game has already counted
    // by itself must not be counted a second time.
    changePlayer([](Player& player) { ++player.finance.coin; });
    EXPECT_EQ(work.level(), 1);
    EXPECT_EQ(countBadges(), badges);
}

TEST_P(CampWorkTest, IsDoneAfterHoursInTheBackground) {
    const Work& work = GetParam();
    play(work.begin);
    EventUtil::postEvent(MyProtocal::kEnterBackground);
    // Five hours.
    play("wait 18000");
    EventUtil::postEvent(MyProtocal::kEnterForeground);
    play("lacks str_speedup");
    EXPECT_EQ(work.level(), 1);
    // After the restart the game starts over from the server's data, which has to give the same
    // level.
    restart();
    EXPECT_EQ(work.level(), 1);
}

TEST_P(CampWorkTest, IsPaidInZeusForWantOfCoinsAndSpedUpWithItems) {
    const Work& work = GetParam();
    changePlayer([](Player& player) {
        // One coin is too little for the errands that cost coins, and its being left at the end
        // shows that no coins were taken.
        player.finance.coin = 1;
        player.bag.items[ClassType::item_speedup.id] = 50;
    });
    const int before = player().finance.zeus;
    play(work.begin);
    if (work.costsCoins) {
        play("shows str_want_use_diamond_instead; tap ok");
        EXPECT_LT(player().finance.zeus, before);
    }
    // Read again after the errand has been paid for, so that the comparison below concerns the
    // speed-up alone, which must cost items and no zeus.
    const int zeus = player().finance.zeus;
    play("tap str_speedup; tap ok; lacks str_speedup");
    EXPECT_EQ(work.level(), 1);
    EXPECT_EQ(player().finance.coin, 1);
    EXPECT_EQ(player().finance.zeus, zeus);
    EXPECT_LT(player().bag.items.at(ClassType::item_speedup.id), 50);
}

TEST_P(CampWorkTest, IsSeenToRunAlthoughTheReplyWasLost) {
    const Work& work = GetParam();
    // The server carries out the order and takes its price, but the game does not learn of it at
    // once.
    drop(work.command);
    play(work.begin);
    mendServer();
    play("wait 6");
    // The notice may or may not be up, and one left open would catch the next taps.
    if (shows("str_notify")) play("tap ok");
    // The game must have caught up with the price that the server took.
    EXPECT_EQ(data().getCoin(), player().finance.coin);
    EXPECT_EQ(data().getRuby(), player().finance.ruby);

    // Opening the dialog anew has to show the errand as running. It can then be sped up, without
    // having been ordered a second time.
    play(std::string("tap closeBtn; ") + work.open + "; tap str_speedup; tap ok; lacks str_speedup");
    EXPECT_EQ(sent(work.command).size(), 1U);
    EXPECT_EQ(work.level(), 1);
}

INSTANTIATE_TEST_SUITE_P(Camp, CampWorkTest, testing::ValuesIn(kWorks),
                         [](const auto& test) { return std::string(test.param.name); });

}  // namespace
