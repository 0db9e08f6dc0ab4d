/*
 * Reads the system's clocks, or whichever clock has been put in their place through an atomic
 * pointer, so that `replace` may be called while other threads ask.
 */
#include "engine/base/Clock.h"

#include <atomic>
#include <chrono>

namespace engine {
namespace {

std::atomic<const Clock*> g_replacement{nullptr};

}  // namespace

std::int64_t Clock::microseconds() const {
    using namespace std::chrono;
    // Spelled out in full, as the bare name would find this method instead of the type.
    return duration_cast<std::chrono::microseconds>(system_clock::now().time_since_epoch()).count();
}

std::int64_t Clock::steadyMilliseconds() const {
    using namespace std::chrono;
    return duration_cast<milliseconds>(steady_clock::now().time_since_epoch()).count();
}

const Clock& Clock::get() {
    static const Clock device;
    const Clock* replacement = g_replacement.load(std::memory_order_acquire);
    return replacement ? *replacement : device;
}

void Clock::replace(const Clock* clock) {
    g_replacement.store(clock, std::memory_order_release);
}

}  // namespace engine
