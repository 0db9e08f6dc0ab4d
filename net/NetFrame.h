#pragma once

#include <cstdint>
#include <netinet/in.h>
#include <string>
#include <string_view>

inline std::uint16_t n2h(std::uint16_t value) {
    return ntohs(value);
}
inline std::uint32_t n2h(std::uint32_t value) {
    return ntohl(value);
}
inline std::uint16_t h2n(std::uint16_t value) {
    return htons(value);
}
inline std::uint32_t h2n(std::uint32_t value) {
    return htonl(value);
}

/// One request, reply or push on the wire: 20 bytes of header, all numbers big-endian, and the body.
///
/// | bytes | |
/// |---|---|
/// | 0-3 | check word: sequence XOR subject XOR the protocol's constant |
/// | 4-5 | command, never 0 |
/// | 6-9 | sequence |
/// | 10-13 | subject |
/// | 14-15 | raw |
/// | 16-17 | channel |
/// | 18-19 | length of the body |
struct NetFrame {
    static constexpr std::size_t kHeaderLength = 20;
    static constexpr std::size_t kMaxBody = 0xFFFF;

    std::uint16_t command = 0;
    /// A reply has that of its request.
    std::uint32_t sequence = 0;
    /// The user id in a request, the result (signed) in a reply or push.
    std::uint32_t subject = 0;
    /// Not 0: the body of this reply is no JSON.
    std::uint16_t raw = 0;
    /// The distribution channel of the client.
    std::uint16_t channel = 0;
    /// As it travels, at most `kMaxBody` bytes.
    std::string body{};

    /// Pushes come without a request.
    [[nodiscard]] bool isPush() const { return isPush(command); }
    [[nodiscard]] static bool isPush(int command) { return command >= 60000 && command <= 65000; }

    [[nodiscard]] std::string toBytes() const;
    /// `bytes` is what `net_complete_func` has measured.
    [[nodiscard]] static NetFrame fromBytes(std::string_view bytes);
};

/// Length of the frame at the front of a receive buffer; 0 when more bytes are needed, -1 when no frame
/// starts there.
[[nodiscard]] int net_complete_func(const char* buffer, int length);
