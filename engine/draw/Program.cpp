/*
 * Keeps a pair of shader sources and the number the current renderer gives for them, and hands
 * that number back on destruction. The standard program takes another way: it is built from the
 * two sources below without asking a renderer, so its handle stays 0 and `Renderer::drawQuads`
 * treats it like no program at all.
 */
#include "engine/draw/Program.h"

#include "engine/draw/Renderer.h"

namespace engine {
namespace {

constexpr const char* kStandardVertex = R"(
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform mat4 u_matrix;
varying vec4 v_color;
varying vec2 v_texCoord;
void main() {
    gl_Position = u_matrix * a_position;
    v_color = a_color;
    v_texCoord = a_texCoord;
}
)";

constexpr const char* kStandardFragment = R"(
precision mediump float;
varying vec4 v_color;
varying highp vec2 v_texCoord;
uniform sampler2D u_texture;
void main() {
    gl_FragColor = v_color * texture2D(u_texture, v_texCoord);
}
)";

}  // namespace

bool Program::init(std::string vertex, std::string fragment) {
    m_vertex = std::move(vertex);
    m_fragment = std::move(fragment);
    Renderer* renderer = Renderer::current();
    m_handle = renderer ? renderer->createProgram(m_vertex.c_str(), m_fragment.c_str()) : 0;
    return m_handle != 0;
}

Program::~Program() {
    Renderer* renderer = Renderer::current();
    if (renderer && m_handle) renderer->deleteProgram(m_handle);
}

Program* Program::standard() {
    // Built on the first call and held by this static reference, which keeps the returned pointer
    // valid. It skips `init`, so it can be asked for before there is a renderer.
    static const Ref<Program> only = [] {
        Ref<Program> program = Ref<Program>::adopt(new Program);
        program->m_vertex = kStandardVertex;
        program->m_fragment = kStandardFragment;
        return program;
    }();
    return only;
}

const char* Program::standardVertexSource() {
    return kStandardVertex;
}

}  // namespace engine
