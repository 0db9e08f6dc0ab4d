#pragma once

#include <vector>

/// The way of the lottery's marker: three fast laps, a slowing one, and on to the prize.
struct LotteryWheel {
    static constexpr int kSlots = 14;

    /// The marker rests on a slot for so long.
    struct Stop {
        int slot = 0;
        float seconds = 0;
    };

    /// The first stop is on `start` and the last on `winner`; both are slots of the wheel.
    [[nodiscard]] static std::vector<Stop> plan(int start, int winner);
};
