/*
 * Mixes two 32-bit words with the four key words in a number of cycles, and undoes this in the
 * opposite order. The byte versions convert to words and use the word versions. Nothing carries
 * over between blocks, and both directions need the same key and number of cycles.
 */
#include "Classes/utils/TEA.h"

namespace {

// Added to `sum` once per cycle, so that the cycles differ from each other.
constexpr std::uint32_t kDelta = 0x9E3779B9;

}  // namespace

TEA::TEA(const unsigned char* key, int cycles) : m_cycles(cycles) {
    for (int i = 0; key && i < 4; ++i)
        m_key[i] = bytesToUint32(key + 4 * i);
}

void TEA::encrypt(const std::uint32_t* in, std::uint32_t* out) const {
    // Both words are copied before anything is written, so `in` and `out` may be the same block;
    // the byte versions rely on this.
    std::uint32_t left = in[0], right = in[1], sum = 0;
    for (int i = 0; i < m_cycles; ++i) {
        sum += kDelta;
        left += ((right << 4) + m_key[0]) ^ (right + sum) ^ ((right >> 5) + m_key[1]);
        right += ((left << 4) + m_key[2]) ^ (left + sum) ^ ((left >> 5) + m_key[3]);
    }
    out[0] = left;
    out[1] = right;
}

void TEA::decrypt(const std::uint32_t* in, std::uint32_t* out) const {
    // The sum with which `encrypt` ended, wrapped to 32 bits in the same way.
    std::uint32_t left = in[0], right = in[1], sum = kDelta * static_cast<std::uint32_t>(m_cycles);
    for (int i = 0; i < m_cycles; ++i) {
        // `right` comes first because `encrypt` changed it last, using the new `left`.
        right -= ((left << 4) + m_key[2]) ^ (left + sum) ^ ((left >> 5) + m_key[3]);
        left -= ((right << 4) + m_key[0]) ^ (right + sum) ^ ((right >> 5) + m_key[1]);
        sum -= kDelta;
    }
    out[0] = left;
    out[1] = right;
}

void TEA::encrypt(const unsigned char* in, unsigned char* out) const {
    std::uint32_t block[2] = {bytesToUint32(in), bytesToUint32(in + 4)};
    encrypt(block, block);
    uint32ToBytes(block[0], out);
    uint32ToBytes(block[1], out + 4);
}

void TEA::decrypt(const unsigned char* in, unsigned char* out) const {
    std::uint32_t block[2] = {bytesToUint32(in), bytesToUint32(in + 4)};
    decrypt(block, block);
    uint32ToBytes(block[0], out);
    uint32ToBytes(block[1], out + 4);
}

// The bytes 01 02 03 04 give 0x01020304, whatever the byte order of the machine.
std::uint32_t TEA::bytesToUint32(const unsigned char* bytes) {
    return std::uint32_t{bytes[0]} << 24 | std::uint32_t{bytes[1]} << 16 | std::uint32_t{bytes[2]} << 8 |
           bytes[3];
}

void TEA::uint32ToBytes(std::uint32_t value, unsigned char* bytes) {
    for (int i = 0; i < 4; ++i)
        bytes[i] = static_cast<unsigned char>(value >> (24 - 8 * i));
}
