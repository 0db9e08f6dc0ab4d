/*
 * Colours the four corners of a colour layer by their place along a direction and leaves the
 * drawing, and the blending between corners, to `ColorLayer::draw`.
 */
#include "engine/sprites/GradientLayer.h"

#include <cmath>

namespace engine {

bool GradientLayer::init(Color4B start, Color4B end, Point direction) {
    m_start = start;
    m_end = end;
    m_direction = direction;
    return ColorLayer::init({});
}

void GradientLayer::updateColor() {
    // The corners that lie furthest along the direction have the pure colours.
    const float reach = std::abs(m_direction.x) + std::abs(m_direction.y);
    // For (0, -1) the top corners get share 0, the start, and the bottom ones 1, the end. For (1,
    // 1) the other two corners get 0.5. Without a direction all take the start colour.
    const Color3B tint = getDisplayedColor();
    const auto colorAt = [&](float x, float y) {
        const float share = reach > 0 ? (x * m_direction.x + y * m_direction.y) / reach / 2 + 0.5f : 0;
        const auto mix = [share](int from, int to, int factor) {
            return static_cast<std::uint8_t>(std::lround(std::lerp(from, to, share)) * factor / 255);
        };
        return premultiplied({mix(m_start.r, m_end.r, tint.r), mix(m_start.g, m_end.g, tint.g),
                              mix(m_start.b, m_end.b, tint.b)},
                             mix(m_start.a, m_end.a, getDisplayedOpacity()));
    };
    m_cornerColors[BottomLeft] = colorAt(-1, -1);
    m_cornerColors[BottomRight] = colorAt(1, -1);
    m_cornerColors[TopLeft] = colorAt(-1, 1);
    m_cornerColors[TopRight] = colorAt(1, 1);
}

}  // namespace engine
