#pragma once

#include "Classes/utils/MyScene.h"

/// A battle that the player fights.
class FightScene : public MyScene {
public:
    FightScene();
    void onEnter() override;
};
