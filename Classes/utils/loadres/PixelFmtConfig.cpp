/*
 * Looks up a picture's format in a map that is filled from a text file at the first question, or
 * again by `loadFromFile`. Both take the mutex and then call `read`, which relies on that and must
 * not lock again, since a `std::mutex` is not recursive.
 */
#include "Classes/utils/loadres/PixelFmtConfig.h"

#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"

#include <iterator>
#include <vector>

PixelFmtConfig PixelFmtConfig::_instance;

engine::PixelFormat PixelFmtConfig::getPixelFlag(const std::string& format) {
    // In the order of their numbers.
    static constexpr const char* kNames[] = {"RGBA8888", "RGB888",   "RGB565", "A8",     "I8",
                                             "AI88",     "RGBA4444", "RGB5A1", "PVRTC4", "PVRTC2"};
    for (std::size_t i = 0; i < std::size(kNames); ++i) {
        // The place in the list is the enum's value: "RGB565" stands third and gives 2.
        if (format == kNames[i]) return static_cast<engine::PixelFormat>(i);
    }
    return engine::PixelFormat::RGBA8888;
}

engine::PixelFormat PixelFmtConfig::getResPixelFmt(const std::string& name) {
    const std::scoped_lock lock(m_mutex);
    if (!m_isLoaded) read();
    const auto found = m_formats.find(name);
    return found == m_formats.end() ? engine::PixelFormat::RGBA8888 : found->second;
}

void PixelFmtConfig::loadFromFile() {
    const std::scoped_lock lock(m_mutex);
    read();
}

void PixelFmtConfig::read() {
    // Set before the file is opened, so a missing file is not tried again at each question.
    m_isLoaded = true;
    m_formats.clear();
    const auto data = FileUtil::getFileData("image/image_pixel_fmt.txt", "rb", nullptr);
    std::vector<HString> lines;
    HString(data ? reinterpret_cast<const char*>(data.get()) : "").to_tokens(lines, "\r\n");
    for (const HString& line : lines) {
        std::vector<HString> words;
        line.trim().to_tokens(words, HString::kDefaulSpaces);
        if (words.size() < 2 || words[0].front() == '#') continue;
        const engine::PixelFormat format = getPixelFlag(words[1]);
        // The default needs no entry: a name that is not found gives the same.
        if (format != engine::PixelFormat::RGBA8888) m_formats[words[0]] = format;
    }
}
