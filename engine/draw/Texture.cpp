/*
 * Turns PNG and JPEG bytes into premultiplied RGBA pixels, or reads just their size from the
 * headers, and puts the result into a renderer texture. An Image passes from decode or measure to
 * Texture::init, which stores its size and asks the renderer for a handle. The handle decides the
 * rest: while it is 0, the setters only remember their values and the destructor frees nothing.
 * The default pixel format is the one setting shared between textures and threads, hence atomic.
 */
#include "engine/draw/Texture.h"

#include "engine/base/Log.h"
#include "engine/base/MainQueue.h"
#include "engine/draw/Renderer.h"

#include <atomic>
#include <cstring>
#include <memory>
#include <SDL_image.h>

namespace engine {
namespace {

std::atomic<PixelFormat> g_defaultFormat{PixelFormat::RGBA8888};

using Surface = std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)>;

}  // namespace

Image Image::decode(const void* data, std::size_t length) {
    // Its decoders are loaded once; the first picture may come on any thread.
    static const int decoders = IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);
    SDL_RWops* stream = decoders ? SDL_RWFromConstMem(data, static_cast<int>(length)) : nullptr;
    if (!stream) return {};
    Surface surface(nullptr, SDL_FreeSurface);
    // Both checks put the stream back where it was, so the next check and the loader start at the
    // first byte.
    if (IMG_isPNG(stream)) {
        surface.reset(IMG_LoadPNG_RW(stream));
    } else if (IMG_isJPG(stream)) {
        surface.reset(IMG_LoadJPG_RW(stream));
    }
    SDL_RWclose(stream);
    if (surface && surface->format->format != SDL_PIXELFORMAT_RGBA32)
        surface.reset(SDL_ConvertSurfaceFormat(surface.get(), SDL_PIXELFORMAT_RGBA32, 0));
    if (!surface) return {};

    Image image{surface->w, surface->h, {}};
    image.pixels.resize(std::size_t{4} * image.width * image.height);
    std::uint8_t* to = image.pixels.data();
    for (int y = 0; y < image.height; ++y) {
        // SDL may pad rows, so each one is found by the pitch and not by width * 4.
        const auto* from =
            static_cast<const std::uint8_t*>(surface->pixels) + std::size_t(surface->pitch) * y;
        for (int x = 0; x < image.width; ++x, from += 4, to += 4) {
            const int alpha = from[3];
            // Adding 127 rounds to the nearest instead of down: 100 at alpha 150 gives 15127 / 255
            // = 59, where 15000 / 255 would give 58.
            for (int channel = 0; channel < 3; ++channel)
                to[channel] = static_cast<std::uint8_t>((from[channel] * alpha + 127) / 255);
            to[3] = static_cast<std::uint8_t>(alpha);
        }
    }
    return image;
}

Image Image::measure(const void* data, std::size_t length) {
    const auto* bytes = static_cast<const std::uint8_t*>(data);
    // Big-endian, as both formats store their numbers: the bytes 01 02 give 258.
    const auto number = [bytes](std::size_t at, int size) {
        int value = 0;
        for (int i = 0; i < size; ++i)
            value = value << 8 | bytes[at + i];
        return value;
    };
    if (length >= 24 && std::memcmp(bytes, "\x89PNG\r\n\x1a\n", 8) == 0)
        return {number(16, 4), number(20, 4), {}};
    if (length < 4 || number(0, 2) != 0xFFD8) return {};
    // A JPEG is a row of segments: mark, length, content. The one that begins the picture has its size.
    for (std::size_t at = 2; at + 9 <= length && bytes[at] == 0xFF; at += 2 + number(at + 2, 2)) {
        const int mark = bytes[at + 1];
        // The marks C0 to CF begin a picture, except C4, C8 and CC, which are tables or reserved.
        const bool beginsPicture =
            mark >= 0xC0 && mark <= 0xCF && mark != 0xC4 && mark != 0xC8 && mark != 0xCC;
        // After the mark (2 bytes), the length (2) and the sample depth (1) comes the height, then
        // the width. It ends at at + 9, which the loop has checked.
        if (beginsPicture) return {number(at + 7, 2), number(at + 5, 2), {}};
    }
    return {};
}

bool Image::writePng(const std::string& path) const {
    // The surface only borrows the pixels, so freeing it leaves them alone.
    const Surface surface(SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint8_t*>(pixels.data()), width,
                                                             height, 32, width * 4, SDL_PIXELFORMAT_RGBA32),
                          SDL_FreeSurface);
    if (surface && IMG_SavePNG(surface.get(), path.c_str()) == 0) return true;
    Log::line("cannot write the picture %s: %s", path.c_str(), SDL_GetError());
    return false;
}

bool Texture::init(const Image& image, std::string path, PixelFormat format) {
    if (!MainQueue::isMainThread()) {
        Log::assertion("textures are made on the main thread only", __FILE__, __func__, __LINE__);
        return false;
    }
    m_path = std::move(path);
    m_format = format;
    m_size = {static_cast<float>(image.width), static_cast<float>(image.height)};
    Renderer* renderer = Renderer::current();
    // No renderer or an empty picture is no failure: the texture keeps its size, path and format,
    // with handle 0.
    if (!renderer || image.width <= 0 || image.height <= 0) return true;
    m_handle = renderer->createTexture(image.width, image.height,
                                       image.pixels.empty() ? nullptr : image.pixels.data());
    return m_handle != 0;
}

Texture::~Texture() {
    Renderer* renderer = Renderer::current();
    if (renderer && m_handle) renderer->deleteTexture(m_handle);
}

void Texture::setSmooth(bool smooth) {
    m_smooth = smooth;
    // Both parameters go together, so a change of one resends the other as it stands.
    if (m_handle) Renderer::current()->setTextureParameters(m_handle, m_smooth, m_repeating);
}

void Texture::setRepeating(bool repeating) {
    m_repeating = repeating;
    if (m_handle) Renderer::current()->setTextureParameters(m_handle, m_smooth, m_repeating);
}

void Texture::setDefaultPixelFormat(PixelFormat format) {
    g_defaultFormat = format;
}

PixelFormat Texture::getDefaultPixelFormat() {
    return g_defaultFormat;
}

}  // namespace engine
