#pragma once

#include "Classes/configs/SpellConfig.h"
#include "Classes/war/SpellPoint.h"

#include <vector>

class Hero;
class Unit;

/// One cast of a spell.
struct SpellCast {
    Hero& caster;
    const SpellConfig& config;
    int level;
    const SpellConfig::LevelConfig& numbers;  ///< of the level
    std::vector<SpellPoint> points;           ///< what it is aimed at; may be empty
    std::vector<Unit*> units;
    float attack;  ///< the caster's, when the cast began
};

/// What a spell does when its time has come.
struct SpellEffect {
    void (*attack)(const SpellCast& cast);
    /// Some do something else before, at this second of the cast; null otherwise.
    void (*prelude)(const SpellCast& cast) = nullptr;
    float preludeTime = 0;

    /// Null for a spell that nobody can cast.
    [[nodiscard]] static const SpellEffect* find(int spellId);
};
