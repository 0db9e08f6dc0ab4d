/*
 * Puts questions about prices, sales and speeding up to the player and checks which answer reaches
 * the Probe. A test sets what he owns, asks through DialogUtils, plays the taps and compares the
 * notes. "paid" carries the means of payment and the amount, as in "paid 1 x2". For purchases the
 * means is 0 with the price as asked in coins and 1 with zeus; for speeding up it is 1 with items
 * and 0 with zeus.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/ui/DialogUtils.h"
#include "driver/Driver.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "server/Player.h"
#include "tests/Classes/ui/Probe.h"
#include "tests/ScreenTest.h"

#include <gmock/gmock.h>

namespace {

// Serves both as what the player has and as a price.
struct Purse {
    int coin = 0;
    int ruby = 0;
    int zeus = 0;
};

class DialogUtilsTest : public ScreenTest {
protected:
    void begin(const std::string& language = "en") {
        start({.language = language});
        probe = show(engine::make<Probe>());
    }
    // Overwrites all three currencies and the speed-up items, so nothing is left over from an
    // earlier case.
    void own(Purse purse, int speedUps = 0) {
        changePlayer([&](Player& player) {
            player.finance.coin = purse.coin;
            player.finance.ruby = purse.ruby;
            player.finance.zeus = purse.zeus;
            player.bag.items[ClassType::item_speedup.id] = speedUps;
        });
    }
    void offer(Purse price) {
        DialogUtils::confirmToPurchase(price.coin, price.ruby, price.zeus, DialogUtils::kPurchase,
                                       {probe, &Probe::paid}, {probe, &Probe::cancelled}, true, 9);
        settle();
    }

    Probe* probe = nullptr;
};

TEST_F(DialogUtilsTest, SettlesAPriceByWhatThePlayerHas) {
    const struct {
        // In the fourth case plus doubles the price to 200 coins against 100 owned, so zeus is
        // offered instead and two are paid for that way. In the last, twice 1 << 30 is 2^31, one
        // more than a 32-bit int can hold, and the price must still count as too high.
        Purse has, price;
        const char* steps;
        const char* heard;
    } cases[] = {
        {{100, 0, 0}, {100, 0, 0}, "tap ok", "paid 0 x1"},
        {{100, 0, 0}, {100, 0, 0}, "tap cancel", "cancelled"},
        {{0, 0, 40}, {0, 0, 20}, "tap plus; shows 40; tap ok", "paid 1 x2"},
        {{100, 0, 999},
         {100, 0, 0},
         "tap plus; tap ok; shows str_want_use_diamond_instead; tap ok",
         "paid 1 x2"},
        {{50, 0, 999}, {100, 0, 0}, "tap ok; tap cancel", "cancelled"},
        {{0, 0, 10}, {0, 0, 20}, "tap ok; shows str_confirm_to_buy_diamond; tap cancel", "opened, closed"},
        {{0, 0, 0}, {500, 0, 0}, "tap ok; shows str_confirm_to_buy_diamond2; tap cancel", "opened, closed"},
        {{9, 4, 9}, {0, 5, 0}, "tap ok; shows str_not_enough_ruby; tap ok", "opened, cancelled, closed"},
        {{9, 0, 0}, {1 << 30, 0, 0}, "tap plus; tap ok; tap cancel", "opened, closed"},
    };
    begin();
    for (const auto& each : cases) {
        own(each.has);
        offer(each.price);
        play(each.steps);
        EXPECT_EQ(probe->heard(), each.heard) << each.steps;
    }
}

TEST_F(DialogUtilsTest, TakesADoubleTapForOneAnswer) {
    begin();
    own({50, 0, 999});
    DialogUtils::confirmToPurchase(100, DialogUtils::kPurchase, {probe, &Probe::paid});
    settle();
    const engine::Point ok = driver().locate("ok");
    engine::InputQueue& input = engine::Director::shared().getInput();
    // The taps come five frames apart, while the first question is still giving way to the next.
    // The second tap must not answer the new one, hence the empty record after settling.
    for (int tap = 0; tap < 2; ++tap) {
        input.fingerDown(0, ok);
        driver().frames(2);
        input.fingerUp(0, ok);
        driver().frames(3);
    }
    settle();
    EXPECT_EQ(probe->heard(), "");
    play("shows str_want_use_diamond_instead; tap ok");
    EXPECT_EQ(probe->heard(), "paid 1 x1");
}

TEST_F(DialogUtilsTest, ConfirmsWhatItShowsWhenASecondQuestionComes) {
    begin("cn");
    own({1000, 50, 0});
    offer({100, 5, 0});
    // This question comes while the first is still open. The taps must go to the first, so
    // "answered" is never noted and two of the offer are paid for: 200 coins and 10 ruby, which he
    // has.
    DialogUtils::confirmToSell(7, 0, {probe, &Probe::answered});
    play("tap plus; picture slider; tap ok");
    EXPECT_EQ(probe->heard(), "paid 0 x2");
}

TEST_F(DialogUtilsTest, SpeedsUpWithItemsBeforeZeus) {
    begin();
    const struct {
        int owned;
        std::string shown;
        const char* heard;
    } cases[] = {
        {5, "ui_item_10002", "paid 1 x1"},
        {3, std::to_string(3 * ParamsConfig::speedup_time) + " minutes", "paid 1 x1"},
        {0, "ui_item_100", "paid 0 x1"},
    };
    for (const auto& each : cases) {
        // He has 5 zeus in each case, so the first two show that items are used even when zeus
        // would do.
        own({0, 0, 5}, each.owned);
        // At 4.5 times the rate, 5 zeus cover the price even with the half rounded up.
        DialogUtils::confirmToSpeedUp(4.5f * ParamsConfig::diamond2time_rate, {probe, &Probe::paid});
        settle();
        play("shows " + each.shown + "; picture owned" + std::to_string(each.owned) + "; tap ok");
        EXPECT_EQ(probe->heard(), each.heard) << each.owned;
    }
}

}  // namespace
