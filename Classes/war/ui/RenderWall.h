#pragma once

#include "Classes/war/ui/WarFigure.h"
#include "Classes/war/UnitListener.h"

#include <deque>

class RenderArmy;

/// An army's wall: one segment for each row, which shakes when it is hit and shows how much is left of the
/// whole. It blows up when its army loses.
class RenderWall : private UnitListener {
public:
    /// Rises in the battle's landscape, and follows the unit from now on. Both outlive it.
    RenderWall(Unit& wall, RenderArmy& army);
    ~RenderWall() override;

    void update(float dt);

    [[nodiscard]] Unit* getLogicWall() const { return &m_wall; }
    /// The side that it stands for, and the one that it is drawn on.
    [[nodiscard]] bool isLeft() const { return m_wall.isLeft(); }
    [[nodiscard]] bool isBattleLeft() const;
    /// 0 while it is whole, 3 when less than a quarter is left.
    [[nodiscard]] int getHealthLevel() const;
    /// The nearest segment for a row beyond the grid.
    [[nodiscard]] Skeleton* getSkeleton(int row) const;
    void setVisible(bool visible);

private:
    struct WallSkeleton {
        WallSkeleton(bool isLeft, int row, const std::string& skin);

        WarFigure figure;
        Bone* health;  ///< has one picture for each level; null in a broken skeleton
    };

    void showHurt(int row);
    void showExplore();

    void onStartFight() override {}
    void onStateChange(Unit::State now, Unit::State before) override;
    void onDoAttack() override {}
    void onDamage(Unit* attacker, int amount, bool critical) override;
    void onWeakenSuspend() override {}
    void onAddEffect(int /*effectId*/, Entity* /*cause*/) override {}
    std::pair<float, float> getUnitEffectPoint(Unit* attacker) override;

    Unit& m_wall;
    RenderArmy& m_army;
    std::deque<WallSkeleton> m_segments;  ///< by row
};
