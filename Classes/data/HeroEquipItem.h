#pragma once

#include "Classes/configs/HeroEquipConfig.h"
#include "Classes/data/BattleItem.h"

/// A piece of equipment, in the bag, worn or for sale.
class HeroEquipItem : public BattleItem {
public:
    /// Also reads the piece's record alone, as the hero's data and the store have it.
    void fromJson(const Json::Value& json) override;

    [[nodiscard]] int getItemStrId() const override { return getLookID(); }
    /// The player's level that it takes.
    [[nodiscard]] int getLevel() const override { return m_config.getLevel(); }
    [[nodiscard]] const HeroEquipConfig& getDataConfig() const { return m_config; }
    /// The slot; null for a look that the game does not know.
    [[nodiscard]] HeroItemUIType* getUIType() const { return m_config.getUIType(); }
    [[nodiscard]] QualityType* getQualityType() const { return m_config.getQualityType(); }
    /// The text of one of its abilities; empty past the last.
    [[nodiscard]] std::string getEffectInfo(int index) const { return m_config.getEffectInfo(index); }
    /// Adds what the piece can do to the hero's stats.
    void getHeroAbility(UnitBattleData& stats) const { m_config.getHeroAbility(stats); }

    /// The suit that it belongs to, or -1.
    [[nodiscard]] int getGroup() const { return m_group; }
    void setGroup(int group) { m_group = group; }

private:
    void readRecord(const Json::Value& record);

    HeroEquipConfig m_config;
    int m_group = -1;
};
