#pragma once

#include "Classes/configs/BetterEnum.h"

/// The two lists of a union: its members, and those who ask to join.
class UnionMembersType : public BetterEnum<UnionMembersType> {
public:
    using BetterEnum::BetterEnum;
    static UnionMembersType formal, informal;
};
