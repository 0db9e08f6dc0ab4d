#pragma once

#include "engine/base/Clock.h"

#include <atomic>
#include <cmath>
#include <cstdint>

/// The clock of the game and of the server in its process, as long as it lives.
class DrivenClock : public engine::Clock {
public:
    enum class Mode {
        Running,  ///< as the device's
        Stepped,  ///< from the device's time on, but only with the frames
        Fixed,    ///< stepped, and from the same moment in every run
    };
    /// A Monday, at 10:00 in Greenwich.
    static constexpr std::int64_t kFixedStart = 1'704'708'000;

    explicit DrivenClock(Mode mode)
        : m_mode(mode), m_start(mode == Mode::Fixed ? kFixedStart * 1'000'000 : Clock::microseconds()) {
        replace(this);
    }
    ~DrivenClock() override { replace(nullptr); }

    /// A frame of this length begins.
    void step(double seconds) {
        if (m_mode != Mode::Running) jump(seconds);
    }
    void jump(double seconds) { m_moved += std::llround(seconds * 1e6); }

    [[nodiscard]] std::int64_t microseconds() const override {
        return (m_mode == Mode::Running ? Clock::microseconds() : m_start) + m_moved;
    }
    [[nodiscard]] std::int64_t steadyMilliseconds() const override {
        return (m_mode == Mode::Running ? Clock::steadyMilliseconds() : 1000) + m_moved / 1000;
    }

private:
    const Mode m_mode;
    const std::int64_t m_start;
    /// Microseconds. The network's thread reads the clock too.
    std::atomic<std::int64_t> m_moved{0};
};
