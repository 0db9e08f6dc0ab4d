/*
 * Shows the tower and leads a tap to the mystery scene. The same `openLevel` greys the picture and
 * guards `open`, which changes the scene only when the level check passes.
 */
#include "Classes/camp/buildings/CampTestTower.h"

#include "assets/catalogue.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/ui/OpeningLevel.h"
#include "Classes/utils/SceneManager.h"

bool CampTestTower::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kTestTower);
    setAnimItem(spine_camp_testtower, "stand", Origin::Middle);
    setOpeningLevel(MysteryLandConfig::_instance.openLevel);
    // Adds to the look of a touch only; the tap itself ends in `open`.
    setSwells();
    return true;
}

void CampTestTower::open() {
    if (checkOpeningLevel(MysteryLandConfig::_instance.openLevel, "str_toast_mystery_openlv"))
        SceneManager::sharedManager().runScene(SceneManager::kMystery, SceneManager::kCommon);
}
