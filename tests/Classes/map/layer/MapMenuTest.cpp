/*
 * Checks the buttons over the map: when they give way, which touches reach them, and where they
 * lead. Rewards for a map are claimed through them in two stages, first for beating the creeps and
 * then for all stars, each with a refusal on the way. Some cases press buttons by script, while
 * others post events or move a finger by hand to hit a certain moment.
 */
#include "Classes/configs/MapItemType.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "net/Requests.h"
#include "server/rules/Expedition.h"
#include "server/rules/MapPlan.h"
#include "tests/Classes/map/MapTest.h"

namespace {

class MapMenuTest : public MapTest {
protected:
    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }
    // The events are posted one after another without a frame between them, like presses in quick
    // succession.
    void goToMap(int times) {
        for (int i = 0; i < times; ++i)
            EventUtil::postEvent(MyProtocal::kGoToMap);
        play("wait 1");
    }
};

TEST_F(MapMenuTest, MakesRoomWhileTheMapIsDraggedAndLeadsHome) {
    startOn(0);
    play("wait 1; picture hud");
    const engine::Rect bag = rectOf("hud_bag");
    engine::InputQueue& input = engine::Director::shared().getInput();
    input.fingerDown(0, {500, 300});
    // The finger moves 15 times by 8, from 500 to 380, with frames in between, and is still down
    // when the home button must be hidden. After the release the bag has to be back exactly where
    // it was.
    for (int i = 1; i <= 15; ++i) {
        driver().frames();
        input.fingerMoved(0, {500 - 8 * static_cast<float>(i), 300});
    }
    EXPECT_FALSE(shows("hud_home"));
    input.fingerUp(0, {380, 300});
    play("wait 1");
    EXPECT_EQ(rectOf("hud_bag"), bag);

    play("tap hud_home; wait 3");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

TEST_F(MapMenuTest, TakesTheTouchThatEndsAGuide) {
    startOn(0);
    const IntPoint tile = heroTile();
    // The guide points at the middle of the window, and the tap falls on a button elsewhere. That
    // one touch must end the guide and press the button, but not send the hero walking.
    TaskGuideManager::SharedManager().getGuideLayer()->showGuide({480, 320}, {{400, 240}, {160, 160}},
                                                                 TaskGuideLayer::kArrow);
    play("tap hud_friends; wait 1; shows str_visit");
    EXPECT_EQ(heroTile(), tile);
}

TEST_F(MapMenuTest, IsOutOfReachBehindTheBoxOfAStory) {
    start();
    // The tap goes to a bare point of the window, as the menu lies behind the story's box there.
    // No window with a close button may open.
    play("map 21; wait 1; picture story; tap 735,43; wait 1; lacks ui_closebtn");
}

TEST_F(MapMenuTest, StillLeadsToTheWorldMapAfterARefusedShortcut) {
    startOn(0);
    refuse(Requests::kEnterMap);
    goToMap(2);
    EXPECT_EQ(sent(Requests::kEnterMap).size(), 2U);
    EXPECT_EQ(scene(), SceneManager::kMap);
    // The refusal still holds here. One event alone must open the world map, so the failed
    // shortcut may not leave the menu waiting.
    goToMap(1);
    EXPECT_EQ(scene(), SceneManager::kWorldMap);
}

TEST_F(MapMenuTest, HandsOutTheRewardForAllCreepsAndThenThatForAllStars) {
    startOn(0);
    play("shows ui_maptask_acceptable; tap hud_map_task; shows Enemies beaten: 0 of; lacks str_get_reward");
    play("tap closeBtn");

    enterAnew(0, kBeaten);
    // So many coins leave no room for the reward. The player is warned, and as he cancels, no
    // claim may reach the server.
    changePlayer([](Player& player) { player.finance.coin = 100'000'000; });
    play("tap ui_maptask_complete; picture creeps");
    play("tap str_get_reward; shows do not fit; tap cancel");
    EXPECT_TRUE(sent(Requests::kClaimClearing).empty());
    changePlayer([](Player& player) { player.finance.coin = 0; });
    refuse(Requests::kClaimClearing);
    // After the refusal the reward must still be there to be claimed, which the same tap does once
    // the server answers again.
    play("tap str_get_reward; tap ui_button_confirm");
    mendServer();
    play("tap str_get_reward; picture claimed; lacks str_task_target");
    EXPECT_GT(player().finance.coin, 0);
    play("tap ui_maptask_acceptable; shows Win all; lacks str_get_reward; picture stars");

    changePlayer([](Player& player) {
        Expedition expedition(player);
        // State 2 was enough for the first reward, but the one for the stars needs 3 for every
        // creep.
        for (const int creep : expedition.getPlan().findAll(MapItemType::creep))
            expedition.setState(creep, 3);
    });
    play("map 0");
    readMapGuides(driver());
    refuse(Requests::kClaimStars);
    play("tap ui_maptask_complete; tap str_get_reward; tap ui_button_confirm; shows ui_maptask_complete");
    mendServer();
    play("tap str_get_reward; lacks hud_map_task");
    // One request was refused and one succeeded; after that nothing is left to claim and the
    // button disappears.
    EXPECT_EQ(sent(Requests::kClaimStars).size(), 2U);
}

TEST_F(MapMenuTest, TheTutorialClaimsTheFirstTaskAlsoAfterARefusalAndLeadsHome) {
    start({.player = "250+", .language = "cn"});
    play("map 0; follow; picture task");
    // The guided tap on the reward fails once. The tutorial must keep pointing the way, so that
    // following it further still claims the task and ends in the camp.
    refuse(Requests::kClaimTask);
    play("follow; shows str_get_reward");
    mendServer();
    play("follow 260; follow; follow; wait 3");
    EXPECT_EQ(player().base.level, 5);
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

}  // namespace
