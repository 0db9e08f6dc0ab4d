#pragma once

#include "Classes/war/SpellPoint.h"

#include <vector>

class Hero;
class SpellConfig;
class Unit;

/// One spell of a hero: its cool-down and what it is aimed at.
class SpellLauncher {
public:
    enum State { kIdle = 0, kCoolingDown = 1, kReady = 2 };

    SpellLauncher(Hero& hero, int spellId, int level, const SpellConfig& config);
    virtual ~SpellLauncher() = default;

    virtual void update(float dt);
    virtual void toIdleState();
    /// Begins the cool-down with this share of it already done.
    virtual void toCoolDown(float done);
    virtual void toReady();
    /// Takes the mana and casts at what has been aimed at.
    virtual void launchSpell();

    void aim(std::vector<SpellPoint> points, std::vector<Unit*> units);

    [[nodiscard]] const std::vector<SpellPoint>& getPoints() const { return m_points; }

    [[nodiscard]] State getState() const { return m_state; }
    [[nodiscard]] int getSpellID() const { return m_spellId; }
    [[nodiscard]] int getSpellLevel() const { return m_level; }
    [[nodiscard]] const SpellConfig& getConfig() const { return m_config; }
    [[nodiscard]] float getSpellRange() const;
    /// Seconds, shortened by the hero's equipment.
    [[nodiscard]] float getSpellCDTime() const;
    /// 0 to 1: how much of the cool-down is done.
    [[nodiscard]] float getPercent() const;
    [[nodiscard]] bool isTap() const;
    [[nodiscard]] bool isDrag() const;
    [[nodiscard]] bool isPassive() const;
    [[nodiscard]] int getCostMp() const;

private:
    Hero& m_hero;
    int m_spellId;
    int m_level;
    const SpellConfig& m_config;
    State m_state = kIdle;
    float m_elapsed = 0;
    std::vector<SpellPoint> m_points;
    std::vector<Unit*> m_units;
};
