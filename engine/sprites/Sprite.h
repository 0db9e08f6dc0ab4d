#pragma once

#include "engine/draw/Renderer.h"
#include "engine/sprites/SpriteFrame.h"
#include "engine/stage/Node.h"

namespace engine {

/// One picture. Its anchor is its middle.
class Sprite : public Node {
public:
    Sprite();
    /// Shows nothing until it gets a picture.
    bool init() { return true; }
    /// False without a frame or texture.
    bool init(SpriteFrame* frame);
    bool init(Texture* texture, const Rect& rect);

    /// Null when the file is missing or broken, or there is no such frame.
    [[nodiscard]] static Sprite* fromFile(const std::string& path);
    [[nodiscard]] static Sprite* fromFrame(const std::string& name);
    [[nodiscard]] static Sprite* fromFrame(SpriteFrame* frame);

    /// Each makes the sprite as large as what it then shows: a frame, a whole texture, or a part of it (in
    /// pixels from the top left, with the upright width and height). Null shows nothing.
    void setFrame(SpriteFrame* frame);
    void setTexture(Texture* texture);
    void setTextureRect(const Rect& rect);
    [[nodiscard]] Texture* getTexture() const { return m_texture; }
    [[nodiscard]] const Rect& getTextureRect() const { return m_rect; }
    /// Stored turned in its atlas. A part cut out of it stays turned.
    [[nodiscard]] bool isTurned() const { return m_turned; }

    void setFlipX(bool flipped);
    void setFlipY(bool flipped);
    [[nodiscard]] bool isFlipX() const { return m_flipX; }
    [[nodiscard]] bool isFlipY() const { return m_flipY; }
    void setBlend(const Blend& blend) { m_blend = blend; }
    [[nodiscard]] const Blend& getBlend() const { return m_blend; }

    // Placing by an edge and fitting, for sprites anchored at their middle.
    virtual void setLeft(float x);
    virtual void setTop(float y);
    virtual void setRight(float x);
    virtual void setButtom(float y);
    /// Scale both ways to this width or height.
    virtual void setWidthConstrain(float width);
    virtual void setHeightConstrain(float height);
    /// Scale one way.
    virtual void setWidth(float width);
    virtual void setHeight(float height);

    /// The corners as they will be drawn, in the sprite's own space. May be rewritten before each `draw`,
    /// also several times. Another picture or flip makes them anew, another colour only their colour.
    [[nodiscard]] Quad& getQuad();

    void draw(Renderer& renderer) override;

private:
    void showPart(Texture* texture, const Rect& rect, bool turned);

    Ref<Texture> m_texture;
    Rect m_rect;
    Quad m_quad;
    Blend m_blend;
    Color3B m_quadColor;
    int m_quadOpacity = -1;  // -1: none of the colours is right yet
    bool m_turned = false;
    bool m_flipX = false;
    bool m_flipY = false;
    bool m_quadValid = false;
};

}  // namespace engine
