/*
 * Pins the battle's random numbers to known values, because a recording replays correctly only
 * with the same sequence.
 */
#include "Classes/war/BattleRandom.h"

#include <gtest/gtest.h>

namespace {

TEST(BattleRandom, GivesTheNumbersThatRecordingsWereMadeWith) {
    BattleRandom random;
    random.SetRandomSeed(1);
    for (const float number : {0.00127825f, 0.43640250f, 0.19331446f, 0.19127069f})
        EXPECT_NEAR(random.random(), number, 5e-9);

    BattleRandom other;
    // The state serves as a seed, so a second generator can continue the sequence.
    other.SetRandomSeed(random.random_seed());
    EXPECT_EQ(other.random(), random.random());
}

TEST(BattleRandom, StaysInsideAListEvenWhenItGivesExactlyOne) {
    BattleRandom random;
    constexpr int kBeforeOne = 561'051'201;  // the next state is 2^31
    random.SetRandomSeed(kBeforeOne);
    EXPECT_EQ(random.random(), 1);
    random.SetRandomSeed(kBeforeOne);
    // 1 times 3 would be index 3, one past the end.
    EXPECT_EQ(random.RandomIndex(3), 2);
}

}  // namespace
