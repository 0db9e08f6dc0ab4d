/*
 * Sets up an animated camp building, with the base init first because setAnimItem uses the widget
 * it stores.
 */
#include "Classes/camp/buildings/CampBarbeacue.h"

#include "assets/catalogue.h"

bool CampBarbeacue::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kBarbecue);
    setAnimItem(spine_camp_barbecue, AnimItem::kDefaultAni);
    return true;
}
