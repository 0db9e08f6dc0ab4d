/*
 * Casts spells in small staged fights and checks whom they hurt, stun, call or pick as targets.
 * The fixture's cast() builds a new battle around a JSON spell table, posts the spell for the left
 * hero and runs one tick; a test then runs further ticks, 50 to the second, and reads life, state
 * or head count. The battle is replaced by every cast, so a unit taken from it must be looked up
 * again afterwards.
 */
#include "Classes/war/SpellHelper.h"
#include "Classes/war/SpellLauncher.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

/// A hero at (6.5, 2.5) and its enemies straight ahead at 8.5, far behind at 14.5, and above at (8.5, 5.5).
struct Spells : BattleTest {
    void cast(const std::string& rows, int spell, float x = 0, float y = 0) {
        loadSpells(rows);
        const int ogre = ClassType::orge_none.id;
        battle = begin({hero(ClassType::hero_soulblade_none, 0, 2, {spell}), {ogre, 0, 6, 2}},
                       {{ogre, 0, 0, 2}, {ogre, 0, 6, 2}, {ogre, 0, 0, 5}});
        battle->getLogicLeftHero()->postLaunchSpell(spell, 0, x, y);
        run(*battle, 1);
    }
    // The order is straight ahead, far behind, above, and the expected lists below rely on it.
    // Losses count from a full life of 1000, so 950 left gives 50.
    std::vector<float> losses() const {
        std::vector<float> losses;
        // Just the first pair is spelled out: it gives the list its element type, which bare
        // braces could not.
        for (const auto& [column, row] : {std::pair{0, 2}, {6, 2}, {0, 5}})
            losses.push_back(1000 - at(*battle, false, column, row).getCurrentData().hp);
        return losses;
    }

    std::unique_ptr<BattleManager> battle;
};

// Each row is completed to a one-spell table and cast in a battle of its own. The circle around
// the hero is expected to reach the enemy above, about 3.6 away from centre to centre, with a
// range of 3.5. The uncastable spell gets a range of 9, which would cover all three enemies, so
// its zeros cannot come from a miss.
TEST_F(Spells, HurtWhomTheyReach) {
    const struct {
        const char* what;
        int id;
        const char* row;
        float x, y;
        std::vector<float> losses;
    } cases[] = {
        {"a rock where it is dropped", 1000, R"("lt": 11, "v": [{"rg_x": 1, "v": 50}])", 14, 2, {0, 50, 0}},
        {"thunder on units", 1001, R"("lt": 10, "v": [{"rg_x": 1, "v": 50, "dura": 1}])", 8, 5, {0, 0, 50}},
        {"shells on the best places", 1002, R"("lt": 1, "v": [{"rg_x": 0.4, "v": 50}])", 0, 0, {50, 50, 50}},
        {"rocks on the best places", 1023, R"("lt": 1, "v": [{"rg_x": 0.4, "v": 50}])", 0, 0, {50, 50, 50}},
        {"a blow straight ahead", 1500, R"("lt": 3, "v": [{"rg_x": 2, "v": 5}])", 0, 0, {50, 0, 0}},
        {"around the hero", 1601, R"("lt": 0, "v": [{"rg_x": 3.5, "attach": 50}])", 0, 0, {50, 0, 50}},
        {"ice that grows with mana",
         1702,
         R"("lt": 10, "v": [{"rg_x": 1, "v": 40, "attach": 0.1}])",
         8,
         2,
         {50, 0, 0}},
        {"nothing that nobody can cast", 1100, R"("lt": 11, "v": [{"rg_x": 9, "v": 50}])", 8, 2, {0, 0, 0}},
    };
    for (const auto& [what, id, row, x, y, expected] : cases) {
        SCOPED_TRACE(what);
        cast("[{\"t\": " + std::to_string(id) + ", " + row + "}]", id, x, y);
        run(*battle, 170);
        EXPECT_EQ(losses(), expected);
    }
}

