#pragma once

#include <memory>
#include <string>
#include <string_view>

struct evp_cipher_ctx_st;

/// AES-128 in CBC mode, in place.
class AesCipher {
public:
    enum class Direction { Decode, Encode };

    explicit AesCipher(Direction direction);
    ~AesCipher();

    /// Starts afresh with a zero initialisation vector. A key has 16 bytes: more are ignored, missing ones
    /// are 0.
    void initKey16(std::string_view key);
    /// Processes the whole blocks and cuts off what is left over; less than one block stays as it is.
    void strictFilter(std::string& data);

private:
    Direction m_direction;
    std::unique_ptr<evp_cipher_ctx_st, void (*)(evp_cipher_ctx_st*)> m_context;
};

/// Enciphers; with `pad`, 1 to 16 bytes are added that tell their own number.
class AesEncoder {
public:
    explicit AesEncoder(bool pad) : m_pad(pad) {}
    void initKey16(std::string_view key) { m_cipher.initKey16(key); }
    void filter(std::string& data);

private:
    AesCipher m_cipher{AesCipher::Direction::Encode};
    bool m_pad;
};

/// Deciphers; with `pad`, takes the added bytes off again.
class AesDecoder {
public:
    explicit AesDecoder(bool pad) : m_pad(pad) {}
    void initKey16(std::string_view key) { m_cipher.initKey16(key); }
    /// False, and nothing is left, when more is to be taken off than there is: the key was another.
    bool filter(std::string& data);

private:
    AesCipher m_cipher{AesCipher::Direction::Decode};
    bool m_pad;
};
