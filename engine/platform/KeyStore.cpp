/*
 * Keeps one AES key and turns short texts into hexadecimal digits and back with OpenSSL. The
 * constructor settles the key, from the file or at random; afterwards it is only read. Both
 * directions rely on the same layout: 12 bytes of nonce, a body as long as the plain text, 16
 * bytes of tag.
 */
#include "engine/platform/KeyStore.h"

#include "engine/base/Log.h"

#include <cstring>
#include <fcntl.h>
#include <filesystem>
#include <memory>
#include <openssl/crypto.h>
#include <openssl/evp.h>
#include <openssl/rand.h>
#include <unistd.h>
#include <vector>

namespace engine {
namespace {

// An enciphered text is a nonce, the cipher's bytes and a tag that proves them (AES-256 in GCM).
constexpr int kNonceLength = 12;
constexpr int kTagLength = 16;

struct FreeContext {
    void operator()(EVP_CIPHER_CTX* context) const { EVP_CIPHER_CTX_free(context); }
};
using Context = std::unique_ptr<EVP_CIPHER_CTX, FreeContext>;

template <std::size_t N>
bool readKey(const std::string& file, std::array<unsigned char, N>& key) {
    const int descriptor = open(file.c_str(), O_RDONLY | O_CLOEXEC);
    if (descriptor < 0) return false;
    // A file that is too short may leave part of its bytes in the key; the constructor then
    // overwrites them all.
    const bool whole = read(descriptor, key.data(), N) == static_cast<ssize_t>(N);
    close(descriptor);
    return whole;
}

template <std::size_t N>
bool writeKey(const std::string& file, const std::array<unsigned char, N>& key) {
    std::error_code ignored;
    std::filesystem::create_directories(std::filesystem::path(file).parent_path(), ignored);
    std::filesystem::remove(file, ignored);  // a broken one, whose rights may be wider
    // The mode applies only to a file that is created here, hence the removal above and O_EXCL,
    // which fails if a file is there after all.
    const int descriptor = open(file.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, 0600);
    if (descriptor < 0) return false;
    const bool whole = write(descriptor, key.data(), N) == static_cast<ssize_t>(N);
    // Closing comes first so that it happens after a short write too; an error it reports counts
    // as failure.
    return close(descriptor) == 0 && whole;
}

}  // namespace

KeyStore::KeyStore(const std::string& keyFile) {
    if (!keyFile.empty() && readKey(keyFile, m_key)) return;
    RAND_bytes(m_key.data(), m_key.size());
    if (!keyFile.empty() && !writeKey(keyFile, m_key)) {
        Log::line("%s: cannot be written, remembered secrets will be lost", keyFile.c_str());
    }
}

std::string KeyStore::encipher(const std::string& plain) const {
    // A text of 5 bytes takes 12 + 5 + 16 = 33 bytes, so 66 digits.
    std::vector<unsigned char> bytes(kNonceLength + plain.size() + kTagLength);
    unsigned char* body = bytes.data() + kNonceLength;
    // GCM must not see a nonce twice under one key, so each call draws a new one.
    RAND_bytes(bytes.data(), kNonceLength);
    int length = 0;
    const Context context(EVP_CIPHER_CTX_new());
    EVP_EncryptInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, m_key.data(), bytes.data());
    EVP_EncryptUpdate(context.get(), body, &length, reinterpret_cast<const unsigned char*>(plain.data()),
                      static_cast<int>(plain.size()));
    // Adds no bytes in GCM, but completes the tag, which can be fetched only afterwards.
    EVP_EncryptFinal_ex(context.get(), body + length, &length);
    EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_GET_TAG, kTagLength, body + plain.size());

    std::string text(bytes.size() * 2 + 1, '\0');
    OPENSSL_buf2hexstr_ex(text.data(), text.size(), nullptr, bytes.data(), bytes.size(), '\0');
    text.pop_back();  // the zero behind the digits
    return text;
}

std::optional<std::string> KeyStore::decipher(const std::string& enciphered) const {
    std::vector<unsigned char> bytes(enciphered.size() / 2);
    std::size_t size = 0;
    // Fewer than 28 bytes cannot hold nonce and tag, and would make the body's length negative.
    // Exactly 28 are an empty text.
    if (!OPENSSL_hexstr2buf_ex(bytes.data(), bytes.size(), &size, enciphered.c_str(), '\0') ||
        size < kNonceLength + kTagLength) {
        return {};
    }
    const int bodyLength = static_cast<int>(size) - kNonceLength - kTagLength;
    const unsigned char* body = bytes.data() + kNonceLength;
    std::string plain(bodyLength, '\0');
    auto* out = reinterpret_cast<unsigned char*>(plain.data());
    int length = 0;
    const Context context(EVP_CIPHER_CTX_new());
    EVP_DecryptInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, m_key.data(), bytes.data());
    EVP_DecryptUpdate(context.get(), out, &length, body, bodyLength);
    EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_SET_TAG, kTagLength,
                        const_cast<unsigned char*>(body + bodyLength));
    // Only here is the tag compared; until then the bytes in plain are unproven, and on a mismatch
    // they are dropped.
    if (EVP_DecryptFinal_ex(context.get(), out + length, &length) != 1) return {};
    return plain;
}

}  // namespace engine
