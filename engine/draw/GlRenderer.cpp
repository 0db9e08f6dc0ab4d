/*
 * Carries out draw calls with OpenGL ES 2 and creates the textures, targets and programs they use.
 * Its context must be current for as long as it is used, also in the destructor. `useTarget` comes
 * first, since its view and pixel sizes feed the matrix, the clipping and `readPixels`.
 * `useStencilLevel` then decides whether calls mark a shape or paint inside the marked ones.
 * `draw` sets program, texture, blending and clip anew each time, so other methods may leave those
 * changed.
 */
#include "engine/draw/GlRenderer.h"

#include "engine/base/Log.h"
#include "engine/draw/Program.h"

#include <algorithm>
#include <cmath>
#include <cstddef>
#include <GLES2/gl2.h>
#include <GLES2/gl2ext.h>
#include <string>
#include <vector>

namespace engine {
namespace {

// Used while a shape is marked: a discarded pixel leaves the stencil as it was. Color alpha 0.5 on
// texture alpha 0.8 gives 0.4, which a threshold of 0.5 discards.
constexpr const char* kStencilFragment = R"(
precision mediump float;
varying vec4 v_color;
varying highp vec2 v_texCoord;
uniform sampler2D u_texture;
uniform float u_threshold;
void main() {
    if (v_color.a * texture2D(u_texture, v_texCoord).a <= u_threshold) discard;
    gl_FragColor = v_color;
}
)";

unsigned compile(unsigned type, const char* source) {
    const unsigned shader = glCreateShader(type);
    glShaderSource(shader, 1, &source, nullptr);
    glCompileShader(shader);
    int compiled = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
    if (compiled) return shader;
    int length = 0;
    glGetShaderiv(shader, GL_INFO_LOG_LENGTH, &length);
    // The log may be empty, so there is at least one character to write to.
    std::string words(std::max(length, 1), '\0');
    glGetShaderInfoLog(shader, length, nullptr, words.data());
    Log::line("a shader does not compile: %s", words.c_str());
    glDeleteShader(shader);
    return 0;
}

}  // namespace

GlRenderer::GlRenderer() {
    const Program& standard = *Program::standard();
    m_standardProgram =
        createProgram(standard.getVertexSource().c_str(), standard.getFragmentSource().c_str());
    m_stencilProgram = createProgram(standard.getVertexSource().c_str(), kStencilFragment);
    m_thresholdPlace = glGetUniformLocation(m_stencilProgram, "u_threshold");
    // Stands in where a call has no texture: multiplying by white leaves the vertex color as it
    // is.
    constexpr std::uint8_t white[] = {255, 255, 255, 255};
    m_white = createTexture(1, 1, white);

    // Two triangles for each four vertices, sharing the edge between corners 1 and 2; the second
    // quad gets 4, 5, 6, 5, 7, 6. The indices have 16 bits, so `kQuadsPerCall` may be 16384 at
    // most.
    std::vector<std::uint16_t> indices;
    indices.reserve(kQuadsPerCall * 6);
    for (unsigned first = 0; first < kQuadsPerCall * 4; first += 4) {
        for (const unsigned corner : {0, 1, 2, 1, 3, 2})
            indices.push_back(static_cast<std::uint16_t>(first + corner));
    }
    glGenBuffers(1, &m_indices);
    // Stays bound from here on, because `draw` gives only an offset into it.
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, m_indices);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, static_cast<GLsizeiptr>(indices.size() * sizeof indices[0]),
                 indices.data(), GL_STATIC_DRAW);
    glEnable(GL_BLEND);
    for (const unsigned attribute : {0, 1, 2})
        glEnableVertexAttribArray(attribute);
}

GlRenderer::~GlRenderer() {
    glDeleteBuffers(1, &m_indices);
    glDeleteTextures(1, &m_white);
    glDeleteProgram(m_standardProgram);
    glDeleteProgram(m_stencilProgram);
}

// --- Drawing ---

