#pragma once

#include <vector>

class Entity;
class Hero;
class SpellLauncher;

/// Casts a hero's spells by itself; for the player's hero it also takes and drinks potions. All it decides
/// is posted to the battle like a player's touch.
class HeroAI {
public:
    /// Seconds that a ready spell waits, and between any two casts.
    static constexpr float kSpellWaitTime = 0.6f;
    static constexpr float kSpellGap = 5.0f;

    explicit HeroAI(Hero& hero);
    virtual ~HeroAI() = default;

    void update(float dt);
    void setEnabled(bool enabled) { m_enabled = enabled; }
    bool tryLaunchSpell(SpellLauncher& launcher);

private:
    void castSpells(float dt);
    void pickUpPotions();
    void drinkPotions();

    Hero& m_hero;
    std::vector<float> m_waits;
    float m_gap = 0;
    bool m_enabled = true;
    std::vector<Entity*> m_potions;  ///< empty between ticks
};
