#pragma once

#include "Classes/configs/EquipConfig.h"
#include "Classes/configs/HeroItemConfig.h"

struct UnitBattleData;

/// A piece of equipment as an item of the bag.
class HeroEquipConfig : public HeroItemConfig {
public:
    void fromJson(const Json::Value& json) override;
    [[nodiscard]] int getCoin() const override { return m_equip.getCoin(); }
    /// The value in zeus, rounded up.
    [[nodiscard]] int getZeus() const override;
    [[nodiscard]] int getLookId() const override { return m_equip.getLookId(); }

    /// The player's level that it takes.
    [[nodiscard]] int getLevel() const { return m_equip.getOpenLevel(); }
    [[nodiscard]] QualityType* getQualityType() const { return m_equip.getQualityType(); }
    [[nodiscard]] const EquipConfig& getEquipConfig() const { return m_equip; }

    /// Adds all that the piece can do to the hero's stats.
    void getHeroAbility(UnitBattleData& stats) const;
    /// The text of one of its abilities; empty past the last.
    [[nodiscard]] std::string getEffectInfo(int index) const;

private:
    EquipConfig m_equip;
};