void GlRenderer::useTarget(unsigned target, Size view, Size pixels) {
    m_view = view;
    m_pixels = pixels;
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    // Only the screen, target 0, has an origin of its own; textures are filled from their corner.
    m_left = target == 0 ? static_cast<int>(m_screenOrigin.x) : 0;
    m_bottom = target == 0 ? static_cast<int>(m_screenOrigin.y) : 0;
    glViewport(m_left, m_bottom, static_cast<int>(pixels.width), static_cast<int>(pixels.height));
}

void GlRenderer::clear(Color4B color) {
    // Until a frame is presented or flushed, a driver may keep all that it has used, also deleted textures.
    if (!rasterises()) return glFlush();
    const Color4B drawn = premultiplied({color.r, color.g, color.b}, color.a);
    // Clearing obeys the scissor and the stencil mask, so both are opened first, or parts of the
    // target would keep their old content.
    glDisable(GL_SCISSOR_TEST);
    glStencilMask(0xFF);
    glClearColor(drawn.r / 255.0f, drawn.g / 255.0f, drawn.b / 255.0f, drawn.a / 255.0f);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

void GlRenderer::useStencilLevel(int level, bool shape, float alphaThreshold) {
    // Each level has a bit of its own, so that leaving one needs no second drawing of its shape.
    const int all = (1 << level) - 1;
    // Below 1 the threshold makes `draw` take the stencil program. A shape with threshold 1 keeps
    // the call's own program, so its transparent pixels mark too unless that program discards
    // them.
    m_alphaThreshold = shape ? alphaThreshold : 1;
    glColorMask(!shape, !shape, !shape, !shape);
    if (level == 0) {
        glDisable(GL_STENCIL_TEST);
        return;
    }
    glEnable(GL_STENCIL_TEST);
    if (shape) {
        // At level 3 `all` is 7 and `own` is 4. Pixels whose lower bits are 3, inside both outer
        // shapes, get bit 4 set; the mask keeps the outer bits from being changed by the clear or
        // the drawing.
        const int own = 1 << (level - 1);
        glDisable(GL_SCISSOR_TEST);
        glStencilMask(own);
        if (rasterises()) glClear(GL_STENCIL_BUFFER_BIT);
        glStencilFunc(GL_EQUAL, all, all & ~own);
        glStencilOp(GL_KEEP, GL_KEEP, GL_REPLACE);
    } else {
        glStencilMask(0);
        // Paints only where the bits of all levels are set. Back at level 2 the comparison covers
        // just 3, so a leftover bit 4 does no harm.
        glStencilFunc(GL_EQUAL, all, all);
        glStencilOp(GL_KEEP, GL_KEEP, GL_KEEP);
    }
}

void GlRenderer::useProgram(unsigned program) {
    // Must come before the matrix, since uniforms go to the program in use.
    glUseProgram(program);
    // From the view's units to the device's -1 to 1. Depth plays no part.
    const float matrix[] = {2 / m_view.width, 0, 0, 0, 0, 2 / m_view.height, 0, 0, 0, 0, 0, 0, -1, -1, 0, 1};
    glUniformMatrix4fv(m_matrixPlaces[program], 1, GL_FALSE, matrix);
}

void GlRenderer::useClip(const Rect& clip) {
    if (clip == Rect({}, m_view)) {
        glDisable(GL_SCISSOR_TEST);
        return;
    }
    // Edges are rounded one by one, so that neighbours meet.
    const auto pixel = [](float at, float view, float pixels) {
        // With 100 units on 250 pixels, clips from 0 to 33 and from 33 to 66 become 0 to 83 and 83
        // to 165. Rounding the widths instead would make both 83 wide and let them overlap.
        return static_cast<int>(std::lround(at * pixels / view));
    };
    const int left = pixel(clip.minX(), m_view.width, m_pixels.width);
    const int bottom = pixel(clip.minY(), m_view.height, m_pixels.height);
    glEnable(GL_SCISSOR_TEST);
    // The scissor counts from the corner of the whole target, so the view's own origin is added.
    glScissor(m_left + left, m_bottom + bottom, pixel(clip.maxX(), m_view.width, m_pixels.width) - left,
              pixel(clip.maxY(), m_view.height, m_pixels.height) - bottom);
}

void GlRenderer::draw(const DrawCall& call) {
    if (!rasterises()) return;
    if (m_alphaThreshold < 1) {
        useProgram(m_stencilProgram);
        glUniform1f(m_thresholdPlace, m_alphaThreshold);
    } else {
        useProgram(call.program ? call.program->getHandle() : m_standardProgram);
    }
    glBindTexture(GL_TEXTURE_2D, call.texture ? call.texture->getHandle() : m_white);
    glBlendFunc(call.blend.source, call.blend.destination);
    useClip(call.clip);

    const Vertex* first = call.vertices.data();
    // These point into the call's own memory, so no array buffer may be bound, and the vertices
    // must last until the drawing call returns. The numbers 0 to 2 are those bound in
    // `createProgram`.
    glVertexAttribPointer(0, 3, GL_FLOAT, GL_FALSE, sizeof(Vertex), &first->x);
    glVertexAttribPointer(1, 4, GL_UNSIGNED_BYTE, GL_TRUE, sizeof(Vertex), &first->color);
    glVertexAttribPointer(2, 2, GL_FLOAT, GL_FALSE, sizeof(Vertex), &first->u);
    const int count = static_cast<int>(call.vertices.size());
    if (call.shape == DrawCall::Shape::Quads) {
        // 8 vertices make 12 indices; an unfinished quad at the end is left out. More than
        // `kQuadsPerCall` quads would read past the index buffer.
        glDrawElements(GL_TRIANGLES, count / 4 * 6, GL_UNSIGNED_SHORT, nullptr);
    } else {
        // The device takes the nearest width that it has.
        glLineWidth(std::max(call.lineWidth, 1.0f));
        glDrawArrays(call.shape == DrawCall::Shape::Lines ? GL_LINE_STRIP : GL_LINE_LOOP, 0, count);
    }
}

// Reads from the target that is bound, so `useTarget` must have named it last. Four bytes a pixel
// keep each row within the default alignment, without padding.
Image GlRenderer::readPixels() const {
    Image image{static_cast<int>(m_pixels.width), static_cast<int>(m_pixels.height), {}};
    const std::size_t row = std::size_t{4} * image.width;
    image.pixels.resize(row * image.height);
    glReadPixels(m_left, m_bottom, image.width, image.height, GL_RGBA, GL_UNSIGNED_BYTE, image.pixels.data());
    // The device begins at the bottom.
    for (int y = 0; y < image.height / 2; ++y) {
        const auto top = image.pixels.begin() + static_cast<std::ptrdiff_t>(row * y);
        // Swaps row y with the one as far from the end; of 5 rows, 0 and 4, then 1 and 3 change
        // places and the middle one stays.
        const auto bottom = image.pixels.end() - static_cast<std::ptrdiff_t>(row * (y + 1));
        std::swap_ranges(top, top + static_cast<std::ptrdiff_t>(row), bottom);
    }
    return image;
}

bool GlRenderer::saveScreen(const std::string& file) const {
    Image shown = readPixels();
    for (std::size_t alpha = 3; alpha < shown.pixels.size(); alpha += 4)
        shown.pixels[alpha] = 255;  // nothing shines through a screen
    return shown.writePng(file);
}

// --- Textures, targets, programs ---

unsigned GlRenderer::createTexture(int width, int height, const std::uint8_t* pixels) {
    // Returns 0 when the texture exceeds the device's limit. Null `pixels` reserve the space but
    // leave its content undefined.
    int largest = 0;
    glGetIntegerv(GL_MAX_TEXTURE_SIZE, &largest);
    if (width > largest || height > largest) {
        Log::line("a texture of %d x %d pixels is too large for this device", width, height);
        return 0;
    }
    unsigned texture = 0;
    glGenTextures(1, &texture);
    // Also binds the texture, which the upload below needs.
    setTextureParameters(texture, true, false);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
    return texture;
}

void GlRenderer::setTextureParameters(unsigned texture, bool smooth, bool repeating) {
    glBindTexture(GL_TEXTURE_2D, texture);
    // Neither filter uses mipmaps. The default one does, and without them the texture would count
    // as incomplete.
    const int filter = smooth ? GL_LINEAR : GL_NEAREST;
    // Plain OpenGL ES 2 repeats only textures whose sides are powers of two; others would be
    // sampled as black.
    const int wrap = repeating ? GL_REPEAT : GL_CLAMP_TO_EDGE;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, filter);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wrap);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wrap);
}

