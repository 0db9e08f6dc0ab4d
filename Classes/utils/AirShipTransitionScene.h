#pragma once

#include "Classes/utils/MyTransitionScene.h"

class SwitchProgress;

namespace engine {
class Action;
class ColorLayer;
}  // namespace engine

/// The screen rises into the sky, where an air ship flies until all is loaded, and sinks down to the new
/// scene.
class AirShipTransitionScene : public MyTransitionScene {
public:
    using MyTransitionScene::MyTransitionScene;
    static void showSwitchScene(MyScene* newScene);

    void update(float seconds) override;

protected:
    void toHideOldState() override;
    void toShowNewState() override;
    void displayWhenSwitch(float seconds) override;

private:
    void scatterClouds();
    /// Moves the sky and the scene together by so many screen heights, and then calls the function.
    void slide(engine::Node* scene, float heights, void (AirShipTransitionScene::*then)());

    engine::ColorLayer* m_sky = nullptr;
    AnimationPlayer* m_airShip = nullptr;
    AnimationPlayer* m_clouds = nullptr;
    SwitchProgress* m_bar = nullptr;
};
