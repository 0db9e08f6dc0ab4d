/*
 * Loads the battle tables from small JSON texts and checks the lookups by unit, class, hero, level
 * or id. Each test follows the same path: a load function replaces one table, then the getters
 * hand out pointers into it, or null where there is no row. The tables differ in what they do with
 * duplicates, missing keys and unknown types, and the tests pin this down for each. The last one
 * sends malformed texts through the loaders in turn.
 */
#include "Classes/configs/AttackType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/DefenceType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroFaceConfig.h"
#include "Classes/configs/HeroRedBlueConfig.h"
#include "Classes/configs/RewardSourceType.h"
#include "Classes/configs/SetBonusConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/configs/ThrownConfig.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/utils/JsonUtil.h"

#include <gtest/gtest.h>

namespace {

Json::Value json(const char* text) {
    return JsonUtil::GetJsonFromString(text);
}

// Every test gets its own tables, but the maps of books in SpellConfig are static and outlast a
// test.
struct BattleConfigsTest : testing::Test {
    BattleConfigs configs;
};

}  // namespace

TEST_F(BattleConfigsTest, ReadsWhatAUnitIs) {
    configs.loadWarConfig(
        json(R"([{"t": 2, "wid": 1, "hei": 2, "ak_t": 1.5, "ak_timings": [0.5, 1], "r_odd": 0.25,
        "classes": [{"t": 20, "att": "at_sting", "dft": "dt_light",
                     "r_l": [{"r_coin": 50, "popu": 1, "r_time": 30}, {"r_coin": 60}],
                     "c_l": [{"hp": 300, "ap": 40, "rg_x": 0.5, "crt": 0.15}]}]}])"));

    const UnitConfig* unit = configs.getUnitConfig(&GlobalType::pikeman);
    ASSERT_TRUE(unit);
    EXPECT_EQ(unit->height, 2);
    EXPECT_EQ(unit->attackTimings, (std::vector<double>{0.5, 1}));
    // The row has no scale, so this is the default; 0 would make the unit vanish.
    EXPECT_EQ(unit->skeletonScale, 1);
    // Both ways must lead to the same object, not to two equal ones, as the pointers are compared.
    EXPECT_EQ(unit->getClassConfig(&ClassType::pikeman_none),
              configs.getClassConfig(&ClassType::pikeman_none));
    EXPECT_EQ(configs.getClassConfig(&ClassType::pikeman_none)->attackType, &AttackType::at_sting);

    const ClassLevelConfig* level = configs.getClassLevelConfig(&ClassType::pikeman_none, 0);
    ASSERT_TRUE(level);
    EXPECT_EQ(level->hp, 300);
    EXPECT_EQ(level->crt, 0.15F);
    // Levels count from 0 and c_l has one row, so 1 is already past the end. A level out of range
    // and a class without a row both give null.
    EXPECT_EQ(configs.getClassLevelConfig(&ClassType::pikeman_none, 1), nullptr);
    EXPECT_EQ(configs.getClassLevelConfig(&ClassType::pikeman_none, -1), nullptr);
    EXPECT_EQ(configs.getClassLevelConfig(&ClassType::orge_none, 0), nullptr);

    const Price cost = configs.getRecruitLevelConfig(&ClassType::pikeman_none, 0)->getCost();
    // A price is a flat list of id and amount: 50 coins become 101, 50, one popu becomes 104, 1,
    // and the time of 30 becomes 103, 30.
    EXPECT_EQ(cost, Price({101, 50, 104, 1, 103, 30}));
    // Level 1 would exist here, since r_l has two rows; its length does not depend on that of c_l.
    EXPECT_EQ(configs.getRecruitLevelConfig(&ClassType::pikeman_none, 2), nullptr);
}

TEST_F(BattleConfigsTest, TakesTheFirstRowOfAUnitAndOfAClass) {
    // Here the first row wins for the unit as well as for the class. The tables of thrown weapons
    // and of potions do the opposite and keep the last.
    configs.loadWarConfig(json(R"([{"t": 2, "wid": 1, "classes": [{"t": 20, "c_l": [{"hp": 1}]}]},
                                   {"t": 2, "wid": 2, "classes": [{"t": 20, "c_l": [{"hp": 2}]}]}])"));
    EXPECT_EQ(configs.getUnitConfig(&GlobalType::pikeman)->width, 1);
    EXPECT_EQ(configs.getClassLevelConfig(&ClassType::pikeman_none, 0)->hp, 1);
}

TEST_F(BattleConfigsTest, KeepsRowsAliveAfterTheirTableIsReplaced) {
    configs.loadWarConfig(json(R"([{"t": 2, "classes": [{"t": 20, "c_l": [{"hp": 300}]}]}])"));
    configs.loadRedblueConfig(json(R"([{"t": 0, "v": 0.5}])"));
    // Both pointers are taken before the tables are replaced and read afterwards. Code that holds
    // on to a row through a reload depends on this, although the getters no longer find it.
    const ClassLevelConfig* level = configs.getClassLevelConfig(&ClassType::pikeman_none, 0);
    const HeroRedBlueConfig* potion = configs.getRedBlueConfig(0);

    configs.loadWarConfig(json("[]"));
    configs.loadRedblueConfig(json("[]"));

    EXPECT_EQ(configs.getUnitConfig(&GlobalType::pikeman), nullptr);
    EXPECT_EQ(configs.getRedBlueConfig(0), nullptr);
    EXPECT_EQ(level->hp, 300);
    EXPECT_EQ(potion->value, 0.5F);
}

