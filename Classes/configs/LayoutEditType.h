#pragma once

#include "Classes/configs/BetterEnum.h"

/// What the dialog of saved line-ups does: save the present one into a slot, or read one.
class LayoutEditType : public BetterEnum<LayoutEditType> {
public:
    using BetterEnum::BetterEnum;
    static LayoutEditType let_save, let_read;
};
