#pragma once

#include "Classes/utils/MyScene.h"

/// A battle that is shown again.
class ReplayScene : public MyScene {
public:
    ReplayScene();
    void onEnter() override;
};
