/*
 * Plays the camp the way a player does: scripts of taps, drags and waits run against it, and the
 * tests look at which dialog opened, which scene is current and which requests were sent.
 * `changePlayer` alters the player's state in between, while `refuse`, `delay` and `drop` disturb
 * the reply to one kind of request until `mendServer`. A test calls `start` first, and `restart`
 * where the camp has to be built anew from the changed player. Figures are sometimes moved on by
 * direct calls of `update`, which makes minutes of walking pass quickly.
 */
#include "Classes/camp/barracks/BarrackBoard.h"
#include "Classes/camp/barracks/CampBarracks.h"
#include "Classes/camp/CampGuide.h"
#include "Classes/camp/CampUI.h"
#include "Classes/camp/figures/RenderHeroOut.h"
#include "Classes/camp/figures/UnitOutManager.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/configs/TechType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MailData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/MyBasicObject.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "driver/View.h"
#include "engine/input/InputQueue.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"
#include "net/GameNet.h"
#include "net/Requests.h"
#include "skeleton/Skeleton.h"
#include "tests/Classes/camp/CampTest.h"

namespace {

SceneManager::SceneType currentScene() {
    return SceneManager::sharedManager().getCurrentSceneType();
}

bool takesTouches() {
    return engine::Director::shared().getTouchDispatcher().isDelivering();
}

}  // namespace

// These two add nothing to `CampTest`; they only group the tests of buildings and of guides under
// names of their own.
class CampBuildingTest : public CampTest {};
class CampGuideTest : public CampTest {};

TEST_F(CampTest, CoastsAfterAFlickButNeverPastItsEnds) {
    start();
    const float home = scrolled();
    // The finger covers 100, and the coasting after it adds about 300 more.
    play("picture home; drag 500,450 to 400,450; wait 1");
    EXPECT_NEAR(scrolled(), home - 100 - 300, 1);

    play("drag 200,450 to 900,450; wait 1; picture left");
    EXPECT_NEAR(scrolled(), 0, 0.01);
    play("drag 800,450 to 100,450; wait 1; picture right");
    // The sum turns the gate's place on the ground into one on the screen: at the right end its
    // edge lies 110 beyond x = 960.
    EXPECT_NEAR(ground().widget("gate")->getBoundingBox().maxX() + scrolled(), 960 + 110, 0.01);

    // A finger stops it, and opens nothing by that.
    play("drag 400,450 to 750,450");
    ASSERT_TRUE(camp().getIsMoving());
    const float caught = scrolled();
    play("tap 480,290; wait 1");
    // Left alone, the camp would coast much farther, as with the 300 above; 30 allows for the
    // frames until the finger has landed.
    EXPECT_NEAR(scrolled(), caught, 30);
    EXPECT_FALSE(camp().existDialog());

    // Whatever these three numbers lead to, the valid message behind them still has to bring the
    // camp home.
    for (const int type : {0, 12, 99})
        EventUtil::postEvent(MyProtocal::Msg_GoBuilding, MyBasicObject::create(type));
    EventUtil::postEvent(MyProtocal::Msg_GoBuilding, MyBasicObject::create(CampBuilding::kTownCenter));
    play("wait 1.1");
    EXPECT_EQ(scrolled(), home);

    lookAt(CampBuilding::kGate);
    const float atGate = scrolled();
    // A touch would pull the camp back if it stood outside the range that dragging allows, so an
    // unchanged position shows that the guide kept to the same ends.
    play("tap 300,60; wait 1");
    EXPECT_EQ(scrolled(), atGate) << "a guide led farther than a finger does";
}

TEST_F(CampTest, OpensEachScreenFromItsBuildingOrButton) {
    start();
    const std::pair<std::string, std::string> ways[] = {
        {"barrack", "RecruitDialog"},    {"town_center", "TownCenterDiag"},
        {"unitlab", "UnitlabDialog"},    {"forge", "EquipFrogeDecompose"},
        {"shop", "StoreDialog"},         {"landlady", "GiftExchange"},
        {"union", "UnionDiag"},          {"world_boss", "MonsterCrusade"},
        {"hud_bag", "DepotDialog"},      {"hud_friends", "FriendsDialog"},
        {"hud_mail", "WarReportDialog"}, {"hud_tasks", "TasksDialog"},
        {"hud_daily", "DailyTaskDiag"},  {"hud_achievements", "AchieveDiag"},
        {"hud_arena", "PvpDiag"},        {"lottery", "LotteryDialog"},
    };
    for (const auto& [target, dialog] : ways) {
        play("tap " + target);
        EXPECT_TRUE(hasOpened(dialog)) << target;
    }
    // The gate and the tower change the scene instead of opening a dialog, so they stand outside
    // the loop, with a way back to the camp between them.
    play("tap gate");
    EXPECT_EQ(currentScene(), SceneManager::kSetLayout);
    play("scene camp; tap testtower");
    EXPECT_EQ(currentScene(), SceneManager::kMystery);
}

