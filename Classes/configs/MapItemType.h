/*
 * Describes the sorts of map objects through one macro list, which is expanded once here to
 * declare a static member for each row and once in the source file to define it. Each member
 * carries its name and id in the BetterEnum base, and adds a kind and a pointer to a side. Code
 * elsewhere can therefore refer to a sort by the address of its member.
 */
#pragma once

#include "Classes/configs/BetterEnum.h"

// A forward declaration is enough, because only a pointer to the side is kept here.
class MapFactionType;

// Every sort of object on a map: name, id, kind, side. A new sort is one line.
#define MAP_ITEM_TYPES(MEMBER)                                                 \
    MEMBER(unkown, 0, none, unkown)                                            \
    MEMBER(static_item, 1, decoration, unkown)                                 \
    MEMBER(hero, 101, actor, self)                                             \
    MEMBER(camp, 102, actor, self)                                             \
    MEMBER(creep, 103, actor, creep)                                           \
    MEMBER(enemycamp, 104, actor, enemy)                                       \
    MEMBER(teleporter, 105, actor, neutral)                                    \
    MEMBER(barrack, 106, actor, neutral)                                       \
    MEMBER(pumpkin_store, 107, actor, neutral)                                 \
    MEMBER(npc_hero, 108, actor, creep)                                        \
    MEMBER(hero_follower, 109, actor, self)                                    \
    MEMBER(organ, 110, actor, neutral)                                         \
    MEMBER(roadblock, 111, obstacle, neutral)                                  \
    MEMBER(teleporter_bind, 112, actor, neutral)                               \
    MEMBER(door, 113, obstacle, neutral)                                       \
    MEMBER(end_point, 114, actor, neutral)                                     \
    MEMBER(creep_fence, 115, actor, neutral)                                   \
    MEMBER(treasure_box, 116, actor, neutral)                                  \
    MEMBER(pickup_hp, 501, pickup, unkown)                                     \
    MEMBER(pickup_mana, 502, pickup, unkown)                                   \
    MEMBER(pickup_zeus, 503, pickup, unkown)                                   \
    MEMBER(pickup_gold, 504, pickup, unkown)                                   \
    MEMBER(pickup_movepoint, 505, pickup, unkown)                              \
    MEMBER(pickup_key, 506, pickup, unkown)                                    \
    MEMBER(pickup_equipment, 507, pickup, unkown)                              \
    MEMBER(pickup_collection_apple, 14500, pickup, unkown)                     \
    MEMBER(pickup_collection_barley_wine, 14501, pickup, unkown)               \
    MEMBER(pickup_collection_blood_foot_glod_medal, 14502, pickup, unkown)     \
    MEMBER(pickup_collection_blood_foot_silver_medal, 14503, pickup, unkown)   \
    MEMBER(pickup_collection_brass_brooch, 14504, pickup, unkown)              \
    MEMBER(pickup_collection_bread, 14505, pickup, unkown)                     \
    MEMBER(pickup_collection_centaur_right_ear, 14506, pickup, unkown)         \
    MEMBER(pickup_collection_crystal_nucleus, 14507, pickup, unkown)           \
    MEMBER(pickup_collection_gold_maple_leaf, 14508, pickup, unkown)           \
    MEMBER(pickup_collection_palace_key, 14509, pickup, unkown)                \
    MEMBER(pickup_collection_secret_letter, 14510, pickup, unkown)             \
    MEMBER(pickup_collection_sherbet_magic_crystal, 14511, pickup, unkown)     \
    MEMBER(pickup_collection_snow_fish, 14512, pickup, unkown)                 \
    MEMBER(pickup_collection_star_grass, 14513, pickup, unkown)                \
    MEMBER(pickup_collection_variation_crystal_nucleus, 14514, pickup, unkown) \
    MEMBER(pickup_collection_wind_crystal, 14515, pickup, unkown)              \
    MEMBER(guide_minimap, 100000, none, unkown)                                \
    MEMBER(guide_walk, 100001, none, unkown)

/// A sort of object on a map, found by the type name that the map's file gives.
class MapItemType : public BetterEnum<MapItemType> {
public:
    // The kind is given in each row and does not follow from the id: roadblock (111) is an
    // obstacle between the actors organ (110) and teleporter_bind (112), so test the kind and not
    // a range of ids. The enumerators share the class's scope with the sorts, so no sort may be
    // named like a kind, for instance "actor".
    enum Kind {
        none = 0,        ///< no object, or a target of the guidance
        decoration = 1,  ///< never changes
        actor = 2,       ///< the hero, its follower and all that they can act on
        pickup = 3,
        obstacle = 4,
    };

    // Stores the address of the side without reading it. The sides are static objects too, and
    // those of another source file may not be constructed yet when this runs.
    MapItemType(const char* name, int id, Kind kind, MapFactionType* faction)
        : BetterEnum{name, id}, kind{kind}, faction{faction} {}

    // Being const, this and the next field rule out assigning one sort to another.
    const Kind kind;
    // Not null for any sort in the list: those without a side point to MapFactionType::unkown.
    MapFactionType* const faction;

// Uses the name alone; the other columns matter where the members are defined. There the name is
// also turned into text, so renaming a sort changes the type name it is known by.
#define MEMBER(name, id, kind, faction) static MapItemType name;
    MAP_ITEM_TYPES(MEMBER)
#undef MEMBER
};
