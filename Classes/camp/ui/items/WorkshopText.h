#pragma once

#include <initializer_list>
#include <string>

class MyLabel;
class QualityType;
struct EquipLooksConfig;

/// Texts that the pages of the workshop share.
namespace WorkshopText {

/// Empty for null.
[[nodiscard]] std::string qualityName(const QualityType* quality);
/// Levels count from 0.
[[nodiscard]] std::string neededLevel(int level);
/// Writes the level that a recipe's result takes, in red while the player is below it.
void showLevel(MyLabel& label, const EquipLooksConfig& recipe);
/// One sentence of the parts: Latin words get a space between them, Chinese ones none.
[[nodiscard]] std::string sentence(std::initializer_list<std::string> parts);

}  // namespace WorkshopText
