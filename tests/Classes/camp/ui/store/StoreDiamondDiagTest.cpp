/*
 * Plays the diamond shop by scripted gestures and compares the screen with the requests the server
 * got and the diamonds the client holds. The lines about rubies are also checked directly, from
 * tables written into ParamsConfig. Requests add up over the plays that follow one start().
 */
#include "Classes/camp/ui/store/StoreDiamondDiag.h"
#include "Classes/camp/ui/store/TopUpTexts.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "login/VoxPaymentManager.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "server/rules/Offers.h"
#include "tests/ScreenTest.h"

namespace {

class StoreDiamondDiagTest : public ScreenTest {};

TEST_F(StoreDiamondDiagTest, SellsAPackByTheChosenWayAndTellsOfTheNextRubies) {
    start();
    // A player who has bought nothing makes both the first-purchase line and the later remainder
    // predictable.
    changePlayer([](Player& player) {
        player.base.hasPaid = false;
        player.base.zeusBought = 0;
    });
    const int zeus = player().finance.zeus;
    play("tap zeus_bg; shows Your first purchase; picture packs");
    EXPECT_EQ(count("ui_charge_board"), 5);
    EXPECT_EQ(count("str_favourable"), 4) << "the smallest pack has no bonus";
    play("tap ruby_btn; shows str_pay_to_ruby_title; picture rubies; wait 5");

    play("tap 4.99; shows str_please_select; picture ways; tap Paypal; wait 2");
    EXPECT_EQ(sent(Requests::kTopUp).size(), 1U);
    EXPECT_EQ(DataManager::SharedManager().getZeus(), zeus + 330);
    play("tap ui_login_close; lacks str_please_select; shows Another 200 diamonds; picture paid");
}

TEST_F(StoreDiamondDiagTest, AsksForNoWayToPayUnlessThereIsAChoice) {
    start({.language = "cn", .width = 1024, .height = 768});
    Json::Value pay = describeTopUps();
    pay["mt"] = "rub";
    // One way to pay sends the order without a question. Requests still count from the first pass,
    // so 1 after the second means that an empty list sent no further order.
    for (const unsigned ways : {1U, 0U}) {
        pay["p_l_ext"].resize(ways);
        VoxPaymentManager::getInstance().loadConfig(pay);
        play(
            "tap zeus_bg; tap 0.99; wait 2; lacks str_please_select; lacks ui_dollar_sign; picture cn; tap "
            "closeBtn");
        EXPECT_EQ(sent(Requests::kTopUp).size(), 1U) << ways;
    }
}

TEST_F(StoreDiamondDiagTest, NamesTheFirstStepOfRubiesThatIsNotReached) {
    start();
    // The table holds pairs of diamonds and rubies: 150 bought is past 100, so 500 - 150 = 350 are
    // missing. Exactly 100 counts as reached, and a last number without its partner is no step.
    const struct {
        const char* table;
        int bought;
        const char* line;
    } cases[] = {
        {"100,10,500,60", 150, "Another 350 diamonds bring {ui_item_107} 60  (bought so far: 150)"},
        {"100,10,500,60", 100, "Another 400 diamonds bring {ui_item_107} 60  (bought so far: 100)"},
        {"100,10,500,60", 500, "You have bought 500 diamonds"},
        {"100,10,500", 150, "You have bought 150 diamonds"},
        {"", 150, ""},
    };
    for (const auto& each : cases) {
        ParamsConfig::pay_to_ruby = each.table;
        EXPECT_EQ(describeNextTopUp(true, each.bought), each.line);
    }
    // Shorter numbers are followed by more spaces than five-digit ones.
    EXPECT_TRUE(describeRubyStep(5, 1).starts_with("5       diamonds"));
    EXPECT_TRUE(describeRubyStep(12345, 1).starts_with("12345 diamonds"));
}

TEST_F(StoreDiamondDiagTest, IsShownToThePupilWhoClosesItAgain) {
    start({.player = "100"});
    play("follow; wait 1; shows str_diamond_buying; picture lesson");
    // The bound ends the loop if the dialog stays open; the check below then fails.
    for (int gesture = 0; gesture < 5 && shows("str_diamond_buying"); ++gesture)
        play("follow");
    play("lacks str_diamond_buying");
    EXPECT_EQ(player().base.checkpoint, 110);
}

}  // namespace
