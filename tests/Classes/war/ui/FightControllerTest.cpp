/*
 * Drives whole fights through the screen, from placing units to the result, with refused or late
 * replies, several waves and scene changes in between. CountingMode replaces the mode's own
 * packets and dialogs with counters, and CountingScene puts it on stage; other tests open the
 * regular controllers. The start goes out as kSaveFormation and the end as kSetGuard, so the
 * requests sent show how often each happened.
 */
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/SimulatorFightController.h"
#include "Classes/war/ui/WarHelper.h"
#include "driver/Driver.h"
#include "engine/stage/Director.h"
#include "net/Requests.h"
#include "tests/Classes/war/ui/FightScreenTest.h"

namespace {

// A list of waves, each a list of units as class, a second number, column and row. The entry 600
// is the wall, which has no place of its own.
constexpr char kWeakEnemy[] = "[[[20,0,0,2], [600,50]]]";
constexpr char kStrongEnemy[] = "[[[10,29,0,2], [30,29,1,2], [30,29,2,2], [600,5000]]]";
constexpr char kThreeWaves[] = R"([[[20,0,0,2], [20,0,5,5], [600,50]],
                                   [[30,0,0,2], [290,0,3,4], [600,50]],
                                   [[20,0,0,2], [600,50]]])";

// Any two commands that the server carries out will do for a start and an end.

/// A mode that only counts what it is asked to do.
class CountingMode : public FightController {
public:
    // Counts calls of the result dialog, so a dialog shown twice would be noticed.
    int results = 0;
    int failedStarts = 0;

private:
    Json::Value packageWarStart() override {
        return JsonUtil::GetJsonFromString(R"({"idx": 0, "name": "a", "v": []})");
    }
    Json::Value packageWarEnd() override {
        Json::Value body = packageOutcome();
        body["form"] = Json::arrayValue;
        return body;
    }
    void onWarStartError(NetResponse*) override { ++failedStarts; }
    void showWarResultDialog() override { ++results; }
    void leaveBattle() override { SceneManager::sharedManager().goBackMainScene(SceneManager::kCommon); }
};

class CountingScene : public WarScene {
public:
    explicit CountingScene(std::shared_ptr<FightInfoData> fight)
        : WarScene(SceneManager::kFight), m_fight(std::move(fight)) {}
    // The controller is set after the base class has entered, and the scene keeps the fight until
    // then.
    void onEnter() override {
        WarScene::onEnter();
        setWarContrller(engine::make<CountingMode>(Requests::kSaveFormation, Requests::kSetGuard), m_fight);
    }

private:
    std::shared_ptr<FightInfoData> m_fight;
};

class FightControllerTest : public FightScreenTest {
protected:
    FightControllerTest() {
        start();
        // Three ogres and four pikemen wait on the bar; an ogre placed leaves two there.
        setReserve({{10, 3}, {20, 4}});
    }
    CountingMode& openMode(std::unique_ptr<FightInfoData> fight) {
        SceneManager::sharedManager().runScene(SceneManager::kFight, SceneManager::kReplace);
        // The scene manager is told of a fight first, and then its scene is exchanged for the
        // counting one before anything settles.
        engine::Director::shared().replace(new CountingScene(std::move(fight)));
        settle();
        // Throws if another controller is on stage, so a test cannot go on with the wrong one.
        return dynamic_cast<CountingMode&>(controller());
    }
    static BattleManager& battle() { return *controller().getBattleManager(); }
    static float speed() { return controller().getRenderArmy()->getUpdateSpeed(); }
};

TEST_F(FightControllerTest, StartsWhenTheServerAgreesAndReportsTheEndOnce) {
    CountingMode& mode = openMode(makeFight(kWeakEnemy));
    refuse(Requests::kSaveFormation);
    play("deploy; tap enter; tap ok");
    EXPECT_EQ(mode.failedStarts, 1);
    EXPECT_EQ(battle().getState(), BattleManager::kPrepared);
    // Dragging a unit after the start was asked for must change nothing, even though the server
    // refused it.
    const Layout asked = placed();
    play("drag 418,450 to 700,20");
    EXPECT_EQ(placed(), asked);

    mendServer();
    delay(Requests::kSaveFormation, 1);
    play("tap enter; tap enter; wait 1; picture fighting; fight; wait 2");
    // One request was refused and one accepted: the second of the two quick taps, made while the
    // reply was awaited, sent nothing.
    EXPECT_EQ(sent(Requests::kSaveFormation).size(), 2U);
    ASSERT_EQ(sent(Requests::kSetGuard).size(), 1U);
    EXPECT_TRUE(sent(Requests::kSetGuard)[0]["win"].asBool());
    EXPECT_EQ(sent(Requests::kSetGuard)[0]["loss"]["pear"][0], JsonUtil::GetJsonFromString("[20, 0, 1]"));
    EXPECT_EQ(mode.results, 1);
    EXPECT_TRUE(mode.getResultData()->win);
    EXPECT_EQ(ReplayData::check(mode.getResultData()->replay), "");
}

