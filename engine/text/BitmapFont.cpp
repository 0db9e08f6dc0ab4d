/*
 * Parses a text font description line by line into a line height, a picture path and tables of
 * characters and kernings. `load` keeps each font for the rest of the program under its full path,
 * and `get` and `getKerning` only look things up.
 */
#include "engine/text/BitmapFont.h"

#include "engine/base/Log.h"
#include "engine/data/Files.h"

#include <charconv>

namespace engine {
namespace {

/// The text behind "key=" in a line of pairs, without quotes.
std::string_view valueOf(std::string_view line, std::string_view key) {
    for (std::size_t at = line.find(' '); at != std::string_view::npos; at = line.find(' ', at)) {
        ++at;
        // A key counts only between a blank and an equals sign, so "x" finds 4 in "char id=65 x=4
        // xoffset=1" and does not stop at "xoffset".
        if (line.substr(at).starts_with(key) && line.substr(at + key.size()).starts_with('=')) {
            std::string_view value = line.substr(at + key.size() + 1);
            // Quoted values may contain blanks. Without a closing quote the rest of the line is
            // taken.
            if (value.starts_with('"')) return value.substr(1, value.find('"', 1) - 1);
            // The carriage return is cut off for files with Windows line ends.
            return value.substr(0, value.find_first_of(" \r"));
        }
    }
    return {};
}

// Gives 0 when the key is missing or its text is no number, since `from_chars` then leaves the
// number untouched.
template <class Number = float>
Number numberOf(std::string_view line, std::string_view key) {
    const std::string_view text = valueOf(line, key);
    Number number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number;
}

}  // namespace

const BitmapFont* BitmapFont::load(const std::string& file) {
    // Map elements do not move, so pointers handed out stay valid as more fonts are loaded.
    static std::map<std::string, BitmapFont> fonts;
    const std::string path = Files::fullPath(file);
    const auto found = fonts.find(path);
    if (found != fonts.end()) return &found->second;

    BitmapFont font;
    const std::string text = Files::readText(path);
    // Without a slash, `rfind` gives npos and adding 1 wraps to 0, so the folder is empty;
    // "fonts/a.fnt" gives "fonts/".
    const std::string folder = file.substr(0, file.rfind('/') + 1);
    for (std::size_t at = 0; at < text.size();) {
        // The last line may lack a line break; it then ends with the text.
        const std::size_t end = std::min(text.find('\n', at), text.size());
        font.readLine(std::string_view(text).substr(at, end - at), folder);
        at = end + 1;
    }
    // A failed font is not stored, so the next request reads the file again.
    if (font.m_characters.empty() || font.m_picture.empty()) {
        Log::line("%s: is missing or no font", file.c_str());
        return nullptr;
    }
    return &fonts.emplace(path, std::move(font)).first->second;
}

void BitmapFont::readLine(std::string_view line, const std::string& folder) {
    // The blank in each prefix matters: "chars count=95" must not be read as a "char" line.
    if (line.starts_with("common ")) {
        m_lineHeight = numberOf(line, "lineHeight");
    } else if (line.starts_with("page ")) {
        // A later page line replaces the earlier one, so one picture is kept.
        m_picture = folder + std::string(valueOf(line, "file"));
    } else if (line.starts_with("char ")) {
        m_characters[numberOf<std::uint32_t>(line, "id")] = {
            {numberOf(line, "x"), numberOf(line, "y"), numberOf(line, "width"), numberOf(line, "height")},
            {numberOf(line, "xoffset"), numberOf(line, "yoffset")},
            numberOf(line, "xadvance")};
    } else if (line.starts_with("kerning ")) {
        m_kernings[{numberOf<std::uint32_t>(line, "first"), numberOf<std::uint32_t>(line, "second")}] =
            numberOf(line, "amount");
    }
}

const BitmapFont::Character* BitmapFont::get(char32_t character) const {
    const auto found = m_characters.find(character);
    return found == m_characters.end() ? nullptr : &found->second;
}

float BitmapFont::getKerning(char32_t first, char32_t second) const {
    // The order of the pair counts, and a pair without an entry needs no shift.
    const auto found = m_kernings.find({first, second});
    return found == m_kernings.end() ? 0 : found->second;
}

}  // namespace engine
