/*
 * Keeps textures by full path and loads new ones at once or through one worker thread. On the main
 * thread load reads, decodes and stores in a single call. loadAsync queues a request instead, the
 * worker decodes it, and a closure posted to the main queue makes the texture and calls back, so
 * that textures are still made on the main thread. m_mutex guards the map, m_requestMutex the
 * queue and m_ending, and neither is held while a file is decoded.
 */
#include "engine/draw/TextureCache.h"

#include "engine/base/Log.h"
#include "engine/base/MainQueue.h"
#include "engine/data/Files.h"
#include "engine/draw/Renderer.h"

#include <filesystem>
#include <SDL_thread.h>
#include <system_error>
#include <tuple>
#include <utility>

namespace engine {
namespace {

/// Stages without pixels follow one another by the hundred, and reading the atlases would be most of their
/// time.
Image measureImage(const std::string& path) {
    static std::mutex mutex;
    static std::map<std::tuple<std::string, std::filesystem::file_time_type, std::uintmax_t>, Image> known;
    std::error_code missing;
    // Time and size are part of the key, so a file that has changed in either gets a fresh entry
    // instead of its old measure.
    const std::tuple key(path, std::filesystem::last_write_time(path, missing),
                         std::filesystem::file_size(path, missing));
    const std::scoped_lock lock(mutex);
    Image& image = known[key];
    // Width 0 means a new entry or an earlier failure, which is tried again.
    if (image.width <= 0) {
        const std::string bytes = Files::readText(path);
        image = Image::measure(bytes.data(), bytes.size());
    }
    return image;
}

Image readImage(const std::string& path, bool withPixels) {
    if (!withPixels) return measureImage(path);
    const std::string bytes = Files::readText(path);
    return Image::decode(bytes.data(), bytes.size());
}

bool arePixelsNeeded() {
    return Renderer::current() && Renderer::current()->needsPixels();
}

}  // namespace

TextureCache& TextureCache::shared() {
    static TextureCache only;
    return only;
}

TextureCache::~TextureCache() {
    {
        // Set under the lock, so the worker cannot miss it between testing the condition and
        // falling asleep.
        const std::scoped_lock lock(m_requestMutex);
        m_ending = true;
    }
    m_requested.notify_one();
    if (m_worker.joinable()) m_worker.join();
}

Ref<Texture> TextureCache::get(const std::string& path) const {
    const std::string key = Files::fullPath(path);
    const std::scoped_lock lock(m_mutex);
    const auto found = m_textures.find(key);
    return found == m_textures.end() ? nullptr : found->second;
}

Ref<Texture> TextureCache::load(const std::string& path) {
    if (Ref<Texture> texture = get(path)) return texture;
    if (!MainQueue::isMainThread()) {
        Log::line("the picture %s is not loaded yet, and only the main thread may load it", path.c_str());
        return nullptr;
    }
    return add(Files::fullPath(path), readImage(path, arePixelsNeeded()), Texture::getDefaultPixelFormat());
}

Ref<Texture> TextureCache::add(const std::string& path, const Image& image, PixelFormat format) {
    Ref<Texture> texture =
        image.width <= 0 || image.height <= 0 ? nullptr : make<Texture>(image, path, format);
    if (!texture) {
        Log::line("the picture %s is missing or broken", path.c_str());
        return nullptr;
    }
    const std::scoped_lock lock(m_mutex);
    m_textures[path] = texture;
    return texture;
}

void TextureCache::loadAsync(const std::string& path, const Loaded& loaded) {
    // Format and pixel need are taken now, since both may have changed by the time the worker gets
    // to the request.
    Request request{Files::fullPath(path), Texture::getDefaultPixelFormat(), arePixelsNeeded(), loaded,
                    loaded.getTarget()};
    try {
        if (!m_worker.joinable()) m_worker = std::thread([this] { work(); });
    } catch (const std::system_error& error) {
        Log::line("no thread to read %s, the game waits for it: %s", path.c_str(), error.what());
        return decode(std::move(request));
    }
    {
        const std::scoped_lock lock(m_requestMutex);
        m_requests.push_back(std::move(request));
    }
    m_requested.notify_one();
}

void TextureCache::work() {
    std::unique_lock lock(m_requestMutex);
    while (true) {
        m_requested.wait(lock, [this] { return m_ending || !m_requests.empty(); });
        // The end is tested first, so the worker does not work off what is still queued.
        if (m_ending) {
            SDL_TLSCleanup();  // the decoders keep their last error for each thread
            return;
        }
        Request request = std::move(m_requests.front());
        m_requests.pop_front();
        // Unlocked while decoding, so that new requests and the end of the cache need not wait for
        // the mutex.
        lock.unlock();
        decode(std::move(request));
        lock.lock();
    }
}

void TextureCache::decode(Request request) {
    // A cached texture is held from here on, so it is still handed out if it is removed before the
    // callback runs.
    Ref<Texture> cached = get(request.path);
    Image image = cached ? Image() : readImage(request.path, request.withPixels);
    MainQueue::post(
        [this, request = std::move(request), cached = std::move(cached), image = std::move(image)] {
            // Two requests for one path may both be decoded before the first callback runs; the
            // second then finds the first one's texture here.
            Ref<Texture> texture = cached ? cached : get(request.path);
            if (!texture) texture = add(request.path, image, request.format);
            request.loaded(texture);
        });
}

void TextureCache::remove(const std::string& path) {
    const std::string key = Files::fullPath(path);
    Ref<Texture> removed;  // let go after the lock
    const std::scoped_lock lock(m_mutex);
    const auto found = m_textures.find(key);
    if (found == m_textures.end()) return;
    removed = std::move(found->second);
    m_textures.erase(found);
}

void TextureCache::removeAll() {
    // Declared before the lock and so destroyed after it: the textures are released with m_mutex
    // free.
    std::map<std::string, Ref<Texture>> removed;
    const std::scoped_lock lock(m_mutex);
    removed.swap(m_textures);
}

}  // namespace engine