TEST_F(CampTest, HidesItsBadgesUnderADialog) {
    start();
    const auto hasBadges = [] {
        // Only badges to the right of x = 850 count, as the same picture farther left may belong
        // to a dialog.
        return std::ranges::any_of(View::look().findAll("subscript_bg"),
                                   [](const Sight& badge) { return badge.middle().x > 850; });
    };
    EXPECT_TRUE(hasBadges());
    play("tap shop");
    EXPECT_FALSE(hasBadges()) << "they pass for those of the dialog's tabs";
    play("tap closeBtn");
    EXPECT_TRUE(hasBadges());
}

TEST_F(CampTest, TellsABeginnerWhenThingsOpen) {
    start({.player = "140"});
    changePlayer([](Player& player) { player.base.checkpoint = 10000; });
    // The checkpoint is changed before this, so that the camp is built with it.
    restart();
    play(
        "picture closed; tap shop; shows The store opens at level 5; tap unitlab; shows laboratory opens at "
        "level 7");
    play("tap gate; shows manned from level 8; tap union; shows Unions open at level 10");
    play("tap testtower; shows mystery land opens; tap world_boss; shows Not open yet, Needs level");
    play("tap hud_arena; shows arena opens at level 8; tap hud_map; shows first map opens at level 5");
    play("tap hud_daily; shows Daily tasks open");
    // The arena turns the beginner away before the server is asked for anything.
    EXPECT_TRUE(sent(Requests::kListRanking).empty());
}

TEST_F(CampBuildingTest, LightsTheGroundUnderTheFinger) {
    start();
    for (CampBuilding* building : ground().getTouchOrder()) {
        const engine::Rect body = building->getTouchRect();
        // Brings the middle of the building to x = 480, where the touch is tested: with a middle
        // at 700 the ground moves to -220.
        camp().getCCParallaxNode()->setPositionX(480 - body.midX());
        ASSERT_TRUE(building->hitTest({480, body.midY()}));
        building->selected();
        settle();
        play("picture " + std::to_string(building->getBuildingType()));
        const engine::Size light = rectOf("building_highlight").size;
        // The light may reach beyond the building, but it has to stay narrower than one and a half
        // times its touch area.
        EXPECT_LT(light.width, body.size.width * 1.5f) << building->getBuildingType();
        building->unselected();
    }
}

TEST_F(CampBuildingTest, EmptiesTheMineAfterARefusalAndOnlyOnceForTwoTaps) {
    start();
    changePlayer([](Player& player) {
        player.finance.coin = 0;
        player.finance.mined = 300;
    });
    refuse(Requests::kEmptyMine);
    play("tap gold_mine; shows str_notify; tap ok");
    mendServer();
    // The reply takes 0.8 seconds, so the second tap comes while the first request is still open.
    delay(Requests::kEmptyMine, 0.8);
    play("tap gold_mine; tap gold_mine; wait 0.5; picture collected");
    // One is the refused request, the other serves both of the later taps.
    EXPECT_EQ(sent(Requests::kEmptyMine).size(), 2U);
    EXPECT_GE(player().finance.coin, 300);

    changePlayer([](Player& player) {
        // Another 300 would still fit into an `int`, so it is the treasury's own limit that is
        // tested here and not an overflow.
        player.finance.coin = 2'000'000'000;
        player.finance.mined = 300;
    });
    play("tap gold_mine; shows The treasury is full; picture full");
    // Still the two from before: with a full treasury the mine is not emptied, and no request goes
    // out.
    EXPECT_EQ(sent(Requests::kEmptyMine).size(), 2U);
}

