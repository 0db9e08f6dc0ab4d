/*
 * Gives the shop a still picture and opens the store on a tap. `shop_open_lv` serves both the grey
 * picture and the check in `open`, so the two have to stay the same.
 */
#include "Classes/camp/buildings/CampShop.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampUI.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/ui/OpeningLevel.h"

namespace {

constexpr float kHighlightScale = 2.3f;

}  // namespace

bool CampShop::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kShop);
    setStaticItem(image_camp_shop);
    setOpeningLevel(ParamsConfig::shop_open_lv);
    getHighlight()->setScale(kHighlightScale);
    return true;
}

void CampShop::open() {
    if (checkOpeningLevel(ParamsConfig::shop_open_lv, "str_toast_shop_openlv")) getCampUI()->startStore();
}
