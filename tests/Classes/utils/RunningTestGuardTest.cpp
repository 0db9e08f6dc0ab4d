/*
 * Collects the log through a sink and passes made-up time stamps, so the half-minute report is
 * checked without waiting.
 */
#include "Classes/utils/RunningTestGuard.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"

#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

TEST(RunningTestGuard, ReportsAveragesEveryHalfMinute) {
    std::vector<std::string> log;
    engine::Log::setSink([&](const std::string& line) { log.push_back(line); });
    { const RunningTestGuard guard("init", true); }
    RunningTestGuard::report1();  // nothing is left
    EXPECT_THAT(log, ElementsAre(HasSubstr("init : ")));
    log.clear();

    const std::int64_t now = engine::Clock::get().seconds();
    RunningTestGuard::onRunningTest("load", now, 2);
    RunningTestGuard::onRunningTest("draw", now + 20, 1);
    EXPECT_TRUE(log.empty());
    // Forty seconds after the first call the report is due, and it counts this call as well: load
    // averages (2 + 4) / 2 = 3.
    RunningTestGuard::onRunningTest("load", now + 40, 4);
    EXPECT_THAT(
        log,
        ElementsAre(HasSubstr("REPORT"), "func:'draw                ' calls:1          avg_cost:1.000000",
                    "func:'load                ' calls:2          avg_cost:3.000000", HasSubstr("====")));
    // The sink refers to the local log, so it has to go before log does.
    engine::Log::setSink(nullptr);
}

}  // namespace
