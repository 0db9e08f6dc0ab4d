#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"

#include <map>

namespace engine {

/// Draws with OpenGL ES 2 into the context that is current when it is made. That context needs a stencil and
/// must outlive it.
class GlRenderer : public Renderer {
public:
    GlRenderer();
    ~GlRenderer() override;

    /// What the current target shows: after `endFrame` and before the window is presented, the screen.
    [[nodiscard]] Image readPixels() const;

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

    void useProgram(unsigned program);
    void useClip(const Rect& clip);

    Size m_view, m_pixels;
    float m_alphaThreshold = 1;              // of the stencil being drawn, else 1
    std::map<unsigned, int> m_matrixPlaces;  // of each program's `u_matrix`
    unsigned m_standardProgram = 0;
    unsigned m_stencilProgram = 0;  // leaves out pixels below the threshold
    int m_thresholdPlace = 0;
    unsigned m_white = 0;  // the texture of plain colour
    unsigned m_indices = 0;
};

}  // namespace engine
