/*
 * Tries out the controls of a running fight, such as spells, potions, info boxes, replays and
 * chests, against fixed enemies and without asking the server for a fight. begin() prepares the
 * hero and opens the fight, and the tests then mix steps on the screen with single finger events.
 * Whether a cast was accepted is read from the number of inputs that the battle has recorded.
 * Replays are fed from that recording, so a fight and its replays must end in the same state.
 */
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/ui/FightingUI.h"
#include "Classes/war/ui/Fights.h"
#include "Classes/war/ui/HeroInWarUI.h"
#include "Classes/war/ui/HeroSpellUI.h"
#include "Classes/war/ui/PostWarLottery.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderHero.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/UnitArmy.h"
#include "driver/Driver.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "tests/Classes/war/ui/FightScreenTest.h"

namespace {

constexpr int kDragSpell = 1501;
constexpr int kTapSpell = 1500;
/// Rocks, which harm nobody, far from the hero.
constexpr char kRocks[] = "[[[620,29,6,5], [620,29,6,3], [600,50000]]]";
constexpr char kRobbers[] =
    R"([[[20,9,0,1], [20,9,0,2], [10,9,0,3], [30,9,3,2], [30,9,4,2], [40,9,5,3], [600,300],
                                 [10100], [10119], [10131], [900,1,3]]])";

class FightingUITest : public FightScreenTest {
protected:
    void begin(const char* enemy, const Start& how = {}) {
        start(how);
        setReserve({{10, 2}, {30, 2}});
        changePlayer([](Player& each) {
            each.hero.skills.levels = {{kTapSpell, 2}, {kDragSpell, 2}};
            // The first slot holds the spell that is tapped, the second the one that is dragged,
            // and the third is empty. Indexes count from 0 but the layouts from 1, so button(1)
            // belongs to spell2_layout.
            each.hero.skillSlots = {kTapSpell, kDragSpell, 0};
        });
        auto fight = makeFight(enemy);
        fight->_rightName = "Robbers of the long road";
        openFight(std::move(fight));
    }
    static BattleManager& battle() { return *controller().getBattleManager(); }
    static Hero& hero() { return *battle().getLogicLeftHero(); }
    static HeroSpellUI& button(std::size_t index) {
        return *dynamic_cast<FightController&>(controller())
                    .getFightUI()
                    ->getHeroInWarUI()
                    ->getSpellUI(index);
    }
    // Only accepted actions are recorded, so an unchanged number means that a tap or drag was
    // turned down. Potions count as well as spells.
    static unsigned inputs() { return battle().getReplayInputJson()["input"].size(); }
    static engine::Point placeOf(const Unit& unit) {
        return WarHelper::battleToScreen({unit.getX(), unit.getY()});
    }
    /// Where the finger must be for a spell to fall on the first enemy.
    static engine::Point belowEnemy() {
        // The aim lies one square above the finger, hence the subtraction. at(0) throws if no
        // enemy is left alive.
        return placeOf(*battle().getRightArmy()->getLivingUnits().at(0)) -
               engine::Point(0, WarHelper::kGridSize);
    }
    void waitFor(std::size_t spell) {
        // Runs the fight on frame by frame until the spell has cooled down. The limit turns a
        // spell that does not get ready into a failure.
        for (int frame = 0; frame < 2000 && !button(spell).isSpellValid(); ++frame)
            driver().frames();
        ASSERT_TRUE(button(spell).isSpellValid());
    }
    /// Who has won, and everybody's place, life and mana.
    static std::vector<float> stateOf(const BattleManager& fight) {
        // These values are compared without tolerance. The living and the dead are listed apart,
        // so who has fallen counts too, and so does the order within each list.
        std::vector<float> state{static_cast<float>(fight.isLeftWin())};
        for (const UnitArmy* army : {fight.getLeftArmy(), fight.getRightArmy()}) {
            for (const auto* units : {&army->getLivingUnits(), &army->getDeadUnits()}) {
                for (const Unit* unit : *units)
                    state.insert(state.end(),
                                 {unit->getX(), unit->getCurrentData().hp, unit->getCurrentData().mp});
            }
        }
        return state;
    }
};

