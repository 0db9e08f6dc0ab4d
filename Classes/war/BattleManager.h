#pragma once

#include "Classes/war/BattleRandom.h"

#include <json/forwards.h>
#include <memory>
#include <string>
#include <vector>

class ArmyInfo;
class BattleInput;
class BattleListener;
class BattlePickManager;
class Hero;
class ReplayData;
class ReplayPlayer;
class ReplayRecorder;
class Reward;
class SkillActionManager;
class SpellManager;
class ThrownManager;
class Unit;
class UnitArmy;

/// One battle between a left and a right army.
///
/// Prepare it once, fill the armies, `startFight`, then `update` with the frame's time, which it cuts into
/// ticks of 0.02 s. Only the inputs posted to it change a running battle; the same seed, armies and inputs at
/// the same ticks give the same fight on every machine. Nothing may draw from the generator between seeding
/// and the start. Several battles may run side by side.
class BattleManager {
public:
    enum State { kPrepared = 0, kFighting = 1, kEnded = 2 };
    static constexpr float kTick = 0.02f;

    /// The listener may be null; it must outlive the battle.
    explicit BattleManager(BattleListener* listener);
    ~BattleManager();
    BattleManager(const BattleManager&) = delete;
    BattleManager& operator=(const BattleManager&) = delete;

    /// Two empty armies and a generator seeded from the clock.
    void prepareFight();
    /// The same with armies in them; null leaves the left one to the player.
    void prepareFight(const ArmyInfo& enemy, const ArmyInfo* own);
    /// Armies, seed and inputs of a recorded fight. `mirrored`: shown with the viewer's side on the right.
    void prepareReplay(const std::shared_ptr<ReplayData>& replay, bool mirrored);
    void startFight();
    void update(float dt);

    /// Executed in the next tick to run, or in the running one, in order of posting.
    void postBattleInput(std::shared_ptr<BattleInput> input);
    void postBattlePickInput(int itemId);
    void postBattleClickIceInput(int column, int row);
    void postBattleRetreatInput();
    /// A hero's own decision. Dropped while a replay plays: the recording has the same one.
    void postHeroDecision(std::shared_ptr<BattleInput> input);

    void endFight(UnitArmy* winner);
    /// The left army gives up.
    void retreatWar();

    [[nodiscard]] State getState() const { return m_state; }
    [[nodiscard]] int getTick() const { return m_tick; }
    /// Simulated seconds of the last `update`.
    [[nodiscard]] float getLastStepTime() const { return m_lastStepTime; }
    [[nodiscard]] bool isMirrored() const { return m_mirrored; }
    [[nodiscard]] bool isReplay() const { return m_replayPlayer != nullptr; }
    [[nodiscard]] bool isLeftWin() const;

    /// Null before the battle is prepared.
    [[nodiscard]] UnitArmy* getArmy(bool left) const { return left ? m_leftArmy.get() : m_rightArmy.get(); }
    [[nodiscard]] UnitArmy* getLeftArmy() const { return m_leftArmy.get(); }
    [[nodiscard]] UnitArmy* getRightArmy() const { return m_rightArmy.get(); }
    /// Null without a hero.
    [[nodiscard]] Hero* getLogicLeftHero() const;
    [[nodiscard]] Hero* getLogicRightHero() const;

    [[nodiscard]] BattleRandom& getRandom() { return m_random; }
    [[nodiscard]] BattleListener* getListener() const { return m_listener; }
    [[nodiscard]] SkillActionManager& getSkillManager() const { return *m_skills; }
    [[nodiscard]] ThrownManager& getThrownManager() const { return *m_throwns; }
    [[nodiscard]] SpellManager& getSpellManager() const { return *m_spells; }
    [[nodiscard]] BattlePickManager& getPickManager() const { return *m_picks; }

    /// The place in `Unit::ByOrder` of the next unit that joins.
    [[nodiscard]] int takeUnitOrder() { return m_nextUnitOrder++; }

    /// Of a started battle: all that is needed to watch it again, or seed and inputs only.
    [[nodiscard]] Json::Value getReplayJson() const;
    [[nodiscard]] Json::Value getReplayInputJson() const;

    // Kept for the screens; the battle itself does not read them, but the replay carries names and skin.
    [[nodiscard]] int getBattleRate() const { return m_battleRate; }
    void setBattleRate(int rate) { m_battleRate = rate; }
    [[nodiscard]] std::vector<Reward*>& getBattleRewards() { return m_rewards; }
    void setBattleRewards(std::vector<Reward*> rewards) { m_rewards = std::move(rewards); }
    [[nodiscard]] bool getEverFighted() const { return m_everFighted; }
    void setEverFighted(bool fought) { m_everFighted = fought; }
    [[nodiscard]] const std::string& getLeftName() const { return m_leftName; }
    void setLeftName(const std::string& name) { m_leftName = name; }
    [[nodiscard]] const std::string& getRightName() const { return m_rightName; }
    void setRightName(const std::string& name) { m_rightName = name; }
    [[nodiscard]] int getLeftLevel() const { return m_leftLevel; }
    void setLeftLevel(const int& level) { m_leftLevel = level; }
    [[nodiscard]] int getRightLevel() const { return m_rightLevel; }
    void setRightLevel(const int& level) { m_rightLevel = level; }
    [[nodiscard]] const std::string& getBgSkin() const { return m_bgSkin; }
    void setBgSkin(const std::string& skin) { m_bgSkin = skin; }

private:
    friend class ReplayPlayer;
    void prepareReplayInternal(const ReplayData& replay);
    void createArmies();
    void runTick();
    void finish(bool leftWins);

    std::vector<Reward*> m_rewards;
    bool m_everFighted = false;
    int m_battleRate = 0;
    std::string m_leftName;
    std::string m_rightName;
    int m_leftLevel = 0;
    int m_rightLevel = 0;
    std::string m_bgSkin;

    int m_tick = 0;
    int m_nextUnitOrder = 0;
    float m_lastStepTime = 0;
    float m_remainder = 0;
    State m_state = kPrepared;
    bool m_mirrored = false;
    BattleListener* m_listener;
    BattleRandom m_random;
    std::unique_ptr<SkillActionManager> m_skills;
    std::unique_ptr<BattlePickManager> m_picks;
    std::unique_ptr<SpellManager> m_spells;
    std::unique_ptr<ThrownManager> m_throwns;
    std::unique_ptr<UnitArmy> m_leftArmy;
    std::unique_ptr<UnitArmy> m_rightArmy;
    std::vector<std::shared_ptr<BattleInput>> m_inputs;
    std::unique_ptr<ReplayRecorder> m_recorder;
    std::unique_ptr<ReplayPlayer> m_replayPlayer;
};
