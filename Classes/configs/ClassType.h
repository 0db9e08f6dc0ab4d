/*
 * Turns one list of category, name and id into static objects, so that code can hand round a
 * `ClassType*` instead of a bare number. The list is a macro that is given another macro: at the
 * end of the class it declares the objects, and with a different MEMBER it can yield something
 * else from the same three values. Each object points to one of the static `Category` objects, and
 * the questions without arguments compare that pointer. The static questions take a plain id
 * instead and need no object, so they can be asked about ids that are not in the list.
 */
#pragma once

#include "Classes/configs/BetterEnum.h"

// A declaration is enough, because only pointers to it are handed out here; a file that looks
// inside one needs the full header.
class GlobalType;

// Every class: category, name, id. A new class is one line.
//
// Soldiers, heroes and totems: ten times the id of their `GlobalType`, plus the variant. Props are 10000 to
// 19999, collection items among them 14500 to 14999; pieces of items lie above 199999.
#define CLASS_TYPES(MEMBER)                                         \
    MEMBER(unit, orge_none, 10)                                     \
    MEMBER(unit, orge_steal, 11)                                    \
    MEMBER(unit, orge_shield, 12)                                   \
    MEMBER(unit, pikeman_none, 20)                                  \
    MEMBER(unit, pikeman_shield, 21)                                \
    MEMBER(unit, pikeman_sting, 22)                                 \
    MEMBER(unit, hackbuteer_none, 30)                               \
    MEMBER(unit, hackbuteer_sting, 31)                              \
    MEMBER(unit, hackbuteer_arrow, 32)                              \
    MEMBER(unit, mage_none, 40)                                     \
    MEMBER(unit, mage_heal, 41)                                     \
    MEMBER(unit, mage_speed, 42)                                    \
    MEMBER(unit, goblin_none, 50)                                   \
    MEMBER(unit, goblin_multi, 51)                                  \
    MEMBER(unit, goblin_crazy, 52)                                  \
    MEMBER(unit, knight_none, 60)                                   \
    MEMBER(unit, knight_dizzy, 61)                                  \
    MEMBER(unit, knight_shield, 62)                                 \
    MEMBER(unit, copter_none, 70)                                   \
    MEMBER(unit, copter_none1, 71)                                  \
    MEMBER(unit, copter_none2, 72)                                  \
    MEMBER(unit, ents_none, 80)                                     \
    MEMBER(unit, ents_none1, 81)                                    \
    MEMBER(unit, ents_none2, 82)                                    \
    MEMBER(unit, viking_none, 90)                                   \
    MEMBER(unit, viking_none1, 91)                                  \
    MEMBER(unit, viking_none2, 92)                                  \
    MEMBER(unit, medusa_none, 200)                                  \
    MEMBER(unit, lycan_none, 210)                                   \
    MEMBER(unit, skullshoot_none, 220)                              \
    MEMBER(unit, robber_none, 230)                                  \
    MEMBER(unit, oric_none, 260)                                    \
    MEMBER(unit, oric_fire, 261)                                    \
    MEMBER(unit, oric_ice, 262)                                     \
    MEMBER(unit, zombie_none, 270)                                  \
    MEMBER(unit, zombie_spike, 271)                                 \
    MEMBER(hero, witch_none, 280)                                   \
    MEMBER(hero, rams_none, 290)                                    \
    MEMBER(hero, hero_undead_none, 500)                             \
    MEMBER(hero, hero_orc_none, 510)                                \
    MEMBER(hero, hero_elf_none, 520)                                \
    MEMBER(hero, hero_soulblade_none, 530)                          \
    MEMBER(hero, hero_orcthunder_none, 540)                         \
    MEMBER(hero, hero_magister_none, 550)                           \
    MEMBER(wall, wall_none, 600)                                    \
    MEMBER(unit, barrel_none, 610)                                  \
    MEMBER(unit, rock_none, 620)                                    \
    MEMBER(arm_tech, arm_tech, 900)                                 \
    MEMBER(resource, zeus, 100)                                     \
    MEMBER(resource, coin, 101)                                     \
    MEMBER(resource, medal, 102)                                    \
    MEMBER(resource, time, 103)                                     \
    MEMBER(resource, p, 104)                                        \
    MEMBER(resource, exp, 105)                                      \
    MEMBER(resource, eng, 106)                                      \
    MEMBER(resource, ruby, 107)                                     \
    MEMBER(resource, rep, 108)                                      \
    MEMBER(prop, heroitem_red, 10000)                               \
    MEMBER(prop, heroitem_blue, 10001)                              \
    MEMBER(prop, item_speedup, 10002)                               \
    MEMBER(prop, eng_stone, 10003)                                  \
    MEMBER(prop, orc_spell_book, 10004)                             \
    MEMBER(prop, soul_spell_book, 10005)                            \
    MEMBER(prop, magister_spell_book, 10006)                        \
    MEMBER(prop, boost_spell_book, 10007)                           \
    MEMBER(prop, ruin_spell_book, 10008)                            \
    MEMBER(prop, summon_spell_book, 10009)                          \
    MEMBER(prop, vip_day_card, 10020)                               \
    MEMBER(prop, vip_week_card, 10021)                              \
    MEMBER(prop, vip_month_card, 10022)                             \
    MEMBER(prop, shield_lv1_card, 10023)                            \
    MEMBER(prop, shield_lv2_card, 10024)                            \
    MEMBER(prop, eng_stone_p, 200060)                               \
    MEMBER(prop, ruby_p, 399999)                                    \
    MEMBER(totem, at_totem1, 10100)                                 \
    MEMBER(totem, at_totem2, 10101)                                 \
    MEMBER(totem, at_totem3, 10102)                                 \
    MEMBER(totem, df_totem1, 10110)                                 \
    MEMBER(totem, df_totem2, 10111)                                 \
    MEMBER(totem, df_totem3, 10112)                                 \
    MEMBER(totem, hp_totem1, 10120)                                 \
    MEMBER(totem, hp_totem2, 10121)                                 \
    MEMBER(totem, hp_totem3, 10122)                                 \
    MEMBER(totem, wall_totem1, 10130)                               \
    MEMBER(totem, wall_totem2, 10131)                               \
    MEMBER(totem, wall_totem3, 10132)                               \
    MEMBER(totem, at_totem_10, 10109)                               \
    MEMBER(totem, df_totem_10, 10119)                               \
    MEMBER(totem, hp_totem_10, 10129)                               \
    MEMBER(basic_mater, mater_iron, 11000)                          \
    MEMBER(basic_mater, mater_leather, 11001)                       \
    MEMBER(basic_mater, mater_cotton, 11002)                        \
    MEMBER(basic_mater, mater_sinew, 11003)                         \
    MEMBER(basic_mater, mater_hide, 11004)                          \
    MEMBER(basic_mater, mater_spar, 11005)                          \
    MEMBER(collection, collection_apple, 14500)                     \
    MEMBER(collection, collection_barley_wine, 14501)               \
    MEMBER(collection, collection_blood_foot_glod_medal, 14502)     \
    MEMBER(collection, collection_blood_foot_silver_medal, 14503)   \
    MEMBER(collection, collection_brass_brooch, 14504)              \
    MEMBER(collection, collection_bread, 14505)                     \
    MEMBER(collection, collection_centaur_right_ear, 14506)         \
    MEMBER(collection, collection_crystal_nucleus, 14507)           \
    MEMBER(collection, collection_gold_maple_leaf, 14508)           \
    MEMBER(collection, collection_palace_key, 14509)                \
    MEMBER(collection, collection_secret_letter, 14510)             \
    MEMBER(collection, collection_sherbet_magic_crystal, 14511)     \
    MEMBER(collection, collection_snow_fish, 14512)                 \
    MEMBER(collection, collection_star_grass, 14513)                \
    MEMBER(collection, collection_variation_crystal_nucleus, 14514) \
    MEMBER(collection, collection_wind_crystal, 14515)              \
    MEMBER(unknown, portkeys, 15000)                                \
    MEMBER(unknown, gift, 19999)

