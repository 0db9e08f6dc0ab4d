#pragma once

#include "Classes/utils/MyScene.h"

class WelcomeLayer;

/// The title of the game, where everything begins and where the player returns to after an error.
class LoginScene : public MyScene {
public:
    LoginScene();
    void onEnter() override;
    void onExit() override;

    /// Null while it is not on stage.
    [[nodiscard]] WelcomeLayer* getWelcomeLayer() const { return m_welcome; }

private:
    WelcomeLayer* m_welcome = nullptr;
};
