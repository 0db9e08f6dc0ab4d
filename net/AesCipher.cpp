/*
 * Runs AES over a string in place through one OpenSSL context; the encoder pads before that and
 * the decoder strips the padding after it. The context carries the chaining from call to call
 * until `initKey16` starts afresh.
 */
#include "net/AesCipher.h"

#include <algorithm>
#include <openssl/evp.h>

namespace {

constexpr std::size_t kBlock = 16;

}  // namespace

AesCipher::AesCipher(Direction direction)
    : m_direction(direction), m_context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free) {
    initKey16({});
}

AesCipher::~AesCipher() = default;

void AesCipher::initKey16(std::string_view key) {
    unsigned char bytes[kBlock] = {};
    const unsigned char vector[kBlock] = {};
    std::copy_n(key.begin(), std::min(key.size(), kBlock), bytes);
    EVP_CipherInit_ex(m_context.get(), EVP_aes_128_cbc(), nullptr, bytes, vector,
                      m_direction == Direction::Encode);
    // The filters do the padding themselves. With OpenSSL's own padding on, deciphering would hold
    // back the last block.
    EVP_CIPHER_CTX_set_padding(m_context.get(), 0);
}

void AesCipher::strictFilter(std::string& data) {
    if (data.size() < kBlock) return;
    data.resize(data.size() / kBlock * kBlock);
    auto* bytes = reinterpret_cast<unsigned char*>(data.data());
    int length = 0;
    EVP_CipherUpdate(m_context.get(), bytes, &length, bytes, static_cast<int>(data.size()));
}

void AesEncoder::filter(std::string& data) {
    if (m_pad) {
        // 20 bytes get 12 more; 32 get a whole block of 16, so that there is always a count to
        // read at the end.
        const std::size_t count = kBlock - data.size() % kBlock;
        data.append(count, static_cast<char>(count));
    }
    m_cipher.strictFilter(data);
}

bool AesDecoder::filter(std::string& data) {
    if (data.size() < kBlock) return true;
    m_cipher.strictFilter(data);
    if (!m_pad) return true;
    const std::size_t last = static_cast<unsigned char>(data.back());
    // 32 bytes that end in 12 leave 20. A last byte of 200 exceeds the size, so all is erased and
    // the result is false.
    const std::size_t count = last == 0 ? kBlock : last;
    const bool fits = count <= data.size();
    data.erase(fits ? data.size() - count : 0);
    return fits;
}
