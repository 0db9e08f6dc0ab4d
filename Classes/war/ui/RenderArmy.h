#pragma once

#include "Classes/utils/TouchAbleManager.h"
#include "Classes/war/BattleListener.h"
#include "engine/stage/Node.h"

#include <memory>
#include <vector>

class BattleManager;
class ClassType;
class RenderHero;
class RenderTotem;
class RenderUnit;
class RenderWall;
class ReplayData;
class SpineBatch;
class WarController;
class WarEffectManager;

/// Shows one battle, which it owns and runs: both armies, their walls and totems, and the effects.
///
///     RenderArmy* army = RenderArmy::create(controller);
///     layer->setRenderArmy(army);                       // a BattleRenderLayer, which updates it
///     army->prepareForFight();
///     army->getBattleManager()->setBgSkin(skin);        // before the armies: their walls go by it
///     WarHelper::createArmy(enemy, false);
///     army->createWall(life, true);
///     ...
///     army->startFight();                               // `Msg_WarEnd` is posted when it is decided
///
/// The one that was made or prepared last is the current one of `WarHelper` and `RenderUnitHelper`. Each has
/// effects of its own, so one that goes late takes nothing of the next battle with it.
class RenderArmy : public engine::Node, public BattleListener, public TouchAbleManager {
public:
    enum Phase { kLayout = 0, kPrepared = 1, kFighting = 2, kPaused = 3, kEnded = 4 };
    /// Health bars lie over all figures: none is hidden, and they are drawn in one go.
    static constexpr int kBarsZ = 2;

    /// The controller is only kept for others to ask; it may be null.
    [[nodiscard]] static RenderArmy* create(WarController* controller);
    RenderArmy();
    ~RenderArmy() override;
    bool init(WarController* controller);

    // --- Each begins a new battle in place of what there was ---
    void preapreSetLayout();
    /// Two empty armies, the left one with the player's technologies.
    void prepareForFight();
    /// The replay must have passed its check. `swapped`: the viewer fought on the right.
    void prepareForReplay(const std::shared_ptr<ReplayData>& replay, bool swapped);
    /// Lets go of the battle with all its views and effects. May be called at any time but from the battle's
    /// own events, and again.
    void clearUntiArray();

    // --- Placing, before the start ---
    /// A unit or hero as the player has him; null when the row has no room.
    Unit* addUnitByInput(int column, int row, bool isLeft, ClassType* type);
    /// The view and its unit are gone afterwards.
    void removeUnitByInput(RenderUnit* view);
    void createWall(int life, bool isLeft);
    /// For the fight against the world boss: walls there are or will be are not seen.
    void hideWalls();

    // --- Running ---
    void startFight();
    /// Everything stands still; afterwards the phase is what it would have been.
    void pauseFight(bool paused) { m_isPaused = paused; }
    void endFight();
    [[nodiscard]] Phase getPhase() const { return m_isPaused ? kPaused : m_phase; }
    [[nodiscard]] bool isWarReplay() const;
    /// Not scheduled: the layer calls it. A frame counts as 0.1 s at most.
    void update(float dt) override;
    [[nodiscard]] float getUpdateSpeed() const { return m_updateSpeed; }
    void setUpdateSpeed(float speed) { m_updateSpeed = speed; }
    /// For frozen units and dropped potions; nothing in a replay.
    void touchDown(const engine::Point& point);

    // --- Looks ---
    /// Health bars instead of the numbers of hits, or the other way round.
    void switchHipHp() { m_showsHitHp = !m_showsHitHp; }
    [[nodiscard]] bool gethitHpFlag() const { return m_showsHitHp; }
    /// `RenderUnit::setExternalColor` of all.
    void setUnitsColorType(int type);
    [[nodiscard]] static engine::Action* createBattleShake(float strength);

    // --- Its parts; null while there is none ---
    [[nodiscard]] WarController* getWarController() const { return m_controller; }
    [[nodiscard]] BattleManager* getBattleManager() const { return m_battle.get(); }
    [[nodiscard]] SpineBatch* getSpineBatch() const { return m_batch; }
    [[nodiscard]] WarEffectManager& getEffects() const { return *m_effects; }
    /// Of both sides, the dead too, in the order of joining.
    [[nodiscard]] const std::vector<std::unique_ptr<RenderUnit>>& getRenderUnits() const { return m_views; }
    [[nodiscard]] RenderHero* getSelfHero() const;
    [[nodiscard]] RenderHero* getEnemyHero() const;
    [[nodiscard]] RenderWall* getLeftWall() const { return m_leftWall.get(); }
    [[nodiscard]] RenderWall* getRightWall() const { return m_rightWall.get(); }
    [[nodiscard]] RenderTotem* getLeftTotem() const { return m_leftTotem.get(); }
    [[nodiscard]] RenderTotem* getRightTotem() const { return m_rightTotem.get(); }

    void onBattle_End(bool leftWins) override;
    void onBattle_AddUnit(Unit* unit) override;
    void onBattle_RemoveUnit(Unit* unit) override;
    void onBattle_TotemChanged(BonusSet* totems) override;
    void onBattle_AddThrown(Thrown* thrown, int spellId) override;
    void onBattle_AddPickItem(RedBluePickItem* item) override;
    void onBattle_RenderEvent(int event, float value) override;

private:
    void beginBattle(Phase phase);

    WarController* m_controller = nullptr;
    SpineBatch* m_batch = nullptr;
    engine::Ref<WarEffectManager> m_effects;
    std::unique_ptr<BattleManager> m_battle;
    std::vector<std::unique_ptr<RenderUnit>> m_views;
    std::unique_ptr<RenderWall> m_leftWall;
    std::unique_ptr<RenderWall> m_rightWall;
    std::unique_ptr<RenderTotem> m_leftTotem;
    std::unique_ptr<RenderTotem> m_rightTotem;
    Phase m_phase = kLayout;
    float m_updateSpeed = 1;
    bool m_isPaused = false;
    bool m_showsHitHp = false;
    bool m_showsWalls = true;
};
