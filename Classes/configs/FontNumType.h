#pragma once

#include "Classes/configs/BetterEnum.h"

/// Bitmap fonts of numbers: member `red0` is the file "fonts/num_red0_hd.fnt".
class FontNumType : public BetterEnum<FontNumType> {
public:
    using BetterEnum::BetterEnum;
    static FontNumType red0, red1, blue0, blue1;
};
