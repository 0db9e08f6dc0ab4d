#pragma once

#include <string>

/// Whether the player has reached the level at which something opens. If not, a toast tells him when it will:
/// the text of the key, with the level as he reads it for "$0".
[[nodiscard]] bool checkOpeningLevel(int level, const std::string& key);

/// Such a text, for whoever says more.
[[nodiscard]] std::string openingLevelText(int level, const std::string& key);
