#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/MainObject.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {

/// The numbers are those of the game's pixel-format list.
enum class PixelFormat {
    RGBA8888 = 0,
    RGB888 = 1,
    RGB565 = 2,
    A8 = 3,
    I8 = 4,
    AI88 = 5,
    RGBA4444 = 6,
    RGB5A1 = 7,
    PVRTC4 = 8,
    PVRTC2 = 9,
};

/// Decoded pixels, premultiplied, RGBA, top row first. May be made on any thread.
struct Image {
    int width = 0;
    int height = 0;
    std::vector<std::uint8_t> pixels;

    /// PNG or JPEG, told by the content; an empty image when it is neither or broken.
    [[nodiscard]] static Image decode(const void* data, std::size_t length);
    /// The same without pixels: reads only the size.
    [[nodiscard]] static Image measure(const void* data, std::size_t length);
    /// False, with a line in the log, when the file cannot be written.
    bool writePng(const std::string& path) const;
};

/// A picture that can be drawn. Made and drawn on the main thread; the last release may come from any.
class Texture : public MainObject {
public:
    /// An empty image gives a texture of size 0 that draws nothing; one without pixels leaves them open.
    /// `path` names it in records and logs.
    bool init(const Image& image, std::string path, PixelFormat format = getDefaultPixelFormat());

    [[nodiscard]] Size getPixelSize() const { return m_size; }
    [[nodiscard]] const std::string& getPath() const { return m_path; }
    /// The default format at the time of loading. The pixels themselves are always kept as RGBA8888.
    [[nodiscard]] PixelFormat getPixelFormat() const { return m_format; }

    /// Smooth (the default) or nearest.
    void setSmooth(bool smooth);
    [[nodiscard]] bool isSmooth() const { return m_smooth; }
    /// Repeats the picture outside its edges instead of stretching the last pixel.
    void setRepeating(bool repeating);

    /// The renderer's own number for it, 0 when it has none.
    [[nodiscard]] unsigned getHandle() const { return m_handle; }

    /// Taken by textures when their loading is asked for. Any thread.
    static void setDefaultPixelFormat(PixelFormat format);
    [[nodiscard]] static PixelFormat getDefaultPixelFormat();

protected:
    ~Texture() override;

private:
    Size m_size;
    std::string m_path;
    PixelFormat m_format = PixelFormat::RGBA8888;
    unsigned m_handle = 0;
    bool m_smooth = true;
    bool m_repeating = false;
};

}  // namespace engine
