#include "engine/text/Label.h"

#include "engine/draw/Renderer.h"
#include "engine/text/TextSource.h"

#include <algorithm>
#include <cmath>

namespace engine {
namespace {

Size inPixels(Size size, float scale) {
    return {std::round(size.width * scale), std::round(size.height * scale)};
}

/// The way from a node's corner to the nearest corner of a pixel; none when it is scaled or turned.
Point toWholePixel(const Affine& toWorld, Size pixelsPerUnit) {
    if (toWorld.a != 1 || toWorld.b != 0 || toWorld.c != 0 || toWorld.d != 1) return {};
    const auto way = [](float at, float pixels) { return std::round(at * pixels) / pixels - at; };
    return {way(toWorld.tx, pixelsPerUnit.width), way(toWorld.ty, pixelsPerUnit.height)};
}

}  // namespace

Label::Label() {
    setAnchorPoint({0.5f, 0.5f});
}

bool Label::init(const std::string& text, const std::string& /*font*/, float size, float width, float height,
                 TextAlign align, VerticalAlign vertical) {
    m_text = text;
    m_fontSize = size;
    m_wrapWidth = width;
    m_fixedHeight = height;
    m_align = align;
    m_vertical = vertical;
    measure();
    return true;
}

void Label::setString(const std::string& text) {
    if (text == m_text) return;
    m_text = text;
    measure();
}

void Label::measure() {
    TextSource& source = TextSource::get();
    const auto widthOf = [&](const std::string& line) { return source.widthOf(line, m_fontSize); };
    m_lines = breakLines(m_text, m_wrapWidth, widthOf);
    m_texture = nullptr;

    Size size;
    for (const std::string& line : m_lines)
        size.width = std::max(size.width, std::ceil(widthOf(line)));
    if (!m_lines.empty()) {
        size.height = m_fixedHeight > 0
                          ? m_fixedHeight
                          : std::ceil(source.lineHeight(m_fontSize) * static_cast<float>(m_lines.size()));
    }
    setContentSize(size);
}

void Label::makeTexture(float scale) {
    TextSource& source = TextSource::get();
    const float fontSize = std::max(m_fontSize, std::floor(m_fontSize * scale));
    Size size = inPixels(getContentSize(), scale);
    // A larger font is not exactly in proportion. A line that comes out too long is squeezed, not cut.
    for (const std::string& line : m_lines)
        size.width = std::max(size.width, std::ceil(source.widthOf(line, fontSize)));
    Image image{static_cast<int>(size.width), static_cast<int>(size.height), {}};
    image.pixels.resize(static_cast<std::size_t>(image.width) * image.height * 4);

    const float lineHeight = source.lineHeight(m_fontSize) * scale;
    // A line that comes out too high is lifted: few letters reach its top, but many its bottom.
    const float spare = lineHeight - source.lineHeight(fontSize);
    float top = std::min(spare, spare / 2);
    const float free = size.height - lineHeight * static_cast<float>(m_lines.size());
    if (m_vertical == VerticalAlign::Center) top += free / 2;
    if (m_vertical == VerticalAlign::Bottom) top += free;
    for (const std::string& line : m_lines) {
        const float left = alignedLeft(m_align, size.width, source.widthOf(line, fontSize));
        source.draw(line, fontSize, image, static_cast<int>(left), static_cast<int>(std::floor(top)));
        top += lineHeight;
    }
    m_textureScale = scale;
    m_texture = make<Texture>(image, "text: " + m_text);
    // Too large for the device: nothing is shown, and the device asked no more.
    if (!m_texture) m_texture = make<Texture>(Image(), "text: " + m_text);
}

void Label::draw(Renderer& renderer) {
    const Size size = getContentSize();
    if (size.width < 1 || size.height < 1) return;
    const Size pixelsPerUnit = renderer.getPixelsPerUnit();
    const float scale = std::max(pixelsPerUnit.height, 1.0f);
    if (!m_texture || m_textureScale != scale) makeTexture(scale);

    const Rect place{toWholePixel(renderer.getTransform(), pixelsPerUnit),
                     inPixels(size, scale) * (1 / scale)};
    const Quad quad = Quad::covering(place, premultiplied(getDisplayedColor(), getDisplayedOpacity()));
    renderer.drawQuads({&quad, 1}, m_texture, {}, getProgram());
}

}  // namespace engine
