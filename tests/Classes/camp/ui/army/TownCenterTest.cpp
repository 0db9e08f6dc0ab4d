/*
 * Plays the town centre: its list of studies, the army's figures and the player's running states.
 * Studies are begun on the screen and checked against the server's player, which holds the prices
 * paid and the time of the end. Other tests read the technology texts directly, or move the ends
 * of states and let time pass to see the icons change. Tests that depend on levels or money set
 * them first through changePlayer.
 */
#include "Classes/camp/ui/army/TechnologyTexts.h"
#include "Classes/configs/TechType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TechLists.h"
#include "Classes/data/UserAccount.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

class TownCenterTest : public ScreenTest {
protected:
    // Clears levels, any running study and the bag, and gives enough ruby for a payment to show.
    void forgetAllStudies() {
        changePlayer([](Player& player) {
            player.base.techs = {};
            player.finance.ruby = 500;
            player.bag.items.clear();
        });
    }
    static int levelOf(const std::string& tech) {
        return DataManager::SharedManager().getUserAccount().getTeckLevel(tech);
    }
};

TEST_F(TownCenterTest, StudiesOneTechnologyAtATime) {
    start();
    forgetAllStudies();
    // A copy, so that it keeps the amounts from before the studies.
    const FinanceSection before = player().finance;
    refuse(Requests::kStudyInCamp);
    play("tap town_center; picture town; tap str_study#1; picture town_ask; tap ok; lacks str_speedup");
    mendServer();
    // The unfinished text matches any time from 50 to 59 seconds, so a few seconds may pass before
    // it is read.
    play("tap str_study#1; tap ok; shows str_speedup; shows 00:00:5; picture town_running");
    // The price is taken once, although the study was asked for twice: the refused request cost
    // nothing.
    EXPECT_EQ(player().finance.coin, before.coin - 200);

    // The kitchen has to wait, unless the player pays for the rest of the barracks.
    play(
        "tap str_study#1; shows str_study_tech_immediately; picture town_boost; tap ok; shows Energy limit; "
        "tap ok");
    // The request to speed up carries the name of the study that is to follow, not of the one
    // being ended.
    EXPECT_EQ(sent(Requests::kSpeedUpCampStudy).back()["name"], "eng_max");
    EXPECT_EQ(levelOf("arms"), 1);
    EXPECT_LT(player().finance.zeus, before.zeus);
    EXPECT_LT(player().finance.ruby, before.ruby);

    // Taken from the server's clock before the restart. The dialog is then watched 20 seconds
    // before the end and again at the end.
    const Seconds left = player().base.techs.end - player().now;
    restart();
    play("tap town_center; wait " + std::to_string(left - 20) + "; shows str_speedup");
    play("wait 20; lacks str_speedup");
    EXPECT_EQ(levelOf("eng_max"), 1);
}

TEST_F(TownCenterTest, EndsTheRunningStudyForFreeWhenABeginnerWantsAnother) {
    start({.player = "300:magister"});
    changePlayer([](Player& player) {
        player.finance.coin = 9000;
        player.finance.ruby = 9;
    });
    const int zeus = player().finance.zeus;
    // The second study must be asked for without the question about paying for the first.
    play(
        "tap town_center; tap str_study#1; tap ok; tap str_study#1; lacks str_study_tech_immediately; tap "
        "ok");
    // Both studies go out as ordinary requests, and the zeus stays untouched.
    EXPECT_EQ(sent(Requests::kStudyInCamp).size(), 2U);
    EXPECT_EQ(player().finance.zeus, zeus);
}

TEST_F(TownCenterTest, NamesTheSoldiersThatTheBarracksOpenNextAndKeepsTheOrderOfItsRows) {
    start();
    changePlayer([](Player& player) { player.base.techs.levels = {{"arms", 4}}; });
    play("tap town_center; shows Next level:Shield pikeman; shows ui_button_pikeman_none");

    // Builds the lists anew, then compares those for two different arguments: the order of the
    // rows must not depend on it.
    TechLists::reset();
    const std::vector<TechType*> forABeginner = TechLists::user_tech_list(0);
    EXPECT_EQ(TechLists::user_tech_list(25), forABeginner);
}

TEST_F(TownCenterTest, TellsWhatEachLevelGives) {
    start({.player = "300"});
    using namespace TechnologyTexts;
    for (const TechType* tech :
         {&TechType::popu, &TechType::store, &TechType::wall, &TechType::mine, &TechType::eng_max}) {
        // Reads the number behind the last such character, so "Limit: 120" with a colon gives 120.
        // A text without a number makes stoi throw.
        const auto number = [](const std::string& text, char after) {
            return std::stoi(text.substr(text.rfind(after) + 1));
        };
        // The value at the next level less the value at this one, both taken from the texts the
        // player reads.
        const int more = number(describe(*tech, 0, true), ':') - number(describe(*tech, 0, false), ':');
        EXPECT_GT(more, 0) << tech->name;
        // The gain is written separately, so it may differ by one through rounding.
        EXPECT_NEAR(number(gain(*tech, 0), '+'), more, 1) << tech->name;
        // Far beyond the last level there is nothing to promise, and both texts must be empty.
        EXPECT_EQ(describe(*tech, 9999, true) + gain(*tech, 9999), "") << tech->name;
    }
}

TEST_F(TownCenterTest, ShowsTheArmy) {
    start();
    play(
        "tap town_center; picture town_veteran; drag 400,100 to 400,500; shows str_tech_wall; picture "
        "town_end; tap tab_stat; shows str_forces_state; shows Pikeman; picture stat");
    play("tap warrior_stat_cell#2; shows Ogre; lacks Pikeman; lacks str_study");
}

TEST_F(TownCenterTest, ClearsEachStateWhenItsTimeIsOver) {
    start({.language = "cn"});
    changePlayer([](Player& player) {
        // The extra minute keeps more than eight days left while the first pictures are taken.
        player.base.vipEnd = player.now + 8 * 86400 + 60;
        player.base.shieldEnd = player.now + 13 * 3600;
    });
    play("tap town_center; picture town_cn; tap tab_stat; picture stat_cn; tap tab_vip; picture states_cn");
    play("shows ui_item_10022; shows ui_item_10024; lacks str_no_current_item_info");
    // After two hours under eight days and eleven hours are left, and both icons change. Twelve
    // hours later the shield is over, while the other state still has more than seven days.
    play(
        "wait 7200; shows ui_item_10021; shows ui_item_10023; wait 43200; lacks str_shield_state; shows "
        "vipBoard");

    // Moves the end to three seconds from now, so that waiting five seconds passes it.
    changePlayer([](Player& player) { player.base.vipEnd = player.now + 3; });
    play("shows ui_item_10020; wait 5; lacks vipBoard");
    // One text for the empty list, not one for each state that has ended.
    EXPECT_EQ(count("str_no_current_item_info"), 1);
}

}  // namespace
