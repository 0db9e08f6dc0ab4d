/*
 * Keeps a fixed number of quads for one texture, which callers fill by index and draw from the
 * front. init sets the capacity and has to come before setQuad.
 */
#include "engine/sprites/TextureAtlas.h"

#include "engine/base/Log.h"

#include <algorithm>

namespace engine {

bool TextureAtlas::init(Texture* texture, int capacity) {
    m_texture = texture;
    m_quads.resize(std::max(capacity, 0));
    return texture != nullptr;
}

void TextureAtlas::setQuad(int index, const Quad& quad) {
    if (index < 0 || index >= getCapacity()) {
        Log::assertion("no such quad in this atlas", __FILE__, __func__, __LINE__);
        return;
    }
    m_quads[index] = quad;
}

void TextureAtlas::draw(Renderer& renderer, int count, const Blend& blend, Program* program) {
    // With a capacity of 4, a count of 10 draws 4 quads and a negative one none.
    const auto drawn = static_cast<std::size_t>(std::clamp(count, 0, getCapacity()));
    if (drawn > 0) renderer.drawQuadsApart({m_quads.data(), drawn}, m_texture, blend, program);
}

}  // namespace engine
