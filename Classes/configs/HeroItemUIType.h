#pragma once

#include "Classes/configs/BetterEnum.h"

/// Slots of the hero's equipment. The name after its last "_" is the slot's key in the hero's data.
class HeroItemUIType : public BetterEnum<HeroItemUIType> {
public:
    using BetterEnum::BetterEnum;
    static HeroItemUIType el_helmet, el_weapon, el_cloth, el_pants, el_shoe, el_decorate, el_skill, el_patch,
        el_prop, el_noitem;
};
