#pragma once

#include <json/forwards.h>
#include <string>
#include <string_view>

// Texts of other players and of the server may be of any length, and hold any bytes.

/// Fit for a label of one line: blanks for line breaks and other controls, "?" for what is no character.
/// `cutMark` follows a text that had to be cut.
[[nodiscard]] std::string oneLine(std::string_view text, int mostCharacters, std::string_view cutMark = {});
/// The name of a player or a union as one short line: it stands in rows, toasts and questions that have room
/// for no more. The names of accounts and unions are so already.
[[nodiscard]] std::string shortName(std::string_view name);
/// The same for a member of a document.
[[nodiscard]] std::string nameOf(const Json::Value& object, std::string_view key,
                                 const std::string& fallback = {});

/// In characters: the most that a player can type.
constexpr int kLongestSignature = 100;
/// The "sign" of a player's document, as one line of no more than that.
[[nodiscard]] std::string signatureOf(const Json::Value& object, const std::string& fallback = {});
