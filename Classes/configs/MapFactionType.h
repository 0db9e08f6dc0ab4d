#pragma once

#include "Classes/configs/BetterEnum.h"

/// The side of an object on a map.
class MapFactionType : public BetterEnum<MapFactionType> {
public:
    using BetterEnum::BetterEnum;
    static MapFactionType unkown, self, friends, enemy, neutral, creep;
};
