/*
 * Covers the mail dialog: reports of defences and attacks with their replays and revenges, and
 * letters with their rewards. Tests first change the server's mail, or feed the client a mail of
 * their own, and then play a script and compare both sides. Rewards get the closest look, since a
 * claim may be refused, tapped twice or lose its reply and still has to pay once. The last test
 * needs no screen and checks the texts for ages and dates alone.
 */
#include "Classes/camp/ui/social/AgeText.h"
#include "Classes/camp/ui/social/WarReportDialog.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MailData.h"
#include "Classes/utils/JsonUtil.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "server/rules/Mail.h"
#include "tests/Classes/camp/CampTest.h"

#include <algorithm>

class WarReportDialogTest : public CampTest {
protected:
    // The client's count, which can be checked against what the server keeps after a restart.
    [[nodiscard]] static int unread() {
        return DataManager::SharedManager().getMailData().getUnreadSysMailCount();
    }
};

TEST_F(WarReportDialogTest, ReplaysFightsWithThePlayerOnTheLeftAndRefusesDamagedOnes) {
    start();
    // Copied now, to find the raider's name on the screen during the replay.
    const std::string raider = player().mail.defences.at(0).rival.name;
    refuse(Requests::kFetchReplay);
    play("tap hud_mail; shows str_defence_report; picture defences; tap str_replay; tap ok");
    mendServer();
    play("tap str_replay; lacks hud_mail; wait 2; picture defence");
    // In a defence the raider was the one who attacked, yet the player still has to stand on the
    // left, just as in his own attack below.
    EXPECT_LT(rectOf(player().base.name).minX(), rectOf(raider).minX());

    play(
        "tap ui_closebtn; tap ok; tap hud_mail; tap mail_attackbtn; lacks str_revenge; shows pumpkinScore; "
        "picture attacks");
    play("tap str_replay; lacks hud_mail");
    EXPECT_LT(rectOf(player().base.name).minX(), rectOf("Nettle").minX());

    play("tap ui_closebtn; tap ok");
    changePlayer([](Player& player) {
        // Damages all stored replays, so it does not matter which one the script opens. The
        // refusal must leave the dialog where it was.
        for (auto& [id, replay] : player.hidden.replays)
            replay["la"][0][0] = 987654;
    });
    play("tap hud_mail; tap str_replay; shows str_battle_refused; shows str_defence_report");
}

TEST_F(WarReportDialogTest, AReplayShowsAnyNameInOneLine) {
    start();
    changePlayer([](Player& player) {
        // Forty line breaks and 20000 letters would give a tall or wide name if they were printed
        // as they come.
        for (auto& [id, replay] : player.hidden.replays)
            replay["lname"] = "Raider %s" + std::string(40, '\n') + std::string(20000, 'W');
    });
    play("tap hud_mail; tap str_replay; wait 2; tap ui_war_tech; picture technologies");
    ASSERT_EQ(count("Raider %s"), 2);
    for (const char* name : {"Raider %s#1", "Raider %s#2"}) {
        // The lower bound catches a name shrunk until it cannot be read, the upper one a name that
        // runs over several lines.
        EXPECT_GT(rectOf(name).size.height, 12) << name;
        EXPECT_LT(rectOf(name).size.height, 50) << name;
    }
}

TEST_F(WarReportDialogTest, AvengesALostDefenceOnce) {
    start({.language = "cn", .width = 1136});
    changePlayer([](Player& player) {
        player.base.shieldEnd = 0;
        // The weak one, whom he beats.
        player.mail.defences.at(0).rival = player.mail.attacks.at(0).rival;
    });
    refuse(Requests::kShowRobber);
    play("tap hud_mail; picture defences; tap str_revenge; tap ok");
    mendServer();
    play("tap str_revenge; deploy; fight; wait 3; tap close; wait 1");
    // The next steps make sense only if the fight was won and the server has marked the report as
    // avenged.
    ASSERT_EQ(player().mail.defences.at(0).avenged, 1);
    play("tap hud_mail; shows str_replay; lacks str_revenge; tap mail_attackbtn; picture attacks");
    // The revenge is now listed as an attack of its own beside the earlier one.
    EXPECT_EQ(count("str_replay"), 2);
}

