/*
 * Shows the forge at work and opens its screen on a tap. Whenever an animation ends, `onOver`
 * picks the next one, so the picture never waits for anything but its own end.
 */
#include "Classes/camp/buildings/CampForge.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampUI.h"
#include "Classes/utils/MathUtils.h"

namespace {

constexpr char kStand[] = "stand1";
constexpr char kSmoke[] = "stand2";
constexpr float kSmokeChance = 0.2f;

}  // namespace

bool CampForge::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kForge);
    setAnimItem(spine_camp_forge, kStand, Origin::Middle);
    return true;
}

void CampForge::onOver(const std::string& /*state*/) {
    // Each pick is independent of the last, so smoke may follow smoke.
    play(byChance(kSmokeChance) ? kSmoke : kStand);
}

void CampForge::open() {
    getCampUI()->startForge();
}
