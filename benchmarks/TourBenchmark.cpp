// The tour of tests/tour/, ten times over in one run of the desktop program, which draws no pixels meanwhile.

#include "tests/tour/Errands.h"

#include <benchmark/benchmark.h>
#include <cstdio>
#include <string>

namespace {

constexpr std::size_t kTours = 10;

/// What the step "measure" prints.
struct Report {
    double slowestMilliseconds = 0;
    double residentMegabytes = 0;
    double heapMegabytes = 0;
    std::string slowestStep;
};

/// One for each tour that came to its end.
std::vector<Report> playTours() {
    std::string command = "cd '" + engine::sourceFolder() + "/tests/tour' && env -u PICTURES '" +
                          engine::buildFolder() +
                          "/bin/brackenfray' --offscreen --fresh --language en --player veteran";
    for (std::size_t tour = 0; tour < kTours; ++tour) {
        for (const std::filesystem::path& errand : listErrands())
            command += " --do 'become veteran' --play " + errand.filename().string();
        command += " --do measure";
    }
    std::vector<Report> reports;
    FILE* output = popen((command + " 2>/dev/null").c_str(), "r");
    if (!output) return reports;
    Report report;
    char step[256];
    while (std::fscanf(output, " slowest_ms=%lf resident_mb=%lf heap_mb=%lf at %255[^\n]",
                       &report.slowestMilliseconds, &report.residentMegabytes, &report.heapMegabytes,
                       step) == 4) {
        report.slowestStep = step;
        reports.push_back(report);
    }
    pclose(output);
    return reports;
}

/// No frame should take more than 33 ms. Memory should not grow after the second tour, and stay under 300 MB.
void TenTours(benchmark::State& state) {
    std::vector<Report> reports;
    for (auto _ : state)
        reports = playTours();
    if (reports.size() < kTours) return state.SkipWithError("an errand fails; tools/tour tells which");

    const Report& slowest = *std::ranges::max_element(reports, {}, &Report::slowestMilliseconds);
    state.counters["slowest_frame_ms"] = slowest.slowestMilliseconds;
    state.counters["resident_MB_after_2"] = reports[1].residentMegabytes;
    state.counters["resident_MB_after_10"] = reports.back().residentMegabytes;
    state.counters["heap_MB_after_2"] = reports[1].heapMegabytes;
    state.counters["heap_MB_after_10"] = reports.back().heapMegabytes;
    state.SetLabel("slowest at " + slowest.slowestStep);
}
BENCHMARK(TenTours)->UseRealTime()->Unit(benchmark::kSecond)->Iterations(1);

}  // namespace