TEST_F(CampBuildingTest, CatchesUpWithMineAndFireWhenTheirRepliesAreLost) {
    start();
    changePlayer([](Player& player) {
        player.finance.mined = 300;
        player.base.burning = {"depot"};
    });
    drop(Requests::kPutOutFire);
    // The fire is put out on the server although word of it is lost. After the wait the camp has
    // to show that by itself, without a second order.
    play("tap camp_fire; tap ok; wait 6; tap ok; lacks camp_fire");
    drop(Requests::kEmptyMine);
    play("tap gold_mine; wait 6; tap ok");
    // The coins shown must match the server's again, which has paid out the mine even though its
    // reply never came.
    EXPECT_EQ(DataManager::SharedManager().getCoin(), player().finance.coin);

    mendServer();
    changePlayer([](Player& player) { player.finance.mined = 300; });
    play("tap gold_mine");
    // The first is the one whose reply was lost; the second shows that the mine is not blocked by
    // it.
    EXPECT_EQ(sent(Requests::kEmptyMine).size(), 2U);
}

TEST_F(CampBuildingTest, KeepsABurningBuildingShutUntilItsFireIsPaidFor) {
    start({.language = "cn"});
    changePlayer([](Player& player) { player.base.burning = {"barrack"}; });
    const int coins = player().finance.coin;
    play("tap barrack; shows 着火了; wait 1; picture burning");

    refuse(Requests::kPutOutFire);
    // The fire goes on burning after a refusal: it may vanish only when the server has agreed.
    play("tap camp_fire; shows str_put_out_the_fire; tap ok; shows str_notify; tap ok; shows camp_fire");
    mendServer();
    play("tap camp_fire; tap ok; lacks camp_fire; tap barrack");
    EXPECT_TRUE(hasOpened("RecruitDialog"));
    EXPECT_TRUE(player().base.burning.empty());
    EXPECT_LT(player().finance.coin, coins);
}

TEST_F(CampBuildingTest, LetsEveryRecruitOutOfTheBarracksAndIntoTheTents) {
    start();
    lookAt(CampBuilding::kBarracks);
    UnitOutManager& figures = *ground().getUnitOutManager();
    const std::size_t before = figures.getUnitOuts().size();
    const auto* board =
        static_cast<CampBarracks*>(ground().getCampBuilding(CampBuilding::kBarracks))->getBarrackBoard();
    changePlayer([](Player& player) {
        player.army.reserve[20] = 5;
        // Two recruits at 3 seconds each are ready after 3 and 6 seconds. So after 4 seconds one
        // figure has come out and the board is still up, and after 8 seconds the board has sunk
        // below 0.
        player.army.recruiting = {GameNet::instance().serverTime(),
                                  {{.unit = 20, .count = 2, .secondsEach = 3}}};
    });
    play("wait 4; picture recruiting");
    EXPECT_EQ(board->getPositionY(), 0);
    EXPECT_GE(rectOf("recruit_progress_board").minY(), rectOf("chat_icon").maxY()) << "it is hidden";
    EXPECT_EQ(figures.getUnitOuts().size(), before + 1);
    play("wait 4");
    EXPECT_LT(board->getPositionY(), 0);

    // Two in one moment, and word of one without a class.
    for (int i = 0; i < 3; ++i) {
        // The class travels through the shared map, apart from the event. The third event finds
        // none only because the value was taken out for the one before.
        if (i < 2)
            SharedMapManager::sharedManager().putValue(MyProtocal::kRecruit_UnitType,
                                                       &ClassType::pikeman_none);
        EventUtil::postEvent(MyProtocal::Msg_Recruit_Finished);
    }
    play("wait 1");
    // Also holds for the message without a class: it must not leave a half-made figure in the
    // list.
    EXPECT_TRUE(
        std::ranges::all_of(figures.getUnitOuts(), [](RenderUnitOut* each) { return each->getIsInited(); }));
    // 3600 frames of 1/60 second make one minute, enough for the recruits to reach their tents and
    // leave the list again.
    for (int frame = 0; frame < 3600; ++frame)
        figures.update(1 / 60.0f);
    EXPECT_EQ(figures.getUnitOuts().size(), before);
}

TEST_F(CampBuildingTest, ARecruitWhoIsBarredGoesOnToHisTent) {
    start();
    const engine::Point tent{2400, 100};
    // Moved far from the path, which runs from x = 2000 to 2400, so that nobody but the test
    // itself stops the recruit.
    for (RenderUnitOut* other : ground().getUnitOutManager()->getUnitOuts())
        other->setPosition({200, 50});
    const auto recruit = engine::Ref(engine::make<RenderUnitOut>(&ground(), &ClassType::pikeman_none));
    recruit->appear(RenderUnitOut::kPathWalker, {{2000, 100}, {2100, 100}, tent});
    // He has arrived when his skeleton is hidden. The limit of 12,000 frames, or 200 seconds,
    // keeps a recruit who is stuck from hanging the test.
    for (int frame = 0; frame < 12'000 && recruit->getUnit()->getSkeleton()->isVisible(); ++frame) {
        // Makes him stand at frames 100, 600, 1100 and so on; each time he has to set off again
        // from where he is.
        if (frame % 500 == 100) recruit->showStand();
        recruit->update(1 / 60.0f);
    }
    EXPECT_LT(recruit->getPosition().distance(tent), 1);
}

