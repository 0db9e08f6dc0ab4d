/*
 * Follows a purchase from the store to the server and back, with replies refused or lost on the
 * way. A purchase yields a receipt, the receipt goes to the server with kTopUp, and the store is
 * told of success after the server has answered. RecordingPlatform notes what the game asks of the
 * device, so the tests can count the calls to the store. The last test needs no screen and feeds
 * VoxPaymentManager its configuration directly.
 */
#include "Classes/configs/Option.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/testing/RecordingPlatform.h"
#include "login/AppChannel.h"
#include "login/MyAsyncRequest.h"
#include "login/VoxPaymentManager.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

#include <algorithm>

namespace {

class PaymentTest : public ScreenTest {
protected:
    // Only the beginning is compared, because the rest of a noted line differs with the purchase.
    long timesAsked(const std::string& beginning) {
        return std::ranges::count_if(platform().asked,
                                     [&](const auto& line) { return line.starts_with(beginning); });
    }
    void buy(int pack) {
        AppChannel::sharedAppChannel()->pay(pack, "paypal", "");
        settle();
    }
};

TEST_F(PaymentTest, APurchaseIsConfirmedToTheStoreOnlyOnceTheServerHasHandedItOut) {
    start();
    const auto pack = VoxPaymentManager::getInstance().getDiamondPack(0);
    ASSERT_TRUE(pack);
    const int before = DataManager::SharedManager().getZeus();
    // There is no pack 99. It must leave no trace: the counts below are one request after the next
    // purchase, and two store messages for three calls of buy().
    buy(99);
    refuse(Requests::kTopUp);
    buy(0);
    play("wait 2");
    EXPECT_EQ(sent(Requests::kTopUp).size(), 1U);
    // The server has refused the receipt, so the store must not hear of a success.
    EXPECT_EQ(timesAsked("java onAndroidPaySuccess"), 0);
    mendServer();

    // The server has the receipt, but its reply is lost.
    drop(Requests::kTopUp);
    buy(0);
    mendServer();
    play("wait 8");
    // One request was refused, one lost its reply and one repeated the receipt of the second.
    EXPECT_EQ(sent(Requests::kTopUp).size(), 3U);
    EXPECT_EQ(timesAsked("java onAndroidPaySuccess"), 1);
    EXPECT_EQ(timesAsked("message Test purchase"), 2);
    // The repeated receipt is paid out once: the zeus grows by one pack with its free part, not by
    // two.
    EXPECT_EQ(DataManager::SharedManager().getZeus(), before + pack->count + pack->freeCount);
}

TEST_F(PaymentTest, ReceiptsAreKeptForTheNextLoginWhenTheLineIsAway) {
    start();
    const int before = player().finance.zeus;
    // Nothing arrives, and nothing comes back.
    refuse(0);
    drop(0);
    buy(0);
    // Five failures for which the player had to wait lead back to the login, so the play button is
    // there afterwards.
    for (int tries = 0; tries < 5; ++tries)
        play("tap population_bg; tap ok; wait 7; tap ok");
    play("wait 7; shows play");
    mendServer();
    play("wait 2; tap play; wait 6");
    // No new purchase was made since the line came back, so the gain can only stem from the
    // receipt that was kept.
    EXPECT_GT(player().finance.zeus, before);
    EXPECT_EQ(DataManager::SharedManager().getZeus(), player().finance.zeus);
}

TEST_F(PaymentTest, AShareIsReportedFiveTimesAtMost) {
    start();
    refuse(Requests::kReportShared);
    MyAsyncRequest::getInstance().sendInviteCode();
    play("wait 8");
    // The server refuses every report, and eight seconds leave time for more than these five.
    EXPECT_EQ(sent(Requests::kReportShared).size(), 5U);
}

TEST(VoxPaymentManager, SkipsUnknownOptionsAndFindsTheFirstCheapestPack) {
    VoxPaymentManager& payment = VoxPaymentManager::getInstance();
    payment.loadConfig(JsonUtil::GetJsonFromString(R"({
        "m_l": [{"n": 50, "mon": 5}, {"n": 10, "mon": 0.99}, {"n": 11, "mon": 0.99}],
        "p_l_ext": [{"option": "shells", "cb_url": "a"}, {"option": "paypal", "cb_url": "b"}]})"));
    // Two packs share the lowest price of 0.99, with 10 and 11 pieces. The earlier one wins.
    EXPECT_EQ(payment.getMinPackCount(), 10);
    // The unknown option is left out before counting, so paypal moves from place 1 to place 0 and
    // its address moves with it.
    EXPECT_EQ(payment.getOption(0), &Option::paypal);
    EXPECT_EQ(payment.getCbUrl(0), "b");
    EXPECT_EQ(payment.getOption(1), nullptr);
    EXPECT_EQ(payment.getCurrencySymbol(), "$");

    // A new configuration replaces the old one entirely: without a list of packs the smallest
    // count falls back to 0.
    payment.loadConfig(JsonUtil::GetJsonFromString(R"({"mt": "kor"})"));
    EXPECT_EQ(payment.getCurrencySymbol(), "");
    EXPECT_EQ(payment.getMinPackCount(), 0);
}

}  // namespace
