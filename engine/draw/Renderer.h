#pragma once

#include "engine/base/Geometry.h"

#include <cstdint>
#include <span>

namespace engine {

class Program;
class RenderTexture;
class Texture;

/// One corner of a quad: place, premultiplied colour, texture coordinates.
struct Vertex {
    float x = 0, y = 0, z = 0;
    Color4B color;
    float u = 0, v = 0;
};

/// Four corners, drawn as a strip of two triangles.
struct Quad {
    Vertex topLeft, bottomLeft, topRight, bottomRight;
};
static_assert(sizeof(Quad) == 96, "handed to OpenGL as it lies in memory");

/// How drawn pixels are mixed with those beneath; values of OpenGL.
struct Blend {
    unsigned source = 1;            // GL_ONE
    unsigned destination = 0x0303;  // GL_ONE_MINUS_SRC_ALPHA
    friend bool operator==(const Blend&, const Blend&) = default;
};

/// What everything is drawn through: onto the screen, or into a record for tests.
///
/// Pixels are premultiplied: a vertex colour is colour x opacity / 255 in all four channels. Quads go out in
/// order of drawing; neighbours with the same texture, program, blend and clip share one call.
class Renderer {
public:
    virtual ~Renderer() = default;

    /// Clears the target for a new frame. `view` is its size in design units.
    virtual void beginFrame(Size view, Size pixels) = 0;
    /// Sends out what is still waiting.
    virtual void endFrame() = 0;

    /// Where the points of the following calls lie in the world. `Node::visit` sets it to the node's place.
    void setTransform(const Affine& toWorld) { m_transform = toWorld; }
    [[nodiscard]] const Affine& getTransform() const { return m_transform; }

    /// Draws quads in the current transform; may merge them with their neighbours. Program null: the
    /// standard one.
    virtual void drawQuads(std::span<const Quad> quads, Texture* texture, const Blend& blend = {},
                           Program* program = nullptr) = 0;
    /// The same in exactly one call of its own.
    virtual void drawQuadsApart(std::span<const Quad> quads, Texture* texture, const Blend& blend = {},
                                Program* program = nullptr) = 0;
    /// Lines from point to point, back to the first when closed. Width in pixels; falls back to 1 where the
    /// device has no other.
    virtual void drawLines(std::span<const Point> points, bool closed, Color4B color, float width = 1) = 0;

    /// Draws nothing outside the rectangle (world units, meeting those outside it) until `popClip`.
    virtual void pushClip(const Rect& world) = 0;
    virtual void popClip() = 0;
    /// The innermost clip in world units; the whole view without one.
    [[nodiscard]] virtual Rect getClip() const = 0;

    /// Between these two only the stencil is drawn; pixels with an alpha of the threshold or less do not
    /// count, unless it is 1. What follows until `endStencil` shows only within it. Nests.
    virtual void beginStencil(float alphaThreshold) = 0;
    virtual void useStencil() = 0;
    virtual void endStencil() = 0;

    /// Draws into the texture until `popTarget`; its view is its own size.
    virtual void pushTarget(RenderTexture& target, bool clear, Color4B clearColor) = 0;
    virtual void popTarget() = 0;

    /// Holds from the next frame.
    virtual void setClearColor(Color4B color) = 0;
    /// Calls of the last whole frame.
    [[nodiscard]] virtual int drawCalls() const = 0;

    // What textures and programs are made with. 0 when it fails.
    virtual unsigned createTexture(int width, int height, const std::uint8_t* pixels) = 0;
    virtual void setTextureParameters(unsigned handle, bool smooth, bool repeating) = 0;
    virtual void deleteTexture(unsigned handle) = 0;
    virtual unsigned createProgram(const char* vertex, const char* fragment) = 0;
    virtual void deleteProgram(unsigned handle) = 0;

private:
    Affine m_transform;
};

}  // namespace engine
