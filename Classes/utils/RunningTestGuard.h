#pragma once

#include <cstdint>
#include <map>
#include <string>

/// Times the scope that it stands in, and now and then logs how long scopes of each name take on average.
///
///     RunningTestGuard guard("init", true);
///
/// One thread at a time.
class RunningTestGuard {
public:
    /// With `reportNow`, the scope is logged as soon as it ends.
    explicit RunningTestGuard(std::string name, bool reportNow = false);
    RunningTestGuard(const RunningTestGuard&) = delete;
    RunningTestGuard& operator=(const RunningTestGuard&) = delete;
    ~RunningTestGuard();

    /// Counts one call that took `cost` milliseconds and ended at `now`, in seconds. Reports when the last
    /// report is more than 30 seconds ago.
    static void onRunningTest(const std::string& name, std::int64_t now, double cost);
    /// Logs all names and forgets them.
    static void report();
    /// Logs and forgets the name that comes last in the alphabet.
    static void report1();

private:
    struct TestResult {
        int calls = 0;
        double cost = 0;  ///< milliseconds
        [[nodiscard]] double average() const { return calls > 0 ? cost / calls : 0; }
    };
    static inline std::map<std::string, TestResult> s_results;
    static inline std::int64_t s_lastReport = 0;

    std::string m_name;
    std::int64_t m_start;  ///< microseconds
    bool m_reportNow;
};
