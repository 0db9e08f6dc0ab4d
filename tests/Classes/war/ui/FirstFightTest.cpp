/*
 * Plays a novice's first fight through scripted taps and checks where the tutorial leads. The
 * tests set the player to checkpoint 22 and restart, so the game comes up at that point of the
 * story. They then follow the tutorial to step 80, whether the fight runs its course, is left
 * early or is met with a storm of taps.
 */
#include "Classes/war/BattleManager.h"
#include "Classes/war/ui/RenderArmy.h"
#include "driver/Driver.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"
#include "tests/Classes/war/ui/FightScreenTest.h"

namespace {

class FirstFightTest : public FightScreenTest {
protected:
    // The checkpoint has to be changed between start and restart: start creates the player, and
    // only the restart makes the game read the new value.
    void openFirstFight(const Start& how) {
        start(how);
        changePlayer([](Player& player) { player.base.checkpoint = 22; });
        restart();
        play("tap str_tutorial_skip; wait 4");
    }
    static BattleManager& battle() { return *controller().getBattleManager(); }
};

TEST_F(FirstFightTest, TeachesPlacingAndASpellAndLeadsToTheCamp) {
    openFirstFight({.player = "novice:magister"});
    play("picture talk; follow 31; lacks ui_closebtn; picture drag");
    const std::size_t soldiers = placed().size();
    play("follow 50; picture start");
    EXPECT_EQ(placed().size(), soldiers + 1);

    play("follow 51; picture spell");
    EXPECT_EQ(controller().getRenderArmy()->getPhase(), RenderArmy::kPaused);
    play("follow; wait 3; picture cast");
    EXPECT_FALSE(Tutorial::isShown());
    play("wait 2; shows str_tutorial_4_1_witch; picture curse; follow 80; shows str_tutorial_5_1_lady");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    EXPECT_EQ(player().base.checkpoint, 80);
    // The tutorial fight must never be announced to the server as a fight on the map.
    EXPECT_TRUE(sent(Requests::kStartMapFight).empty());
}

TEST_F(FirstFightTest, IsNotStartedByAPlayerWhoGoesOnTappingAfterTheStory) {
    start({.player = "novice"});
    changePlayer([](Player& player) { player.base.checkpoint = 22; });
    restart();
    const engine::Point skip = driver().locate("str_tutorial_skip");
    const engine::Point enter{904, 54};  // the two lie side by side
    engine::InputQueue& input = engine::Director::shared().getInput();
    input.fingerDown(0, skip);
    driver().frames();
    input.fingerUp(0, skip);
    // A finger lands in every frame.
    for (int frame = 0; frame < 600 && !Tutorial::isShown(); ++frame) {
        // Two fingers take turns: in frame 5 finger 1 lifts and lands again while finger 0 stays
        // down. The limit of 600 frames ends the loop if the tutorial never shows.
        driver().frames();
        input.fingerUp(frame % 2, enter);
        input.fingerDown(frame % 2, enter);
    }
    // Both fingers may still be down here, and a held finger would disturb the scripted taps that
    // follow.
    input.fingerUp(0, enter);
    input.fingerUp(1, enter);
    play("wait 1; shows enter; follow 80");
}

TEST_F(FirstFightTest, GoesOnWhenItIsOverTooSoon) {
    for (const char* lastSeen : {"follow 50; follow", "follow 51; follow"}) {
        SCOPED_TRACE(lastSeen);
        openFirstFight({.player = "novice"});
        play(lastSeen);
        // The retreat goes straight to the battle, behind the back of the tutorial, which is in
        // the middle of a step. Following it to 80 fails if it keeps waiting for the fight.
        battle().postBattleRetreatInput();
        play("follow 80");
        EXPECT_EQ(scene(), SceneManager::kCamp);
    }
}

}  // namespace
