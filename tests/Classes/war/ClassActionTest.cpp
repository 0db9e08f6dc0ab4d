/*
 * Checks what a soldier's class action does when its owner strikes or is struck: how many random
 * numbers it draws, how many shots it throws, whom it hits and whether it tries to block. strike()
 * forces one extra blow by hand and counts the draws, while the listener given to begin() collects
 * the targets of the shots. The draws are counted as strictly as the damage, because one number
 * more or less shifts whatever the same generator decides afterwards.
 */
#include "Classes/configs/AttackType.h"
#include "Classes/war/BattleListener.h"
#include "Classes/war/ClassAction.h"
#include "Classes/war/Thrown.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

struct Throws : BattleListener {
    void onBattle_End(bool /*leftWins*/) override {}
    void onBattle_AddUnit(Unit* /*unit*/) override {}
    void onBattle_RemoveUnit(Unit* /*unit*/) override {}
    void onBattle_TotemChanged(BonusSet* /*totems*/) override {}
    void onBattle_AddThrown(Thrown* thrown, int /*spellId*/) override {
        // Just the pointer is kept. The battles here are local to a test or a loop, so once one is
        // gone the pointers may be counted but not followed.
        targets.push_back(thrown->getTarget());
    }
    void onBattle_AddPickItem(RedBluePickItem* /*item*/) override {}
    void onBattle_RenderEvent(int /*event*/, float /*value*/) override {}

    std::vector<Unit*> targets;
};

struct ClassActions : BattleTest {
    /// One more blow of whoever stands in the left army's first cell. Returns how many numbers it drew.
    static int strike(BattleManager& battle) {
        const int state = battle.getRandom().random_seed();
        Unit& unit = at(battle, true, 0, 0);
        // The blow needs a target that the unit has already chosen, which is why callers let the
        // battle run ten ticks first.
        EXPECT_TRUE(unit.getTarget());
        unit.getClassAction()->onUnitDoAttack(&unit);
        return drawnSince(state, battle);
    }

    Throws throws;
};

TEST_F(ClassActions, DrawWhatTheirShotsNeed) {
    const struct {
        ClassType& type;
        int enemyColumn;
        int draws;
        std::size_t shots;
    } cases[] = {
        {ClassType::pikeman_none, 0, 0, 0},     {ClassType::hackbuteer_none, 0, 2, 1},
        {ClassType::hackbuteer_arrow, 0, 0, 1}, {ClassType::hackbuteer_sting, 0, 0, 1},
        {ClassType::goblin_none, 6, 4, 1},      {ClassType::goblin_multi, 0, 0, 0},
        {ClassType::copter_none, 0, 4, 1},      {ClassType::copter_none2, 6, 5, 1},
    };
    for (const auto& [type, enemyColumn, draws, shots] : cases) {
        SCOPED_TRACE(type.name);
        change(*type.toUnitType(), "rg_x", 9);
        throws.targets.clear();
        const auto battle =
            begin({{type.id, 0, 0, 0}}, {{ClassType::orge_none.id, 0, enemyColumn, 0}}, &throws);
        run(*battle, 10);
        EXPECT_EQ(strike(*battle), draws);
        // The list holds what was thrown since clear(), the ten ticks included, so the count fits
        // only while no shot leaves before strike().
        EXPECT_EQ(throws.targets.size(), shots);
    }
}

TEST_F(ClassActions, SendTheRamsClawsToThreeEnemiesIfThereAreSoMany) {
    change(GlobalType::rams, "rg_x", 1.5);
    change(GlobalType::rams, "rg_y", 9);
    constexpr int kDrawsOfAClaw = 4;
    // Puts the near enemies into column 0 and the far ones into column 5, one to a row, and forces
    // one blow. It returns the draws that remain after 4 for each claw, which are those of the
    // ranking: with two near enemies, 9 draws less 2 * 4 leave 1.
    const auto attack = [this](std::size_t near, std::size_t far) {
        throws.targets.clear();
        Rows enemies;
        for (std::size_t i = 0; i < near + far; ++i)
            enemies.push_back({ClassType::orge_none.id, 0, i < near ? 0 : 5, static_cast<int>(i)});
        const auto battle = begin({{ClassType::rams_none.id, 0, 0, 0}}, enemies, &throws);
        run(*battle, 10);
        const int draws = strike(*battle);
        std::sort(throws.targets.begin(), throws.targets.end());
        // unique() finds equal neighbours only, hence the sorting. It returns the end just when no
        // enemy got two claws.
        EXPECT_EQ(std::unique(throws.targets.begin(), throws.targets.end()), throws.targets.end());
        return draws - kDrawsOfAClaw * static_cast<int>(throws.targets.size());
    };
    // Equal distances draw once each while the targets are ranked.
    EXPECT_EQ(attack(6, 0), 5 + 3);
    EXPECT_EQ(throws.targets.size(), 3U);
    // Ties among the far enemies may add draws, so this is a lower bound. Two enemies stand near,
    // so the third claw has to go to column 5.
    EXPECT_GE(attack(2, 3), 1 + 1);
    EXPECT_EQ(throws.targets.size(), 3U);
    EXPECT_EQ(attack(2, 0), 1);
    EXPECT_EQ(throws.targets.size(), 2U);
}

TEST_F(ClassActions, BlockOnlyTheirTypeOfAttackAndDrawOnlyThen) {
    const auto battle = begin({{ClassType::orge_none.id, 0, 0, 0}}, {{ClassType::pikeman_shield.id, 0, 0, 0},
                                                                     {ClassType::orge_shield.id, 0, 0, 1}});
    Unit& attacker = at(*battle, true, 0, 0);
    // Both counts start from this state, so the 1 below is the total of both calls. No tick may
    // run in between, since blows draw as well.
    const int state = battle->getRandom().random_seed();
    EXPECT_FALSE(at(*battle, false, 0, 1).getClassAction()->onTryBlock(&attacker)) << "that one blocks magic";
    EXPECT_EQ(drawnSince(state, *battle), 0);
    EXPECT_FALSE(at(*battle, false, 0, 0).getClassAction()->onTryBlock(&attacker)) << "never, but it tries";
    EXPECT_EQ(drawnSince(state, *battle), 1);
}

TEST_F(ClassActions, ReachWhoStandsBehindTheTarget) {
    const struct {
        ClassType& type;
        float reach;
        std::vector<float> damages;  // from the front to the back
    } cases[] = {{ClassType::pikeman_sting, 2.5f, {10, 5, 0, 0}},
                 {ClassType::pikeman_sting, 1.5f, {10, 0, 0, 0}},
                 {ClassType::hackbuteer_sting, 1.5f, {10, 5, 5, 0}}};
    for (const auto& [type, reach, damages] : cases) {
        SCOPED_TRACE(type.name);
        change(*type.toUnitType(), "rg_x", reach);
        Rows enemies;
        for (int column = 0; column < 4; ++column)
            enemies.push_back({ClassType::orge_none.id, 0, column, 0});
        const auto battle = begin({{type.id, 0, 0, 0}}, enemies);
        // Sixty ticks have to hold exactly one blow that lands; a second would take 20 from the
        // front enemy instead of 10.
        run(*battle, 60);
        for (int column = 0; column < 4; ++column) {
            EXPECT_EQ(1000 - at(*battle, false, column, 0).getCurrentData().hp,
                      damages[static_cast<std::size_t>(column)])
                << column;
        }
    }
}

}  // namespace
