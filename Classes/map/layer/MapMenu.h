#pragma once

#include "Classes/map/layer/MapGoal.h"
#include "Classes/ui/HudLayer.h"

/// The HUD of a map: beside what the camp has too, the way home, the mini-map, and the map's goal. It shrinks
/// away while the map is dragged. The `MapLayer` calls its `update`.
class MapMenu : public HudLayer {
public:
    [[nodiscard]] static MapMenu* create() { return engine::make<MapMenu>(); }
    bool init();

    [[nodiscard]] CCScaleButton* getHomeBtn() const { return m_home; }
    [[nodiscard]] CCScaleButton* getMiniMapBtn() const { return m_miniMap; }
    /// Null when there is nothing left to win.
    [[nodiscard]] CCScaleButton* getMapTaskBtn() const { return m_mapTask; }

    void toScaleOut();
    void toScaleIn();
    /// Also unfolds it: every button is in its place at once.
    void toScaleInNow();

    void refresh() override;
    void onEnter() override;
    void update(float seconds) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

private:
    void backCampCallback();
    void menuMiniMapSwitchCallBack();
    void mapTasksCallback();
    void updateMapTaskState();
    void createMapTaskButton(bool isComplete);
    void removeMapTaskButton();
    void updateScale(float seconds);
    void setHudScale(float scale);

    CCScaleButton* m_home = nullptr;
    CCScaleButton* m_miniMap = nullptr;
    CCScaleButton* m_mapTask = nullptr;
    MapGoal::State m_mapTaskState = MapGoal::kNone;
    bool m_isGoingHome = false;

    bool m_isScaledIn = true;
    float m_hudScale = 1;
    /// Shrinking has folded the group of buttons.
    bool m_needsReopen = false;
};
