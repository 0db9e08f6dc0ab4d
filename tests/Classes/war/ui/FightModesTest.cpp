/*
 * Plays fights of several modes through the real screens, from the request that fetches the enemy
 * to the result and the scene that follows. A test starts the game, asks the test server for an
 * enemy, hands the reply to Fights and then drives the screen with strings of steps. The outcome
 * is read from three sides: what the screen shows, what the player's record holds and which
 * requests were sent. Refused, delayed or dropped requests are set up just before the step that
 * meets them, and mendServer() ends them before a step that has to succeed.
 */
#include "assets/catalogue.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/LastLayoutData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/map/MapScene.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/war/BattleManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/ui/Fights.h"
#include "Classes/war/ui/MapFightController.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/ui/WarResultDialog.h"
#include "Classes/war/UnitArmy.h"
#include "driver/Driver.h"
#include "engine/draw/TextureCache.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Requests.h"
#include "server/rules/Neighbours.h"
#include "tests/Classes/war/ui/FightScreenTest.h"

namespace {

// Keeps the JSON of a reply, because GameNet hands replies to a member function of an object and
// not to the caller of send.
class ReplyBox : public engine::Object {
public:
    bool init() { return true; }
    void hear(NetResponse* reply) { json = reply->json; }
    Json::Value json;
};

class FightModesTest : public FightScreenTest {
protected:
    /// As the screen that leads to a fight would.
    Json::Value ask(int command, const std::string& body = "{}") {
        // The Ref holds the box until the function returns, so it outlives settle(), during which
        // the reply is expected. Without a reply the JSON stays null.
        const engine::Ref<ReplyBox> box = engine::make<ReplyBox>();
        const NetRequest request = GameNet::instance().send(command, JsonUtil::GetJsonFromString(body),
                                                            {box.get(), &ReplyBox::hear}, true);
        settle();
        EXPECT_EQ(request.getResult(), 0) << command;
        // Fights that are only waited for take less time so.
        APPSetting::_instance.bboostx = 2;
        // Both settings are written on each call, so they are in place before the fight that is
        // opened from the reply.
        APPSetting::_instance.bspellHosting = true;
        return box->json;
    }
    Json::Value askForRival(int command, int uid) {
        return ask(command, R"({"t": 0, "pear_uid": )" + std::to_string(uid) + "}");
    }
    // Leaves the battlefield open with the fight not yet begun. The tests still have to place
    // their units and tap enter.
    void attackRival() {
        Fights::startRobbery(askForRival(Requests::kShowRival, kWeakRivalUid));
        settle();
    }
    /// The map's last creep.
    void attackOnMap(int map) {
        const Json::Value plan = ask(Requests::kEnterMap, R"({"t": 0, "id": )" + std::to_string(map) + "}");
        MapScene::enter(plan);
        settle();
        // Creeps that are also listed in npc_infos are passed over: of the ids 3, 7 and 9, with 9
        // in npc_infos, 7 is taken. If none is left, the id stays 0.
        int creep = 0;
        for (const std::string& id : plan["creep"].getMemberNames()) {
            if (!plan["npc_infos"].isMember(id)) creep = std::max(creep, std::stoi(id));
        }
        auto fight = std::make_unique<PveFightInfoData>();
        fight->fromJson(ask(Requests::kShowMapEnemy, R"({"t": "pve", "id": )" + std::to_string(creep) + "}"));
        // Set after fromJson, so that nothing read from the reply can replace it.
        fight->_fightType = WarInfoData::kPve;
        // The tests read this id back from s_creepId to look up the record of the creep they have
        // just fought.
        MapFightController::setCreepId(creep);
        Fights::start(std::move(fight), SceneManager::kCommon);
        settle();
    }
    void readLines() {
        const TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer();
        ASSERT_TRUE(guide && guide->isVisible());
        // Twenty taps are the limit, so a guide that does not go away makes a later step fail
        // instead of holding up the test for good.
        for (int line = 0; line < 20 && guide->isVisible(); ++line)
            play("tap 480,560");
    }
    // Needs units that already stand on the grid. It begins the fight, confirms that the player
    // wants to leave and waits for the end, so the result can be read afterwards.
    void giveUp() { play("tap enter; tap ui_closebtn; tap ok; fight"); }

