#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"

namespace engine {

/// A part of a texture that is one picture.
class SpriteFrame : public Object {
public:
    /// `rect` in pixels from the texture's top left, with the upright width and height. A turned frame is
    /// stored h wide and w high, rotated clockwise. False without a texture.
    bool init(Texture* texture, const Rect& rect, bool turned = false);
    /// The whole picture.
    bool init(Texture* texture);

    [[nodiscard]] Texture* getTexture() const { return m_texture; }
    [[nodiscard]] const Rect& getRect() const { return m_rect; }
    [[nodiscard]] Size getSize() const { return m_rect.size; }
    [[nodiscard]] bool isTurned() const { return m_turned; }

    /// Lets the quad show a part of a texture. The edges lie half a pixel further in, so that no neighbour
    /// in the atlas shines through.
    static void setTextureCoordinates(Quad& quad, const Texture& texture, const Rect& rect, bool turned);

private:
    Ref<Texture> m_texture;
    Rect m_rect;
    bool m_turned = false;
};

}  // namespace engine
