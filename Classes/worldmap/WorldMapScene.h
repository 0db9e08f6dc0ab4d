#pragma once

#include "Classes/utils/MyScene.h"

/// The map of all maps.
class WorldMapScene : public MyScene {
public:
    WorldMapScene();
    void onEnter() override;
};
