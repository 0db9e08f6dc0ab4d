/*
 * Checks how classes, unit kinds and numeric ids lead to one another: a class to its kind, an id
 * to its sort of item, a piece to the whole item, and an item or spell to its hero. The cases sit
 * on the edges of the id ranges, so a limit moved by one shows up here. No table has to be loaded
 * first.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"

#include <gtest/gtest.h>

TEST(ClassType, KnowsItsUnitKind) {
    EXPECT_EQ(ClassType::pikeman_sting.toUnitType(), &GlobalType::pikeman);
    EXPECT_EQ(ClassType::wall_none.toUnitType(), &GlobalType::armywall);
    EXPECT_EQ(ClassType::at_totem_10.toUnitType(), &GlobalType::at_totem);
    EXPECT_EQ(ClassType::coin.toUnitType(), nullptr);
    EXPECT_EQ(ClassType::arm_tech.toUnitType(), nullptr);

    // Every soldier, hero, wall and totem has a kind of the same sort.
    for (const ClassType* type : *ClassType::s_enums) {
        // Classes outside these groups, such as coin, may have no kind. The assertion ends the
        // test before a null kind would be followed.
        if (type->isUnit() || type->isWall() || type->isTotem()) {
            ASSERT_NE(type->toUnitType(), nullptr) << type->name;
            EXPECT_EQ(type->toUnitType()->category()->name, type->category()->name) << type->name;
        }
    }
}

TEST(ClassType, CountsWitchAndRamsAmongTheUnits) {
    EXPECT_TRUE(ClassType::witch_none.isUnit());
    EXPECT_TRUE(ClassType::rams_none.isUnit());
    EXPECT_FALSE(ClassType::wall_none.isUnit());
    EXPECT_TRUE(GlobalType::hero_none.isHero());
}

TEST(ClassType, SortsItemIdsIntoRanges) {
    // Props fill two ranges, and the second one holds the ids that getItemIDByPiece turns into
    // items.
    for (const int id : {10000, 19999, 200000, 399999})
        EXPECT_TRUE(ClassType::isProp(id)) << id;
    for (const int id : {9999, 20000, 199999, -1})
        EXPECT_FALSE(ClassType::isProp(id)) << id;
    for (const int id : {14500, 14999})
        EXPECT_TRUE(ClassType::isCollectionProp(id)) << id;
    for (const int id : {14499, 15000})
        EXPECT_FALSE(ClassType::isCollectionProp(id)) << id;
    EXPECT_TRUE(ClassType::isTotem(10109));
    EXPECT_FALSE(ClassType::isTotem(12345));
    EXPECT_FALSE(ClassType::isCollection(14600));
}

TEST(ClassType, TurnsPiecesIntoItems) {
    // Twenty piece ids share one item: 200060 to 200079 give 10000 + 60 / 20 = 10003. From 398000
    // on some ids are exceptions, while 399001 still follows the rule with 10000 + 199001 / 20 =
    // 19950. Ids below 200000 come back unchanged.
    const struct {
        int piece, item;
    } cases[] = {
        {10003, 10003}, {199999, 199999}, {200060, 10003}, {200079, 10003}, {398000, 1000},
        {399000, 2000}, {399001, 19950},  {399999, 107},   {397999, 19899}, {-5, -5},
    };
    for (const auto& c : cases)
        EXPECT_EQ(ClassType::getItemIDByPiece(c.piece), c.item) << c.piece;
}

TEST(ClassType, FindsTheHeroWhoOwnsAnItem) {
    const struct {
        int id;
        GlobalType* owner;
    } cases[] = {
        {20000, &GlobalType::hero_undead},
        {21999, &GlobalType::hero_undead},
        {22000, &GlobalType::hero_orc},
        {27999, nullptr},
        {28000, &GlobalType::hero_soulblade},
        {33999, &GlobalType::hero_magister},
        {34000, nullptr},
        {999, nullptr},
        {1100, &GlobalType::hero_elf},
        {1250, &GlobalType::hero_undead},
        {1399, &GlobalType::hero_orc},
    };
    for (const auto& c : cases)
        EXPECT_EQ(ClassType::getHeroItemOwner(c.id), c.owner) << c.id;
    // Items and spells are numbered separately: 1250 is an item of the undead above but a spell of
    // the soulblade here, so the two lookups cannot stand in for each other.
    EXPECT_EQ(ClassType::getSpellOwnerType(1250), &GlobalType::hero_soulblade);
    EXPECT_EQ(ClassType::getSpellOwnerType(1300), &GlobalType::hero_orcthunder);
    EXPECT_EQ(ClassType::getSpellOwnerType(1000), &GlobalType::hero_magister);
}

// The position in s_heroTypeArray is the number of the hero, so both arrays must keep the same
// order.
TEST(ClassType, NumbersHeroesAlikeInBothLists) {
    for (int i = 0; i < 6; ++i) {
        EXPECT_EQ(GlobalType::getHeroTypeId(GlobalType::s_heroTypeArray[i]), i);
        EXPECT_EQ(ClassType::getHeroClassTypeArray()[i]->toUnitType(), GlobalType::s_heroTypeArray[i]);
    }
    EXPECT_EQ(GlobalType::getHeroTypeId(&GlobalType::hero_none), -1);
    EXPECT_EQ(GlobalType::getHeroTypeId(nullptr), -1);
}
