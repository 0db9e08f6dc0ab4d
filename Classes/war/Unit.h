#pragma once

#include "Classes/utils/Entity.h"
#include "Classes/war/UnitBattleData.h"
#include "Classes/war/UnitSuspend.h"

#include <functional>
#include <map>
#include <memory>
#include <utility>
#include <vector>

class AbilityType;
class ArmTechs;
class BattleManager;
class BattleRandom;
class BonusSet;
class ClassAction;
class ClassType;
class SkillActionManager;
class SpellLauncher;
class ThrownManager;
class UnitArmy;
class UnitInfo;
class UnitListener;
struct ClassLevelConfig;

/// One fighter of a battle: a soldier, a hero, the wall, an obstacle or a summoned creature.
///
/// x runs from the left wall to the right one in grid cells, y upward; (x, y) is the middle of the body. The
/// left army moves towards +x. The army advances its units once a tick.
class Unit : public Entity, public ObjectCounter<Unit, 100> {
public:
    enum State {
        kIdle = 0,
        kWait = 1,
        kMove = 2,
        kAttack = 3,
        kSuspended = 4,
        kDead = 5,
        kSpell = 6,
        kSpellFinished = 7,
        kWon = 8,
        kLost = 9,
        kHealing = 10,  ///< only told to the listener: the state stays
        kSerial = 11,   ///< plays an animation before the fight
    };

    /// Orders units by side, row and place, the same in a fight and in its replay.
    struct ByOrder {
        bool operator()(const Unit* left, const Unit* right) const;
    };
    using UnitSet = std::vector<Unit*>;  // sorted by ByOrder

    Unit(std::shared_ptr<UnitInfo> info, bool isLeft, BattleManager& battle, bool isSummoned);
    ~Unit() override;

    virtual void startFight();
    void update(float dt) override;

    // --- What it does ---
    void toIdle() { setState(kIdle); }
    void toWait() { setState(kWait); }
    void toMove() { setState(kMove); }
    void toAttack();
    void toHealing() { setState(kHealing); }
    virtual void toSpell(SpellLauncher* launcher);
    void toSpellFinish();
    void toSuspend(int kind, float seconds);
    virtual void toDead();
    void toWin();
    void toLose();
    /// Only before the fight starts.
    void toSerial();
    [[nodiscard]] State getState() const { return m_state; }
    [[nodiscard]] bool isAlive() const { return m_state != kDead; }
    [[nodiscard]] bool isInBattle() const { return isAlive() && m_state != kWon && m_state != kLost; }
    [[nodiscard]] bool isLostHp() const { return isAlive() && m_current.hp < m_maximum.hp; }
    [[nodiscard]] UnitSuspend& getSuspend() { return m_suspend; }

    // --- Where it is ---
    void setX(float x);
    void setY(float y);
    void setPosition(float x, float y);
    void setLeft(float left) { setX(left + m_halfWidth); }
    void setBottom(float bottom) { setY(bottom + m_halfHeight); }
    [[nodiscard]] bool hitTest(float x, float y) const;
    [[nodiscard]] float getX() const { return m_x; }
    [[nodiscard]] float getY() const { return m_y; }
    [[nodiscard]] float getHalfWidth() const { return m_halfWidth; }
    [[nodiscard]] float getHalfHeight() const { return m_halfHeight; }
    [[nodiscard]] float getLeft() const { return m_left; }
    [[nodiscard]] float getRight() const { return m_right; }
    [[nodiscard]] float getTop() const { return m_top; }
    [[nodiscard]] float getBottom() const { return m_bottom; }
    [[nodiscard]] float getAttackMinX() const { return m_attackMinX; }
    [[nodiscard]] float getAttackMaxX() const { return m_attackMaxX; }
    [[nodiscard]] float getAttackTop() const { return m_attackTop; }
    [[nodiscard]] float getAttackBottom() const { return m_attackBottom; }
    [[nodiscard]] float getRangeX() const { return m_rangeX; }
    [[nodiscard]] float getRangeY() const { return m_rangeY; }
    [[nodiscard]] float getFrontX() const;
    [[nodiscard]] bool isAttackTop() const;
    [[nodiscard]] bool isAttackBottom() const;

    // --- What it is worth ---
    [[nodiscard]] const UnitBattleData& getCurrentData() const { return m_current; }
    [[nodiscard]] const UnitBattleData& getMaxData() const { return m_maximum; }
    void damage(float amount);
    void deltaHp(float amount);
    void deltaMp(float amount);
    void deltaDefence(float amount);
    void deltaAttack(float amount);
    /// Returns what was applied of it: the factor stays below 3.
    float deltaAttackSpeed(float amount);
    /// Returns what was asked for, also when the factor stopped at 0.1 or 3.
    float deltaMoveSpeed(float amount);
    void autoHp(float amount);
    void autoMp(float amount);
    /// A tap on a frozen unit shortens its freeze.
    void weakenSuspend();
    void useBonus(const BonusSet& totems);
    void useArmTech(const ArmTechs& techs);
    [[nodiscard]] float getMaxMoveSpeed() const { return m_maximum.mspd * m_moveSpeedFactor; }
    /// How much faster than normal it attacks and walks, for its animations too.
    [[nodiscard]] float getAttackSpeedFactor() const { return m_attackSpeedFactor; }
    [[nodiscard]] float getMoveSpeedFactor() const { return m_moveSpeedFactor; }
    /// What it can move at now, behind whoever stands in front; 0 when it must wait.
    [[nodiscard]] float getMoveSpeed() const;
    /// What equipment and totems add to the class's attack.
    [[nodiscard]] float getExternalAttack() const;

