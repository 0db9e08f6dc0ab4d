#pragma once

#include "Classes/war/UnitInfo.h"

class EquipConfig;

/// A hero with spells, potions and worn equipment.
///
/// Row: the unit's four, -1, (spell id, level)..., -1, red potions, blue potions, number of pieces,
/// (equipment type id, its record)..., -1.
class HeroInfo : public UnitInfo {
public:
    static std::shared_ptr<HeroInfo> create(ClassType* type, int level, int column, int row);
    static std::shared_ptr<HeroInfo> create(const std::vector<int>& row, int version);

    [[nodiscard]] std::vector<int> getData() const override;
    int initiate(const std::vector<int>& row, int version) override;

    /// Pairs of spell id and level.
    [[nodiscard]] const std::vector<int>& getSpells() const { return m_spells; }
    void setSpells(std::vector<int> spells) { m_spells = std::move(spells); }
    [[nodiscard]] int getRedCount() const { return m_redCount; }
    [[nodiscard]] int getBlueCount() const { return m_blueCount; }
    void setItemCounts(int red, int blue);
    /// The number of pieces, then type id and record of each.
    [[nodiscard]] const std::vector<int>& getEquipData() const { return m_equipData; }
    void setEquipData(std::vector<int> data) { m_equipData = std::move(data); }
    /// What the hero wears, read from the equipment data up to the first piece of an unknown type.
    [[nodiscard]] std::vector<std::shared_ptr<EquipConfig>> getEquips() const;
    /// The looks of what the hero wears.
    [[nodiscard]] std::vector<int> getEquipIds() const;
    /// Which portrait is shown; not part of the row.
    [[nodiscard]] int getIconIndex() const { return m_iconIndex; }
    void setIconIndex(int index) { m_iconIndex = index; }

private:
    std::vector<int> m_spells;
    int m_redCount = 0;
    int m_blueCount = 0;
    std::vector<int> m_equipData;
    int m_iconIndex = 0;
};
