#pragma once

/// One level of the player.
struct LevelConfig {
    int xp = 0;

    /// The experience, counted from the very start, that completes the level.
    [[nodiscard]] int getXp() const { return xp; }
};
