#pragma once

#include <string>

struct Player;

// The server's own texts are written, and kept with the player, in English, and translated on their way out.

/// 0 for English, which whoever has no translation reads, and another number for each translation.
[[nodiscard]] int translationOf(const std::string& language);
/// `language` is the client's "lan". What has no translation, such as a player's own words, stays as it is.
[[nodiscard]] std::string translate(const std::string& language, const std::string& english);
/// Into the language of his last login.
[[nodiscard]] std::string translate(const Player& player, const std::string& english);
