/*
 * Unpacks a compressed stream piece by piece into a string and gives nothing back unless the
 * stream's end was reached within the limit.
 */
#include "engine/data/Files.h"

#include <zlib.h>

namespace engine {
namespace {

constexpr std::size_t kMostBytes = 64 << 20;
constexpr int kDetectHeader = 32;  // added to the window bits: zlib or gzip

}  // namespace

std::string inflate(const void* data, std::size_t length) {
    z_stream stream{};
    if (inflateInit2(&stream, MAX_WBITS + kDetectHeader) != Z_OK) return {};
    stream.next_in = static_cast<Bytef*>(const_cast<void*>(data));
    stream.avail_in = static_cast<uInt>(length);

    std::string unpacked;
    int result = Z_OK;
    // The size is checked before each piece, so the string exceeds the limit by one piece at most.
    // Input that ends early makes zlib report a lack of progress, which ends the loop without
    // `Z_STREAM_END`.
    while (result == Z_OK && unpacked.size() <= kMostBytes) {
        char piece[16384];
        stream.next_out = reinterpret_cast<Bytef*>(piece);
        stream.avail_out = sizeof piece;
        result = ::inflate(&stream, Z_NO_FLUSH);
        unpacked.append(piece, sizeof piece - stream.avail_out);
    }
    inflateEnd(&stream);
    if (result != Z_STREAM_END || unpacked.size() > kMostBytes) return {};
    return unpacked;
}

}  // namespace engine
