#pragma once

#include "engine/draw/Renderer.h"
#include "engine/sprites/SpriteFrame.h"
#include "engine/stage/Node.h"

namespace engine {

/// One picture. Its anchor is its middle.
class Sprite : public Node {
public:
    Sprite();
    bool init() { return true; }
    bool init(SpriteFrame* frame);
    bool init(Texture* texture, const Rect& rect);

    /// Null when the file is missing or broken, or there is no such frame.
    [[nodiscard]] static Sprite* fromFile(const std::string& path);
    [[nodiscard]] static Sprite* fromFrame(const std::string& name);
    [[nodiscard]] static Sprite* fromFrame(SpriteFrame* frame);

    /// Each makes the sprite as large as what it then shows: a frame, a whole texture, or a part of it.
    void setFrame(SpriteFrame* frame);
    void setTexture(Texture* texture);
    void setTextureRect(const Rect& rect);
    [[nodiscard]] Texture* getTexture() const { return m_texture; }
    [[nodiscard]] const Rect& getTextureRect() const { return m_rect; }
    [[nodiscard]] bool isTurned() const { return m_turned; }

    void setFlipX(bool flipped);
    void setFlipY(bool flipped);
    [[nodiscard]] bool isFlipX() const { return m_flipX; }
    [[nodiscard]] bool isFlipY() const { return m_flipY; }
    void setBlend(const Blend& blend) { m_blend = blend; }
    [[nodiscard]] const Blend& getBlend() const { return m_blend; }

    /// The corners as they will be drawn, in the sprite's own space. May be rewritten before each `draw`;
    /// a change of picture, colour or flip makes them anew.
    [[nodiscard]] Quad& getQuad();

    void draw(Renderer& renderer) override;

private:
    Ref<Texture> m_texture;
    Rect m_rect;
    Quad m_quad;
    Blend m_blend;
    bool m_turned = false;
    bool m_flipX = false;
    bool m_flipY = false;
    bool m_quadValid = false;
};

}  // namespace engine
