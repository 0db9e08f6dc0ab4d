/*
 * Lets heroes act without a player and checks when they cast, whom they pick, and when they drink
 * or collect potions. A right hero does so from the start, while a left one has to be told with
 * setSpellHosing(true). Casts are not observed directly: casts() steps the battle tick by tick and
 * notes where the mana changes. Fifty ticks make one second.
 */
#include "Classes/war/HeroAI.h"
#include "Classes/war/HeroRedBlueItem.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

struct HeroesByThemselves : BattleTest {
    HeroesByThemselves() {
        loadSpells(R"([{"t": 1000, "lt": 11, "v": [{"rg_x": 1, "mp": 10}]},
            {"t": 1601, "lt": 2, "v": [{"rg_x": 9, "mp": 20}]}])");
    }

    /// The ticks in which the hero's mana changes, up to the given one.
    static std::vector<int> casts(BattleManager& battle, const Hero& hero, int ticks) {
        std::vector<int> found;
        float mana = hero.getCurrentData().mp;
        while (battle.getTick() < ticks) {
            run(battle, 1);
            // Any change counts, whatever its cause, so this finds casts only while nothing else
            // touches the hero's mana.
            if (hero.getCurrentData().mp != mana) found.push_back(battle.getTick());
            mana = hero.getCurrentData().mp;
        }
        return found;
    }
};

TEST_F(HeroesByThemselves, WaitALittleAndLeaveFiveSecondsBetweenCasts) {
    const auto battle =
        begin({{ClassType::orge_none.id, 0, 3, 0}}, {hero(ClassType::hero_orc_none, 0, 0, {1000, 1601})});
    const std::vector<int> ticks = casts(*battle, *battle->getLogicRightHero(), 700);
    // Stops the test before ticks[1] is read from a list that is too short. A third cast may
    // follow near tick 531, which is still within the 700.
    ASSERT_GE(ticks.size(), 2U);
    EXPECT_NEAR(ticks[0], 31, 1);
    // Five seconds are 250 ticks.
    EXPECT_NEAR(ticks[1] - ticks[0], 250, 2);
}

TEST_F(HeroesByThemselves, DrawOnlyForTheRightHero) {
    // A blow would draw numbers too and spoil the counts below, so nobody may land one within the
    // 32 ticks.
    change(GlobalType::hero_orc, "rg_x", 0.1);
    for (const bool isLeft : {true, false}) {
        Rows armies[2] = {{hero(ClassType::hero_orc_none, 0, 0, {1601})},
                          {{ClassType::orge_none.id, 0, 0, 0}}};
        const auto battle = begin(armies[isLeft ? 0 : 1], armies[isLeft ? 1 : 0]);
        Hero& hero = isLeft ? *battle->getLogicLeftHero() : *battle->getLogicRightHero();
        hero.setSpellHosing(true);
        const int state = battle->getRandom().random_seed();
        // The first cast comes around tick 31, so 32 ticks hold that one and no second.
        EXPECT_EQ(casts(*battle, hero, 32).size(), 1U);
        EXPECT_EQ(drawnSince(state, *battle), isLeft ? 0 : 1);
    }
}

TEST_F(HeroesByThemselves, TakeWhatHasLainForAWhileAndDrinkOnTheLeftOnly) {
    change(GlobalType::orge, "r_odd", 1);
    ParamsConfig::initiate(read(R"([{"name": "eat_rb_effect", "v": 1}, {"name": "eat_rb_item", "v": 1}])"));
    const auto battle =
        begin({hero(ClassType::hero_orc_none, 0, 0, {}, 1)}, {{ClassType::orge_none.id, 0, 6, 5},
                                                              {ClassType::orge_none.id, 0, 6, 4},
                                                              hero(ClassType::hero_orc_none, 6, 0, {}, 1)});
    Hero& left = *battle->getLogicLeftHero();
    Hero& right = *battle->getLogicRightHero();
    left.setSpellHosing(true);
    left.deltaHp(-200);
    right.deltaHp(-900);
    at(*battle, false, 6, 5).damage(2000);
    run(*battle, 25);
    // After half a second the potion of the fallen unit is still on the ground: 1000 - 200 = 800.
    // One second later it has been taken and gave 100.
    EXPECT_EQ(left.getCurrentData().hp, 800);
    run(*battle, 50);
    EXPECT_EQ(left.getCurrentData().hp, 900);

    left.deltaHp(-600);
    // 900 - 600 leaves 300, and the bottle gives 300, three tenths of the full life. The right
    // hero has a bottle as well and even less life, yet stays at 100.
    run(*battle, 3);
    EXPECT_EQ(left.getCurrentData().hp, 600) << "from its bottle";
    EXPECT_EQ(right.getCurrentData().hp, 100);
}

TEST_F(HeroesByThemselves, HitTheUnitThatTheyHavePickedForATapSpell) {
    loadSpells(R"([{"t": 1001, "lt": 2, "v": [{"rg_x": 20, "mp": 10, "dura": 5}]}])");
    change(GlobalType::hero_orc, "rg_x", 20);
    const auto battle = begin({hero(ClassType::hero_orc_none, 0, 5, {1001})},
                              {{ClassType::orge_none.id, 0, 6, 0}, {ClassType::orge_none.id, 0, 0, 5}});
    const Unit& picked = at(*battle, false, 6, 0);  // the left hero takes the first, row by row
    const Unit& nearer = at(*battle, false, 0, 5);
    Hero& caster = *battle->getLogicLeftHero();
    caster.setSpellHosing(true);
    // One cast fits into 150 ticks, because the next would come 250 ticks after the first. The
    // spell holds its victim for 5 seconds, so the unit is still suspended when the states are
    // read.
    ASSERT_EQ(casts(*battle, caster, 150).size(), 1U);
    EXPECT_EQ(picked.getState(), Unit::kSuspended);
    EXPECT_NE(nearer.getState(), Unit::kSuspended);
}

}  // namespace
