#pragma once

#include <vector>

class Price;
class Reward;
class SpellConfig;
class TechType;
struct EquipLooksConfig;

/// What both a screen and the server work out. Reads the tables only.
namespace Prices {

/// Zeus, or as many speed-up items, that end a wait.
[[nodiscard]] int ofSpeedUp(long long secondsLeft);
/// Up to here recruiting, upgrades of soldiers and the camp's studies are sped up for nothing.
inline constexpr int kLastLevelOfFreeSpeedUps = 6;

/// What the shop gives for one prop, material or piece of something. Only the coins are paid; the zeus are
/// the same worth, for things that have their price in zeus. Nothing for an unknown item.
[[nodiscard]] Price ofSoldItem(int itemId);
/// Coins for a piece of equipment that is worth so many.
[[nodiscard]] int ofSoldEquipment(int worth);
/// Coins for forgetting a public skill of this level.
[[nodiscard]] int ofSoldSkill(const SpellConfig& skill, int level);

/// Rubies or coins for studying this level of one of the camp's technologies.
[[nodiscard]] Price ofStudy(const TechType& tech, int level, int heroType);
/// Zeus for a piece of the store's equipment that is worth so many coins.
[[nodiscard]] int ofStoreEquipment(int worth);

/// What one material, or one piece of a material, adds to the equipment that it is fed to.
[[nodiscard]] int expOfMaterial(int itemId);
/// What taking a piece of equipment apart gives: materials by rising id, then stones, if any.
[[nodiscard]] std::vector<Reward> yieldOfBreaking(const EquipLooksConfig& look, int quality);

/// In the losses of a fight a soldier weighs as much as the room that he takes, and the hero so much.
inline constexpr int kHeroWeight = 8;
/// The stars of a won fight that cost so many percent of the army.
[[nodiscard]] int starsForLoss(int percent);

}  // namespace Prices
