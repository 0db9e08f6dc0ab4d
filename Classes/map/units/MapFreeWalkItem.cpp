/*
 * Moves a soldier about an area by switching at random between the states he was given. `addState`
 * fills the list and restarts him with the first; `updateState` runs the current state until its
 * time is up or its target is reached, and then draws the next.
 */
#include "Classes/map/units/MapFreeWalkItem.h"

#include "Classes/utils/MathUtils.h"
#include "Classes/utils/ViewUtil.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

namespace {

constexpr float kStride = 0.5f;  // units a frame
constexpr int kFigureZ = 2;

}  // namespace

MapFreeWalkItem::MapFreeWalkItem(engine::Node& host, ClassType& type, const engine::Rect& area)
    : m_area(area) {
    m_figure.showUnit(host, SkeletonFactory::sharedManager()->createSkeletonByType(&type, false, nullptr),
                      type, pointInRect(area, 0.5f, 0.5f), kFigureZ);
    m_figure.face(false);
}

bool MapFreeWalkItem::addState(const std::string& animation, float seconds, bool walks) {
    // Playing the animation is the test for whether it exists; `toState` below brings back the
    // first state's.
    const bool isKnown = m_figure.play(animation, MapFigure::kLoop);
    if (isKnown) m_states.push_back({animation, seconds, walks});
    if (!m_states.empty()) toState(0);
    return isKnown;
}

void MapFreeWalkItem::updateState(float seconds) {
    if (m_states.empty()) return;
    m_elapsed += seconds;
    const State& state = m_states[m_current];
    bool isOver = m_elapsed >= state.seconds;
    if (state.walks) {
        const engine::Point way = m_target - m_figure->getPosition();
        // On a walk arrival decides, not the time. Nearer than one stride he is put on the target
        // itself, as a full step would carry him past it.
        isOver = way.length() < kStride;
        m_figure->setPosition(isOver ? m_target : m_figure->getPosition() + way.normalized() * kStride);
    }
    if (isOver) {
        toNextState();
    } else {
        m_figure.advance(seconds);
    }
}

void MapFreeWalkItem::toNextState() {
    // The fraction is dropped: with 2 states, 1.4 gives index 1. The same state may come up again.
    toState(static_cast<std::size_t>(randomFloat(0, static_cast<float>(m_states.size()))));
}

void MapFreeWalkItem::toState(std::size_t index) {
    m_current = index;
    m_elapsed = 0;
    const State& state = m_states[index];
    // A pose on the spot plays once and then holds until its seconds have passed.
    m_figure.play(state.animation, state.walks ? MapFigure::kLoop : MapFigure::kOnce);
    if (!state.walks) return;
    m_target = {randomFloat(m_area.minX() + 1, m_area.maxX()), randomFloat(m_area.minY() + 1, m_area.maxY())};
    updateOrientation(m_target.x);
}

void MapFreeWalkItem::updateOrientation(float towardsX) {
    m_figure.face(towardsX < m_figure->getPositionX());
}
