/*
 * Shows a text on a stretched back, with a second back for the switched-off look. Setting up runs
 * in a fixed order: the backs first, since they limit the width of the text, then the label, then
 * the layout, which needs both. A new text runs the layout again. Both ways of switching the
 * button off end in one routine that picks the back to show.
 */
#include "Classes/ui/controls/RectTextButton.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"

namespace {

constexpr float kFontSize = 24;
constexpr float kTextMargin = 12;
constexpr float kTipInset = 10;
const engine::Rect kCapInsets(88, 28, 1, 1);

}  // namespace

RectTextButton* RectTextButton::create(const std::string& key, ButtonType type, const ImageData* normal,
                                       const ImageData* disabled) {
    return engine::make<RectTextButton>(key, type, normal, disabled);
}

bool RectTextButton::init(const std::string& key, ButtonType type, const ImageData* normal,
                          const ImageData* disabled) {
    // The layout and the label limit rely on a back for every type but `kTextOnly`, so own images
    // without a normal one are refused before anything is built.
    if (type == kOwnImages && !normal) return false;
    m_type = type;
    addBacks(normal, disabled);
    m_label = MyLabel::createByKey(key, kFontSize);
    if (type == kSmall || type == kLarge) {
        // The text keeps a margin of 12 on both sides, so a back 150 wide leaves it 126.
        m_label->setMaxWidth(m_back->getContentSize().width - 2 * kTextMargin);
        m_freeTip = UIHelper::createSprite(image_free_tip);
        // Anchored at its own upper right corner, the mark grows inwards from a point 10 units
        // inside the corner of the button.
        m_freeTip->setAnchorPoint({1, 1});
        m_freeTip->setVisible(false);
        addChild(m_freeTip);
    }
    addChild(m_label);
    layOut();
    showBack();
    return true;
}

void RectTextButton::addBacks(const ImageData* normal, const ImageData* disabled) {
    if (m_type == kLarge) {
        m_back = UIHelper::createNineSlice(image_text_btn, kCapInsets);
        m_disabledBack = UIHelper::createNineSlice(image_text_btn_disable, kCapInsets);
    } else if (m_type == kSmall) {
        // The small back takes its width from the small picture but its height from the large one,
        // so that both kinds are equally high.
        const engine::Size size{static_cast<float>(image_text_btn_small.w),
                                static_cast<float>(image_text_btn.h)};
        m_back = UIHelper::createNineSlice(image_text_btn_small, kCapInsets, size);
        m_disabledBack = UIHelper::createNineSlice(image_text_btn_small_disable, kCapInsets);
    } else if (m_type == kOwnImages) {
        m_back = UIHelper::createNineSlice(*normal);
        if (disabled) m_disabledBack = UIHelper::createNineSlice(*disabled);
    }
    for (Node* back : {m_disabledBack, m_back}) {
        if (!back) continue;
        back->setAnchorPoint({0, 0});
        addChild(back);
    }
}

void RectTextButton::layOut() {
    const engine::Size text = m_label->getContentSize();
    // Both backs get the same new width and keep their own heights: a text of 200 on a back of 180
    // makes it 240. They are never narrowed again, so a shorter text set later stays on the 240.
    if (m_type == kOwnImages && text.width >= m_back->getContentSize().width) {
        for (Node* back : {m_disabledBack, m_back}) {
            if (back) back->setContentSize({text.width * 1.2f, back->getContentSize().height});
        }
    }
    const engine::Size size = m_back ? m_back->getContentSize() : text;
    setContentSize(size);
    UIHelper::setNodeToCenter(this, m_label);
    if (m_freeTip) m_freeTip->setPosition({size.width - kTipInset, size.height - kTipInset});
}

void RectTextButton::showBack() {
    // Without a second back the normal one stays in view even when the button is off. Where there
    // is a second one, `addBacks` has made the first too, so `m_back` needs no check.
    if (!m_disabledBack) return;
    const bool isOn = isEnabled() && !m_isSwitchedOff;
    m_back->setVisible(isOn);
    m_disabledBack->setVisible(!isOn);
}

void RectTextButton::setTextByKey(const std::string& key) {
    m_label->setStringByKey(key);
    layOut();
}

void RectTextButton::setTextColor(engine::Color3B color) {
    m_label->setColor(color);
}

void RectTextButton::showFreeTip(bool shown) {
    if (m_freeTip) m_freeTip->setVisible(shown);
}

void RectTextButton::setTouchEnabled(bool enabled) {
    CCScaleButton::setTouchEnabled(enabled);
    // The wish is noted here for `showBack`, which shows the normal back only if the button is
    // enabled and not switched off this way.
    m_isSwitchedOff = !enabled;
    showBack();
}

void RectTextButton::setEnabled(bool enabled) {
    CCScaleButton::setEnabled(enabled);
    showBack();
}
