/*
 * Runs a battle's entities until stopped; from then on every update clears the active ones, so a
 * late start lasts until the next update at most.
 */
#include "Classes/war/BattleEntityManager.h"

BattleEntityManager::BattleEntityManager(BattleManager& battle, int activeCapacity, int recycleCapacity)
    : EntityManager(activeCapacity, recycleCapacity), m_battle(battle) {}

void BattleEntityManager::updateEntities(float dt) {
    // What was started after the stop never runs.
    if (m_stopped) {
        clearArray(m_active);
    } else {
        EntityManager::updateEntities(dt);
    }
}

void BattleEntityManager::setStopUpdate(bool stop) {
    m_stopped = stop;
    if (stop) clearArray(m_active);
}
