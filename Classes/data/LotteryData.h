#pragma once

#include "Classes/configs/TypeCountData.h"

#include <vector>

/// What can be won in the lottery of the camp.
class LotteryData {
public:
    /// Replaces the prizes.
    void fromJson(const Json::Value& json);
    [[nodiscard]] const std::vector<TypeCountData>& getPrizes() const { return m_prizes; }

private:
    std::vector<TypeCountData> m_prizes;
};