/// Everything that can be owned, fought with or counted. The ids are those of rewards, costs, bags and shops.
class ClassType : public BetterEnum<ClassType> {
public:
    // Nested, so that a category and a class may bear the same name:
    // `ClassType::Category::arm_tech` is the category and `ClassType::arm_tech` is the one class
    // in it. An enum of its own also gives each category one fixed object, whose address
    // identifies it.
    class Category : public BetterEnum<Category> {
    public:
        using BetterEnum::BetterEnum;
        // The first argument of every entry in CLASS_TYPES has to be one of these names. A new
        // category therefore needs a member here, and its definition, before an entry can use it.
        static Category unit, hero, totem, wall, unknown, resource, collection, prop, basic_mater, arm_tech;
    };

    // Keeps the address of the category and does not look inside it. A class can thus be
    // constructed before its category is, which matters because static objects of different source
    // files have no fixed order of construction. The category is not owned and has to live as long
    // as the class, as static objects do.
    ClassType(const char* name, int id, Category* category) : BetterEnum{name, id}, m_category{category} {}

    // Compare the result by address, as the questions below do; a copy of a category would equal
    // none of them.
    [[nodiscard]] Category* category() const { return m_category; }
    // Wider than the six heroes of `getHeroClassTypeArray`: witch_none (280) and rams_none (290)
    // are listed as heroes too, so this is true for eight classes. Code that means a hero of the
    // player's own has to look in that array instead.
    [[nodiscard]] bool isHero() const { return m_category == &Category::hero; }
    // Goes by the category alone, so it is also true for barrel_none (610) and rock_none (620),
    // which the list enters as units. Heroes and the wall are not included.
    [[nodiscard]] bool isNormalUnit() const { return m_category == &Category::unit; }
    // Soldiers and heroes together. A wall or a totem has a `GlobalType` as well but gives false
    // here, so this does not tell whether `toUnitType` returns a kind.
    [[nodiscard]] bool isUnit() const { return isNormalUnit() || isHero(); }
    [[nodiscard]] bool isWall() const { return m_category == &Category::wall; }
    // The category decides, not the number: at_totem1 has the id 10100, which lies in the range of
    // the props, and is still a totem and no `Category::prop`.
    [[nodiscard]] bool isTotem() const { return m_category == &Category::totem; }
    [[nodiscard]] bool isCollection() const { return m_category == &Category::collection; }
    // Materials show the same split: mater_iron (11000) lies between 10000 and 19999, yet its
    // category is basic_mater. Ask the category when a class is at hand, and the range when there
    // is only an id.
    [[nodiscard]] bool isBasicMater() const { return m_category == &Category::basic_mater; }

