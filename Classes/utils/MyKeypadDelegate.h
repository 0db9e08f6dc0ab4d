#pragma once

#include "engine/base/Object.h"
#include "engine/input/KeyDispatcher.h"

/// The device's back key: asks the player whether to go back to the login, or there to leave the game.
class MyKeypadDelegate : public engine::Object, public engine::KeyDelegate {
public:
    void keyBackClicked() override;

private:
    void quitGameCallback(int button, void* data);
    void quitToLoginSceneCallback(int button, void* data);
};
