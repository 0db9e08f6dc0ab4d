/*
 * Computes MD5 through OpenSSL's EVP interface and turns digests into text. The one-shot functions
 * for memory and files run a local context through update and final; its constructor has already
 * called `MD5Init`. Digests pass between the functions as 16 raw bytes and become hexadecimal only
 * at the end.
 */
#include "net/Md5.h"

#include "Classes/utils/BufLib.h"

#include <algorithm>
#include <cctype>
#include <cstdint>
#include <fstream>
#include <openssl/evp.h>
#include <vector>

namespace {

constexpr std::size_t kDigestLength = 16;

}  // namespace

Md5Context::Md5Context() : m_context(EVP_MD_CTX_new(), EVP_MD_CTX_free) {
    MD5Init(*this);
}

Md5Context::~Md5Context() = default;

void MD5Init(Md5Context& context) {
    EVP_DigestInit_ex(context.m_context.get(), EVP_md5(), nullptr);
}

void MD5Update(Md5Context& context, const void* data, std::size_t length) {
    EVP_DigestUpdate(context.m_context.get(), data, length);
}

std::string MD5Final(Md5Context& context) {
    std::string digest(kDigestLength, '\0');
    // Once finished, the context takes no more data until `MD5Init` is called on it again.
    EVP_DigestFinal_ex(context.m_context.get(), reinterpret_cast<unsigned char*>(digest.data()), nullptr);
    return digest;
}

std::string md5_buf(const void* data, std::size_t length) {
    Md5Context context;
    MD5Update(context, data, length);
    return MD5Final(context);
}

std::string md5_str(const void* data, std::size_t length) {
    return md5_get_str(md5_buf(data, length));
}

std::optional<std::string> md5_file(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    if (!file) return std::nullopt;
    std::vector<char> piece(1 << 20);
    Md5Context context;
    // The last, short piece already sets the stream's fail state, so the byte count decides: 1.5
    // MiB gives 1048576, then 524288, then 0 bytes.
    while (file.read(piece.data(), static_cast<std::streamsize>(piece.size())), file.gcount() > 0)
        MD5Update(context, piece.data(), static_cast<std::size_t>(file.gcount()));
    // Reaching the end also sets the fail bit, so only `bad()` tells a broken read from a finished
    // one.
    if (file.bad()) return std::nullopt;
    return md5_get_str(MD5Final(context));
}

std::string md5_get_str(const std::string& digest) {
    return YeltLib::BufLib::strHex(digest.data(), digest.size(), true);
}

std::string MD5Output(const std::string& digest) {
    std::string text;
    for (std::size_t word = 0; word + 4 <= digest.size(); word += 4) {
        std::uint32_t value = 0;
        // Goes from the highest byte down, which reads the word as little-endian: 01 02 00 00
        // gives 513.
        for (std::size_t i = 4; i-- > 0;)
            value = value << 8 | static_cast<unsigned char>(digest[word + i]);
        text += (word ? " " : "") + std::to_string(value);
    }
    return text;
}

bool isMd5(const std::string& text) {
    return text.size() == 2 * kDigestLength &&
           std::ranges::all_of(text, [](unsigned char digit) { return std::isxdigit(digit) != 0; });
}
