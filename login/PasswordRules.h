#pragma once

#include <string_view>

/// The key of the text that says what is wrong with a new password and its repetition; null when nothing is.
///
/// A password has 6 to 18 bytes, and two of the three kinds: letters, digits and "_". Of all else it may only
/// have what lies beyond ASCII.
[[nodiscard]] const char* findPasswordFault(std::string_view password, std::string_view repetition);
