#pragma once

#include <cstddef>
#include <memory>

class BattleManager;
class ReplayData;

/// Feeds the inputs of a recorded fight to a battle, each in its tick.
class ReplayPlayer {
public:
    /// Gives the battle the recorded armies and seed.
    void prepare(BattleManager* battle, std::shared_ptr<ReplayData> replay);
    /// Posts what was recorded for this tick. Once a tick, before the battle executes its inputs.
    void update(int tick);

private:
    BattleManager* m_battle = nullptr;
    std::shared_ptr<ReplayData> m_replay;
    std::size_t m_next = 0;  ///< the first input that has not been posted
};
