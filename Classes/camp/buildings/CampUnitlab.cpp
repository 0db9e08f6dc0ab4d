/*
 * Shows the lab at work or at rest and opens its screen on a tap. `update` compares the running
 * animation with the state of the camp owner's upgrade, so in a friend's camp the friend's work
 * shows. `lab_open_lv` both greys the picture and guards `open`.
 */
#include "Classes/camp/buildings/CampUnitlab.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampUI.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/BasicData.h"
#include "Classes/ui/OpeningLevel.h"

namespace {

constexpr char kStand[] = "stand";
constexpr char kWorking[] = "working";
constexpr float kHighlightScale = 2.7f;

}  // namespace

bool CampUnitlab::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kUnitlab);
    setAnimItem(spine_camp_unitlab, kStand);
    setOpeningLevel(ParamsConfig::lab_open_lv);
    getHighlight()->setScale(kHighlightScale);
    return true;
}

void CampUnitlab::update(float seconds) {
    const bool works = getCampForeground()->getOwner().getArmyData().getUpgradeData().isUpgradeing();
    const char* state = works ? kWorking : kStand;
    // `play` starts from the beginning, so calling it each frame would hold the picture at its
    // start.
    if (getAnimItem()->getCurState() != state) play(state);
    CampBuilding::update(seconds);
}

void CampUnitlab::open() {
    if (checkOpeningLevel(ParamsConfig::lab_open_lv, "str_toast_unitlab_openlv")) getCampUI()->startUnitlab();
}
