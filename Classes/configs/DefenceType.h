#pragma once

#include "Classes/configs/BetterEnum.h"

/// What a unit class defends itself with: the columns of the table of attack against defence.
class DefenceType : public BetterEnum<DefenceType> {
public:
    using BetterEnum::BetterEnum;
    static DefenceType dt_none, dt_light, dt_heavy, dt_hero;
};
