#pragma once

#include <cstdint>

namespace engine {

/// What time it is. Everything asks `Clock::get()`, so that a test can set the time.
class Clock {
public:
    virtual ~Clock() = default;

    /// Microseconds since 1970; may jump when the device's clock is set.
    [[nodiscard]] virtual std::int64_t microseconds() const;
    /// Milliseconds that only ever grow, from any start.
    [[nodiscard]] virtual std::int64_t steadyMilliseconds() const;
    /// Seconds since 1970.
    [[nodiscard]] std::int64_t seconds() const { return microseconds() / 1'000'000; }

    [[nodiscard]] static const Clock& get();
    /// Null brings back the device's own. The clock must outlive its use.
    static void replace(const Clock* clock);
};

}  // namespace engine
