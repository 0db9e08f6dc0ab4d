/*
 * Shows a text through an engine label that is a child of the node and is built anew by `layOut`.
 * `init` first settles which font is used, as `makeLabel`, `setStringByKey` and `setColor` all
 * depend on that choice. Text, sizes and limits are kept in the node, so a new label can be made
 * from them at any time. A pointer from `getLabel` is therefore out of date after a new text or
 * limit.
 */
#include "Classes/ui/controls/MyLabel.h"

#include "Classes/data/DataManager.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/text/BitmapLabel.h"
#include "engine/text/Label.h"

#include <algorithm>

namespace {

// The size at which the bitmap font is shown unscaled; size 45 gives the node a scale of 1.5.
constexpr float kBitmapFontSize = 30;
constexpr float kSmallestFontSize = 12;

const std::string& language() {
    return DataManager::SharedManager().getClientLan();
}

}  // namespace

MyLabel* MyLabel::create(const std::string& text, float fontSize, bool bitmapFont, float width,
                         engine::TextAlign align) {
    return engine::make<MyLabel>(text, fontSize, bitmapFont, width, align);
}

MyLabel* MyLabel::createByKey(const std::string& key, float fontSize, bool bitmapFont, float width,
                              engine::TextAlign align) {
    auto* label = new MyLabel;
    label->autorelease();
    label->initByKey(key, fontSize, bitmapFont, width, align);
    return label;
}

bool MyLabel::init(const std::string& text, float fontSize, bool bitmapFont, float width,
                   engine::TextAlign align) {
    m_isBitmap = bitmapFont && hasBitmapFont();
    const float scale = m_isBitmap ? fontSize / kBitmapFontSize : 1;
    setScale(scale);
    // The size less one reaches only the Arial label; the bitmap label gets its size from the
    // node's scale.
    setUp(text, fontSize - 1, width * scale, align);
    return true;
}

bool MyLabel::hasBitmapFont() {
    return language() == "cn" || language() == "tw";
}

void MyLabel::setUp(const std::string& text, float fontSize, float width, engine::TextAlign align) {
    m_text = text;
    m_fontSize = fontSize;
    // `kNoWrap` is negative and becomes 0 here.
    m_wrapWidth = std::max(width, 0.0f);
    m_align = align;
    setAnchorPoint({0.5f, 0.5f});
    setCascadeOpacity(true);
    layOut();
}

bool MyLabel::initByKey(const std::string& key, float fontSize, bool bitmapFont, float width,
                        engine::TextAlign align) {
    // Must come first: `setStringByKey` picks the language by `m_isBitmap`, and an empty
    // translation returns early from `setString`, leaving this label in place.
    init("", fontSize, bitmapFont, width, align);
    setStringByKey(key);
    return true;
}

void MyLabel::setString(const std::string& text) {
    if (text == m_text) return;
    m_text = text;
    layOut();
}

void MyLabel::setStringByKey(const std::string& key) {
    // The Traditional font draws the Simplified characters in their Traditional shape.
    setString(m_isBitmap ? CCLocalizedString::Instance()->getLocalString("cn", key) : LOC_STR(key));
}

void MyLabel::setColor(engine::Color3B color) {
    // Kept in the node too, because `makeLabel` colours each new Arial label from there.
    Node::setColor(color);
    if (!m_isBitmap) m_label->setColor(color);
}

void MyLabel::setMaxWidth(float width) {
    m_maxWidth = width;
    layOut();
}

void MyLabel::setMaxHeight(float height) {
    m_maxHeight = height;
    layOut();
}

engine::Size MyLabel::getRealSize() const {
    return {getContentSize().width * getScaleX(), getContentSize().height * getScaleY()};
}

engine::Node* MyLabel::makeLabel(float fontSize) const {
    if (m_isBitmap) {
        return engine::make<engine::BitmapLabel>(m_text, "fonts/font_" + language() + "_hd.fnt", m_wrapWidth,
                                                 m_align);
    }
    auto* label = engine::make<engine::Label>(m_text, "Arial", fontSize, m_wrapWidth, 0.0f, m_align);
    label->setColor(getColor());
    return label;
}

void MyLabel::layOut() {
    removeChild(m_label);
    float fontSize = m_fontSize;
    m_label = makeLabel(fontSize);
    const auto isTooHigh = [this] {
        return m_maxHeight > 0 && m_label->getContentSize().height > m_maxHeight;
    };
    // From size 20 it tries 19, 18 and so on; 12 is the last size set, and a text that starts at
    // 12 or less is not set smaller.
    while (!m_isBitmap && isTooHigh() && --fontSize >= kSmallestFontSize)
        m_label = makeLabel(fontSize);

    const float width = m_label->getContentSize().width * (m_isBitmap ? getScaleX() : 1);
    // The limit is for the width as seen: a bitmap label 300 wide in a node scaled by 0.5 counts
    // as 150, so a limit of 100 scales it by 100 / 150.
    if (m_maxWidth > 0 && width > m_maxWidth) m_label->setScale(m_maxWidth / width);
    // Still too high at the smallest letters. The smaller of the two scales keeps both limits.
    if (!m_isBitmap && isTooHigh())
        m_label->setScale(std::min(m_label->getScale(), m_maxHeight / m_label->getContentSize().height));
    setContentSize(m_label->getContentSize() * m_label->getScale());
    m_label->setPosition(pointInSize(getContentSize(), 0.5f, 0.5f));
    m_label->setProgram(getProgram());
    addChild(m_label);
}
