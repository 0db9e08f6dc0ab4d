/*
 * Sets up a battle from a recording, then posts its inputs through a cursor that only moves
 * forward.
 */
#include "Classes/war/ReplayPlayer.h"

#include "Classes/war/BattleInput.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/ReplayData.h"

void ReplayPlayer::prepare(BattleManager* battle, std::shared_ptr<ReplayData> replay) {
    m_battle = battle;
    m_replay = std::move(replay);
    m_battle->prepareReplayInternal(*m_replay);
}

void ReplayPlayer::update(int tick) {
    const auto& inputs = m_replay->getInputs();
    // Inputs must be sorted by tick, as a later one holds back all behind it. With ticks 3, 3 and
    // 5, update(4) posts the first two.
    for (; m_next < inputs.size() && inputs[m_next]->getTick() <= tick; ++m_next)
        m_battle->postBattleInput(inputs[m_next]);
}
