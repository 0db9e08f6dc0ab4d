#pragma once

/// Tells the player when the laboratory has improved a unit class.
class UpgradingUnitManager {
public:
    UpgradingUnitManager() = delete;

    /// Every frame. During a visit the friend's laboratory is watched, and nothing is told.
    static void update();
};
