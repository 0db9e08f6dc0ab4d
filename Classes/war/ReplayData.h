#pragma once

#include "Classes/data/JsonSerializable.h"

#include <memory>
#include <string>
#include <vector>

class ArmyInfo;
class BattleInput;

/// A recorded fight: seed, both armies as they stood at the start, and all inputs with their ticks.
///
/// Keys: "sd" seed, "v" version (2), "la" and "ra" army rows, "input" input rows, "lname", "rname", "llv",
/// "rlv", "skin". Such documents come from other players and the server.
class ReplayData : public JsonSerializable {
public:
    ReplayData();
    ~ReplayData() override;

    /// Why this document is no fight that can be run, or an empty text.
    [[nodiscard]] static std::string check(const Json::Value& document);

    void fromJson(const Json::Value& value, Json::Value* mirror = nullptr) override;
    [[nodiscard]] virtual Json::Value ToJson() const;
    /// Seed, version and inputs only.
    [[nodiscard]] Json::Value getInputJson() const;

    [[nodiscard]] const std::string& getLeftName() const { return m_leftName; }
    void setLeftName(const std::string& name) { m_leftName = name; }
    [[nodiscard]] const std::string& getRightName() const { return m_rightName; }
    void setRightName(const std::string& name) { m_rightName = name; }
    [[nodiscard]] int getLeftLevel() const { return m_leftLevel; }
    void setLeftLevel(int level) { m_leftLevel = level; }
    [[nodiscard]] int getRightLevel() const { return m_rightLevel; }
    void setRightLevel(int level) { m_rightLevel = level; }
    [[nodiscard]] int getSeed() const { return m_seed; }
    void setSeed(int seed) { m_seed = seed; }
    [[nodiscard]] const std::shared_ptr<ArmyInfo>& getLeftArmy() const { return m_leftArmy; }
    void setLeftArmy(std::shared_ptr<ArmyInfo> army) { m_leftArmy = std::move(army); }
    [[nodiscard]] const std::shared_ptr<ArmyInfo>& getRigthArmy() const { return m_rightArmy; }
    void setRightArmy(std::shared_ptr<ArmyInfo> army) { m_rightArmy = std::move(army); }
    [[nodiscard]] const std::string& getBgSkin() const { return m_bgSkin; }
    void setBgSkin(const std::string& skin) { m_bgSkin = skin; }
    [[nodiscard]] const std::vector<std::shared_ptr<BattleInput>>& getInputs() const { return m_inputs; }
    void addInput(std::shared_ptr<BattleInput> input) { m_inputs.push_back(std::move(input)); }
    [[nodiscard]] std::vector<std::vector<int>> getInputDatas() const;
    void initInputDatas(const std::vector<std::vector<int>>& rows);

private:
    std::string m_leftName;
    std::string m_rightName;
    int m_leftLevel = 0;
    int m_rightLevel = 0;
    int m_seed = 0;
    std::shared_ptr<ArmyInfo> m_leftArmy;
    std::shared_ptr<ArmyInfo> m_rightArmy;
    std::string m_bgSkin = "common";
    std::vector<std::shared_ptr<BattleInput>> m_inputs;
};
