/*
 * Sets up a guard on the barracks who keeps watch between two markers, starting at the right one.
 */
#include "Classes/camp/figures/RenderWallGuardMan.h"

#include "Classes/camp/CampForeground.h"
#include "Classes/configs/ClassType.h"
#include "skeleton/Skeleton.h"

namespace {

engine::Point footOf(const WidgetLayout& marker) {
    // The middle of the marker's lower edge: at (40, 10) with a width of 60 it is (70, 10).
    return marker.getPosition() + engine::Point{marker.getWidth() / 2, 0};
}

}  // namespace

bool RenderWallGuardMan::init(CampForeground* foreground, WidgetLayout* barracks) {
    const WidgetLayout* left = foreground->findWidget("guardman_left");
    const WidgetLayout* right = foreground->findWidget("guardman_right");
    // Both markers are looked up before the figure is made, so without them nothing is created.
    if (!left || !right || !RenderCampUnit::init(&ClassType::pikeman_none)) return false;
    m_start = footOf(*right);
    m_end = footOf(*left);
    // He keeps the depth of the left marker within the barracks, given below, wherever he walks.
    getUnit()->setUpdateZOrderEnabled(false);
    getUnit()->updateOrientation(true);
    barracks->addChild(getUnit()->getSkeleton(), left->getZOrder());
    setPosition(m_start);
    showStand();
    return true;
}

void RenderWallGuardMan::updateStandState() {
    // Unlike the base class, he goes straight on patrol and does not play "cool" first.
    if (isRested()) showPatrol();
}
