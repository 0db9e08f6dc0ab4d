#pragma once

#include "engine/draw/Texture.h"

#include <map>
#include <mutex>
#include <string>

/// In which pixel format each picture is kept: the list "image/image_pixel_fmt.txt", with a name and a format
/// ("RGBA4444") a line. Any thread.
class PixelFmtConfig {
public:
    static PixelFmtConfig _instance;

    /// RGBA8888 for a picture that is not listed. The first call reads the list.
    [[nodiscard]] engine::PixelFormat getResPixelFmt(const std::string& name);
    /// RGBA8888 for a text that names no format.
    [[nodiscard]] static engine::PixelFormat getPixelFlag(const std::string& format);
    /// Reads the list again.
    void loadFromFile();

private:
    void read();

    std::mutex m_mutex;
    bool m_isLoaded = false;
    std::map<std::string, engine::PixelFormat> m_formats;
};
