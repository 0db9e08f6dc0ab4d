/*
 * Moves a projectile along a curve whose control points are relative to its start. Starting fixes
 * the launch point, the target point and the duration first, because the control points are drawn
 * from the distance between the two points. Each update then sets the place from the share of the
 * time elapsed, and the one that finds the flight over strikes instead of moving.
 */
#include "Classes/war/ThrownBezier.h"

#include "Classes/configs/GlobalType.h"
#include "Classes/configs/ThrownConfig.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitInfo.h"

#include <algorithm>
#include <cmath>

void ThrownBezier::start(Unit* thrower, Unit* target, const ThrownConfig& weapon) {
    Entity::start();
    m_thrower = thrower;
    m_target = target;
    toLaunchPoint(weapon);
    updateTargetPoint();
    const float dx = m_targetPoint.x - m_start.x;
    m_elapsed = 0;
    m_duration = std::fabs(dx) / weapon.speed;

    const bool isCopter = thrower->getUnitInfo()->getUnitType() == &GlobalType::copter;
    // The distance is tested before the draw, so only a copter whose target point lies at least 3
    // cells to its right draws here.
    if (isCopter && dx >= 3 && m_battle->getRandom().Random(0, 100) <= 10) {
        setCircleControlPoint();
    } else {
        if (isCopter) m_duration *= 0.5f;
        setNormalControlPoint();
    }
    announce();
}

void ThrownBezier::setNormalControlPoint() {
    BattleRandom& random = m_battle->getRandom();
    const float dx = m_targetPoint.x - m_start.x;
    // At a distance of 4 the control point is 1 cell high and lifts the middle of the flight by
    // 0.5, since its weight at t = 0.5 is 0.5.
    const float height = std::min(std::fabs(dx) * 0.5f, 1.0f);
    m_circles = false;
    m_previous = m_start;
    m_control1 = {dx * random.Random(0.4f, 0.55f), height};
    m_control2 = {dx * random.Random(0.7f, 0.8f), height};
}

void ThrownBezier::setCircleControlPoint() {
    BattleRandom& random = m_battle->getRandom();
    const float dx = m_targetPoint.x - m_start.x;
    m_circles = true;
    m_previous = m_start;
    m_control1.x = dx * random.Random(2, 3);
    m_control1.y = random.Random(4, 5);
    m_control2.x = dx - dx * random.Random(2, 3);
    m_control2.y = m_control1.y + 1.5f;
}

void ThrownBezier::update(float dt) {
    if (hasArrived()) return hitTarget();
    m_elapsed += dt;
    if (m_target) m_targetPoint.x = m_target->getX();

    const float t = m_elapsed / m_duration;
    const float rest = 1 - t;
    const SpellPoint way = m_targetPoint - m_start;
    m_previous = m_current;
    if (m_circles) {
        m_current = m_start + m_control1 * (3 * t * rest * rest) + m_control2 * (3 * t * t * rest) +
                    way * (t * t * t);
    } else {
        m_current = m_start + m_control1 * (2 * t * rest) + way * (t * t);
    }
}
