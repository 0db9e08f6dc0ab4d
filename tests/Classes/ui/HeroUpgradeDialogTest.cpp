#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/HeroUpgradeDialog.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/MyProtocal.h"
#include "server/Player.h"
#include "server/rules/Purse.h"
#include "tests/Classes/ui/OnEmptyScene.h"

namespace {

class HeroUpgradeDialogTest : public OnEmptyScene {
protected:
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
    reach(level + 2);
    EXPECT_EQ(count("ui_button_confirm"), 1);
    EXPECT_EQ(textOf("title_label"), "You have reached level " + std::to_string(level + 3));

    play("tap ui_button_confirm");
    EXPECT_FALSE(shows("title_label"));
    reach(level + 3);
    play("shows ui_button_confirm");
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

}  // namespace
