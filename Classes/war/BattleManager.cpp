/*
 * Prepares a fight, runs it in fixed ticks and ends it. Preparing seeds the generator and creates
 * the armies; `startFight` links and numbers them and opens the recording. Each tick moves both
 * armies, then the entities, then updates a replay, executes and records the waiting inputs, and
 * at last looks for a defeated army. `endFight` and `retreatWar` act only while the state is
 * kFighting, so a fight ends once; ticks go on after that.
 */
#include "Classes/war/BattleManager.h"

#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleInput.h"
#include "Classes/war/BattleListener.h"
#include "Classes/war/BattlePickManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/ReplayPlayer.h"
#include "Classes/war/ReplayRecorder.h"
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/SpellManager.h"
#include "Classes/war/ThrownManager.h"
#include "Classes/war/UnitArmy.h"

#include <json/value.h>

BattleManager::BattleManager(BattleListener* listener)
    : m_listener(listener),
      m_skills(std::make_unique<SkillActionManager>(*this)),
      m_picks(std::make_unique<BattlePickManager>(*this)),
      m_spells(std::make_unique<SpellManager>(*this)),
      m_throwns(std::make_unique<ThrownManager>(*this)) {}

// Stands here since the header merely forward-declares what the unique pointers own. Members go in
// reverse order, so the armies are destroyed before the managers.
BattleManager::~BattleManager() = default;

// --- Preparing ---

void BattleManager::prepareFight() {
    m_random.ResetRandomSeed();
    createArmies();
}

void BattleManager::prepareFight(const ArmyInfo& enemy, const ArmyInfo* own) {
    prepareFight();
    m_rightArmy->initWithArmyInfo(enemy);
    if (own) m_leftArmy->initWithArmyInfo(*own);
}

void BattleManager::prepareReplay(const std::shared_ptr<ReplayData>& replay, bool mirrored) {
    m_mirrored = mirrored;
    // From here on `isReplay` is true and heroes' own decisions are dropped.
    m_replayPlayer = std::make_unique<ReplayPlayer>();
    m_replayPlayer->prepare(this, replay);
}

void BattleManager::prepareReplayInternal(const ReplayData& replay) {
    m_random.SetRandomSeed(replay.getSeed());
    createArmies();
    m_leftArmy->initWithArmyInfo(*replay.getLeftArmy());
    m_rightArmy->initWithArmyInfo(*replay.getRigthArmy());
}

void BattleManager::createArmies() {
    m_leftArmy = std::make_unique<UnitArmy>(*this, true);
    m_rightArmy = std::make_unique<UnitArmy>(*this, false);
}

void BattleManager::startFight() {
    // Whatever was posted before the start is dropped.
    m_inputs.clear();
    m_leftArmy->setEnemy(m_rightArmy.get());
    m_rightArmy->setEnemy(m_leftArmy.get());
    // A player places his units in any order, a recording has them row by row.
    m_nextUnitOrder = 0;
    // Numbers the left army first. If it has rows of 2 and 1 units, these get 0 to 2 and the right
    // army begins at 3; units that join later go on from there.
    for (const UnitArmy* army : {m_leftArmy.get(), m_rightArmy.get()}) {
        for (const CompactArray<Unit>& row : army->getRows()) {
            for (Unit* unit : row)
                unit->setOrder(takeUnitOrder());
        }
    }
    m_leftArmy->startFight();
    m_rightArmy->startFight();
    m_state = kFighting;
    m_tick = 0;
    m_lastStepTime = 0;
    m_remainder = 0;
    m_recorder = std::make_unique<ReplayRecorder>();
    m_recorder->start(m_leftArmy->getArmyInfo(), m_rightArmy->getArmyInfo(), m_random.random_seed(),
                      m_leftName, m_rightName, m_leftLevel, m_rightLevel, m_bgSkin);
}

// --- Running ---

