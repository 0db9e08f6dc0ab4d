/*
 * Checks how text is broken into lines and how UTF-8 is read, damaged bytes included. The line
 * breaker gets its widths from a function, here one with fixed widths, so the expected breaks do
 * not depend on an installed font.
 */
#include "engine/testing/FixedText.h"
#include "engine/text/TextLayout.h"

#include <gtest/gtest.h>

namespace {

using namespace engine;

using Lines = std::vector<std::string>;

TEST(TextLayout, BreaksLinesWhereReadersExpectIt) {
    FixedText font;
    const auto widthOf = [&](const std::string& line) { return font.widthOf(line, 2); };
    const struct {
        const char* text;
        // Zero or less sets no limit. At 6, three Chinese characters would fit, but a line must
        // not begin with a full stop, so the third moves down along with it.
        float width;  // a Latin letter is 1 wide, a Chinese one 2
        Lines lines;
    } cases[] = {
        {"", 5, {}},
        {"one two\nthree", 0, {"one two", "three"}},
        {"one two\nthree", -0.8f, {"one two", "three"}},
        {"a\n\nb\n", 0, {"a", "", "b", ""}},
        {"one two three", 7, {"one two", "three"}},
        {"one two  three", 8, {"one two", "three"}},
        {"  one two", 5, {"  one", "two"}},
        {"unbelievable yes", 5, {"unbel", "ievab", "le", "yes"}},
        {"go unbelievable", 5, {"go", "unbel", "ievab", "le"}},
        {"攻打敌人的城堡", 6, {"攻打敌", "人的城", "堡"}},
        {"攻打abc城", 6, {"攻打", "abc城"}},
        {"攻打敌。人，的", 6, {"攻打", "敌。", "人，的"}},
        {"攻打（敌）", 6, {"攻打", "（敌）"}},
        {"one\ttwo\r\nthree", 0, {"one two", "three"}},
        {"攻打", 1, {"攻", "打"}},
        {"\xFF\xE6x", 2, {"\xFF\xE6", "x"}},
    };
    for (const auto& [text, width, lines] : cases)
        EXPECT_EQ(breakLines(text, width, widthOf), lines) << text << " in " << width;
}

TEST(TextLayout, ReadsCharactersAndSurvivesBrokenOnes) {
    const auto read = [](std::string_view text) {
        std::u32string characters;
        // The reader itself moves the position on, even at a broken byte, or this would not end.
        for (std::size_t at = 0; at < text.size();)
            characters += nextCharacter(text, at);
        return characters;
    };
    EXPECT_EQ(read("aé城😀"), U"aé城😀");
    // Each byte of the unfinished sequence becomes one replacement character, and the z after it
    // survives.
    EXPECT_EQ(read("\xE5\x9Fz"), U"\uFFFD\uFFFDz");
    EXPECT_EQ(read("a\xF0\x9F"), U"a\uFFFD\uFFFD");
}

}  // namespace
