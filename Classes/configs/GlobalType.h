#pragma once

#include "Classes/configs/BetterEnum.h"

#include <array>

// Every unit kind: category, name, id. A new kind is one line.
#define GLOBAL_TYPES(MEMBER)          \
    MEMBER(unit, orge, 1)             \
    MEMBER(unit, pikeman, 2)          \
    MEMBER(unit, hackbuteer, 3)       \
    MEMBER(unit, mage, 4)             \
    MEMBER(unit, goblin, 5)           \
    MEMBER(unit, knight, 6)           \
    MEMBER(unit, copter, 7)           \
    MEMBER(unit, ents, 8)             \
    MEMBER(unit, viking, 9)           \
    MEMBER(unit, medusa, 20)          \
    MEMBER(unit, lycan, 21)           \
    MEMBER(unit, skullshoot, 22)      \
    MEMBER(unit, robber, 23)          \
    MEMBER(unit, oric, 26)            \
    MEMBER(unit, zombie, 27)          \
    MEMBER(hero, witch, 28)           \
    MEMBER(hero, rams, 29)            \
    MEMBER(hero, hero_undead, 50)     \
    MEMBER(hero, hero_orc, 51)        \
    MEMBER(hero, hero_elf, 52)        \
    MEMBER(hero, hero_soulblade, 53)  \
    MEMBER(hero, hero_orcthunder, 54) \
    MEMBER(hero, hero_magister, 55)   \
    MEMBER(hero, hero_none, 56)       \
    MEMBER(wall, armywall, 60)        \
    MEMBER(unit, barrel, 61)          \
    MEMBER(unit, rock, 62)            \
    MEMBER(totem, at_totem, 1010)     \
    MEMBER(totem, df_totem, 1011)     \
    MEMBER(totem, hp_totem, 1012)     \
    MEMBER(totem, wall_totem, 1013)

/// A unit kind: a sort of soldier, a hero, the wall or a sort of totem. Its classes are `ClassType`s.
class GlobalType : public BetterEnum<GlobalType> {
public:
    class Category : public BetterEnum<Category> {
    public:
        using BetterEnum::BetterEnum;
        static Category unit, hero, wall, totem;
    };

    GlobalType(const char* name, int id, Category* category) : BetterEnum{name, id}, m_category{category} {}

    [[nodiscard]] Category* category() const { return m_category; }
    /// Also true for the witch, the rams and `hero_none`.
    [[nodiscard]] bool isHero() const { return m_category == &Category::hero; }

    /// The kind's place among the player's heroes, or -1: the number by which files and the account name a
    /// hero.
    [[nodiscard]] static int getHeroTypeId(const GlobalType* type);

    /// The six heroes that a player can be.
    static const std::array<GlobalType*, 6> s_heroTypeArray;

#define MEMBER(category, name, id) static GlobalType name;
    GLOBAL_TYPES(MEMBER)
#undef MEMBER

private:
    Category* m_category;
};
