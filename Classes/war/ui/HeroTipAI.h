#pragma once

#include <array>
#include <optional>

class RenderHero;

/// Lets the player's hero think of what could be done now: drink a potion, cast a spell. A tip comes as soon
/// as it holds, and again every few seconds. Silent while he casts by himself.
class HeroTipAI {
public:
    /// Also the picture in the bubble.
    enum TipType { kHpPotion = 0, kMpPotion = 1, kSpell = 2 };

    /// The view owns it.
    explicit HeroTipAI(RenderHero& view) : m_view(view) {}

    void updateTipAI(float dt);
    [[nodiscard]] bool checkTipTypeValid(TipType type) const;

private:
    /// False when the tip does not hold.
    bool checkAndShowHeroTip(TipType type);
    void showHeroTipWarEffect(TipType type);
    /// Draws how long that tip now keeps quiet.
    void reComputeHeroTipState(TipType type);

    RenderHero& m_view;
    std::array<std::optional<float>, 3> m_waits;  ///< by type: seconds until a tip is repeated
};
