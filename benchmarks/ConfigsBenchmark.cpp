/*
 * Times two uses of the configuration tables: finding a class by its name, and loading all tables
 * again when they have been loaded before.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigsLoader.h"
#include "engine/testing/Folders.h"
#include "engine/testing/TestFolder.h"

#include <benchmark/benchmark.h>

namespace {

void findAClassByName(benchmark::State& state) {
    std::size_t next = 0;
    const std::vector<ClassType*>& types = *ClassType::s_enums;
    for (auto _ : state) {
        benchmark::DoNotOptimize(ClassType::Get(types[next]->name));
        // The names are asked for in turn, so the time is an average over the list, which must not
        // be empty.
        next = (next + 1) % types.size();
    }
}
BENCHMARK(findAClassByName);

/// All tables of the sample package, as on every start but the first.
void loadAllTables(benchmark::State& state) {
    const engine::TestFolder folder;
    engine::Files::setPackagePath(engine::buildFolder() + "/package");
    // Whatever only a first load has to do happens here, outside the timing.
    ConfigsLoader();
    for (auto _ : state)
        ConfigsLoader();
}
BENCHMARK(loadAllTables)->Unit(benchmark::kMillisecond);

}  // namespace
