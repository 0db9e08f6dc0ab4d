#pragma once

#include "Classes/configs/BetterEnum.h"

/// How a unit class strikes: the rows of the table of attack against defence.
class AttackType : public BetterEnum<AttackType> {
public:
    using BetterEnum::BetterEnum;
    static AttackType at_normal, at_sting, at_magic, at_hero;
};
