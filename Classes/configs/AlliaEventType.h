#pragma once

#include "Classes/configs/BetterEnum.h"

/// What the log of a union tells.
class AlliaEventType : public BetterEnum<AlliaEventType> {
public:
    using BetterEnum::BetterEnum;
    static AlliaEventType join, exit, kick, upg, dona, help, geteq, set_vice, fire_vice, admin_leave,
        wonder_win;
};
