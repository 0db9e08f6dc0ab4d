#pragma once

#include <memory>
#include <optional>
#include <string>

struct evp_md_ctx_st;

/// An MD5 digest in the making: `MD5Init`, any number of `MD5Update`, `MD5Final`.
class Md5Context {
public:
    Md5Context();
    ~Md5Context();

private:
    friend void MD5Init(Md5Context& context);
    friend void MD5Update(Md5Context& context, const void* data, std::size_t length);
    friend std::string MD5Final(Md5Context& context);
    std::unique_ptr<evp_md_ctx_st, void (*)(evp_md_ctx_st*)> m_context;
};

void MD5Init(Md5Context& context);
void MD5Update(Md5Context& context, const void* data, std::size_t length);
/// The 16 bytes of the digest.
[[nodiscard]] std::string MD5Final(Md5Context& context);

/// The digest as 16 bytes, and as 32 lower-case hexadecimal digits.
[[nodiscard]] std::string md5_buf(const void* data, std::size_t length);
[[nodiscard]] std::string md5_str(const void* data, std::size_t length);
/// Hexadecimal; none when the file cannot be read.
[[nodiscard]] std::optional<std::string> md5_file(const std::string& path);

/// A digest of 16 bytes as hexadecimal text, and as four numbers with blanks between them.
[[nodiscard]] std::string md5_get_str(const std::string& digest);
[[nodiscard]] std::string MD5Output(const std::string& digest);

/// Whether the text can be a digest in hexadecimal.
[[nodiscard]] bool isMd5(const std::string& text);
