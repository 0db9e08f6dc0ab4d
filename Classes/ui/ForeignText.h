#pragma once

#include <string>

// Texts of other players and of the server may be of any length, and hold any bytes.

/// For a label of one line: cut between two characters, with blanks for line breaks and other controls.
[[nodiscard]] std::string oneLine(const std::string& text, int maxBytes);
/// The same with room for every name that a player can choose.
[[nodiscard]] std::string playerName(const std::string& name);
