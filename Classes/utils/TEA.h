#pragma once

#include <array>
#include <cstdint>

/// The Tiny Encryption Algorithm on blocks of 64 bits.
class TEA {
public:
    /// 16 bytes of key, or null for a key of zeros. 32 cycles are the usual strength.
    explicit TEA(const unsigned char* key, int cycles = 32);

    void encrypt(const std::uint32_t* in, std::uint32_t* out) const;
    void decrypt(const std::uint32_t* in, std::uint32_t* out) const;
    /// The same for 8 bytes, in which the words stand high byte first.
    void encrypt(const unsigned char* in, unsigned char* out) const;
    void decrypt(const unsigned char* in, unsigned char* out) const;

    [[nodiscard]] static std::uint32_t bytesToUint32(const unsigned char* bytes);
    static void uint32ToBytes(std::uint32_t value, unsigned char* bytes);

private:
    int m_cycles;
    std::array<std::uint32_t, 4> m_key{};
};