    void addAbilityProp(AbilityType* type, float chance);
    [[nodiscard]] float getAbiliTypeValue(AbilityType* type) const;
    /// The extra effect of a blow, or null; draws for freezing and stunning.
    [[nodiscard]] AbilityType* getAbilityTypeProp();

    // --- Who it is ---
    [[nodiscard]] bool isLeft() const { return m_isLeft; }
    [[nodiscard]] bool isSummoned() const { return m_isSummoned; }
    [[nodiscard]] bool isWall() const;
    [[nodiscard]] bool isUnit() const;
    [[nodiscard]] bool isHero() const;
    [[nodiscard]] const std::shared_ptr<UnitInfo>& getUnitInfo() const { return m_info; }
    [[nodiscard]] ClassType* getClassType() const;
    [[nodiscard]] const ClassLevelConfig* getClassLevelConfig() const;
    [[nodiscard]] ClassAction* getClassAction() const { return m_classAction; }
    [[nodiscard]] UnitArmy* getArmy() const { return m_army; }
    /// Null until the fight has started.
    [[nodiscard]] UnitArmy* getEnemyArmy() const { return m_enemyArmy; }
    /// The last enemy it found; may be dead.
    [[nodiscard]] Unit* getTarget() const { return m_target; }
    /// Which of the class's hit moments strikes in this attack.
    [[nodiscard]] int getHitIndex() const { return m_hitIndex; }
    [[nodiscard]] UnitListener* getListener() const { return m_listener; }
    /// Not owned; null ends it.
    void setListener(UnitListener* listener) { m_listener = listener; }
    [[nodiscard]] BattleManager& getBattle() const { return m_battle; }
    [[nodiscard]] BattleRandom& getBattleRandom() const;
    [[nodiscard]] SkillActionManager& getSkillManager() const;
    [[nodiscard]] ThrownManager& getThrownManager() const;

    /// Seconds that a summoned unit has left.
    [[nodiscard]] float getSummonLife() const { return m_summonLife; }
    void setSummonLife(float seconds) { m_summonLife = seconds; }

    /// Its place in `ByOrder`, given by the battle at its start and to each summoned unit.
    void setOrder(int order) { m_order = order; }
    void addFrontUnit(Unit* unit);
    void addBackUnit(Unit* unit);
    [[nodiscard]] const UnitSet& getFrontUnits() const { return m_front; }
    [[nodiscard]] const UnitSet& getBackUnits() const { return m_back; }
    /// Those it stood between now stand behind one another.
    void leaveRelations();
    void removeFromBattle();

protected:
    void waiting();
    void moving(float distance);
    void attacking();
    void doAttack();
    void suspending(float dt);
    virtual void spelling() {}
    void setState(State state);
    /// Decides between attacking, moving and waiting.
    void startNextState();

    [[nodiscard]] float getStateTime() const { return m_stateTime; }

    UnitBattleData m_current;
    UnitBattleData m_maximum;

private:
    void regenerate(float dt, float amount, float& timer, void (Unit::*give)(float));

    UnitArmy* m_army = nullptr;
    UnitArmy* m_enemyArmy = nullptr;
    std::shared_ptr<UnitInfo> m_info;
    BattleManager& m_battle;
    UnitListener* m_listener = nullptr;
    ClassAction* m_classAction = nullptr;
    State m_state = kIdle;
    UnitSuspend m_suspend;
    bool m_isLeft;
    bool m_isSummoned;
    float m_stateTime = 0;
    float m_attackCycle = 0;
    std::vector<double> m_hitMoments{0};  // never empty
    bool m_hitDone = false;
    Unit* m_target = nullptr;
    float m_x = 0, m_y = 0;
    float m_halfWidth = 0, m_halfHeight = 0;
    float m_left = 0, m_top = 0, m_right = 0, m_bottom = 0;
    float m_attackMinX = 0, m_attackMaxX = 0, m_attackTop = 0, m_attackBottom = 0;
    float m_rangeX = 0, m_rangeY = 0;
    float m_attackSpeedFactor = 1;
    float m_moveSpeedFactor = 1;
    UnitSet m_front;
    UnitSet m_back;
    float m_hpTimer = 0, m_mpTimer = 0;
    float m_summonLife = 0;
    int m_hitIndex = 0;
    int m_order = 0;
    /// In descending order of the ability's id, as blows look through them.
    std::vector<std::pair<AbilityType*, float>> m_abilityChances;
};
