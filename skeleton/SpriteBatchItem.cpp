/*
 * Keeps a quad whose corners the caller places through `getQuad`, while the cached frame fills in
 * only its texture coordinates.
 */
#include "skeleton/SpriteBatchItem.h"

#include "engine/sprites/SpriteFrameCache.h"
#include "skeleton/SpineBatch.h"

void SpriteBatchItem::setSpriteFrame(const std::string& name) {
    m_frame = engine::SpriteFrameCache::shared().get(name);
    // After an unknown name the quad keeps its old coordinates; they are not drawn, as `draw`
    // stops at the null frame.
    if (!m_frame) return;
    engine::SpriteFrame::setTextureCoordinates(m_quad, *m_frame->getTexture(), m_frame->getRect(),
                                               m_frame->isTurned());
}

void SpriteBatchItem::draw(engine::Renderer& renderer, SpineBatch& batch) const {
    if (!m_visible || !m_frame) return;
    batch.batchDraw(renderer, *m_frame->getTexture(), m_quad);
    if (!m_debug) return;
    batch.flush(renderer);  // or the picture would cover its outline
    const auto corner = [](const engine::Vertex& vertex) { return engine::Point{vertex.x, vertex.y}; };
    const engine::Point outline[] = {corner(m_quad.bottomLeft), corner(m_quad.bottomRight),
                                     corner(m_quad.topRight), corner(m_quad.topLeft)};
    renderer.drawLines(outline, true, {0, 255, 255, 255}, 2);
}
