#pragma once

#include "Classes/camp/buildings/CampBuilding.h"

class BarrackBoard;
class RenderUnitOut;
class RenderWallGuardMan;

/// The barracks' building: a house behind a wall, on which a pikeman walks. It shakes while recruits are
/// trained, and lets each out through its door.
class BarracksWall : public CampBuilding {
public:
    BarracksWall();
    ~BarracksWall() override;
    bool init(CampForeground* foreground, WidgetLayout* widget);
    void update(float seconds) override;
    void setScale(float scale) override;
    void onOver(const std::string& state) override;
    void onKeyPoint(const std::string& state) override;

    [[nodiscard]] AnimItem* getBackWall() const { return m_backWall; }
    [[nodiscard]] RenderWallGuardMan* getWallMan() const { return m_wallMan; }
    [[nodiscard]] BarrackBoard* getBarrackBoard() const { return m_board; }

private:
    void open() override;
    void addWalls();
    /// Moves a wall's skeleton into the child of that name, if there is one.
    void putWall(const AnimItem& wall, const std::string& place);
    void updateStand(float seconds);
    void onRecruitFinished();
    void sendOut(RenderUnitOut& recruit);

    engine::Ref<AnimItem> m_backWall;
    engine::Ref<RenderWallGuardMan> m_wallMan;
    BarrackBoard* m_board = nullptr;
    float m_standTime = 0;
};
