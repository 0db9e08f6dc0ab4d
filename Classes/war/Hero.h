#pragma once

#include "Classes/war/HeroRedBlueItem.h"
#include "Classes/war/Unit.h"

#include <memory>
#include <vector>

class Ability;
class EquipConfig;
class HeroAI;
class HeroInfo;
class SpellLauncher;

/// A unit with spells, two bottles and equipment. What a player does with it is posted to the battle.
class Hero : public Unit {
public:
    Hero(const std::shared_ptr<HeroInfo>& info, bool isLeft, BattleManager& battle);
    ~Hero() override;

    void update(float dt) override;
    void startFight() override;
    void toSpell(SpellLauncher* launcher) override;
    void toDead() override;

    /// Casts at a point, or at whom the spell finds there, in the next tick.
    void postLaunchSpell(int spellId, int level, float x, float y);
    void postUseHeroItem(bool isHp);

    /// Null when the hero has not learned it.
    [[nodiscard]] SpellLauncher* getHeroSpell(int spellId) const;
    [[nodiscard]] const std::vector<std::unique_ptr<SpellLauncher>>& getLaunchers() const {
        return m_launchers;
    }
    /// The spell that it casts now, or null.
    [[nodiscard]] const SpellLauncher* getCurrentLauncher() const { return m_currentLauncher; }
    /// Seconds that this keeps it busy.
    [[nodiscard]] float getSpellTime() const { return m_spellTime; }
    [[nodiscard]] HeroRedBlueItem& getItem(bool isHp) { return isHp ? m_hpItem : m_mpItem; }
    [[nodiscard]] const std::shared_ptr<HeroInfo>& getHeroInfo() const { return m_heroInfo; }

    /// Null takes away what casts by itself.
    void setHeroAI(std::unique_ptr<HeroAI> ai);
    /// Lets the hero cast by itself, or not. The right hero always starts so, the left one never.
    void setSpellHosing(bool hosting);
    [[nodiscard]] bool isSpellHosting() const { return m_hosting; }

    [[nodiscard]] bool isWeak() const;
    [[nodiscard]] std::vector<int> getActiveEquipsID() const;
    /// Raises a stat for this fight. Abilities with a list of values raise other stats than single ones.
    void addAbility(AbilityType* type, float value);
    void addAbility(const Ability& ability);
    /// Keeps the hero casting for longer.
    void extendSpellTime(float seconds) { m_spellTime += seconds; }

protected:
    void spelling() override;

private:
    void initSpells();
    void initEquips();

    std::shared_ptr<HeroInfo> m_heroInfo;
    std::vector<std::unique_ptr<SpellLauncher>> m_launchers;
    std::vector<std::shared_ptr<EquipConfig>> m_equips;
    SpellLauncher* m_currentLauncher = nullptr;
    float m_spellTime = 0;
    HeroRedBlueItem m_hpItem{*this, true};
    HeroRedBlueItem m_mpItem{*this, false};
    std::unique_ptr<HeroAI> m_ai;
    bool m_hosting;
};
