/*
 * Checks the looks of equipment: how a row is turned into materials, abilities and costs, and how
 * BattleConfigs finds rows by hero, suit, item type and material. The lookups differ in the rows
 * they leave out and in their order. One common table therefore holds a disabled row, one that
 * cannot be forged, one for everybody and one with the id -1.
 */
#include "Classes/configs/AbilityType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/utils/JsonUtil.h"

#include <gtest/gtest.h>

namespace {

EquipLooksConfig read(const char* row) {
    EquipLooksConfig look;
    look.initFromJson(JsonUtil::GetJsonFromString(row));
    return look;
}

// Keeps the order of the lookup, so the comparisons below check the sorting as well.
std::vector<int> ids(const BattleConfigs::Looks& looks) {
    std::vector<int> result;
    for (const EquipLooksConfig* look : looks)
        result.push_back(look->id);
    return result;
}

using Ids = std::vector<int>;

/// Two helmets and a weapon of the soulblade, and what everybody can wear.
struct EquipLooksTest : testing::Test {
    EquipLooksTest() {
        // 28001 has the index 5 although its id is the soulblade's, and it stands before 28000, so
        // a lookup by index or one that skips sorting gives a different list. 26000 names no hero.
        configs.loadEquipSkinConfig(JsonUtil::GetJsonFromString(R"([
            {"id": -1, "t": 3, "g_id": 0, "e_t": "el_helmet", "metas": [11005, 1]},
            {"id": 28001, "t": 5, "g_id": 2, "e_t": "el_helmet", "lv": 9, "metas": [11001, 2, 11002, 0]},
            {"id": 28000, "t": 3, "g_id": 1, "e_t": "el_helmet", "lv": 3, "metas": [11001, 1]},
            {"id": 28002, "t": 3, "g_id": 1, "e_t": "el_weapon", "n_forge": true, "metas": [11003, 1]},
            {"id": 28003, "t": 3, "g_id": 1, "disable": true, "e_t": "el_weapon", "metas": [11001, 1]},
            {"id": 26000, "e_t": "el_helmet", "lv": 5, "metas": [11004, 1]}])"));
    }

    BattleConfigs configs;
    GlobalType* const soulblade = &GlobalType::hero_soulblade;
};

}  // namespace

TEST(EquipLooksConfig, KnowsItsMaterials) {
    const EquipLooksConfig look =
        read(R"({"metas": [11001, 2, 11002, 0, 11003, 1, 11010], "breaks": [1, 4, 0]})");
    // "metas" holds pairs of id and count. A count of 0 is dropped, and so is the last id, which
    // has no count. "breaks" follows the order of the pairs, including the dropped one: 1 for
    // 11001, 4 for 11002, and 0 for 11003, which leaves it out.
    EXPECT_EQ(look.materials, (std::map<int, int>{{11001, 2}, {11003, 1}}));
    EXPECT_EQ(look.breakMaterials, (std::map<int, int>{{11001, 1}, {11002, 4}}));
    EXPECT_EQ(look.basicMaterial, 11003);
}

TEST(EquipLooksConfig, BelongsToTheHeroOfItsIndex) {
    EXPECT_EQ(read(R"({"t": 5})").heroType, &GlobalType::hero_magister);
    for (const char* row : {R"({"t": 6})", R"({"t": -1})", "{}"})
        EXPECT_EQ(read(row).heroType, nullptr) << row;
}

TEST(EquipLooksConfig, HasRangesForEveryQuality) {
    const EquipLooksConfig look =
        read(R"({"v": [{}, {"abili": [{"t": "at", "v_min": 5, "v_max": 8}, {"t": "x"}, 3]},
                                                 {"abili": 3}, null]})");
    // Four entries give four qualities, even where one is empty, null or malformed. The unknown
    // type "x" and the bare number are skipped.
    ASSERT_EQ(look.abilities.size(), 4U);
    const auto& noble = look.abilities.at(&QualityType::qt_noble);
    ASSERT_EQ(noble.size(), 1U);
    EXPECT_EQ(noble.at(&AbilityType::at).v_max, 8);
    EXPECT_TRUE(read(R"({"v": [{"abili": [{"t": "at"}]}]})").abilities.empty())
        << "one quality is not enough";
}

