#pragma once

#include "engine/stage/Layer.h"

class CCScaleButton;
class MapGround;
class MapItemForHeroAction;
class MapTeleporter;
class MiniFinger;
class MiniMapBack;
class MiniPath;
class MiniTelepLayer;
class MiniUnitsLayer;

/// A scroll with all that the hero has seen of the map. It shows either him and the landmarks, or the lit
/// teleporters, of which the player picks the one to go to.
///
/// It is hidden at first. While it is seen it takes every touch, and counts as an open dialog. The `MapLayer`
/// calls its `update`.
class MiniMap : public engine::Layer {
public:
    [[nodiscard]] static MiniMap* create(const MapGround& ground) { return engine::make<MiniMap>(ground); }
    bool init(const MapGround& ground);

    /// `teleporterId` is the one at which the hero stands. Does nothing while it is seen.
    void show(bool teleportMode, int teleporterId);
    /// Rolls it up.
    void hide();

    void lightUpTelep(const MapTeleporter& teleporter);
    void updateIcon(const MapItemForHeroAction& item);

    void update(float seconds) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void addName();
    void addLayers(const MapGround& ground);
    void addCloseButton();
    void showContent();
    void hideContent();
    void vanish();

    MiniMapBack* m_frame = nullptr;
    engine::Node* m_content = nullptr;  // all on the scroll but the close button
    MiniTelepLayer* m_teleporters = nullptr;
    MiniUnitsLayer* m_units = nullptr;
    MiniFinger* m_finger = nullptr;
    CCScaleButton* m_close = nullptr;
    int m_pressedId = -1;
};
