/*
 * Stands in for a device by writing each draw call into a list, together with the target and
 * stencil state set before it. Handles are simply counted up from 1, so creating never fails and
 * no two are alike, whatever their kind.
 */
#include "engine/draw/Recorder.h"

#include "engine/draw/Texture.h"

namespace engine {

Recorder::~Recorder() = default;

unsigned Recorder::createTexture(int, int, const std::uint8_t*) {
    return ++m_handles;
}

unsigned Recorder::createTarget(unsigned, int, int) {
    return ++m_handles;
}

unsigned Recorder::createProgram(const char*, const char*) {
    return ++m_handles;
}

void Recorder::setTextureParameters(unsigned, bool, bool) {}
void Recorder::dropTexture(unsigned) {}
void Recorder::dropTarget(unsigned) {}
void Recorder::dropProgram(unsigned) {}

void Recorder::useTarget(unsigned target, Size, Size) {
    m_target = target;
}

void Recorder::clear(Color4B color) {
    // Only clearing the screen starts a new list; clearing a target in the middle of a frame must
    // keep the calls recorded so far. This relies on `useTarget` coming before `clear`.
    if (m_target != 0) return;
    m_calls.clear();
    m_clearColor = color;
}

void Recorder::useStencilLevel(int level, bool shape, float) {
    // A shape is itself cut only by those outside it: drawing shape 2 records level 1, and what
    // then shows within it records level 2.
    m_stencilLevel = shape ? level - 1 : level;
    m_isStencil = shape;
}

void Recorder::draw(const DrawCall& call) {
    Call record{call.shape,   call.texture ? call.texture->getPath() : std::string(),
                call.program, call.blend,
                call.clip,    {},
                {},           call.lineWidth,
                m_target,     m_stencilLevel,
                m_isStencil};
    // The vertices are copied, since the span points into a buffer that the renderer fills again
    // after the call.
    if (call.shape == DrawCall::Shape::Quads) {
        for (std::size_t i = 0; i + 4 <= call.vertices.size(); i += 4) {
            record.quads.push_back(
                {call.vertices[i], call.vertices[i + 1], call.vertices[i + 2], call.vertices[i + 3]});
        }
    } else {
        record.line.assign(call.vertices.begin(), call.vertices.end());
    }
    m_calls.push_back(std::move(record));
}

}  // namespace engine
