#pragma once

#include "engine/base/Callback.h"
#include "engine/draw/Texture.h"

#include <condition_variable>
#include <deque>
#include <map>
#include <mutex>
#include <string>
#include <thread>

namespace engine {

/// The textures that are loaded, by full path. A removed one lives on while somebody holds it.
class TextureCache {
public:
    using Loaded = Callback<void(Object* texture)>;

    [[nodiscard]] static TextureCache& shared();
    ~TextureCache();

    /// Null when it is not loaded. Any thread.
    [[nodiscard]] Ref<Texture> get(const std::string& path) const;
    /// Loads it now unless it is there; null and a line in the log when the file is missing or broken, and on
    /// other threads than the main one.
    Ref<Texture> load(const std::string& path);
    /// Decodes on a worker thread. The callback always comes in a later frame, on the main thread, with the
    /// texture or null; its target is held until then.
    void loadAsync(const std::string& path, const Loaded& loaded);
    void remove(const std::string& path);
    void removeAll();

private:
    struct Request {
        std::string path;
        PixelFormat format;
        bool withPixels;
        Loaded loaded;
        Ref<Object> target;
    };

    Ref<Texture> add(const std::string& path, const Image& image, PixelFormat format);
    void work();
    /// Any thread. The texture is made on the main thread.
    void decode(Request request);

    mutable std::mutex m_mutex;
    std::map<std::string, Ref<Texture>> m_textures;

    // The worker starts with the first request.
    std::mutex m_requestMutex;
    std::condition_variable m_requested;
    std::deque<Request> m_requests;
    bool m_ending = false;
    std::thread m_worker;
};

}  // namespace engine
