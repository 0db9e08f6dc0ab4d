#pragma once

#include "Classes/utils/MyScene.h"

/// Where the player sets up the formation that defends his camp.
class SetlayoutScene : public MyScene {
public:
    SetlayoutScene();
    void onEnter() override;
};
