#pragma once

#include <array>
#include <optional>
#include <string>

namespace engine {

/// Enciphers short secrets under a key that never leaves this device.
class KeyStore {
public:
    /// The key is read from the file, or made and written there, readable for its owner only. Without a
    /// file name, or when it cannot be written, the key lasts as long as this object.
    explicit KeyStore(const std::string& keyFile = {});

    /// A text of hexadecimal digits, another one each time.
    [[nodiscard]] std::string encipher(const std::string& plain) const;
    /// Nothing when the text was not enciphered under this key, or was changed since.
    [[nodiscard]] std::optional<std::string> decipher(const std::string& enciphered) const;

private:
    std::array<unsigned char, 32> m_key;
};

}  // namespace engine
