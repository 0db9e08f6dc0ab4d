/*
 * Decodes UTF-8 and breaks texts into lines that fit a width, which the caller measures through a
 * function. breakLines cuts the text at each "\n" and gives the pieces to a Breaker; that splits
 * them into units with unitEnd and mayBreak and fills its current line as long as the measured
 * width allows. The labels then place the finished lines with alignedLeft.
 */
#include "engine/text/TextLayout.h"

#include <algorithm>
#include <bit>

namespace engine {
namespace {

constexpr char32_t kBroken = 0xFFFD;
constexpr std::u32string_view kNeverFirst = U"，。、；：？！）】》〉」』”’…％,.;:?!)%";
constexpr std::u32string_view kNeverLast = U"（【《〈「『“‘(";

/// Whether a line may end between two characters.
bool mayBreak(char32_t before, char32_t behind) {
    // Blanks come first: a run of them holds together, and a break is possible where it begins and
    // ends. "a  b" gives the units "a", "  " and "b".
    if (before == ' ' || behind == ' ') return before != behind;
    // Marks win over the script test below, so "你好。" splits into "你" and "好。".
    if (kNeverLast.find(before) != kNeverLast.npos || kNeverFirst.find(behind) != kNeverFirst.npos)
        return false;
    return isWrittenWithoutBlanks(before) || isWrittenWithoutBlanks(behind);
}

/// What is never broken unless it is too long alone: a word, a run of blanks, or a character of a script
/// without blanks with the marks that cling to it. Returns its end.
std::size_t unitEnd(std::string_view text, std::size_t at) {
    char32_t before = nextCharacter(text, at);
    while (at < text.size()) {
        std::size_t end = at;
        const char32_t behind = nextCharacter(text, end);
        if (mayBreak(before, behind)) break;
        before = behind;
        at = end;
    }
    return at;
}

/// Fonts have no pictures for these two.
std::string withoutReturnsAndTabs(std::string text) {
    std::erase(text, '\r');
    std::replace(text.begin(), text.end(), '\t', ' ');
    return text;
}

/// Fills lines up to a width.
class Breaker {
public:
    // Keeps a reference to the function, which must outlive the Breaker.
    Breaker(float width, const std::function<float(const std::string&)>& widthOf)
        : m_width(width), m_widthOf(widthOf) {}

    void addParagraph(std::string_view text) {
        for (std::size_t at = 0, end = 0; at < text.size(); at = end) {
            end = unitEnd(text, at);
            add(text.substr(at, end - at));
        }
        endLine();
    }
    std::vector<std::string> lines;

private:
    void add(std::string_view unit) {
        if (append(unit)) return;
        if (!m_line.empty()) endLine();
        // Blanks that do not fit are dropped at the break, so that the next line does not start
        // with them.
        if (unit.front() == ' ' || append(unit)) return;
        // Too wide even for a line of its own: with room for 3 letters, "abcdefgh" gives "abc" and
        // "def", and "gh" stays in m_line for the next unit to follow.
        for (std::size_t at = 0, end = 0; at < unit.size(); at = end) {
            nextCharacter(unit, end);
            const std::string_view character = unit.substr(at, end - at);
            if (append(character)) continue;
            if (!m_line.empty()) endLine();
            m_line += character;  // at least one, however narrow the width
        }
    }
    bool append(std::string_view unit) {
        // The whole line is measured anew rather than widths added up, so kerning across the seam
        // counts. On false, m_line is unchanged.
        const std::string longer = m_line + std::string(unit);
        if (m_width > 0 && m_widthOf(longer) > m_width) return false;
        m_line = longer;
        return true;
    }
    void endLine() {
        // For a line of blanks alone the search gives npos, and npos + 1 is 0, so all of it is
        // erased. Without wrapping, blanks at the end stay.
        if (m_width > 0) m_line.erase(m_line.find_last_not_of(' ') + 1);
        lines.push_back(std::move(m_line));
        m_line.clear();
    }

    float m_width;
    const std::function<float(const std::string&)>& m_widthOf;
    std::string m_line;
};

}  // namespace

char32_t nextCharacter(std::string_view text, std::size_t& at) {
    const auto lead = static_cast<unsigned char>(text[at++]);
    if (lead < 0x80) return lead;
    const int length = std::countl_one(lead);
    // A stray follower byte, a lead of more than four bytes or a text that ends too early. `at`
    // has moved by one byte only, so reading goes on at the next one and loops over a text always
    // end.
    if (length < 2 || length > 4 || at + length - 1 > text.size()) return kBroken;
    // Keeps the payload bits of the lead. E4 B8 AD has length 3: 0xE4 gives 4, then 0x138, then
    // 0x4E2D, which is "中".
    char32_t character = lead & (0x7F >> length);
    for (int i = 0; i < length - 1; ++i) {
        const auto byte = static_cast<unsigned char>(text[at + i]);
        if ((byte & 0xC0) != 0x80) return kBroken;
        character = character << 6 | (byte & 0x3F);
    }
    at += length - 1;
    return character;
}

bool isWrittenWithoutBlanks(char32_t character) {
    // U+FFFD and Hangul syllables lie outside these ranges, so both are wrapped like the letters
    // of a word.
    return (character >= 0x2E80 && character <= 0x9FFF) || (character >= 0xF900 && character <= 0xFAFF) ||
           (character >= 0xFE30 && character <= 0xFE4F) || (character >= 0xFF00 && character <= 0xFFEF) ||
           character >= 0x20000;
}

std::vector<std::string> breakLines(const std::string& text, float width,
                                    const std::function<float(const std::string&)>& widthOf) {
    if (text.empty()) return {};
    Breaker breaker(width, widthOf);
    // `<=` gives a text that ends in "\n" its last, empty line: "a\n" becomes "a" and "". An empty
    // text has no lines at all.
    for (std::size_t at = 0; at <= text.size();) {
        const std::size_t end = std::min(text.find('\n', at), text.size());
        breaker.addParagraph(withoutReturnsAndTabs(text.substr(at, end - at)));
        at = end + 1;
    }
    return std::move(breaker.lines);
}

// For a box of 100 and a line of 60 this is 0, 20 or 40. A line wider than its box gets a negative
// place when centred or set right.
float alignedLeft(TextAlign align, float boxWidth, float lineWidth) {
    switch (align) {
        case TextAlign::Center:
            return (boxWidth - lineWidth) / 2;
        case TextAlign::Right:
            return boxWidth - lineWidth;
        default:
            return 0;
    }
}

}  // namespace engine
