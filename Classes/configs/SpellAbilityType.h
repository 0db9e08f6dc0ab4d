#pragma once

#include "Classes/configs/BetterEnum.h"

/// Attributes of a spell's levels, named as in the configuration.
class SpellAbilityType : public BetterEnum<SpellAbilityType> {
public:
    using BetterEnum::BetterEnum;
    static SpellAbilityType v, ap, spd, attach, dura, rg_x;
};
