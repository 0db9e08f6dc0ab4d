#pragma once

#include "Classes/configs/BetterEnum.h"

/// Difficulty of a map of the world.
class MapType : public BetterEnum<MapType> {
public:
    using BetterEnum::BetterEnum;
    static MapType normal, elite;
};
