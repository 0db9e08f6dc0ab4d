/*
 * Sets up the gate's picture and leads a tap to the scene for the camp's layout. One parameter,
 * `pvp_start_lv`, both greys the picture and guards `open`; change the two uses together.
 */
#include "Classes/camp/buildings/CampGate.h"

#include "assets/catalogue.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/ui/OpeningLevel.h"
#include "Classes/utils/SceneManager.h"

namespace {

constexpr float kHighlightScale = 2.7f;  // its widget holds the fences too

}  // namespace

bool CampGate::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kGate);
    setAnimItem(spine_camp_gate, "stand");
    setOpeningLevel(ParamsConfig::pvp_start_lv);
    // The highlight is used without a check, so the base `init` has to run before this.
    getHighlight()->setScale(kHighlightScale);
    return true;
}

void CampGate::open() {
    if (checkOpeningLevel(ParamsConfig::pvp_start_lv, "str_toast_wall_openlv"))
        SceneManager::sharedManager().runScene(SceneManager::kSetLayout, SceneManager::kCommon);
}