    static BattleManager& battle() { return *controller().getBattleManager(); }
    // Looks up the current scene's controller on each call and throws std::bad_cast if that is no
    // FightController. What is needed after the scene has changed must be copied first, as the
    // tests do with the replay.
    static const WarResultData& result() {
        return *dynamic_cast<FightController&>(controller()).getResultData();
    }
};

TEST_F(FightModesTest, ARobberyPaysWhatItHasShownAndTheFallenAreRecruitedAnew) {
    start();
    attackRival();
    // The promised loot is read before the fight. The screen, the paid coins and the result are
    // then held against this one number.
    const int loot = dynamic_cast<PvpFightInfoData&>(*controller().getWarInfoData())._robCoin;
    const std::string shownLoot = "+" + std::to_string(loot);
    play("shows " + shownLoot + "; deploy; picture prepare; tap robbery_coin; picture loot");
    // Formation and coins are noted after the deployment and before the fight, since the fight
    // changes what both are compared with.
    const Layout formation = placed();
    const auto coins = player().finance.coin;
    // Closing only asks a question at first. Cancelling it must let the fight go on, here to a
    // win.
    play("tap enter; tap ui_closebtn; shows str_exit_loss; tap cancel; picture fighting; fight; picture won");
    EXPECT_EQ(player().finance.coin, coins + loot);
    EXPECT_EQ(textOf("war_rewards_count3"), shownLoot);
    EXPECT_EQ(count("war_result_big_star") + count("war_result_little_star"), result().star);
    ASSERT_FALSE(result().loss.empty());

    // The reserve as it must be once the fallen are replaced: 3 in reserve and 2 lost of a class
    // make 5. A class that is missing from the reserve starts at 0, and losses that are not normal
    // units are left out.
    std::map<int, int> whole = player().army.reserve;
    for (const ClassType_CountData& loss : result().loss) {
        if (loss.getClassType()->isNormalUnit()) whole[loss.getType()] += loss.getCount();
    }
    play("tap ui_replenish_btn; picture price; tap ok; shows str_toast_recruit_start");
    // A refused speed-up must leave its button in place, because the same taps are repeated below
    // and succeed then.
    refuse(Requests::kSpeedUpRecruiting);
    play("tap ui_speedup_btn; tap ok; shows str_notify; tap ok");
    mendServer();
    play("tap ui_speedup_btn; tap ok; shows str_toast_accelerate_succ; lacks ui_speedup_btn");
    EXPECT_EQ(player().army.reserve, whole);

    play("tap close; wait 1");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    Layout remembered = LastLayoutData::_instance.getLastPvpLayout();
    // placed() has sorted its rows already. With both sides sorted, the order in which the layout
    // was stored does not matter.
    std::ranges::sort(remembered);
    EXPECT_EQ(remembered, formation);
}

TEST_F(FightModesTest, ALostRevengeCostsMedalsAndCanBeTriedAgain) {
    start({.player = "end", .language = "cn"});
    // Leaves room for the medals lost in both defeats, of which the first is shown as -5.
    changePlayer([](Player& each) { each.base.medals = 30; });
    // The id of the report goes to the server with the request and to startRobbery. It must turn
    // up again in the start of the second attempt, or the retry would no longer count as this
    // revenge.
    const std::string report = player().mail.defences.at(0).replayId;
    Fights::startRobbery(ask(Requests::kShowRobber, R"({"srcid": ")" + report + "\"}"), report);
    settle();
    play("deploy; picture prepare");
    const Layout formation = placed();
    giveUp();
    EXPECT_EQ(textOf("war_rewards_count2"), "-5");
    play("picture lost; tap str_challenge_again");
    EXPECT_EQ(placed(), formation);
    giveUp();
    // Stops the test here if there was no second start, as the next line reads index 1.
    ASSERT_EQ(sent(Requests::kStartRivalFight).size(), 2U);
    EXPECT_EQ(sent(Requests::kStartRivalFight)[1]["srcid"], report);
}

