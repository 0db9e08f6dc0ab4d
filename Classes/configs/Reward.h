#pragma once

#include "Classes/configs/SPara.h"
#include "Classes/configs/TypeCountData.h"

/// One entry of what is won, or of what a task asks for. Lists of them are held by value.
class Reward : public TypeCountData {
public:
    using TypeCountData::TypeCountData;
    Reward(const GlobalType* type, int count);

    /// The pairs of a member of the object; none when it is missing.
    [[nodiscard]] static std::vector<Reward> TryGetRegularRewards(const Json::Value& object,
                                                                  const char* key = SPara::kReward) {
        return getVectorFromJson<Reward>(JsonUtil::member(object, key));
    }
    [[nodiscard]] static std::vector<Reward> TryGetRandomRewards(const Json::Value& object) {
        return TryGetRegularRewards(object, SPara::kRandomReward);
    }
    /// From numbers separated by ",".
    [[nodiscard]] static std::vector<Reward> getRewardsfromString(const std::string& text) {
        return getVectorFromString<Reward>(text);
    }
};
