#pragma once

/// The overlay that asks the player to wait.
class WaitIndicator {
public:
    /// Seconds until it is seen once it has been asked for.
    static inline float s_delay = 1;
};
