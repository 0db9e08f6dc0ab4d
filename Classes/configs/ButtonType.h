#pragma once

#include "Classes/configs/BetterEnum.h"

/// What the drum button of a battle offers: to begin (`bt_sword`) or to retreat (`bt_arrow`).
class ButtonType : public BetterEnum<ButtonType> {
public:
    using BetterEnum::BetterEnum;
    static ButtonType bt_sword, bt_arrow;
};
