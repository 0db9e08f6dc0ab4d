/*
 * Writes frames to bytes, reads them back, and finds where a frame ends in a stream. A receiver
 * calls `net_complete_func` on its buffer first and hands exactly the measured bytes to
 * `fromBytes`, which checks nothing itself. The offsets in both readers must match the order of
 * writes in `toBytes`.
 */
#include "net/NetFrame.h"

#include "net/ProtocolSettings.h"

#include <cstring>

namespace {

constexpr int kMaxHeld = 131072;

template <class Number>
Number read(const char* bytes) {
    Number value;
    // Copied rather than cast, because fields such as the sequence at offset 6 may not be aligned
    // for their type.
    std::memcpy(&value, bytes, sizeof value);
    return n2h(value);
}

template <class Number>
void write(std::string& bytes, Number value) {
    value = h2n(value);
    bytes.append(reinterpret_cast<const char*>(&value), sizeof value);
}

std::uint32_t checkWord(std::uint32_t sequence, std::uint32_t subject) {
    return sequence ^ subject ^ ProtocolSettings::kCheckConstant;
}

}  // namespace

std::string NetFrame::toBytes() const {
    std::string bytes;
    bytes.reserve(kHeaderLength + body.size());
    write(bytes, checkWord(sequence, subject));
    write(bytes, command);
    write(bytes, sequence);
    write(bytes, subject);
    write(bytes, raw);
    write(bytes, channel);
    // The cast keeps 16 bits only, so the body must not exceed `kMaxBody`; 65536 bytes would be
    // announced as 0.
    write(bytes, static_cast<std::uint16_t>(body.size()));
    return bytes + body;
}

NetFrame NetFrame::fromBytes(std::string_view bytes) {
    const char* header = bytes.data();
    return {.command = read<std::uint16_t>(header + 4),
            .sequence = read<std::uint32_t>(header + 6),
            .subject = read<std::uint32_t>(header + 10),
            .raw = read<std::uint16_t>(header + 14),
            .channel = read<std::uint16_t>(header + 16),
            .body = std::string(bytes.substr(kHeaderLength))};
}

int net_complete_func(const char* buffer, int length) {
    constexpr int kHeader = NetFrame::kHeaderLength;
    // Must come first: the reads below reach up to byte 19.
    if (length < kHeader) return 0;
    if (length > kMaxHeld) return -1;
    if (read<std::uint16_t>(buffer + 4) == 0) return -1;
    const std::uint32_t sequence = read<std::uint32_t>(buffer + 6);
    const std::uint32_t subject = read<std::uint32_t>(buffer + 10);
    if (read<std::uint32_t>(buffer) != checkWord(sequence, subject)) return -1;
    // A body of 5 bytes makes 25: with 24 bytes held the answer is 0, with 30 it is 25, and 5
    // bytes belong to the next frame.
    const int whole = kHeader + read<std::uint16_t>(buffer + 18);
    return length < whole ? 0 : whole;
}
