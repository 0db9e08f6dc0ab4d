/*
 * Follows single units through attacking, walking, suspension, speed changes, healing and the
 * choice of extra effects. A test begins a small battle, changes a unit directly or lets it fight,
 * runs a set number of ticks at 50 to the second, and compares positions, states or life. Units
 * are looked up by the cell in which they began, even after they have walked away from it.
 */
#include "Classes/configs/AbilityType.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitListener.h"
#include "tests/Classes/war/BattleTest.h"

#include <set>

namespace {

using Units = BattleTest;

// An attack of 1 second at double speed lasts 25 ticks, so 500 ticks hold 20. The moments 0.3 and
// 0.6 shrink to 7.5 and 15 ticks and are seen at 8 and 16. Both must turn up, and the last attack
// must have struck by the end, or the lists would differ in length.
TEST_F(Units, StrikeOnceInEachAttackAtOneOfTheirMoments) {
    struct Watcher final : UnitListener {
        explicit Watcher(const BattleManager& battle) : battle(battle) {}
        void onStartFight() override {}
        void onStateChange(Unit::State now, Unit::State) override {
            if (now != Unit::kAttack) return;
            attacks.push_back(battle.getTick());
            // The hit index has to be settled when the state changes, since a view reads it at
            // that point to time its animation.
            announced.push_back(at(battle, true, 0, 0).getHitIndex() == 0 ? 8 : 16);
        }
        // Relies on the change to kAttack having been reported first; otherwise there is no attack
        // to count from.
        void onDoAttack() override { moments.push_back(battle.getTick() - attacks.back()); }
        void onDamage(Unit*, int, bool) override {}
        void onWeakenSuspend() override {}
        void onAddEffect(int, Entity*) override {}
        std::pair<float, float> getUnitEffectPoint(Unit*) override { return {}; }

        const BattleManager& battle;
        std::vector<int> attacks;
        std::vector<int> moments;    // ticks since the attack began
        std::vector<int> announced;  // the same, as a view would show it
    };
    configs.loadWarConfig(
        read(R"([{"t": 2, "wid": 1, "hei": 1, "ak_t": 1, "ak_timings": [0.3, 0.6], "classes":
        [{"t": 20, "att": "at_normal", "dft": "dt_none", "c_l": [{"hp": 9000, "ap": 10, "rg_x": 2, "aspd": 2}]}]}])"));
    const auto battle = begin({{20, 0, 0, 0}}, {{20, 0, 0, 0}});
    Watcher watcher(*battle);
    at(*battle, true, 0, 0).setListener(&watcher);
    run(*battle, 500);
    EXPECT_EQ(watcher.attacks.size(), 20U) << "one each 25 ticks, twice as fast as the table says";
    EXPECT_EQ(std::set(watcher.moments.begin(), watcher.moments.end()), (std::set{8, 16}));
    EXPECT_EQ(watcher.moments, watcher.announced);
}

// The knight starts one cell behind the pikeman and gains one cell a second, so it has caught up
// well within 60 ticks and then takes over the slower speed. The rocks block the way at 10 in row
// 0 and at 8 in row 3. The pikeman may stop up to its range of 0.3 short, hence the wider
// tolerance.
TEST_F(Units, WalkBehindASlowerFriendAndStopBehindWhoStands) {
    change(GlobalType::pikeman, "mspd", 1);
    change(GlobalType::knight, "mspd", 2);
    change(GlobalType::pikeman, "rg_x", 0.3);
    const auto battle =
        begin({{60, 0, 3, 0}, {20, 0, 1, 0}, {60, 0, 3, 3}}, {{620, 0, 2, 0}, {620, 0, 0, 3}});
    const Unit& slow = at(*battle, true, 1, 0);
    const Unit& fast = at(*battle, true, 3, 0);
    run(*battle, 60);
    EXPECT_NEAR(slow.getLeft() - fast.getRight(), 0, 0.15);
    EXPECT_EQ(fast.getCurrentData().mspd, slow.getCurrentData().mspd);

    run(*battle, 500);
    EXPECT_NEAR(slow.getRight(), 10, 0.35) << "nobody attacks a rock";
    EXPECT_NEAR(slow.getLeft() - fast.getRight(), 0, 0.15);
    EXPECT_NEAR(at(*battle, true, 3, 3).getRight(), 8, 0.15);
}

