/*
 * Checks how an army places its units, takes in and releases helpers, and loses a fight. Battles
 * are begun from rows of class, a second number, column and row, and then changed by direct
 * damage, suspension or added units. Because the army acts on most of this during its ticks, a
 * test makes its change, runs the battle and looks afterwards; 50 ticks are a second.
 */
#include "Classes/war/BattleListener.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/UnitInfo.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

struct UnitArmies : BattleTest {
    static Unit& summon(BattleManager& battle, int row, float life) {
        auto unit =
            std::make_unique<Unit>(UnitInfo::create(&ClassType::pikeman_none, 0, 6, row), true, battle, true);
        unit->setSummonLife(life);
        // Ownership passes to the army. It answers null when the row is full or does not exist,
        // and the result is used unchecked, so call this with a free row.
        Unit* const added = battle.getLeftArmy()->addUnit(std::move(unit));
        added->startFight();
        return *added;
    }
};

// A knight two cells wide in column 2 fills columns 2 and 1, from 4 to 6. The right side is the
// mirror image about 7.5, so 6 to 7 becomes 8 to 9. The last pair of each list is the wall, behind
// column 6.
TEST_F(UnitArmies, StandInTheirColumnsFromTheCentreOutwards) {
    change(GlobalType::knight, "wid", 2);
    const auto battle = begin({{20, 0, 3, 0}, {20, 0, 0, 0}, {60, 0, 2, 0}}, {{20, 0, 0, 0}, {60, 0, 2, 0}});
    const auto extents = [&](bool isLeft) {
        std::vector<std::pair<float, float>> list;
        for (const Unit* unit : battle->getArmy(isLeft)->getRows()[0])
            list.emplace_back(unit->getLeft(), unit->getRight());
        return list;
    };
    using Extents = std::vector<std::pair<float, float>>;
    EXPECT_EQ(extents(true), (Extents{{6, 7}, {4, 6}, {3, 4}, {-1, 0}}));
    EXPECT_EQ(extents(false), (Extents{{8, 9}, {9, 11}, {15, 16}}));
}

TEST_F(UnitArmies, LoseWithTheirWallOrTheirLastFighter) {
    const Rows one{{20, 0, 6, 0}};
    enum Loss { kWall, kFighter };
    for (const Loss loss : {kWall, kFighter}) {
        const auto battle = begin(one, one);
        const auto defeat = [&](bool isLeft) {
            UnitArmy& army = *battle->getArmy(isLeft);
            (loss == kWall ? army.getWall() : army.getLivingUnits()[0])->damage(2000);
        };
        run(*battle, 1);
        // Shows that the fight was still open before the blow, so the win must come from it. The
        // 2000 damage exceeds a life of 1000.
        EXPECT_EQ(battle->getState(), BattleManager::kFighting);
        defeat(false);
        run(*battle, 1);
        EXPECT_TRUE(battle->isLeftWin());
    }
}

// Both helpers may stay 0.5 seconds, or 25 ticks, but one is frozen for 50. At tick 30 the free
// one is gone and the frozen one remains; by tick 60 it has left too. Helpers are neither entered
// in the army info nor listed among the dead, so they do not count as losses.
TEST_F(UnitArmies, LetFrozenHelpersGoOnlyWhenTheyHaveThawed) {
    const auto battle = begin({{20, 0, 6, 0}}, {{20, 0, 6, 5}});
    UnitArmy& army = *battle->getLeftArmy();
    Unit& frozen = summon(*battle, 1, 0.5f);
    Unit& free = summon(*battle, 2, 0.5f);
    frozen.toSuspend(UnitSuspend::kFreeze, 1);
    run(*battle, 30);
    EXPECT_FALSE(free.isAlive());
    EXPECT_TRUE(frozen.isAlive());
    EXPECT_EQ(army.getArmyInfo()->getUnits().size(), 2U) << "the soldier and the wall";
    run(*battle, 30);
    EXPECT_FALSE(frozen.isAlive());
    EXPECT_EQ(army.getRows()[1].getCount() + army.getRows()[2].getCount(), 0);
    EXPECT_TRUE(army.getDeadUnits().empty());
}

TEST_F(UnitArmies, ThawTheFrozenOneOfTwoInACell) {
    const auto battle = begin({{20, 0, 6, 0}}, {{20, 0, 6, 5}});
    // Given 9 seconds to stay, so that it cannot leave during the test.
    Unit& frozen = summon(*battle, 0, 9);
    Unit& soldier = at(*battle, true, 6, 0);
    soldier.toSuspend(UnitSuspend::kStun, 1);
    frozen.toSuspend(UnitSuspend::kFreeze, 1);
    // Four taps take 0.8 of the one second of ice, leaving 10 ticks, so 20 suffice. Untouched,
    // either suspension would last 50.
    for (int tap = 0; tap < 4; ++tap)
        battle->postBattleClickIceInput(6, 0);
    run(*battle, 20);
    EXPECT_NE(frozen.getState(), Unit::kSuspended);
    EXPECT_EQ(soldier.getState(), Unit::kSuspended) << "no tap wakes the stunned";
}

// The rows just outside the range are refused. Row 7 starts empty, so it takes exactly
// kRowCapacity units before the next is turned away.
TEST_F(UnitArmies, RefuseWhoHasNoRoom) {
    const auto battle = begin({{20, 0, 6, 0}}, {{20, 0, 6, 5}});
    const auto place = [&](int row) {
        return battle->getLeftArmy()->addUnit(std::make_unique<Unit>(
            UnitInfo::create(&ClassType::pikeman_none, 0, 6, row), true, *battle, true));
    };
    EXPECT_EQ(place(-1), nullptr);
    EXPECT_EQ(place(UnitArmy::kRows), nullptr);
    for (int i = 0; i < UnitArmy::kRowCapacity; ++i)
        EXPECT_NE(place(7), nullptr);
    EXPECT_EQ(place(7), nullptr);
}

}  // namespace
