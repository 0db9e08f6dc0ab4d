#pragma once

#include "Classes/utils/MyScene.h"

/// The player's camp, or that of a friend whom he visits.
class CampScene : public MyScene {
public:
    CampScene();
    void onEnter() override;
};
