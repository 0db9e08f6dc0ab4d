#pragma once

#include "Classes/ui/TouchHold.h"
#include "Classes/ui/TouchShield.h"

/// The overlay that asks the player to wait. It takes all touches at once, but is seen only when the wait
/// gets long. It ends with its scene.
class WaitIndicator : public TouchShield {
public:
    /// Seconds until it is seen once it has been asked for. Goes back to 1 after each wait.
    static inline float s_delay = 1;

    /// The one on the screen, or one that could be; ask again instead of keeping it.
    [[nodiscard]] static WaitIndicator* getInstance();
    bool init();

    static void showWaiting();
    static void hideWaiting();
    [[nodiscard]] static bool isWaiting();

    /// Lets the veil and the spinner be seen now.
    void show();
    void hide();
    [[nodiscard]] bool isSeen() const { return m_veil->isVisible(); }

    void onExit() override;

private:
    engine::Node* m_veil = nullptr;
    engine::Node* m_spinner = nullptr;
    TouchHold m_touchHold;
};
