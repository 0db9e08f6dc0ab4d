/*
 * Checks that offerSpeedUp, with no time left, still calls back at once when the speed-up is free
 * and does not when it has a price.
 */
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/ui/CallObj.h"

#include <gtest/gtest.h>

namespace {

struct Sender : engine::Object {
    void send(int /*payKind*/, void*) { ++sent; }
    int sent = 0;
};

TEST(OwnArmy, SendsAFreeSpeedUpAlsoInTheVeryLastMoment) {
    Sender sender;
    // The lesson waits for the reply.
    OwnArmy::offerSpeedUp(0, true, {&sender, &Sender::send});
    EXPECT_EQ(sender.sent, 1);
    // The count stays at one, as this call must not send.
    OwnArmy::offerSpeedUp(0, false, {&sender, &Sender::send});
    EXPECT_EQ(sender.sent, 1);
}

}  // namespace