unsigned GlRenderer::createTarget(unsigned texture, int width, int height) {
    // Put back below, so that a target can be made while another is being drawn to.
    int outer = 0;
    glGetIntegerv(GL_FRAMEBUFFER_BINDING, &outer);
    unsigned target = 0;
    glGenFramebuffers(1, &target);
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);

    unsigned buffer = 0;
    glGenRenderbuffers(1, &buffer);
    glBindRenderbuffer(GL_RENDERBUFFER, buffer);
    glRenderbufferStorage(GL_RENDERBUFFER, GL_DEPTH24_STENCIL8_OES, width, height);
    // One buffer serves as both depth and stencil; width and height must be those of the texture,
    // which stays the caller's.
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_RENDERBUFFER, buffer);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, GL_STENCIL_ATTACHMENT, GL_RENDERBUFFER, buffer);
    // Marked only: it goes with the target that it is part of.
    glBindRenderbuffer(GL_RENDERBUFFER, 0);
    const bool complete = glCheckFramebufferStatus(GL_FRAMEBUFFER) == GL_FRAMEBUFFER_COMPLETE;
    // The order matters: deleting a buffer detaches it from the framebuffer bound at that moment,
    // so the new target must no longer be bound.
    glBindFramebuffer(GL_FRAMEBUFFER, outer);
    glDeleteRenderbuffers(1, &buffer);
    if (complete) return target;
    Log::line("this device cannot draw into a texture of %d x %d pixels", width, height);
    glDeleteFramebuffers(1, &target);
    return 0;
}

