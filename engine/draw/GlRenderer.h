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
    /// The screen as a PNG file. False, with a line in the log, when it cannot be written.
    [[nodiscard]] bool saveScreen(const std::string& file) const;

    /// Off, frames leave the screen's pixels as they are, which saves nearly all of their time. Targets are
    /// drawn into all the same.
    void setDrawsScreen(bool draws) { m_drawsScreen = draws; }
    [[nodiscard]] bool drawsScreen() const { return m_drawsScreen; }
    /// Off, targets stay empty as well: for a run of which nobody will see a picture.
    void setDrawsTargets(bool draws) { m_drawsTargets = draws; }
    /// Where the screen's lower left corner lies in a window that is larger, in pixels.
    void setScreenOrigin(Point pixels) { m_screenOrigin = pixels; }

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

    [[nodiscard]] bool rasterises() const { return isOnScreen() ? m_drawsScreen : m_drawsTargets; }
    void useProgram(unsigned program);
    void useClip(const Rect& clip);

    Size m_view, m_pixels;
    Point m_screenOrigin;
    int m_left = 0;  // of the current target, in pixels
    int m_bottom = 0;
    bool m_drawsScreen = true;
    bool m_drawsTargets = true;
    float m_alphaThreshold = 1;              // of the stencil being drawn, else 1
    std::map<unsigned, int> m_matrixPlaces;  // of each program's `u_matrix`
    unsigned m_standardProgram = 0;
    unsigned m_stencilProgram = 0;  // leaves out pixels below the threshold
    int m_thresholdPlace = 0;
    unsigned m_white = 0;  // the texture of plain colour
    unsigned m_indices = 0;
};

}  // namespace engine
