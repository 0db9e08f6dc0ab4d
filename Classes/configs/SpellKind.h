#pragma once

#include <span>
#include <string>
#include <vector>

class ClassType;
class SpellAbilityType;

/// What tells one sort of spell from another for the tables: how its numbers are told to the player.
struct SpellKind {
    /// The numbers that descriptions use: those of the level, and what they are multiplied with.
    struct Numbers {
        float value;
        float duration;
        float attach;
        float equipmentAttack;
        float equipmentMana;
        float heroAttack;
    };
    /// One line about a single number of a level.
    struct Line {
        const SpellAbilityType* type;
        const char* key;  ///< of the localized words before the number
        bool percent = false;
    };

    /// Puts the numbers into the spell's localized description.
    std::string (*describe)(const std::string& description, const Numbers& numbers);
    std::vector<Line> lines;
    bool heroSkill = false;  ///< belongs to one hero
};

/// One spell of the game.
struct SpellRow {
    int id;
    const SpellKind& kind;
    ClassType* summoned = nullptr;
};

/// Every spell of the game. What it costs and does comes from the configuration.
[[nodiscard]] std::span<const SpellRow> allSpells();
