#pragma once

#include "Classes/utils/MyScene.h"

class MapTipsLayer;

/// The map of all maps: a dialog over a picture of the screen that the player has come from, which the caller
/// takes with `UIHelper::screenshot`. Closing it leads to the camp.
class WorldMapScene : public MyScene {
public:
    WorldMapScene();
    void onEnter() override;
    void update(float seconds) override;

    /// Loads the camp, and then goes there.
    void asyncLoadResource();

private:
    enum class Phase { Loading, Shown, Leaving };

    void showWorldMap();
    void addShade();
    void toCancelShade();
    void backToCampScene();
    void showWaiting();
    void hideWaiting();

    Phase m_phase = Phase::Loading;
    bool m_isWaiting = false;
    engine::Node* m_shade = nullptr;
    MapTipsLayer* m_tips = nullptr;
};
