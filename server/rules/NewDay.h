#pragma once

#include "server/player/Records.h"

struct Player;

inline constexpr Seconds kDay = 24 * 60 * 60;

/// Days change at midnight, Greenwich time.
[[nodiscard]] constexpr Seconds endOfDay(Seconds now) {
    return (now / kDay + 1) * kDay;
}

/// Renews all that the player has once a day. The timers call it.
void beginDay(Player& player);
