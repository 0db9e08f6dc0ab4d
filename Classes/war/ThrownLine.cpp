/*
 * Moves a projectile evenly along the straight line fixed at its start, and strikes in the update
 * that finds the time used up.
 */
#include "Classes/war/ThrownLine.h"

#include "Classes/configs/ThrownConfig.h"
#include "Classes/war/Unit.h"

#include <cmath>

void ThrownLine::start(Unit* thrower, Unit* target, const ThrownConfig& weapon) {
    Entity::start();
    m_thrower = thrower;
    m_target = target;
    toLaunchPoint(weapon);
    updateTargetPoint();
    m_elapsed = 0;
    m_duration = std::fabs(target->getX() - thrower->getX()) / weapon.speed;
    announce();
}

void ThrownLine::update(float dt) {
    // Must come first, because a duration of 0 would be divided by below.
    if (hasArrived()) return hitTarget();
    m_elapsed += dt;
    m_current = m_start + (m_targetPoint - m_start) * (m_elapsed / m_duration);
}
