/*
 * Checks how fight data is read from JSON, when it is refused, and what goes along to the next
 * wave or into a retry, without opening a screen.
 */
#include "Classes/data/BattleLayout.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/war/ui/FightInfoData.h"
#include "tests/package/PackagedTables.h"

namespace {

class FightInfoDataTest : public PackagedTables {
protected:
    static PvpFightInfoData read(const std::string& members) {
        PvpFightInfoData fight;
        fight.fromJson(JsonUtil::GetJsonFromString("{" + members + "}"));
        return fight;
    }
};

TEST_F(FightInfoDataTest, TheLootIsANumberOrAList) {
    // In a list the first number is passed over: [1, 30, 11005, 2] means 30 coins and 2 of item
    // 11005. An empty object means no loot.
    const std::pair<const char*, std::array<int, 3>> kCases[] = {
        {"5", {5, 0, 0}}, {"[1, 30]", {30, 0, 0}}, {"[1, 30, 11005, 2]", {30, 11005, 2}}, {"{}", {0, 0, 0}}};
    for (const auto& [text, loot] : kCases) {
        const PvpFightInfoData fight = read(std::string(R"("canrob": )") + text);
        EXPECT_EQ((std::array{fight._robCoin, fight._robItemId, fight._robItemCount}), loot) << text;
    }
}

TEST_F(FightInfoDataTest, AFightWithoutWavesOrWithABrokenOneIsRefused) {
    // check() answers with an empty string for a usable fight. One bad row in a later wave is
    // enough for a refusal.
    EXPECT_EQ(read(R"("guard": [[[20, 0, 0, 0]]])").check(), "");
    EXPECT_NE(read(R"("guard": [])").check(), "");
    EXPECT_NE(read(R"("guard": [[[20, 0, 0, 0]], [[20, 0, 0, 99]]])").check(), "");
}

TEST_F(FightInfoDataTest, LaterWavesKeepTheModeAndARetryBeginsAnew) {
    PvpFightInfoData first =
        read(R"("guard": [[], [], []], "canrob": 5, "target": {"base": {"name": "Ulf"}})");
    first._selfLayout = std::make_shared<BattleLayout>();
    // Three waves take two steps to the last one. The retry below must go back to index 0 and the
    // first layout, not to the one given here.
    const auto last = first.copyForNextWave(nullptr)->copyForNextWave(std::make_shared<BattleLayout>());
    EXPECT_TRUE(last->isBattleAllDone());
    EXPECT_EQ(dynamic_cast<PvpFightInfoData&>(*last)._robCoin, 5);
    EXPECT_EQ(last->_rightName, first._rightName);

    const auto again = last->copyForRetry();
    EXPECT_EQ(again->_currentIndex, 0);
    EXPECT_EQ(again->_selfLayout, first._selfLayout);
}

}  // namespace
