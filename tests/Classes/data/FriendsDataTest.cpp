/*
 * Sends server messages to the player's data and checks the friends, camp and visit data that
 * result. Messages may hold a part of the data, and what they leave out has to survive, so several
 * tests send a second, smaller message. Users are handed out as shared pointers: an update puts
 * new objects in the lists, while those a test still holds stay readable and report through
 * isCurrent that they are outdated. The last test switches the visible data between the player and
 * a friend.
 */
#include "Classes/data/BasicData.h"
#include "Classes/data/CampData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/utils/MyProtocal.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;

class FriendsDataTest : public PlayerTest {
protected:
    static std::vector<int> uids(const FriendsData::Users& users) {
        std::vector<int> uids;
        for (const auto& user : users)
            uids.push_back(user->getUid());
        return uids;
    }
    const FriendsData& friends() { return data.getOwnData().getFriendsData(); }
};

TEST_F(FriendsDataTest, PutsThoseFirstWithWhomThePlayerCanTalk) {
    receive(
        R"({"social": {"friends": [{"uid": 1, "ol": false, "metal": 90}, {"uid": 2, "ol": true, "metal": 5},
                                       {"uid": 3, "ol": true, "metal": 7}, {"uid": 4, "t": 2}],
                           "recom": {"a": {"uid": 5}, "b": {"uid": 6}}, "allia_apply": [12]}})");
    // Friend 4 leads because of its "t" of 2, which also makes it the admin. Then come those
    // online by falling metal, 3 with 7 before 2 with 5, and last the offline 1 in spite of its
    // 90.
    EXPECT_THAT(uids(friends().getVerified()), ElementsAre(4, 3, 2, 1));
    EXPECT_THAT(uids(friends().getRecom()), ElementsAre(5, 6));
    EXPECT_THAT(friends().getAlliaInApply(), ElementsAre(12));
    EXPECT_EQ(friends().getAdmin()->getUid(), 4);

    const EventCounter online(MyProtocal::Msg_FriendOnline);
    data.friendStateChange(3, 0);
    data.friendStateChange(99, 1);
    // Once offline, 3 competes with 1 and its 7 metal loses against 90. The unknown uid 99 adds
    // nobody and must do no harm.
    EXPECT_THAT(uids(friends().getVerified()), ElementsAre(4, 2, 1, 3));
    EXPECT_EQ(online.count, 2);
}

TEST_F(FriendsDataTest, KeepsFriendsValidForTheScreensThatShowThem) {
    receive(R"({"social": {"friends": [{"uid": 1, "name": "Bob"}], "recom": [{"uid": 5}]}})");
    const auto bob = friends().getVerified().at(0);
    const auto stranger = friends().getRecom().at(0);
    // This message has no "recom", so the stranger stays current while Bob's object is replaced.
    receive(R"({"social": {"friends": [{"uid": 1, "name": "Rob"}]}})");
    EXPECT_EQ(bob->getName(), "Bob");
    EXPECT_FALSE(bob->isCurrent());
    EXPECT_TRUE(stranger->isCurrent());
    EXPECT_EQ(friends().getFriendName(1), "Rob");
    EXPECT_FALSE(friends().isFriend(5));

    FriendsData& own = data.getOwnData().getFriendsData();
    own.addFriend(*stranger);
    EXPECT_TRUE(own.isFriend(5));
    const auto added = own.getVerified().back();
    // Holding a pointer of its own keeps the removed friend readable, so that isCurrent can still
    // be asked afterwards.
    const auto rob = own.getVerified().front();
    own.removeFriend(own.getVerified().front());
    EXPECT_FALSE(own.isFriend(1));
    EXPECT_FALSE(rob->isCurrent());
    EXPECT_TRUE(added->isCurrent());

    data.reset();
    // Becoming a friend did not outdate the stranger's own object, but a reset outdates it as
    // well.
    EXPECT_FALSE(stranger->isCurrent());
}

TEST_F(FriendsDataTest, ShowsWhoseBuildingsBurn) {
    receive(R"({"social": {"friends": [{"uid": 1, "metal": 9}, {"uid": 2, "metal": 8, "worn": ["mine"]},
                                       {"uid": 3, "metal": 7, "bldbr": true}]},
                "camp": {"bld_fixed": [2]}})");
    // Friend 2 has a worn building but is listed in "bld_fixed", so just friend 3 counts. In the
    // sorted list 3 therefore comes first although it has the least metal, and 1 and 2 follow by
    // metal.
    EXPECT_EQ(friends().fireFriendsCount(), 1);
    EXPECT_THAT(uids(friends().getVerifiedSorted()), ElementsAre(3, 1, 2));
}

TEST_F(FriendsDataTest, KnowsWhoHasBeenInWhichCamp) {
    receive(R"({"camp": {"visitor": [{"uid": 8, "name": "Bob", "eq_l": [22000]}], "visited": [3, "7"],
                         "lott_next": 1700000010}})");
    // The new "visited" list replaces the old one, while the visitors and the lottery time, which
    // are left out, stay.
    receive(R"({"camp": {"visited": [3]}})");
    const CampData& camp = data.getCampData();
    ASSERT_EQ(camp.getVisitors().size(), 1U);
    EXPECT_EQ(camp.getVisitors()[0].user->getName(), "Bob");
    EXPECT_THAT(camp.getVisitors()[0].eqList, ElementsAre(22000));
    EXPECT_THAT(camp.getVisited(), ElementsAre(3));
    EXPECT_EQ(camp.getLotteryNext(), 10);
    setServerTime(kNow + 5 * 3600);
    // The wait is counted from the server's time, 1700000010 less kNow being 10 seconds, and stops
    // at zero once the moment has passed.
    EXPECT_EQ(camp.getLotteryNext(), 0);
}

TEST_F(FriendsDataTest, ShowsTheFriendWhileThePlayerIsInHisCamp) {
    receive(R"({"base": {"uid": 7, "level": 5}, "finance": {"coin": 1}})");
    const auto visit = std::make_shared<VisitFriendData>();
    visit->fromJson(json(R"({"target": {"base": {"uid": 8}, "finance": {"coin": 50}}})"));
    EXPECT_FALSE(visit->getGainCoin() || visit->getCheerOn() || visit->getCanFix());
    // Flags may come as numbers or as booleans. This text has no "target", and the friend read
    // before is kept.
    visit->fromJson(json(R"({"flag": {"coin": 1, "eng": true, "chest": 0, "canfix": true}})"));
    EXPECT_TRUE(visit->getGainCoin() && visit->getCheerOn() && visit->getCanFix());
    EXPECT_FALSE(visit->getHasChest());

    data.setVisitFriendData(visit);
    EXPECT_EQ(&data.getFinanceData(), &visit->getFriendBasicData().getFinanceData());
    // During a visit getFinanceData gives the friend's finances, yet getCoin still answers with
    // the player's own 1 and not with the friend's 50.
    EXPECT_EQ(data.getCoin(), 1);
    data.clearVisibleFriendData();
    EXPECT_EQ(&data.getFinanceData(), &data.getOwnData().getFinanceData());
}

}  // namespace
