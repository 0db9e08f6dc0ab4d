#pragma once

#include "engine/draw/Program.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"

#include <vector>

namespace engine {

/// Quads of one texture that are collected by hand and drawn together.
class TextureAtlas : public Object {
public:
    /// False without a texture.
    bool init(Texture* texture, int capacity);

    [[nodiscard]] Texture* getTexture() const { return m_texture; }
    [[nodiscard]] int getCapacity() const { return static_cast<int>(m_quads.size()); }
    /// Writes the quad at `index`, which must be below the capacity.
    void setQuad(int index, const Quad& quad);
    /// Draws the first `count` quads in the renderer's current transform, always in one call of their own.
    void draw(Renderer& renderer, int count, const Blend& blend = {}, Program* program = nullptr);

private:
    Ref<Texture> m_texture;
    std::vector<Quad> m_quads;
};

}  // namespace engine
