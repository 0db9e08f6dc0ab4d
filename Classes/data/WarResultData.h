#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/data/JsonSerializable.h"

#include <string>
#include <vector>

/// How a fight has ended, as the server tells. `win` and `fightType` are for whoever ran the fight to set.
class WarResultData : public JsonSerializable {
public:
    void fromJson(const Json::Value& json, Json::Value* mirror) override;
    /// What a recording keeps of it.
    [[nodiscard]] Json::Value ToJson() const;
    /// Takes pairs of class id and count.
    void setLossData(const std::vector<int>& pairs);

    int rate = 0;
    int star = 0;
    bool win = false;
    int fightType = 0;  ///< as in the fight's data
    Json::Value replay;
    std::vector<ClassType_CountData> loss;
    std::vector<Reward> rewards;
    int hurt = 0;
    std::string tip;
    std::vector<Reward> rewards2;
    int overCoin = 0;       ///< coins for which the storehouse had no room
    bool openNext = false;  ///< the victory has opened the next map
    bool hasResult = false;
};
