/*
 * Checks equipment read from JSON, its record in a replay, and the price and hero bonuses that
 * follow from it. A record is a run of integers: its length, numbered fields, and a list of
 * abilities. Reading has to cope with lengths and counts that do not fit the stream.
 */
#include "Classes/configs/AbilityType.h"
#include "Classes/configs/HeroEquipConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/war/UnitBattleData.h"

#include <gtest/gtest.h>

namespace {

EquipConfig read(const char* json) {
    EquipConfig equip;
    equip.fromJson(JsonUtil::GetJsonFromString(json));
    return equip;
}

}  // namespace

TEST(EquipConfig, ComesBackFromAReplay) {
    const EquipConfig equip = read(R"({"id": 28000, "lv": 4, "qual": 2, "e_t": 2, "coin": 5,
                                       "v": {"at": 12, "crt": 0.25, "nonsense": 3}})");
    // The two sevens are earlier data: writing appends, and reading starts at offset 2. The 15
    // counts itself and the 14 numbers after it. Field 6 announces two abilities, each a type and
    // its value times 100, so 0.25 becomes 25; the unknown "nonsense" is left out.
    std::vector<int> stream{7, 7};
    ASSERT_EQ(equip.writeToReplay(stream), 15);
    EXPECT_EQ(stream, (std::vector<int>{7, 7, 15, 2, 2, 3, 2, 4, 4, 5, 28000, 6, 2, 4, 1200, 5, 25}));

    EquipConfig copy;
    EXPECT_EQ(copy.readfromReplay(stream, 2), 15);
    EXPECT_EQ(copy.getLookId(), 28000);
    EXPECT_EQ(copy.getOpenLevel(), 4);
    EXPECT_EQ(copy.getQualityType(), &QualityType::qt_fabulous);
    EXPECT_EQ(copy.getEquipType(), &HeroItemUIType::el_weapon);
    ASSERT_EQ(copy.getAbilities().size(), 2U);
    EXPECT_EQ(copy.getAbilities()[1].type, &AbilityType::crt);
    EXPECT_EQ(copy.getAbilities()[1].value, 0.25F);
}

TEST(EquipConfig, WritesNoEndMarkIntoAReplay) {
    std::vector<int> stream;
    read(R"({"v": {"aspd": -0.25, "mspd": -0.02}})").writeToReplay(stream);
    // -0.25 would become -25, the end mark, so -24 is written instead; -0.02 is stored as -2.
    EXPECT_EQ(stream, (std::vector<int>{15, 2, 0, 3, 0, 4, 0, 5, 0, 6, 2, 6, -24, 7, -2}));
}

TEST(EquipConfig, ReadsNothingBeyondAReplaysRecord) {
    // In {2, 5, 99} the 99 lies outside the declared length, so the look id stays 0. A length of 0
    // or less still takes one number, which lets a loop over records move on.
    const std::vector<int> streams[] = {
        {},
        {0},
        {-5},
        {1000000},
        {3, 5},
        {2, 5, 99},
        {7, 6, 1000},
        {5, 6, 2, 4, 100, 5, 100},
        {2000000000, 6, 2000000000, 4, 100},
        {4, 99, 1, 5},
    };
    for (const std::vector<int>& stream : streams) {
        EquipConfig equip;
        const int taken = equip.readfromReplay(stream, 0);
        EXPECT_EQ(taken > 0, !stream.empty());
        EXPECT_LE(taken, static_cast<int>(stream.size()));
        EXPECT_LE(equip.getAbilities().size(), 1U);
        EXPECT_EQ(equip.getLookId(), 0);
    }
    EXPECT_EQ(EquipConfig{}.readfromReplay({1, 2}, 5), 0);
}

TEST(HeroEquipConfig, IsWorthItsCoinInZeus) {
    ParamsConfig::coin_to_zeus_rate = 0.1F;
    HeroEquipConfig equip;
    EXPECT_EQ(equip.getZeus(), 0);
    equip.fromJson(JsonUtil::GetJsonFromString(R"({"id": 28000, "coin": 101})"));
    // 101 coins at a rate of 0.1 make 10.1, rounded up to 11.
    EXPECT_EQ(equip.getZeus(), 11);
    EXPECT_EQ(equip.getStringId(), "str_28000");
}

TEST(HeroEquipConfig, StrengthensTheHero) {
    HeroEquipConfig equip;
    equip.fromJson(JsonUtil::GetJsonFromString(R"({"v": {"at": 12, "crt": 0.25, "ret": 0.5, "aspu": 3}})"));
    UnitBattleData stats{.at = 30};
    // Bonuses are added to what is there, so two calls count twice: 30 + 12 + 12 = 54.
    equip.getHeroAbility(stats);
    equip.getHeroAbility(stats);
    EXPECT_EQ(stats.at, 54);
    EXPECT_EQ(stats.crt, 0.5F);
    EXPECT_EQ(stats.ret, 1);
    EXPECT_TRUE(equip.getEffectInfo(4).empty());
    EXPECT_TRUE(equip.getEffectInfo(-1).empty());
}