TEST_F(WarReportDialogTest, ADefenceThatHeldSaysThatNothingWasTaken) {
    start();
    changePlayer([](Player& player) {
        // A defence that held leaves nothing to avenge, so the button has to go as well.
        player.mail.defences.front().isWon = true;
        player.mail.defences.front().loot.clear();
    });
    play("tap hud_mail; shows str_nothing_robbed; lacks str_revenge; picture held");
}

TEST_F(WarReportDialogTest, ALetterStaysReadAndBringsItsRewardOnce) {
    start();
    const int zeus = player().finance.zeus;
    play("tap hud_mail; tap mail_sysbtn; picture letters; tap Supplies; shows str_receive; picture letter");
    EXPECT_EQ(unread(), 1);
    play("tap closebtn; lacks str_receive; wait 1; shows ui_mail_gift_read");

    // Only one of the two letters was opened. The count must still be 1 after a new login, so the
    // server has to know what was read.
    restart();
    EXPECT_EQ(unread(), 1);
    refuse(Requests::kClaimLetter);
    play("tap hud_mail; tap mail_sysbtn; tap Supplies; wait 1; tap str_receive; tap ok; shows str_receive");
    mendServer();
    // Both taps fall into the two seconds before the reply. The balance may grow by 20 once, on
    // the server and in the client alike.
    delay(Requests::kClaimLetter, 2);
    play("tap str_receive; tap str_receive; wait 2; shows str_toast_claim_success; wait 1; lacks Supplies");
    EXPECT_EQ(player().finance.zeus, zeus + 20);
    EXPECT_EQ(DataManager::SharedManager().getZeus(), zeus + 20);

    play("tap Welcome; wait 1; tap str_delete; wait 1; shows str_no_system_messages; tap ui_closebtn");
    EXPECT_TRUE(player().mail.letters.empty());
    EXPECT_FALSE(camp().existDialog());
}

TEST_F(WarReportDialogTest, ALetterClaimedOnTheMapPaysOnceThoughTheReplyIsLost) {
    start();
    const int zeus = player().finance.zeus;
    play("map 0,elite; wait 2; tap hud_mail; tap mail_sysbtn; tap Supplies; wait 1; picture letter");
    // The server pays, but the client never hears of it and still offers the reward.
    drop(Requests::kClaimLetter);
    play("tap str_receive; wait 20; tap ok");
    mendServer();
    // The second claim is turned down with str_ERR_343 because the first one counted. The letter
    // then has to go, and the client's balance must catch up with the server's.
    play("wait 5; tap Supplies; wait 1; tap str_receive; shows str_ERR_343; picture claimed; tap ok");
    play("wait 2; lacks Supplies; shows Welcome");
    EXPECT_EQ(player().finance.zeus, zeus + 20);
    EXPECT_EQ(DataManager::SharedManager().getZeus(), zeus + 20);
}