TEST_F(CampTest, NeedsBothRepliesForTheArenaAndKeepsTheMapButtonAliveAfterARefusal) {
    start();
    // The opponents' list is only one of the two replies, yet without it the dialog must stay
    // shut.
    refuse(Requests::kListRivals);
    play("tap hud_arena; tap ok");
    EXPECT_FALSE(hasOpened("PvpDiag"));
    mendServer();

    changePlayer([](Player& player) { player.maps.normal.current.id = 0; });
    // The first tap goes straight into the input queue and gets just two frames, so the second one
    // reaches the button while the first is still being dealt with.
    const auto tapTwice = [this] {
        const engine::Point button = driver().locate("hud_map");
        engine::InputQueue& input = engine::Director::shared().getInput();
        input.fingerDown(0, button);
        input.fingerUp(0, button);
        driver().frames(2);
        driver().tap(button);
    };
    refuse(Requests::kEnterMap);
    tapTwice();
    if (shows("ok")) play("tap ok");
    // Both taps together may send only one request.
    EXPECT_EQ(sent(Requests::kEnterMap).size(), 1U);
    EXPECT_EQ(currentScene(), SceneManager::kCamp);
    mendServer();
    // The button has to work again after the refusal, or the player could not leave for the map
    // any more.
    play("tap hud_map");
    EXPECT_EQ(currentScene(), SceneManager::kWorldMap);

    play("scene camp");
    tapTwice();
    EXPECT_EQ(currentScene(), SceneManager::kMap);

    // From there the hero comes home by teleport.
    play("scene camp,replace");
    // Looked up after the change of scene, since the figures belong to the new camp.
    const Skeleton* hero = ground().getUnitOutManager()->getHeroUnit()->getUnit()->getSkeleton();
    EXPECT_FALSE(hero->isVisible());
    play("wait 1.5");
    EXPECT_TRUE(hero->isVisible());
}