TEST(EquipLooksConfig, CostsMoreWithItsQuality) {
    ParamsConfig::equip_exp2coin = 2;
    const EquipLooksConfig look = read(R"({"idts": [3, 5, 9], "exps": [100, 300, 600]})");
    // Quality 1 needs 300 experience, and at 2 coins each that makes 600. A quality outside the
    // list costs nothing.
    EXPECT_EQ(look.getStrengthenCost(1), 600);
    for (const int quality : {-1, 3})
        EXPECT_EQ(look.getStrengthenCost(quality), 0) << quality;
    // Unlike the cost, the number of stones does not fall to 0 past the end of the list: 9 gives
    // the same 11 as 3.
    const std::pair<int, int> stones[] = {{-1, 0}, {0, 0}, {2, 5}, {3, 11}, {9, 11}};
    for (const auto& [quality, count] : stones)
        EXPECT_EQ(look.getBreakEngStoneNum(quality), count) << quality;
}

TEST_F(EquipLooksTest, AreFoundByHeroAndSuit) {
    // The order follows "g_id" from 0 to 2, and the disabled 28003 is missing.
    EXPECT_EQ(ids(configs.getHeroAllEquips(soulblade)), (Ids{-1, 28000, 28002, 28001}));
    EXPECT_EQ(ids(configs.getHeroSuitEquips(soulblade, 1)), (Ids{28000, 28002}));
    EXPECT_TRUE(configs.getHeroSuitEquips(soulblade, 7).empty());
    EXPECT_TRUE(configs.getHeroAllEquips(&GlobalType::hero_magister).empty())
        << "the id decides, not the index";
    EXPECT_EQ(configs.getEquipLookConfig(28002)->id, 28002);
    for (const int id : {-1, 28003, 5})
        EXPECT_EQ(configs.getEquipLookConfig(id), nullptr) << id;
}

TEST_F(EquipLooksTest, CanBeForgedWithEverybodysOnes) {
    // Own looks come before everybody's here, without the id -1 and without 28002, which cannot be
    // forged. The lookup by item type sorts by level instead: 3, 5, 9.
    EXPECT_EQ(ids(configs.getHeroEquips(soulblade)), (Ids{28001, 28000, 26000}));
    EXPECT_EQ(ids(configs.getHeroEquipsByItemType(soulblade, &HeroItemUIType::el_helmet)),
              (Ids{28000, 26000, 28001}));
    EXPECT_TRUE(configs.getHeroEquipsByItemType(soulblade, &HeroItemUIType::el_weapon).empty());
    EXPECT_TRUE(configs.getHeroEquips(&GlobalType::hero_elf).empty())
        << "a hero without own looks forges nothing";
}

TEST_F(EquipLooksTest, NameTheirMaterials) {
    EXPECT_EQ(ids(configs.getMater2Equips(11001)), (Ids{28001, 28000}));
    EXPECT_TRUE(configs.isHeroMaters(soulblade, 11001));
    EXPECT_FALSE(configs.isHeroMaters(soulblade, 11003)) << "only for what cannot be forged";
    // The row of 28001 lists 11002 with a count of 0, so it needs none of it.
    EXPECT_FALSE(configs.isHeroMaters(soulblade, 11002));
    EXPECT_TRUE(configs.isHeroMaters(&GlobalType::hero_elf, 11004)) << "everybody's look";
}

TEST_F(EquipLooksTest, AreEmptiedWhenTheirFileIsReplaced) {
    // The pointer is taken before the reload and read after it, so replacing the table must not
    // destroy the old rows.
    const EquipLooksConfig* look = configs.getEquipLookConfig(28000);
    configs.loadEquipSkinConfig({});
    EXPECT_TRUE(configs.getHeroAllEquips(soulblade).empty());
    EXPECT_TRUE(configs.getMater2Equips(11001).empty());
    EXPECT_FALSE(configs.isHeroMaters(soulblade, 11001));
    EXPECT_EQ(look->level, 3) << "whoever holds one may keep it";
}