void BattleManager::update(float dt) {
    if (m_state == kPrepared) return;
    const float total = dt + m_remainder;
    // The rest below one tick is carried over: 0.05 s gives 2 ticks and leaves 0.01, so a next
    // frame of 0.035 makes 0.045, again 2 ticks, and leaves 0.005.
    const int ticks = static_cast<int>(total / kTick);
    for (int i = 0; i < ticks; ++i)
        runTick();
    m_lastStepTime = static_cast<float>(ticks) * kTick;
    m_remainder = total - m_lastStepTime;
}

void BattleManager::runTick() {
    m_leftArmy->update(kTick);
    m_rightArmy->update(kTick);
    m_skills->updateEntities(kTick);
    m_throwns->updateEntities(kTick);
    m_spells->updateEntities(kTick);
    m_picks->updateEntities(kTick);
    // Before the loop, so that what it posts for this tick runs in this tick.
    if (m_replayPlayer) m_replayPlayer->update(m_tick);
    // An input may post another while it runs, which can move the vector's storage. Hence the
    // index, the size read anew and the copied pointer; the new one still runs in this tick.
    for (std::size_t i = 0; i < m_inputs.size(); ++i) {
        const std::shared_ptr<BattleInput> input = m_inputs[i];
        // Overwrites the tick of a loaded row, so the recording has the one in which the input
        // really ran.
        input->setTick(m_tick);
        input->execute(this);
        m_recorder->recordInput(input);
    }
    m_inputs.clear();
    // The left is asked first, so if both armies fall in the same tick, the right one wins.
    if (m_leftArmy->getState() == UnitArmy::kLostState) {
        endFight(m_rightArmy.get());
    } else if (m_rightArmy->getState() == UnitArmy::kLostState) {
        endFight(m_leftArmy.get());
    }
    ++m_tick;
}

void BattleManager::postBattleInput(std::shared_ptr<BattleInput> input) {
    m_inputs.push_back(std::move(input));
}

void BattleManager::postBattlePickInput(int itemId) {
    postBattleInput(std::make_shared<PickItemInput>(itemId));
}

void BattleManager::postBattleClickIceInput(int column, int row) {
    postBattleInput(std::make_shared<IceFrozenClickInput>(column, row));
}

void BattleManager::postBattleRetreatInput() {
    postBattleInput(std::make_shared<RetreatInput>());
}

void BattleManager::postHeroDecision(std::shared_ptr<BattleInput> input) {
    if (!isReplay()) postBattleInput(std::move(input));
}

// --- Ending ---

void BattleManager::endFight(UnitArmy* winner) {
    if (m_state != kFighting) return;
    // Set before anyone is told, so that a nested call returns at once.
    m_state = kEnded;
    const bool leftWins = winner == m_leftArmy.get();
    winner->win();
    getArmy(!leftWins)->lose();
    finish(leftWins);
}

void BattleManager::retreatWar() {
    if (m_state != kFighting) return;
    m_state = kEnded;
    m_leftArmy->lose();
    m_rightArmy->win();
    finish(false);
}

void BattleManager::finish(bool leftWins) {
    // Told before the stop, which finishes active skills and potions. Throwns and spells are not
    // stopped and run on with the ticks.
    if (m_listener) m_listener->onBattle_End(leftWins);
    m_skills->setStopUpdate(true);
    m_picks->setStopUpdate(true);
}

// --- Asking ---

bool BattleManager::isLeftWin() const {
    return m_leftArmy && m_leftArmy->getState() == UnitArmy::kWonState;
}

Hero* BattleManager::getLogicLeftHero() const {
    return m_leftArmy ? m_leftArmy->getHero() : nullptr;
}

Hero* BattleManager::getLogicRightHero() const {
    return m_rightArmy ? m_rightArmy->getHero() : nullptr;
}

Json::Value BattleManager::getReplayJson() const {
    // The recorder exists from `startFight` on.
    return m_recorder->getReplayJson();
}

Json::Value BattleManager::getReplayInputJson() const {
    return m_recorder->getReplayInputJson();
}
