#pragma once

#include "Classes/utils/MyScene.h"

/// A map that the hero walks on.
class MapScene : public MyScene {
public:
    MapScene();
    void onEnter() override;
};
