#pragma once

#include <functional>
#include <string>

/// What playing has cost: the slowest frame outside a transition, and the process's memory.
///
/// A frame counts by the processor time of its thread, so that a busy machine does not make it slow.
class Meter {
public:
    /// The frames from now on are put down to this step.
    void beginStep(const std::string& source) { m_step = source; }
    void timeFrame(const std::function<void()>& frame);

    /// "slowest_ms=4.2 resident_mb=150.1 heap_mb=61.0 at STEP", as a line. The slowest frame is then
    /// forgotten.
    [[nodiscard]] std::string takeReport();

private:
    std::string m_step;
    double m_slowestMilliseconds = 0;
    std::string m_slowestStep;
};