unsigned GlRenderer::createProgram(const char* vertex, const char* fragment) {
    const unsigned vertexShader = compile(GL_VERTEX_SHADER, vertex);
    // Compiled even if the first failed, so that the log shows the faults of both. Deleting a
    // shader 0 further down is ignored.
    const unsigned fragmentShader = compile(GL_FRAGMENT_SHADER, fragment);
    unsigned program = 0;
    if (vertexShader && fragmentShader) {
        program = glCreateProgram();
        glAttachShader(program, vertexShader);
        glAttachShader(program, fragmentShader);
        // Takes effect only at linking, so it has to come before.
        glBindAttribLocation(program, 0, "a_position");
        glBindAttribLocation(program, 1, "a_color");
        glBindAttribLocation(program, 2, "a_texCoord");
        glLinkProgram(program);
        int linked = 0;
        glGetProgramiv(program, GL_LINK_STATUS, &linked);
        if (linked) {
            // Kept for `useProgram`, which looks it up at each draw.
            m_matrixPlaces[program] = glGetUniformLocation(program, "u_matrix");
        } else {
            char words[1024] = "";
            glGetProgramInfoLog(program, sizeof words, nullptr, words);
            Log::line("a program does not link: %s", words);
            glDeleteProgram(program);
            program = 0;
        }
    }
    // A linked program keeps what it needs of them.
    glDeleteShader(vertexShader);
    glDeleteShader(fragmentShader);
    return program;
}

// A 0 from a failed creation is ignored.
void GlRenderer::dropTexture(unsigned texture) {
    glDeleteTextures(1, &texture);
}

// The texture it drew into remains. If the target is still bound, drawing falls back to target 0
// with the old sizes, so `useTarget` has to follow.
void GlRenderer::dropTarget(unsigned target) {
    glDeleteFramebuffers(1, &target);
}

void GlRenderer::dropProgram(unsigned program) {
    // OpenGL may give the same number to a later program, whose matrix can lie elsewhere.
    m_matrixPlaces.erase(program);
    glDeleteProgram(program);
}

}  // namespace engine
