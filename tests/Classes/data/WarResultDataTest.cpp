/*
 * Checks that a second result replaces the first except for its second rewards.
 */
#include "Classes/data/WarResultData.h"

#include <gtest/gtest.h>

namespace {

TEST(WarResultData, KeepsTheSecondRewardsUntilOthersCome) {
    WarResultData result;
    result.fromJson(
        JsonUtil::GetJsonFromString(R"({"loss": [20, 3, 5], "rew2": [101, 7], "star": 2, "tip": 4})"),
        nullptr);
    // "star" and "tip" are missing here and fall back to their defaults, whereas "rew2" is missing
    // and its rewards stay.
    result.fromJson(JsonUtil::GetJsonFromString(R"({"loss": [20, 3], "rew": [100, 1]})"), nullptr);
    EXPECT_EQ(result.rewards2, (std::vector<Reward>{{101, 7}}));
    EXPECT_EQ(result.rewards, (std::vector<Reward>{{100, 1}}));
    EXPECT_EQ(JsonUtil::toCompactText(result.ToJson()),
              R"({"hurt":0,"loss":[20,3],"rate":0,"replay":null,"star":0,"tip":"","win":false})");
}

}  // namespace