TEST_F(BattleConfigsTest, ReadsTheFactorsOfAttackAgainstDefence) {
    EXPECT_EQ(configs.getAttackToDefenceData(&AttackType::at_magic, &DefenceType::dt_heavy), 0);
    // The outer index is the attack and the inner one the defence: at_magic against dt_heavy is
    // row 2, column 2, so 1.25. Rows may be short or empty; at_hero gets 0, as before loading, and
    // not a 9 from the last row.
    configs.loadAttackDefenceConfig(json("[[1, 2, 3, 4, 5], [1.5], [0, 0, 1.25], [], [9, 9, 9, 9]]"));
    EXPECT_EQ(configs.getAttackToDefenceData(&AttackType::at_normal, &DefenceType::dt_hero), 4);
    EXPECT_EQ(configs.getAttackToDefenceData(&AttackType::at_sting, &DefenceType::dt_none), 1.5F);
    EXPECT_EQ(configs.getAttackToDefenceData(&AttackType::at_magic, &DefenceType::dt_heavy), 1.25F);
    EXPECT_EQ(configs.getAttackToDefenceData(&AttackType::at_hero, &DefenceType::dt_none), 0);
}

TEST_F(BattleConfigsTest, ReadsWhatIsThrown) {
    // The row without a type is not filed under null, and the later of the two goblin rows wins.
    // An empty offset stays in the list as 0, 0, so the positions of the others do not shift.
    configs.loadWeaponConfigs(json(R"([{"spd": 1}, {"t": "goblin_none", "spd": 2},
                                       {"t": "goblin_none", "spd": 3, "o_l": [{"x": 0.5, "y": 1}, {}]}])"));
    const ThrownConfig* thrown = configs.getThrownConfig(&ClassType::goblin_none);
    ASSERT_TRUE(thrown);
    EXPECT_EQ(thrown->speed, 3);
    EXPECT_EQ(thrown->offsets, (std::vector<engine::Point>{{0.5F, 1}, {0, 0}}));
    EXPECT_EQ(configs.getThrownConfig(nullptr), nullptr);
}

TEST_F(BattleConfigsTest, TellsPotionsOfLifeFromPotionsOfMana) {
    // The row without "t" is read as type 0, which is how a potion 0 comes to exist. Of the two
    // rows of type 1 the later one counts.
    configs.loadRedblueConfig(
        json(R"([{"t": 1, "v": 0.1}, {"t": 1, "v": 0.2}, {}, {"t": 4}, {"t": 10}, {"t": -1}])"));
    EXPECT_EQ(configs.getRedBlueConfig(1)->value, 0.2F);
    EXPECT_TRUE(configs.getRedBlueConfig(0)->isHpItem());
    for (const int type : {4, 10, -1})
        EXPECT_FALSE(configs.getRedBlueConfig(type)->isHpItem()) << type;
}

TEST_F(BattleConfigsTest, CountsTheFacesOfEachHero) {
    // The index counts the rows of one hero in the order of the file. Id 2 belongs to no known
    // hero and takes no place, so index 1 is the row with id 3.
    configs.loadHeroFaceConfig(json(R"([{"id": 1, "hero_t": "hero_soulblade", "v": [{"b": 3}], "h_v": null},
                                        {"id": 2, "hero_t": "nobody"}, {"id": 3, "hero_t": "hero_soulblade"}])"));
    const HeroFaceConfig* face = configs.getHeroFaceConfig(&GlobalType::hero_soulblade, 0);
    ASSERT_TRUE(face && face->showSkin);
    EXPECT_EQ(face->showSkin->pairs.at(0).bone, 3);
    // A missing attachment is -1, so that it differs from index 0. A null "h_v" gives no skin at
    // all instead of an empty one.
    EXPECT_EQ(face->showSkin->pairs.at(0).attachment, -1);
    EXPECT_FALSE(face->hideSkin);
    EXPECT_EQ(configs.getHeroFaceConfig(&GlobalType::hero_soulblade, 1)->id, 3);
    for (const int index : {-1, 2})
        EXPECT_EQ(configs.getHeroFaceConfig(&GlobalType::hero_soulblade, index), nullptr);
    EXPECT_EQ(configs.getHeroFaceConfig(&GlobalType::hero_elf, 0), nullptr);
}

