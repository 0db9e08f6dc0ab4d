/*
 * Draws a number with a bitmap label and scales the whole node to its font size, or further down
 * to keep within a greatest width. Each new text or limit goes through `fit`.
 */
#include "Classes/ui/controls/MyNumber.h"

#include "Classes/utils/ViewUtil.h"

namespace {

constexpr float kFontSize = 26;

}  // namespace

MyNumber* MyNumber::create(const std::string& text, float fontSize, const FontNumType* font) {
    return engine::make<MyNumber>(text, fontSize, font);
}

MyNumber* MyNumber::create(int number, float fontSize, const FontNumType* font) {
    return create(std::to_string(number), fontSize, font);
}

bool MyNumber::init(const std::string& text, float fontSize, const FontNumType* font) {
    m_label = engine::make<engine::BitmapLabel>("", "fonts/num_" + font->name + "_hd.fnt");
    addChild(m_label);
    m_fontScale = fontSize / kFontSize;
    setScale(m_fontScale);
    setAnchorPoint({0.5f, 0.5f});
    setCascadeOpacity(true);
    // Comes last, as it needs the label and `fit` needs `m_fontScale`.
    setString(text);
    return true;
}

void MyNumber::setString(const std::string& text) {
    m_label->setString(text);
    setContentSize(m_label->getContentSize());
    m_label->setPosition(pointInSize(m_label->getContentSize(), 0.5f, 0.5f));
    fit();
}

void MyNumber::setMaxWidth(float width) {
    m_maxWidth = width;
    fit();
}

void MyNumber::fit() {
    if (m_maxWidth <= 0) return;
    const float width = m_label->getContentSize().width;
    // Measured on the unscaled label, so earlier fits do not add up: 200 wide at 0.5 with a limit
    // of 80 gives 0.4.
    setScale(width * m_fontScale > m_maxWidth ? m_maxWidth / width : m_fontScale);
}
