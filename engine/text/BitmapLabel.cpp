/*
 * Turns a text into one textured quad for each character that its bitmap font has, and draws them
 * with the font's picture. A new text goes through layOut, which breaks it into lines, sets the
 * node's size and rebuilds the quads; draw then colours them and hands them on. Measuring and
 * placing both run through walk, so a line's width and the places of its characters agree.
 */
#include "engine/text/BitmapLabel.h"

#include "engine/draw/TextureCache.h"
#include "engine/sprites/SpriteFrame.h"
#include "engine/text/BitmapFont.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

/// Calls `place(character, x)` for each character the font has, with the pen's place; returns the line's
/// width.
template <class Place>
float walk(const BitmapFont& font, const std::string& line, const Place& place) {
    float x = 0;
    char32_t previous = 0;
    for (std::size_t at = 0; at < line.size();) {
        const char32_t code = nextCharacter(line, at);
        const BitmapFont::Character* character = font.get(code);
        // A character that the font lacks does not move the pen, and `previous` stays as it was,
        // so its two neighbours are kerned as if they touched.
        if (!character) continue;
        x += font.getKerning(previous, code);
        place(*character, x);
        // With advances of 10 and 8 and a kerning of -1, the second character lands at 9 and the
        // width is 17.
        x += character->advance;
        previous = code;
    }
    return x;
}

}  // namespace

BitmapLabel::BitmapLabel() {
    setAnchorPoint({0.5f, 0.5f});
}

bool BitmapLabel::init(const std::string& text, const std::string& font, float width, TextAlign align) {
    m_text = text;
    m_wrapWidth = width;
    m_align = align;
    m_font = BitmapFont::load(font);
    if (m_font) m_texture = TextureCache::shared().load(m_font->getPicture());
    layOut();
    return true;
}

void BitmapLabel::setString(const std::string& text) {
    if (text == m_text) return;
    m_text = text;
    layOut();
}

float BitmapLabel::widthOf(const std::string& line) const {
    return walk(*m_font, line, [](const BitmapFont::Character&, float) {});
}

void BitmapLabel::layOut() {
    m_quads.clear();
    setContentSize({});
    if (!m_texture) return;
    const auto lines =
        breakLines(m_text, m_wrapWidth, [this](const std::string& line) { return widthOf(line); });
    Size size{0, std::ceil(m_font->getLineHeight() * static_cast<float>(lines.size()))};
    for (const std::string& line : lines)
        size.width = std::max(size.width, std::ceil(widthOf(line)));
    setContentSize(size);

    float top = size.height;
    for (const std::string& line : lines) {
        const float left = alignedLeft(m_align, size.width, widthOf(line));
        walk(*m_font, line, [&](const BitmapFont::Character& character, float pen) {
            const Size part = character.part.size;
            const Point corner{left + pen + character.offset.x, top - character.offset.y - part.height};
            SpriteFrame::setTextureCoordinates(m_quads.emplace_back(Quad::covering({corner, part})),
                                               *m_texture, character.part, false);
        });
        top -= m_font->getLineHeight();
    }
}

void BitmapLabel::draw(Renderer& renderer) {
    // Colour and opacity are no part of the layout, so they are put into the quads at each draw.
    const Color4B color = premultiplied(getDisplayedColor(), getDisplayedOpacity());
    for (Quad& quad : m_quads)
        quad.setColor(color);
    renderer.drawQuads(m_quads, m_texture, {}, getProgram());
}

}  // namespace engine
