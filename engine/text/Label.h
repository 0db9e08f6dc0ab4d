#pragma once

#include "engine/draw/Texture.h"
#include "engine/stage/Node.h"
#include "engine/text/TextLayout.h"

#include <string>

namespace engine {

/// A text of one or more lines. Its anchor is its middle.
///
/// Its size is that of the text in whole units, right after each change; (0, 0) for an empty one. It is drawn
/// as finely as the screen is, and on whole pixels unless it is scaled or turned.
class Label : public Node {
public:
    Label();

    /// `font` is "Arial" or any other name: all stand for the one installed font. With a width above 0 the
    /// text is wrapped (see `breakLines`); with a height above 0 the label is that high, and the text lies in
    /// it as `vertical` says.
    bool init(const std::string& text, const std::string& font, float size, float width = 0, float height = 0,
              TextAlign align = TextAlign::Center, VerticalAlign vertical = VerticalAlign::Top);

    void setString(const std::string& text);
    [[nodiscard]] const std::string& getString() const { return m_text; }

    void draw(Renderer& renderer) override;

private:
    void measure();
    void makeTexture(float scale);

    std::string m_text;
    float m_fontSize = 0;
    float m_wrapWidth = 0;
    float m_fixedHeight = 0;
    TextAlign m_align = TextAlign::Center;
    VerticalAlign m_vertical = VerticalAlign::Top;
    std::vector<std::string> m_lines;
    Ref<Texture> m_texture;    // made when it is first drawn
    float m_textureScale = 1;  // its pixels to a unit
};

}  // namespace engine
