/*
 * Holds one atlas texture, given directly or loaded by path through the shared cache, for as long
 * as the node lives.
 */
#include "engine/sprites/SpriteBatch.h"

#include "engine/draw/TextureCache.h"

namespace engine {

bool SpriteBatch::init(Texture* texture, int /*capacity*/) {
    m_texture = texture;
    return texture != nullptr;
}

bool SpriteBatch::init(const std::string& path, int capacity) {
    return init(TextureCache::shared().load(path), capacity);
}

}  // namespace engine
