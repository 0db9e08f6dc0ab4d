/*
 * Checks the stateless questions that UnitHelper answers about blows, targets, suits and losses.
 * Each test sets up configuration or a battle, asks, and compares with numbers that can be worked
 * out by hand. Targets are looked for from the left unit among the rows of the right army, and the
 * number of random draws is checked as well as the order found.
 */
#include "Classes/configs/AttackType.h"
#include "Classes/configs/DefenceType.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitHelper.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

using UnitQueries = BattleTest;

// The table's first factor, 1.5, applies to at_normal against dt_none. Without heroes a defence of
// 100 halves the attack: 100 becomes 50, times 1.5 is 75. Between heroes defence is subtracted:
// 100 less 60 is 40, times 1.5 is 60. The result never falls below 1 in these cases, even when
// defence exceeds attack. With no defence type the factor is 1, hence 50.
TEST_F(UnitQueries, ReckonTheDamageOfABlow) {
    configs.loadAttackDefenceConfig(read("[[1.5, 1, 1, 1], [1, 1, 1, 1], [1, 1, 1, 1], [1, 1, 1, 1]]"));
    struct Case {
        float attack, defence;
        bool heroes;
        float damage;
    };
    for (const Case& test : {Case{100, 100, false, 75}, Case{100, 100, true, 1}, Case{10, 30, true, 1},
                             Case{100, 60, true, 60}, Case{0, 0, false, 1}}) {
        EXPECT_EQ(UnitHelper::getDamage(&AttackType::at_normal, test.attack, &DefenceType::dt_none,
                                        test.defence, test.heroes),
                  test.damage)
            << test.attack << ' ' << test.defence << ' ' << test.heroes;
    }
    EXPECT_EQ(UnitHelper::getDamage(&AttackType::at_normal, 100, nullptr, 100, false), 50);
}

// Distance is taken between edges: the enemy one row up has a gap of one cell, the one in column 1
// a gap of two. Once the first is dead the second is next.
TEST_F(UnitQueries, FindTheNearestEnemyThatCanBeReached) {
    change(GlobalType::pikeman, "rg_x", 3);
    change(GlobalType::pikeman, "rg_y", 1.5);
    const auto battle = begin({{20, 0, 0, 2}}, {{20, 0, 0, 0}, {20, 0, 0, 3}, {20, 0, 1, 2}, {20, 0, 0, 4}});
    const Unit& unit = at(*battle, true, 0, 2);
    const auto nearest = [&] {
        return UnitHelper::getNearestTarget(&unit, battle->getRightArmy()->getRows());
    };
    EXPECT_EQ(nearest(), &at(*battle, false, 0, 3)) << "touching above is nearer than one column behind";
    at(*battle, false, 0, 3).damage(2000);
    EXPECT_EQ(nearest(), &at(*battle, false, 1, 2));
    // Now its body overlaps the searching unit, which covers 6 to 7, so it no longer qualifies.
    // Rows 0 and 4 are then equally far, and the lower is expected.
    at(*battle, false, 1, 2).setX(6.8f);
    EXPECT_EQ(nearest(), &at(*battle, false, 0, 0)) << "who stands inside it is out of reach";
}

