#include "Classes/camp/ui/store/LotteryWheel.h"

#include <algorithm>

namespace {

constexpr int kFastLaps = 3;
constexpr float kFastStep = 0.05f;
constexpr float kBrakingSeconds = 5;

}  // namespace

std::vector<LotteryWheel::Stop> LotteryWheel::plan(int start, int winner) {
    // The longer the way after the fast laps, the more gently it brakes: every draw takes about as long.
    const int brakingWay = winner - start + (winner >= start ? kSlots : 2 * kSlots - 1);
    const float increment = kBrakingSeconds / static_cast<float>(brakingWay * (brakingWay + 1) / 2);

    const int steps = (kFastLaps + 1) * kSlots + (winner - start + kSlots) % kSlots;
    std::vector<Stop> stops;
    for (int step = 0; step <= steps; ++step) {
        const int braked = std::clamp(step - 1 - kFastLaps * kSlots, 0, kSlots);
        stops.push_back({(start + step) % kSlots, kFastStep + increment * static_cast<float>(braked)});
    }
    return stops;
}