TEST_F(FightModesTest, ADefeatLeadsToTheStoreAndTheBag) {
    start();
    attackRival();
    play("place orge_none at 0,0");
    giveUp();
    play("tap str_go_to_store; picture store; tap closeBtn; tap str_open_depot; picture bag; tap closeBtn");
    play("tap close; wait 1");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

TEST_F(FightModesTest, ABeginnerSpeedsUpHisRecruitsForNothing) {
    start();
    changePlayer([](Player& each) { each.base.level = 6; });
    WarResultData lost;
    lost.fightType = WarInfoData::kPve;
    lost.setLossData({ClassType::orge_none.id, 1});
    // With an empty reserve, the one soldier counted at the end can only be the recruited one.
    setReserve({});

    // After a refused recruitment the dialog offers neither button any more. The attempt that
    // succeeds therefore needs a new dialog, made from the same loss.
    refuse(Requests::kRecruit);
    show(engine::make<WarResultDialog>(&lost));
    play("tap ui_replenish_btn; tap ok; tap ok; lacks ui_replenish_btn; lacks ui_speedup_btn; tap close");
    mendServer();

    // Noted before the speed-up, which has to leave the diamonds as they are at this level.
    const auto diamonds = player().finance.zeus;
    show(engine::make<WarResultDialog>(&lost));
    play(
        "tap ui_replenish_btn; tap ok; shows free_tip; picture free; tap ui_speedup_btn; shows "
        "str_toast_accelerate_succ");
    EXPECT_EQ(player().army.reserve.at(ClassType::orge_none.id), 1);
    EXPECT_EQ(player().finance.zeus, diamonds);
}

TEST_F(FightModesTest, AComparisonAsksNothingAndItsReplayIsShared) {
    start({.width = 1136});
    Fights::startComparison(askForRival(Requests::kShowFriend, kLeaderUid));
    settle();
    play("lacks ui_gold_bag; deploy; tap ui_war_tech; shows str_unit_tech; picture techs; tap enter");
    play("lacks str_unit_tech; picture fighting; fight; picture result; lacks ui_replenish_btn");
    EXPECT_TRUE(sent(Requests::kStartRivalFight).empty() && sent(Requests::kEndRivalFight).empty());
    // A copy, because the steps below open the replay, and the union must receive this same
    // content.
    const Json::Value replay = result().replay;

    play("tap ui_replay_btn; tap replay_share; tap myTab");
    EXPECT_TRUE(sent(Requests::kTellFriends).empty() && sent(Requests::kTellUnion).empty())
        << "nobody is chosen";
    // A second tap takes a choice back. The taps on avatar#3 and Rowan cancel out, the union and
    // avatar#2 remain, and so just one friend is expected in the request below.
    play("tap ui_union_popu; tap avatar#2; tap avatar#3; tap avatar#3; tap Rowan; tap Rowan");
    // The news arrives while the picker is open and must not undo the choices, which are sent only
    // afterwards.
    EventUtil::postEvent(MyProtocal::Msg_FriendOnline);
    // With both requests refused there is no message of success, and the picker stays open for
    // another try with the same choices.
    refuse(Requests::kTellFriends);
    refuse(Requests::kTellUnion);
    play("picture picker; tap myTab; tap ok; lacks str_toast_replay_share_succ");
    mendServer();
    // Only one of the two replies is held back, so success and the closing of the picker are
    // looked for once both have come.
    delay(Requests::kTellFriends, 1);
    play("tap myTab; wait 1; shows str_toast_replay_share_succ; lacks myTab");

    // The refused attempt is recorded too. Index 1 is therefore the one that succeeded, for the
    // union as well as for the friends.
    ASSERT_EQ(sent(Requests::kTellUnion).size(), 2U);
    EXPECT_EQ(sent(Requests::kTellUnion)[1]["content"], replay);
    const Json::Value friends = sent(Requests::kTellFriends).at(1)["pear_uid"];
    ASSERT_EQ(friends.size(), 1U);
    EXPECT_TRUE(DataManager::SharedManager().getChatDataSet().getMessages().contains(friends[0].asInt()));
    // Now neither request is answered at all. The test waits longer, confirms the message that
    // comes up and expects the picker to be gone.
    drop(Requests::kTellUnion);
    drop(Requests::kTellFriends);
    play("tap replay_share; tap ui_union_popu; tap Rowan; tap myTab; wait 6; tap ok; wait 1; lacks myTab");
    mendServer();
    play("tap ui_closebtn; tap ok");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

TEST_F(FightModesTest, TheBoxOfASoldierMakesWayForTheFight) {
    start();
    Fights::startComparison(askForRival(Requests::kShowFriend, kLeaderUid));
    settle();
    // Relies on the deployment putting a soldier at 330,330. The replay of the same fight has him
    // there again, so the same tap works below.
    play("deploy; tap 330,330; shows str_attack_distance; tap enter; lacks str_attack_distance; fight");
    play("tap ui_replay_btn; tap 330,330; shows str_attack_distance; tap replay_play");
    play("lacks str_attack_distance");
}

TEST_F(FightModesTest, AMapFightGivesItsSpoilsAndLeadsBackToTheMap) {
    start();
    attackOnMap(21);
    play("picture words");
    readLines();
    play("deploy; fight; shows str_war_spoils; tap 10,10; picture chests");
    // One spoil for each of the six chests that are counted below.
    ASSERT_EQ(result().rewards2.size(), 6U);
    play("tap box5; wait 1; picture picked");
    // The first chest picked gets the first spoil, whichever it is: box5 shows rewards2[0]. The
    // others open by themselves during the longer wait, which takes the count from 1 to 6.
    EXPECT_EQ(count("ui_item_grayboard"), 1);
    EXPECT_TRUE(textOf("box5").starts_with(UIHelper::getItemName(result().rewards2[0].getType())));
    play("wait 5; picture all");
    EXPECT_EQ(count("ui_item_grayboard"), 6);
    play("tap 10,10; shows str_war_reward_label; lacks ui_item_102; picture result");
    EXPECT_EQ(MapPvEData::instance().getCreepInfo(MapFightController::s_creepId)->getFightedNum(), 1);

    // When the map cannot be entered, the result must stay on the screen, so that closing it can
    // be tried again.
    refuse(Requests::kEnterMap);
    play("tap close; shows str_war_reward_label");
    mendServer();
    play("tap close");
    EXPECT_EQ(scene(), SceneManager::kMap);
    EXPECT_GT(MapPvEData::instance().getUnitState(MapFightController::s_creepId), 0);
}

TEST_F(FightModesTest, AStartThatIsAnsweredTooLateIsPaidOnce) {
    start();
    attackOnMap(1);
    const int energy = player().hero.energy;
    const int cost = MapPvEData::instance().getCreepInfo(MapFightController::s_creepId)->getCostEnergy();
    // The reply takes 7 seconds and the test waits 8, so it has already come when the second
    // attempt is made. Two starts are sent, but the cost is taken once: with 100 energy and a cost
    // of 6, both the server's record and the client's hero data must say 94, not 88.
    delay(Requests::kStartMapFight, 7);
    play("deploy; tap enter; wait 8");
    mendServer();
    play("tap ok; tap enter");
    EXPECT_EQ(sent(Requests::kStartMapFight).size(), 2U);
    EXPECT_EQ(battle().getState(), BattleManager::kFighting);
    EXPECT_EQ(player().hero.energy, energy - cost);
    EXPECT_EQ(DataManager::SharedManager().getHeroData().updateGetEng(), energy - cost);
}

TEST_F(FightModesTest, ALostMapFightIsNotRepeatedWithoutEnergyAndItsReplayLeadsToTheMap) {
    start({.language = "cn", .width = 1024, .height = 768});
    attackOnMap(0);
    play("deploy; tap enter; picture fighting; tap ui_closebtn; tap ok; fight; picture lost");
    changePlayer([](Player& each) {
        each.hero.energy = 0;
        each.hero.energyTime = each.now;
    });
    // The refusal must leave the result usable, because the replay is opened from it next. Leaving
    // that replay leads to the map, as leaving the result would.
    play("tap str_challenge_again; shows str_energy_insufficient; tap ui_replay_btn; picture replay");
    play("tap replay_share; picture picker; tap closeBtn; tap ui_closebtn; tap ok");
    EXPECT_EQ(scene(), SceneManager::kMap);
}

TEST_F(FightModesTest, TheWitchChangesHerShapeBetweenHerWords) {
    start();
    // The map and its task are opened by hand, so the words can be reached without playing the
    // maps before.
    changePlayer([](Player& each) {
        each.maps.normal.open.insert(22);
        each.tasks.open.push_back({.id = 122});
    });
    attackOnMap(22);
    for (const std::string line : {"1_self", "step2_1_none", "step3_1_witch"}) {
        const std::string key = "str_guide_maptasks23_" + line;
        // Taps on until the wanted line appears. If it has not come after 20 taps, the step below
        // reports it.
        for (int i = 0; i < 20 && !shows(key); ++i)
            play("tap 480,560");
        play("shows " + key + "; picture " + line);
    }
    readLines();
    play("tap quit; tap ok");
    EXPECT_EQ(scene(), SceneManager::kMap);
}

TEST_F(FightModesTest, ATaskIsDoneByItsFight) {
    constexpr int kTask = 6;
    start();
    // Replaces the whole list of open tasks, so that this one is the only one open.
    changePlayer([](Player& each) { each.tasks.open = {{.id = kTask}}; });
    Fights::startTask(ask(Requests::kShowTaskEnemy, R"({"id": 6})"), kTask);
    settle();
    play("deploy; fight; shows war_result_title_win; picture won; tap close; wait 1");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    // ask() expects the result 0, so this fails if the server does not regard the task as done.
    ask(Requests::kClaimTask, R"({"id": 6})");
}

TEST_F(FightModesTest, TheMysteryLandCountsFailuresAndGivesSpoils) {
    start();
    // Two defeats short of the limit. With a limit of 5 the count starts at 3, the first defeat
    // makes it 4 and still allows a retry, and the one after the win makes it 5, where the retry
    // is refused.
    changePlayer([](Player& each) { each.hero.mystery.failures = MysteryLandConfig::_instance.failMax - 2; });
    Fights::startMystery(ask(Requests::kShowMysteryEnemy), "forest");
    settle();
    play("deploy");
    giveUp();
    play("shows str_war_compare_lose; tap str_challenge_again; fight");
    // Right after a chest is picked one tap does not yet close the chests, so 10,10 is tapped
    // twice.
    play("tap box1; wait 1; tap 10,10; tap 10,10; shows str_war_congratulations; picture won; tap close");
    EXPECT_EQ(scene(), SceneManager::kMystery);

    play("tap mystery_treasure_box1_closed#1; tap str_mystery_claim");
    Fights::startMystery(ask(Requests::kShowMysteryEnemy), "forest");
    settle();
    play("deploy");
    giveUp();
    play("tap str_challenge_again; shows str_no_more_chances");
}

TEST_F(FightModesTest, TheBossKeepsTheWoundsThatHeGotBeforeTheTimeWasUp) {
    start();
    // Shortens the fight to 20 seconds, so that time runs out before the boss is beaten.
    ParamsConfig::wboss_time_limit = 20;
    // Carries the boss's life from the first attack to the second: 1000 less a hurt of 300 must
    // come back from the server as 700.
    int life = 0;
    for (int attack = 0; attack < 2; ++attack) {
        const Json::Value boss = ask(Requests::kShowBoss);
        if (attack > 0) {
            EXPECT_EQ(boss["hp"].asInt(), life);
        }
        Fights::startWorldBoss(boss);
        settle();
        EXPECT_EQ(battle().getLogicRightHero()->getCurrentData().hp, boss["hp"].asFloat());
        play("deploy; tap enter; tap ui_closebtn");
        // Read while the question is open. The clock must show the same time 2 seconds later and
        // run on only after the question is cancelled.
        const std::string time = textOf("00:");
        play("wait 2; shows " + time + "; tap cancel; wait 2; picture fighting");
        for (int frame = 0; frame < 1000 && battle().getState() == BattleManager::kFighting; ++frame)
            driver().frames();
        // Ticks times the length of a tick are the seconds fought. The pause must not count, and
        // one second of tolerance is allowed around the limit.
        EXPECT_NEAR(static_cast<float>(battle().getTick()) * BattleManager::kTick, 20, 1);
        play("fight; picture result");
        EXPECT_GT(result().hurt, 0);
        const Unit& wall = *battle().getRightArmy()->getWall();
        EXPECT_EQ(wall.getCurrentData().hp, wall.getMaxData().hp) << "somebody got past the boss";
        EXPECT_EQ(textOf("boss_damage_value"), "+" + std::to_string(result().hurt));
        life = boss["hp"].asInt() - result().hurt;
        play("tap close; wait 1");
        EXPECT_EQ(scene(), SceneManager::kCamp);
    }

    Fights::startWorldBoss(ask(Requests::kShowBoss));
    settle();
    // An ordinary refusal keeps the player on the battlefield, where he can tap enter again. The
    // answer that the boss is dead sends him to the camp instead.
    refuse(Requests::kStartBossFight);
    play("deploy; tap enter; shows str_notify; tap ok");
    mendServer();
    refuse(Requests::kStartBossFight, Error::BossIsDead);
    play("tap enter; shows str_boss_dead_title; tap ok");
    EXPECT_EQ(scene(), SceneManager::kCamp);

    mendServer();
    Fights::startWorldBoss(ask(Requests::kShowBoss));
    settle();
    // Here the boss is found dead only when the fight is reported. The result still has to be
    // closed before the camp appears.
    refuse(Requests::kEndBossFight, Error::BossIsDead);
    giveUp();
    play("shows str_boss_dead_title; tap ok; tap close; wait 1");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

TEST_F(FightModesTest, LoadTheLandThatTheyAreFoughtOnAndNotThatOfTheLastMap) {
    const auto isLoaded = [](const ImageData& land) {
        return engine::TextureCache::shared().get(land.loadPath) != nullptr;
    };
    start();
    // Stands for what a visit to a map leaves behind. The boss fight must not take its land from
    // there.
    SharedMapManager::sharedManager().putValue(SPara::kMapSkin, "forest");
    Fights::startWorldBoss(ask(Requests::kShowBoss));
    settle();
    EXPECT_TRUE(isLoaded(image_war_back_worldboss));
    EXPECT_FALSE(isLoaded(image_war_back_forest));
}

TEST_F(FightModesTest, AReplayThatStartsOverKeepsItsPicturesUntilItIsLeft) {
    const auto find = [](const ImageData& image) {
        return engine::TextureCache::shared().get(image.loadPath);
    };
    start();
    Fights::startComparison(askForRival(Requests::kShowFriend, kLeaderUid));
    settle();
    play("deploy");
    giveUp();
    const Json::Value replay = result().replay;
    play("tap ui_replay_btn");
    // Holding the textures keeps their addresses from being used again, so equal pointers below
    // prove that the same pictures stayed in the cache and were not loaded anew.
    const engine::Ref<engine::Texture> buttons = find(image_ui_war);
    const engine::Ref<engine::Texture> land = find(image_war_back_common);
    ASSERT_TRUE(buttons && land);
    play("tap replay_play; wait 1; tap replay_restart; tap replay_restart");
    EXPECT_EQ(find(image_ui_war), buttons);
    EXPECT_EQ(find(image_war_back_common), land);

    // Whoever leaves in the same frame has left.
    Fights::watchReplay(replay, false, SceneManager::kReplace);
    // Runs before any settle(), so the replay is left before it has had a frame of its own.
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
    settle();
    EXPECT_EQ(scene(), SceneManager::kCamp);
    // The two Refs still keep the textures alive, so this looks at whether the cache has let go of
    // them.
    EXPECT_FALSE(find(image_ui_war) || find(image_war_back_common));
}

TEST_F(FightModesTest, AFightThatEndsWhileThePlayerLeavesShowsNoResultOnTheNextScreen) {
    start();
    const auto leaveAtTheEnd = [this] {
        play("deploy; tap enter");
        // Stops on the first frame after which the battle has ended and changes the scene at once,
        // before the result has had time to appear.
        battle().postBattleRetreatInput();
        while (battle().getState() != BattleManager::kEnded)
            driver().frames();
        play("scene camp,air_ship; lacks backGrid");
    };
    attackRival();
    leaveAtTheEnd();
    // Leaving early must not swallow the report of the fight, nor send it twice.
    EXPECT_EQ(sent(Requests::kEndRivalFight).size(), 1U);
    Fights::startComparison(askForRival(Requests::kShowFriend, kLeaderUid));
    settle();
    leaveAtTheEnd();
}

TEST_F(FightModesTest, LeavingWhileAReplyIsAwaitedIsHarmless) {
    start();
    // Each entry pairs the request that is held back with the steps that send it.
    const struct {
        int command;
        const char* steps;
    } moments[] = {
        {315, "tap enter"},
        {316, "tap enter; tap ui_closebtn; tap ok; fight"},
        {510,
         "tap enter; tap ui_closebtn; tap ok; fight; tap ui_replay_btn; tap replay_share; tap Rowan; tap "
         "myTab"},
    };
    for (const auto& [command, steps] : moments) {
        SCOPED_TRACE(command);
        attackRival();
        delay(command, 3);
        play(std::string("deploy; ") + steps);
        // Makes sure that the reply is really outstanding. Otherwise leaving now would prove
        // nothing.
        ASSERT_TRUE(GameNet::instance().isOpen(command));
        // Waits longer than the delay of 3, so the reply arrives when the screen that asked for it
        // is gone.
        play("scene camp,replace; wait 4; lacks backGrid");
        mendServer();
        EXPECT_EQ(WarHelper::_battleManager, nullptr);
    }
    // An ordinary fight afterwards shows that none of the interrupted ones left anything behind
    // that disturbs the next.
    attackRival();
    play("deploy; fight");
    EXPECT_TRUE(result().win);
}

}  // namespace
