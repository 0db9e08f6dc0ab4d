/*
 * Writes, copies, removes and finds the game's files. Text, binary, cache and copied files all end
 * in `replaceFile`, which fills a `NewFile` beside the old file and then renames it over that one.
 * The steps of a write ask `mayRun` first, which counts them in one shared counter, so that a test
 * can make a chosen step fail. Reading is left to `engine::Files`; `getFileData` only chooses the
 * path.
 */
#include "Classes/utils/FileUtil.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/configs/UpdateResConfig.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"

#include <atomic>
#include <cerrno>
#include <cstdio>
#include <cstring>
#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>
#include <utility>

namespace {

// Counts down to the operation that is to fail; at 0 none is chosen.
std::atomic<int> g_operationsToFailure{0};

/// Every operation on the disk asks this first.
bool mayRun() {
    // With 3 in the counter, two calls leave 2 and 1 and pass. The third reaches 0 and fails, and
    // from then on the 0 lets everything pass again.
    if (g_operationsToFailure == 0 || --g_operationsToFailure != 0) return true;
    errno = ENOSPC;
    return false;
}

/// A file that is being written; it is closed in any case.
class NewFile {
public:
    // After a refused or failed opening the descriptor is -1, which `write` and the destructor
    // check.
    explicit NewFile(const std::string& path)
        : m_file(mayRun() ? open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644) : -1) {}
    NewFile(const NewFile&) = delete;
    NewFile& operator=(const NewFile&) = delete;
    ~NewFile() {
        if (m_file >= 0) close(m_file);
    }

    bool write(const char* data, std::size_t length) {
        if (m_file < 0 || !mayRun()) return false;
        while (length > 0) {
            const ssize_t written = ::write(m_file, data, length);
            // A signal can interrupt the call before anything is written, so it is tried again. A
            // short write is no failure either: the loop goes on behind the bytes that were taken.
            if (written < 0 && errno == EINTR) continue;
            if (written <= 0) return false;
            data += written;
            length -= written;
        }
        return true;
    }

    /// True when everything has reached the disk, or the system when nobody waits for that.
    bool finish(bool wait) {
        const bool synced = m_file >= 0 && mayRun() && (!wait || fsync(m_file) == 0);
        // Closes even after a failed sync, and forgets the descriptor so that the destructor does
        // not close it a second time.
        return close(std::exchange(m_file, -1)) == 0 && mayRun() && synced;
    }

private:
    int m_file;
};

/// True when the folder is there, new or not.
bool makeFolder(const std::string& path) {
    if (mayRun() && mkdir(path.c_str(), 0755) == 0) return true;
    struct stat status {};
    // A plain file of that name gives `EEXIST` too, hence the look at its kind.
    return errno == EEXIST && stat(path.c_str(), &status) == 0 && S_ISDIR(status.st_mode);
}

bool isSeparator(char c) {
    return c == '/' || c == '\\';
}

/// Puts a complete new file in the place of the old one.
bool replaceFile(const std::string& path, const void* data, std::size_t length, bool waitForDisk) {
    if (path.empty()) return false;
    // In the folder of the target, because a rename cannot cross file systems.
    const std::string newPath = path + ".new";
    NewFile file(newPath);
    const bool written = file.write(static_cast<const char*>(data), length) && file.finish(waitForDisk);
    if (written && mayRun() && std::rename(newPath.c_str(), path.c_str()) == 0) return true;
    // Comes before `unlink`, which may change `errno`.
    engine::Log::line("%s: not written: %s", path.c_str(), std::strerror(errno));
    unlink(newPath.c_str());
    return false;
}

}  // namespace

std::string getFileNameFromPath(const std::string& path) {
    // Without a separator, `npos + 1` is 0 and the whole path is returned.
    return path.substr(path.find_last_of("/\\") + 1);
}

std::string FileUtil::getWritablePath() {
    return engine::Files::getWritablePath() + APPConfig::getAppName() + "/";
}

bool FileUtil::creatDirectory(const std::string& path) {
    if (path.empty() || path.size() >= 258) {
        engine::Log::line("路径字符串长度异常，无法创建目录！");
        return false;
    }
    const std::string root = getWritablePath();
    if (!makeFolder(root)) return false;

    std::string_view rest = path;
    // Done before the walk, so that a dot in the root's own path does not end it.
    if (rest.starts_with(root)) rest.remove_prefix(root.size());
    // For "res/a.txt" this makes "res" when `end` is 3, then meets the dot and stops with success.
    // In "a//b" the second separator is skipped, as no new name ends there.
    for (std::size_t end = 1; end <= rest.size(); ++end) {
        if (rest[end - 1] == '.') return true;
        const bool ends = end == rest.size() || isSeparator(rest[end]);
        if (!ends || isSeparator(rest[end - 1])) continue;
        const std::string folder(rest.substr(0, end));
        // What still starts with a separator is not below the root and is taken as an absolute
        // path.
        if (!makeFolder(isSeparator(folder.front()) ? folder : root + folder)) return false;
    }
    return true;
}

bool FileUtil::writeStringToFile(const std::string& path, std::string_view text) {
    return writeBinaryFile(path, text.data(), text.size());
}

bool FileUtil::writeBinaryFile(const std::string& path, const void* data, std::size_t length) {
    return replaceFile(path, data, length, true);
}

bool FileUtil::writeCacheFile(const std::string& path, std::string_view text) {
    return replaceFile(path, text.data(), text.size(), false);
}

bool FileUtil::copyFileFromPackage(const std::string& source, const std::string& target) {
    unsigned long size = 0;
    const std::unique_ptr<unsigned char[]> data(
        engine::Files::read(engine::Files::fullPath(source).c_str(), "rb", &size));
    const std::string path = getWritablePath() + target;
    // Up to the last "/" only: a file without an ending would become a folder.
    return data && creatDirectory(path.substr(0, path.rfind('/') + 1)) &&
           writeBinaryFile(path, data.get(), size);
}

bool FileUtil::removeFile(const std::string& path) {
    return mayRun() && unlink(path.c_str()) == 0;
}

bool FileUtil::isFileExist(const std::string& path) {
    return engine::Files::exists(path);
}

std::string FileUtil::fullPathForFilename(const std::string& name) {
    return engine::Files::fullPath(name);
}

std::unique_ptr<unsigned char[]> FileUtil::getFileData(const std::string& name, const char* mode,
                                                       unsigned long* size) {
    // Version 0 is known from the server and not here yet: until then the packaged file serves.
    const bool downloaded =
        APPConfig::_instance.syncRes && UpdateResConfig::_instance.getResVersion(name) > 0;
    const std::string path = downloaded ? getWritablePath() + name : name;
    return std::unique_ptr<unsigned char[]>(engine::Files::read(path.c_str(), mode, size));
}

void FileUtil::failOperation(int n) {
    g_operationsToFailure = n;
}
