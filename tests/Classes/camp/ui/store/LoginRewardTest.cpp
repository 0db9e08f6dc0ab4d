/*
 * Shows the daily login reward for chosen days and claims it. comeBackOnDay() sets the day on the
 * server and enters the camp anew, which opens the dialog; the tests then count stamps and compare
 * the promised amount with the one given.
 */
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

class LoginRewardTest : public ScreenTest {
protected:
    void comeBackOnDay(int day) {
        changePlayer([=](Player& player) {
            // The waiting reward is what opens the dialog, and without VIP time the amounts are
            // the plain ones.
            player.base.hasLoginReward = true;
            player.base.loginDays = day;
            player.base.vipEnd = 0;
        });
        play("scene camp,replace; shows str_daily_log_awards");
    }
};

TEST_F(LoginRewardTest, StampsThePastDaysAndGivesTodaysAfterARefusal) {
    start();
    comeBackOnDay(3);
    play("picture en");
    // On day 3 the two days before it are stamped.
    EXPECT_EQ(count("ui_login_rew_received_en"), 2);
    EXPECT_EQ(textOf("num"), "x5");
    const int zeus = player().finance.zeus;

    refuse(Requests::kClaimLoginReward);
    play("tap get_reward; shows str_ERR_300; tap ok");
    mendServer();
    play("tap get_reward; shows X 5; picture claimed; lacks str_daily_log_awards");
    EXPECT_EQ(player().finance.zeus, zeus + 5);
}

TEST_F(LoginRewardTest, PromisesTodaysGiftAlsoWhenItWasOpenOverMidnight) {
    start();
    comeBackOnDay(3);
    // 90000 seconds are 25 hours, so the day changes at any starting hour and a third stamp
    // appears.
    play("away 90000; wait 5; picture next_day");
    EXPECT_EQ(count("ui_login_rew_received_en"), 3);
    // Cuts off the "x" to compare the number alone with the toast.
    const std::string promised = textOf("num").substr(1);
    play("tap get_reward; shows X " + promised);
}

TEST_F(LoginRewardTest, BeginsTheCycleAnewAndLeavesWhenNoRewardWaits) {
    start({.language = "cn"});
    // Day 8 is the first of a new cycle, so no day is grey.
    comeBackOnDay(8);
    EXPECT_EQ(count("ui_login_rew_itemboard_gray"), 0);
    EXPECT_EQ(textOf("num"), "x500");
    changePlayer([](Player& player) { player.base.hasLoginReward = false; });
    play("lacks str_daily_log_awards");

    comeBackOnDay(5);
    play("picture cn");
    // The dialog leaves on this change, before the next one empties the list of rewards. Day 0
    // with no rewards must then open without a selected day.
    changePlayer([](Player& player) { player.base.hasLoginReward = false; });
    changePlayer([](Player& player) { player.base.loginRewards.clear(); });
    comeBackOnDay(0);
    play("lacks ui_login_rew_sel; shows get_reward");
}

}  // namespace