// The dead unit leaves a gap one cell wide, which a speed of 1 closes in about 50 ticks.
TEST_F(Units, CloseTheGapWhenTheOneInFrontDies) {
    change(GlobalType::knight, "mspd", 1);
    const auto battle = begin({{20, 0, 0, 0}, {20, 0, 1, 0}, {60, 0, 3, 0}}, {{20, 0, 6, 5}});
    Unit& middle = at(*battle, true, 1, 0);
    const Unit& last = at(*battle, true, 3, 0);
    run(*battle, 100);
    EXPECT_NEAR(last.getRight(), middle.getLeft(), 0.1);
    middle.damage(2000);
    run(*battle, 100);
    EXPECT_NEAR(last.getRight(), at(*battle, true, 0, 0).getLeft(), 0.1);
}

// The stun runs on underneath the stagger: 3 seconds are 150 ticks from the start, so the unit is
// still held at 146 and free at 152. Were the stun paused for the 25 ticks of the stagger, it
// would last until 175.
TEST_F(Units, StayStunnedBelowAStaggerAndRefuseWhatIsWeaker) {
    const auto battle = begin({{20, 0, 0, 0}}, {{20, 0, 6, 5}});
    Unit& unit = at(*battle, true, 0, 0);
    unit.toSuspend(UnitSuspend::kStun, 3);
    unit.toSuspend(UnitSuspend::kStagger, 0.5);
    EXPECT_EQ(unit.getSuspend().getCurrentSuspendState(), UnitSuspend::kStagger);
    run(*battle, 26);
    EXPECT_EQ(unit.getSuspend().getCurrentSuspendState(), UnitSuspend::kStun);
    run(*battle, 120);
    EXPECT_EQ(unit.getState(), Unit::kSuspended);
    run(*battle, 6);
    EXPECT_EQ(unit.getState(), Unit::kWait);

    unit.toSuspend(UnitSuspend::kThunder, 1);
    // Refused, because the thunder is stronger; had these 9 seconds been taken, the unit could not
    // be waiting below. The taps cut the thunder from 1 second to 0.2, or 10 ticks.
    unit.toSuspend(UnitSuspend::kFreeze, 9);
    for (int tap = 0; tap < 4; ++tap)
        unit.weakenSuspend();
    run(*battle, 12);
    EXPECT_EQ(unit.getState(), Unit::kWait) << "each tap takes a fifth of a second";
}

// The attack speed reports 2 of the 5 asked for, the part that was applied. The move speed reports
// the whole -5, although it only fell from 1 to its floor of 0.1.
TEST_F(Units, ReturnWhatACallerMustTakeBackOfASpeed) {
    change(GlobalType::pikeman, "mspd", 1);
    const auto battle = begin({{20, 0, 0, 0}}, {{20, 0, 6, 5}});
    Unit& unit = at(*battle, true, 0, 0);
    EXPECT_EQ(unit.deltaAttackSpeed(5), 2);
    EXPECT_EQ(unit.deltaMoveSpeed(-5), -5) << "more than the clamp left over";
    EXPECT_FLOAT_EQ(unit.getMaxMoveSpeed(), 0.1f);
}

// Nothing has come back by tick 49. By tick 109 two full seconds have passed, each worth 5.
TEST_F(Units, RegainLifeOnceASecond) {
    const auto battle = begin({hero(ClassType::hero_soulblade_none, 0, 0, {})}, {{20, 0, 6, 5}});
    Hero& unit = *battle->getLogicLeftHero();
    unit.addAbility(&AbilityType::ahp, 5.0f);
    unit.deltaHp(-100);
    run(*battle, 49);
    EXPECT_EQ(unit.getCurrentData().hp, 900);
    run(*battle, 60);
    EXPECT_EQ(unit.getCurrentData().hp, 910);
}

// With fr alone, one number is drawn and a chance of 1 always succeeds. Once fire is added it is
// returned without any draw, so its 0.01 does not make the test a matter of luck.
TEST_F(Units, LookForMoreEffectsOfABlowInTheOrderOfTheirIds) {
    const auto battle = begin({{20, 0, 0, 0}}, {{20, 0, 6, 5}});
    Unit& unit = at(*battle, true, 0, 0);
    unit.addAbilityProp(&AbilityType::fr, 1);
    const int frozen = battle->getRandom().random_seed();
    EXPECT_EQ(unit.getAbilityTypeProp(), &AbilityType::fr);
    EXPECT_EQ(drawnSince(frozen, *battle), 1);
    unit.addAbilityProp(&AbilityType::fire, 0.01f);
    const int burning = battle->getRandom().random_seed();
    EXPECT_EQ(unit.getAbilityTypeProp(), &AbilityType::fire) << "which has no chance but comes first";
    EXPECT_EQ(drawnSince(burning, *battle), 0);
}

}  // namespace
