/*
 * Works on the four corners of a textured rectangle, in which place, colour and picture can be
 * changed apart from one another. Placing touches only x and y, flipping only swaps texture
 * coordinates between corners, and `at` blends both for a point inside.
 */
#include "engine/draw/Quad.h"

#include <cmath>
#include <utility>

namespace engine {
namespace {

void swapPicture(Vertex& one, Vertex& other) {
    std::swap(one.u, other.u);
    std::swap(one.v, other.v);
}

// The colour comes from `from` alone and z becomes 0; only place and picture are blended.
Vertex between(const Vertex& from, const Vertex& to, float share) {
    return {std::lerp(from.x, to.x, share), std::lerp(from.y, to.y, share), 0, from.color,
            std::lerp(from.u, to.u, share), std::lerp(from.v, to.v, share)};
}

}  // namespace

Quad Quad::covering(const Rect& rect, Color4B premultiplied) {
    return {{rect.minX(), rect.maxY(), 0, premultiplied, 0, 0},
            {rect.minX(), rect.minY(), 0, premultiplied, 0, 1},
            {rect.maxX(), rect.maxY(), 0, premultiplied, 1, 0},
            {rect.maxX(), rect.minY(), 0, premultiplied, 1, 1}};
}

void Quad::place(const Rect& rect) {
    topLeft.x = bottomLeft.x = rect.minX();
    topRight.x = bottomRight.x = rect.maxX();
    bottomLeft.y = bottomRight.y = rect.minY();
    topLeft.y = topRight.y = rect.maxY();
}

void Quad::setColor(Color4B premultiplied) {
    for (Vertex* corner : {&topLeft, &bottomLeft, &topRight, &bottomRight})
        corner->color = premultiplied;
}

void Quad::flipX() {
    swapPicture(topLeft, topRight);
    swapPicture(bottomLeft, bottomRight);
}

void Quad::flipY() {
    swapPicture(topLeft, bottomLeft);
    swapPicture(topRight, bottomRight);
}

// Blends along the bottom and top edges first, then between the two. For a quad covering 100 x 40
// from the origin, `at(0.25, 0.25)` gives x 25, y 10, u 0.25 and v 0.75, as v runs downwards.
Vertex Quad::at(float x, float y) const {
    return between(between(bottomLeft, bottomRight, x), between(topLeft, topRight, x), y);
}

}  // namespace engine
