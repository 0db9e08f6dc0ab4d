#pragma once

#include "Classes/map/layer/BoardLayer.h"

#include <string>

class MapGround;
class MapItemForHeroAction;
class MapMenu;
class MapTeleporter;
class MiniMap;

/// All that is seen of a map: the ground that the player drags and taps, and the HUD and the mini-map over
/// it. Its `update` drives them all.
class MapLayer : public BoardLayer {
public:
    /// The buttons of the HUD that guides point at.
    enum MenuButton { kHomeButton, kMapTaskButton, kMiniMapButton };

    /// From its construction until it goes; null outside a map.
    static inline MapLayer* _currentInstance = nullptr;
    /// Null outside a map.
    [[nodiscard]] static MapGround* currentGround() {
        return _currentInstance ? _currentInstance->m_ground : nullptr;
    }

    MapLayer() { _currentInstance = this; }
    ~MapLayer() override;
    /// Null when the map's file is not loaded, or cannot be played.
    [[nodiscard]] static MapLayer* create(const std::string& path) { return engine::make<MapLayer>(path); }
    bool init(const std::string& path);

    [[nodiscard]] MapGround* getMapGround() const { return m_ground; }
    /// The ground calls it before it makes its objects, which look for it here.
    void setMapGround(MapGround* ground) { m_ground = ground; }

    // --- The HUD ---
    [[nodiscard]] MapMenu* getMapMenu() const { return m_menu; }
    /// Unfolds the HUD at once, so that the button can be pointed at. Null when there is no such button.
    engine::Node* showMenuButton(MenuButton button);

    // --- The mini-map ---
    [[nodiscard]] MiniMap* getMiniMap() const { return m_miniMap; }
    /// A door, a road block or a lever has changed.
    void updateMiniMapIcon(MapItemForHeroAction& item);
    /// Lets the player choose where to go from this one, which is lit from now on.
    void chooseTeleporter(MapTeleporter& from);

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

protected:
    void onTouchDrag(engine::Point delta) override;
    void onTouchDragEnd() override;
    void onTouchClick(engine::Point inWindow) override;

private:
    void focusHero(engine::Object*);
    void initReturnCampBtnTutoData(engine::Object*);
    void initMapTaskBtnTutoData(engine::Object*);

    MapGround* m_ground = nullptr;
    MapMenu* m_menu = nullptr;
    MiniMap* m_miniMap = nullptr;
};
