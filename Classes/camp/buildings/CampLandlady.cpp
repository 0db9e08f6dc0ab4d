/*
 * Shows the landlady, who stands or waves, and opens the gift exchange on a tap. `onOver` chooses
 * anew at each end of an animation, waving about one time in four.
 */
#include "Classes/camp/buildings/CampLandlady.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampUI.h"
#include "Classes/utils/MathUtils.h"

namespace {

constexpr char kStand[] = "stand1";
constexpr char kWave[] = "stand2";
constexpr float kWaveChance = 0.25f;
constexpr float kScale = 0.7f;

}  // namespace

bool CampLandlady::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kNone);
    setAnimItem(spine_camp_landlady_small, kStand);
    // Scales the picture, so it follows `setAnimItem`, which makes it.
    setScale(kScale);
    getHighlight()->setPositionY(0);
    return true;
}

void CampLandlady::onOver(const std::string& /*state*/) {
    play(byChance(kWaveChance) ? kWave : kStand);
}

void CampLandlady::open() {
    getCampUI()->startGiftExchange();
}
