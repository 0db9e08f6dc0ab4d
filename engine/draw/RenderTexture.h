#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"

namespace engine {

/// A texture to draw nodes into, one pixel for each design unit:
///
///     scene->visit(shot->begin());
///     shot->end();
///
/// Its lowest row comes first, so a sprite that shows it stands upright only with `setFlipY(true)`.
class RenderTexture : public MainObject {
public:
    /// Width and height are cut to whole units. False when the device has no room for it.
    bool init(float width, float height);

    /// Clears the picture. What is visited then goes into it until `end`, also between frames.
    Renderer& begin(Color4B clearColor = {0, 0, 0, 0});
    void end();

    [[nodiscard]] Texture* getTexture() const { return m_texture; }

protected:
    ~RenderTexture() override;

private:
    Ref<Texture> m_texture;
    unsigned m_target = 0;
};

}  // namespace engine
