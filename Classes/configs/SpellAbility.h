#pragma once

class SpellAbilityType;

/// One attribute of a spell's level.
struct SpellAbility {
    SpellAbility(SpellAbilityType* type, float value) : value(value), type(type) {}

    float value;
    SpellAbilityType* type;  ///< null for an unknown name
};
