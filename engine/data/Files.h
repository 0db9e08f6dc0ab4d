#pragma once

#include <cstddef>
#include <string>
#include <vector>

/// Changes the bytes of files as they are read. Installed by the game to decipher its package.
class CCFileDecoderBase {
public:
    /// Called on the reading thread with the full path and the whole file. Changes `data` in place and may
    /// shorten `length`; true when it did anything.
    virtual bool checkFilter(const std::string& path, unsigned char* data, unsigned long& length) = 0;
    virtual ~CCFileDecoderBase() = default;
};

namespace engine {

/// Reads whole files of the package, a plain folder, and of the writable folder. Any thread.
class Files {
public:
    /// Where the application may write; ends in "/".
    [[nodiscard]] static std::string getWritablePath();
    static void setWritablePath(std::string folder);
    static void setPackagePath(std::string folder);

    /// A relative name as a path in the package; absolute names as they are, unknown ones unchanged.
    [[nodiscard]] static std::string fullPath(const std::string& name);
    [[nodiscard]] static bool exists(const std::string& name);

    /// A new array that the caller deletes with `delete[]`, with one zero byte behind the data; null on
    /// failure. Mode "r" or "rb".
    [[nodiscard]] static unsigned char* read(const char* name, const char* mode, unsigned long* size);
    /// The same bytes as a text; empty on failure.
    [[nodiscard]] static std::string readText(const std::string& name);

    /// Runs over every file read from now on; null removes it. Not owned.
    static void setDecoder(CCFileDecoderBase* decoder);
};

/// Unpacks a zlib or gzip stream; empty on failure or above 64 MB. Any thread.
[[nodiscard]] std::string inflate(const void* data, std::size_t length);

}  // namespace engine
