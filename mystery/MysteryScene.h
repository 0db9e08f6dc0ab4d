#pragma once

#include "Classes/utils/MyScene.h"

/// The mystery land.
class MysteryScene : public MyScene {
public:
    MysteryScene();
    void onEnter() override;
};
