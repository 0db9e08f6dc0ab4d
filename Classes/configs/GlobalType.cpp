/*
 * Defines the objects behind the list of unit kinds, each linked to its category, and numbers the
 * player's heroes by their place in the array, so reordering that array changes those numbers.
 */
#include "Classes/configs/GlobalType.h"

#include <algorithm>

GlobalType::Category GlobalType::Category::unit{"unit"};
GlobalType::Category GlobalType::Category::hero{"hero"};
GlobalType::Category GlobalType::Category::wall{"wall"};
GlobalType::Category GlobalType::Category::totem{"totem"};

#define MEMBER(category, name, id) GlobalType GlobalType::name{#name, id, &GlobalType::Category::category};
GLOBAL_TYPES(MEMBER)
#undef MEMBER

constinit const std::array<GlobalType*, 6> GlobalType::s_heroTypeArray{
    &hero_undead, &hero_orc, &hero_elf, &hero_soulblade, &hero_orcthunder, &hero_magister};

// `hero_elf` gives 2; null and `witch` give -1.
int GlobalType::getHeroTypeId(const GlobalType* type) {
    const auto found = std::find(s_heroTypeArray.begin(), s_heroTypeArray.end(), type);
    return found == s_heroTypeArray.end() ? -1 : static_cast<int>(found - s_heroTypeArray.begin());
}
