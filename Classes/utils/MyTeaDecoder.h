#pragma once

#include "engine/data/Files.h"

#include <array>

/// Deciphers the package's pictures and skeletons ("png", "jpg", "spine") while they are read.
///
/// A file is stored as its length (4 bytes, high byte first), its content and up to 7 bytes that fill the
/// last block, enciphered in blocks of 8 bytes: `TEA` with 16 cycles. Byte i of the key is byte i of the
/// package's key, XOR its mask, XOR byte i of the file's name, which is repeated as often as needed.
class MyTeaDecoder : public CCFileDecoderBase {
public:
    /// Installed at start-up by `engine::Files::setDecoder`.
    static MyTeaDecoder _instance;

    MyTeaDecoder();
    /// On any thread. A file that was not stored in this way stays as it is.
    bool checkFilter(const std::string& path, unsigned char* data, unsigned long& length) override;

private:
    std::array<unsigned char, 16> m_baseKey{};
};
