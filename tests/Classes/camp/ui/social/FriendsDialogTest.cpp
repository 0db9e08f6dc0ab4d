/*
 * Plays through the friends dialog with its lists of friends, requests, strangers and enemies, and
 * through the invitation dialog, including refused and lost replies and odd data. Scripts tap the
 * client; the checks then compare three sides: the server's record in player(), the client's copy
 * in data, and the requests or platform calls that were recorded. Some tests leave the dialog for
 * a friend's camp or a fight and check that the player comes back to the same list with his own
 * data in place. Others follow the task guide's arrow through the same screens.
 */
#include "Classes/camp/CampGuide.h"
#include "Classes/camp/ui/social/FriendsDialog.h"
#include "Classes/camp/ui/social/InviteDialog.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/MailData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "driver/Driver.h"
#include "engine/testing/RecordingPlatform.h"
#include "guidance/TaskGuideManager.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "server/rules/Neighbours.h"
#include "tests/Classes/camp/CampTest.h"

class FriendsDialogTest : public CampTest {
protected:
    // Reads the newest request of that command, so at least one must have been sent; there is no
    // last element in an empty list.
    [[nodiscard]] int lastAddressee(int command) const { return sent(command).back()["pear_uid"].asInt(); }
    // Filters a copy, so the platform's own record stays whole. Entries that do not start with
    // "share " are dropped, as the platform is asked for other things too.
    [[nodiscard]] std::vector<std::string> shares() {
        std::vector<std::string> asked = platform().asked;
        std::erase_if(asked, [](const std::string& each) { return !each.starts_with("share "); });
        return asked;
    }

    // A reference, bound before start() runs, so it sees what the login fills in later.
    DataManager& data = DataManager::SharedManager();
};

TEST_F(FriendsDialogTest, FindsAndAsksPlayersAndAnswersTheirRequests) {
    start();
    play("tap hud_friends; shows Rowan; picture friends; tap mail_firendbtn; shows Burdock; picture request");
    // A refused rejection must leave Burdock's request in the list, because the script accepts
    // that same request next.
    refuse(Requests::kRejectFriendship);
    play("tap str_reject; tap ok; shows Burdock");
    mendServer();
    play("tap str_accept; shows str_no_friends_invite; tap friendsList; shows Burdock");
    EXPECT_TRUE(player().social.friends.contains(kLonerUid));

    play("tap playerSquare; shows Nettle; picture recommended; tap friendsList; tap playerSquare");
    EXPECT_TRUE(sent(Requests::kRecommendFriends).empty());  // they have come with the login
    play("tap friends_search; tap inputbox; type " + data.getUserName() +
         "; key return; tap friends_search; shows str_can_not_search_their_own");
    // The player's own name is caught in the client, without asking the server.
    EXPECT_TRUE(sent(Requests::kSearchPlayer).empty());

    play("tap mail_firendbtn; lacks friends_search; tap playerSquare; tap str_add_friend#2; tap cancel");
    EXPECT_TRUE(sent(Requests::kAskForFriendship).empty());
    play("tap str_add_friend#1; shows Ask Nettle; tap ok; shows str_friend_request_has_been_sent");
    // The answer to the request comes back as a receipt. There is nothing left to decide about it,
    // hence no str_accept.
    play("tap mail_firendbtn; shows str_reject_your_friend_request; lacks str_accept; picture receipt");

    play("tap ui_closebtn; tap hud_friends; tap playerSquare; tap inputbox; type Tans; key return");
    // "Tans" finds nobody and leaves the list as it was. Typing "y" continues the text to "Tansy",
    // who is found but is a friend already.
    play("tap friends_search; shows str_notify; tap ok; shows Nettle; tap inputbox; type y; key return");
    play("tap friends_search; lacks Nettle; tap str_add_friend; tap ok; shows str_you_are_already_friends");
    // Neither the cancelled question nor the one about Tansy, a friend already, adds a request.
    EXPECT_EQ(sent(Requests::kAskForFriendship).size(), 1U);
    play("tap refresh_icon; shows Nettle; tap invite_btn");
    EXPECT_EQ(sent(Requests::kRecommendFriends).size(), 1U);
    // Stops the test here if nothing was shared, since the next line reads the first entry.
    ASSERT_EQ(shares().size(), 1U);
    EXPECT_NE(shares()[0].find(data.getUserAccount().getInviteKey()), std::string::npos);
}

