/*
 * Plays the barracks dialog, where soldiers are picked, taken back, ordered and sped up. Picks
 * stay in the game until they are confirmed; only then does a request go out and the server's
 * queue change. The tests therefore look at three places: the labels on the screen, the game's own
 * data and the server's player. Most begin by emptying the camp, so that the counts they expect
 * come from their own orders.
 */
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/data/DataManager.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

constexpr int kPikeman = 20;
constexpr int kOgre = 10;

class RecruitDialogTest : public ScreenTest {
protected:
    static int room() {
        // Reads the number after the colon: "Free population: 12" gives 12. A text without a
        // number makes stoi throw, which fails the test.
        const std::string text = textOf("Free population");
        return std::stoi(text.substr(text.find(':') + 1));
    }
    // A unit that is not listed counts as none.
    static int inCamp(int unit) {
        for (const auto& [type, count] : DataManager::SharedManager().getArmyData().getAvailableUnits()) {
            if (type->id == unit) return count;
        }
        return 0;
    }
    // Without items in the bag, speeding up has to be paid in zeus.
    void emptyTheCamp() {
        changePlayer([](Player& player) {
            player.army.reserve.clear();
            player.army.recruiting = {};
            player.bag.items.clear();
        });
    }
};

TEST_F(RecruitDialogTest, OrdersTakesBackAndSpeedsUp) {
    start();
    emptyTheCamp();
    play("tap barrack; lacks str_confirm; lacks str_speedup; lacks warrior_time");
    const int free = room();
    const int coins = player().finance.coin;

    play(
        "tap warrior_cost#1; tap warrior_cost#1; tap warrior_cost#1; tap warrior_cost#2; shows +3; shows +1");
    // Three soldiers of the first kind and one of the second take at least one place each, hence
    // "at most" and not "equal".
    EXPECT_LE(room(), free - 4);
    // A refused order must keep the picks, so +3 is still shown and can be confirmed again.
    refuse(Requests::kRecruit);
    play("tap str_confirm; tap ok; shows +3");
    mendServer();
    play("tap str_confirm; shows str_speedup; shows warrior_time; lacks +3");
    // One order for each kind, not one for each soldier.
    ASSERT_EQ(player().army.recruiting.orders.size(), 2U);
    EXPECT_LT(player().finance.coin, coins);

    // Two of the three pikemen are taken back. A further tap is refused and the count stays at -2,
    // so one remains in the queue.
    play("tap warrior_calling; tap warrior_calling; shows -2; tap warrior_cost#3; picture recruit");
    play("tap warrior_calling; shows str_limit_is_reached; shows -2; tap str_confirm");
    // Taking back is sent as an order with a negative count.
    EXPECT_EQ(sent(Requests::kRecruit).back()["units"][0]["count"].asInt(), -2);

    const int zeus = player().finance.zeus;
    play("tap str_speedup; tap ok; lacks str_speedup; lacks warrior_time; shows warrior_recruited#3");
    EXPECT_LT(player().finance.zeus, zeus);
    // Three ordered less two taken back.
    EXPECT_EQ(inCamp(kPikeman), 1);
    EXPECT_EQ(inCamp(kOgre), 1);
}

TEST_F(RecruitDialogTest, DropsWhatWasNotSentAndRunsByTheServersClock) {
    start({.language = "cn", .width = 1136});
    emptyTheCamp();
    // Two pikemen of 1800 seconds each, begun now: the first is due after 1800 seconds, the second
    // after 3600.
    changePlayer([](Player& player) { player.army.recruiting = {player.now, {{kPikeman, 2, 1800}}}; });
    // Closing the dialog must drop the pick without sending it.
    play(
        "tap barrack; tap warrior_cost#2; drag warrior_cost#5 to warrior_cost#3; picture recruit_cn; tap "
        "closeBtn");
    EXPECT_FALSE(CallingUnitManager::getInstance().hasUnCommited());
    EXPECT_TRUE(sent(Requests::kRecruit).empty());

    play("wait 2000");
    restart();
    play("tap barrack");
    // After 2000 seconds the first is done and 1600 seconds are left for the second, that is 26
    // minutes and 40 seconds.
    EXPECT_EQ(textOf("warrior_time_m"), "26");
    EXPECT_EQ(inCamp(kPikeman), 1);
    // Stops eight seconds before the end, where the time must still be shown, then lets those
    // seconds pass.
    play("wait " + std::to_string(CallingUnitManager::getInstance().getCallingTotalTime() - 8) +
         "; shows warrior_time");
    play("wait 8; lacks warrior_time; lacks warrior_calling; lacks str_speedup");
    EXPECT_EQ(inCamp(kPikeman), 2);
}

TEST_F(RecruitDialogTest, TellsWhyNoSoldierComes) {
    start({.width = 1024, .height = 768});
    emptyTheCamp();
    const int free = DataManager::SharedManager().getPopulationLeft();
    changePlayer([free](Player& player) {
        player.base.techs.levels["arms"] = 1;
        // Leaves just one free place, which the first pikeman picked below fills.
        player.army.reserve[kPikeman] = free - 1;
    });
    play("tap barrack; tap warrior_cost#3; shows barracks level 3, hero level 3; picture recruit_locked");

    const int purchases = player().army.roomPurchases;
    play("tap warrior_cost#1");
    ASSERT_EQ(room(), 0);
    // With no room left the next tap offers to buy some. After the purchase the pick that was
    // there must still stand.
    play("tap warrior_cost#1; shows more people; tap ok; shows +1");
    EXPECT_EQ(player().army.roomPurchases, purchases + 1);
    EXPECT_GT(room(), 0);

    changePlayer([](Player& player) {
        // As many purchases as there are steps in the table, so no further room can be bought.
        // Together with the overfull camp this leaves only the message.
        player.army.roomPurchases =
            static_cast<int>(BuyExtendedConfig::sharedConfigs()->getPopuSteps().size());
        player.army.reserve[kPikeman] = 9999;
    });
    play("tap warrior_cost#1; shows str_too_many_population; tap ok");
}

TEST_F(RecruitDialogTest, ShowsWhoBeatsWhomInPlaceOfTheQueue) {
    start();
    // The chart takes the place of the recruiting tip, which has to return when the chart is
    // closed.
    play("tap barrack; tap helpbtn; shows str_at_magic; lacks str_tip_recruit; picture chart");
    play(
        "drag 480,120 to 480,500; picture chart_units; tap return_btn; shows str_tip_recruit; lacks "
        "str_at_magic");
}

}  // namespace
