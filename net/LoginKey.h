#pragma once

#include <cstdint>
#include <string>

/// Proves at the login that the session's long key is known. The fields are in the host's byte order.
struct LoginKey {
    /// Server time in seconds.
    std::uint32_t time = 0;
    std::uint32_t unused1 = 0;
    std::uint32_t uid = 0;
    std::uint32_t unused2 = 0;
};

/// The record as 16 bytes, enciphered under the long key, and back. Anything but 16 bytes gives an empty
/// record.
[[nodiscard]] std::string encodeLoginKey(const LoginKey& key, const std::string& longKey);
[[nodiscard]] LoginKey decodeLoginKey(std::string encrypted, const std::string& longKey);

/// Proves at the authentication that the password is known: Base64 of a digest over name, the password's
/// digest (16 bytes, missing ones are 0) and the server time in seconds.
[[nodiscard]] std::string makeAuthKey(const std::string& name, std::string rawDigest, std::uint32_t time);

/// a[i] XOR b[i] over the shorter length.
[[nodiscard]] std::string str_xor(const std::string& a, const std::string& b);