TEST_F(WarReportDialogTest, KeepsOddReportsInsideTheirRows) {
    start();
    // Read two by two, rob has a negative amount, a second 101 that would push the largest 32-bit
    // number over its limit, and a last 101 without a partner.
    Json::Value odd = JsonUtil::GetJsonFromString(R"({
        "win": true, "rate": 2147483647, "time": 1, "replay": {}, "flag": "x",
        "from": {"herot": -7, "icon": -9, "level": 2147483647},
        "rob": [101, 2147483647, 987654, 1, 102, -5, 101, 1, 102, 1, 101]
    })");
    odd["from"]["name"] = odd["stime"] = "%s\n\n{ui_item_102}\xff" + std::string(60000, 'W');
    Json::Value mail;
    mail["at"].append(odd);
    // A number in place of a report must be passed over.
    mail["at"].append(7);
    odd["rate"] = -1;
    odd["rob"] = "all";
    mail["at"].append(odd);
    // The same three entries fill all the lists, so every tab of the dialog meets them.
    mail["df"] = mail["public"] = mail["at"];

    play("tap hud_mail; tap mail_attackbtn; shows Nettle");
    // The dialog is already open, so it has to replace its rows while they are being shown.
    DataManager::SharedManager().getMailData().fromJson(mail, nullptr);
    play("wait 0.1; lacks Nettle; picture attacks");
    EXPECT_LT(rectOf("WWW").size.height, 40);
    EXPECT_LT(rectOf("WWW").maxX(), rectOf("str_replay").minX());
    play(
        "tap str_replay#1; tap ok; tap mail_defbtn; picture defences; tap str_revenge; shows "
        "str_defence_report");
    // The sender in these reports has no uid, and the tap on str_revenge must end without a
    // request.
    EXPECT_TRUE(sent(Requests::kShowRobber).empty());
    play("tap mail_sysbtn; tap envelop#1; wait 1; shows str_delete; picture letter");
}

TEST_F(WarReportDialogTest, AnUrgentLetterOpensByItselfWhateverItHolds) {
    start({.language = "cn", .width = 1024, .height = 768});
    changePlayer([](Player& player) {
        std::string text = "紧急 %s {ui_item_102}\xff\n";
        for (int line = 0; line < 2000; ++line)
            text += "line " + std::to_string(line) + "\n";
        sendLetter(player, "Urgent\n\n\n" + std::string(20000, 'W'), text);
        // Has to follow sendLetter, which puts the new letter at the front; done earlier, it would
        // mark another one.
        player.mail.letters.front().popsUp = 1;
    });
    play(
        "scene camp; wait 1; shows str_delete; picture urgent; drag mail_content to title; picture scrolled");
    EXPECT_LT(rectOf("Urgent").size.height, 40);
    EXPECT_LT(std::ranges::count(textOf("line 0"), '\n'), 110);
    play("tap closebtn; wait 1");
    EXPECT_FALSE(camp().existDialog());
    play("tap hud_mail; tap mail_sysbtn; shows envelope_open; picture letters");
}

TEST_F(WarReportDialogTest, TellsAnAgeInHoursThenInDaysThenByItsDate) {
    start();
    constexpr std::int64_t kHour = 3600;
    constexpr std::int64_t kNow = 1'700'049'600;  // noon of 2023-11-15
    // Parts of an hour or a day are dropped: 86399 seconds are still 23 hours, and 60 hours are 2
    // days. Exactly one hour counts as under an hour, and so does a time in the future. At 96
    // hours the given date takes over, cut to its day.
    const std::pair<std::int64_t, const char*> ages[] = {
        {-kHour, "under 1 h ago"}, {kHour - 1, "under 1 h ago"}, {kHour, "under 1 h ago"},
        {kHour + 1, "1 h ago"},    {24 * kHour - 1, "23 h ago"}, {24 * kHour, "1 d ago"},
        {60 * kHour, "2 d ago"},   {96 * kHour, "2001-02-03"},
    };
    for (const auto& [age, text] : ages)
        EXPECT_EQ(ageText(kNow, kNow - age, "2001-02-03 04:05:06", DateStyle::Day), text) << age;
    // Without a given text the date is made from the time: noon of 11 November. Any time zone
    // moves that to the 10th, 11th or 12th at most, so the common start fits everywhere.
    EXPECT_TRUE(ageText(kNow, kNow - 96 * kHour, "", DateStyle::Second).starts_with("2023-11-1"));
    EXPECT_EQ(dateText(kNow, "2001-02-03 04:05:06", DateStyle::Minute), "2001-02-03 04:05");
    // The smallest possible time has no usable date and must give an empty text.
    EXPECT_EQ(dateText(INT64_MIN, "", DateStyle::Day), "");
}
