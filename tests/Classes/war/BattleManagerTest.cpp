/*
 * Tests the course of a battle: how frames are cut into ticks, who wins, and what listeners hear
 * at the end. Fights are begun with one unit and a wall of 1000 on each side, and are moved on by
 * hand.
 */
#include "Classes/war/BattleListener.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/Unit.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

struct Battles : BattleTest {
    const Rows one{{20, 0, 6, 0}};
};

TEST_F(Battles, RunInStepsAndCarryTheRestOfAFrame) {
    const auto battle = begin(one, one);
    battle->update(0.05f);
    // A tick takes 0.02 seconds, so 0.05 makes two and leaves 0.01. The next 0.01 completes the
    // third.
    EXPECT_EQ(battle->getTick(), 2);
    EXPECT_FLOAT_EQ(battle->getLastStepTime(), 0.04f);
    battle->update(0.01f);
    EXPECT_EQ(battle->getTick(), 3);

    BattleManager waiting(nullptr);
    waiting.prepareFight();
    // A battle that is prepared but not started lets time pass without a tick.
    waiting.update(1);
    EXPECT_EQ(waiting.getTick(), 0);
}

TEST_F(Battles, GoToTheRightArmyWhenBothHaveLost) {
    const auto battle = begin(one, one);
    for (const bool isLeft : {true, false})
        battle->getArmy(isLeft)->getWall()->damage(2000);
    run(*battle, 1);
    EXPECT_EQ(battle->getState(), BattleManager::kEnded);
    EXPECT_EQ(battle->getRightArmy()->getState(), UnitArmy::kWonState);
    EXPECT_FALSE(battle->isLeftWin());
}

TEST_F(Battles, EndOnceAndEndWhatStillWaits) {
    // Listens to the battle and to one of its skills. It is declared before the battle and so
    // outlives it.
    struct Watcher final : BattleListener, EntityListener {
        void onBattle_End(bool leftWins) override { ends.push_back(leftWins); }
        void onBattle_AddUnit(Unit*) override {}
        void onBattle_RemoveUnit(Unit*) override {}
        void onBattle_TotemChanged(BonusSet*) override {}
        void onBattle_AddThrown(Thrown*, int) override {}
        void onBattle_AddPickItem(RedBluePickItem*) override {}
        void onBattle_RenderEvent(int, float) override {}
        void onTargetFinish() override { ++finished; }

        std::vector<bool> ends;
        int finished = 0;
    } watcher;
    const auto battle = begin(one, one, &watcher);
    SkillActionManager& skills = battle->getSkillManager();
    skills.startHealthSingleAction(&at(*battle, true, 6, 0), true, 1, 9, 0);
    std::vector<Entity*> running;
    skills.fetchActiveEntity(2, running);
    ASSERT_EQ(running.size(), 1U);
    // The healing is still running when the battle ends, and its listener has to be told all the
    // same.
    running[0]->listener = &watcher;

    battle->postBattleRetreatInput();
    battle->postBattleRetreatInput();
    battle->getRightArmy()->getWall()->damage(2000);
    // Further ticks after the end would show a second report.
    run(*battle, 3);
    EXPECT_EQ(watcher.ends, std::vector<bool>{false}) << "whoever retreats has lost, whatever else happens";
    EXPECT_EQ(watcher.finished, 1) << "a screen may wait for it";
    EXPECT_EQ(at(*battle, true, 6, 0).getState(), Unit::kLost);
}

}  // namespace
