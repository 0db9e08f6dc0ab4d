/*
 * Converts between raw bytes and text, and prints byte tables. Hexadecimal and binary share one
 * reader that packs digits into bytes from the right, while Base64 works on groups of three bytes
 * and four digits. The readers decode into a temporary string first and copy it to the caller's
 * buffer only if it fits as a whole, so a buffer that is too small stays untouched.
 */
#include "Classes/utils/BufLib.h"

#include "Classes/utils/HString.h"

#include <algorithm>
#include <cstring>
#include <ostream>

namespace YeltLib {
namespace {

constexpr std::string_view kBase64 = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";

std::string_view bytesOf(const void* data, std::size_t length) {
    return {static_cast<const char*>(data), length};
}

int hexDigit(char c) {
    if (c >= '0' && c <= '9') return c - '0';
    if (c >= 'a' && c <= 'f') return c - 'a' + 10;
    if (c >= 'A' && c <= 'F') return c - 'A' + 10;
    return 0;
}

/// Digits worth `bits` bits each; the first byte takes those that are left over.
std::string readDigits(std::string_view digits, int bits, int (*valueOf)(char)) {
    const std::size_t perByte = 8 / bits;
    std::string bytes((digits.size() + perByte - 1) / perByte, '\0');
    // Digits are aligned to the end, as if zeros stood in front. "ABC" at 4 bits a digit needs 2
    // bytes and starts at 2 * 2 - 3 = 1, which gives 0A BC.
    std::size_t at = bytes.size() * perByte - digits.size();
    for (const char digit : digits) {
        char& byte = bytes[at++ / perByte];
        // Earlier digits move up to make room, so the first digit of a byte ends in its highest
        // bits.
        byte = static_cast<char>(byte << bits | valueOf(digit));
    }
    return bytes;
}

std::size_t copyTo(void* buffer, std::size_t capacity, const std::string& bytes) {
    if (bytes.size() > capacity) return 0;
    std::memcpy(buffer, bytes.data(), bytes.size());
    return bytes.size();
}

}  // namespace

std::string BufLib::strHex(const void* data, std::size_t length, bool lower) {
    const char* digits = lower ? "0123456789abcdef" : "0123456789ABCDEF";
    std::string text;
    text.reserve(2 * length);
    for (const unsigned char byte : bytesOf(data, length)) {
        text += digits[byte >> 4];
        text += digits[byte & 15];
    }
    return text;
}

std::string BufLib::strBinary(const void* data, std::size_t length) {
    std::string text;
    for (const unsigned char byte : bytesOf(data, length)) {
        for (int bit = 7; bit >= 0; --bit)
            text += byte >> bit & 1 ? '1' : '0';
    }
    return text;
}

std::string BufLib::strBase64(const void* data, std::size_t length) {
    std::string text;
    for (std::string_view rest = bytesOf(data, length); !rest.empty();) {
        const std::size_t count = std::min<std::size_t>(rest.size(), 3);
        unsigned bits = 0;
        // Missing bytes count as 0, so that there are always 24 bits to cut into four digits. The
        // single byte 4D gives 4D0000, whose digits are 19, 16, 0 and 0. Only count + 1 of them
        // carry data and the others become '=', hence "TQ==".
        for (std::size_t i = 0; i < 3; ++i)
            bits = bits << 8 | (i < count ? static_cast<unsigned char>(rest[i]) : 0);
        for (std::size_t i = 0; i < 4; ++i)
            text += i <= count ? kBase64[bits >> (18 - 6 * i) & 63] : '=';
        rest.remove_prefix(count);
    }
    return text;
}

std::size_t BufLib::readHex(void* buffer, std::size_t capacity, std::string_view text) {
    HString digits = HString(std::string(text)).trim(HString::kDefaulSpaces);
    // The prefix has to go before the digits are counted: both of its characters would be read as
    // 0 and put an extra zero byte in front.
    if (digits.starts_with("0x")) digits = digits.substr(2);
    return copyTo(buffer, capacity, readDigits(digits, 4, hexDigit));
}

std::size_t BufLib::readBinary(void* buffer, std::size_t capacity, std::string_view text) {
    const HString digits = HString(std::string(text)).trim(HString::kDefaulSpaces);
    return copyTo(buffer, capacity, readDigits(digits, 1, [](char c) { return int{c == '1'}; }));
}

std::size_t BufLib::readBase64(void* buffer, std::size_t capacity, std::string_view text) {
    std::string bytes;
    while (true) {
        // Line breaks are skipped where a group of four begins. When nothing else is left, the
        // search gives npos, which the minimum turns into the remaining length, so the text
        // becomes empty and the loop ends.
        text.remove_prefix(std::min(text.find_first_not_of("\r\n"), text.size()));
        if (text.empty()) break;
        const std::string_view group = text.substr(0, 4);
        // The data of a group ends at the first character outside the alphabet, such as the
        // padding '='.
        const std::size_t digits = std::min(group.find_first_not_of(kBase64), group.size());
        unsigned bits = 0;
        for (std::size_t i = 0; i < 4; ++i)
            bits = bits << 6 | (i < digits ? kBase64.find(group[i]) : 0);
        // A group of n digits holds n - 1 whole bytes. "TQ==" has two digits and 4D0000 as its
        // bits, so only the shift by 16 is done and gives 4D. A group with one digit or none adds
        // nothing.
        for (std::size_t i = 1; i < digits; ++i)
            bytes += static_cast<char>(bits >> (24 - 8 * i));
        text.remove_prefix(group.size());
    }
    return buffer ? copyTo(buffer, capacity, bytes) : bytes.size();
}

std::string BufLib::hex2bin(std::string_view text) {
    std::string bytes(text.size() / 2, '\0');
    // For "ABC" the string has 3 / 2 = 1 byte but 2 are needed, so nothing is copied and the zero
    // stays.
    readHex(bytes.data(), bytes.size(), text);
    return bytes;
}

void BufLib::printHex(std::ostream& stream, const void* data, std::size_t length, bool lower, int perLine,
                      bool showLine, bool halfSpace, bool showText) {
    // At least 2, so that half the width is never 0 in the remainder below.
    const std::size_t width = std::max(perLine, 2);
    const std::string_view bytes = bytesOf(data, length);
    for (std::size_t start = 0; start < length; start += width) {
        const std::string_view line = bytes.substr(start, width);
        if (showLine) stream << HString::format("%08x ", start / width);
        for (std::size_t i = 0; i < line.size(); ++i) {
            stream << strHex(&line[i], 1, lower) << ' ';
            if (halfSpace && (i + 1) % (width / 2) == 0) stream << ' ';
        }
        if (showText) {
            const std::size_t missing = width - line.size();
            stream << std::string(3 * missing + (halfSpace && line.size() < width / 2), ' ') << "\t|\t";
            for (const char c : line)
                stream << (c >= ' ' && c <= '~' ? c : '.') << ' ';
        }
        stream << '\n';
    }
}

}  // namespace YeltLib
