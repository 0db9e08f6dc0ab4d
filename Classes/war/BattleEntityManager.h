#pragma once

#include "Classes/utils/EntityManager.h"

class BattleManager;

/// A pool of entities that belongs to one battle.
class BattleEntityManager : public EntityManager {
public:
    BattleEntityManager(BattleManager& battle, int activeCapacity, int recycleCapacity);

    void updateEntities(float dt) override;
    /// Stopping finishes what is active, so that whoever watches it hears of its end, and takes nothing in.
    void setStopUpdate(bool stop);

    /// Whether one more can run. Ask before starting what has an effect at once or draws.
    [[nodiscard]] bool hasRoom() const { return !m_stopped && m_active.getCount() < m_active.getCapacity(); }

    [[nodiscard]] BattleManager& getBattle() const { return m_battle; }

private:
    BattleManager& m_battle;
    bool m_stopped = false;
};
