#pragma once

#include "engine/sprites/Sprite.h"

#include <string>

class WarController;

/// The landscape of a battle, stretched over the screen.
///
/// Its right edge fits its left one. From wave to wave the army moves on by half a screen, so every second
/// wave is shown with the two halves swapped. The scene's group has the picture, and releases it.
class WarBackGround : public engine::Sprite {
public:
    /// The controller is only kept for others to ask; it may be null.
    [[nodiscard]] static WarBackGround* create(WarController* controller);
    bool init(WarController* controller);

    /// A landscape that there is no picture of becomes "common".
    void setImageData(const std::string& skin, bool swapHalves);
    [[nodiscard]] const std::string& getSkinName() const { return m_skin; }
    [[nodiscard]] WarController* getWarController() const { return m_controller; }
    /// Draws half a screen more on the right, for the way to the next wave.
    void showNextBackGround() { m_showsNext = true; }

    // The sky darkens for some spells.
    void toGrayColor();
    void toWhiteColor();
    void resetColor();

    void draw(engine::Renderer& renderer) override;

private:
    void tintTo(std::uint8_t brightness);

    WarController* m_controller = nullptr;
    std::string m_skin = "common";
    bool m_swapsHalves = false;
    bool m_showsNext = false;
};
