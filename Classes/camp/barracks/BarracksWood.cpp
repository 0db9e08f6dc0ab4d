/*
 * Puts an animated dummy into the camp, blocks the ground it stands on, and lets two messages
 * switch it between being hit and standing. The constructor does all the setting up; afterwards
 * the owner has to call update() for the animation to move.
 */
#include "Classes/camp/barracks/BarracksWood.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/utils/MyProtocal.h"
#include "skeleton/Skeleton.h"

namespace {

constexpr engine::Size kUsualSize{100, 50};

}  // namespace

BarracksWood::BarracksWood(CampForeground* foreground) : AnimItem(spine_camp_barrackwood) {
    WidgetLayout* place = foreground->widget("attackwood");
    const engine::Point foot{place->getWidth() / 2, 0};
    setPosition(foot);
    if (getSkeleton()) place->addChild(getSkeleton());
    showStand();

    // If the animation yields no usable size, the usual one still gives a block that figures
    // cannot walk through.
    const engine::Size size = getSize().width > 0 && getSize().height > 0 ? getSize() : kUsualSize;
    // The block starts half a width left of the foot. With the widget at (200, 80) and 120 wide, a
    // dummy of 100 by 50 blocks from (210, 80).
    foreground->addBlock({place->getPosition() + foot - engine::Point{size.width / 2, 0}, size});
    foreground->listen(MyProtocal::kAttackWood, {this, &BarracksWood::showHurt});
    foreground->listen(MyProtocal::kStopAttackingWood, {this, &BarracksWood::showStand});
}

void BarracksWood::showHurt() {
    changePlayer(kHurt, false, true);
    // One blow plays once and then falls back to standing, without waiting for the stop message.
    setToNextState(kStand);
}
