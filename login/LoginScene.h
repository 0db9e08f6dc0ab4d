#pragma once

#include "Classes/utils/MyScene.h"

/// The title of the game, where everything begins and where the player returns to after an error.
class LoginScene : public MyScene {
public:
    LoginScene();
    void onEnter() override;
};