    /// The kind of a soldier, hero, wall or totem class; null for everything else.
    [[nodiscard]] GlobalType* toUnitType() const;

    // The rest takes item ids as they arrive; no class needs to have them.

    [[nodiscard]] static bool isProp(int id);
    [[nodiscard]] static bool isCollectionProp(int id);
    // Overloads the question without arguments. That one needs a class and reads its category;
    // this one needs only the number. An id such as 14600 lies in the range kept for collection
    // items although the list ends at 14515, so there is no object to ask.
    [[nodiscard]] static bool isCollection(int id);
    // The counterpart of the member `isTotem()` for an id whose class has not been looked up.
    [[nodiscard]] static bool isTotem(int id);
    /// Cards that keep other players from attacking.
    [[nodiscard]] static bool isWarFreeShield(int id);
    [[nodiscard]] static bool isVipCard(int id);

    /// The item that a piece makes; an id that is no piece comes back unchanged.
    [[nodiscard]] static int getItemIDByPiece(int id);
    /// The hero who can wear a piece of equipment or use a hero item; null when it is nobody's own.
    [[nodiscard]] static GlobalType* getHeroItemOwner(int id);
    [[nodiscard]] static GlobalType* getSpellOwnerType(int id);

    /// The classes that can be recruited, in the order in which players see them.
    [[nodiscard]] static const std::vector<ClassType*>& getUnitClassTypeArray();
    /// The player's six heroes, in the order of `GlobalType::s_heroTypeArray`.
    [[nodiscard]] static const std::vector<ClassType*>& getHeroClassTypeArray();
    /// The one at an index, by which accounts name their hero, or null.
    [[nodiscard]] static ClassType* getHeroClassType(int index);

// Uses only the name: `MEMBER(unit, orge_none, 10)` becomes `static ClassType orge_none;`.
// Category and id have to be supplied where the objects are defined. Since the names become
// members, `time` and `exp` written unqualified inside this class mean the resources and hide the
// C functions. The macro is undefined right after use, so that the next user of the list can give
// MEMBER a meaning of its own.
#define MEMBER(category, name, id) static ClassType name;
    CLASS_TYPES(MEMBER)
#undef MEMBER

private:
    // Set once by the constructor and not owned; it points to one of the static categories.
    Category* m_category;
};
