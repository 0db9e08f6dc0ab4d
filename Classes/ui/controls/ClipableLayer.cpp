/*
 * Draws a layer and its children inside a clip rectangle, pushed before the base visit and popped
 * after it.
 */
#include "Classes/ui/controls/ClipableLayer.h"

#include "engine/draw/Renderer.h"

void ClipableLayer::setClipRect(float x, float y, float width, float height) {
    m_clipOrigin = {x, y};
    setClipSize(width, height);
}

void ClipableLayer::visit(engine::Renderer& renderer) {
    if (!m_clips || !isVisible()) return Layer::visit(renderer);
    const engine::Affine toWorld = engine::Affine::concat(nodeToParent(), renderer.getTransform());
    // Given in the layer's own space; without a set size, the content size counts.
    renderer.pushClip(toWorld.apply({m_clipOrigin, m_clipSize.value_or(getContentSize())}));
    Layer::visit(renderer);
    renderer.popClip();
}