TEST_F(FriendsDialogTest, AsksForRecommendationsOnlyWhileItHasNone) {
    start({.language = "cn"});
    // An empty list takes away the recommendations that came with the login, so opening the tab
    // has to ask for them.
    data.getFriendsData().fromJson(JsonUtil::GetJsonFromString(R"({"recom": []})"), nullptr);
    refuse(Requests::kRecommendFriends);
    play("tap hud_friends; tap playerSquare; tap ok; shows str_no_friends_recommend; picture nobody");
    mendServer();
    play("tap friendsList; tap playerSquare; shows Nettle; lacks str_no_friends_recommend");
    play("tap friendsList; tap playerSquare; shows Nettle");
    // The refused request and the one after it make two. The third visit to the tab finds Nettle
    // already there and asks for nothing.
    EXPECT_EQ(sent(Requests::kRecommendFriends).size(), 2U);
}

TEST_F(FriendsDialogTest, DeclinesARequestAndComesThroughLostReplies) {
    start();
    drop(Requests::kVisit);
    // Only the reply is lost; the server still ends the friendship.
    drop(Requests::kEndFriendship);
    play("tap hud_friends; tap str_visit#1; wait 20; tap ok; shows str_compare");
    play("hold Rowan; tap delete_btn; tap ok; wait 20; tap ok");
    mendServer();
    // The client gave up waiting and does not know that the friendship is over. The sync brings
    // the server's state, and with it Rowan leaves the list.
    data.requestSync();
    play("wait 1; lacks Rowan; tap mail_firendbtn; tap str_reject; shows str_no_friends_invite");
    EXPECT_EQ(lastAddressee(503), kLonerUid);
    EXPECT_FALSE(player().social.friends.contains(kLonerUid));

    // The visit that did not come about has left nothing for the camp to resume.
    play("tap ui_closebtn; scene camp; wait 1");
    EXPECT_FALSE(camp().existDialog());
}

TEST_F(FriendsDialogTest, DeletesTheFriendWhoWasPressedThoughTheListChangesMeanwhile) {
    start({.language = "cn"});
    // A short tap on a friend and a long press on str_commander must both bring no delete button.
    play("tap hud_friends; tap Rowan; lacks delete_btn; hold str_commander; lacks delete_btn");
    play("hold Rowan; shows delete_btn; picture pressed; tap Tansy; lacks delete_btn");
    play("hold Rowan; tap delete_btn; tap cancel; lacks delete_btn; hold Rowan; tap delete_btn");

    play("tap cancel; hold Rowan");
    // An unrelated change falls between the press and the tap, and the delete button has to
    // outlive it.
    changePlayer([](Player& player) { ++player.finance.coin; });
    play("tap delete_btn");

    // While the question is open, Rowan's state changes and the list is sorted anew, which puts
    // Rowan below Tansy, as a smaller y lies lower. The ok must still delete the friend who was
    // pressed, not whoever now fills that row.
    data.getFriendsData().friendStateChange(kLeaderUid, 0);
    // Changing the data does not redraw the dialog; the event tells it to.
    EventUtil::postEvent(MyProtocal::Msg_FriendOnline);
    settle();
    EXPECT_LT(rectOf("Rowan").minY(), rectOf("Tansy").minY());
    play("tap ok; lacks Rowan; shows Tansy; tap Tansy");
    ASSERT_EQ(sent(Requests::kEndFriendship).size(), 1U);
    EXPECT_EQ(lastAddressee(504), kLeaderUid);
}

