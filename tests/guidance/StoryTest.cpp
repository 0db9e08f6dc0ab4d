/*
 * Plays the story scene in the three ways it can pass, by waiting, by tapping and by skipping, and
 * checks that each leads into the tutorial fight. SetUp logs a novice in and opens the story, and
 * each test closes with the same look at the scene, the checkpoint and the fight's data.
 */
#include "Classes/utils/SceneManager.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/FightScene.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

class StoryTest : public ScreenTest {
protected:
    void SetUp() override {
        start({.player = "novice"});
        play("scene story");
        EXPECT_EQ(player().base.checkpoint, 21);
    }
    static bool isTold() {
        return SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kStory;
    }
    void expectFight() {
        EXPECT_EQ(SceneManager::sharedManager().getCurrentSceneType(), SceneManager::kFight);
        EXPECT_EQ(player().base.checkpoint, 22);
        // The count covers the whole run, so taps or a skip must not add reports.
        EXPECT_EQ(sent(Requests::kSetCheckpoint).size(), 2U);

        const auto* scene = dynamic_cast<FightScene*>(SceneManager::sharedManager().getCurrentScene());
        ASSERT_TRUE(scene);
        const auto& fight = scene->getFightInfoData();
        ASSERT_TRUE(fight);
        EXPECT_EQ(fight->_fightType, WarInfoData::kTutorial);
        EXPECT_TRUE(fight->_selfLayout);
        EXPECT_EQ(fight->check(), "");
        EXPECT_EQ(fight->_rightName, "The witch");
    }
};

TEST_F(StoryTest, RunsIntoTheFightByItself) {
    play("shows str_story_1; wait 8; picture middle");
    EXPECT_TRUE(isTold());
    play("wait 30");
    expectFight();
}

TEST_F(StoryTest, TurnsAPageAtEachTapAndLetsTheLastOneBeSeen) {
    // Six taps lead from page 1 to page 7. The seventh still leaves the story on, and the eighth
    // starts the fight.
    for (int page = 2; page <= 7; ++page)
        play("tap 300,300; shows str_story_" + std::to_string(page));
    play("tap 300,300");
    EXPECT_TRUE(isTold());
    play("tap 300,300");
    expectFight();
}

TEST_F(StoryTest, SkipsToTheLastPicture) {
    play("tap str_tutorial_skip; shows str_story_7; wait 4");
    expectFight();
}

}  // namespace
