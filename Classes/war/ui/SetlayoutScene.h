#pragma once

#include "Classes/war/ui/WarScene.h"

/// Where the player sets up the formation that defends his camp.
class SetlayoutScene : public WarScene {
public:
    SetlayoutScene();
    void onEnter() override;
};
