/*
 * Loads single spells and checks what their records mean: when levels open and what they cost, how
 * the spell is cast, and which numbers a level has. Most tests go through load, which wraps one
 * record as a list of lists for BattleConfigs and fetches the finished SpellConfig from it.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/SpellAbilityType.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/utils/JsonUtil.h"

#include <gtest/gtest.h>

namespace {

struct SpellConfigTest : testing::Test {
    /// A spell of everybody's list.
    const SpellConfig& load(int id, const std::string& members) {
        const std::string record = "{\"t\": " + std::to_string(id) + ", " + members + "}";
        configs.loadSpellConfig({}, JsonUtil::GetJsonFromString("[[" + record + "]]"));
        // The spell belongs to configs, so the reference must not outlive the fixture.
        return *configs.getSpellConfig(id);
    }

    BattleConfigs configs;
};

}  // namespace

TEST_F(SpellConfigTest, OpensItsLevelsAsThePlayerGrows) {
    // Levels count from 0 while players start at 1: a player of level 5 has reached spell level 1,
    // and -1 means that none is open yet.
    const SpellConfig& spell =
        load(1000, R"("open": [{"lv": 1, "v": 10}, {"lv": 5, "v": 20, "bid": 10007, "bnum": 2},
                                                      {"lv": 10, "v": 40, "bid": 1}])");
    const std::pair<int, int> highest[] = {{0, -1}, {1, 0}, {4, 0}, {5, 1}, {9, 1}, {10, 2}, {99, 2}};
    for (const auto& [player, level] : highest)
        EXPECT_EQ(spell.getOpenLevel(player), level) << player;
    EXPECT_TRUE(spell.isOpenLevel(5));
    EXPECT_FALSE(spell.isOpenLevel(6));
    EXPECT_EQ(spell.getOpenLevel(), 1);
    // The argument is a spell level, and the answer is the player's level that opens it. Outside
    // the list it is 100000, which none of the players above reaches.
    EXPECT_EQ(spell.getNextOpenLevel(2), 10);
    for (const int level : {-1, 3})
        EXPECT_EQ(spell.getNextOpenLevel(level), 100000) << level;

    // The cost runs from the second argument up to and including the first: 10 + 20 + 40 = 70. A
    // target past the end stops at the last level, so 9 from 1 costs 20 + 40 = 60, and a target
    // below the start costs nothing.
    EXPECT_EQ(spell.getOpenCost(2, 0), 70);
    EXPECT_EQ(spell.getOpenCost(9, 1), 60);
    EXPECT_EQ(spell.getOpenCost(1, 2), 0);

    EXPECT_EQ(spell.getBookType(1), 10007);
    EXPECT_EQ(spell.getBookNum(1), 2);
    // Level 2 does have a bid, but the value 1 is not reported as a book.
    for (const int level : {-1, 0, 2, 5})
        EXPECT_EQ(spell.getBookType(level), 0) << level;
}

TEST_F(SpellConfigTest, IsCastInTheWayOfItsLaunchCode) {
    EXPECT_TRUE(load(1000, R"("lt": 3)").isTap());
    EXPECT_TRUE(load(1000, R"("lt": 10)").isDrag());
    EXPECT_TRUE(load(1000, R"("lt": 10)").is2Unit());
    EXPECT_FALSE(load(1000, R"("lt": 11)").is2Unit());
    EXPECT_TRUE(load(1000, R"("lt": 25)").isPassive());
}

TEST_F(SpellConfigTest, ControlsOnlyEnemies) {
    // The ctrl flag alone does not decide: forself or launch code 20 overrules it.
    EXPECT_TRUE(load(1000, R"("lt": 3, "ctrl": true)").isControl());
    EXPECT_FALSE(load(1000, R"("lt": 3, "ctrl": true, "forself": true)").isControl());
    EXPECT_FALSE(load(1000, R"("lt": 20, "ctrl": true)").isControl());
}

TEST_F(SpellConfigTest, HasTheNumbersOfEachLevel) {
    const SpellConfig& spell = load(1000, R"("v": [{"mp": 20, "rg_x": 2.5, "v": 1.5}, {"slv": 4}])");
    const SpellConfig::LevelConfig* level = spell.getLevelConfig(0);
    ASSERT_TRUE(level);
    EXPECT_EQ(level->mana, 20);
    EXPECT_EQ(level->value, 1.5F);
    EXPECT_EQ(spell.getLevelConfig(1)->summonLevel, 4);
    EXPECT_EQ(spell.getRange(0), 2.5F);
    for (const int outside : {-1, 2}) {
        EXPECT_EQ(spell.getLevelConfig(outside), nullptr);
        EXPECT_EQ(spell.getRange(outside), 0);
    }

    // Each member of the record makes one ability, even mp, for which there is no
    // SpellAbilityType. Code that goes through the list must expect a null type.
    ASSERT_EQ(level->abilities.size(), 3U);
    EXPECT_EQ(level->abilities[0].type, nullptr);
    EXPECT_EQ(level->abilities[1].type, &SpellAbilityType::rg_x);
    EXPECT_EQ(level->abilities[2].type, &SpellAbilityType::v);
}

TEST_F(SpellConfigTest, KeepsWhatAnotherListDoesNotRepeat) {
    configs.loadSpellConfig(
        {}, JsonUtil::GetJsonFromString(R"([[{"t": 1000, "cd": 5, "open": [{}], "v": [{"v": 1}]}],
                                                                [{"t": 1000, "v": [{"v": 2}]}]])"));
    const SpellConfig& spell = *configs.getSpellConfig(1000);
    // The second list has no cd, so the 5 of the first stays, while its v replaces the value of
    // level 0 instead of adding a level 1.
    EXPECT_EQ(spell.getCoolDown(), 5);
    EXPECT_EQ(spell.getLevelSize(), 1);
    EXPECT_EQ(spell.getLevelConfig(0)->value, 2);
    EXPECT_EQ(spell.getLevelConfig(1), nullptr) << "the levels of both lists are the same ones";
}
