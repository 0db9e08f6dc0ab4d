/*
 * Tests the lottery wheel's plan alone and then the dialog against the server. The server draws
 * the prize and the wheel has to stop on it, so the tests find the marked prize by its place on
 * the screen and compare the player's belongings before and after. Free and paid draws, refusals,
 * lost answers, full purses and an empty list of prizes are played through.
 */
#include "Classes/camp/ui/store/LotteryDialog.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/LotteryData.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "server/rules/Purse.h"
#include "tests/ScreenTest.h"

namespace {

TEST(LotteryWheel, RestsOnTheWinnerAfterSevenToEightSecondsFromAnyStart) {
    for (int start = 0; start < LotteryWheel::kSlots; ++start) {
        for (int winner = 0; winner < LotteryWheel::kSlots; ++winner) {
            // Each pair is tried, also those where the winner is the slot that the marker starts
            // from. The way has to include both ends and take between 7.05 and 7.95 seconds.
            const std::vector<LotteryWheel::Stop> way = LotteryWheel::plan(start, winner);
            float seconds = 0;
            for (const LotteryWheel::Stop& stop : way)
                seconds += stop.seconds;
            EXPECT_EQ(way.front().slot, start);
            EXPECT_EQ(way.back().slot, winner);
            EXPECT_NEAR(seconds, 7.5f, 0.45f) << start << " to " << winner;
        }
    }
}

class LotteryDialogTest : public ScreenTest {
protected:
    /// The prize that the marker lies on.
    static TypeCountData markedPrize() {
        const engine::Rect marker = rectOf("ui_lottery_prize_sel");
        const std::vector<TypeCountData>& prizes = DataManager::SharedManager().getLotteryDatas().getPrizes();
        for (std::size_t slot = 0; slot < prizes.size(); ++slot) {
            // The marker is a little larger or smaller than a prize at will; its centre alone
            // decides which slot it is on.
            if (rectOf("prize" + std::to_string(slot)).contains({marker.midX(), marker.midY()}))
                return prizes[slot];
        }
        return {};
    }
    int owned(int id) {
        // Prizes can be currencies, which the player's record keeps in separate fields; all other
        // ids are looked up among the items. The map is built on each call, so it holds the
        // present amounts.
        const std::map<int, int> purse{{100, player().finance.zeus},
                                       {101, player().finance.coin},
                                       {106, player().hero.energy},
                                       {107, player().finance.ruby}};
        return purse.contains(id) ? purse.at(id) : itemCount(player(), id);
    }
};

TEST_F(LotteryDialogTest, StopsOnThePrizeThatTheServerDrewFreeAndThenForDiamonds) {
    start();
    // The fields not named fall back to their defaults. Without coins there is room for a prize of
    // coins.
    changePlayer([](Player& player) { player.finance = {.coin = 0, .zeus = 100}; });
    play("tap lottery; shows ui_lottery_free; picture free; tap prize1; shows " +
         UIHelper::getItemName(10000));
    // Amounts are noted for all prizes, since the winner is not known before the draw.
    std::map<int, int> before;
    for (const TypeCountData& prize : DataManager::SharedManager().getLotteryDatas().getPrizes())
        before[prize.getType()] = owned(prize.getType());

    // While the wheel turns, a second start and the close button must do nothing, so one request
    // is sent and the dialog is still there after 8 seconds.
    play("tap start; tap start; tap closeBtn; wait 8; picture won; lacks ui_lottery_free");
    ASSERT_EQ(sent(Requests::kDrawPrize).size(), 1U);
    EXPECT_FALSE(sent(Requests::kDrawPrize)[0]["fresh"].asBool());
    const TypeCountData won = markedPrize();
    EXPECT_EQ(owned(won.getType()), before.at(won.getType()) + won.getCount());

    const int zeus = player().finance.zeus;
    refuse(Requests::kDrawPrize);
    play("wait 5; tap start; picture question; tap ok; shows str_ERR_300; tap ok");
    // A refused draw costs nothing.
    EXPECT_EQ(textOf("zeus_bg"), std::to_string(zeus));
    mendServer();
    play("tap start; tap ok");
    // Right after the answer only the price is gone from the display. If diamonds are won, they
    // appear once the wheel has stopped, and the last check compares with the full amount.
    EXPECT_EQ(textOf("zeus_bg"), std::to_string(zeus - ParamsConfig::lottery_cost));
    EXPECT_TRUE(sent(Requests::kDrawPrize).back()["fresh"].asBool());
    play("wait 10; tap closeBtn; lacks ui_lottery_start");
    EXPECT_EQ(textOf("zeus_bg"), std::to_string(player().finance.zeus));
}

TEST_F(LotteryDialogTest, TellsOfTheCoinsThatDidNotFitAndIsFreeAgainInTime) {
    start({.language = "cn", .width = 1024, .height = 768});
    // Leaves room for 200 coins. Every slot holds 500, so 300 do not fit whichever one wins.
    changePlayer([](Player& player) { player.finance.coin += coinRoom(player) - 200; });
    show(LotteryDialog::create(std::vector<TypeCountData>(LotteryWheel::kSlots, {101, 500})));
    play("tap start; wait 9; shows 300金币超出上限; picture cn; shows timesign");
    // The gap is in minutes; once it is over, the free draw replaces the countdown.
    play("wait " + std::to_string(60 * ParamsConfig::lottery_gap) +
         "; shows ui_lottery_free; lacks timesign");
}

TEST_F(LotteryDialogTest, DoesNotTurnForAPrizeThatItLacks) {
    start();
    // With no prizes there is nothing to stop on, but taps must be harmless and the dialog must
    // close.
    show(LotteryDialog::create({}));
    play("tap prize3; tap start; shows str_lottery_lost; tap closeBtn; lacks ui_lottery_start");
}

TEST_F(LotteryDialogTest, MarksWhatWasWonAndCanBeClosedAfterALostDraw) {
    start();
    play("tap lottery");
    std::map<int, int> before;
    for (const TypeCountData& prize : DataManager::SharedManager().getLotteryDatas().getPrizes())
        before[prize.getType()] = owned(prize.getType());
    // The server draws and books the prize although its answer is lost. After the notice the
    // marker has to lie on what was really won, and the dialog must not stay locked.
    drop(Requests::kDrawPrize);
    play("tap start; tap start; wait 6; shows str_notify; tap ok");
    EXPECT_EQ(sent(Requests::kDrawPrize).size(), 1U);
    play("wait 1");
    const TypeCountData won = markedPrize();
    EXPECT_EQ(owned(won.getType()), before[won.getType()] + won.getCount());
    play("lacks ui_lottery_free; tap closeBtn; lacks ui_lottery_start");
}

}  // namespace
