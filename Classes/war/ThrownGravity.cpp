/*
 * Steps a projectile by its velocity under a constant fall, both chosen to reach the target in a
 * limited time, and strikes when that time is up or the target is passed.
 */
#include "Classes/war/ThrownGravity.h"

#include "Classes/configs/ThrownConfig.h"
#include "Classes/war/Unit.h"

#include <algorithm>
#include <cmath>

void ThrownGravity::start(Unit* thrower, Unit* target, const ThrownConfig& weapon) {
    Entity::start();
    m_thrower = thrower;
    m_target = target;
    toLaunchPoint(weapon);

    setSpeed(target->getX() - thrower->getX(), target->isWall() ? 0 : target->getY() - m_start.y,
             weapon.speed);
    announce();
}

void ThrownGravity::setSpeed(float dx, float dy, float speed) {
    // In this order an undefined time becomes the shortest.
    m_timeLeft = std::min(std::max(0.2f, std::fabs(dx) / speed), 3.0f);
    // Arced, with dx 6, dy 0 and speed 3, the time is 2, the gravity -4.5 and the velocity (3,
    // 4.5), which brings y back to its start after 2 seconds.
    m_velocity.x = dx / m_timeLeft;
    m_gravity = m_arced ? -std::fabs(1.5f * m_velocity.x) : 0;
    m_velocity.y = dy / m_timeLeft - 0.5f * m_gravity * m_timeLeft;
}

void ThrownGravity::update(float dt) {
    m_current.x += m_velocity.x * dt;
    // Comes before the velocity changes, so that the arc does not depend on the step size.
    m_current.y += 0.5f * m_gravity * dt * dt + m_velocity.y * dt;
    m_velocity.y += m_gravity * dt;
    m_timeLeft -= dt;
    const bool hasPassed =
        m_target->isLeft() ? m_current.x < m_target->getX() : m_current.x > m_target->getX();
    if (m_timeLeft <= 0 || hasPassed) hitTarget();
}

float ThrownGravity::getAngle() const {
    return m_velocity.x == 0 ? 0 : std::atan(-m_velocity.y / m_velocity.x) * 90;
}