TEST_F(FightingUITest, CastsOnlyWhatIsReadyPaidForAndAimed) {
    begin(kRocks);
    play("place hero_soulblade_none at 6,0; tap enter; picture cooling");
    waitFor(0);
    waitFor(1);
    play("tap spell3_layout; drag spell1_layout to 480,300; drag spell2_layout to 100,420");
    EXPECT_EQ(inputs(), 0U) << "an empty button, a tap that slid off, a drag to where nobody is";

    // A second finger neither casts nor takes the spell from the first.
    engine::InputQueue& input = engine::Director::shared().getInput();
    // This finger keeps hold of the drag spell while play() taps the other button.
    input.fingerDown(1, driver().locate("spell2_layout"));
    input.fingerMoved(1, belowEnemy());
    play("tap spell1_layout; picture aiming");
    EXPECT_EQ(inputs(), 0U);
    input.fingerUp(1, belowEnemy());
    settle();
    EXPECT_EQ(inputs(), 1U);
    driver().drag(driver().locate("spell2_layout"), belowEnemy());
    EXPECT_EQ(inputs(), 1U) << "it is cooling down";

    waitFor(0);
    // Takes away just what he has, which leaves 0, so that only the lack of mana can stop the
    // ready spell.
    hero().deltaMp(-hero().getCurrentData().mp);
    play("tap spell1_layout");
    EXPECT_EQ(inputs(), 1U) << "he has no mana";
    play("shows ui_spell_mpshort");
    const int potions = hero().getItem(false).getCount();
    // Of two quick taps only the first is taken: the inputs go from 1 to 2 and a single potion is
    // used up.
    play("tap blueitem_layer; tap blueitem_layer; picture drunk");
    EXPECT_EQ(inputs(), 2U);
    EXPECT_EQ(textOf("blueitem_layer"), std::to_string(potions - 1));

    hero().deltaMp(1000);
    play("lacks ui_spell_mpshort; shows ui_spell_ready");
    waitFor(1);
    input.fingerDown(1, driver().locate("spell2_layout"));
    input.fingerMoved(1, belowEnemy());
    driver().frames();
    // Counted while the finger is already down, so the number can only grow by the release, which
    // comes after the hero's death.
    const unsigned before = inputs();
    hero().toDead();
    input.fingerUp(1, belowEnemy());
    play("wait 1; lacks spell1_layout");
    EXPECT_EQ(inputs(), before) << "the hero fell during the drag";
}

TEST_F(FightingUITest, ADragSpellReachesWhoeverStandsThereWhenItIsLetGo) {
    begin(kRobbers);
    play("place hero_soulblade_none at 6,0; tap enter");
    // The hero must not cast by himself, because the inputs counted below have to come from the
    // finger alone.
    hero().setSpellHosing(false);
    engine::InputQueue& input = engine::Director::shared().getInput();
    // The enemy farthest to the right, so nobody follows behind him into the place that he leaves.
    // The reference keeps to him while he walks.
    const Unit& last = **std::ranges::max_element(battle().getRightArmy()->getLivingUnits(), {}, &Unit::getX);
    constexpr float kWay = 2.5f;  // farther than the spell reaches
    for (const bool comes : {true, false}) {
        hero().getHeroSpell(kDragSpell)->toReady();
        driver().frames();
        // He walks to the left. If he starts at 9, the test waits until he is at 6.5. A finger put
        // down ahead of him at 6.5 then finds him and casts, while one left at 9 finds nobody and
        // does not.
        const float target = last.getX() - kWay;
        const engine::Point finger =
            placeOf(last) - engine::Point(comes ? kWay * WarHelper::kGridSize : 0, WarHelper::kGridSize);
        const unsigned before = inputs();
        input.fingerDown(0, driver().locate("spell2_layout"));
        driver().frames();
        input.fingerMoved(0, finger);
        for (int frame = 0; frame < 2000 && last.getX() > target; ++frame)
            driver().frames();
        ASSERT_LE(last.getX(), target);
        input.fingerUp(0, finger);
        settle();
        EXPECT_EQ(inputs() - before, comes ? 1U : 0U);
    }
}

