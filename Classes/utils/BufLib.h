#pragma once

#include <cstddef>
#include <iosfwd>
#include <string>
#include <string_view>

namespace YeltLib {

/// Bytes as text and back: hexadecimal, binary digits, Base64.
class BufLib {
public:
    [[nodiscard]] static std::string strHex(const void* data, std::size_t length, bool lower);
    [[nodiscard]] static std::string strBinary(const void* data, std::size_t length);
    [[nodiscard]] static std::string strBase64(const void* data, std::size_t length);

    // These return the number of bytes; 0, and nothing written, when they do not fit into the buffer.

    /// Blanks around the digits and a leading "0x" are allowed; other characters count as 0.
    static std::size_t readHex(void* buffer, std::size_t capacity, std::string_view text);
    static std::size_t readBinary(void* buffer, std::size_t capacity, std::string_view text);
    /// With a null buffer it only counts.
    static std::size_t readBase64(void* buffer, std::size_t capacity, std::string_view text);

    /// The bytes of a text of hexadecimal digits; all 0 when their number is odd.
    [[nodiscard]] static std::string hex2bin(std::string_view text);

    /// Writes a table of the bytes, `perLine` (at least 2) in a line, with the line's number in front, a gap
    /// after each half and the bytes as characters behind, as asked.
    static void printHex(std::ostream& stream, const void* data, std::size_t length, bool lower, int perLine,
                         bool showLine, bool halfSpace, bool showText);
};

}  // namespace YeltLib
