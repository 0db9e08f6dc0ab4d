#pragma once

#include "Classes/utils/MyTransitionScene.h"

class Skeleton;
class SwitchProgress;

namespace engine {
class NineSlice;
}

/// A door closes over the old scene and opens on the new one; a bar on it tells how much is loaded.
class CommonTransitionScene : public MyTransitionScene {
public:
    using MyTransitionScene::MyTransitionScene;
    static void showSwitchScene(MyScene* newScene);

    void update(float seconds) override;

protected:
    void toHideOldState() override;
    void toSwitchState() override;
    void toShowNewState() override;
    void displayWhenSwitch(float seconds) override;

private:
    void showBar(bool visible);

    AnimationPlayer* m_comeIn = nullptr;
    AnimationPlayer* m_getOut = nullptr;
    SwitchProgress* m_bar = nullptr;
    engine::NineSlice* m_barFrame = nullptr;
};