// After 76 ticks, about 1.5 seconds, a blow timed at 2 seconds is still to come: the enemy is
// stunned and unhurt. One timed at 1 second has landed: 950 life and no stun, although dura is 5.
// Fifty ticks later both have landed.
TEST_F(Spells, StunByTheHammerOnlyWhileItIsStillRaised) {
    for (const bool isSlow : {true, false}) {
        cast(R"([{"t": 1601, "lt": 0, "cd": 60, "ak_timing": )" + std::to_string(isSlow ? 2 : 1) +
                 R"(, "v": [{"rg_x": 3.5, "attach": 50, "dura": 5}]}])",
             1601);
        Unit& enemy = at(*battle, false, 0, 2);
        run(*battle, 75);
        EXPECT_EQ(enemy.getSuspend().getMainSuspendState(), isSlow ? UnitSuspend::kStun : UnitSuspend::kNone);
        EXPECT_EQ(enemy.getCurrentData().hp, isSlow ? 1000 : 950);
        run(*battle, 50);
        EXPECT_EQ(enemy.getCurrentData().hp, 950);
    }
}

TEST_F(Spells, CallHelpersIntoEachRowWhoLeaveAgain) {
    cast(R"([{"t": 1004, "lt": 0, "cd": 60, "v": [{"v": 2}]}])", 1004);
    const auto count = [this] {
        int count = 0;
        for (const auto& row : battle->getLeftArmy()->getRows())
            count += row.getCount();
        return count;
    };
    // Counted after the one tick of cast(), when the helpers have not come yet; they follow within
    // the next three.
    const int before = count();
    run(*battle, 3);
    EXPECT_EQ(count(), before + 6);
    run(*battle, 100);
    EXPECT_EQ(count(), before);

    cast(R"([{"t": 1004, "lt": 0, "cd": 60, "v": [{"v": 2}]}])", 1004);
    battle->endFight(battle->getLeftArmy());
    run(*battle, 3);
    EXPECT_EQ(count(), before) << "nobody comes to a fight that is over";
}

// A search yields points exactly when it reports success. The enemies stand at least three cells
// apart, so a range of 1 needs three places, while a range of 2 is expected to catch both in
// column 0 from one.
TEST_F(Spells, FindThePlaceWhereTheyHitMost) {
    const auto search = [this](int id, bool byUnits) {
        SpellAiResult result;
        result.byUnits = byUnits;
        const bool found =
            SpellHelper::getSpellTargetsByDenseExtent(battle->getLogicLeftHero(), id, 0, result);
        EXPECT_EQ(found, !result.points.empty());
        return result.points;
    };
    cast(
        R"([{"t": 1000, "lt": 11, "v": [{"rg_x": 2}]}, {"t": 1701, "lt": 10, "forself": true, "v": [{"rg_x": 1}]},
        {"t": 1002, "lt": 1, "v": [{"rg_x": 1}]}])",
        1000);
    EXPECT_EQ(search(1000, true), (std::vector<SpellPoint>{{7, 4}}))
        << "both in column 0, from the lower left";
    EXPECT_EQ(search(1002, false).size(), 3U);
    EXPECT_TRUE(search(1701, true).empty()) << "nobody needs a cure";

    // The one at the left edge of the field, in its lowest row: no place beyond it is taken.
    Unit& wounded = at(*battle, true, 6, 2);
    wounded.setPosition(0.5f, 0.5f);
    // Leaves 300 of 1000 life, which makes this unit the one worth a cure.
    wounded.deltaHp(-700);
    const std::vector<SpellPoint> points = search(1701, true);
    ASSERT_EQ(points.size(), 1U);
    // Feeds the found point back into the target query, to prove that a cast there reaches the
    // wounded unit and nobody else.
    EXPECT_EQ(SpellHelper::getSpellTargets(battle->getLogicLeftHero(), 1701, 0, points[0].x, points[0].y),
              std::vector<Unit*>{&wounded});
}

}  // namespace
