/*
 * Runs whole battles through the drawn army and checks that what is shown agrees with the logic
 * beneath. The fixture owns one ShownBattle; its layer is stepped either alone and fast, or
 * together with the driver when pictures are wanted. Tests start a battle with two armies, act on
 * the logic units or tap the field, and then look at effects, skeletons and tints. Others compare
 * a fight with its replay, or destroy a battle at awkward moments while the next one begins.
 */
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/ui/RenderHero.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/RenderWall.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/UnitArmy.h"
#include "Classes/war/UnitEffect.h"
#include "driver/Driver.h"
#include "driver/View.h"
#include "engine/draw/Renderer.h"
#include "engine/stage/NotificationCentre.h"
#include "tests/Classes/war/ui/ShownBattle.h"
#include "tests/ScreenTest.h"

#include <optional>
#include <set>

namespace {

using C = ClassType;
// Step used by run(), in seconds: 50 steps make one second of battle.
constexpr float kFrame = 0.02f;

// Receives a notification and counts it, so that a test can tell one posting from none or several.
// It derives from engine::Object because the notification centre calls member functions of such
// objects.
struct Counter : engine::Object {
    bool init() { return true; }
    void count(engine::Object*) { ++times; }
    int times = 0;
};

// An entity without behaviour of its own, which gives a test an effect target whose end it can
// announce by hand.
struct Flames : Entity {};

class RenderArmyTest : public ScreenTest {
protected:
    // The game has to run before a battle can be shown in it, so start() comes first. TearDown
    // drops the battle again before the base class finishes.
    void SetUp() override {
        start();
        field.emplace();
    }
    void TearDown() override { field.reset(); }

    /// Nearly all that can be seen happens in this one.
    void beginMelee() {
        field->begin(
            ShownBattle::fill({ShownBattle::hero(C::hero_soulblade_none, 0, 2, {1000, 1500, 1502, 1003})},
                              {&C::goblin_none, &C::mage_heal, &C::hackbuteer_arrow, &C::pikeman_sting}, 3),
            ShownBattle::fill({ShownBattle::hero(C::hero_magister_none, 2, 3, {1702, 1700, 1004, 1001})},
                              {&C::copter_none, &C::medusa_none, &C::zombie_spike, &C::orge_none}, 3));
    }

    /// Frames of the field alone, which are not drawn.
    void run(float seconds) {
        for (; seconds > 0; seconds -= kFrame) {
            // Opens a scope for each step, so temporary objects die with the step that made them,
            // as they would in a real frame, and do not pile up over a long run.
            const engine::AutoreleaseScope frame;
            field->layer->update(kFrame);
        }
    }

    /// Frames of the whole game.
    void watch(float seconds) {
        for (; seconds > 0; seconds -= 1 / 30.0f) {
            // The layer is stepped by hand at 30 frames a second, and the driver then draws the
            // result. Use this before a picture, and run() where only the state matters.
            field->layer->update(1 / 30.0f);
            driver().frames(1);
        }
    }

    // Finished effects can still be listed for a while, so they are left out; only those still
    // playing are counted.
    [[nodiscard]] int countEffects(WarEffect::Id id) const {
        std::vector<Entity*> found;
        field->army->getEffects().fetchActiveEntity(id, found);
        return static_cast<int>(
            std::count_if(found.begin(), found.end(), [](Entity* one) { return !one->finished; }));
    }

    /// Winner, and place and life of everybody.
    static std::vector<float> stateOf(BattleManager& battle) {
        // The list starts with 1 for a win of the left side or 0, followed by x and hp of each
        // unit, left army first. The values are compared exactly, so the slightest drift between
        // two runs shows.
        std::vector<float> state{battle.isLeftWin() ? 1.0f : 0.0f};
        for (const bool isLeft : {true, false}) {
            for (const auto& row : battle.getArmy(isLeft)->getRows()) {
                for (const Unit* unit : row)
                    state.insert(state.end(), {unit->getX(), unit->getCurrentData().hp});
            }
        }
        return state;
    }

