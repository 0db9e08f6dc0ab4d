#pragma once

#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/UnitHelper.h"
#include "tests/Classes/war/BattleTables.h"

#include <gtest/gtest.h>

/// Battles on small tables.
struct BattleTest : testing::Test, BattleTables {
    using Rows = std::vector<std::vector<int>>;

    /// The row of a hero with spells, each at level 0, and potions.
    static std::vector<int> hero(const ClassType& type, int column, int row, const std::vector<int>& spells,
                                 int red = 0, int blue = 0) {
        std::vector<int> data{type.id, 0, column, row, -1};
        for (const int spell : spells)
            data.insert(data.end(), {spell, 0});
        data.insert(data.end(), {-1, red, blue, -1});
        return data;
    }

    /// Begins a fight of these armies, each with a wall of 1000.
    static std::unique_ptr<BattleManager> begin(Rows left, Rows right, BattleListener* listener = nullptr) {
        auto battle = std::make_unique<BattleManager>(listener);
        battle->prepareFight();
        battle->getRandom().SetRandomSeed(1);
        for (const bool isLeft : {true, false}) {
            Rows& rows = isLeft ? left : right;
            rows.push_back({ClassType::wall_none.id, 1000});
            EXPECT_EQ(ArmyInfo::check(rows), "");
            ArmyInfo army;
            army.initiate(rows, 2);
            battle->getArmy(isLeft)->initWithArmyInfo(army);
        }
        battle->startFight();
        return battle;
    }

    static void run(BattleManager& battle, int ticks) {
        while (ticks-- > 0)
            battle.update(BattleManager::kTick);
    }

    /// Whoever was placed there.
    static Unit& at(const BattleManager& battle, bool isLeft, int column, int row) {
        return *UnitHelper::getUnitByLeftBottom(battle.getArmy(isLeft), column, row);
    }

    /// How many numbers the battle has drawn since its generator was in this state.
    static int drawnSince(int state, BattleManager& battle) {
        BattleRandom random;
        random.SetRandomSeed(state);
        int count = 0;
        while (random.random_seed() != battle.getRandom().random_seed() && count < 1000) {
            (void)random.random();
            ++count;
        }
        return count;
    }
};
