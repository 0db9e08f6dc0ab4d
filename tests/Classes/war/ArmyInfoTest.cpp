/*
 * Tests what an army consists of and what strengthens it. Rows of numbers are read into an
 * ArmyInfo and written back, or checked before use; totems and technologies are then applied to
 * units, walls and heroes. The numbers come from the small tables of the fixture, where a unit has
 * 1000 life, so an expected value can be worked out by hand.
 */
#include "Classes/configs/ArmTechConfig.h"
#include "Classes/configs/ArmTechType.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/war/Bonus.h"
#include "Classes/war/BonusInfo.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/Unit.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

struct Armies : BattleTest {
    // The tables are shared and the fixture does not load totem values anew, so they would reach
    // later tests.
    ~Armies() override { configs.totemValues.clear(); }

    static ArmyInfo army(const Rows& rows) {
        ArmyInfo info;
        info.initiate(rows, 2);
        return info;
    }
};

TEST_F(Armies, AreWrittenAsTheyWereRead) {
    const Rows rows{{10120},
                    {20, 0, 1, 5},
                    {530, 0, 2, 3, -1, 1000, 4, -1, 3, 2, 1, 2, 11, 2, 3, 3, 2, 4, 5, 5, 24000, 6, 0, -1},
                    {600, 500},
                    {900, ArmTechType::life_value.id, 3}};
    const ArmyInfo info = army(rows);
    EXPECT_EQ(info.getData(), rows);
    // The layout keeps class, column and row and drops the level, so {20, 0, 1, 5} becomes {20, 1,
    // 5}. Rows that place nobody are left out.
    EXPECT_EQ(info.getLayoutData(), (Rows{{20, 1, 5}, {530, 2, 3}}));
    ASSERT_TRUE(info.getHeroInfo());
    EXPECT_EQ(info.getHeroInfo()->getEquipIds(), std::vector<int>{24000});

    // The row 900 itself stays; only its pair with level 0 goes.
    EXPECT_EQ(army({{77, 1}, {}, {20, 0}, {100, 0, 0, 0}, {900, 1, 0}}).getData(), Rows{{900}})
        << "what no army can have is left out, and technologies that nobody has studied";
}

TEST_F(Armies, AreRefusedWhenTheyDoNotFitIntoTheirRows) {
    const auto check = [](int row) {
        // Fills a single row up to its capacity. The units share one column, and the check does
        // not object to that.
        Rows rows(UnitArmy::kRowCapacity, {20, 0, 6, row});
        rows.push_back({600, 500});
        return ArmyInfo::check(rows);
    };
    EXPECT_EQ(check(1), "");
    EXPECT_NE(check(0), "") << "there the wall needs its place";
}

TEST_F(Armies, GrowStrongerByTheirTotemsTheWallByItsOwn) {
    struct Case {
        ClassType& totem;
        float hp, attack, defence, wall;
    };
    // The first totems add a number, the tenth a percentage: attack 10 + 5 and 10 + 50% both give
    // 15, while life 500 becomes 505 or, with 20%, 600.
    configs.totemValues = {{10100, 5}, {10109, 50}, {10110, 5}, {10120, 5}, {10129, 20}, {10130, 1000}};
    for (const Case& test :
         {Case{ClassType::at_totem1, 500, 15, 0, 500}, Case{ClassType::at_totem_10, 500, 15, 0, 500},
          Case{ClassType::df_totem1, 500, 10, 5, 500}, Case{ClassType::hp_totem1, 505, 10, 0, 500},
          Case{ClassType::hp_totem_10, 600, 10, 0, 500}, Case{ClassType::wall_totem1, 500, 10, 0, 1500}}) {
        // The bonus changes the data in place, so each case starts with new values.
        UnitBattleData unit{.hp = 500, .at = 10};
        UnitBattleData wall{.hp = 500};
        const Bonus bonus(BonusInfo::create(&test.totem));
        bonus.affect(&ClassType::orge_none, &unit);
        bonus.affect(&ClassType::wall_none, &wall);
        EXPECT_EQ(std::vector({unit.hp, unit.at, unit.ar, wall.hp}),
                  std::vector({test.hp, test.attack, test.defence, test.wall}))
            << test.totem.name;
    }
}

TEST_F(Armies, KeepThePlayersTechnologiesFromWaveToWave) {
    Json::Value techs(Json::arrayValue);
    techs[0]["t"] = ArmTechType::life_value.id;
    techs[0]["l"] = read(R"([{"v": 10}, {"v": 20}])");
    ArmTechConfig::sharedConfigs()->fromJson(techs);

    BattleManager battle(nullptr);
    battle.prepareFight();
    UnitArmy& left = *battle.getLeftArmy();
    left.initWithArmyInfo(army({{900, ArmTechType::life_value.id, 2}}));
    // The second wave names level 1, but level 2 from the first still counts: 1000 life and 20%
    // make 1200, where level 1 would give 1100.
    left.initWithArmyInfo(army({{20, 0, 0, 0}, {530, 0, 0, 1}, {900, ArmTechType::life_value.id, 1}}));
    EXPECT_EQ(at(battle, true, 0, 0).getMaxData().hp, 1200);
    EXPECT_EQ(at(battle, true, 0, 1).getMaxData().hp, 1000) << "a hero learns nothing from them";
    // The technologies are shared as well and are emptied for the tests that follow.
    ArmTechConfig::sharedConfigs()->fromJson(Json::Value(Json::arrayValue));
}

TEST_F(Armies, OfTheServerNeedNoWallButKnownLevels) {
    const std::string wall = ", [" + std::to_string(ClassType::wall_none.id) + ", 100]";
    // The bracket stays open so that each check can add its own level, place and walls.
    const std::string ogre = "[[" + std::to_string(ClassType::orge_none.id);
    EXPECT_EQ(BattleLayout::check(read(ogre + ", 0, 0, 0]]")), "");
    EXPECT_EQ(BattleLayout::check(read(ogre + ", 0, 0, 0]" + wall + wall + "]")), "several walls");
    EXPECT_EQ(BattleLayout::check(read(ogre + ", 99, 0, 0]]")), "an unknown level");
    EXPECT_NE(BattleLayout::check(read("{}")), "");
}

}  // namespace
