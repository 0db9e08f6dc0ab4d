/*
 * Sends projectiles from the left hero to enemies in the same row and measures when they land,
 * whom they hurt and how many random numbers they use. Flights start through the battle's
 * ThrownManager and move with its ticks, except for one spline that a test steps by hand. Timing
 * is read from the target's life: ticksUntilHurt() runs the battle until that changes, at 50 ticks
 * to the second.
 */
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/SpellManager.h"
#include "Classes/war/ThrownCardinalSpline.h"
#include "Classes/war/ThrownManager.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

struct Throwns : BattleTest {
    /// Ticks until the unit has lost life, or 1000.
    static int ticksUntilHurt(BattleManager& battle, const Unit& unit) {
        // The life at the time of the call is the reference, so a second call measures the wait
        // from the first hit to the next.
        const float before = unit.getCurrentData().hp;
        int ticks = 0;
        for (; ticks < 1000 && unit.getCurrentData().hp == before; ++ticks)
            run(battle, 1);
        return ticks;
    }

    // Must stay the first member: the references below are bound into this battle during
    // construction, in order of declaration. For the same reason a test that needs another line-up
    // begins a separate fight instead of replacing this one.
    std::unique_ptr<BattleManager> battle =
        begin({hero(ClassType::hero_soulblade_none, 0, 0, {}), {ClassType::orge_none.id, 0, 6, 5}},
              {{ClassType::orge_none.id, 0, 1, 0},
               {ClassType::orge_none.id, 0, 3, 0},
               {ClassType::orge_none.id, 0, 6, 5}});
    Hero& thrower = *battle->getLogicLeftHero();  // at 6.5
    Unit& near = at(*battle, false, 1, 0);        // at 9.5
    Unit& far = at(*battle, false, 3, 0);         // at 11.5
    ThrownManager& throwns = battle->getThrownManager();
};

// The target is 3 cells away, so speed 10 takes 0.3 seconds or 15 ticks, plus a little slack.
// Speed 0.1 would take 30 seconds, but the flight is expected to be cut to 3 seconds, about 150
// ticks. Speed 0 arrives in the first tick instead of dividing by zero or hanging forever.
TEST_F(Throwns, ArriveWhenTheirFlightIsOver) {
    const struct {
        ThrownManager::Kind kind;
        double speed;
        int earliest, latest;  // ticks
    } cases[] = {
        {ThrownManager::kShooterNone, 10, 16, 18},  {ThrownManager::kGoblinNone, 10, 14, 20},
        {ThrownManager::kShooterArrow, 10, 15, 17}, {ThrownManager::kShooterArrow, 0.1, 150, 152},
        {ThrownManager::kShooterNone, 0, 1, 1},     {ThrownManager::kGoblinNone, 0, 1, 1},
    };
    for (const auto& [kind, speed, earliest, latest] : cases) {
        SCOPED_TRACE(testing::Message() << kind << " at " << speed);
        Json::Value weapon = read(R"([{"t": "hero_soulblade_none", "o_l": [{"x": 0, "y": 0}]}])");
        weapon[0]["spd"] = speed;
        configs.loadWeaponConfigs(weapon);
        throwns.startThrownNone(kind, &thrower, &near);
        const int ticks = ticksUntilHurt(*battle, near);
        EXPECT_GE(ticks, earliest);
        EXPECT_LE(ticks, latest + 1);
    }
}

// At speed 6 the path of six cells takes one second, cut here into 70 steps, ten for each of its
// seven legs. The first six points are fixed offsets from the start, hence the tolerance of 0.01;
// the landing place is compared with the target and gets a wider one.
TEST_F(Throwns, OnASplineFlyALoopAndComeDownOnTheirTarget) {
    configs.loadWeaponConfigs(read(R"([{"t": "hero_soulblade_none", "o_l": [{"x": 1, "y": 2}], "spd": 6}])"));
    const int state = battle->getRandom().random_seed();
    ThrownCardinalSpline thrown;
    thrown.setBattleManager(battle.get());
    thrown.start(&thrower, &near, *configs.getThrownConfig(thrower.getClassType()));
    // Counts the numbers drawn from the battle's generator since the state was taken: a start
    // costs two.
    EXPECT_EQ(drawnSince(state, *battle), 2);
    const SpellPoint start{thrown.getX(), thrown.getY()};
    EXPECT_EQ(start, SpellPoint(thrower.getX() + 1, thrower.getY() + 2));

    // A second for the six cells of the loop: a seventh of it from each point to the next.
    constexpr int kSteps = 70;
    const auto fly = [&](int steps) {
        while (steps-- > 0)
            thrown.update(1.0f / kSteps);
        // An offset from the start, which is why the start is added again for the end point.
        return SpellPoint{thrown.getX(), thrown.getY()} - start;
    };
    for (const SpellPoint point :
         {SpellPoint{2.5f, 1}, {3, 1.5f}, {3.5f, 2}, {3, 2.5f}, {2.5f, 3}, {1.5f, 2}})
        EXPECT_LT(fly(kSteps / 7).distance(point), 0.01f);
    const SpellPoint end = start + fly(kSteps / 7);
    EXPECT_NEAR(end.x, near.getX(), 0.26f);
    EXPECT_NEAR(end.y, near.getY() + 0.5f, 0.6f);

    // Seventy float steps of 1/70 may add up to slightly less than a second; two more carry the
    // flight past its end.
    fly(2);
    EXPECT_TRUE(thrown.isFinished());
    // The battle itself has not ticked during the flight, so it gets two ticks before the life is
    // read.
    run(*battle, 2);
    EXPECT_LT(near.getCurrentData().hp, 1000);
}