// The result waits behind the error box and appears once that is confirmed. The only ogre placed
// has fallen, so the loss is the whole army, a rate of 100.
TEST_F(FightControllerTest, ShowsItsOwnResultAfterTheBoxOfARefusedEnd) {
    CountingMode& mode = openMode(makeFight(kStrongEnemy));
    refuse(Requests::kSetGuard);
    play("place orge_none at 0,2; fight");
    EXPECT_EQ(mode.results, 0);
    play("tap ok");
    EXPECT_EQ(mode.results, 1);
    const WarResultData& result = *mode.getResultData();
    EXPECT_FALSE(result.win);
    EXPECT_EQ(result.loss.size(), 1U);
    EXPECT_EQ(result.rate, 100);
}

TEST_F(FightControllerTest, WeighsALossByTheRoomThatItTookAndARetreatEndsAllWaves) {
    CountingMode& mode = openMode(makeFight(kThreeWaves));
    play("place hero_soulblade_none at 6,0; place orge_none at 6,1; tap enter; tap ui_closebtn");
    // The question box holds the fight still: the tick stays the same until the player cancels,
    // then moves on.
    const int tick = battle().getTick();
    play("wait 1");
    EXPECT_EQ(battle().getTick(), tick);
    play("tap cancel");
    EXPECT_GT(battle().getTick(), tick);

    // Kills the hero outright and leaves the ogre alive, so the loss is 8 of 10 in weight, or 80
    // percent. The retreat then ends the fight in its first wave, with one report for all three.
    battle().getLogicLeftHero()->toDead();
    play("tap ui_closebtn; tap ok; fight");
    ASSERT_EQ(sent(Requests::kSetGuard).size(), 1U);
    EXPECT_FALSE(sent(Requests::kSetGuard)[0]["win"].asBool());
    int rate = 0;
    EXPECT_EQ(mode.getOffLineStar(rate), 1);
    EXPECT_EQ(rate, 80) << "the hero weighs 8, an ogre 2";
}

// Three ways out: leaving while the start is awaited, changing the scene before the reply comes,
// and quitting before any start. Only the first becomes a real fight, so kSetGuard stays at one
// request throughout.
TEST_F(FightControllerTest, LeavesWhileTheStartIsAwaitedAndTheNextFightIsClean) {
    openMode(makeFight(kWeakEnemy));
    delay(Requests::kSaveFormation, 3);
    play("place orge_none at 0,2; tap enter");
    controller().quitWar();
    settle();
    play("wait 3; tap ok");
    // The reply came while the box asked, so the yes is a retreat.
    play("fight");
    EXPECT_EQ(sent(Requests::kSetGuard).size(), 1U);

    openMode(makeFight(kWeakEnemy));
    play("place orge_none at 0,2; tap enter; scene camp,replace; wait 3");
    // The late reply found its fight gone. Neither the global battle pointer nor the faster frame
    // rate of a fight may survive it.
    EXPECT_EQ(WarHelper::_battleManager, nullptr);
    EXPECT_DOUBLE_EQ(engine::Director::shared().getFrameInterval(), 1.0 / 30);

    openMode(makeFight(kWeakEnemy));
    EXPECT_EQ(placed(), Layout());
    play("tap quit; tap ok");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    EXPECT_EQ(sent(Requests::kSetGuard).size(), 1U);
}

