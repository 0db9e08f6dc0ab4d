#pragma once

#include "Classes/configs/BetterEnum.h"

/// Technologies of the camp, studied in the town center; `fdefault` is none. See `TechsConfig`.
class TechType : public BetterEnum<TechType> {
public:
    using BetterEnum::BetterEnum;
    static TechType fdefault, arms, lab, store, mine, popu, wall, eng_max, recr;
};
