#pragma once

#include "Classes/data/JsonSerializable.h"

#include <memory>
#include <string>

class ArmyInfo;

/// A formation that fights and screens share: whoever changes its army changes it for all.
class BattleLayout : public JsonSerializable {
public:
    BattleLayout() = default;
    explicit BattleLayout(std::shared_ptr<ArmyInfo> army) : m_army(std::move(army)) {}

    /// Why these rows cannot fight, or an empty text. Ask before a fight against what the server has sent: a
    /// wave, another player's guard.
    [[nodiscard]] static std::string check(const Json::Value& rows);
    /// Replaces the army by that of the rows, unchecked: the player's own guard keeps a unit of a level that
    /// these tables lack. Only rows of no known class or outside the field are left out.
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
