/*
 * Collects quads in a buffer and hands them to the device in as few calls as their order allows.
 * Corners are transformed as they are added, so a new transform does not break up a call, while
 * texture, program, blend and clip are compared in `drawQuads`. Whatever else changes the device's
 * state, such as stencils and targets, must `flush` first, or waiting quads would be drawn under
 * the new state. Clips form one stack shared by all open targets, each of which remembers where
 * its own part begins.
 */
#include "engine/draw/Renderer.h"

#include "engine/base/Log.h"
#include "engine/draw/Program.h"
#include "engine/draw/Texture.h"

#include <algorithm>
#include <utility>

namespace engine {
namespace {

constexpr int kStencilLevels = 8;

Renderer* g_current = nullptr;

}  // namespace

Renderer::Renderer() : m_quads(new Quad[kQuadsPerCall]) {
    g_current = this;
}

Renderer::~Renderer() {
    // An older renderer that goes after a newer one was made must leave the newer one current.
    if (g_current == this) g_current = nullptr;
}

Renderer* Renderer::current() {
    return g_current;
}

void Renderer::beginFrame(Size view, Size pixels) {
    // Targets and clips still open from the last frame are dropped here. Calls made between frames
    // are forgotten with the count, so `drawCalls` does not include them.
    m_targets.front() = {0, view, pixels, 0, 0, {}};
    m_targets.resize(1);
    m_clips.assign(1, Rect{{}, view});
    m_transform = {};
    m_calls = 0;
    useInnermostTarget();
    clear(m_clearColor);
}

void Renderer::endFrame() {
    flush();
    m_lastCalls = m_calls;
}

void Renderer::append(const Quad& quad) {
    // A full buffer goes out in the middle of a batch; `m_waiting` keeps its settings, so the rest
    // follows with the same ones. 16384 quads have 65536 vertices, numbered 0 to 65535.
    if (m_quadCount == kQuadsPerCall) flush();
    const Affine& t = m_transform;
    const auto place = [&t](Vertex& to, const Vertex& from) {
        to.x = t.a * from.x + t.c * from.y + t.tx;
        to.y = t.b * from.x + t.d * from.y + t.ty;
        to.z = from.z;
        to.color = from.color;
        to.u = from.u;
        to.v = from.v;
    };
    Quad& placed = m_quads[m_quadCount++];
    place(placed.topLeft, quad.topLeft);
    place(placed.bottomLeft, quad.bottomLeft);
    place(placed.topRight, quad.topRight);
    place(placed.bottomRight, quad.bottomRight);
}

void Renderer::drawQuads(std::span<const Quad> quads, Texture* texture, const Blend& blend,
                         Program* program) {
    // A texture without a handle draws nothing, rather than falling back to plain colour as null
    // does.
    if (texture && !texture->getHandle()) return;
    // Makes the standard program equal to null, so that quads naming either can share a call.
    if (program && !program->getHandle()) program = nullptr;
    if (m_waiting.texture != texture || m_waiting.program != program || m_waiting.blend != blend ||
        m_waiting.clip != getClip()) {
        flush();
        m_waiting.texture = texture;
        m_waiting.program = program;
        m_waiting.blend = blend;
        m_waiting.clip = getClip();
    }
    for (const Quad& quad : quads)
        append(quad);
}

void Renderer::drawQuadsApart(std::span<const Quad> quads, Texture* texture, const Blend& blend,
                              Program* program) {
    flush();
    drawQuads(quads, texture, blend, program);
    flush();
}

void Renderer::drawLines(std::span<const Point> points, bool closed, Color4B color, float width) {
    if (points.size() < 2) return;
    // Lines are sent at once, so the quads drawn before them must go out first to stay beneath.
    flush();
    // Colour 200 at alpha 128 becomes 200 * 128 / 255 = 100.
    const Color4B drawn = premultiplied({color.r, color.g, color.b}, color.a);
    std::vector<Vertex> vertices;
    vertices.reserve(points.size());
    for (const Point& point : points) {
        const Point placed = m_transform.apply(point);
        vertices.push_back({placed.x, placed.y, 0, drawn, 0, 0});
    }
    DrawCall call;
    call.shape = closed ? DrawCall::Shape::ClosedLines : DrawCall::Shape::Lines;
    // The call only views this local vector, so a device must use or copy the vertices before
    // `draw` returns.
    call.vertices = vertices;
    call.clip = getClip();
    call.lineWidth = width;
    send(call);
}

void Renderer::flush() {
    if (m_quadCount == 0) return;
    // Reads the quads as one run of vertices, 3 quads giving 12, and sets the count back to 0 in
    // the same step.
    m_waiting.vertices = {&m_quads[0].topLeft, std::exchange(m_quadCount, 0) * 4};
    send(m_waiting);
}

void Renderer::send(const DrawCall& call) {
    ++m_calls;
    draw(call);
}

void Renderer::pushClip(const Rect& world) {
    // Needs no flush: waiting quads carry their own clip, and the next `drawQuads` notices the
    // difference.
    m_clips.push_back(getClip().intersection(world));
}

void Renderer::popClip() {
    // The lowest clip of each target is its whole view and must stay. A target opened over 3 clips
    // has `outerClips` 3 and its view as the fourth, so at 4 there is nothing left to pop.
    if (m_clips.size() == m_targets.back().outerClips + 1) {
        Log::assertion("popClip without pushClip", __FILE__, __func__, __LINE__);
        return;
    }
    m_clips.pop_back();
}

void Renderer::beginStencil(float alphaThreshold) {
    flush();
    // The level is counted even beyond the limit, so that each `endStencil` still matches its
    // beginning; the device is never given more than 8.
    if (++m_targets.back().stencilLevel > kStencilLevels) {
        Log::assertion("stencils nest too deep", __FILE__, __func__, __LINE__);
        return;
    }
    useStencilLevel(m_targets.back().stencilLevel, true, alphaThreshold);
}

void Renderer::useStencil() {
    flush();
    useStencilLevel(std::min(m_targets.back().stencilLevel, kStencilLevels), false, 1);
}

void Renderer::endStencil() {
    flush();
    --m_targets.back().stencilLevel;
    useStencilLevel(std::min(m_targets.back().stencilLevel, kStencilLevels), false, 1);
}

void Renderer::pushTarget(unsigned target, Size size, Color4B clearColor) {
    flush();
    // The number of clips is taken before the target's own is added, as `popTarget` cuts the stack
    // back to it. The outer transform is put aside in the same step.
    m_targets.push_back({target, size, size, m_clips.size(), 0, std::exchange(m_transform, {})});
    m_clips.push_back({{}, size});
    useInnermostTarget();
    clear(clearColor);
}

void Renderer::popTarget() {
    if (isOnScreen()) {
        Log::assertion("popTarget without pushTarget", __FILE__, __func__, __LINE__);
        return;
    }
    // Must come before the switch, as the waiting quads belong to the target being closed.
    flush();
    m_transform = m_targets.back().outerTransform;
    m_clips.resize(m_targets.back().outerClips);
    m_targets.pop_back();
    useInnermostTarget();
}

Size Renderer::getPixelsPerUnit() const {
    const Target& target = m_targets.back();
    // A view without area, as before the first frame, would mean dividing by zero. Otherwise a
    // view of 960 x 640 on 1920 x 1280 pixels gives 2 and 2.
    if (target.view.width <= 0 || target.view.height <= 0) return {1, 1};
    return {target.pixels.width / target.view.width, target.pixels.height / target.view.height};
}

void Renderer::useInnermostTarget() {
    const Target& target = m_targets.back();
    useTarget(target.handle, target.view, target.pixels);
    // Each target keeps its own stencil level, so returning to an outer one has to set that level
    // on the device again.
    useStencilLevel(std::min(target.stencilLevel, kStencilLevels), false, 1);
}

// What is deleted may still be waiting to be drawn.

void Renderer::deleteTexture(unsigned texture) {
    flush();
    dropTexture(texture);
}

void Renderer::deleteTarget(unsigned target) {
    flush();
    dropTarget(target);
}

void Renderer::deleteProgram(unsigned program) {
    flush();
    dropProgram(program);
}

}  // namespace engine
