/*
 * Shows one texture, or a rectangle of one, as a quad that is built late and kept. The picture
 * setters all end in showPart, which stores the picture, sets the content size and marks the quad
 * as outdated; the flips mark it too. getQuad then rebuilds what is outdated, and draw hands the
 * result to the renderer. Placing and fitting work from the unscaled size of the shown rectangle.
 */
#include "engine/sprites/Sprite.h"

#include "engine/draw/TextureCache.h"
#include "engine/sprites/SpriteFrameCache.h"

namespace engine {

Sprite::Sprite() {
    setAnchorPoint({0.5f, 0.5f});
}

bool Sprite::init(SpriteFrame* frame) {
    setFrame(frame);
    return frame != nullptr;
}

bool Sprite::init(Texture* texture, const Rect& rect) {
    showPart(texture, rect, false);
    return texture != nullptr;
}

Sprite* Sprite::fromFile(const std::string& path) {
    const Ref<Texture> texture = TextureCache::shared().load(path);
    // The local Ref holds the texture until the sprite has its own.
    return texture ? make<Sprite>(texture.get(), Rect({}, texture->getPixelSize())) : nullptr;
}

Sprite* Sprite::fromFrame(const std::string& name) {
    // A missing name is logged by require and goes on as a null frame, for which init fails.
    return fromFrame(SpriteFrameCache::shared().require(name));
}

Sprite* Sprite::fromFrame(SpriteFrame* frame) {
    return make<Sprite>(frame);
}

void Sprite::setFrame(SpriteFrame* frame) {
    if (frame) {
        showPart(frame->getTexture(), frame->getRect(), frame->isTurned());
    } else {
        // The old texture is let go and the size becomes zero, so nothing of the last picture
        // stays.
        showPart(nullptr, {}, false);
    }
}

void Sprite::setTexture(Texture* texture) {
    showPart(texture, texture ? Rect({}, texture->getPixelSize()) : Rect(), false);
}

void Sprite::setTextureRect(const Rect& rect) {
    // Texture and turning stay as they are, so the new rectangle must belong to the same texture.
    showPart(m_texture, rect, m_turned);
}

void Sprite::showPart(Texture* texture, const Rect& rect, bool turned) {
    m_texture = texture;
    m_rect = rect;
    m_turned = turned;
    m_quadValid = false;
    setContentSize(rect.size);
}

void Sprite::setFlipX(bool flipped) {
    m_flipX = flipped;
    m_quadValid = false;
}

void Sprite::setFlipY(bool flipped) {
    m_flipY = flipped;
    m_quadValid = false;
}

void Sprite::setLeft(float x) {
    // Half the scaled width lies on either side of the anchor: with x 10, width 40 and scale 0.5
    // the position becomes 20.
    setPositionX(x + getScaleX() * m_rect.size.width * 0.5f);
}

void Sprite::setTop(float y) {
    setPositionY(y - getScaleY() * m_rect.size.height * 0.5f);
}

void Sprite::setRight(float x) {
    setPositionX(x - getScaleX() * m_rect.size.width * 0.5f);
}

void Sprite::setButtom(float y) {
    setPositionY(y + getScaleY() * m_rect.size.height * 0.5f);
}

// An empty sprite has no size that could be fitted.

void Sprite::setWidthConstrain(float width) {
    // Divides by the unscaled width, so the present scale does not matter: 50 for a picture 200
    // wide gives 0.25 on both axes.
    if (m_rect.size.width > 0) setScale(width / m_rect.size.width);
}

void Sprite::setHeightConstrain(float height) {
    if (m_rect.size.height > 0) setScale(height / m_rect.size.height);
}

void Sprite::setWidth(float width) {
    if (m_rect.size.width > 0) setScaleX(width / m_rect.size.width);
}

void Sprite::setHeight(float height) {
    if (m_rect.size.height > 0) setScaleY(height / m_rect.size.height);
}

Quad& Sprite::getQuad() {
    if (!m_quadValid) {
        m_quad = Quad::covering({{}, m_rect.size});
        // Writes u and v of all four corners, so the flips have to follow it.
        if (m_texture) SpriteFrame::setTextureCoordinates(m_quad, *m_texture, m_rect, m_turned);
        if (m_flipX) m_quad.flipX();
        if (m_flipY) m_quad.flipY();
        // No real opacity equals -1, so the check below colours the new corners.
        m_quadOpacity = -1;
        m_quadValid = true;
    }
    // Corners rewritten by a caller stay so through a change of colour, until the picture or a
    // flip changes.
    if (m_quadOpacity != getDisplayedOpacity() || m_quadColor != getDisplayedColor()) {
        m_quadOpacity = getDisplayedOpacity();
        m_quadColor = getDisplayedColor();
        m_quad.setColor(premultiplied(m_quadColor, m_quadOpacity));
    }
    return m_quad;
}

void Sprite::draw(Renderer& renderer) {
    if (m_texture) renderer.drawQuads({&getQuad(), 1}, m_texture, m_blend, getProgram());
}

}  // namespace engine
