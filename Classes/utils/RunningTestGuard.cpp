/*
 * Collects running times per name in a static map: the destructor measures the scope and passes
 * the time to onRunningTest, which adds it up and triggers report, while report1 takes out a
 * single name.
 */
#include "Classes/utils/RunningTestGuard.h"

#include "engine/base/Clock.h"
#include "engine/base/Log.h"

#include <utility>

RunningTestGuard::RunningTestGuard(std::string name, bool reportNow)
    : m_name(std::move(name)), m_start(engine::Clock::get().microseconds()), m_reportNow(reportNow) {}

RunningTestGuard::~RunningTestGuard() {
    const std::int64_t end = engine::Clock::get().microseconds();
    onRunningTest(m_name, end / 1'000'000, (end - m_start) / 1000.0);
    if (m_reportNow) report1();
}

void RunningTestGuard::onRunningTest(const std::string& name, std::int64_t now, double cost) {
    // Zero stands for no call so far; the first one starts the 30 seconds.
    if (s_lastReport == 0) s_lastReport = now;
    TestResult& result = s_results[name];
    ++result.calls;
    result.cost += cost;
    if (now - s_lastReport <= 30) return;
    report();
    s_lastReport = now;
}

void RunningTestGuard::report() {
    engine::Log::line("========== RUNNING TEST REPORT===================");
    // The exchange empties the map and leaves the old contents to the loop, so the next period
    // counts from zero.
    for (const auto& [name, result] : std::exchange(s_results, {})) {
        engine::Log::line("func:'%-20s' calls:%-10d avg_cost:%f", name.c_str(), result.calls,
                          result.average());
    }
    engine::Log::line("=============================================\n\n");
}

void RunningTestGuard::report1() {
    // The map is empty here when onRunningTest has just reported.
    if (s_results.empty()) return;
    const auto last = std::prev(s_results.end());
    engine::Log::line("%s : %f", last->first.c_str(), last->second.average());
    s_results.erase(last);
}
