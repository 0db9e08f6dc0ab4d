#pragma once

#include "Classes/utils/MyTransitionScene.h"

class Skeleton;

namespace engine {
class ColorLayer;
}

/// A flash goes out from a point of the old scene and leaves light, which fades from the new one.
class FlashTransitionScene : public MyTransitionScene {
public:
    FlashTransitionScene(MyScene* newScene, engine::Point flashPoint);
    static void showSwitchScene(MyScene* newScene, const engine::Point& flashPoint);

    void update(float seconds) override;

protected:
    void toHideOldState() override;
    void toSwitchState() override;
    void toShowNewState() override;

private:
    engine::Point m_flashPoint;
    Skeleton* m_flash = nullptr;
    AnimationPlayer* m_flashPlayer = nullptr;
    engine::ColorLayer* m_light = nullptr;
    Skeleton* m_sign = nullptr;
    AnimationPlayer* m_born = nullptr;
    AnimationPlayer* m_bornReversed = nullptr;
};
