#pragma once

#include <string>
#include <vector>

namespace engine {

/// Asks the player in a window of its own, in the game's font: the system's boxes have one that may lack
/// Chinese. The buttons stand from left to right; there is at least one.
///
/// Waits for the player, and returns the number of his button. The escape key and closing the window mean the
/// first, the return key the last.
int askInWindow(const std::string& title, const std::string& text, const std::vector<std::string>& buttons);

}  // namespace engine
