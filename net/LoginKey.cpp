/*
 * Builds and reads the two proofs that a client sends: a 16-byte record enciphered with AES, and a
 * Base64 digest over name, password digest and time. The encode and decode functions mirror each
 * other, so field order and byte order must change in both together.
 */
#include "net/LoginKey.h"

#include "Classes/utils/BufLib.h"
#include "net/AesCipher.h"
#include "net/Md5.h"
#include "net/NetFrame.h"

#include <algorithm>
#include <array>
#include <cstring>

std::string encodeLoginKey(const LoginKey& key, const std::string& longKey) {
    const std::array fields{h2n(key.time), h2n(key.unused1), h2n(key.uid), h2n(key.unused2)};
    std::string bytes(reinterpret_cast<const char*>(fields.data()), sizeof fields);
    AesEncoder encoder(false);
    encoder.initKey16(longKey);
    encoder.filter(bytes);
    return bytes;
}

LoginKey decodeLoginKey(std::string encrypted, const std::string& longKey) {
    std::array<std::uint32_t, 4> fields;
    // Checked first, because the copy below takes exactly 16 bytes from the string.
    if (encrypted.size() != sizeof fields) return {};
    AesDecoder decoder(false);
    decoder.initKey16(longKey);
    decoder.filter(encrypted);
    std::memcpy(fields.data(), encrypted.data(), sizeof fields);
    return {n2h(fields[0]), n2h(fields[1]), n2h(fields[2]), n2h(fields[3])};
}

std::string makeAuthKey(const std::string& name, std::string rawDigest, std::uint32_t time) {
    // Pads or cuts to 16 bytes, so that the digest always fills the same width between name and
    // time.
    rawDigest.resize(16);
    std::string input = name + rawDigest;
    // Low byte first, unlike the big-endian record above: 0x01020304 is appended as 04 03 02 01.
    for (int shift = 0; shift < 32; shift += 8)
        input += static_cast<char>(time >> shift);
    const std::string digest = md5_buf(input.data(), input.size());
    return YeltLib::BufLib::strBase64(digest.data(), digest.size());
}

std::string str_xor(const std::string& a, const std::string& b) {
    std::string result(std::min(a.size(), b.size()), '\0');
    for (std::size_t i = 0; i < result.size(); ++i)
        result[i] = static_cast<char>(a[i] ^ b[i]);
    return result;
}
