/*
 * Carries a blow over a list of targets and back by a timetable instead of hit tests. Each sweep
 * lists the seconds at which its stops are due, and an update either moves or deals with one due
 * stop. At the far end the list is reversed for a second sweep, after which the flight finishes
 * and releases the hero.
 */
#include "Classes/war/ThrownSoulbladeNone.h"

#include "Classes/configs/ThrownConfig.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SkillActionManager.h"

#include <algorithm>
#include <cmath>

void ThrownSoulbladeNone::startSweep(Hero* hero, const ThrownConfig& weapon,
                                     const std::vector<Unit*>& targets, float damage, float reach) {
    Entity::start();
    m_thrower = hero;
    m_target = nullptr;
    m_targets = targets;
    std::stable_sort(m_targets.begin(), m_targets.end(),
                     [](const Unit* a, const Unit* b) { return a->getX() < b->getX(); });
    m_damage = damage;
    m_speed = weapon.speed;
    m_returning = false;
    toLaunchPoint(weapon);
    sweepTo({m_start.x + (isLeft() ? reach : -reach), m_start.y});
    // Needs the duration that sweepTo has just set: a reach of 6 at speed 3 takes 2 seconds each
    // way, so 4 are passed on.
    hero->extendSpellTime(2 * m_duration);
    announce();
}

void ThrownSoulbladeNone::sweepTo(SpellPoint end) {
    m_start = m_current;
    m_targetPoint = end;
    m_elapsed = 0;
    m_duration = std::fabs(end.x - m_start.x) / m_speed;
    m_stop = 0;
    m_times.assign(1, 0);
    for (const Unit* target : m_targets)
        m_times.push_back(std::fabs(target->getX() - m_start.x) / m_speed);
    m_times.push_back(m_duration);
}

void ThrownSoulbladeNone::update(float dt) {
    if (m_elapsed < m_times[m_stop]) {
        m_elapsed += dt;
        m_current.x = m_start.x + (m_targetPoint.x - m_start.x) * std::min(m_elapsed / m_duration, 1.0f);
        return;
    }
    const bool isAtEnd = m_stop + 1 == m_times.size();
    // Stop 0 is the start, so target i belongs to stop i + 1; with two targets, stop 3 is the end.
    if (m_stop > 0 && !isAtEnd) {
        m_skills->startDamageSingleAction(m_thrower, m_targets[m_stop - 1], m_damage,
                                          SkillActionManager::kBlow, 0, 0);
    }
    ++m_stop;
    if (!isAtEnd) return;
    if (m_returning) return finish();
    m_returning = true;
    std::reverse(m_targets.begin(), m_targets.end());
    m_current = m_targetPoint;
    // The start is passed by value, so sweepTo can overwrite m_start and still head for the launch
    // point.
    sweepTo(m_start);
}

void ThrownSoulbladeNone::finish() {
    // The hero may have done something else since, or the battle be over.
    if (m_thrower->getState() == Unit::kSpell) m_thrower->toSpellFinish();
    Thrown::finish();
}
