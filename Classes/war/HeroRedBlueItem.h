#pragma once

class Hero;
struct HeroRedBlueConfig;

/// A hero's bottle of life or mana potions, 10 at most.
class HeroRedBlueItem {
public:
    enum State { kEmpty = 0, kCooling = 1, kReady = 2 };

    HeroRedBlueItem(Hero& hero, bool isHp);
    virtual ~HeroRedBlueItem() = default;
    /// Once the hero wears its equipment, which decides how much a potion restores.
    void fill(int count);

    virtual void update(float dt);
    /// Ready for the fight, unless empty.
    void startFight();
    /// Drinks one, when the bottle is ready.
    void execute();

    [[nodiscard]] State getState() const { return m_state; }
    [[nodiscard]] int getCount() const { return m_count; }
    [[nodiscard]] bool isHpItem() const { return m_isHp; }
    /// 0 to 1: how much of the pause is over.
    [[nodiscard]] float getPercent() const;

private:
    Hero& m_hero;
    bool m_isHp;
    int m_count = 0;
    const HeroRedBlueConfig* m_config;
    State m_state = kEmpty;
    float m_elapsed = 0;
    float m_amount = 0;
};
