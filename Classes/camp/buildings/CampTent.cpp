/*
 * Shows the tent, opens its screen on a tap, and now and then tolls its bell. `update` counts the
 * time spent standing and rolls for a toll; `onOver` brings the picture back to standing, which
 * lets the count go on.
 */
#include "Classes/camp/buildings/CampTent.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampUI.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/SoundManager.h"

namespace {

constexpr char kStand[] = "stand1";
constexpr char kToll[] = "stand2";
constexpr float kLeastSilence = 5;
constexpr float kTollChance = 0.2f;

}  // namespace

bool CampTent::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kTownCenter);
    setAnimItem(spine_camp_tent, kStand);
    return true;
}

void CampTent::update(float seconds) {
    if (getAnimItem()->getCurState() == kStand) m_standTime += seconds;
    if (m_standTime > kLeastSilence) {
        // Reset whether or not the bell tolls, so each roll needs more than five new seconds of
        // standing. At one chance in five, that is about 25 seconds between tolls.
        m_standTime = 0;
        if (byChance(kTollChance)) {
            play(kToll);
            SoundManager::sharedManager()->playSoundEffect(sound_bell);
        }
    }
    CampBuilding::update(seconds);
}

void CampTent::onOver(const std::string& /*state*/) {
    play(kStand);
}

void CampTent::open() {
    getCampUI()->startTent();
}
