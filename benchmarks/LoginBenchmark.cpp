// From the start of the desktop program to the camp, for a player whom device and server know already.

#include "driver/TemporaryFolder.h"
#include "engine/testing/Folders.h"

#include <benchmark/benchmark.h>
#include <cstdlib>

namespace {

/// The whole process is timed, so its end and half a second of the camp's frames are in the figure too.
void StartToCamp(benchmark::State& state) {
    const TemporaryFolder home;
    const std::string command = "env -u XDG_DATA_HOME -u XDG_CONFIG_HOME HOME='" + home.path().string() +
                                "' '" + engine::buildFolder() +
                                "/bin/brackenfray' --offscreen --player veteran --frames 1 >/dev/null 2>&1";
    const auto run = [&command] { return std::system(command.c_str()) == 0; };
    if (!run()) return state.SkipWithError("the desktop program does not reach the camp");
    for (auto _ : state)
        benchmark::DoNotOptimize(run());
}
BENCHMARK(StartToCamp)->UseRealTime()->Unit(benchmark::kMillisecond)->Iterations(5);

}  // namespace
