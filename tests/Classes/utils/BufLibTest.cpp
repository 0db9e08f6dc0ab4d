/*
 * Checks the conversions between bytes and their hexadecimal, binary and Base64 text, and the
 * printing of a table. The three read functions return the number of bytes, or 0 if these do not
 * fit into the buffer. For Base64, a null buffer of size 0 asks just for the count.
 */
#include "Classes/utils/BufLib.h"

#include <gtest/gtest.h>
#include <sstream>

namespace {

using YeltLib::BufLib;

TEST(BufLib, WritesBytesAsText) {
    // The length is given because the first byte is zero and would end a plain literal.
    const std::string bytes("\x00\xAB", 2);
    EXPECT_EQ(BufLib::strHex(bytes.data(), 2, true), "00ab");
    EXPECT_EQ(BufLib::strHex(bytes.data(), 2, false), "00AB");
    EXPECT_EQ(BufLib::strBinary(bytes.data(), 2), "0000000010101011");
}

TEST(BufLib, WritesAndReadsBase64) {
    // Lengths of 1, 2 and 3 bytes need two, one and no padding signs.
    const struct {
        const char* plain;
        const char* text;
    } cases[] = {{"", ""},        {"f", "Zg=="},        {"fo", "Zm8="},
                 {"foo", "Zm9v"}, {"foob", "Zm9vYg=="}, {"\xFF\xFE\xFD", "//79"}};
    for (const auto& [plain, text] : cases) {
        const std::string bytes = plain;
        EXPECT_EQ(BufLib::strBase64(plain, bytes.size()), text);
        std::string read(bytes.size(), '\0');
        EXPECT_EQ(BufLib::readBase64(read.data(), read.size(), text), bytes.size());
        EXPECT_EQ(read, bytes);
    }
    char buffer[4] = "old";
    EXPECT_EQ(BufLib::readBase64(nullptr, 0, "Zm9v\r\nYmFy\n"), 6u);
    EXPECT_EQ(BufLib::readBase64(buffer, 3, "Zm9v\r\nYmFy\n"), 0u);
    EXPECT_STREQ(buffer, "old");
    // Three digits carry 18 bits, enough for two bytes; the single digit below has 6 bits and
    // gives none.
    EXPECT_EQ(BufLib::readBase64(buffer, 3, "Zm9"), 2u);  // cut off: what is complete
    EXPECT_EQ(BufLib::readBase64(nullptr, 0, "Z"), 0u);
}

TEST(BufLib, ReadsDigitsAndNeverMoreThanFits) {
    // An odd count makes the first digit a byte of its own, so ABC gives 0A BC. Letters that are
    // no digits count as 0: zz7 is 00 07. Blanks and the 0x prefix are skipped, and three bytes do
    // not fit into two.
    const struct {
        const char* text;
        std::string bytes;
    } hex[] = {{" 0x0A0b\n", "\x0A\x0B"},
               {"ABC", "\x0A\xBC"},
               {"zz7", std::string("\0\x07", 2)},
               {"", ""},
               {"010203", ""}};
    for (const auto& [text, bytes] : hex) {
        char buffer[2] = {};
        EXPECT_EQ(BufLib::readHex(buffer, 2, text), bytes.size()) << text;
        EXPECT_EQ(std::string(buffer, bytes.size()), bytes) << text;
    }
    EXPECT_EQ(BufLib::hex2bin("0aFF"), "\x0A\xFF");
    EXPECT_EQ(BufLib::hex2bin("abc"), std::string(1, '\0'));

    unsigned char buffer[2];
    EXPECT_EQ(BufLib::readBinary(buffer, 2, "101"), 1u);
    EXPECT_EQ(buffer[0], 5);
    // Nine digits are split from the right into 1 and 00000010, which are 1 and 2.
    EXPECT_EQ(BufLib::readBinary(buffer, 2, "100000010"), 2u);
    EXPECT_EQ(buffer[0], 1);
    EXPECT_EQ(buffer[1], 2);
    EXPECT_EQ(BufLib::readBinary(buffer, 1, "100000010"), 0u);
}

TEST(BufLib, PrintsATable) {
    std::ostringstream stream;
    // Four bytes make a row, the line feed is printed as a dot, and the first column counts rows,
    // not bytes.
    BufLib::printHex(stream, "abcdef\n", 7, true, 4, true, true, true);
    EXPECT_EQ(stream.str(),
              "00000000 61 62  63 64  \t|\ta b c d \n"
              "00000001 65 66  0a    \t|\te f . \n");
    stream.str("");
    BufLib::printHex(stream, "ab", 2, false, 0, false, false, false);
    EXPECT_EQ(stream.str(), "61 62 \n");
}

}  // namespace
