/*
 * Checks the tables that say what each level of a building or technology costs, gives and demands.
 * A test loads rows into the one shared object of a table and asks it by level, hero or class. The
 * tables do not agree on where levels begin or on what an unknown key answers, so each test fixes
 * the convention of its table. TechsConfig comes last because it draws on the others.
 */
#include "Classes/configs/ArmTechConfig.h"
#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BldFixConfig.h"
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/DepotConfig.h"
#include "Classes/configs/StoreConfig.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/configs/UnitLabConfig.h"
#include "Classes/utils/JsonUtil.h"

#include <gtest/gtest.h>

namespace {

// The object is shared by the whole program, so rows from an earlier load stay until another
// replaces them. A test has to load what it relies on.
template <class Table>
Table* load(const char* json) {
    Table::sharedConfigs()->fromJson(JsonUtil::GetJsonFromString(json));
    return Table::sharedConfigs();
}

}  // namespace

TEST(BuildingTables, TellTheHighestLevelThatAHeroMayHave) {
    // The answer is the last row whose herolv is reached: hero 7 passes 3 and 5 and gets level 1,
    // hero 10 just reaches 2. Below the first row the store still answers 0, but the depot -1.
    const char* rows = R"([{"herolv": 3}, {"herolv": 5}, {"herolv": 10}])";
    const StoreConfig* store = load<StoreConfig>(rows);
    EXPECT_EQ(store->getStoreLvByHeroLv(7), 1);
    EXPECT_EQ(store->getStoreLvByHeroLv(10), 2);
    EXPECT_EQ(store->getStoreLvByHeroLv(1), 0);
    EXPECT_EQ(load<DepotConfig>(rows)->getDepotLvByHeroLv(1), -1) << "not even the first level";
}

TEST(BuildingTables, FindTheRowOfALevel) {
    // The store counts levels from 0 and lifts -1 to the first row. The depot counts from 1, so
    // its level 2 is the second row.
    const StoreConfig* store = load<StoreConfig>(R"([{"v": 10}, {"v": 20}, {"v": 30}])");
    EXPECT_EQ(store->getInfoByStoreLv(2)->v, 30);
    EXPECT_EQ(store->getInfoByStoreLv(-1)->v, 10);
    EXPECT_EQ(store->getInfoByStoreLv(3), nullptr);

    const DepotConfig* depot = load<DepotConfig>(R"([{"herolv": 1}, {"herolv": 4}, {"herolv": 9}])");
    EXPECT_EQ(depot->getInfoByDepotLv(2)->herolv, 4);
    EXPECT_EQ(depot->getInfoByDepotLv(10), nullptr);
}

TEST(BuildingTables, KeepTheirRowsWhenTheFileHasNone) {
    // An object in place of the list changes nothing, but any list replaces the rows. Entries that
    // are no objects become rows of zeros, and an empty list leaves none.
    load<StoreConfig>(R"([{"v": 10}])");
    EXPECT_EQ(load<StoreConfig>("{}")->getInfoByStoreLv(0)->v, 10);
    EXPECT_EQ(load<StoreConfig>(R"([5, "x"])")->getInfoByStoreLv(0)->v, 0);
    EXPECT_EQ(load<StoreConfig>("[]")->getInfoByStoreLv(0), nullptr);
}

TEST(BarrackConfig, OpensClassesLevelByLevel) {
    // The outer index is the hero, so hero 0 has an empty list and hero 1 three levels. A level
    // that opens no class keeps its place as null, so the position in the list remains the level.
    const BarrackConfig* barrack = load<BarrackConfig>(
        R"([[], [{"herolv": 0, "v": 20}, {"herolv": 4, "v": 10}, {"herolv": 8, "v": 5}]])");
    EXPECT_EQ(barrack->getUnitList(1),
              (std::vector<ClassType*>{&ClassType::pikeman_none, &ClassType::orge_none, nullptr}));
    EXPECT_EQ(barrack->getBarrackLvByClassType(1, &ClassType::orge_none), 1);
    // A class that is not listed answers 0, which is also the level of the first class.
    EXPECT_EQ(barrack->getBarrackLvByClassType(1, &ClassType::mage_none), 0);
    EXPECT_EQ(barrack->getBarrackLvByHeroLv(1, 7), 1);
    EXPECT_EQ(barrack->getHeroLvByBuildingLv(1, 2), 8);
    EXPECT_EQ(barrack->getInfoByBarrackLv(1, -1), nullptr);
    for (const int hero : {-1, 0, 2}) {
        EXPECT_TRUE(barrack->getUnitList(hero).empty()) << hero;
        EXPECT_EQ(barrack->getBarrackLvByHeroLv(hero, 30), 0) << hero;
    }
}

