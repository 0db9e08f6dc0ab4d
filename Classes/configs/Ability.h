#pragma once

#include <string>
#include <vector>

class AbilityType;

namespace Json {
class Value;
}

/// Changes one stat of a unit, such as 120 more life. Equipment, looks and set bonuses have lists of these.
class Ability {
public:
    Ability() = default;
    Ability(AbilityType* type, float value) : value(value), type(type) {}
    /// A copy keeps the single value and the range, but not the list of values.
    Ability(const Ability& other)
        : value(other.value), v_min(other.v_min), v_max(other.v_max), type(other.type) {}
    Ability& operator=(const Ability& other) { return *this = Ability(other); }
    Ability(Ability&&) = default;
    Ability& operator=(Ability&&) = default;

    /// Reads {"t", "v": [values]} (a set bonus), or else {"t", "v_min", "v_max"} (a look). Missing members
    /// leave their fields as they are; an unknown type gives null.
    void initFromJson(const Json::Value& row, bool listForm);

    /// What counts: the first of the list, or the single value.
    [[nodiscard]] float getValue() const { return values.empty() ? value : static_cast<float>(values[0]); }

    /// The line for item screens in the player's language; empty without a type or a text for it.
    [[nodiscard]] std::string getAbilityInfo() const;

    float value = 0;
    float v_min = 0;
    float v_max = 0;
    AbilityType* type = nullptr;
    std::vector<double> values;  ///< one for each level, or the parts of one effect
};
