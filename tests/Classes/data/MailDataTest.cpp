/*
 * Sends mail messages and checks the battle reports, letters and friend requests built from them.
 * The three kinds follow different rules: reports are merged with those already there, letters
 * stay until the player deletes them, and friend requests are replaced when a message contains a
 * new list. Reports live in the shared PvpReports, while the letters and their read marks go
 * through the cache of SaveUserData. Objects handed out earlier stay readable but stop being
 * current once their list has changed.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/ConquerData.h"
#include "Classes/data/FriendRequestData.h"
#include "Classes/data/MailData.h"
#include "Classes/data/PvpReports.h"
#include "Classes/data/SaveUserData.h"
#include "Classes/data/SysMailData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;

class MailDataTest : public PlayerTest {
protected:
    static std::vector<std::int64_t> times(const PvpReports::Reports& reports) {
        std::vector<std::int64_t> times;
        for (const auto& report : reports)
            times.push_back(report->getTime());
        return times;
    }
    /// The ids of the letters; a read one ends in a star.
    std::vector<std::string> letters() {
        std::vector<std::string> ids;
        for (const auto& mail : data.getMailData().getSysMailDatas())
            ids.push_back(mail->getID() + (mail->getisRead() ? "*" : ""));
        return ids;
    }
    PvpReports& reports = PvpReports::getInstance();
};

TEST_F(MailDataTest, PutsNewMailsBetweenThoseThatAreKept) {
    receive(
        R"({"mail": {"at": [{"time": 50, "replay": "a"}, {"time": 30, "replay": "b"}, {"time": 10, "replay": "c"}]}})");
    const auto kept = reports.getAttackResults().at(0);
    // The report of time 30 is known by its replay and takes the new rate instead of appearing
    // twice. The one of time 40 is put between the kept ones, so the list stays sorted from new to
    // old.
    receive(R"({"mail": {"at": [{"time": 40, "replay": "d"}, {"time": 30, "replay": "b", "rate": 9}]}})");
    EXPECT_THAT(times(reports.getAttackResults()), ElementsAre(50, 40, 30, 10));
    EXPECT_EQ(reports.getAttackResults()[2]->getRate(), 9);
    EXPECT_TRUE(reports.getAttackResults()[0]->getIsAttack());
    // Even an unchanged report is replaced by a new object in the merge.
    EXPECT_FALSE(kept->isCurrent());
    EXPECT_EQ(kept->getReplayId(), "a");

    std::string many;
    // Makes 29 reports, more than the 20 that are kept. The {} added below takes the place after
    // the last comma, which would otherwise make the JSON invalid.
    for (int time = 99; time > 70; --time)
        many += HString::format(R"({"time": %d, "replay": "%d"},)", time, time);
    receive(R"({"mail": {"at": [)" + many + "{}]}}");
    EXPECT_EQ(reports.getAttackResults().size(), 20U);
}

TEST_F(MailDataTest, KeepsThePlayersReportsWhileHeVisitsAFriend) {
    receive(R"({"mail": {"at": [{"time": 50}], "df": [{"time": 40}]}})");
    // The friend's message goes through the same parsing, but neither his report nor his empty
    // "df" may reach the shared reports of the player.
    VisitFriendData().fromJson(json(R"({"target": {"mail": {"at": [{"time": 3}], "df": []}}})"));
    EXPECT_THAT(times(reports.getAttackResults()), ElementsAre(50));
    EXPECT_THAT(times(reports.getDefenceResults()), ElementsAre(40));
}

TEST_F(MailDataTest, KeepsLettersUntilThePlayerDeletesThem) {
    const EventCounter updated(MyProtocal::Msg_UpdateSysMailData);
    MailData& mails = data.getMailData();
    receive(R"({"mail": {"public": [{"id": "x", "time": 20, "popup": 0}, {"id": "y", "time": 10}]}})");
    EXPECT_FALSE(mails.getPopUp());
    // Marks letter x as read directly in the cache. The next message repeats x without a read
    // mark, and the merge must keep the mark.
    SaveUserData::SharedUserData().cache["mail"]["public"][0]["Read"] = true;
    receive(
        R"({"mail": {"public": [{"id": "z", "time": 30, "popup": 1}, {"id": "x", "time": 20}], "v": 3}})");
    EXPECT_TRUE(mails.getPopUp());
    EXPECT_THAT(letters(), ElementsAre("z", "x*", "y"));
    EXPECT_EQ(mails.getUnreadSysMailCount(), 2);

    const auto deleted = mails.getSysMailDatas().at(0);
    mails.removeSysMail("z");
    EXPECT_FALSE(deleted->isCurrent());
    EXPECT_THAT(letters(), ElementsAre("x*", "y"));
    // Two messages with letters and one deletion have posted the event.
    EXPECT_EQ(updated.count, 3);
    // An empty list deletes no letters, and the "v" stored before stays 3.
    receive(R"({"mail": {"public": []}})");
    EXPECT_THAT(letters(), ElementsAre("x*", "y"));
    EXPECT_EQ(SaveUserData::SharedUserData().cache["mail"]["v"], 3);

    // The id comes from the letter that is being deleted. The empty message after it must not
    // bring the letter back.
    mails.removeSysMail(mails.getSysMailDatas().at(0)->getID());
    EXPECT_THAT(letters(), ElementsAre("y"));
    receive(R"({"mail": {"public": []}})");
    EXPECT_THAT(letters(), ElementsAre("y"));
}

TEST_F(MailDataTest, ShowsWhoWantsToBeAFriend) {
    receive(
        R"({"mail": {"social": [{"t": "req", "from": {"uid": 8}, "time": 5, "cf": 2}, {"t": "acc"}, {"t": "rej"}]}})");
    // This is a copy of the list, so the first request can still be asked after the list has been
    // replaced.
    const auto requests = data.getMailData().getFriendsRequestData();
    ASSERT_EQ(requests.size(), 3U);
    EXPECT_EQ(requests[0]->getUid(), 8);
    EXPECT_EQ(requests[0]->getCommonFriendsNum(), 2);
    EXPECT_EQ(requests[1]->getType(), FriendRequestData::kAccepted);
    EXPECT_EQ(requests[2]->getType(), FriendRequestData::kRejected);
    // Without "social" the requests remain current; an empty list, in contrast, removes them.
    receive(R"({"mail": {"v": 1}})");
    EXPECT_TRUE(requests[0]->isCurrent());
    receive(R"({"mail": {"social": []}})");
    EXPECT_FALSE(requests[0]->isCurrent());
}

TEST_F(MailDataTest, OffersRevengeOnAttackersWhoAreNoFriends) {
    receive(R"({"social": {"friends": [{"uid": 3}]},
                "mail": {"df": [{"time": 9, "win": true, "from": {"uid": 1}}, {"time": 8, "flag": 1, "from": {"uid": 2}},
                                {"time": 7, "from": {"uid": 3}}, {"time": 6, "replay": "new", "from": {"uid": 5}},
                                {"time": 5, "replay": "old", "from": {"uid": 5, "name": "Eve"}},
                                {"time": 4, "from": {"uid": 4}}]}})");
    std::vector<int> attackers;
    for (const auto& user : reports.getRevengeUsersArray())
        attackers.push_back(user->getUid());
    // Attacker 1 is left out for "win", 2 for "flag" and 3 as a friend. Attacker 5 came twice but
    // is listed once, with the replay of the newer attack.
    EXPECT_THAT(attackers, ElementsAre(4, 5));
    EXPECT_EQ(reports.getRevengeReplayId(5), "new");
    EXPECT_EQ(reports.getRevengeReplayId(1), "");
}

TEST_F(MailDataTest, AddsUpWhatWasLostWhileThePlayerWasAway) {
    // The numbers are pairs of id and amount. The last 1 has no partner and must not count.
    const std::string robbed =
        HString::format("[%d, 100, %d, 2, 1]", ClassType::coin.id, ClassType::medal.id);
    const std::string mail = R"({"mail": {"df": [{"rob": )" + robbed + R"(}, {"rob": )" + robbed +
                             R"(}, {"win": true, "rob": )" + robbed + "}]}}";
    // The second round shows that the losses start from zero at a new login and do not add up
    // across logins.
    for (int login = 0; login < 2; ++login) {
        data.reset();
        receive(mail);
        EXPECT_EQ(reports.getNewDefenceCount(), 0) << "the player has seen it happen";
        // Without this call the reports count as already seen. After it the first mail gives the
        // losses, and the same mail again must not add to them. The won defence is left out, so 2
        // times 100 coins and 2 times 2 medals remain, although the two robberies look exactly
        // alike.
        data.initiate(json("{}"), false);
        receive(mail);
        receive(mail);
        EXPECT_EQ(reports.getNewDefenceCount(), 2);
        EXPECT_EQ(reports.getTotalCoinLoss(), 200);
        EXPECT_EQ(reports.getTotalMedalLoss(), 4);
    }
}

TEST_F(MailDataTest, KnowsTheReadLettersAgainAtTheNextLogin) {
    SaveUserData::SharedUserData().load(7);
    receive(
        R"({"mail": {"public": [{"id": "a", "time": 3}, {"id": "b", "time": 2}, {"id": "c", "time": 1, "Read": 1}]}})");
    data.getMailData().markSysMailRead("b");
    // An unknown id is ignored and marks no letter.
    data.getMailData().markSysMailRead("unknown");
    EXPECT_THAT(letters(), ElementsAre("a", "b*", "c*"));
    // The reset drops the letters from memory, so what is seen after the second load comes from
    // the data saved for user 7. The mark set here and the one sent by the server both survive.
    data.reset();
    SaveUserData::SharedUserData().load(7);
    EXPECT_THAT(letters(), ElementsAre("a", "b*", "c*"));
}

}  // namespace
