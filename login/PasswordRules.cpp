/*
 * Tests a new password rule by rule and returns the text key of the first one broken, so the order
 * of the tests decides which of several faults the player reads; the repetition is compared last.
 */
#include "login/PasswordRules.h"

#include <cctype>

namespace {

constexpr std::size_t kShortest = 6;
constexpr std::size_t kLongest = 18;

bool isWellMixed(std::string_view password) {
    bool hasDigit = false;
    bool hasLetter = false;
    bool hasUnderscore = false;
    // Unsigned, since the `<cctype>` functions are undefined for negative values, which bytes
    // beyond ASCII may have in a plain `char`.
    for (const unsigned char byte : password) {
        if (byte >= 128) continue;
        if (!std::isalnum(byte) && byte != '_') return false;
        hasDigit |= std::isdigit(byte) != 0;
        hasLetter |= std::isalpha(byte) != 0;
        hasUnderscore |= byte == '_';
    }
    // The flags add up as 0 or 1 each: "abc_12" gives 3 and passes, "abcdef" gives 1 and fails.
    return hasDigit + hasLetter + hasUnderscore >= 2;
}

}  // namespace

const char* findPasswordFault(std::string_view password, std::string_view repetition) {
    if (password.empty()) return "str_password_cannot_empty";
    if (password.size() < kShortest) return "str_password_tooshort";
    if (password.size() > kLongest) return "str_password_toolong";
    if (!isWellMixed(password)) return "str_password_constitute";
    return password == repetition ? nullptr : "str_password_different";
}
