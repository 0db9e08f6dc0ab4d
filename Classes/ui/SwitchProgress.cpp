/*
 * Stretches a nine-slice picture to a share of a maximum width. The shorter create() calls fill in
 * a default picture and a font size of 20. setValue() changes the current width, while setTip()
 * places the text by the maximum, so the text does not wander as the bar grows.
 */
#include "Classes/ui/SwitchProgress.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"

#include <algorithm>

SwitchProgress* SwitchProgress::create(int maxWidth) {
    return create(maxWidth, image_ss_loadingbar);
}

SwitchProgress* SwitchProgress::create(int maxWidth, const ImageData& bar) {
    return create(maxWidth, 20, bar);
}

SwitchProgress* SwitchProgress::create(int maxWidth, int tipFontSize, const ImageData& bar) {
    return engine::make<SwitchProgress>(maxWidth, tipFontSize, bar);
}

bool SwitchProgress::init(int maxWidth, int tipFontSize, const ImageData& bar) {
    const engine::Point middle(static_cast<float>(bar.w / 2), static_cast<float>(bar.h / 2));
    NineSlice::init(UIHelper::getFrame(bar), {middle, {1, 1}});
    m_maxWidth = static_cast<float>(maxWidth);
    m_tip = MyLabel::create("", static_cast<float>(tipFontSize));
    addChild(m_tip);
    return true;
}

void SwitchProgress::setValue(float fraction) {
    // With a maximum of 200 and a picture 30 wide, 0.5 gives 100, 0.1 gives 30 instead of 20, and
    // 1.4 stays at 200.
    const float width = std::max(getImageSize().width, std::min(fraction, 1.0f) * m_maxWidth);
    setContentSize({width, getContentSize().height});
}

void SwitchProgress::setTip(const std::string& text) {
    m_tip->setString(text.starts_with("str_") ? LOC_STR(text) : text);
    m_tip->setPosition({m_maxWidth / 2, getContentSize().height / 2});
}
