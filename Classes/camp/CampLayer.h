#pragma once

#include "Classes/camp/buildings/CampBuilding.h"
#include "Classes/ui/MyWidgetLayer.h"

class CampBackGround;

namespace engine {
class ParallaxNode;
}

/// The whole camp: the landscape, which scrolls under a finger and coasts on, and the HUD over it.
///
/// It takes every touch that no dialog does, and hands it to the HUD or to the foreground.
class CampLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static CampLayer* create() { return engine::make<CampLayer>(); }
    bool init();
    void onEnter() override;
    void update(float seconds) override;

    /// Scrolls until the building's left edge is in the middle of the screen, the gate's a little before it.
    /// Without a time that is done at once, and nobody is called; nothing happens for a type without a
    /// building.
    void goToBuilding(CampBuilding::CampBuildingType type, float seconds,
                      const engine::Callback<void()>& onArrival = {});
    /// Whether it is coasting.
    [[nodiscard]] bool getIsMoving() const;

    void setCampUIVisible(bool visible);
    /// Whether a dialog is open, in the HUD or in the scene.
    [[nodiscard]] bool existDialog() const;

    [[nodiscard]] engine::ParallaxNode* getCCParallaxNode() const { return m_landscape; }
    [[nodiscard]] CampBackGround* getCampBackGround() const { return m_background; }
    [[nodiscard]] CampForeground* getCampForeground() const { return m_foreground; }
    [[nodiscard]] CampUI* getCampUI() const { return m_hud; }

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    /// The nearest position of the landscape that shows nothing beyond its ends.
    [[nodiscard]] float keepInBounds(float x) const;
    void coast();

    engine::ParallaxNode* m_landscape = nullptr;
    CampBackGround* m_background = nullptr;
    CampForeground* m_foreground = nullptr;
    CampUI* m_hud = nullptr;
    engine::Ref<engine::Touch> m_finger;
    float m_lastDx = 0;
};