    std::optional<ShownBattle> field;
};

TEST_F(RenderArmyTest, AFightEndsTheSameHoweverItIsShown) {
    beginMelee();
    for (int frame = 0; field->army->getPhase() != RenderArmy::kEnded && frame < 3000; ++frame) {
        // Every 40 frames the speed goes on to the next of 1, 2 and 4: frame 40 gives 1 << 1 = 2,
        // frame 80 gives 4 and frame 120 gives 1 again. Division and remainder bind tighter than
        // the shift.
        if (frame % 40 == 0) field->army->setUpdateSpeed(static_cast<float>(1 << frame / 40 % 3));
        if (frame % 55 == 0) engine::NotificationCentre::shared().post(MyProtocal::Msg_HeroSpell_Impact);
        // The taps wander over the field, x from 0 to 959 and y from 115 to 480; frame 10 taps at
        // 10,279. Taps can act on the battle, so the replay has to carry whatever they did.
        field->army->touchDown(
            {static_cast<float>(frame * 97 % 960), static_cast<float>(115 + frame * 53 % 366)});
        run(kFrame);
    }
    ASSERT_EQ(field->army->getPhase(), RenderArmy::kEnded);
    // State and replay are taken before the extra eight seconds, which only give the last effects
    // time to fade.
    const std::vector<float> played = stateOf(field->battle());
    const auto replay = std::make_shared<ReplayData>();
    replay->fromJson(field->battle().getReplayJson());
    run(8);
    EXPECT_FALSE(field->army->getEffects().isAnyEntityActive()) << "the result would never be shown";

    // This battle has no view at all and advances by exactly one tick per update. The bound on
    // ticks turns a fight that never ends into a failed comparison instead of a hanging test.
    BattleManager unseen(nullptr);
    unseen.prepareReplay(replay, false);
    unseen.startFight();
    while (unseen.getState() != BattleManager::kEnded && unseen.getTick() < 20000)
        unseen.update(BattleManager::kTick);
    EXPECT_EQ(stateOf(unseen), played);

    // The replay is now shown from the other side: the own hero stands to the right of the middle.
    // This may change only the picture, so the state must still equal the one first played.
    field->army->prepareForReplay(replay, true);
    EXPECT_GT(field->army->getSelfHero()->getSkeleton()->getPositionX(), WarHelper::kCenterRight);
    field->army->setUpdateSpeed(4);
    field->army->startFight();
    while (field->army->getPhase() != RenderArmy::kEnded && field->battle().getTick() < 20000)
        run(kFrame);
    EXPECT_EQ(stateOf(field->battle()), played);
}

TEST_F(RenderArmyTest, TheLandscapeFillsTheScreenWhileTheFieldShakes) {
    field->layer->runAction(RenderArmy::createBattleShake(5));
    for (int frame = 0; frame < 10; ++frame) {
        driver().frames(1);
        bool isCovered = false;
        // Looks at each node as it is drawn. The background must be drawn with an unchanged
        // transform in every frame, even while its parent layer is shaken; otherwise a gap would
        // open at the edge of the screen.
        View::watch([&](const engine::Node& node, const engine::Renderer& renderer) {
            isCovered |=
                &node == field->layer->getWarBackGround() && renderer.getTransform() == engine::Affine();
        });
        EXPECT_TRUE(isCovered) << frame;
    }
}

TEST_F(RenderArmyTest, LeavingAtAnyMomentFreesEverythingAndSparesTheNextFight) {
    std::set<int> running;
    for (const float moment : {0.0f, 1.5f, 3.0f, 7.0f, 12.0f, 18.0f}) {
        beginMelee();
        field->army->setUpdateSpeed(4);
        // At speed 4 a quarter of the time is enough: moment 18 needs 4.5 seconds of steps. Moment
        // 0 makes no step at all and leaves a battle that has barely begun.
        run(moment / 4);
        field->battle().getLogicLeftHero()->toSuspend(UnitSuspend::kFreeze, 5);
        for (int id = 0; id <= WarEffect::kClawAttack; ++id) {
            if (countEffects(static_cast<WarEffect::Id>(id)) > 0) running.insert(id);
        }
        const engine::WeakRef<Skeleton> figure = field->army->getSelfHero()->getSkeleton();
        // Keeps the old layer alive beyond its battle. It is let go only after the next fight has
        // begun, so its cleanup runs late and must not touch the shared battle manager pointer or
        // the new effects.
        engine::Ref<BattleRenderLayer> late = field->layer;
        driver().frames(1);

        // emplace destroys the old battle first and then builds the new one in its place.
        field.emplace();
        beginMelee();
        field->army->getEffects().startSpellEffect({});
        late = nullptr;
        driver().frames(1);
        // The weak reference is empty only if nobody holds the skeleton of the old hero any
        // longer, neither an effect nor an action.
        EXPECT_FALSE(figure) << moment;
        EXPECT_EQ(countEffects(WarEffect::kSpellHero), 1);
        EXPECT_EQ(WarHelper::_battleManager, &field->battle());
    }
    // Makes sure the moments were worth testing: at least six kinds of effect were playing when a
    // battle was left.
    EXPECT_GE(running.size(), 6U);
    field->army->clearUntiArray();
    EXPECT_EQ(field->army->getChildrenCount(), 1U) << "only the batch";
    EXPECT_EQ(field->army->getEffects().getChildrenCount(), 1U);
}

TEST_F(RenderArmyTest, EffectsOnASummonedUnitEndWithIt) {
    field->begin({ShownBattle::hero(C::hero_orcthunder_none, 6, 0, {1003})}, {{C::orge_none.id, 0, 6, 5}});
    field->battle().getLogicLeftHero()->postLaunchSpell(1003, 0, 0, 0);
    run(2);
    // Units are appended as they arrive, so the summoned one is last; the assertion below confirms
    // it.
    Unit* ghost = field->army->getRenderUnits().back()->getLogicUnit();
    ASSERT_TRUE(ghost->isSummoned());
    ghost->toSuspend(UnitSuspend::kSheep, 9);
    ghost->toHealing();
    ASSERT_EQ(countEffects(WarEffect::kUnitSheep) + countEffects(WarEffect::kUnitHealing), 2);
    ghost->toDead();
    // Both effects must be gone at once, without a step in between, since the unit they hang on
    // may soon be removed. The short run afterwards would stumble over anything that still refers
    // to it.
    EXPECT_EQ(countEffects(WarEffect::kUnitSheep) + countEffects(WarEffect::kUnitHealing), 0);
    run(0.1f);
}

TEST_F(RenderArmyTest, ASummonedUnitKeepsTheTintOfItsFlames) {
    field->begin({ShownBattle::hero(C::hero_orcthunder_none, 6, 0, {1003})}, {{C::orge_none.id, 0, 6, 5}});
    field->battle().getLogicLeftHero()->postLaunchSpell(1003, 0, 0, 0);
    run(2);
    for (const bool isSummoned : {false, true}) {
        RenderUnit& view = isSummoned ? *field->army->getRenderUnits().back() : *field->army->getSelfHero();
        ASSERT_EQ(view.getLogicUnit()->isSummoned(), isSummoned);
        Flames flames;
        field->army->getEffects().startUnitAttachEffect(view, UnitEffect::kBurning, flames);
        // Ends the flames by hand instead of waiting. The ordinary hero loses the tint and goes
        // back to 0, while the summoned unit keeps kBurning as its own look.
        flames.listener->onTargetFinish();
        EXPECT_EQ(view.getAttachColorType(), isSummoned ? UnitEffect::kBurning : 0);
    }
}

TEST_F(RenderArmyTest, TheBossAndWhatTakesHisPlaceAreSeenWhereHeIsHit) {
    field->begin({{C::orge_none.id, 0, 6, 0}}, {ShownBattle::hero(C::rams_none, 2, 0, {})});
    Hero& boss = *field->battle().getLogicRightHero();
    const engine::Point trunk =
        field->army->getEnemyHero()->getSkeleton()->findBone("body")->getWorldPosition();
    // The drawn trunk may be at most half a cell away from the spot where the logic places the
    // boss, or blows would seem to land beside him.
    EXPECT_LT(trunk.distance(WarHelper::battleToScreen({boss.getX(), boss.getY()})),
              WarHelper::kGridSize / 2);
    for (const auto kind : {UnitSuspend::kSheep, UnitSuspend::kFreeze}) {
        boss.toSuspend(kind, 2);
        watch(1.5f);
        play("picture boss" + std::to_string(kind));
        // While he is a sheep or frozen, other skeletons stand among the children in his place.
        // Each of them has to be above the lower edge of the field, where the player can see it.
        for (const auto& child : field->army->getChildren()) {
            const auto* figure = dynamic_cast<const Skeleton*>(child.get());
            if (figure && figure != field->army->getEnemyHero()->getSkeleton()) {
                EXPECT_GT(figure->getPositionY(), WarHelper::kBottomOffset) << kind;
            }
        }
    }
}

TEST_F(RenderArmyTest, TapsChipAtTheIceOfOwnUnitsOnly) {
    field->begin({{C::orge_none.id, 0, 6, 0}}, {{C::orge_none.id, 0, 6, 5}});
    for (const auto& view : field->army->getRenderUnits()) {
        // Both sides are frozen for two seconds and only 0.2 pass, so the ice cannot melt by
        // itself. Ten taps free the own unit, and the same taps leave the enemy frozen.
        view->getLogicUnit()->toSuspend(UnitSuspend::kFreeze, 2);
        for (int tap = 0; tap < 10; ++tap)
            field->army->touchDown(view->getSkeleton()->getCenterPoint());
    }
    run(0.2f);
    for (const auto& view : field->army->getRenderUnits())
        EXPECT_EQ(view->getAttachColorType(), view->isLeftLogic() ? 0 : RenderUnitHelper::kFrozen);
}

TEST_F(RenderArmyTest, UnitsArePlacedFoundAndRemovedBeforeTheStart) {
    RenderArmy& army = *field->army;
    army.prepareForFight();
    army.addUnitByInput(1, 2, true, &C::ents_none);
    army.addUnitByInput(0, 2, false, &C::pikeman_none);
    army.addUnitByInput(4, 0, true, &C::hero_orcthunder_none);
    // Pausing and resuming before the start must not move the phase out of kPrepared, or the fight
    // could begin by accident.
    army.pauseFight(true);
    army.pauseFight(false);
    EXPECT_EQ(army.getPhase(), RenderArmy::kPrepared);
    EXPECT_EQ(ArmyInfo::check(field->battle().getLeftArmy()->getArmyInfo()->getData()), "");

    const float y = WarHelper::bottomGridToScreenCenterY(2, 1);
    // The ents at 1,2 covers two columns and two rows, so it is also found in column 0 one row
    // higher, 61 points up. At x 480, between the armies, nobody is found; 540 is the first column
    // of the right side.
    EXPECT_EQ(RenderUnitHelper::findTouchUnit({418, y + 61})->getClassType(), &C::ents_none);
    EXPECT_EQ(RenderUnitHelper::findTouchUnit({480, y}), nullptr);
    EXPECT_EQ(RenderUnitHelper::findTouchUnit({540, y})->getClassType(), &C::pikeman_none);
    army.removeUnitByInput(army.getSelfHero());
    EXPECT_EQ(army.getSelfHero(), nullptr);
    EXPECT_EQ(army.getRenderUnits().size(), 2U);
}

TEST_F(RenderArmyTest, AWallShowsItsDamageAndBlowsUp) {
    field->begin({{C::orge_none.id, 9, 0, 6}}, {{C::rock_none.id, 0, 6, 0}});  // from beyond the top row
    RenderWall& wall = *field->army->getRightWall();
    EXPECT_EQ(wall.getHealthLevel(), 0);
    // damage() lowers the health of the wall, and the listener is then called by hand to show the
    // blow. After 1200 the wall looks as worn as level 3; the 300 that follow bring it down, which
    // hides it and sets off six explosions.
    wall.getLogicWall()->damage(1200);
    wall.getLogicWall()->getListener()->onDamage(field->battle().getLeftArmy()->getLivingUnits()[0], 1200,
                                                 false);
    EXPECT_EQ(wall.getHealthLevel(), 3);
    EXPECT_EQ(countEffects(WarEffect::kWallHit), 1);
    watch(0.6f);
    play("picture worn");
    wall.getLogicWall()->damage(300);
    watch(0.6f);
    EXPECT_FALSE(wall.getSkeleton(0)->isVisible());
    EXPECT_EQ(countEffects(WarEffect::kWallExplode), 6);
    play("picture fallen");
}

TEST_F(RenderArmyTest, ATappedPotionFliesToTheHeroAndBursts) {
    field->begin({ShownBattle::hero(C::hero_orcthunder_none, 6, 0, {})},
                 ShownBattle::fill({}, {&C::mage_none}, 7));
    field->battle().getLogicLeftHero()->setSpellHosing(false);
    const std::vector<Unit*> enemies = field->battle().getRightArmy()->getLivingUnits();
    auto dropper = enemies.begin();
    // Which enemy drops the potion is not fixed, so they die one after another until it lies
    // there. The assertion stops the test before the last one is killed, so the fight cannot end
    // here. The iterator has moved on once more after the drop, hence the fallen one is at dropper
    // - 1.
    for (; countEffects(WarEffect::kRedBluePick) == 0; ++dropper) {
        ASSERT_NE(dropper + 1, enemies.end());
        (*dropper)->toDead();
    }
    const Unit& fallen = **(dropper - 1);
    field->army->touchDown(WarHelper::battleToScreen({fallen.getX(), fallen.getY() + 0.5f}));

    const engine::Ref<Counter> picks = engine::make<Counter>();
    engine::NotificationCentre::shared().add(picks.get(), &Counter::count, MyProtocal::Msg_PickItem);
    run(3);
    // The message has to come exactly once, on arrival, although the potion is updated in many
    // steps on its way.
    EXPECT_EQ(picks->times, 1);
    EXPECT_EQ(countEffects(WarEffect::kRedBluePick), 0);
}

TEST_F(RenderArmyTest, EveryClassFightsInSight) {
    std::vector<ClassType*> classes;
    for (ClassType* type : *ClassType::s_enums) {
        if (type->isNormalUnit() && type != &C::rock_none) classes.push_back(type);
    }
    ShownBattle::Rows left = ShownBattle::fill({}, classes, 7);
    // The totems are not among the normal units and are added to the left side by id alone. The
    // right side gets the classes in reverse order, so that different ones meet.
    left.insert(left.end(), {{C::at_totem1.id}, {C::wall_totem1.id}, {C::hp_totem1.id}});
    std::reverse(classes.begin(), classes.end());
    field->begin(left, ShownBattle::fill({}, classes, 7));
    // Checked for each unit by name, so a missing animation is reported with its class and not
    // merely as a figure that stands still.
    for (const auto& view : field->army->getRenderUnits()) {
        for (const char* animation :
             {"stand", "walk", "attack_1", "lighthurt", "heavyhurt", "stun", "death_1"})
            EXPECT_TRUE(view->getSkeleton()->getData().animations.contains(animation))
                << view->getClassType()->name;
    }
    for (int i = 0; i < 4; ++i) {
        // The pictures are taken after about 1.3, 5.6, 9.9 and 14.2 seconds, from the first
        // approach to the late fight.
        run(i == 0 ? 0.5f : 3.5f);
        if (i == 2) field->army->switchHipHp();
        watch(0.8f);
        play("picture classes" + std::to_string(i));
    }
}

TEST_F(RenderArmyTest, EverySpellShowsItsEffect) {
    const struct {
        ClassType& hero;
        int spell;
        WarEffect::Id effect;
        // Chosen for each spell so that its effect is still playing at that moment; too early or
        // too late, the count would be 0.
        float seconds;  ///< after the cast
    } kCases[] = {
        {C::hero_orcthunder_none, 1000, WarEffect::kSkyRock, 1.9f},
        {C::hero_orcthunder_none, 1024, WarEffect::kSkyRock, 2.3f},
        {C::hero_orcthunder_none, 1001, WarEffect::kUnitThunderstrike, 0.6f},
        {C::hero_orcthunder_none, 1002, WarEffect::kAirStrikesThrown, 1.5f},
        {C::hero_orcthunder_none, 1600, WarEffect::kWarRoar, 0.8f},
        {C::hero_orcthunder_none, 1601, WarEffect::kUnitStun, 1.7f},
        {C::hero_soulblade_none, 1500, WarEffect::kUnitAttach, 1.4f},
        {C::hero_soulblade_none, 1501, WarEffect::kSwordRise, 1},
        {C::hero_soulblade_none, 1502, WarEffect::kSoulbladeThrown, 0.7f},
        {C::hero_magister_none, 1700, WarEffect::kUnitSheep, 1.5f},
        {C::hero_magister_none, 1701, WarEffect::kUnitHealing, 0.7f},
        {C::hero_magister_none, 1702, WarEffect::kUnitFrozen, 1.3f},
        {C::hero_magister_none, 1005, WarEffect::kSpellHero, 0.3f},
        {C::rams_none, 1102, WarEffect::kClawAttack, 1.3f},
    };
    for (const auto& [type, spell, effect, seconds] : kCases) {
        const bool isBoss = &type == &C::rams_none;
        field->begin(ShownBattle::fill({ShownBattle::hero(type, isBoss ? 2 : 0, isBoss ? 0 : 2, {spell})},
                                       {&C::pikeman_none}, 1),
                     ShownBattle::fill({}, {&C::orge_none, &C::knight_none}, 3));
        Hero& hero = *field->battle().getLogicLeftHero();
        hero.setSpellHosing(false);
        // Makes the spell available at once, so the wait before the cast depends only on the
        // armies meeting and not on a cooldown.
        hero.getHeroSpell(spell)->toReady();
        run(1);  // the armies meet
        // Spell 1701 heals and is aimed at 7, nearer to the own side; the others go to 8.8, among
        // the enemies.
        hero.postLaunchSpell(spell, 0, spell == 1701 ? 7 : 8.8f, 3);
        watch(seconds);
        EXPECT_GT(countEffects(effect), 0) << spell;
        play("picture spell" + std::to_string(spell));
    }
}

TEST(BulletTime, SlowsTheBattleSixfoldInItsMiddleAndThenLetsGo) {
    BattleRenderLayer::BulletTime time;
    time.active(0.4f);
    // Two steps of 0.1 reach the middle of the 0.4 seconds, where a step counts for a sixth: 0.1 /
    // 6 is about 0.017. The next step of 0.25 passes the end at 0.45, so it counts in full and the
    // slowing is over.
    time.update(0.1f);
    time.update(0.1f);
    EXPECT_NEAR(time.getTime(), 0.1f / 6, 1e-6);
    time.update(0.25f);
    EXPECT_FALSE(time.isActive());
    EXPECT_EQ(time.getTime(), 0.25f);
}

TEST_F(RenderArmyTest, SeveralBlowsOnOneSoldierCanBeRead) {
    field->begin(ShownBattle::fill({}, {&C::pikeman_none}, 1), ShownBattle::fill({}, {&C::orge_none}, 1));
    Unit* soldier = RenderUnitHelper::findUnit(0, 0, true)->getLogicUnit();
    // The listener is told of three blows without a step between them, so the numbers have no time
    // to drift apart and must be spread when they are created.
    for (const int amount : {34, 123, 9})
        soldier->getListener()->onDamage(soldier, amount, false);
    const std::vector<engine::Point> numbers = field->army->getEffects().getNumberPoints();
    ASSERT_EQ(numbers.size(), 3U);
    for (std::size_t i = 0; i < numbers.size(); ++i) {
        // With three numbers, each one and its successor in a circle make up all the pairs: 0 and
        // 1, 1 and 2, 2 and 0. Only the height is compared, since numbers side by side would still
        // overlap in width.
        const engine::Point next = numbers[(i + 1) % numbers.size()];
        EXPECT_GT(std::abs(numbers[i].y - next.y), 15) << "one lies on another";
    }
}

}  // namespace
