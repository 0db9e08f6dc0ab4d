#pragma once

#include "Classes/utils/CompactArray.h"
#include "Classes/war/ArmTechs.h"
#include "Classes/war/Bonus.h"

#include <array>
#include <memory>
#include <vector>

class ArmyInfo;
class BattleManager;
class Hero;
class Unit;

/// One side of a battle: its units by row, its wall and hero, and whether it still fights.
class UnitArmy {
public:
    enum State { kFighting = 0, kWonState = 1, kLostState = 2 };
    static constexpr int kRows = 12;
    static constexpr int kRowCapacity = 14;
    using Rows = std::array<CompactArray<Unit>, kRows>;

    UnitArmy(BattleManager& battle, bool isLeft);
    ~UnitArmy();
    UnitArmy(const UnitArmy&) = delete;
    UnitArmy& operator=(const UnitArmy&) = delete;

    /// Totems and units of the record; of each technology the higher level stays.
    void initWithArmyInfo(const ArmyInfo& info);
    /// Places the unit in its row and gives it the army's bonuses. Null when the row is full or does not
    /// exist: the unit is gone then.
    Unit* addUnit(std::unique_ptr<Unit> unit);
    void startFight();
    void update(float dt);
    void win();
    void lose();

    void addDead(Unit* unit);
    /// Out of the battle; deletes the unit unless it was summoned. The others only before the fight starts.
    void removeUnit(Unit* unit);

    /// The army as it stands, without summoned units.
    [[nodiscard]] std::shared_ptr<ArmyInfo> getArmyInfo() const;

    [[nodiscard]] const Rows& getRows() const { return m_rows; }
    /// All but the wall; filled at the start.
    [[nodiscard]] const std::vector<Unit*>& getLivingUnits() const { return m_living; }
    /// In order of death, without the wall.
    [[nodiscard]] const std::vector<Unit*>& getDeadUnits() const { return m_dead; }
    /// Both null when there is none.
    [[nodiscard]] Unit* getWall() const { return m_wall; }
    [[nodiscard]] Hero* getHero() const { return m_hero; }
    [[nodiscard]] bool isLeft() const { return m_isLeft; }
    [[nodiscard]] State getState() const { return m_state; }
    [[nodiscard]] BonusSet& getBonusSet() { return m_bonuses; }
    [[nodiscard]] ArmTechs& getArmTechs() { return m_techs; }
    [[nodiscard]] UnitArmy* getEnemy() const { return m_enemy; }
    void setEnemy(UnitArmy* enemy) { m_enemy = enemy; }

private:
    void setUnitFrontBack(Unit* unit);
    void end(State state, void (Unit::*tell)());

    UnitArmy* m_enemy = nullptr;
    Rows m_rows;
    BattleManager& m_battle;
    std::vector<Unit*> m_dead;
    std::vector<Unit*> m_living;
    Unit* m_wall = nullptr;
    Hero* m_hero = nullptr;
    bool m_isLeft;
    State m_state = kFighting;
    BonusSet m_bonuses;
    ArmTechs m_techs;
    std::vector<std::unique_ptr<Unit>> m_removed;
    std::vector<Unit*> m_expired;  // empty between ticks
};
