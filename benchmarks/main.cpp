#include "engine/base/Log.h"

#include <benchmark/benchmark.h>

int main(int argc, char** argv) {
    benchmark::Initialize(&argc, argv);
    if (benchmark::ReportUnrecognizedArguments(argc, argv)) return 1;
    // Beside its complaints about crowds that no game has, the results would be lost.
    engine::Log::setSink([](const std::string& /*line*/) {});
    benchmark::RunSpecifiedBenchmarks();
    benchmark::Shutdown();
}
