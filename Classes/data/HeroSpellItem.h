#pragma once

#include "Classes/configs/HeroSpellConfig.h"
#include "Classes/data/BattleItem.h"

/// A skill of the hero; its level is -1 until it is learned.
class HeroSpellItem : public BattleItem {
public:
    HeroSpellItem(int id, int level);

    [[nodiscard]] const HeroSpellConfig& getDataConfig() const { return m_config; }
    /// Mana and cool-down of a level, on one line or on two.
    [[nodiscard]] std::string getEffectInfo(int level, bool separateLines) const {
        return m_config.getEffectInfo(level, separateLines);
    }
    /// How the player casts it.
    [[nodiscard]] std::string getReleaseStyle() const { return m_config.getReleaseStyle(); }
    /// Puts the numbers of a level, as the hero on show would reach them, into a description.
    [[nodiscard]] std::string fillDescription(int level, const std::string& description) const;

private:
    using BattleItem::initiate;  // takes a count, not a level: make another skill instead

    HeroSpellConfig m_config;
};
