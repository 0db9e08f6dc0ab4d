#pragma once

#include "engine/base/Geometry.h"

#include <cstdint>

namespace engine {

/// One corner of a quad: place, premultiplied colour, texture coordinates.
struct Vertex {
    float x = 0, y = 0, z = 0;
    Color4B color;
    float u = 0, v = 0;
};

/// Four corners, drawn as a strip of two triangles.
struct Quad {
    Vertex topLeft, bottomLeft, topRight, bottomRight;

    /// A rectangle that shows a whole picture upright.
    [[nodiscard]] static Quad covering(const Rect& rect, Color4B premultiplied = {});

    /// Moves the corners, not the picture.
    void place(const Rect& rect);
    void setColor(Color4B premultiplied);
    /// Mirrors the picture within the corners.
    void flipX();
    void flipY();
    /// The place and the picture at a share of width and height, counted from the bottom left.
    [[nodiscard]] Vertex at(float x, float y) const;
};
static_assert(sizeof(Quad) == 96, "handed to OpenGL as it lies in memory");

/// The colour of a vertex: all four channels times the opacity (0 to 255).
[[nodiscard]] inline Color4B premultiplied(Color3B color, int opacity) {
    const auto times = [opacity](int channel) { return static_cast<std::uint8_t>(channel * opacity / 255); };
    return {times(color.r), times(color.g), times(color.b), static_cast<std::uint8_t>(opacity)};
}

}  // namespace engine
