/*
 * Redeems gift codes at the landlady in both languages: an empty code is turned down without a
 * request, and a refused one stays in the field.
 */
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

class GiftExchangeTest : public ScreenTest {};

TEST_F(GiftExchangeTest, KeepsARefusedCodeAndLeavesWithAGoodOne) {
    for (const std::string language : {"en", "cn"}) {
        start({.language = language});
        const std::size_t gifts = player().bag.gifts.size();
        play("tap landlady; picture " + language + "; tap str_determine; shows str_code_empty");
        EXPECT_TRUE(sent(Requests::kRedeemCode).empty());

        play("tap inputarea; type WEL; key return; tap str_determine; shows str_ERR_340; tap ok");
        // "WEL" is still in the field, so typing "COME" completes it to "WELCOME".
        play("tap inputarea; type COME; key return; tap str_determine");
        play("shows str_toast_claim_success; lacks str_gift_exchange");
        EXPECT_EQ(player().bag.gifts.size(), gifts + 1);
    }
}

}  // namespace
