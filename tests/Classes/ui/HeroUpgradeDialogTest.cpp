/*
 * Checks the dialog that tells the player of a new level: what it lists, what it holds back while
 * it is open, and what follows when it is confirmed. Each new level is written into the player's
 * record, and the dialog has to follow from that change.
 */
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Reward.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/HeroUpgradeDialog.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/testing/RecordingPlatform.h"
#include "server/Player.h"
#include "server/rules/Purse.h"
#include "tests/Classes/ui/OnEmptyScene.h"

#include <gmock/gmock.h>

namespace {

using testing::Contains;
using testing::Not;
using testing::StartsWith;

class HeroUpgradeDialogTest : public OnEmptyScene {
protected:
    // Sets the experience along with the level, so that the two agree.
    void reach(int level) {
        changePlayer([level](Player& player) {
            player.base.level = level;
            player.base.exp = expOfLevel(level);
        });
    }
};

TEST_F(HeroUpgradeDialogTest, ShowsTheLatestLevelInOneDialog) {
    start();
    HeroUpgradeDialog::initiate();
    const int level = player().base.level;
    reach(level + 1);
    play("picture first");
    // The first dialog is still open here, so this level has to replace the text in it rather than
    // open a second one.
    reach(level + 2);
    EXPECT_EQ(count("ui_button_confirm"), 1);
    // The text counts one higher than the record: a stored level + 2 is read as level + 3.
    EXPECT_EQ(textOf("title_label"), "You have reached level " + std::to_string(level + 3));

    play("tap ui_button_confirm");
    EXPECT_FALSE(shows("title_label"));
    reach(level + 3);
    play("shows ui_button_confirm; shows str_upgrade_tips");
    reach(lastLevel());
    play("lacks str_upgrade_tips; picture last");
}

TEST_F(HeroUpgradeDialogTest, KeepsRewardsBackUntilItIsClosed) {
    start();
    HeroUpgradeDialog::initiate();
    reach(player().base.level + 1);
    // The row of 77 is asked for while the dialog is open, and may be seen only after the
    // confirming tap.
    TipsRising::showRow({{101, 77}});
    play("lacks X 77; tap ui_button_confirm; shows X 77");
}

TEST_F(HeroUpgradeDialogTest, NamesWhatHasOpenedAndAnnouncesTheMapButton) {
    start({.player = "novice", .language = "cn"});
    reach(4);
    play("shows str_tech_store; shows str_tech_mine; picture open");
    EXPECT_FALSE(ToastBox::getCurrent());
    play("tap ui_commonframe_big#1");
    EXPECT_TRUE(ToastBox::getCurrent());

    play("tap ui_button_confirm");
    EXPECT_TRUE(SharedMapManager::sharedManager().getAndRemoveValue<bool>(MyProtocal::kShowIconOpenEffect));
}

TEST_F(HeroUpgradeDialogTest, ClearsTheCampForALessonAndAsksForARating) {
    ScreenTest::start({.width = 1136});
    reach(8);
    play("tap ui_button_confirm; tap barrack");
    reach(9);
    play("picture over_barracks; tap ui_button_confirm; lacks ui_closebtn");
    // No alert yet at level 9: the question for a rating belongs to the level rate_hero_lv1, which
    // is reached below.
    EXPECT_THAT(platform().asked, Not(Contains(StartsWith("alert"))));

    reach(ParamsConfig::rate_hero_lv1);
    play("picture in_camp; tap ui_button_confirm");
    EXPECT_THAT(platform().asked, Contains(StartsWith("alert")));
}

TEST_F(HeroUpgradeDialogTest, NamesTheTaskThatHasJustBeenDone) {
    ScreenTest::start();
    ASSERT_FALSE(player().tasks.open.empty());
    changePlayer([](Player& player) { player.tasks.open.push_back({.id = 4, .isDone = true}); });
    play("shows [They are back] is done");
}

}  // namespace
