#pragma once

#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"
#include "engine/stage/Node.h"
#include "engine/text/TextLayout.h"

#include <string>
#include <vector>

namespace engine {

class BitmapFont;

/// A text drawn with the pictures of a ".fnt" font, as large as they are. Its anchor is its middle.
///
/// Wraps and measures like `Label`, in the font's pixels. Characters that the font lacks are left out.
class BitmapLabel : public Node {
public:
    BitmapLabel();

    /// With a font that is missing or broken, the label shows nothing. A width of 0 or less does not wrap.
    bool init(const std::string& text, const std::string& font, float width = 0,
              TextAlign align = TextAlign::Left);

    void setString(const std::string& text);
    [[nodiscard]] const std::string& getString() const { return m_text; }

    void draw(Renderer& renderer) override;

private:
    void layOut();
    [[nodiscard]] float widthOf(const std::string& line) const;

    std::string m_text;
    const BitmapFont* m_font = nullptr;
    Ref<Texture> m_texture;
    float m_wrapWidth = 0;
    TextAlign m_align = TextAlign::Left;
    std::vector<Quad> m_quads;
};

}  // namespace engine
