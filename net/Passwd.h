#pragma once

#include <string>

/// A password as it travels through the client: never as it was typed, only as its MD5 digest.
class Passwd {
public:
    Passwd() = default;
    /// From what the player has typed.
    [[nodiscard]] static Passwd fromRaw(const std::string& text);
    /// From the 16 bytes of the digest.
    [[nodiscard]] static Passwd fromBin(std::string digest);
    /// From a digest as it is stored; the text is kept as it is.
    [[nodiscard]] static Passwd fromHex(std::string hex);

    [[nodiscard]] const std::string& getHex() const { return m_hex; }
    [[nodiscard]] const std::string& getDigest() const { return m_digest; }

private:
    Passwd(std::string hex, std::string digest) : m_hex(std::move(hex)), m_digest(std::move(digest)) {}

    std::string m_hex;
    std::string m_digest;
};
