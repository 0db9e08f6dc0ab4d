#pragma once

#include "Classes/configs/Ability.h"

class GlobalType;

/// What a hero gains by wearing the pieces of one suit.
struct SetBonusConfig {
    GlobalType* hero = nullptr;
    int group = 0;    ///< the suit
    Ability ability;  ///< its list has one value for each step of the bonus
};
