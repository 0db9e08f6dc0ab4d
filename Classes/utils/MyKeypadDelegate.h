#pragma once

#include "engine/base/Object.h"
#include "engine/input/KeyDispatcher.h"

/// The device's back key: asks the player whether to go back to the login, or there to leave the game.
class MyKeypadDelegate : public engine::Object, public engine::KeyDelegate {
public:
    void keyBackClicked() override;
    /// For a question whether to go home: ends the visit to a friend's camp, else opens the player's own.
    void quitToCampSceneCallback(int button, void* data);

private:
    void quitGameCallback(int button, void* data);
    void quitToLoginSceneCallback(int button, void* data);
};