TEST(UnitLabConfig, TellsWhichHeroOpensALevel) {
    // Levels count from 1 here: level 2 of class 20 is the second entry and needs hero level 3.
    // The highest level is that of the longest list among the classes of a hero.
    const UnitLabConfig* lab = load<UnitLabConfig>(
        R"([[{"cls": 20, "l": [{"v": 1}, {"v": 3}, {"v": 6}]}, {"cls": 10, "l": [{"v": 2}]}]])");
    EXPECT_EQ(lab->getMaxLv(0), 3);
    EXPECT_EQ(lab->getOpenLv(0, &ClassType::pikeman_none, 2), 3);
    EXPECT_EQ(lab->getOpenLv(0, &ClassType::pikeman_none, 0), 0);
    EXPECT_EQ(lab->getOpenLv(0, &ClassType::orge_none, 3), 0) << "this class has fewer levels";
    EXPECT_EQ(lab->getOpenLv(0, &ClassType::mage_none, 1), 0);
    EXPECT_EQ(lab->getMaxLv(1), 0);
    EXPECT_EQ(lab->getMaxLv(-1), 0);
}

TEST(ArmTechConfig, JoinsRowsOfTheSameType) {
    // The two rows of type 1 are put one after the other, giving levels 0 and 1. Hero 13 reaches
    // the 12 but not the 14 and stays at level 0.
    const ArmTechConfig* tech = load<ArmTechConfig>(
        R"([{"t": 1, "l": [{"v": 5, "herolv": 12}]}, {"t": 2, "l": []}, {"t": 1, "l": [{"v": 7, "herolv": 14}]}])");
    EXPECT_EQ(tech->getMaxLevel(1), 2);
    EXPECT_EQ(tech->getLevelData(1, 1)->v, 7);
    EXPECT_EQ(tech->getLevelData(1, 2), nullptr);
    EXPECT_EQ(tech->getMaxLevel(7), 0);
    EXPECT_EQ(tech->getLevelByHero(1, 13), 0);
}

TEST(BldFixConfig, CostsNothingWhatItDoesNotKnow) {
    const BldFixConfig* fix = load<BldFixConfig>(R"([{"name": "smith", "l": [10, 20]}, {"name": "mine"}])");
    EXPECT_EQ(fix->getFixCost("smith", 1), 20);
    EXPECT_EQ(fix->getFixCost("smith", 2), 0);
    EXPECT_EQ(fix->getFixCost("smith", -1), 0);
    EXPECT_EQ(fix->getFixCost("mine", 0), 0);
    EXPECT_EQ(fix->getFixCost("wall", 0), 0);
}

TEST(BuyExtendedConfig, KeepsTheListThatAFileLeavesOut) {
    load<BuyExtendedConfig>(
        R"({"eng_l": [{"t": 0, "v": 50, "cost": 20}], "popu_l": [{"lv": 5, "popu": 10, "price": 50}]})");
    // An empty list clears the steps, while the missing popu_l leaves those of the first file in
    // place.
    const BuyExtendedConfig* steps = load<BuyExtendedConfig>(R"({"eng_l": []})");
    EXPECT_TRUE(steps->getEngSteps().empty());
    ASSERT_EQ(steps->getPopuSteps().size(), 1u);
    EXPECT_EQ(steps->getPopuSteps()[0].price, 50);
}

TEST(TechsConfig, AsksTheTableOfTheTechnology) {
    // Both tables are loaded first because TechsConfig only passes the question on. For arms the
    // last argument picks the hero's list, so 1 finds the cost of 7.
    load<StoreConfig>(R"([{"cost": 0, "herolv": 0}, {"cost": 500, "herolv": 5}])");
    load<BarrackConfig>(R"([[], [{"cost": 7, "herolv": 2}]])");
    EXPECT_EQ(TechsConfig::getMaxTechLevel(&TechType::store, 9, 0), 1);
    EXPECT_EQ(TechsConfig::getTechStudyCost(&TechType::store, 1, 0), 500);
    EXPECT_EQ(TechsConfig::getStudyNeedLv(&TechType::store, 1, 0), 5);
    EXPECT_EQ(TechsConfig::getTechStudyCost(&TechType::store, 2, 0), 0);
    EXPECT_EQ(TechsConfig::getTechStudyCost(&TechType::arms, 0, 1), 7);
    EXPECT_EQ(TechsConfig::getTechStudyCost(&TechType::lab, 0, 1), 0);
    EXPECT_EQ(TechsConfig::getMaxTechLevel(nullptr, 9, 0), 0);
}
