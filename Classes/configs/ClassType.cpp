/*
 * Defines the class types with their categories and sorts item ids by number range. Some questions
 * are answered from the number alone, others look the member up first. The ranges are tied
 * together: a piece's id is turned into its item's id, which the owner look-ups can then take.
 */
#include "Classes/configs/ClassType.h"

#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/GlobalType.h"

#include <array>

ClassType::Category ClassType::Category::unit{"unit"};
ClassType::Category ClassType::Category::hero{"hero"};
ClassType::Category ClassType::Category::totem{"totem"};
ClassType::Category ClassType::Category::wall{"wall"};
ClassType::Category ClassType::Category::unknown{"unknown"};
ClassType::Category ClassType::Category::resource{"resource"};
ClassType::Category ClassType::Category::collection{"collection"};
ClassType::Category ClassType::Category::prop{"prop"};
ClassType::Category ClassType::Category::basic_mater{"basic_mater"};
ClassType::Category ClassType::Category::arm_tech{"arm_tech"};

// The identifier also becomes the member's text name, so renaming one changes both.
#define MEMBER(category, name, id) ClassType ClassType::name{#name, id, &ClassType::Category::category};
CLASS_TYPES(MEMBER)
#undef MEMBER

GlobalType* ClassType::toUnitType() const {
    // Dropping the last digit gives the unit kind: class ids 120 to 129 all ask for global type
    // 12.
    return GlobalType::Get(id / 10);
}

bool ClassType::isProp(int id) {
    // The second range, from 200000 up, is the one that `getItemIDByPiece` converts.
    return (id >= 10000 && id <= 19999) || id > 199999;
}

bool ClassType::isCollectionProp(int id) {
    // Lies inside the first range of `isProp`, so these ids pass both tests.
    return id >= 14500 && id <= 14999;
}

bool ClassType::isCollection(int id) {
    const ClassType* type = Get(id);
    // Ids without a member give null, which counts as no.
    return type && type->isCollection();
}

bool ClassType::isTotem(int id) {
    const ClassType* type = Get(id);
    return type && type->isTotem();
}

bool ClassType::isWarFreeShield(int id) {
    return id == shield_lv1_card.id || id == shield_lv2_card.id;
}

bool ClassType::isVipCard(int id) {
    return id == vip_day_card.id || id == vip_week_card.id || id == vip_month_card.id;
}

int ClassType::getItemIDByPiece(int id) {
    // Whole items come back unchanged, so callers may pass either kind of id.
    if (id <= 199999) return id;
    if (id == ruby_p.id) return ruby.id;
    // 20 times the id of a spell would lie below the range of the pieces.
    if (id >= 398000 && id <= 399000) return id - 397000;
    // Other pieces carry 20 times their item's id: 480000 gives 24000. The spell pieces above use
    // an offset instead, 398250 giving 1250.
    return id / 20;
}

GlobalType* ClassType::getHeroItemOwner(int id) {
    if (id >= 20000 && id <= 33999) {
        // Looks 26000 to 27999 are shared by all heroes.
        static constexpr std::array<GlobalType*, 7> kOwnersOfBlocks{
            &GlobalType::hero_undead,    &GlobalType::hero_orc,        &GlobalType::hero_elf,     nullptr,
            &GlobalType::hero_soulblade, &GlobalType::hero_orcthunder, &GlobalType::hero_magister};
        // Each hero has a block of 2000 ids: 24500 is 4500 past the start, so index 2, the elf.
        // Index 3 is the shared range and yields null.
        return kOwnersOfBlocks[(id - 20000) / 2000];
    }
    if (id < 1000 || id > 1999) return nullptr;
    if (id >= 1200 && id <= 1299) return &GlobalType::hero_undead;
    if (id >= 1300 && id <= 1399) return &GlobalType::hero_orc;
    // Takes what is left of 1000 to 1999, that is 1000 to 1199 and 1400 to 1999.
    return &GlobalType::hero_elf;
}

// Gives other heroes than `getHeroItemOwner` for the same ids: 1250 is the soulblade's here and
// the undead's there. It has no range check, so any other number yields the magister; make sure
// first that the id is a spell's.
GlobalType* ClassType::getSpellOwnerType(int id) {
    if (id >= 1200 && id <= 1299) return &GlobalType::hero_soulblade;
    if (id >= 1300 && id <= 1399) return &GlobalType::hero_orcthunder;
    return &GlobalType::hero_magister;
}

const std::vector<ClassType*>& ClassType::getUnitClassTypeArray() {
    static const std::vector<ClassType*> s_unitClassTypeArray{
        &orge_none,       &orge_steal,      &orge_shield,      &pikeman_none,     &pikeman_shield,
        &pikeman_sting,   &hackbuteer_none, &hackbuteer_sting, &hackbuteer_arrow, &mage_none,
        &mage_heal,       &mage_speed,      &goblin_none,      &goblin_multi,     &goblin_crazy,
        &knight_none,     &knight_dizzy,    &knight_shield,    &copter_none,      &copter_none1,
        &copter_none2,    &ents_none,       &ents_none1,       &ents_none2,       &viking_none,
        &viking_none1,    &viking_none2,    &lycan_none,       &medusa_none,      &robber_none,
        &skullshoot_none, &oric_none,       &oric_fire,        &oric_ice,         &zombie_none,
        &zombie_spike,    &witch_none};
    return s_unitClassTypeArray;
}

const std::vector<ClassType*>& ClassType::getHeroClassTypeArray() {
    // The position is the index that `getHeroClassType` takes, from 0 for undead to 5 for
    // magister, so reordering changes what callers get.
    static const std::vector<ClassType*> s_heroClassTypeArray{&hero_undead_none,     &hero_orc_none,
                                                              &hero_elf_none,        &hero_soulblade_none,
                                                              &hero_orcthunder_none, &hero_magister_none};
    return s_heroClassTypeArray;
}

ClassType* ClassType::getHeroClassType(int index) {
    // The row is itself a pointer, hence the double one; an index without a row ends as null.
    ClassType* const* type = rowAt(getHeroClassTypeArray(), index);
    return type ? *type : nullptr;
}
