/*
 * Draws a bar as one or two strips cut to length, each with a number. A change of value or margin
 * goes from `setValue` to the virtual `adjustChilds`, which decides where the front and back
 * strips end and passes that to `show`. From there the strips are cut, the labels filled and, once
 * their widths are known, placed.
 */
#include "Classes/ui/controls/MultiProgress.h"

#include "assets/ImageData.h"
#include "Classes/configs/FontNumType.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/StringUtil.h"
#include "engine/sprites/Sprite.h"

#include <algorithm>

namespace {

// The front covers the back, so of the back only the part beyond the front is seen; the labels lie
// above both.
enum Depth { kBack = 1, kFront = 2, kLabels = 5 };

constexpr float kFontSize = 16;
constexpr float kLabelGap = 3;

int wholePart(float value) {
    // Converting a float that does not fit an int is undefined, hence the clamp. The fraction is
    // cut off: 7.9 becomes 7.
    constexpr float kMost = 2e9f;  // what an int holds
    return static_cast<int>(std::clamp(value, -kMost, kMost));
}

}  // namespace

MultiProgress* MultiProgress::addToParent(engine::Node* parent, const ImageData& front, const ImageData& back,
                                          float max, bool labelValueVisible, bool clipAndFlip) {
    // Takes the parent's size as it is now and does not follow later changes, so the parent must
    // have its size first.
    auto* bar = engine::make<MultiProgress>(parent->getContentSize(), front, &back, max, labelValueVisible,
                                            clipAndFlip);
    parent->addChild(bar);
    return bar;
}

MultiProgress* MultiProgress::addToParent(engine::Node* parent, const ImageData& front, float max,
                                          bool labelValueVisible, bool clipAndFlip) {
    auto* bar = engine::make<MultiProgress>(parent->getContentSize(), front, nullptr, max, labelValueVisible,
                                            clipAndFlip);
    parent->addChild(bar);
    return bar;
}

bool MultiProgress::init(engine::Size size, const ImageData& front, const ImageData* back, float max,
                         bool labelValueVisible, bool clipAndFlip) {
    // Set before the strips are added, because `addStrip` scales them to this width.
    setContentSize(size);
    setCascadeOpacity(true);
    m_max = max;
    m_labelValueVisible = labelValueVisible;
    m_clipAndFlip = clipAndFlip;
    m_front = addStrip(front, kFront);
    // Without a picture `m_back` stays empty, and the code below tests for that before using it.
    if (back) m_back = addStrip(*back, kBack);
    adjustChilds();
    return true;
}

MultiProgress::Strip MultiProgress::addStrip(const ImageData& image, int z) {
    const Strip strip{ResourceDataHelper::createSpirte(image),
                      MyNumber::create(0, kFontSize, &FontNumType::blue0)};
    // Cutting beyond the picture's end would show its neighbours in the atlas.
    strip.sprite->setScaleX(
        std::max(1.0f, getContentSize().width / static_cast<float>(std::max(image.w, 1))));
    strip.sprite->setAnchorPoint({0, 0.5f});
    addChild(strip.sprite, z);
    strip.label->setAnchorPoint({0, 0.5f});
    addChild(strip.label, kLabels);
    return strip;
}

void MultiProgress::setValue(float cur, float margin) {
    if (cur == m_cur && margin == m_margin) return;
    m_cur = cur;
    m_margin = margin;
    adjustChilds();
}

void MultiProgress::adjustChilds() {
    // Here the value includes the margin: at 80 with a margin of 30 the front ends at 50 and the
    // back at 80. A subclass can override this to read the two differently.
    show(m_cur - m_margin, m_cur);
}

void MultiProgress::show(float front, float back) {
    setSpriteLen(m_front.sprite, lengthOf(front));
    // Visibility comes before the number, since `setLabelInt` skips hidden labels.
    m_front.label->setVisible(m_labelValueVisible);
    setLabelInt(m_front.label, wholePart(m_cur));
    if (m_back.sprite) {
        m_back.sprite->setVisible(m_margin != 0);
        setSpriteLen(m_back.sprite, lengthOf(back));
        m_back.label->setVisible(m_margin != 0 && m_labelMarginVisible);
        // The margin is shown with its sign turned: 30 reads as -30.
        setLabelInt(m_back.label, wholePart(-m_margin));
    }
    placeLabels();
}

float MultiProgress::lengthOf(float value) const {
    // Values outside the range give an empty or a full bar, and a maximum of 0 or less gives an
    // empty one instead of a division by zero.
    return m_max > 0 ? std::clamp(value / m_max, 0.0f, 1.0f) * getContentSize().width : 0;
}

void MultiProgress::setSpriteLen(engine::Sprite* sprite, float length) const {
    engine::Rect part = sprite->getTextureRect();
    // The length is in the bar's units and the cut in the picture's, so the scale is divided out:
    // at a scale of 2, a length of 50 cuts 25.
    part.size.width = length / sprite->getScaleX();
    sprite->setTextureRect(part);
    sprite->setFlipX(!m_reverse);
    // A reversed bar keeps its right end fixed: with a length of 50 in a width of 200 it starts at
    // 150.
    sprite->setPosition({m_reverse ? getContentSize().width - length : 0, getContentSize().height / 2});
}

void MultiProgress::setLabelInt(MyNumber* label, int number) const {
    // A hidden label keeps its old number, so one that is made visible needs `show` to run again.
    if (!label->isVisible()) return;  // a battle has a hundred bars without numbers
    if (m_labelFormat == kTime) {
        label->setString(StringUtil::toClock(number));
    } else {
        label->setNumber(number);
    }
}

void MultiProgress::placeLabels() {
    const float middle = getContentSize().height / 2;
    // Measured after the text is set, as the other label's place depends on it.
    const float valueWidth = m_front.label->getBoundingBox().size.width;
    if (!m_reverse) {
        m_front.label->setPosition({0, m_labelContentToPos ? 0 : middle});
        if (m_back.label) m_back.label->setPosition({valueWidth + kLabelGap, middle});
        return;
    }
    // Works from the right end inwards. In a width of 200, with a margin label of 30 and a value
    // label of 40, the margin goes to 167 and the value to 124, which leaves a gap of 3 between
    // them and 3 at the edge.
    float right = getContentSize().width;
    if (m_back.label && m_back.label->isVisible()) {
        right -= m_back.label->getBoundingBox().size.width;
        m_back.label->setPosition({right - kLabelGap, middle});
    }
    m_front.label->setPosition({right - valueWidth - 2 * kLabelGap, middle});
}