TEST_F(FightingUITest, AFightAndItsReplaysEndAlike) {
    begin(kRobbers);
    play("deploy; tap enter");
    waitFor(1);
    driver().drag(driver().locate("spell2_layout"), belowEnemy());
    play("picture casting; tap reditem_layer");
    waitFor(0);
    play("tap spell1_layout; picture tapped");
    EXPECT_GE(inputs(), 3U);
    // The speed of the display must not change how the fight ends.
    controller().getRenderArmy()->setUpdateSpeed(2);
    play("fight");
    const std::vector<float> played = stateOf(battle());
    const Json::Value recording = battle().getReplayJson();

    play("tap ui_replay_btn; picture replay; tap replay_play; wait 1; tap replay_restart");
    EXPECT_EQ(battle().getTick(), 0);
    // The first round plays the replay that is already open and the second opens the same
    // recording mirrored.
    for (const bool mirrored : {false, true}) {
        if (mirrored) Fights::watchReplay(recording, true);
        settle();
        driver().tap(controller().getRenderArmy()->getSelfHero()->getSkeleton()->getCenterPoint());
        play("shows str_mana");
        play("tap replay_play; tap replay_speedup1; tap replay_speedup2; picture playing");
        for (int frame = 0; frame < 3000 && battle().getState() != BattleManager::kEnded; ++frame)
            driver().frames();
        // Mirroring changes only the picture. The battle itself keeps its sides, so the state must
        // be equal in both rounds.
        EXPECT_EQ(stateOf(battle()), played) << mirrored;
        // The enemy's name tells the sides apart: it is left of x 480 only when the replay is
        // mirrored.
        EXPECT_EQ(rectOf("Robbers of").midX() < 480, mirrored);
    }

    const auto replay = std::make_shared<ReplayData>();
    replay->fromJson(recording);
    // The same recording once more without a screen. One single update of 300 has to carry it to
    // the same end as the many small frames did.
    BattleManager unseen(nullptr);
    unseen.prepareReplay(replay, false);
    unseen.startFight();
    unseen.update(300);
    EXPECT_EQ(stateOf(unseen), played);
}

TEST_F(FightingUITest, TellsOfOneUnitOrOneSidesTotemsAtATime) {
    // begin() starts the game anew for each language, so no box is left over from the round
    // before.
    for (const char* language : {"en", "cn"}) {
        begin(kRobbers, {.language = language});
        const std::string shot = std::string("; picture ") + language;
        play("place hero_soulblade_none at 3,1");
        driver().tap(placeOf(hero()));
        play("shows str_mana" + shot + "_hero");
        driver().tap(placeOf(*battle().getRightArmy()->getRows()[1][0]) + engine::Point(0, 10));
        // A new box replaces the one before it, and the one about the totems also goes away by
        // itself after a while.
        play("lacks str_mana; shows Lv10; shows +" + shot + "_soldier; tap 585,520");
        play("lacks Lv10; shows str_totem; shows str_wall; shows %" + shot +
             "_totems; wait 5; lacks str_totem");
        play("tap ui_war_tech; shows Lv3" + shot + "_techs; tap ui_war_tech; lacks str_unit_tech");
    }
}

TEST_F(FightingUITest, LeavesChestsEmptyForWhichThereAreNoSpoils) {
    begin(kRocks);
    // Two spoils for more chests than that, so the others must stay without an item.
    show(PostWarLottery::create({{101, 77}, {10000, 2}}));
    // A finger that only slides onto a chest opens nothing. box3 is tapped first and so gets the
    // first spoil, the 77, and box1 gets the second.
    play("drag 10,10 to box1; wait 1; lacks ui_item_grayboard; tap box3; tap box1; wait 1; tap 10,10");
    EXPECT_EQ(count("ui_item_grayboard"), 2);
    EXPECT_TRUE(textOf("box3").ends_with("x 77"));
    play("tap 10,10; lacks str_war_spoils");
}

}  // namespace
