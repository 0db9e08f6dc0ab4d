#pragma once

#include "Classes/data/JsonSerializable.h"

#include <memory>

class ArmyInfo;

/// A formation that fights and screens share: whoever changes its army changes it for all.
class BattleLayout : public JsonSerializable {
public:
    BattleLayout() = default;
    explicit BattleLayout(std::shared_ptr<ArmyInfo> army) : m_army(std::move(army)) {}

    /// Replaces the army by that of the rows. Rows that cannot fight give an empty army.
    void fromJson(const Json::Value& rows, Json::Value* mirror) override;
    /// {"army": rows}
    [[nodiscard]] Json::Value ToJson() const;

    /// Null until there is one.
    [[nodiscard]] const std::shared_ptr<ArmyInfo>& getArmyInfo() const { return m_army; }
    void setArmyInfo(std::shared_ptr<ArmyInfo> army) { m_army = std::move(army); }

    /// Puts a wall with this life behind the army.
    void setWall(int life);

    /// The hero's; 0 without one.
    [[nodiscard]] int getLevel() const;
    /// The room that the units take in the camp. Hero and wall take none.
    [[nodiscard]] int getPopulation() const;

private:
    std::shared_ptr<ArmyInfo> m_army;
};
