/*
 * Shows whether the union has open requests for help and opens its screen on a tap. `refresh`
 * works out `m_hasHelp`, and `onOver` reads it, so a change shows only when the running animation
 * ends.
 */
#include "Classes/camp/buildings/CampUnion.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampUI.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/AlliaManager.h"

namespace {

constexpr char kStand[] = "stand";
constexpr char kNotice[] = "notice";

}  // namespace

bool CampUnion::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kUnion);
    setAnimItem(spine_camp_union, kStand);
    setOpeningLevel(ParamsConfig::alia_start_lv);
    return true;
}

void CampUnion::refresh() {
    CampBuilding::refresh();
    // A friend's hall skips this, so its flag stays false and it just stands.
    if (!getFriend()) updateHelp();
}

void CampUnion::updateHelp() {
    AlliaHelpsData& helps = AlliaManager::SharedManager().getAlliaData().getHelpsData();
    // Expired requests go first, or they would still count as help wanted.
    helps.clearExpire();
    m_hasHelp = !helps.getItems().empty();
}

void CampUnion::onOver(const std::string& /*state*/) {
    play(m_hasHelp ? kNotice : kStand);
}

void CampUnion::open() {
    getCampUI()->startUnion();
}
