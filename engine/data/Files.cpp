/*
 * Turns a name into a path, absolute or below the package folder, and loads the whole file there
 * into memory. Look-ups and reads both go through `placeOf`, so they agree on where a file lies.
 * If a decoder is set, `read` runs it over the bytes before the caller gets them.
 */
#include "engine/data/Files.h"

#include <atomic>
#include <cstdio>
#include <memory>
#include <sys/stat.h>
#include <unistd.h>

namespace engine {
namespace {

// Both are set before the first thread starts.
std::string g_writablePath = "./";
std::string g_packagePath = "./";
std::atomic<CCFileDecoderBase*> g_decoder{nullptr};

std::string asFolder(std::string path) {
    if (!path.ends_with('/')) path += '/';
    return path;
}

/// Where a file is or would be.
std::string placeOf(const std::string& name) {
    return name.starts_with('/') ? name : g_packagePath + name;
}

struct CloseFile {
    void operator()(std::FILE* file) const { std::fclose(file); }
};

}  // namespace

std::string Files::getWritablePath() {
    return g_writablePath;
}

void Files::setWritablePath(std::string folder) {
    g_writablePath = asFolder(std::move(folder));
}

void Files::setPackagePath(std::string folder) {
    g_packagePath = asFolder(std::move(folder));
}

std::string Files::fullPath(const std::string& name) {
    return exists(name) ? placeOf(name) : name;
}

bool Files::exists(const std::string& name) {
    return !name.empty() && access(placeOf(name).c_str(), F_OK) == 0;
}

unsigned char* Files::read(const char* name, const char* mode, unsigned long* size) {
    if (size) *size = 0;
    const std::string path = placeOf(name);
    const std::unique_ptr<std::FILE, CloseFile> file(std::fopen(path.c_str(), mode));
    struct stat status {};
    // A folder may open for reading too, so only a regular file goes on; its size decides how much
    // is read.
    if (!file || fstat(fileno(file.get()), &status) != 0 || !S_ISREG(status.st_mode)) return nullptr;

    auto data = std::make_unique_for_overwrite<unsigned char[]>(status.st_size + 1);
    unsigned long length = std::fread(data.get(), 1, status.st_size, file.get());
    if (std::ferror(file.get())) return nullptr;
    // The acquire pairs with the release in `setDecoder`, so that this thread sees the decoder
    // fully built.
    if (CCFileDecoderBase* decoder = g_decoder.load(std::memory_order_acquire)) {
        decoder->checkFilter(path, data.get(), length);
    }
    // The decoder may have shortened `length`, so the zero goes behind what is left. A longer one
    // would write past the array.
    data[length] = 0;
    if (size) *size = length;
    return data.release();
}

std::string Files::readText(const std::string& name) {
    unsigned long size = 0;
    const std::unique_ptr<unsigned char[]> data(read(name.c_str(), "rb", &size));
    return data ? std::string(reinterpret_cast<const char*>(data.get()), size) : std::string();
}

// A read that has already fetched the old decoder goes on using it, so that one must outlive such
// reads.
void Files::setDecoder(CCFileDecoderBase* decoder) {
    g_decoder.store(decoder, std::memory_order_release);
}

}  // namespace engine
