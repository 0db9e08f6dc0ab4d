/*
 * Checks that a page tells the truth after a reply was lost: the server has carried the request
 * out, but the game never heard of it. Each table row says how to reach a page and which touch
 * sends the request. The test loses the reply, notes what the page shows, then opens the page anew
 * and expects the same sight. A last test compares the rows, the listed exceptions and the
 * questions with the commands that the server knows, so that a new command cannot be forgotten.
 */
#include "Classes/ui/MyMessageBox.h"
#include "driver/View.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "tests/ScreenTest.h"

#include <regex>
#include <set>
#include <span>
#include <sstream>

namespace {

/// A request that the server carries out while its reply never comes.
struct Loss {
    // Also the first part of the test's name, and what the last test counts as covered.
    int command;
    std::string way;          ///< from the camp to the page that sends it
    std::string touch;        ///< what the player does there
    std::string before = "";  ///< what happens first
    /// From the page back to the camp.
    std::string home = "scene camp,replace; wait 1";
    /// What the player has to choose again, lest he repeats it with something else.
    std::string choice = "";
};

// Enters the chest among today's favours before a visit, so that it does not get in the way of the
// taps in the friend's camp.
constexpr char kNoChest[] = R"(set hidden.today.favours to {"2": ["chest"]})";
constexpr char kToMine[] = "tap hud_friends; tap str_visit#1; drag 100,450 to 900,450; wait 3";
// Takes the place of the usual way home in rows that visit a friend: it leaves his camp and then
// closes the dialog that the visit was started from, so that the way can be walked again from the
// start.
constexpr char kLeaveFriend[] = "tap hud_home; wait 1; tap ui_closebtn";

// A row lists command, way, touch and what happens first, in this order. An empty way means that
// the touch is made in the camp itself, and the camp's texts are compared. To speed something up,
// it must already be running, so such rows start it first and close the dialog again, because the
// way opens it once more.
const Loss kCamp[] = {
    {Requests::kEmptyMine, "drag 100,450 to 900,450", "tap gold_mine"},
    {Requests::kPutOutFire, "", "tap camp_fire; tap ok", R"(set base.worn to ["barrack"])"},
    {Requests::kBuyCoins, "", "tap coin_add; tap ok"},
    {Requests::kBuyRoom, "", "tap population_add; tap ok"},
    {Requests::kBuyEnergy, "", "tap energy_add; tap ok", "set hero.eng to 20"},
    {Requests::kStudyInCamp, "tap town_center", "tap str_study#1; tap ok"},
    {Requests::kSpeedUpCampStudy, "tap town_center", "tap str_speedup; tap ok",
     "tap town_center; tap str_study#1; tap ok; tap closeBtn"},
    {Requests::kRedeemCode, "tap landlady; tap inputarea; type WELCOME; key return", "tap str_determine"},
    {Requests::kSaveFormation, "tap gate; tap save_layout",
     "tap str_click_to_saved_lineup#1; type Wall; key return"},
    {Requests::kSetTotem, "tap gate; tap ui_button_totem; tap myItemUI#1", "tap str_load_totem"},
    {Requests::kRemoveTotem, "tap gate; tap ui_button_totem", "tap ui_item_10100#1; tap str_unload_totem"},
};

// The rows for speeding up differ from their neighbours by their beginning: it makes the very
// touch that the row before it tests, with its reply intact.
const Loss kArmy[] = {
    {Requests::kRecruit, "tap barrack", "tap warrior_cost#1; tap warrior_cost#1; tap str_confirm"},
    {Requests::kSpeedUpRecruiting, "tap barrack", "tap str_speedup; tap ok",
     "tap barrack; tap warrior_cost#1; tap str_confirm; tap closeBtn"},
    {Requests::kUpgradeUnit, "tap unitlab; tap warrior_stat_cell#2", "tap str_training; tap ok"},
    {Requests::kSpeedUpUpgrade, "tap unitlab; tap warrior_stat_cell#2", "tap str_speedup; tap ok",
     "tap unitlab; tap warrior_stat_cell#2; tap str_training; tap ok; tap closeBtn"},
    {Requests::kStudyForArmy, "tap unitlab; tap ui_soldier_tech", "tap str_study#1; tap ok"},
    {Requests::kSpeedUpArmyStudy, "tap unitlab; tap ui_soldier_tech", "tap str_speedup; tap ok",
     "tap unitlab; tap ui_soldier_tech; tap str_study#1; tap ok; tap closeBtn"},
    {Requests::kLearnSkill, "tap unitlab; tap tab_upgrade_spell", "tap sell_btn; tap ok"},
};

// A command may stand in several rows when several pages or tabs send it, as kSellItems does here.
// Rows with a choice name it by field, which lets them skip the fields between. After a sale or a
// taking apart the player has to choose again, and the test makes that choice before it compares.
const Loss kItems[] = {
    {Requests::kForge, "tap forge", "tap equip_icon#1; tap sureBtn; tap ok"},
    {Requests::kInfuse, "tap forge; tap ui_strengthen_btn; tap ui_weared_equipment#1",
     "tap ui_item_11000; tap ui_item_11001; tap strengthen"},
    {Requests::kStrengthen, "tap forge; tap ui_strengthen_btn; tap ui_weared_equipment#1",
     "tap strengthen; tap ok", "set hero.equip.helmet.exp to 300"},
    {.command = Requests::kTakeApart,
     .way = "tap forge; tap ui_equip_decompose_btn",
     .touch = "tap sureBtn; tap ok",
     .choice = "tap ui_item_28030"},
    {Requests::kPutOn, "tap hud_bag", "tap myItemUI#1; tap str_put_on_equip"},
    {Requests::kTakeOff, "tap hud_bag", "tap el_weapon; tap str_remove_equip"},
    {Requests::kPlaceSkill, "tap hud_bag; tap tab_skill", "tap icon_2; tap str_unload_skill"},
    {.command = Requests::kSellSkill,
     .way = "tap hud_bag; tap tab_skill",
     .touch = "tap ui_item_1022; tap str_sell; tap ok",
     .before = R"(set hero.skills.v to {"1022": 7, "1500": 2})",
     .choice = "tap icon_1"},
    {Requests::kSellItems, "tap hud_bag; tap tab_material", "tap str_sell; tap ok"},
    {Requests::kSellItems, "tap hud_bag", "tap myItemUI#2; tap str_sell_equip; tap ok"},
    {Requests::kUseItem, "tap hud_bag; tap tab_sprop; tap ui_item_10021", "tap str_use"},
    {Requests::kBuyEquipment, "tap shop", "tap sell_btn; tap ok"},
    {Requests::kBuyItems, "tap shop; tap tab_sprop", "tap sell_btn; tap ok"},
    {Requests::kLearnSkill, "tap shop; tap tab_skill; tap myItemUI#2", "tap sell_btn; tap ok"},
    {Requests::kBuyPack, "tap shop; tap ui_gift_icon; tap x30", "tap buyBtn; tap ok"},
    {Requests::kTopUp, "tap zeus_bg", "tap 0.99; tap Paypal; wait 2; tap ui_login_close"},
};

// Many of these rows first write a state into the player's record in which the request is possible
// at all, such as a lost fight count or a list of floors. The way must then lead to a page that
// offers the touch.
const Loss kGoals[] = {
    {Requests::kClaimLoginReward, "", "tap get_reward",
     "set base.login_rew to true; set base.keep_login to 3; tap gate; tap ui_closebtn"},
    {Requests::kClaimAchievement, "tap hud_achievements", "tap getachieve#1"},
    {Requests::kOpenDailyChest, "tap hud_daily", "tap treasurebox_1"},
    {Requests::kClaimTask, "tap hud_tasks", "tap startTaskBtn"},
    {Requests::kRestartMystery, "tap testtower", "tap mystery_reset_btn; tap ok",
     "set hero.wonder.l to [0, 1, 2, 3, 4, 5]"},
    {Requests::kClaimTreasure, "tap testtower", "tap mystery_treasure_box1_closed#1; tap str_mystery_claim",
     "set hero.wonder.l to [0]; set hero.wonder.rew to [107, 1]"},
    {Requests::kBuyMysteryFights, "tap testtower", "tap mystery_fight_node1; tap ui_button_confirm",
     "set hero.wonder.failed to 5"},
    {Requests::kBindAccount, "",
     "tap hud_tasks; tap array_task34[0]; tap startTaskBtn; tap mail_text; type aldous@example.org; key "
     "return; "
     "tap password_text; type fern_leaf; key return; tap confirm_password_text; type fern_leaf; key return; "
     "tap improve_btn",
     R"(set tasks.list to [{"id": 34, "t": 8}])"},
    {Requests::kListRivals, "tap hud_arena", "tap refresh_icon", "set hidden.today.rivalsBeaten to [5]"},
};

const Loss kPeople[] = {
    {Requests::kSetMotto, "tap avartUI; tap signature", "type Onward; key return"},
    {Requests::kSetFace, "tap avartUI; tap head_frame", "tap avatar3"},
    {Requests::kAskForFriendship, "tap hud_friends; tap playerSquare", "tap str_add_friend#1; tap ok"},
    {Requests::kAcceptFriendship, "tap hud_friends; tap mail_firendbtn", "tap str_accept"},
    {Requests::kRejectFriendship, "tap hud_friends; tap mail_firendbtn", "tap Decline"},
    {Requests::kEndFriendship, "tap hud_friends", "hold Rowan; tap delete_btn; tap ok"},
    {Requests::kClaimLetter, "tap hud_mail; tap mail_sysbtn", "tap ui_mail_gift_new; tap str_receive"},
    {Requests::kDeleteLetter, "tap hud_mail; tap mail_sysbtn", "tap Welcome; tap str_delete"},
    {Requests::kTellFriends,
     "tap camp_chat; tap friend_btn; tap list_btn; tap choose_btn; tap Rowan; tap myTab; tap Rowan",
     "tap input_field; type Well met; key return"},
    // The chest that drifts through the friend's camp would take any tap.
    {Requests::kLendHand, "tap hud_friends; tap str_visit#1", "tap camp_accelerate#1", kNoChest,
     kLeaveFriend},
    {Requests::kEmptyFriendsMine, kToMine, "tap camp_gaincoin", kNoChest, kLeaveFriend},
};

// These ways start with a map and not with a tap in the camp. The usual way home replaces the
// scene, so the map is entered anew for the comparison. kClaimClearing opens the task page on its
// way, whereas kClaimStars does so only in its touch, so the latter is compared on the map.
const Loss kMaps[] = {
    {Requests::kPickUp, "map 2; tap 480,100; wait 1; tap 480,100", "visit pickup_key",
     R"(set hidden.maps.2.objects to {"10": 3, "11": 3, "12": 3})"},
    {Requests::kClaimClearing, "map 3; wait 1; tap 480,100; tap hud_map_task", "tap str_get_reward"},
    {Requests::kClaimStars, "map 3; wait 1; tap 480,100", "tap hud_map_task; tap str_get_reward",
     R"(set hidden.maps.3 to {"objects": {"0": 3, "1": 3, "2": 3, "3": 3, "4": 3, "5": 3, "6": 3, "7": 3, "8": 3, "9": 3, "10": 3, "11": 3, "12": 3, "13": 3, "14": 3, "15": 3, "16": 3, "17": 3, "18": 3, "19": 3, "20": 3}, "isEndRewardTaken": true})"},
    {Requests::kSweep, "map 3; wait 1; tap 480,100; visit creep", "tap str_sweep"},
};

// Leaves the present union and founds a new one, in which the player can decide about applicants.
// It closes its dialogs at the end, since the ways that follow begin in the camp.
const std::string kFound =
    "tap union; tap ui_union_members_btn; tap str_quit_union; tap ok; wait 4; tap union; tap join; "
    "tap ui_union_create_btn; tap create_name_input; type Thornguard; key return; tap union_sign_1; "
    "tap create_btn; wait 2; tap confirm; tap closeBtn";
// Founds a union and also takes in the first applicant, so that there is a member to promote or to
// expel. It is built from kFound, and the table below copies both, so the three must stay in this
// order: globals of one file are initialised from top to bottom.
const std::string kLead =
    kFound +
    "; tap union; tap ui_union_members_btn; tap str_apply_list; tap str_agreed#1; wait 4; tap closeBtn";
// Only moves the camp and opens nothing. Rows with this way open the union's pages in their touch,
// so what is compared afterwards is the camp itself.
constexpr char kAtUnion[] = "drag 100,450 to 900,450; drag 100,450 to 900,450; wait 2";

const Loss kUnion[] = {
    {Requests::kHelpMember, "tap union; tap str_for_help", "tap text_btn_small"},
    {Requests::kDonate, "tap union; tap ui_union_dona_btn", "tap text_btn_small"},
    {Requests::kLeaveUnion, kAtUnion, "tap union; tap ui_union_members_btn; tap str_quit_union; tap ok"},
    {Requests::kFoundUnion, kAtUnion,
     "tap union; tap join; tap ui_union_create_btn; "
     "tap create_name_input; type Thornguard; key return; tap union_sign_1; tap create_btn",
     "tap union; tap ui_union_members_btn; tap str_quit_union; tap ok"},
    {Requests::kAcceptMember, "tap union; tap ui_union_members_btn; tap str_apply_list", "tap str_agreed#1",
     kFound},
    {Requests::kRejectMember, "tap union; tap ui_union_members_btn; tap str_apply_list", "tap Decline#1",
     kFound},
    {Requests::kAppoint, "tap union; tap ui_union_members_btn", "tap str_promote#1; tap ok", kLead},
    {Requests::kExpelMember, "tap union; tap ui_union_members_btn", "tap str_kick_union#1; tap ok", kLead},
    {Requests::kTellUnion, "tap camp_chat; tap ally_btn", "tap input_field; type Good morning; key return"},
};

/// Those that leave nothing behind on a page, besides the questions: there the same tap asks again.
constexpr int kOthers[] = {
    // Sent by no page, or before the player is in the game
    Requests::kCheckVersion, Requests::kAuthenticate, Requests::kCheckResources, Requests::kFetchResource,
    Requests::kLogIn, Requests::kHeartBeat, Requests::kFetchUserData, Requests::kFetchConfiguration,
    Requests::kReportPayState, Requests::kSetCheckpoint, Requests::kReportLowMemory, Requests::kReportShared,
    Requests::kListNotices, Requests::kListPacks, Requests::kListDrops, Requests::kFetchUnion,
    Requests::kChooseHero, Requests::kRecoverPassword,
    // The objects of a map, its enemies and a friend's camp: `MapObjectsTest`, `EnemyBoardTest`,
    // `CampVisitTest`
    Requests::kThrowLever, Requests::kOpenDoor, Requests::kOpenBox, Requests::kLightTeleporter,
    Requests::kBuyMapFights, Requests::kPutOutFriendsFire, Requests::kCheerOn,
    // The union takes him in at once, and the page goes on saying "Requested"
    Requests::kApplyToUnion,
    // The wheel marks what was won until it is opened anew
    Requests::kDrawPrize,
    // The player is told that it may have changed already
    Requests::kChangePassword,
    // Fights, whose scene is left after them, and what is done in passing
    Requests::kStartRivalFight, Requests::kEndRivalFight, Requests::kStartMapFight, Requests::kEndMapFight,
    Requests::kStartMysteryFight, Requests::kEndMysteryFight, Requests::kStartTaskFight,
    Requests::kEndTaskFight, Requests::kStartBossFight, Requests::kEndBossFight, Requests::kWinDrill,
    Requests::kSetGuard, Requests::kOpenFriendsChest, Requests::kLeaveMap};

/// What the topmost dialog shows, or without one all texts: without places, and without what is counted down.
std::string shown() {
    // The first form matches a number followed by a colon or a unit, with whatever belongs to the
    // time after it: "Ready in 01:02:05" becomes "Ready in TIME", and so does "Ready in 2h 5m".
    // "12 men" stays, because the m does not end a word there. The second form matches a unit and
    // its number that are two separate texts on neighbouring lines.
    static const std::regex kTime(R"([0-9]+(:| ?[dhms]\b)[0-9dhms: ]*|"[dhms]"\n"[0-9]+")");
    std::istringstream sights(View::look().describe());
    std::string dialog;
    std::string texts;
    for (std::string line; std::getline(sights, line);) {
        // The sights of the topmost dialog are listed before its shade, so the first shade ends
        // the search and whatever lies behind it is left out. If no shade comes, the loop runs out
        // and the texts alone are returned.
        if (line.ends_with("picture ui_shade")) return std::regex_replace(dialog, kTime, "TIME");
        // A search that finds nothing gives npos, the greatest value. The smaller of the two
        // positions is therefore the first thing worth keeping, and it is npos only if the line
        // has neither text nor picture. Cutting the line there drops the place in front of it.
        const std::size_t text = line.find('"');
        const std::size_t picture = line.find("picture ");
        if (text != std::string::npos) texts += line.substr(text) + "\n";
        // What is selected is the player's.
        static const std::regex kMark("picture (ui_sel|.*[fF]rame$)");
        // Frames and marks of selection are kept out of the dialog, since a page that was opened
        // anew need not have the same thing selected.
        const bool isMark = std::regex_search(line, kMark);
        if (std::min(text, picture) != std::string::npos && !isMark)
            dialog += line.substr(std::min(text, picture)) + "\n";
    }
    return std::regex_replace(texts, kTime, "TIME");
}

class LostReply : public ScreenTest, public testing::WithParamInterface<Loss> {
protected:
    /// With `next`, the reply to that request is lost after it.
    void expectPageAsItOpensAnew(int next = 0) {
        // Walks to the page, loses the reply and lets the game recover, then compares the page as
        // it was left with the page as it opens from the camp. The second sight is the measure,
        // because it is built after the server can be reached again.
        const Loss& loss = GetParam();
        start();
        play(loss.before + "; wait 5");
        play(loss.way);
        // Comes after the way, so that a request of the same kind on the way there would still be
        // answered.
        drop(loss.command);
        if (next != 0) drop(next);
        play(loss.touch);
        // A touch that sent nothing would leave the page unchanged and let the comparison pass
        // without testing anything.
        ASSERT_FALSE(sent(loss.command).empty());
        // The server is mended only after this wait, so that the second request has time to be
        // sent and lost as well.
        if (next != 0) play("wait 8");
        mendServer();
        play("wait 12");
        // The notice would otherwise be the topmost dialog, and shown() would describe it instead
        // of the page. Not every loss has to bring one.
        if (MyMessageBox::isShown()) play("tap ui_button_confirm");
        play("wait 5");
        play(loss.choice);
        const std::string left = shown();

        // What happened first is not repeated: it would overwrite the state that the request has
        // left on the server.
        play(loss.home);
        play(loss.way);
        EXPECT_EQ(left, shown());
    }
};

TEST_P(LostReply, LeavesThePageAsItOpensAnew) {
    expectPageAsItOpensAnew();
}

TEST_P(LostReply, LeavesItSoAlsoWhenTheNextLoginFails) {
    // The login that follows the lost reply gets no answer either, so the page must come right by
    // a later one.
    expectPageAsItOpensAnew(Requests::kLogIn);
}

TEST(LostReplies, OfEveryRequestAreThoughtOf) {
    std::set<int> known(std::begin(kOthers), std::end(kOthers));
    // A new table has to be added to this list and also needs its own line at the end of the file:
    // without the first its commands count as forgotten, without the second its rows are never
    // run.
    for (const std::span<const Loss> losses :
         std::initializer_list<std::span<const Loss>>{kCamp, kArmy, kItems, kGoals, kPeople, kMaps, kUnion}) {
        for (const Loss& loss : losses)
            known.insert(loss.command);
    }
    // Both sides must agree for each number from 0 to 999. A command of the server without a row,
    // an exception or a question fails, and so does a row whose command the server no longer has.
    for (int command = 0; command < 1000; ++command)
        EXPECT_EQ(known.contains(command) || Requests::isQuestion(command),
                  findCommand(command) || findOpenCommand(command))
            << command << " needs a row above, or none any more";
}

// The index keeps names apart when a command has several rows: the two of kSellItems in kItems end
// in _8 and _9. GoogleTest wants names that are unique within a suite and made of letters, digits
// and underscores.
std::string nameOf(const testing::TestParamInfo<Loss>& loss) {
    return std::to_string(loss.param.command) + "_" + std::to_string(loss.index);
}

// Every row runs through both tests of LostReply. One suite for each table lets a single area be
// run by its prefix.
INSTANTIATE_TEST_SUITE_P(Camp, LostReply, testing::ValuesIn(kCamp), nameOf);
INSTANTIATE_TEST_SUITE_P(Army, LostReply, testing::ValuesIn(kArmy), nameOf);
INSTANTIATE_TEST_SUITE_P(Items, LostReply, testing::ValuesIn(kItems), nameOf);
INSTANTIATE_TEST_SUITE_P(Goals, LostReply, testing::ValuesIn(kGoals), nameOf);
INSTANTIATE_TEST_SUITE_P(People, LostReply, testing::ValuesIn(kPeople), nameOf);
INSTANTIATE_TEST_SUITE_P(Maps, LostReply, testing::ValuesIn(kMaps), nameOf);
INSTANTIATE_TEST_SUITE_P(Union, LostReply, testing::ValuesIn(kUnion), nameOf);

}  // namespace
