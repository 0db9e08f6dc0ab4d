/*
 * Plays the finger's animation once at a given point and hides the node when it is over. `show`
 * starts it again from any state.
 */
#include "Classes/map/minimap/MiniFinger.h"

#include "assets/catalogue.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr engine::Point kOffset{50, -10};
constexpr float kSpeed = 2;

}  // namespace

bool MiniFinger::init() {
    m_finger.show(*this, spine_map_mini_finger);
    setVisible(false);
    return true;
}

void MiniFinger::show(engine::Point point) {
    m_finger.play(SkeletonFactory::kActionAni, MapFigure::kOnce);
    setPosition(point + kOffset);
    setVisible(true);
}

void MiniFinger::update(float seconds) {
    // `advance` tells whether the animation still runs, at double speed.
    if (isVisible()) setVisible(m_finger.advance(kSpeed * seconds));
}
