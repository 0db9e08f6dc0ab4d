/*
 * Turns two points on the map into a queue of steps, each one tile width long, and moves a
 * position along it. findPath asks the map's searcher for the tiles, makes steps of them and
 * adjusts the two ends. goForword then uses the steps up from the front.
 */
#include "Classes/map/WalkControler.h"

#include "Classes/map/MapGeo.h"

namespace {

constexpr float kNearlyThere = 0.001f;

// The y axis points up, as in directionOf.
engine::Point toVector(WalkStep::Direction direction) {
    switch (direction) {
        case WalkStep::kUp:
            return {0, 1};
        case WalkStep::kDown:
            return {0, -1};
        case WalkStep::kLeft:
            return {-1, 0};
        case WalkStep::kRight:
            return {1, 0};
        case WalkStep::kNone:
            break;
    }
    return {};
}

}  // namespace

float WalkControler::getStepLength() const {
    return m_geo->getTileSize().width;
}

float WalkControler::getStepRest() const {
    return m_steps.empty() ? 0 : getStepLength() - m_steps.front().done;
}

void WalkControler::clear() {
    m_steps.clear();
    m_walked = m_total = 0;
}

void WalkControler::findPath(engine::Point from, engine::Point to) {
    const IntPoint start = m_geo->points2map(from);
    const IntPoint goal = m_geo->points2map(to);
    // This comes before clear, so that a goal nobody can stand on leaves the current walk as it
    // is.
    if (!m_geo->getPathFlag(goal.x, goal.y)) return;
    clear();
    if (start != goal) {
        posListToSteps(start, m_geo->getTileSearcher().findPath(start, goal));
        if (m_steps.empty()) return;
    }
    // Within one tile there are no steps yet; this may still add a short one up or down.
    adjustWalkStep(from, to);
    m_total = static_cast<float>(m_steps.size()) * getStepLength();
}

void WalkControler::posListToSteps(IntPoint start, const std::vector<IntPoint>& path) {
    for (const IntPoint next : path) {
        m_steps.push_back({directionOf(start, next)});
        start = next;
    }
}

WalkStep::Direction WalkControler::directionOf(IntPoint from, IntPoint to) {
    // A difference in y decides first, so the two tiles must differ along one axis; equal tiles
    // would give kLeft.
    if (to.y != from.y) return to.y > from.y ? WalkStep::kUp : WalkStep::kDown;
    return to.x > from.x ? WalkStep::kRight : WalkStep::kLeft;
}

void WalkControler::adjustWalkStep(engine::Point from, engine::Point to) {
    const float length = getStepLength();
    const float startAbove = m_geo->adjustToPath(from).above;
    const float endAbove = m_geo->adjustToPath(to).above;
    if (m_steps.empty()) {
        // With a length of 40, a start 5 above the centre and an end 15 above it, the rise is 10:
        // one step up with 30 done and 10 left.
        const float rise = endAbove - startAbove;
        if (rise > 0) m_steps.push_back({WalkStep::kUp, length - rise});
        if (rise < 0) m_steps.push_back({WalkStep::kDown, length + rise});
        return;
    }
    // With a length of 40 and an end 10 above the centre, a last step down stops 10 early, after
    // 30; after any other step a short one up of 10 follows. The start is treated the same way,
    // mirrored.
    if (endAbove > 0) {
        if (m_steps.back().direction == WalkStep::kDown) {
            m_steps.back().done += endAbove;
        } else {
            m_steps.push_back({WalkStep::kUp, length - endAbove});
        }
    }
    if (startAbove > 0) {
        if (m_steps.front().direction == WalkStep::kUp) {
            m_steps.front().done += startAbove;
        } else {
            m_steps.push_front({WalkStep::kDown, length - startAbove});
        }
    }
}

float WalkControler::goForword(engine::Point& position, float distance) {
    float moved = 0;
    while (!m_steps.empty() && distance > 0) {
        WalkStep& step = m_steps.front();
        const float rest = getStepRest();
        // Snaps to the end of the step when rounding leaves a tiny rest: with 10 left and 9.9995
        // to go, the whole 10 are walked. What remains of a longer distance goes into the next
        // step.
        const bool completes = distance - rest > -kNearlyThere;
        const float move = completes ? rest : distance;
        position += toVector(step.direction) * move;
        step.done += move;
        moved += move;
        distance -= move;
        if (completes) m_steps.pop_front();
    }
    m_walked += moved;
    return moved;
}

void WalkControler::cut(float length) {
    if (m_steps.empty()) return;
    m_total = length;
    // A length of 100 with steps of 40 keeps two. Negative lengths become 0 first, since a
    // negative float must not be converted to an unsigned type.
    const auto fitting = static_cast<std::size_t>(std::max(length, 0.0f) / getStepLength());
    if (fitting < m_steps.size()) m_steps.resize(fitting);
}

WalkStep::Direction WalkControler::nextLeftRight() const {
    for (const WalkStep& step : m_steps) {
        if (step.direction == WalkStep::kLeft || step.direction == WalkStep::kRight) return step.direction;
    }
    return WalkStep::kNone;
}
