/*
 * Makes foreign text fit for display by walking it character by character, up to a limit. Names
 * and signatures go through the same walk with limits of their own.
 */
#include "Classes/data/ServerTexts.h"

#include "Classes/utils/JsonUtil.h"
#include "engine/text/TextLayout.h"

namespace {

constexpr int kLongestName = 24;  // twice what a player may choose
constexpr char32_t kBrokenCharacter = 0xFFFD;

}  // namespace

std::string oneLine(std::string_view text, int mostCharacters, std::string_view cutMark) {
    std::string line;
    std::size_t at = 0;
    for (int count = 0; at < text.size() && count < mostCharacters; ++count) {
        const std::size_t begin = at;
        // Moves `at` past the whole character, so a cut never falls inside a multi-byte one.
        const char32_t character = engine::nextCharacter(text, at);
        if (character < ' ')
            line += ' ';
        else if (character == kBrokenCharacter)
            line += '?';
        else
            line += text.substr(begin, at - begin);
    }
    // Bytes are left over only when the limit ended the loop: a text of exactly `mostCharacters`
    // gets no mark.
    if (at < text.size()) line += cutMark;
    return line;
}

std::string shortName(std::string_view name) {
    return oneLine(name, kLongestName);
}

std::string nameOf(const Json::Value& object, std::string_view key, const std::string& fallback) {
    return shortName(JsonUtil::GetWithDefault(object, key, fallback));
}

std::string signatureOf(const Json::Value& object, const std::string& fallback) {
    return oneLine(JsonUtil::GetWithDefault(object, "sign", fallback), kLongestSignature);
}
