#pragma once

#include "Classes/utils/MyTransitionScene.h"

namespace engine {
class Sprite;
}

/// The new scene pushes a picture of the old one off the screen.
class MoveTransitionScene : public MyTransitionScene {
public:
    using MyTransitionScene::MyTransitionScene;
    static void showSwitchScene(MyScene* newScene);

protected:
    void toHideOldState() override;
    void toShowNewState() override;

private:
    engine::Sprite* m_snapshot = nullptr;
};
