/*
 * Shows one text picked at random from a localized list.
 */
#include "Classes/worldmap/MapTipsLayer.h"

#include "assets/catalogue.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MathUtils.h"

bool MapTipsLayer::init() {
    setRootLayout("maptips");
    UIHelper::setBackground(getRootWidget(), image_login_text_bg, {68, 14, 1, 1});
    const std::vector<std::string> tips = LOC_STR_ARRAY("array_maptips");
    // For an empty list, `size() - 1` would wrap round to a huge number, so the layer stays
    // without text.
    if (tips.empty()) return true;
    // The last of several is never drawn.
    addText("tip", tips[static_cast<std::size_t>(randomIndex(tips.size() - 1))], 20, Align::Center);
    return true;
}
