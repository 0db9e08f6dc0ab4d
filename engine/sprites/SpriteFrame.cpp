/*
 * Describes a rectangle of a texture as one picture and turns such rectangles into texture
 * coordinates, also for other classes that build quads.
 */
#include "engine/sprites/SpriteFrame.h"

namespace engine {

bool SpriteFrame::init(Texture* texture, const Rect& rect, bool turned) {
    m_texture = texture;
    m_rect = rect;
    m_turned = turned;
    return texture != nullptr;
}

bool SpriteFrame::init(Texture* texture) {
    return texture && init(texture, Rect({}, texture->getPixelSize()));
}

void SpriteFrame::setTextureCoordinates(Quad& quad, const Texture& texture, const Rect& rect, bool turned) {
    const Size size = texture.getPixelSize();
    const auto place = [](Vertex& corner, float u, float v) {
        corner.u = u;
        corner.v = v;
    };
    // Half a pixel in: x 0 in a texture 64 wide gives 1/128, and a stored width of 32 puts right
    // at 63/128.
    const float left = (2 * rect.origin.x + 1) / (2 * size.width);
    const float top = (2 * rect.origin.y + 1) / (2 * size.height);
    const float stored[] = {turned ? rect.size.height : rect.size.width,
                            turned ? rect.size.width : rect.size.height};
    const float right = left + (2 * stored[0] - 2) / (2 * size.width);
    const float bottom = top + (2 * stored[1] - 2) / (2 * size.height);
    // In a turned picture the upright top left lies at the stored top right, and the other corners
    // follow clockwise.
    place(quad.bottomLeft, left, turned ? top : bottom);
    place(quad.topRight, right, turned ? bottom : top);
    place(quad.bottomRight, turned ? left : right, bottom);
    place(quad.topLeft, turned ? right : left, top);
}

}  // namespace engine
