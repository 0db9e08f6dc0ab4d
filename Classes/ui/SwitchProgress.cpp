#include "Classes/ui/SwitchProgress.h"

#include "assets/catalogue.h"
#include "Classes/utils/CCLocalizedString.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/text/Label.h"

#include <algorithm>

SwitchProgress* SwitchProgress::create(int maxWidth) {
    return create(maxWidth, 20, image_ss_loadingbar);
}

SwitchProgress* SwitchProgress::create(int maxWidth, int tipFontSize, const ImageData& bar) {
    return engine::make<SwitchProgress>(maxWidth, tipFontSize, bar);
}

bool SwitchProgress::init(int maxWidth, int tipFontSize, const ImageData& bar) {
    // The picture may be gone by now: then only the tip shows.
    const engine::Point middle(static_cast<float>(bar.w / 2), static_cast<float>(bar.h / 2));
    NineSlice::init(engine::SpriteFrameCache::shared().get(bar.name), {middle, {1, 1}});
    m_maxWidth = static_cast<float>(maxWidth);
    m_tip = engine::make<engine::Label>("", "Arial", static_cast<float>(tipFontSize));
    m_tip->setAnchorPoint({0, 0});
    addChild(m_tip);
    return true;
}

void SwitchProgress::setValue(float fraction) {
    const float width = std::max(fraction * m_maxWidth, getImageSize().width);
    setContentSize({width, getContentSize().height});
}

void SwitchProgress::setTip(const std::string& key) {
    m_tip->setString(LOC_STR(key));
    m_tip->setPosition({(m_maxWidth - m_tip->getContentSize().width) / 2,
                        (getContentSize().height - m_tip->getContentSize().height) / 2});
}