// Of 200 starts 128 find room and draw two numbers each; the other 72 draw nothing. The same must
// hold without a weapon or without its offsets, since a stray draw would shift every later random
// result of the battle.
TEST_F(Throwns, NeitherFlyNorDrawWithoutAWeaponOrRoom) {
    const int state = battle->getRandom().random_seed();
    for (int i = 0; i < 200; ++i)
        throwns.startThrownNone(ThrownManager::kShooterNone, &thrower, &near);
    EXPECT_EQ(drawnSince(state, *battle), 2 * 128);

    // Lets the first volley land, or the last check would still find it active.
    run(*battle, 50);
    const int later = battle->getRandom().random_seed();
    for (const char* weapons : {"[]", R"([{"t": "hero_soulblade_none", "spd": 10}])"}) {
        configs.loadWeaponConfigs(read(weapons));
        throwns.startThrownNone(ThrownManager::kShooterNone, &thrower, &near);
        throwns.startSoulbladeNone(&thrower, {&near}, 1, 5);
    }
    EXPECT_EQ(drawnSince(later, *battle), 0);
    EXPECT_FALSE(throwns.isAnyEntityActive());
}

// The ram takes range and damage from spell 1100. The far enemy stands 2 cells behind the target,
// within 2.5, and loses the same 20; the third is 5 cells off in both directions.
TEST_F(Throwns, OfTheRamHurtAllAroundTheirTarget) {
    loadSpells(R"([{"t": 1100, "lt": 11, "v": [{"rg_x": 2.5, "v": 20}]}])");
    throwns.startThrownNone(ThrownManager::kRamsNone, &thrower, &near);
    run(*battle, 60);
    EXPECT_EQ(near.getCurrentData().hp, 980);
    EXPECT_EQ(far.getCurrentData().hp, 980);
    EXPECT_EQ(at(*battle, false, 6, 5).getCurrentData().hp, 1000);
}

TEST_F(Throwns, OfAnAirStrikeFallOneAfterTheOther) {
    loadSpells(R"([{"t": 1002, "lt": 1, "v": [{"rg_x": 1}]}])");
    throwns.startAirStrikes(&thrower, 1002, 0, 20, 9.5f, 0.5f, 0);
    throwns.startAirStrikes(&thrower, 1002, 0, 20, 9.5f, 0.5f, 0.3f);
    const int first = ticksUntilHurt(*battle, near);
    const int second = ticksUntilHurt(*battle, near);
    EXPECT_NEAR(first, 102, 1) << "two seconds";
    EXPECT_NEAR(second, 15, 1) << "and the delay";
    EXPECT_EQ(near.getCurrentData().hp, 960);
    EXPECT_EQ(far.getCurrentData().hp, 1000);
}

TEST_F(Throwns, OfTheSwordStrikeGoingAndComingAndLetTheHeroGo) {
    loadSpells(R"([{"t": 1502, "lt": 3, "dura": 0.1, "cd": 60, "v": [{"rg_x": 5}]}])");
    const auto fight = begin({hero(ClassType::hero_soulblade_none, 0, 0, {1502})},
                             {{ClassType::orge_none.id, 0, 1, 0}, {ClassType::orge_none.id, 0, 3, 0}});
    // This name hides the hero() helper from here on, so the fight has to be built before it.
    Hero& hero = *fight->getLogicLeftHero();
    Unit& first = at(*fight, false, 1, 0);
    Unit& last = at(*fight, false, 3, 0);
    hero.postLaunchSpell(1502, 0, 0, 0);
    EXPECT_NEAR(ticksUntilHurt(*fight, first), 20, 3);
    EXPECT_NEAR(ticksUntilHurt(*fight, last), 10, 3);
    // The hero stays in the spell while the sword is still out, even though both enemies have been
    // struck once. At the end each has lost 2, one on the way out and one on the way back.
    EXPECT_EQ(hero.getState(), Unit::kSpell);
    run(*fight, 80);
    EXPECT_EQ(first.getCurrentData().hp, 998);
    EXPECT_EQ(last.getCurrentData().hp, 998);
    EXPECT_NE(hero.getState(), Unit::kSpell);
    EXPECT_NE(hero.getState(), Unit::kSpellFinished);
}

}  // namespace
