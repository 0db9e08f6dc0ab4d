#pragma once

#include <string>
#include <vector>

class RewardSourceType;

/// One place where an item can be had.
struct OriginData {
    const RewardSourceType* type = nullptr;  ///< null for the store
    int value = -1;                          ///< the map's id, or the stage of the mystery land

    bool operator==(const OriginData&) const = default;

    /// The store first, then maps, elite maps and stages, each in rising order. Of an item that the server
    /// has not named there is only the store; of one that is won only elsewhere, nothing.
    [[nodiscard]] static std::vector<OriginData> listFor(int itemId);

    [[nodiscard]] bool isMap() const;
    /// False for a map that the player has not reached.
    [[nodiscard]] bool isOpen() const;
    [[nodiscard]] std::string getName(int itemId) const;
    /// Why he cannot go there; empty when he can.
    [[nodiscard]] std::string getTip() const;
};
