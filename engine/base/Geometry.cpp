/*
 * Does the arithmetic of points, rectangles and affine maps that is too long for the header.
 */
#include "engine/base/Geometry.h"

#include <algorithm>
#include <cmath>

namespace engine {

float Point::length() const {
    return std::sqrt(x * x + y * y);
}

Point Point::normalized() const {
    const float own = length();
    return own > 0 ? Point{x / own, y / own} : Point{};
}

bool Rect::contains(Point point) const {
    return point.x >= minX() && point.x < maxX() && point.y >= minY() && point.y < maxY();
}

bool Rect::intersects(const Rect& other) const {
    return minX() < other.maxX() && other.minX() < maxX() && minY() < other.maxY() && other.minY() < maxY();
}

Rect Rect::intersection(const Rect& other) const {
    const float left = std::max(minX(), other.minX());
    const float bottom = std::max(minY(), other.minY());
    // (0, 0, 10, 10) and (6, 4, 10, 10) give (6, 4, 4, 6). Rectangles that lie apart would get a
    // negative side, which is cut to 0.
    return {left, bottom, std::max(0.0f, std::min(maxX(), other.maxX()) - left),
            std::max(0.0f, std::min(maxY(), other.maxY()) - bottom)};
}

Rect Affine::apply(const Rect& rect) const {
    // All four corners are needed, since a turn can make any of them the lowest: a quarter turn to
    // the left takes (0, 0, 4, 2) to (-2, 0, 2, 4).
    const Point corners[] = {apply({rect.minX(), rect.minY()}), apply({rect.maxX(), rect.minY()}),
                             apply({rect.minX(), rect.maxY()}), apply({rect.maxX(), rect.maxY()})};
    Point low = corners[0];
    Point high = corners[0];
    for (Point corner : corners) {
        low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
        high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
    }
    return {low, {high.x - low.x, high.y - low.y}};
}

Affine Affine::inverted() const {
    // Scaling by 2 and 4 and moving by (10, 20) has the determinant 8; the way back scales by 0.5
    // and 0.25 and moves by (-5, -5).
    const float determinant = a * d - b * c;
    if (determinant == 0) return {};
    const float factor = 1 / determinant;
    return {d * factor,
            -b * factor,
            -c * factor,
            a * factor,
            (c * ty - d * tx) * factor,
            (b * tx - a * ty) * factor};
}

}  // namespace engine
