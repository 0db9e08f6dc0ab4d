#pragma once

#include "Classes/war/ui/RenderUnit.h"

#include <optional>

class Hero;
class HeroTipAI;

/// The view of a hero: dressed in what he wears, with his spells and, for the player's, with tips.
///
/// The left hero's casts post `Msg_HeroSpell_Launch`; his death posts `Msg_MyHeroDead`. Neither has an
/// object.
class RenderHero : public RenderUnit {
public:
    RenderHero(RenderArmy& army, Hero& hero);
    ~RenderHero() override;

    [[nodiscard]] Hero* getLogicHero() const { return &m_hero; }

    void update(float dt) override;
    void displaySpell() override;
    void displaySpellFinish() override;

private:
    /// What the spell shows on the field.
    void showSpellInWarEffect();
    void showClaws();

    Hero& m_hero;
    std::unique_ptr<HeroTipAI> m_tips;  ///< null for enemies and in replays
    int m_spellId = 0;                  ///< of the last cast, until that is finished
    std::optional<float> m_clawsDelay;
};
