/*
 * Checks the actions through which hits, healing and raised values reach a unit: what they change,
 * how many numbers they draw and what happens when their time is over. Two heroes stand apart and
 * cast nothing of their own, so hit() can start one action, run one tick and put the outcome down
 * to it. Fifty ticks make one second.
 */
#include "Classes/configs/AbilityType.h"
#include "Classes/war/SkillActionManager.h"
#include "Classes/war/Unit.h"
#include "tests/Classes/war/BattleTest.h"

namespace {

struct SkillActions : BattleTest {
    SkillActions()
        : battle(begin({hero(ClassType::hero_soulblade_none, 6, 0, {})},
                       {hero(ClassType::hero_soulblade_none, 6, 5, {})})),
          source(*battle->getLogicLeftHero()),
          target(*battle->getLogicRightHero()),
          skills(battle->getSkillManager()) {
        battle->getLogicRightHero()->setSpellHosing(false);
    }

    /// The life that one hit takes, and the numbers that it draws.
    std::pair<float, int> hit(int kind) {
        const float life = target.getCurrentData().hp;
        const int before = battle->getRandom().random_seed();
        skills.startDamageSingleAction(&source, &target, 10, kind, 0, 0);
        run(*battle, 1);
        return {life - target.getCurrentData().hp, drawnSince(before, *battle)};
    }

    // Has to be declared before the references, because members are initialised in this order and
    // the others are taken from the battle.
    const std::unique_ptr<BattleManager> battle;
    Hero& source;
    Hero& target;
    SkillActionManager& skills;
};

TEST_F(SkillActions, DrawForEachChanceOfAHit) {
    using Result = std::pair<float, int>;
    EXPECT_EQ(hit(SkillActionManager::kBlow), Result(10, 2)) << "dodge and critical";
    EXPECT_EQ(hit(SkillActionManager::kPlain), Result(10, 1));
    EXPECT_EQ(hit(SkillActionManager::kSpell), Result(10, 1));

    source.addAbility(&AbilityType::crt, 1.0f);
    // The critical chance is now 1 and doubles the 10. It applies to blows only: the plain hit
    // below still takes 10.
    EXPECT_EQ(hit(SkillActionManager::kBlow), Result(20, 2));
    EXPECT_EQ(target.getSuspend().getMainSuspendState(), UnitSuspend::kStagger);

    target.addAbility(&AbilityType::ret, 1.0f);
    EXPECT_EQ(hit(SkillActionManager::kPlain), Result(10, 2));
    // 1000 less half of the 10. The chance to return damage costs plain hits a second draw, but
    // spells none.
    EXPECT_EQ(source.getCurrentData().hp, 995) << "half of it comes back";
    EXPECT_EQ(hit(SkillActionManager::kSpell), Result(10, 1));

    // The qualified name calls Unit's own toSpell without virtual dispatch. The 9 seconds make
    // sure that the cast outlasts the tick in hit().
    target.Unit::toSpell(nullptr);
    target.extendSpellTime(9);
    EXPECT_EQ(hit(SkillActionManager::kBlow), Result(0, 0)) << "who casts cannot be hurt";
    // Ends the cast, or the next blow would again find a target that cannot be hurt.
    target.toWait();
    target.addAbility(&AbilityType::miss, 1.0f);
    // The dodge is drawn first, and once it succeeds there is no draw for a critical blow.
    EXPECT_EQ(hit(SkillActionManager::kBlow), Result(0, 1));
}

TEST_F(SkillActions, BurnWithEveryHitAnewWhileTheyLast) {
    source.addAbilityProp(&AbilityType::fire, 7);
    hit(SkillActionManager::kPlain);
    hit(SkillActionManager::kPlain);
    // Six seconds, well past the three that a burn lasts. Both burns run side by side, which makes
    // 1000 - 20 - 28 = 952.
    run(*battle, 300);
    EXPECT_EQ(target.getCurrentData().hp, 1000 - 2 * 10 - 2 * 2 * 7) << "twice each in three seconds";
}

TEST_F(SkillActions, TakeBackWhatTheyAddedWhenTheirTimeIsOver) {
    skills.startAttackAction(&source, &target, 5, 1, 0);
    skills.startAttackAction(&source, &target, 3, 2, 0);
    EXPECT_EQ(target.getCurrentData().at, 18);
    // After 1.5 seconds the action of one second has taken its 5 back; after 2.5 the other has
    // taken back its 3. Each removes its own share, whatever else is running.
    run(*battle, 75);
    EXPECT_EQ(target.getCurrentData().at, 13);
    run(*battle, 50);
    EXPECT_EQ(target.getCurrentData().at, 10);
}

TEST_F(SkillActions, HaveNoEffectWhenTooManyRun) {
    for (int i = 0; i < 256; ++i)
        skills.startHealthSingleAction(&target, true, 1, 1, 0);
    // The 256 healings leave no room, so this action cannot start. It must not add its 5 either,
    // since the taking back is done by the running action.
    skills.startDefenceAction(&source, &target, 5, 1, 0);
    EXPECT_EQ(target.getCurrentData().ar, 0) << "nobody would ever take it back";
}

TEST_F(SkillActions, ComeTooLateForTheDead) {
    target.deltaHp(-990);
    skills.startHealthSingleAction(&target, true, 500, 0.5f, 0);
    // Takes the last 10 life before the healing of 500 is due at half a second. The 50 ticks below
    // go past that moment, and the dead unit stays at 0.
    hit(SkillActionManager::kPlain);
    run(*battle, 50);
    EXPECT_EQ(target.getCurrentData().hp, 0);
}

}  // namespace
