#pragma once

#include "Classes/utils/MyScene.h"

/// The mystery land: a long way of fights and treasures, which the player passes one after the other.
class MysteryScene : public MyScene {
public:
    MysteryScene();
    void onEnter() override;
};
