/*
 * Times whole fights between two equal armies without drawing them. For each iteration startFight
 * builds a battle with the next seed, then the loop updates it tick by tick and lets both heroes
 * cast at intervals until the fight ends or reaches its limit. Building and destroying the battle
 * happen while the timer is paused. Ticks, living units and allocations are summed over all fights
 * and become the counters at the end.
 */
#include "benchmarks/Allocations.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigsLoader.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/UnitArmy.h"
#include "engine/testing/Folders.h"
#include "engine/testing/TestFolder.h"

#include <benchmark/benchmark.h>
#include <memory>

namespace {

constexpr int kGridRows = 6;
// With 50 ticks to a second this is 15000 ticks, five minutes, and stops a fight that nobody wins.
constexpr int kMaxTicks = 50 * 60 * 5;
constexpr int kWarmTicks = 50 * 5;

/// A hero and as many units on each side, which fill the grid from the centre.
std::unique_ptr<BattleManager> startFight(int units, int seed) {
    static constexpr int kClasses[] = {21, 10, 22, 31, 40, 32, 50};  // by column
    auto battle = std::make_unique<BattleManager>(nullptr);
    battle->prepareFight();
    battle->getRandom().SetRandomSeed(seed);
    std::vector<std::vector<int>> rows{{ClassType::wall_none.id, 5000}};
    // The grid fills column by column: unit 13 stands in column 2, row 1 and has class 22.
    for (int i = 0; i < units; ++i)
        rows.push_back({kClasses[i / kGridRows], 5, i / kGridRows, i % kGridRows});
    // The hero takes the next free cell. With 41 units that is column 6, row 5, the last cell of
    // the seven columns, so 41 is the most that fits. The spells 1500, 1501, 1002 and 1023 are
    // those that castAll launches.
    rows.push_back({ClassType::hero_soulblade_none.id, 5, units / kGridRows, units % kGridRows, -1, 1500, 5,
                    1501, 5, 1002, 5, 1023, 5, -1, 0, 0, -1});
    ArmyInfo army;
    army.initiate(rows, 2);
    battle->getLeftArmy()->initWithArmyInfo(army);
    battle->getRightArmy()->initWithArmyInfo(army);
    battle->startFight();
    return battle;
}

/// Every spell as soon as it is ready, with mana without end.
void castAll(Hero* hero) {
    if (!hero || !hero->isAlive()) return;
    hero->deltaMp(1000);
    for (const int spell : {1500, 1501, 1002, 1023})
        hero->postLaunchSpell(spell, 0, 7.5f, 3);
}

/// Whole fights, from a few units a side to a full grid.
void fight(benchmark::State& state) {
    const engine::TestFolder folder;
    engine::Files::setPackagePath(engine::buildFolder() + "/package");
    ConfigsLoader();
    long ticks = 0;
    long unitTicks = 0;
    long allocations = 0;
    int seed = 0;
    for (auto _ : state) {
        state.PauseTiming();
        auto battle = startFight(static_cast<int>(state.range(0)), ++seed);
        state.ResumeTiming();
        while (battle->getState() == BattleManager::kFighting && battle->getTick() < kMaxTicks) {
            // Twice in a simulated second, beginning with tick 0.
            if (battle->getTick() % 25 == 0) {
                castAll(battle->getLogicLeftHero());
                castAll(battle->getLogicRightHero());
            }
            const long before = countAllocations();
            battle->update(BattleManager::kTick);
            // The first 250 ticks of each fight, five seconds, add nothing to the sum of
            // allocations.
            if (battle->getTick() > kWarmTicks) allocations += countAllocations() - before;
            for (const bool isLeft : {true, false})
                unitTicks += static_cast<long>(battle->getArmy(isLeft)->getLivingUnits().size());
        }
        ticks += battle->getTick();
        state.PauseTiming();
        battle.reset();
        state.ResumeTiming();
    }
    using benchmark::Counter;
    state.counters["simulated_s/s"] = Counter(static_cast<double>(ticks) / 50, Counter::kIsRate);
    // An inverted rate is time divided by count, so this shows the seconds spent for one living
    // unit in one tick, which makes fights of different sizes comparable.
    state.counters["unit_tick"] =
        Counter(static_cast<double>(unitTicks), Counter::kIsRate | Counter::kInvert);
    state.counters["allocations/tick"] = static_cast<double>(allocations) / static_cast<double>(ticks);
    state.counters["fight_s"] = static_cast<double>(ticks) / 50 / static_cast<double>(state.iterations());
}
BENCHMARK(fight)->Arg(2)->Arg(11)->Arg(23)->Arg(41)->Unit(benchmark::kMillisecond);

}  // namespace