TEST_F(FriendsDialogTest, VisitsOneFriendAfterAnotherAndComesBackToTheList) {
    start();
    // A visit shows somebody else's camp, so the player's own numbers are noted now and compared
    // after the return.
    const int population = data.getPopulation();
    const int level = data.getLevel();
    refuse(Requests::kVisit);
    play("tap hud_friends; tap str_visit#1; tap ok; shows str_compare");
    mendServer();
    play("tap str_visit#1; shows hud_home; shows Rowan");

    lookAt(CampBuilding::kForge);
    play("tap camp_fire; shows str_help_friends_outfire");
    const engine::Point feet = ground().widget("visitor_2")->getPosition();
    // Shifts the camp sideways until the visitor's feet are at x 480: feet at 700 give a shift of
    // -220, and 700 - 220 = 480. The tap then lands 30 above the feet, on the figure.
    camp().getCCParallaxNode()->setPosition({480 - feet.x, 0});
    driver().tap({480, feet.y + 30});
    play("shows str_visit_friend; tap ok");
    // The second visit starts from inside the first friend's camp, without going home in between.
    EXPECT_EQ(ground().getOwner().getUserAccount().getUid(), kMemberUid);

    play("tap hud_home; shows str_compare; picture back");
    EXPECT_EQ(count("ui_friends_fire"), 1);
    EXPECT_GT(rectOf("Tansy").minY(), rectOf("Rowan").minY());
    EXPECT_EQ(data.getPopulation(), population);
    EXPECT_EQ(data.getLevel(), level);
    EXPECT_EQ(data.getUserName(), player().base.name);
}

TEST_F(FriendsDialogTest, ComparesArmiesAtNoCost) {
    start();
    // A copy of the reserve, not a reference, so a loss in the fight would show.
    const auto reserve = player().army.reserve;
    const int population = data.getPopulation();
    play("tap hud_friends; tap str_compare#2; shows Tansy; deploy; fight; wait 3; picture result");
    EXPECT_EQ(lastAddressee(507), kMemberUid);
    play("tap close; wait 1; shows str_visit");
    EXPECT_TRUE(sent(Requests::kStartRivalFight).empty());
    EXPECT_EQ(player().army.reserve, reserve);
    EXPECT_EQ(data.getPopulation(), population);
}

TEST_F(FriendsDialogTest, TakesRevengeOnAnEnemyAndComesBackToTheRequests) {
    start();
    // With a shield up, the revenge has to ask first, which gives the script something to cancel.
    changePlayer([](Player& player) { player.base.shieldEnd = player.now + 3600; });
    // Noted before the fight, because the request must name the very report that is being avenged.
    const std::string report = player().mail.defences.at(0).replayId;
    play("tap hud_friends; tap hatredList; picture enemies; tap str_revenge; shows str_pvp_tips; tap cancel");
    EXPECT_TRUE(sent(Requests::kShowRobber).empty());
    play("tap str_revenge; tap ok; deploy; fight; wait 3; tap close; wait 1; shows str_friend_invite");
    EXPECT_EQ(sent(Requests::kStartRivalFight).at(0)["srcid"], report);
}

TEST_F(FriendsDialogTest, LeadsTheWayToItsTasks) {
    // Help has to stay last: its way ends in a friend's camp, and the loop does not go home from
    // there.
    const std::pair<int, std::string> ways[] = {
        {TaskKind::HaveFriends, "follow; follow; shows str_add_friend"},
        {TaskKind::InviteFriend, "follow; follow; picture invite; follow"},
        {TaskKind::Help, "follow; away 5; picture visit; follow; shows hud_home"},
    };
    start();
    TaskGuideManager& guide = TaskGuideManager::SharedManager();
    for (const auto& [task, steps] : ways) {
        guide.startGuidance(task, -1);
        EventUtil::postEvent(TaskGuideManager::kShowTaskGuide);
        play(steps);
        EXPECT_EQ(guide.isGuiding(), task == TaskKind::Help) << task;
        if (task != TaskKind::Help) play("tap ui_closebtn");
    }
    // The last follow of InviteFriend lands on a platform and shares once; the other two ways
    // share nothing.
    EXPECT_EQ(shares().size(), 1U);
}

