/*
 * Checks how flat lists of ids and numbers become rewards or counts, and how counts turn back into
 * the same list.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/Reward.h"

#include <gtest/gtest.h>

namespace {

using Rewards = std::vector<Reward>;

Rewards read(const char* document) {
    return Reward::TryGetRegularRewards(JsonUtil::GetJsonFromString(document));
}

}  // namespace

TEST(Reward, ReadsPairsFromTextAndJson) {
    const Rewards expected{{101, 5}, {107, 2}};
    EXPECT_EQ(Reward::getRewardsfromString("101,5,107,2"), expected);
    EXPECT_EQ(read(R"({"rew": [101, 5, 107, 2]})"), expected);
    // 107 has no number after it, so it yields no reward. An amount that is no number, as in the
    // next case, does yield one, with 0.
    EXPECT_EQ(read(R"({"rew": [101, 5, 107]})"), Rewards({{101, 5}}));
    EXPECT_EQ(Reward::getRewardsfromString("101,many"), Rewards({{101, 0}}));
    for (const char* nothing : {R"({})", R"({"rew": 5})", R"([1, 2])", ""})
        EXPECT_EQ(read(nothing), Rewards()) << nothing;
    EXPECT_EQ(Reward::getRewardsfromString(""), Rewards());
}

TEST(TypeCountData, KeepsCountsOfUnknownClasses) {
    const auto counts = TypeCountData::getVectorFromIntArray<ClassType_CountData>({20, 3, 12345, 1});
    ASSERT_EQ(counts.size(), 2u);
    EXPECT_EQ(counts[0].getClassType(), &ClassType::pikeman_none);
    EXPECT_EQ(counts[1].getClassType(), nullptr);
    // Class 12345 has no ClassType, yet its number must survive the way back, or saving the list
    // would lose those units.
    EXPECT_EQ(TypeCountData::getIntArrayFromArray(counts), (std::vector<int>{20, 3, 12345, 1}));
    EXPECT_EQ(GlobalType_CountData(60, 1).getGlobalType(), &GlobalType::armywall);
}
