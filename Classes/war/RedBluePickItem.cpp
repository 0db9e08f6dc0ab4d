/*
 * Runs a dropped potion through two phases: it lies until its time is up, or it is taken and flies
 * until it reaches the hero. execute switches from the first to the second and starts the heal at
 * once with the flight time as its delay, so both end together.
 */
#include "Classes/war/RedBluePickItem.h"

#include "Classes/configs/HeroRedBlueConfig.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SkillActionManager.h"

#include <cmath>

void RedBluePickItem::start(const HeroRedBlueConfig& config, Unit* dropper) {
    PickItem::start();
    m_config = &config;
    m_dropper = dropper;
    m_x = dropper->getX();
    m_elapsed = 0;
    m_flyTime = 0;
    m_taken = false;
}

void RedBluePickItem::update(float dt) {
    m_elapsed += dt;
    if (m_taken) m_flyTime -= dt;
    if (m_taken ? m_flyTime <= 0 : m_elapsed >= m_config->coolDown) finish();
}

void RedBluePickItem::execute() {
    Hero* hero = m_battle->getLogicLeftHero();
    // With no living hero nothing is healed and the flight time stays 0, so the next update ends
    // the item.
    if (hero && hero->isAlive()) {
        const UnitBattleData& full = hero->getMaxData();
        // The distance is measured once, at the taking: 300 away at speed 600 gives 0.5 seconds,
        // even if the hero walks on. A speed of 0 means no flight and avoids the division.
        m_flyTime = m_config->speed > 0 ? std::fabs(m_x - hero->getX()) / m_config->speed : 0;
        m_skills->startHealthSingleAction(hero, isHpItem(),
                                          m_config->value * (isHpItem() ? full.hp : full.mp), m_flyTime, 0);
    }
    PickItem::execute();
    m_taken = true;
}

bool RedBluePickItem::isHpItem() const {
    return m_config->isHpItem();
}

float RedBluePickItem::getLifePercent() const {
    return 1 - m_elapsed / m_config->coolDown;
}
