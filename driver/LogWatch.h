#pragma once

#include "engine/base/Log.h"

#include <mutex>
#include <string>
#include <vector>

/// Reads the log as long as it lives, and keeps the lines that tell of a fault of ours: assertions, pictures,
/// skeletons, layouts, widgets and texts that are missing, commands without a handler.
class LogWatch {
public:
    /// With `echo` every line still goes to standard error.
    explicit LogWatch(bool echo);
    ~LogWatch();
    LogWatch(const LogWatch&) = delete;

    /// Those since the last call, each once.
    [[nodiscard]] std::vector<std::string> takeComplaints();
    /// Those of the watch that lives now; none without one.
    [[nodiscard]] static std::vector<std::string> takeCurrentComplaints();

private:
    engine::Log::Sink m_before;
    std::mutex m_lock;
    std::vector<std::string> m_complaints;
};