// Plays at levels just below and at the limits. The rock and the strong wall keep each fight going
// while the switches are tapped.
TEST_F(FightControllerTest, OpensSpeedsAndAutomaticSpellsByLevel) {
    const auto begin = [this](int level) {
        auto fight = makeFight("[[[620,29,6,5], [600,50000]]]");
        fight->_leftLevel = level;
        openMode(std::move(fight));
        play("place hero_soulblade_none at 6,0; tap enter");
    };
    begin(ParamsConfig::spd_open_1 - 1);
    EXPECT_EQ(speed(), 1);
    play("tap replay_speedup1; shows Speed x2 opens at level 4; tap spell_hosting_off; shows from level 7");
    EXPECT_EQ(speed(), 1);
    EXPECT_FALSE(battle().getLogicLeftHero()->isSpellHosting());

    begin(ParamsConfig::spd_open_2 - 1);
    play("tap replay_speedup1; tap replay_speedup2; shows Speed x4 opens at level 13");
    // Asking for x4 too early leaves the speed at 1, so x2 is switched on once more before the
    // next fight can show that it was kept.
    EXPECT_EQ(speed(), 1);
    play("tap replay_speedup1; tap spell_hosting_off; tap ui_eyes_close");

    begin(ParamsConfig::spd_open_2);
    EXPECT_EQ(speed(), 2) << "the switches stay as they were";
    EXPECT_TRUE(battle().getLogicLeftHero()->isSpellHosting());
    play("shows ui_eyes_open; tap replay_speedup2; picture switches");
    EXPECT_EQ(speed(), 4);
}

TEST_F(FightControllerTest, CarriesTheSurvivorsFromWaveToWave) {
    auto fight = makeFight(kThreeWaves);
    fight->_rightName = "Robbers";
    openFight(std::move(fight));
    play("place hero_soulblade_none at 1,2; place orge_none at 0,2; tap enter");
    const Layout army = placed();
    const auto& first = dynamic_cast<FightController&>(controller());
    // The frame limit keeps a fight that never reaches its next wave from hanging the test.
    for (int frame = 0; frame < 5000 && !first.isSwitchingRound(); ++frame)
        driver().frames();
    driver().frames(50);
    play("picture marching; wait 4; picture second");

    // A new controller has taken over by now, so the data is fetched again instead of through the
    // earlier reference.
    const auto second = dynamic_cast<FightController&>(controller()).getFightInfoData();
    EXPECT_EQ(second->_currentIndex, 1);
    EXPECT_EQ(second->_rightName, "Robbers");
    EXPECT_EQ(controller().getSkinName(), "forest");
    // Survivors stand where they were first placed, not where the last wave left them.
    EXPECT_EQ(placed(), army);
    EXPECT_EQ(onBar(ClassType::hero_soulblade_none), 0) << "nobody fights twice at once";
    EXPECT_EQ(onBar(ClassType::orge_none), 2);
    play("deploy; fight");
}

TEST_F(FightControllerTest, LeavesForGoodWhileTheNextWaveMarchesIn) {
    openFight(makeFight(kThreeWaves));
    play("place hero_soulblade_none at 1,2; place orge_none at 0,2; tap enter");
    const auto& first = dynamic_cast<FightController&>(controller());
    for (int frame = 0; frame < 5000 && !first.isSwitchingRound(); ++frame)
        driver().frames();
    const engine::Ref<engine::Scene> field = SceneManager::sharedManager().getCurrentScene();
    // Waits until the old field has slid more than 400 to the left, which puts the scene change in
    // the middle of the march. The next wave must not take the stage back from the camp
    // afterwards.
    for (int frame = 0; frame < 500 && field->getPositionX() > -400; ++frame)
        driver().frames();
    play("scene camp,common");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

// An empty list has nothing to fight. In the other one the first wave is sound and the second has
// a unit in column 99, so later waves must be checked before the fight opens. A bare scene has no
// fight data at all.
TEST_F(FightControllerTest, RefusesWhatCannotBeFoughtOrWatched) {
    for (const char* waves : {"[]", "[[[20,0,0,2]], [[20,0,99,2]]]"}) {
        openFight(makeFight(waves));
        play("shows str_battle_refused; tap ok");
        EXPECT_EQ(scene(), SceneManager::kCamp) << waves;
    }
    for (const std::string bare : {"fight", "replay"}) {
        play("scene " + bare + "; shows str_battle_refused; tap ok");
        EXPECT_EQ(scene(), SceneManager::kCamp) << bare;
    }
}

TEST_F(FightControllerTest, TheSimulatorCountsTheWinsOfTwentyFights) {
    auto fight = makeFight(kWeakEnemy);
    // The strong line-up becomes the player's own, so all twenty fights against the weak enemy are
    // won.
    fight->_selfLayout = makeFight(kStrongEnemy)->getCurrentEnemyLayout();
    SimulatorFightController::simulator_start_direct = true;
    openFight(std::move(fight));
    // The switch is static and would otherwise make later simulator fights start by themselves
    // too.
    SimulatorFightController::simulator_start_direct = false;
    EXPECT_EQ(rectOf("20").midX(), 240);
    // The twenty fights are reckoned apart from the battle on the screen, which has not moved.
    EXPECT_EQ(battle().getTick(), 0);
}

}  // namespace
