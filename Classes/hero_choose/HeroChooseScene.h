#pragma once

#include "Classes/utils/MyScene.h"

/// Where a new player chooses his first hero.
class HeroChooseScene : public MyScene {
public:
    HeroChooseScene();
    void onEnter() override;
};
