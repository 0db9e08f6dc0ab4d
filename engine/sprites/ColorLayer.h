#pragma once

#include "engine/draw/Renderer.h"
#include "engine/stage/Layer.h"

#include <array>

namespace engine {

/// A layer that fills its size with one colour.
class ColorLayer : public Layer {
public:
    /// Without a colour it never paints, and is white and opaque for its children.
    bool init() { return true; }
    /// As large as the window.
    bool init(Color4B color);
    bool init(Color4B color, float width, float height);

    void draw(Renderer& renderer) override;

protected:
    enum Corner { BottomLeft, BottomRight, TopLeft, TopRight };

    /// Sets the corners to the colour and opacity that the layer shows. Called before it paints.
    virtual void updateColor();

    std::array<Color4B, 4> m_cornerColors;  // premultiplied, by `Corner`

private:
    bool m_paints = false;
};

}  // namespace engine
