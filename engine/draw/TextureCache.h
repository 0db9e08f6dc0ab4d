#pragma once

#include "engine/base/Callback.h"
#include "engine/draw/Texture.h"

#include <map>
#include <mutex>
#include <string>

namespace engine {

/// The textures that are loaded, by full path. A removed one lives on while somebody holds it.
class TextureCache {
public:
    using Loaded = Callback<void(Object* texture)>;

    [[nodiscard]] static TextureCache& shared();

    /// Null when it is not loaded. Any thread.
    [[nodiscard]] Texture* get(const std::string& path) const;
    /// Loads it now unless it is there; null and a line in the log when the file is missing or broken.
    Texture* load(const std::string& path);
    /// Decodes on a worker thread. The callback always comes in a later frame, on the main thread, with the
    /// texture or null; its target is held until then.
    void loadAsync(const std::string& path, const Loaded& loaded);
    void add(const std::string& path, Texture* texture);
    void remove(const std::string& path);
    void removeAll();

private:
    mutable std::mutex m_mutex;
    std::map<std::string, Ref<Texture>> m_textures;
};

}  // namespace engine