TEST_F(FriendsDialogTest, HearsTheFirstTouchBesideAnArrow) {
    start();
    TaskGuideManager::SharedManager().startGuidance(TaskKind::Help, -1);
    // One touch beside the arrow must do both: close the dialog and end the guidance.
    play("follow; shows str_visit; tap ui_closebtn; wait 1; lacks str_visit");
    EXPECT_FALSE(TaskGuideManager::SharedManager().isGuiding());
}

TEST_F(FriendsDialogTest, ShowsTheArrowAgainWhenAVisitIsRefused) {
    start();
    TaskGuideManager::SharedManager().startGuidance(TaskKind::Help, -1);
    play("follow");
    // After the refusal the arrow has to come back, or the last follow would have nothing to lead
    // to.
    refuse(Requests::kVisit);
    play("follow; picture refused; tap ok");
    mendServer();
    play("follow; shows hud_home");
}

TEST_F(FriendsDialogTest, KeepsWhatOthersSendInsideItsRows) {
    start({.width = 1024, .height = 768});
    Json::Value odd;
    odd["uid"] = 77;
    // Holds a format sign, line breaks, markup and broken UTF-8: 0xff occurs in no valid text, and
    // 0xe4 opens a sequence that the W after it does not continue.
    odd["name"] = "%s\n\n{ui_item_102}\xff\xe4" + std::string(60000, 'W');
    odd["sign"] = "#1,2,3#\n\n\n" + std::string(60000, 'm');
    odd["herot"] = 99;
    odd["icon"] = 4000;
    odd["level"] = 2147483647;
    Json::Value news;
    news["friends"].append(odd);
    // A plain string where an object is expected.
    news["friends"].append("nobody");
    news["recom"] = news["friends"];
    data.getFriendsData().fromJson(news, nullptr);

    play("tap hud_friends; picture odd");
    EXPECT_LT(rectOf("WWW").size.height, 40);
    EXPECT_LT(rectOf("mmm").size.height, 40);
    // The %s of the name must appear as it is and not be taken for a format.
    play("tap playerSquare; tap str_add_friend#1; shows Ask %s; picture question; tap cancel");

    Json::Value notice = JsonUtil::GetJsonFromString(R"({"t": "acc", "cf": 99999, "time": -1})");
    notice["from"] = odd;
    notice["stime"] = odd["name"];
    Json::Value mail;
    mail["social"].append(notice);
    // append has stored a copy, so this changes the second notice and leaves the first with "acc".
    notice["t"] = 7;
    mail["social"].append(notice);
    mail["social"].append("nothing");
    data.getMailData().fromJson(mail, nullptr);
    play("tap mail_firendbtn; shows str_accept_your_friend_request; picture odd_requests");
    // Two notices with a long name and a long stime make four such texts. All have to stay in one
    // line and inside the list.
    for (const char* text : {"WWW#1", "WWW#2", "WWW#3", "WWW#4"}) {
        EXPECT_LT(rectOf(text).size.height, 40) << text;
        EXPECT_LT(rectOf(text).maxX(), rectOf("itemList").maxX()) << text;
    }
}

TEST_F(FriendsDialogTest, SharesTheInvitationOnATappedPlatformOnly) {
    start({.width = 1136});
    show(engine::make<InviteDialog>());
    play("shows " + data.getUserAccount().getInviteKey() + "; picture invite");
    // A drag that begins and ends on platforms scrolls or does nothing, but it must not count as a
    // tap.
    play("drag invite_name#3 to invite_name#1; wait 1");
    EXPECT_TRUE(shares().empty());
    play("tap invite_name#2");
    ASSERT_EQ(shares().size(), 1U);
    EXPECT_NE(shares()[0].find(data.getUserAccount().getInviteKey()), std::string::npos);
}
