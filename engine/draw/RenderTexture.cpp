/*
 * Pairs an empty texture with a target that draws into it, and brackets the drawing with the
 * renderer's target stack. `begin` and `end` use the current renderer and the texture unchecked,
 * so `init` must have succeeded first.
 */
#include "engine/draw/RenderTexture.h"

namespace engine {

bool RenderTexture::init(float width, float height) {
    Renderer* renderer = Renderer::current();
    const Image open{static_cast<int>(width), static_cast<int>(height), {}};
    // Checked after the cut to whole numbers, so a width of 0.5 counts as 0 and is refused.
    if (!renderer || open.width <= 0 || open.height <= 0) return false;
    m_texture = make<Texture>(open, "render texture");
    if (m_texture) m_target = renderer->createTarget(m_texture->getHandle(), open.width, open.height);
    return m_target != 0;
}

RenderTexture::~RenderTexture() {
    Renderer* renderer = Renderer::current();
    if (renderer && m_target) renderer->deleteTarget(m_target);
}

Renderer& RenderTexture::begin(Color4B clearColor) {
    Renderer& renderer = *Renderer::current();
    renderer.pushTarget(m_target, m_texture->getPixelSize(), clearColor);
    return renderer;
}

void RenderTexture::end() {
    Renderer::current()->popTarget();
}

}  // namespace engine
