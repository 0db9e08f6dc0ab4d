#pragma once

#include "Classes/configs/HeroItemConfig.h"

class SpellConfig;
struct UnitBattleData;

/// A spell as an item of the hero. Its texts are empty when the game does not know the spell: the ids come
/// from the server.
class HeroSpellConfig : public HeroItemConfig {
public:
    void initiate(int id);

    [[nodiscard]] int getID() const { return m_id; }
    [[nodiscard]] int getLookId() const override { return m_id; }
    [[nodiscard]] int getCoin() const override { return 0; }
    [[nodiscard]] int getZeus() const override { return 0; }
    /// Null when the game does not know the spell.
    [[nodiscard]] const SpellConfig* getSpellConfig() const { return m_spell; }

    /// How the player casts it.
    [[nodiscard]] std::string getReleaseStyle() const;
    /// Puts the numbers of a level into the localized description; see `SpellConfig::fillDescription`. A
    /// spell that is not learnt yet (-1) is described at its first level.
    [[nodiscard]] std::string fillDescription(int level, const std::string& description,
                                              const UnitBattleData& equipment,
                                              const UnitBattleData& hero) const;
    /// Mana and cool-down of a level, on one line or on two; empty for a level that does not exist.
    [[nodiscard]] std::string getEffectInfo(int level, bool separateLines) const;

private:
    int m_id = 0;
    const SpellConfig* m_spell = nullptr;
};
