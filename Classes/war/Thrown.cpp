/*
 * Provides the steps of a thrown weapon's flight: where it starts, where it aims, how it is
 * turned, when it has arrived and the blow at the end. They share the thrower, the target and the
 * points and times kept in the object.
 */
#include "Classes/war/Thrown.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/ThrownConfig.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/war/BattleListener.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitHelper.h"
#include "Classes/war/UnitInfo.h"

#include <cmath>
#include <limits>

ClassType* Thrown::getClassType() const {
    return m_thrower->getClassType();
}

bool Thrown::isLeft() const {
    return m_thrower->isLeft();
}

float Thrown::getUnitOffsetY(GlobalType* type) {
    const UnitConfig* config = BattleConfigs::sharedConfigs()->getUnitConfig(type);
    switch (config ? config->height : 0) {
        case 1:
            return -0.1f;
        case 2:
            return -0.3f;
        case 3:
            return -0.5f;
        case 6:
            return type == &GlobalType::rams ? -4.0f : -1.5f;
        default:
            return 0;
    }
}

void Thrown::toLaunchPoint(const ThrownConfig& weapon) {
    const auto blow = static_cast<std::size_t>(m_thrower->getHitIndex());
    // A blow without an offset of its own uses the first, so the weapon needs at least one.
    const SpellPoint offset = weapon.offsets[blow < weapon.offsets.size() ? blow : 0];
    // Offsets are written for the left side and mirrored for the right.
    const float forward = isLeft() ? offset.x : -offset.x;
    m_start = m_current = {m_thrower->getX() + forward, m_thrower->getY() + offset.y};
}

void Thrown::updateTargetPoint() {
    const UnitInfo& info = *m_target->getUnitInfo();
    // A wall is met at about the thrower's own height, and no dice are rolled for it.
    if (m_target->isWall()) {
        m_targetPoint = {m_target->getX() - 1,
                         m_thrower->getY() + 0.1f * static_cast<float>(info.getHeight())};
        return;
    }
    BattleRandom& random = m_battle->getRandom();
    // Rolled from the battle's dice, sideways first; another order would change the outcome. A
    // target 2 wide is met up to 0.5 from its middle.
    const float right = random.Random(-0.25f, 0.25f);
    const float up = random.Random(0.3f, 1.0f);
    m_targetPoint.x = m_target->getX() + right * static_cast<float>(info.getWidth());
    m_targetPoint.y =
        m_target->getY() + getUnitOffsetY(info.getUnitType()) + up * static_cast<float>(info.getHeight());
}

void Thrown::announce(int spellId) {
    if (BattleListener* listener = m_battle->getListener()) listener->onBattle_AddThrown(this, spellId);
}

bool Thrown::hasArrived() const {
    // Written as a negation so that a duration that is not a number counts as arrived too, instead
    // of flying for ever.
    return !(m_duration > 0) || !std::isfinite(m_duration) || m_elapsed > m_duration;
}

void Thrown::hitTarget() {
    // The damage is worked out on arrival, not at the throw.
    m_skills->startDamageSingleAction(m_thrower, m_target, UnitHelper::getDamage(m_thrower, m_target),
                                      SkillActionManager::kBlow, 0, 0);
    finish();
}

float Thrown::getAngle(SpellPoint towards) const {
    const bool isAbove = m_current.y >= towards.y;
    const float dx = std::fabs(m_current.x - towards.x);
    // Straight up or down; the slope below would divide by nearly zero.
    if (dx < std::numeric_limits<float>::epsilon()) return isAbove ? -90.0f : 90.0f;
    const float slope = std::atan(std::fabs(m_current.y - towards.y) / dx) * 57.29578f;
    // In degrees, with 0 pointing left: a target up to the left at equal distances gives 45, one
    // up to the right 135, and those below the same with a minus.
    const float angle = m_current.x > towards.x ? slope : 180 - slope;
    return isAbove ? -angle : angle;
}
