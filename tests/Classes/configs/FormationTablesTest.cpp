/*
 * Checks two sorts of formation tables that divide their unit rows: some units are taken out of
 * the layout and remembered apart, and the rest form the army. A tutorial keeps the hero with
 * position and spells. A task keeps the number of removed units and their smallest positions.
 */
#include "Classes/configs/TutorialFormationConfig.h"
#include "Classes/configs/UnitTaskFormationConfig.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/HeroInfo.h"
#include "tests/Classes/war/BattleTables.h"

#include <gtest/gtest.h>

namespace {

struct FormationTables : testing::Test, BattleTables {
    /// The classes of an army, in its order.
    static std::vector<int> classes(const std::shared_ptr<BattleLayout>& layout) {
        std::vector<int> ids;
        for (const auto& unit : layout->getArmyInfo()->getUnits())
            ids.push_back(unit->getClassType()->id);
        return ids;
    }
};

TEST_F(FormationTables, KeepTheHeroOfATutorialApartFromItsArmy) {
    TutorialFormationConfig formations;
    // The second hero_orc row replaces the first, so the column is 3 and not 1. Unit 510 leaves
    // the army, and its spells 1000 and 4 stand between two -1. The short row [600, 5] still makes
    // a unit. The witch keeps 280 in her army, while orge loses 10.
    formations.fromJson(read(R"({"data": [
        {"name": "hero_elf", "data": [[520, 0, 1, 1]]},
        {"name": "hero_orc#old", "data": [[510, 0, 1, 1], [20, 0, 2, 2]]},
        {"name": "hero_orc#1", "data": [[20, 0, 2, 2], [510, 0, 3, 1, -1, 1000, 4, -1, 0, 0, 0, -1], [600, 5]]},
        {"name": "witch", "data": [[280, 0, 1, 1], [20, 0, 2, 2]]},
        {"name": "orge", "data": [[10, 0, 1, 1], [11, 0, 2, 2]]},
        {"name": "nobody", "data": []}]})"));
    EXPECT_FALSE(formations.getBattleLayout(&GlobalType::hero_elf)) << "it takes a \"#\" to name a hero's";
    EXPECT_EQ(classes(formations.getBattleLayout(&GlobalType::hero_orc)), (std::vector{20, 600}));
    EXPECT_EQ(formations.getHeroInfo(&GlobalType::hero_orc)->getColumn(), 3);
    EXPECT_EQ(formations.getHeroSpells(&ClassType::hero_orc_none), (std::vector{1000, 4}));
    EXPECT_EQ(classes(formations.getBattleLayout(&GlobalType::witch)), (std::vector{280, 20}));
    EXPECT_EQ(classes(formations.getBattleLayout(&GlobalType::orge)), std::vector{11});
    EXPECT_FALSE(formations.getHeroInfo(&GlobalType::orge));
    EXPECT_TRUE(formations.getEquipDatas(&ClassType::orge_none).empty());
}

TEST_F(FormationTables, RememberWhatTheyTookOutForATask) {
    configs.loadUnitTaskFormationConfig(read(R"([
        {"name": "ut", "data": [
            {"name": "pikeman_none", "data": [[10, 0, 5, 0], [20, 0, 3, 1], [20, 0, 4, 2]]},
            {"name": "pikeman_none", "data": [[20, 0, 6, 5]]}]},
        {"name": "hero_orc_none", "data": [{"name": "orge_none", "data": [[510, 0, 2, 4], [20, 0, 3, 1]]}]}])"));
    // The table named "ut" ends up here, the one named after a hero class in
    // heroUnitTaskFormations.
    const UnitTaskFormationConfig& tasks = *configs.unitTaskFormation;
    const auto& layouts = tasks.getUnitTaskBattleLayout(&ClassType::pikeman_none);
    ASSERT_EQ(layouts.size(), 2U);
    EXPECT_EQ(classes(layouts[0]), std::vector{10});
    EXPECT_EQ(classes(layouts[1]), std::vector<int>());
    // Both pikeman rows count together: three units of class 20 were removed. The smallest of
    // their columns 3, 4 and 6 is 3, and the smallest of 1, 2 and 5 is 1.
    EXPECT_EQ(tasks.getTaskUnitsCount(&ClassType::pikeman_none), 3);
    EXPECT_EQ(tasks.getTaskUnitsLeft(&ClassType::pikeman_none), 3);
    EXPECT_EQ(tasks.getTaskUnitsBottom(&ClassType::pikeman_none), 1);
    EXPECT_EQ(tasks.getTaskUnitsLeft(&ClassType::viking_none), 0);

    const UnitTaskFormationConfig& heroes = *configs.heroUnitTaskFormations[&ClassType::hero_orc_none];
    EXPECT_EQ(classes(heroes.getUnitTaskBattleLayout(&ClassType::orge_none).at(0)), std::vector{20});
    // The layout is found under the class of the task, but the removed unit under its own class;
    // the row of 510 ends in 4.
    EXPECT_EQ(heroes.getTaskUnitsBottom(&ClassType::hero_orc_none), 4);
}

}  // namespace