TEST_F(CampBuildingTest, HasTheGuardTrainWalkAndComeBackToHisDummy) {
    start();
    UnitOutManager& figures = *ground().getUnitOutManager();
    const engine::Ref<RenderUnitOut> guard = figures.getUnitOuts().front();
    const engine::Point dummy = guard->getPosition();
    // Seconds until he trains, or no longer does; the others stand still meanwhile.
    const auto secondsUntil = [&](bool trains) {
        int frames = 0;
        // Moves only the guard, for at most 12,000 frames or 200 seconds. The division drops the
        // rest of a second: 659 frames count as 10, which the tolerance of 1 further down allows
        // for.
        for (; (guard->getUnit()->getCurState() == CampUnit::kAttack) != trains && frames < 12'000; ++frames)
            guard->update(1 / 60.0f);
        return frames / 60;
    };
    for (RenderUnitOut* other : figures.getUnitOuts()) {
        if (other != guard) other->setPosition({200, 50});
    }
    // Only brings him to the end of the training he may be in, so that the next call measures a
    // whole round of walks.
    secondsUntil(false);
    EXPECT_GT(secondsUntil(true), 8) << "four walks, with a rest after each";
    EXPECT_EQ(guard->getPosition(), dummy);
    EXPECT_NEAR(secondsUntil(false), 11, 1);

    // Somebody stands in his place when he comes back.
    while (guard->getPosition().distance(dummy) < 60 && guard->getUnit()->getCurState() == CampUnit::kWalk)
        guard->update(1 / 60.0f);
    // The guard is now either 60 or more away from his dummy or no longer walking, so there is
    // room to put somebody in his place.
    RenderUnitOut* idler = figures.getUnitOuts().back();
    idler->setPosition(dummy - engine::Point{30, 0});
    // The result is left unchecked on purpose: what counts is that he trains within 100 seconds
    // once the place is free.
    secondsUntil(true);
    idler->setPosition({200, 50});
    EXPECT_LT(secondsUntil(true), 100);
}

TEST_F(CampTest, GreetsThePlayerWithOneLetterOrWithWhatHeWasDoing) {
    start();
    const MailData& mails = DataManager::SharedManager().getMailData();
    changePlayer([](Player& player) {
        ASSERT_GE(player.mail.letters.size(), 2U);
        for (auto& letter : player.mail.letters)
            letter.popsUp = true;
    });
    // At least two letters have to be waiting, or showing just one of them would prove nothing.
    ASSERT_GE(mails.getUnreadSysMailCount(), 2);
    SharedMapManager& board = SharedMapManager::sharedManager();
    board.putValue(MyProtocal::kBackCampType, CampUI::kVisit);
    play("scene camp,replace");
    EXPECT_TRUE(hasOpened("SysMailShowDialog"));
    EXPECT_LE(mails.getUnreadSysMailCount(), 1);

    // The errand was used up by the return before, although a letter was shown in its stead, so
    // this time nothing is left to open.
    play("scene camp,replace");
    EXPECT_FALSE(hasOpened("FriendsDialog")) << "that was another return";
    board.putValue(MyProtocal::kBackCampType, CampUI::kVisit);
    play("scene camp,replace");
    EXPECT_TRUE(hasOpened("FriendsDialog"));
    board.putValue(MyProtocal::kBackCampType, CampUI::kMapFinished);
    play("scene camp,replace");
    EXPECT_EQ(currentScene(), SceneManager::kWorldMap);
}

TEST_F(CampGuideTest, ShowsTheWayToEachTask) {
    start();
    TaskGuideManager& guide = TaskGuideManager::SharedManager();
    const struct {
        int task;
        int building;
        const char* dialog;
    } ways[] = {
        {TaskKind::Recruit, -1, "RecruitDialog"}, {TaskKind::UpgradeUnit, -1, "UnitlabDialog"},
        {TaskKind::JoinUnion, -1, "UnionDiag"},   {TaskKind::Forge, -1, "EquipFrogeDecompose"},
        {TaskKind::Study, 3, "TownCenterDiag"},   {TaskKind::Help, -1, "FriendsDialog"},
        {TaskKind::Wear, -1, "DepotDialog"},      {TaskKind::WinInArena, -1, "PvpDiag"},
    };
    for (const auto& way : ways) {
        guide.startGuidance(way.task, way.building);
        play("wait 1.1; follow");
        EXPECT_TRUE(hasOpened(way.dialog)) << way.task;
        // A guide ends when its dialog opens, except for this task, which has further steps among
        // the friends.
        EXPECT_EQ(guide.isGuiding(), way.task == TaskKind::Help) << "only the friends lead on";
        guide.stopGuidance();
    }
    guide.startGuidance(TaskKind::DrillFight, -1);
    EXPECT_FALSE(guide.isGuiding());
    guide.startGuidance(TaskKind::SetGuard, -1);
    play("wait 1.1; picture gate; follow");
    EXPECT_EQ(currentScene(), SceneManager::kSetLayout);
}

TEST_F(CampGuideTest, KeepsItsArrowOnTheBuildingForWhoeverDragsTheCamp) {
    start();
    TaskGuideManager::SharedManager().startGuidance(TaskKind::SetGuard, -1);
    // The arrow has to move with the ground: if it stayed at its old place on the screen,
    // following it would miss the gate after this drag.
    play("drag 300,560 to 700,560; wait 1; follow");
    EXPECT_EQ(currentScene(), SceneManager::kSetLayout);
}

TEST_F(CampGuideTest, EndsAtABuildingThatBurnsAndOpensNothing) {
    start();
    changePlayer([](Player& player) { player.base.burning = {"smith"}; });
    TaskGuideManager::SharedManager().startGuidance(TaskKind::Forge, -1);
    play("wait 1; follow");
    EXPECT_FALSE(hasOpened("EquipFrogeDecompose"));
    // The guide must end even though its goal was not reached, or it would go on pointing at a
    // building that opens nothing.
    EXPECT_FALSE(TaskGuideManager::SharedManager().isGuiding());
}

TEST_F(CampGuideTest, LeadsEveryTaskOfStudyToWhereItCanBeDone) {
    start({.player = "350"});
    for (const auto& [id, task] : TaskConfigs::Instance()->getTasks()) {
        if (task->getTaskType() != TaskKind::Study) continue;
        SCOPED_TRACE(id);
        // Makes this the player's only open task, so that its entry can be found in the dialog by
        // its id.
        changePlayer([id](Player& player) { player.tasks.open = {{.id = id, .type = TaskKind::Study}}; });
        play("tap hud_tasks; tap array_task" + std::to_string(id) + "[0]; picture study");
        play("tap str_task_guide; follow");
        // The tech that the task names must exist in the configs, or there would be nothing to
        // study.
        EXPECT_NE(TechType::Get(task->getTech()), nullptr);
        EXPECT_TRUE(hasOpened("TownCenterDiag"));
    }
}

TEST_F(CampGuideTest, LeadsThePupilToTheTownCenter) {
    start({.player = "160"});
    // The number of steps is left open: up to ten are followed, and the tutorial has to be on the
    // screen before each.
    for (int i = 0; i < 10 && !hasOpened("TownCenterDiag"); ++i) {
        ASSERT_TRUE(Tutorial::isShown());
        play("wait 0.6; picture lesson; follow");
    }
}

TEST_F(CampGuideTest, GoesOnAfterTheUnionHallAlsoAboveItsLevel) {
    start({.player = "350+"});
    changePlayer([](Player& player) { player.base.level = 10; });
    restart();
    for (int i = 0; i < 10 && !hasOpened("UnionAdvantageDiag"); ++i)
        play("wait 0.6; follow");
    // The opening of the dialog must not have ended the lesson.
    EXPECT_TRUE(Tutorial::isShown());
}

TEST_F(CampGuideTest, TeachesAfterWhatAReturnOpens) {
    const struct {
        CampUI::BackCampType errand;
        // The first errand opens a dialog above the camp, which is closed; the second leads to
        // another scene, from which the camp has to be entered again.
        const char* wayBack;
    } returns[] = {{CampUI::kVisit, "tap closeBtn"}, {CampUI::kMapFinished, "scene camp,replace"}};
    for (const auto& [errand, wayBack] : returns) {
        SCOPED_TRACE(wayBack);
        start({.player = "350"});
        play("map 0");
        changePlayer([](Player& player) { player.base.level = 9; });
        play("tap okBtn");
        SharedMapManager::sharedManager().putValue(MyProtocal::kBackCampType, static_cast<int>(errand));
        // The lesson is due by the new level, but it waits as long as the errand's screen is open
        // and begins only after the way back.
        play("scene camp,replace; wait 1; lacks str_tutorial_33_1_lady");
        play(std::string(wayBack) + "; shows str_tutorial_33_1_lady");
    }
}

TEST_F(CampGuideTest, PointsABeginnerAtHisTasksAndFliesTheMapsIconIn) {
    start({.player = "220"});
    changePlayer([](Player& player) { player.base.checkpoint = 10000; });
    restart();
    play("wait 0.6; picture arrow; follow");
    EXPECT_TRUE(hasOpened("TasksDialog"));
    TaskGuideManager::SharedManager().startGuidance(TaskKind::Recruit, -1);
    // The close of a dialog is when the arrow to the tasks could come back, and the wait below
    // gives it time to do so.
    EventUtil::postEvent(MyProtocal::Msg_DialogClose);
    play("wait 2.5; follow");
    EXPECT_TRUE(hasOpened("RecruitDialog")) << "the arrow must not take the place of a task's guide";

    changePlayer([](Player& player) { player.base.level = 4; });
    EXPECT_EQ(count("camp_map"), 1) << "the icon waits for the dialog of the new level";
    for (const engine::Ref<engine::Node>& child : CampScene::current()->getChildren()) {
        if (auto* dialog = dynamic_cast<CloseButtonDialog*>(child.get())) dialog->leaveNow();
    }
    // Stops while the icon is in flight: `camp_map` then appears twice, and touches are held back.
    // Once it has settled, one is left and touches are delivered again.
    driver().frames(45);
    play("picture icon");
    EXPECT_EQ(count("camp_map"), 2);
    EXPECT_FALSE(takesTouches());
    settle();
    EXPECT_EQ(count("camp_map"), 1);
    EXPECT_TRUE(takesTouches());

    // Who comes home a level later gets no icon, and keeps his touches.
    changePlayer([](Player& player) { player.base.level = 8; });
    // Put by hand, as if an icon were still to be shown. The flag alone must not lock the touches
    // when no icon flies that would release them.
    SharedMapManager::sharedManager().putValue(MyProtocal::kShowIconOpenEffect, true);
    play("scene camp,replace");
    EXPECT_TRUE(takesTouches());
}
