#pragma once

class Price;
class SpellConfig;

/// What both a screen and the server work out. Reads the tables only.
namespace Prices {

/// Zeus, or as many speed-up items, that end a wait.
[[nodiscard]] int ofSpeedUp(long long secondsLeft);

/// What the shop gives for one prop, material or piece of something. Only the coins are paid; the zeus are
/// the same worth, for things that have their price in zeus. Nothing for an unknown item.
[[nodiscard]] Price ofSoldItem(int itemId);
/// Coins for a piece of equipment that is worth so many.
[[nodiscard]] int ofSoldEquipment(int worth);
/// Coins for forgetting a public skill of this level.
[[nodiscard]] int ofSoldSkill(const SpellConfig& skill, int level);

/// In the losses of a fight a soldier weighs as much as the room that he takes, and the hero so much.
inline constexpr int kHeroWeight = 8;
/// The stars of a won fight that cost so many percent of the army.
[[nodiscard]] int starsForLoss(int percent);

}  // namespace Prices
