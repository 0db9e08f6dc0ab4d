#pragma once

#include "engine/base/Object.h"
#include "engine/draw/Program.h"
#include "engine/draw/Renderer.h"

#include <string>
#include <vector>

namespace engine {

/// Draws nothing and remembers what was to be drawn, for tests.
class Recorder : public Renderer {
public:
    struct Call {
        DrawCall::Shape shape;
        std::string texture;  ///< its path; empty for plain colour
        Ref<Program> program;
        Blend blend;
        Rect clip;                 ///< the whole view when nothing was clipped
        std::vector<Quad> quads;   ///< corners are world points, colours premultiplied
        std::vector<Vertex> line;  ///< instead of quads, when the shape is one of the two of lines
        float lineWidth;
        unsigned target;   ///< 0 for the screen
        int stencilLevel;  ///< how many stencils it shows within
        bool isStencil;    ///< it is the innermost stencil's own shape
    };

    ~Recorder() override;

    /// Those since the last frame began, in order.
    [[nodiscard]] const std::vector<Call>& getCalls() const { return m_calls; }
    [[nodiscard]] Color4B getClearColor() const { return m_clearColor; }

    [[nodiscard]] bool needsPixels() const override { return false; }
    unsigned createTexture(int width, int height, const std::uint8_t* pixels) override;
    void setTextureParameters(unsigned texture, bool smooth, bool repeating) override;
    unsigned createTarget(unsigned texture, int width, int height) override;
    unsigned createProgram(const char* vertex, const char* fragment) override;

private:
    void useTarget(unsigned target, Size view, Size pixels) override;
    void clear(Color4B color) override;
    void draw(const DrawCall& call) override;
    void useStencilLevel(int level, bool shape, float alphaThreshold) override;
    void dropTexture(unsigned texture) override;
    void dropTarget(unsigned target) override;
    void dropProgram(unsigned program) override;

    std::vector<Call> m_calls;
    Color4B m_clearColor;
    unsigned m_handles = 0;
    unsigned m_target = 0;
    int m_stencilLevel = 0;
    bool m_isStencil = false;
};

}  // namespace engine
