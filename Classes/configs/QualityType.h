#pragma once

#include "Classes/configs/BetterEnum.h"

/// Quality of a piece of equipment.
class QualityType : public BetterEnum<QualityType> {
public:
    using BetterEnum::BetterEnum;
    static QualityType qt_general, qt_noble, qt_fabulous, qt_brilliant;
};