// The three in column 1 count as equally far, although they stand in rows 0, 2 and 5: all are two
// cells ahead and no more than two to the side. Ordering them costs two draws, and the clear
// places cost none.
TEST_F(UnitQueries, RankEnemiesByDistanceAndDrawForEqualOnes) {
    change(GlobalType::pikeman, "rg_x", 9);
    change(GlobalType::pikeman, "rg_y", 9);
    const auto battle =
        begin({{20, 0, 0, 2}}, {{20, 0, 3, 0}, {20, 0, 1, 0}, {20, 0, 1, 2}, {20, 0, 0, 4}, {20, 0, 1, 5}});
    const Unit& unit = at(*battle, true, 0, 2);
    const auto find = [&](int count, int mode) {
        const int before = battle->getRandom().random_seed();
        std::vector<Unit*> found;
        UnitHelper::getNearestTargets(&unit, battle->getRightArmy()->getRows(), count, found, mode);
        return std::pair(found, drawnSince(before, *battle));
    };
    const auto [all, draws] = find(9, 0);
    ASSERT_EQ(all.size(), 6U) << "the wall too";
    EXPECT_EQ(all[0], &at(*battle, false, 0, 4));
    EXPECT_EQ(all[1], &at(*battle, false, 1, 0)) << "the first of three at the same distance";
    EXPECT_EQ(draws, 2);

    // Mode 1 keeps to the unit's own row, where one enemy stands, so there is nothing to draw for.
    const auto [ahead, noDraws] = find(9, 1);
    EXPECT_EQ(ahead, std::vector<Unit*>{&at(*battle, false, 1, 2)});
    EXPECT_EQ(noDraws, 0);

    // Puts a unit in front of the first one in row 0. Mode 3 then skips that row entirely, even
    // the enemy in column 3, and leaves the first of rows 2, 4 and 5.
    at(*battle, false, 1, 0).addFrontUnit(&at(*battle, false, 0, 4));
    EXPECT_EQ(find(1, 3).first, std::vector<Unit*>{&at(*battle, false, 0, 4)});
    EXPECT_EQ(find(9, 3).first.size(), 3U)
        << "the first of each row, and nobody of a row whose first is blocked";
}

// The suit is group 4, and its bonus belongs to hero type 3. A decoration of another group does
// not disturb it, but a missing shoe or the shoe of group 6 does, and so does the wrong hero.
TEST_F(UnitQueries, GiveTheBonusOfASuitForAllFivePiecesOfIt) {
    configs.loadEquipSkinConfig(read(R"([
        {"id": 1, "g_id": 4, "e_t": "el_helmet"}, {"id": 2, "g_id": 4, "e_t": "el_weapon"},
        {"id": 3, "g_id": 4, "e_t": "el_cloth"}, {"id": 4, "g_id": 4, "e_t": "el_pants"},
        {"id": 5, "g_id": 4, "e_t": "el_shoe"}, {"id": 6, "g_id": 6, "e_t": "el_shoe"},
        {"id": 7, "g_id": 9, "e_t": "el_decorate"}])"));
    configs.loadSetBonusConfig(read(R"([{"group": 4, "hero_t": 3, "t": "hp", "v": [100]}])"));
    const auto count = [](GlobalType& hero, const std::vector<int>& looks) {
        return UnitHelper::getSetBonusAbilities(&hero, looks).size();
    };
    EXPECT_EQ(count(GlobalType::hero_soulblade, {1, 2, 7, 3, 4, 5}), 1U);
    EXPECT_EQ(count(GlobalType::hero_orcthunder, {1, 2, 3, 4, 5}), 0U);
    EXPECT_EQ(count(GlobalType::hero_soulblade, {1, 2, 7, 3, 4}), 0U);
    EXPECT_EQ(count(GlobalType::hero_soulblade, {1, 2, 3, 4, 6}), 0U);
    // Empties both tables again, so that nothing of the suit is left in them after the test.
    configs.loadEquipSkinConfig({});
    configs.loadSetBonusConfig({});
}

TEST_F(UnitQueries, CountTheDeadByClass) {
    const auto battle = begin({{30, 0, 6, 0}, {20, 0, 5, 0}, {20, 0, 6, 1}, {20, 0, 6, 2}}, {{20, 0, 6, 0}});
    UnitArmy& army = *battle->getLeftArmy();
    at(*battle, true, 6, 0).damage(2000);
    at(*battle, true, 5, 0).damage(2000);
    at(*battle, true, 6, 1).damage(2000);
    army.getWall()->damage(2000);
    // Pairs of class and count in order of class, although the 30 died first. The fallen wall is
    // left out here, while the row form below ends with it as 600.
    EXPECT_EQ(UnitHelper::getDeadDatasInUnitArmy(&army), (std::vector<int>{20, 2, 30, 1}));
    EXPECT_EQ(UnitHelper::getAliveDatasInUnitArmy(&army), (std::vector<int>{20, 1}));
    EXPECT_EQ(UnitHelper::getDeadDatasInUnitArmy2(&army), (Rows{{20, 0, 2}, {30, 0, 1}, {600}}));
}

}  // namespace
