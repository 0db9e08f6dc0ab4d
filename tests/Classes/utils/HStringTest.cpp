/*
 * Holds HString.format against the C library's snprintf where the pattern fits the values, and
 * against fixed results where it does not, which would be undefined behaviour in C. A formater can
 * take over the writing of values. The other tests cover escapes, reading numbers, splitting into
 * tokens and changes byte by byte.
 */
#include "Classes/utils/HString.h"
#include "Classes/utils/StringFormater.h"

#include <climits>
#include <cstdio>
#include <gtest/gtest.h>

namespace {

template <class... Values>
std::string printed(const char* pattern, Values... values) {
    // The first call only measures and returns the length without the closing zero. For "%d!" and
    // 7 that is 2, so 3 bytes are needed, and pop_back takes the zero off again.
    std::string text(std::snprintf(nullptr, 0, pattern, values...) + 1, ' ');
    std::snprintf(text.data(), text.size(), pattern, values...);
    text.pop_back();
    return text;
}

#pragma GCC diagnostic ignored "-Wformat"
// The arguments are evaluated twice, so they must not have side effects.
#define EXPECT_AS_PRINTF(...) EXPECT_EQ(HString::format(__VA_ARGS__), printed(__VA_ARGS__))

TEST(HStringFormat, WritesWhatPrintfWrites) {
    EXPECT_AS_PRINTF("%d%% of %s, %u left", 50, "all", 3u);
    EXPECT_AS_PRINTF("%05d|%-5d|%+d|% d|%5.3d", 42, 42, 42, 42, 7);
    EXPECT_AS_PRINTF("%x %X %#o %u", 255, -1, 8, -1);
    EXPECT_AS_PRINTF("%lld %lu %zu", LLONG_MIN, ULONG_MAX, sizeof(int));
    // The length modifiers cut the values: -1 becomes ff, and 70000 becomes 70000 - 65536 = 4464.
    EXPECT_AS_PRINTF("%02hhx %hd", static_cast<char>(-1), 70000);
    EXPECT_AS_PRINTF("%f %.2f %8.1e %g %.0f", 1.5, 2.005f, 12345.678, 1e20, 0.5);
    EXPECT_AS_PRINTF("[%10s|%-10s|%.2s|%c]", "right", "left", "cut", 'c');
    EXPECT_AS_PRINTF("%*d %-*d %.*f", 6, 1, 6, 2, 1, 3.14159);
    EXPECT_AS_PRINTF("%2$s before %1$d", 1, "two");
    EXPECT_AS_PRINTF("%.400f", 1e300);  // longer than the buffer for one value
    // The mark adds one byte, so the texts are 1024, 1025, 1026 and 5001 bytes long and lie on
    // both sides of 1024.
    for (const int length : {1023, 1024, 1025, 5000})
        EXPECT_AS_PRINTF("%*d!", length, 7);
}

TEST(HStringFormat, StaysHarmlessWhenTheTextDoesNotFitTheValues) {
    const std::string name = "Ann";
    // A missing value writes nothing, and a value of another type is written in its own form, as
    // "Ann coins" shows. For %d a fraction is cut off and 1e300 is held at the largest long long.
    // %n is no conversion: it stays as text and uses up no value, so the %s behind it still gets
    // Ann. Position 9 is merely missing, while position 0 is not valid and stays as text.
    const struct {
        HString result;
        const char* expected;
    } cases[] = {
        {HString::format("%s has %d", name), "Ann has "},
        {HString::format("no place", name, 3), "no place"},
        {HString::format("level %s", 7), "level 7"},
        {HString::format("%s", 0.5), "0.5"},
        {HString::format("%s", 4000000000u), "4000000000"},
        {HString::format("%d coins", name), "Ann coins"},
        {HString::format("%d and %.1f", 2.9, 3), "2 and 3.0"},
        {HString::format("%d", 1e300), "9223372036854775807"},
        {HString::format("%n%s", name), "%nAnn"},
        {HString::format("+%d%", 5), "+5%"},
        {HString::format("100%, %y %", 5), "100%, %y %"},
        {HString::format("%9$s|%0$d|%s", name), "|%0$d|Ann"},
        {HString::format("%s", static_cast<const char*>(nullptr)), ""},
    };
    for (const auto& [result, expected] : cases)
        EXPECT_EQ(result, expected);
    // Width and precision must be capped, or a pattern alone could ask for gigabytes.
    EXPECT_LT(HString::format("%999999999999d%.*f", 1, INT_MAX, 1.0).size(), 200000u);
}

class Doubler : public StringFormater {
public:
    // The span is shared with the caller: cutting off the front value is what moves the next
    // conversion on to the next one.
    HString charFormat(char conversion, std::span<const FormatArgument>& values) const override {
        if (conversion != 'd' || values.empty()) return "?";
        const long long value = values.front().asWhole();
        values = values.subspan(1);
        return HString::value_of(value * 2);
    }
};

TEST(HStringFormat, LetsAFormaterWriteTheValues) {
    // The third %d finds the span empty and gives "?". %% never reaches the formater, a single %
    // at the end is dropped, and the backslash and n stay two characters unless the flag of the
    // next call is set.
    EXPECT_EQ(HString::format(Doubler(), "%d %d %d %% \\n%", 1, 2), "2 4 ? % \\n");
    EXPECT_EQ(HString::format(Doubler(), true, "%d\\n", 1), "2\n");
    // The base class writes nothing for a conversion.
    EXPECT_EQ(HString::format(StringFormater(), "a%sb", "x"), "ab");
}

TEST(HString, TurnsEscapesIntoCharacters) {
    EXPECT_EQ(HString("a\\nb\\tc\\\\ %n").escape(), "a\nb\tc\\ \n");
    // \x takes up to two hex digits, and none at all gives a zero byte. \0101 is octal 101, which
    // is 65 or A. The length 7 is given because the zero byte would otherwise end the expected
    // text.
    EXPECT_EQ(HString("\\x41\\x4 \\xg \\0101").escape(), std::string("A\x4 \0g A", 7));
    EXPECT_EQ(HString("\\q end\\").escape(), "\\q end");
}

TEST(HString, ReadsTheNumberAtTheStart) {
    EXPECT_EQ(HString("  42 men").to<int>(), 42);
    EXPECT_EQ(HString("men").to<int>(-1), -1);
    EXPECT_EQ(HString("").to<unsigned int>(7), 7u);
    // A number too big for the type gives the default, not the nearest limit.
    EXPECT_EQ(HString("99999999999").to<int>(5), 5);
    EXPECT_EQ(HString("99999999999").to<long long>(), 99999999999);
    EXPECT_EQ(HString("2.5x").to<float>(), 2.5f);
}

TEST(HString, SplitsIntoTokensAtRunsOfDelimiters) {
    const struct {
        const char* text;
        // A text of delimiters alone gives one empty token, an empty text none.
        std::vector<HString> tokens;
    } cases[] = {{",a,,b,", {"a", "b"}}, {",,,", {""}}, {"", {}}, {"a", {"a"}}, {"a;b", {"a", "b"}}};
    for (const auto& [text, expected] : cases) {
        std::vector<HString> tokens{"old"};
        HString(text).to_tokens(tokens, ",;");
        EXPECT_EQ(tokens, expected) << text;
    }

    HString path = "/maps/forest/edge.tmx//";
    EXPECT_EQ(path.first_token("/"), "maps");
    // Takes the delimiters behind the token and those in front of it along, so the next call finds
    // a clean end.
    EXPECT_EQ(path.take_last_token("/"), "edge.tmx");
    EXPECT_EQ(path, "/maps/forest");
    EXPECT_EQ(path.take_last_token("/"), "forest");
    EXPECT_EQ(path.take_last_token("/"), "maps");
    EXPECT_EQ(path, "");
    EXPECT_EQ(HString("//").last_token("/"), "");
}

TEST(HString, CutsAndChangesBytes) {
    EXPECT_EQ(HString("\t a b\r\n").trim(HString::kDefaulSpaces), "a b");
    EXPECT_EQ(HString(" \v\f ").trim(), "");
    EXPECT_EQ(HString("abc").substr(3), "");
    // A start behind the end gives an empty text, where std::string::substr would throw.
    EXPECT_EQ(HString("abc").substr(9, 1), "");
    EXPECT_EQ(HString("abc").substr(1, 1), "b");
    HString text = "Caf\xC3\xA9";
    EXPECT_EQ(text.lower(), "caf\xC3\xA9");
    // Works on bytes, so the two bytes of the accented letter change places. The C is still a
    // capital because lower returned a copy.
    text.doReverseImpl();
    // Split in two because f, a and C are hex digits and would be read as part of the escape.
    EXPECT_EQ(text,
              "\xA9\xC3"
              "faC");
    char table[256];
    for (int i = 0; i < 256; ++i)
        table[i] = static_cast<char>(255 - i);
    text.doTranslate(table);
    // The first byte is A9, or 169, and 255 - 169 = 86 is 56 in hex. Bytes above 127 must
    // therefore index the table as unsigned.
    EXPECT_EQ(text[0], '\x56');
}

}  // namespace
