#pragma once

#include "engine/base/Geometry.h"
#include "engine/draw/Quad.h"

#include <cstdint>
#include <memory>
#include <span>
#include <vector>

namespace engine {

class Program;
class Texture;

/// How drawn pixels are mixed with those beneath; values of OpenGL.
struct Blend {
    unsigned source = 1;            // GL_ONE
    unsigned destination = 0x0303;  // GL_ONE_MINUS_SRC_ALPHA
    friend bool operator==(const Blend&, const Blend&) = default;
};

/// What a device draws at once.
struct DrawCall {
    enum class Shape { Quads, Lines, ClosedLines };

    Shape shape = Shape::Quads;
    /// In the target's units; four for each quad, in the order of `Quad`.
    std::span<const Vertex> vertices;
    Texture* texture = nullptr;  ///< null: plain colour
    Program* program = nullptr;  ///< null: the standard one
    Blend blend;
    Rect clip;  ///< the whole view when nothing is clipped
    float lineWidth = 1;
};

/// What everything is drawn through: onto the screen, or into a record for tests.
///
/// Pixels are premultiplied: a vertex colour is colour x opacity / 255 in all four channels. Quads go out in
/// order of drawing; neighbours with the same texture, program, blend and clip share one call.
///
/// This class merges and keeps the clips, stencils and targets; a device fills in the private functions.
/// The last renderer made is the one that textures and programs use. Main thread only.
class Renderer {
public:
    Renderer();
    virtual ~Renderer();
    Renderer(const Renderer&) = delete;
    Renderer& operator=(const Renderer&) = delete;

    /// Null when there is none (any more).
    [[nodiscard]] static Renderer* current();

    /// Clears the screen for a new frame. `view` is its size in design units.
    void beginFrame(Size view, Size pixels);
    /// Sends out what is still waiting.
    void endFrame();

    /// Where the points of the following calls lie in the world. `Node::visit` sets it to the node's place.
    void setTransform(const Affine& toWorld) { m_transform = toWorld; }
    [[nodiscard]] const Affine& getTransform() const { return m_transform; }

    /// Draws quads in the current transform; may merge them with their neighbours. Texture null: plain
    /// colour. Program null: the standard one.
    void drawQuads(std::span<const Quad> quads, Texture* texture, const Blend& blend = {},
                   Program* program = nullptr);
    /// The same in exactly one call of its own.
    void drawQuadsApart(std::span<const Quad> quads, Texture* texture, const Blend& blend = {},
                        Program* program = nullptr);
    /// Lines from point to point, back to the first when closed; one call. The colour is not premultiplied.
    /// Width in pixels; falls back to 1 where the device has no other.
    void drawLines(std::span<const Point> points, bool closed, Color4B color, float width = 1);

    /// Draws nothing outside the rectangle (in world units, and only where it meets those outside it) until
    /// `popClip`. A node gets its own by `getTransform().apply(rect)`.
    void pushClip(const Rect& world);
    void popClip();
    /// The innermost clip in world units; the whole view without one.
    [[nodiscard]] const Rect& getClip() const { return m_clips.back(); }

    /// Between these two only the stencil is drawn; pixels with an alpha of the threshold or less do not
    /// count, unless it is 1. What follows until `endStencil` shows only within it. Nests, up to 8 deep.
    void beginStencil(float alphaThreshold);
    void useStencil();
    void endStencil();

    /// Draws into a target of `createTarget` until `popTarget`. Its view is as large as its pixels, and a new
    /// world: transform, clips and stencils start afresh and come back afterwards. Also between frames.
    void pushTarget(unsigned target, Size size, Color4B clearColor);
    void popTarget();
    [[nodiscard]] bool isOnScreen() const { return m_targets.size() == 1; }
    /// Pixels to a unit of the world that is being drawn, across and up.
    [[nodiscard]] Size getPixelsPerUnit() const;

    /// Holds from the next frame.
    void setClearColor(Color4B color) { m_clearColor = color; }
    /// Calls of the last whole frame.
    [[nodiscard]] int drawCalls() const { return m_lastCalls; }

    /// False when pictures are known by their size alone.
    [[nodiscard]] virtual bool needsPixels() const { return true; }
    // What textures, targets and programs are made with. 0 when it fails; the log then says why.
    /// Premultiplied RGBA, top row first; null leaves the pixels open.
    virtual unsigned createTexture(int width, int height, const std::uint8_t* pixels) = 0;
    virtual void setTextureParameters(unsigned texture, bool smooth, bool repeating) = 0;
    virtual unsigned createTarget(unsigned texture, int width, int height) = 0;
    virtual unsigned createProgram(const char* vertex, const char* fragment) = 0;
    void deleteTexture(unsigned texture);
    void deleteTarget(unsigned target);
    void deleteProgram(unsigned program);

protected:
    /// As many as 16-bit indices can name.
    static constexpr std::size_t kQuadsPerCall = 16384;

private:
    /// Where the following calls go: 0 is the screen. `view` in units, `pixels` what they lie on.
    virtual void useTarget(unsigned target, Size view, Size pixels) = 0;
    /// Clears the whole target. On the screen this begins a frame.
    virtual void clear(Color4B color) = 0;
    virtual void draw(const DrawCall& call) = 0;
    /// Level n: shows only what lies in all of the shapes 1 to n. With `shape`, the following calls draw the
    /// n-th shape itself, from nothing.
    virtual void useStencilLevel(int level, bool shape, float alphaThreshold) = 0;
    virtual void dropTexture(unsigned texture) = 0;
    virtual void dropTarget(unsigned target) = 0;
    virtual void dropProgram(unsigned program) = 0;

    struct Target {
        unsigned handle = 0;
        Size view, pixels;
        std::size_t outerClips = 0;
        int stencilLevel = 0;
        Affine outerTransform;
    };

    void useInnermostTarget();
    void append(const Quad& quad);
    void flush();
    void send(const DrawCall& call);

    Affine m_transform;
    std::vector<Target> m_targets{Target{}};
    std::vector<Rect> m_clips{Rect{}};
    std::unique_ptr<Quad[]> m_quads;
    std::size_t m_quadCount = 0;
    DrawCall m_waiting;  // what the collected quads have in common
    Color4B m_clearColor{0, 0, 0, 255};
    int m_calls = 0;
    int m_lastCalls = 0;
};

}  // namespace engine
