#pragma once

#include <cstddef>
#include <memory>
#include <string>
#include <string_view>

/// What is behind the last "/" or "\" of a path.
[[nodiscard]] std::string getFileNameFromPath(const std::string& path);

/// The game's files: what it writes, and what it reads from its package or from downloaded copies.
class FileUtil {
public:
    /// The folder below which the game writes everything; ends in "/".
    [[nodiscard]] static std::string getWritablePath();

    /// Makes the folders of a path below the writable folder; what is behind the last "/" is one too, unless
    /// it has a dot, so the path of a file can be given. True when all are there.
    static bool creatDirectory(const std::string& path);

    /// Writes a whole file. Its folder must be there. The old file stays as it was until the new one is
    /// complete on the disk: after a failure, also of the power, one of the two is there.
    static bool writeStringToFile(const std::string& path, std::string_view text);
    static bool writeBinaryFile(const std::string& path, const void* data, std::size_t length);
    /// The same for what can be had again, without waiting for the disk: a failure of the power may break it.
    static bool writeCacheFile(const std::string& path, std::string_view text);
    /// Copies a packaged file to a path below the writable folder, and makes its folders.
    static bool copyFileFromPackage(const std::string& source, const std::string& target);
    /// True when there was a file and it is gone.
    static bool removeFile(const std::string& path);

    [[nodiscard]] static bool isFileExist(const std::string& path);
    [[nodiscard]] static std::string fullPathForFilename(const std::string& name);

    /// The bytes of a file with a zero byte behind them, or null. `mode` is "r" or "rb", `size` may be null.
    ///
    /// While resources are updated, a file of the resource index is read from its downloaded copy only.
    [[nodiscard]] static std::unique_ptr<unsigned char[]> getFileData(const std::string& name,
                                                                      const char* mode, unsigned long* size);

    /// For tests: the n-th operation on the disk from now on fails (opening, writing, closing, ...), as if
    /// the disk were full. 0 ends it.
    static void failOperation(int n);
};
