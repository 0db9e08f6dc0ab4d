#pragma once

#include <vector>

class QualityType;
struct EquipLooksConfig;

/// A piece of the player's equipment as the workshop sees it: a copy, which no update of the bag changes.
/// Without a look it is an empty place in a list.
struct WorkshopPiece {
    int id = 0;
    const EquipLooksConfig* look = nullptr;
    QualityType* quality = nullptr;
    int exp = 0;
    bool isWorn = false;

    bool operator==(const WorkshopPiece&) const = default;
    explicit operator bool() const { return look != nullptr; }

    /// False at the best quality, and where the tables do not tell what the next one takes.
    [[nodiscard]] bool canRise() const;
    /// It can rise, and has all the experience for that.
    [[nodiscard]] bool isFed() const { return canRise() && exp >= expToRise(); }
    /// These two are 0 for a piece that cannot rise.
    [[nodiscard]] int expToRise() const;
    [[nodiscard]] int stonesToRise() const;
};

/// In the order of the bag; what is worn is not among them.
[[nodiscard]] std::vector<WorkshopPiece> piecesInBag();
/// All that the player has. Those nearest to the best quality come first and the best last; within a quality,
/// what is worn comes first.
[[nodiscard]] std::vector<WorkshopPiece> piecesToStrengthen();
/// -1 when there is none with this id.
[[nodiscard]] int indexOfPiece(const std::vector<WorkshopPiece>& pieces, int id);

/// The items, and empty ones after them up to this many.
template <class Item>
[[nodiscard]] std::vector<Item> paddedTo(std::size_t least, std::vector<Item> items) {
    if (items.size() < least) items.resize(least);
    return items;
}
