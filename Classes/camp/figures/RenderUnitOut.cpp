/*
 * Walks a figure along its path and lets it stop before obstacles. `init` only makes the figure;
 * `appear` gives it a path and a place in the scene, and until then `update` does nothing. Each
 * update takes the step first, then asks `UnitOutManager` about the ground and takes the step back
 * if it is blocked. What follows the end of the path depends on the `UnitOutType`.
 */
#include "Classes/camp/figures/RenderUnitOut.h"

#include "Classes/camp/CampForeground.h"
#include "Classes/camp/figures/UnitOutManager.h"
#include "Classes/utils/MathUtils.h"
#include "skeleton/Skeleton.h"

using engine::Point;

namespace {

constexpr engine::Size kUsualSize{100, 80};
constexpr float kCoverShare = 0.4f;  // of its height
constexpr float kShortestStand = 2;
constexpr float kLongestStand = 5;

}  // namespace

bool RenderUnitOut::init(CampForeground* foreground, ClassType* type) {
    m_foreground = foreground;
    return RenderCampUnit::init(type);
}

void RenderUnitOut::appear(UnitOutType type, std::vector<Point> path) {
    m_type = type;
    m_path = std::move(path);
    // A stand of random length, 2 to 5 seconds, keeps the figures from moving in step.
    setStandDuration(randomFloat(kShortestStand, kLongestStand));
    // The path's first point is used up here, which is why `m_pathIndex` begins at 1.
    setPosition(m_path.front());
    getUnit()->updateZOrder();
    m_foreground->getRootWidget()->addChild(getUnit()->getSkeleton());

    if (getKeepStandState()) {
        showStand();
    } else if (type == kPathWalker) {
        showPatrol();
    } else if (type == kAttacker) {
        showAttack();
    } else {
        standOrPatrol();
    }
}

engine::Size RenderUnitOut::getSize() const {
    const engine::Size size = getUnit()->getSize();
    // A skeleton without a width or a height counts as 100 by 80, so that it still takes up
    // ground.
    return size.width != 0 && size.height != 0 ? size : kUsualSize;
}

engine::Size RenderUnitOut::getCoverSize() const {
    const engine::Size size = getSize();
    return {size.width, size.height * kCoverShare};
}

engine::Rect RenderUnitOut::getCoverAt(Point feet) const {
    const engine::Size size = getCoverSize();
    // The feet are the middle of the lower edge: at (200, 50) the usual size covers 100 by 32,
    // from (150, 50).
    return {{feet.x - size.width / 2, feet.y}, size};
}

void RenderUnitOut::update(float seconds) {
    if (!getIsInited()) return;
    const Point before = getPosition();
    RenderCampUnit::update(seconds);
    // If the step has ended the walk, the figure is in another state by now and keeps its new
    // place.
    if (!isIn(CampUnit::kWalk) || !isStepBlocked(before, getPosition())) return;
    setPosition(before);
    // `m_pathIndex` has not moved, so after the stand he heads for the same point of the path
    // again.
    showStand();
}

bool RenderUnitOut::isStepBlocked(Point from, Point to) const {
    // Who stands in something already, as two recruits in the door, must be able to walk out of it.
    const UnitOutManager& ground = *m_foreground->getUnitOutManager();
    return ground.checkCollision(getCoverAt(to), this) && !ground.checkCollision(getCoverAt(from), this);
}

void RenderUnitOut::standOrPatrol() {
    byChance(0.5f) ? showStand() : showPatrol();
}

void RenderUnitOut::toNextState() {
    // With three points the index goes from 1 to 2 to 3 and stays there, which marks the path as
    // ended.
    if (m_pathIndex < m_path.size()) ++m_pathIndex;
    m_type == kFreeWalker ? standOrPatrol() : showPatrol();
}

void RenderUnitOut::toNextPatrol() {
    UnitOutManager& ground = *m_foreground->getUnitOutManager();
    if (m_pathIndex < m_path.size()) return walkTo(m_path[m_pathIndex]);
    if (m_type == kPathWalker) {
        setVisible(false);
        return ground.removeUnitOut(this);
    }
    const Point target = ground.getRandomPosition();
    // The first step is tried before the walk begins, so that he does not set out only to be
    // stopped at once.
    if (!isStepBlocked(getPosition(), getPosition() + (target - getPosition()).normalized() * kStep)) {
        walkTo(target);
    } else if (!isIn(CampUnit::kStand)) {
        // Unlike `showStand`, this leaves the standing time as it is, so a rested figure may try
        // again as soon as this animation ends.
        play(CampUnit::kStand);
    }
}

void RenderUnitOut::onOver(const std::string& state) {
    RenderCampUnit::onOver(state);
    if (state == CampUnit::kStand && isRested()) standOrPatrol();
}

void RenderUnitOut::showClick() {
    const std::string before = getUnit()->getCurState();
    RenderCampUnit::showClick();
    // Those with a task go back to it after the click. If he was already in a click, the next
    // state stays "stand", as returning to the click would play it over again.
    if (m_type != kFreeWalker && before != CampUnit::kClick) getUnit()->setToNextState(before);
}
