#include "Classes/war/ThrownCardinalSpline.h"

#include "Classes/configs/ThrownConfig.h"
#include "Classes/war/Unit.h"

#include <algorithm>
#include <cmath>
#include <span>

namespace {

/// From the start.
constexpr SpellPoint kLoop[] = {{2.5f, 1}, {3, 1.5f}, {3.5f, 2}, {3, 2.5f}, {2.5f, 3}, {1.5f, 2}};
constexpr float kLoopLength = 6;  // cells; the shortest flight is as long
constexpr float kTension = 0.5f;

/// The point of a cardinal spline at the share `t` of the way from point number `from` to the next.
SpellPoint splineAt(std::span<const SpellPoint> points, int from, float t) {
    const auto at = [&](int index) {
        return points[static_cast<std::size_t>(std::clamp(index, 0, static_cast<int>(points.size()) - 1))];
    };
    const float t2 = t * t;
    const float t3 = t2 * t;
    const float bend = (1 - kTension) / 2;
    return at(from - 1) * (bend * (2 * t2 - t3 - t)) + at(from) * (bend * (t2 - t3) + 2 * t3 - 3 * t2 + 1) +
           at(from + 1) * (bend * (t3 - 2 * t2 + t) - 2 * t3 + 3 * t2) + at(from + 2) * (bend * (t3 - t2));
}

}  // namespace

void ThrownCardinalSpline::start(Unit* thrower, Unit* target, const ThrownConfig& weapon) {
    Entity::start();
    m_thrower = thrower;
    m_target = target;
    toLaunchPoint(weapon);
    updateTargetPoint();
    m_previous = m_start;
    m_elapsed = 0;
    m_duration = std::max(std::fabs(target->getX() - thrower->getX()), kLoopLength) / weapon.speed;

    m_points.front() = m_points.back() = m_start;
    std::ranges::transform(kLoop, m_points.begin() + 1, [this](SpellPoint each) { return m_start + each; });
    m_points[7] = m_points[8] = m_targetPoint;
    announce();
}

void ThrownCardinalSpline::update(float dt) {
    if (hasArrived()) return hitTarget();
    m_elapsed += dt;
    m_previous = m_current;
    // The last two points only shape the end of the way.
    const float way = std::min(m_elapsed / m_duration, 1.0f) * static_cast<float>(m_points.size() - 3);
    const float passed = std::floor(way);
    m_current = splineAt(m_points, static_cast<int>(passed), way - passed);
}
