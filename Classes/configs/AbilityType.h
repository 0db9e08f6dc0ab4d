#pragma once

#include "Classes/configs/BetterEnum.h"

/// Stats that equipment and set bonuses change, named as in the configuration.
class AbilityType : public BetterEnum<AbilityType> {
public:
    using BetterEnum::BetterEnum;
    static AbilityType hp, mp, ar, at, crt, aspd, mspd, ahp, amp, athp, atmp, slow, fr, stun, fire, poi, cd,
        miss, ret, rhm, aspu, ext, hpp, mpp, arh, ide, irh, aar, erg;
};
