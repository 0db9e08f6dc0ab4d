/*
 * Lets the player pick a union logo from a horizontal strip. `UnionLogoChoice::create` fills the
 * strip with every logo number and passes each tap to the page's `setLogo`.
 */
#include "Classes/camp/ui/union/UnionLogoChoice.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/UnionCreateLayer.h"
#include "Classes/camp/ui/union/UnionSign.h"
#include "Classes/ui/WidgetJsonStorage.h"

#include <numeric>

bool UnionLogo::init() {
    MyWidgetLayer::init(kLayout);
    m_sign = put(kLayout, engine::make<UnionSign>(0, image_equip_quality_general));
    m_mark = put(kLayout, UIHelper::createSprite(image_ui_sel_yellow_big));
    m_mark->setVisible(false);
    return true;
}

void UnionLogo::setData(int logo) {
    m_sign->setLogo(logo);
}

UnionLogoChoice* UnionLogoChoice::create(float width, UnionCreateLayer* page) {
    const float height = WidgetJsonStorage::shareLayoutStorage()->getWidgetSize(UnionLogo::kLayout).height;
    auto* strip = engine::make<UnionLogoChoice>(
        engine::Size{width, height},
        ListShape{.layout = UnionLogo::kLayout, .pitch = 1.1f, .horizontal = true, .reused = true});
    // Holds 0 up to `kLogos` - 1, so with four logos 0, 1, 2, 3. A row's index is thus also its
    // logo number.
    std::vector<int> logos(UnionSign::kLogos);
    std::iota(logos.begin(), logos.end(), 0);
    strip->setData(std::move(logos));
    strip->setSelectedIndex(0);
    // Set before the tap handler, since `choose` uses the page without a test. The page must live
    // as long as the strip.
    strip->m_page = page;
    strip->setOnTap({strip, &UnionLogoChoice::choose});
    return strip;
}

void UnionLogoChoice::choose(const int& logo) {
    m_page->setLogo(logo);
}
