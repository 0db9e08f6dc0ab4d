#pragma once

#include "Classes/configs/BetterEnum.h"

/// Technologies of the laboratory: life, attack of one kind, defence of one kind; `fdefault` is none.
class ArmTechType : public BetterEnum<ArmTechType> {
public:
    using BetterEnum::BetterEnum;
    static ArmTechType fdefault, life_value, at_normal, at_sting, at_magic, dt_none, dt_light, dt_heavy;
};
