#include "engine/base/Log.h"

#include <benchmark/benchmark.h>

/// Prints the results alone: the game's log would come between them, and cost time.
int main(int argc, char** argv) {
    engine::Log::setSink([](const std::string&) {});
    benchmark::Initialize(&argc, argv);
    if (benchmark::ReportUnrecognizedArguments(argc, argv)) return 1;
    benchmark::RunSpecifiedBenchmarks();
    benchmark::Shutdown();
}
