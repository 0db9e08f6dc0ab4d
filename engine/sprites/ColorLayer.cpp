/*
 * Paints the layer as one untextured quad. Each `draw` lets the virtual `updateColor` refill the
 * corner colours from the displayed colour and opacity, so changes show in the next frame and
 * subclasses can colour each corner differently without drawing themselves.
 */
#include "engine/sprites/ColorLayer.h"

namespace engine {

bool ColorLayer::init(Color4B color) {
    setColor({color.r, color.g, color.b});
    setOpacity(color.a);
    m_paints = true;
    return true;
}

bool ColorLayer::init(Color4B color, float width, float height) {
    setContentSize({width, height});
    return init(color);
}

void ColorLayer::updateColor() {
    m_cornerColors.fill(premultiplied(getDisplayedColor(), getDisplayedOpacity()));
}

void ColorLayer::draw(Renderer& renderer) {
    if (!m_paints) return;
    updateColor();
    Quad quad = Quad::covering({{}, getContentSize()});
    quad.topLeft.color = m_cornerColors[TopLeft];
    quad.bottomLeft.color = m_cornerColors[BottomLeft];
    quad.topRight.color = m_cornerColors[TopRight];
    quad.bottomRight.color = m_cornerColors[BottomRight];
    renderer.drawQuads({&quad, 1}, nullptr, {}, getProgram());
}

}  // namespace engine