TEST_F(BattleConfigsTest, ReplacesTheBonusesOfSuits) {
    const Json::Value rows = json(R"([{"group": 1, "hero_t": 3, "t": "hp", "v": [100, 200]},
                                      {"group": 1, "hero_t": 6, "t": "hp"}, {"group": 1, "t": "hp"}])");
    configs.loadSetBonusConfig(rows);
    // Loading the same rows twice must not double them. One bonus remains for the hero, because
    // the second row names another hero and the third names none.
    configs.loadSetBonusConfig(rows);
    const auto& bonuses = configs.getSetBonusConfigs(&GlobalType::hero_soulblade, 1);
    ASSERT_EQ(bonuses.size(), 1U);
    EXPECT_EQ(bonuses[0]->ability.values, (std::vector<double>{100, 200}));
    EXPECT_TRUE(configs.getSetBonusConfigs(&GlobalType::hero_soulblade, 2).empty());
    EXPECT_TRUE(configs.getSetBonusConfigs(nullptr, 1).empty());
}

TEST_F(BattleConfigsTest, ListsTheSpellsOfEachHero) {
    const Json::Value parameters =
        json(R"([{"name": "summon_ghost_hp", "v": 0.8}, {"name": "other", "v": 3}])");
    // The outer index less one is the hero: list 0 goes to -1 and list 2 to hero 1. Within a list
    // the order of the file is kept, while the unknown 999, the number 5 and the empty row are
    // passed over.
    configs.loadSpellConfig(parameters,
                            json(R"([[{"t": 1003}, {"t": 1000, "open": [{"bid": 10007}]}, {"t": 999}, 5, {}],
                                                 [], [{"t": 1000, "open": [{"bid": 10007}]}]])"));
    EXPECT_EQ(configs.summonGhostHp, 0.8F);
    EXPECT_EQ(configs.heroSpellIds[-1], (std::vector<int>{1003, 1000}));
    EXPECT_EQ(configs.heroSpellIds[1], (std::vector<int>{1000}));
    EXPECT_EQ(SpellConfig::_bookTypes[10007], 1);
    // Two lists name this book for the same spell, and the set holds it once.
    EXPECT_EQ(SpellConfig::_book2spell[10007], (std::set<int>{1000}));
    EXPECT_EQ(configs.getSpellConfig(1003)->getSummonedClass(), &ClassType::robber_none);
    ASSERT_TRUE(configs.getSpellConfig(1702)) << "a spell without a record has a configuration too";
    EXPECT_EQ(configs.getSpellConfig(1702)->getLevelSize(), 0);
    EXPECT_EQ(configs.getSpellConfig(999), nullptr);

    configs.loadSpellConfig(parameters, json(R"([[{"t": 1001}]])"));
    EXPECT_EQ(configs.heroSpellIds, (std::map<int, std::vector<int>>{{-1, {1001}}}));
}

TEST_F(BattleConfigsTest, LearnsWhereMaterialsAreWon) {
    // Only 11001 is kept: "0" and "iron" are no usable ids, and 11002 has no sources. Its pairs
    // are type and value, so both pairs of type 1 join into 3 and 7, while type 99 and the bare 2
    // are dropped.
    configs.initRewardSourceFromJson(
        json(R"({"0": [[1, 5]], "iron": [[1, 5]], "11001": [[1, 3], [99, 4], [1, 7], 2],
                                              "11002": []})"));
    ASSERT_EQ(configs.rewardSources.size(), 1U);
    EXPECT_EQ(configs.rewardSources[11001].size(), 1U);
    EXPECT_EQ(configs.rewardSources[11001][&RewardSourceType::rs_map], (std::vector<int>{3, 7}));
    // A reply of the wrong shape empties the table instead of keeping the old one.
    configs.initRewardSourceFromJson(json("[1, 2]"));
    EXPECT_TRUE(configs.rewardSources.empty());
}

TEST_F(BattleConfigsTest, SurvivesFilesThatHoldAnything) {
    const char* hostile[] = {
        "null",
        "7",
        "\"text\"",
        "{}",
        "[null, 7, \"text\", [], {}, [[]]]",
        R"([{"t": "x", "wid": {}, "ak_timings": 3, "classes": {"a": 1}, "v": [[1]], "o_l": "x", "open": 5, "metas": {}}])",
        R"([{"t": 2, "id": 9e99, "hero_t": {}, "classes": [{"t": 20, "r_l": [[]], "c_l": [7, {"hp": 1e300}]}]}])",
        R"([[{"t": 1000, "open": [3, {"lv": "x"}], "v": [1, null, {"rg_x": "far", "mp": [], "v": 1e300}]}]])",
    };
    // Each text goes to all of these loaders, so a shape meant for one of them is also a wrong
    // shape for the others. The numbers 9e99 and 1e300 lie outside the range of int and float.
    // Whatever was loaded, spell 1000 must still have a configuration.
    for (const char* text : hostile) {
        SCOPED_TRACE(text);
        const Json::Value rows = json(text);
        configs.loadWarConfig(rows);
        configs.loadAttackDefenceConfig(rows);
        configs.loadWeaponConfigs(rows);
        configs.loadRedblueConfig(rows);
        configs.loadSpellConfig(rows, rows);
        configs.loadEquipSkinConfig(rows);
        configs.loadHeroFaceConfig(rows);
        configs.loadTotemConfig(rows);
        configs.loadSetBonusConfig(rows);
        configs.initRewardSourceFromJson(rows);
        EXPECT_TRUE(configs.getSpellConfig(1000));
    }
}
