#pragma once

#include "Classes/configs/BetterEnum.h"

/// Where a material can be won: maps, elite maps, the world boss, the test tower, the mystery land.
class RewardSourceType : public BetterEnum<RewardSourceType> {
public:
    using BetterEnum::BetterEnum;
    static RewardSourceType rs_map, rs_map2, rs_worldboss, rs_testtower, rs_wonder;
};
