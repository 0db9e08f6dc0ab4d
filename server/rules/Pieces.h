#pragma once

#include <string>

class HeroItemUIType;
struct Cost;
struct EquipLooksConfig;
struct PieceRecord;
struct Player;

/// A piece that nobody owns yet, and so has no id.
[[nodiscard]] PieceRecord makePiece(const EquipLooksConfig& look, int quality);
/// Puts a new piece into the bag; refuses when that is full. The reference lasts until the bag changes.
PieceRecord& givePiece(Player& player, const EquipLooksConfig& look, int quality);
/// With the abilities of that quality, and no experience.
void setQuality(PieceRecord& piece, int quality);

/// In the bag or worn; null when the player has no such piece.
[[nodiscard]] PieceRecord* findPiece(Player& player, int id);
/// Takes it out of the bag; refuses when it is not there.
PieceRecord takePiece(Player& player, int id);
/// From the bag into a slot ("weapon", "decorate1"), and what was there into the bag. Whether it fits is the
/// caller's to know.
void wearPiece(Player& player, int id, const std::string& slot);

/// Where a look is worn: "weapon", "cloth", ..., and "decorate" for both "decorate1" and "decorate2".
[[nodiscard]] std::string slotOf(const EquipLooksConfig& look);
/// Refuses an id that is no look.
[[nodiscard]] const EquipLooksConfig& findLook(int id);

/// What forging a look takes.
[[nodiscard]] Cost forgingCost(const EquipLooksConfig& look);
/// What lifting a piece to its next quality takes.
[[nodiscard]] Cost strengtheningCost(const PieceRecord& piece);
/// The hero's first recipe for a slot; refuses when there is none.
[[nodiscard]] const EquipLooksConfig& firstLook(int heroType, HeroItemUIType& slot);
