/*
 * Drives the in-process server with social and reward commands and checks both sides of the
 * outcome. A test logs in a prepared player, sends requests with accepts() or refuses(), then
 * reads what the client learned from `data`, the answer from `reply`, side messages from `pushes`,
 * and the server's own record through player(). `reply` and `pushes` are replaced by the next
 * request, so they have to be read or copied first, while `data` gathers news until the next
 * login. The clock moves only through wait(), and the client learns what a new day changed from a
 * later request such as sync().
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/AlliaData.h"
#include "Classes/data/CampData.h"
#include "Classes/data/ChatData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/MailData.h"
#include "Classes/data/VisitFriendData.h"
#include "net/Requests.h"
#include "server/rules/Camp.h"
#include "server/rules/Mail.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewDay.h"
#include "server/rules/Progress.h"
#include "tests/server/ServerTest.h"

namespace {

// Adds what friends and unions need to the fixture. `alliance` is a client-side union model of the
// test's own: acts() feeds it reply after reply, and logging in does not clear it.
class ServerSocial : public ServerTest {
protected:
    bool isFriend(int neighbour) { return data.getFriendsData().isFriend(neighbour); }
    /// The body of the only push of this kind; null without one.
    Json::Value pushed(int command) {
        // `pushes` holds only what came with the last request or change(), so this must be asked
        // before the next one. A null Json value can still be indexed, so a missing push fails the
        // comparison instead of ending the test run.
        const auto push = std::ranges::find(pushes, command, &std::pair<int, Json::Value>::first);
        return push == pushes.end() ? Json::Value() : push->second;
    }
    /// A request about the player's union, whose news arrive in `alliance`.
    testing::AssertionResult acts(int command, Members members = {}) {
        // The union id is read from the server's record at each call, so the same helper works
        // before and after the player leaves, founds or joins a union. It overwrites an "aid"
        // among the members; a request about a union that is not the player's has to go through
        // accepts().
        Json::Value body = jsonObject(members);
        body["aid"] = player().base.unionId;
        const int result = send(command, body);
        // Runs after refusals too. Indexing a member that the reply lacks yields null, and that is
        // then what the union model is given.
        alliance.fromJson(reply["allia_data"], nullptr);
        return testing::AssertionResult(result == 0) << command << " got " << result;
    }

    AlliaData alliance;
};

TEST_F(ServerSocial, CompanionsBecomeFriendsAndRivalsDoNot) {
    start("novice");
    ASSERT_TRUE(accepts(Requests::kSearchPlayer, {{"name", "Rowan"}}));
    ASSERT_TRUE(
        accepts(Requests::kAskForFriendship, {{"pear_uid", UserAccount::create(reply["target"])->getUid()}}));
    // The uid came out of the search by name, so this also ties "Rowan" to kLeaderUid.
    EXPECT_TRUE(isFriend(kLeaderUid));
    EXPECT_EQ(pushed(Pushes::kTips)[0]["t"], "friend_acc");
    EXPECT_TRUE(refuses(Error::AlreadyFriends, Requests::kAskForFriendship, {{"pear_uid", kLeaderUid}}));
    // Asking a rival is a valid request and is accepted as such; it just makes no friend. Nor does
    // it count as a request from him, which is why accepting him afterwards finds nothing.
    ASSERT_TRUE(accepts(Requests::kAskForFriendship, {{"pear_uid", kWeakRivalUid}}));
    EXPECT_FALSE(isFriend(kWeakRivalUid));
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kAcceptFriendship, {{"pear_uid", kWeakRivalUid}}));

    // The test never made the loner ask: his request comes with the "novice" preparation. The next
    // test relies on it as well.
    ASSERT_TRUE(accepts(Requests::kAcceptFriendship, {{"pear_uid", kLonerUid}}));
    EXPECT_TRUE(isFriend(kLonerUid));
    EXPECT_EQ(pushed(Pushes::kFriendState)["uid"], kLonerUid);
    EXPECT_EQ(data.getMailData().getFriendsRequestData().size(), 2U);  // the two receipts
    // Puts an open request next to the two receipts. When the day has changed only the request is
    // left, because it still waits for an answer and the receipts do not.
    change([](Player& each) { sendFriendMail(each, "req", kMemberUid); });
    wait(kDay);
    sync();
    ASSERT_EQ(player().mail.social.size(), 1U);
    EXPECT_EQ(player().mail.social[0].kind, "req");

    ASSERT_TRUE(accepts(Requests::kEndFriendship, {{"pear_uid", kLonerUid}}));
    // The leader is still a friend, so four neighbours remain to be recommended, as many as the
    // next test lists by uid.
    EXPECT_EQ(data.getFriendsData().getRecom().size(), 4U);
    EXPECT_TRUE(refuses(Error::BadRequest, Requests::kEndFriendship, {{"pear_uid", kServiceUid}}));
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kSearchPlayer, {{"name", "Nobody"}}));
}

TEST_F(ServerSocial, WhoIsTurnedDownIsRecommendedAndCannotBeAcceptedAfterwards) {
    start("novice");
    ASSERT_TRUE(accepts(Requests::kRejectFriendship, {{"pear_uid", kLonerUid}}));
    EXPECT_FALSE(isFriend(kLonerUid));
    // Turning somebody down uses up his request and leaves no receipt, unlike accepting. Hence the
    // NotFound when he is accepted afterwards.
    EXPECT_TRUE(data.getMailData().getFriendsRequestData().empty());
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kAcceptFriendship, {{"pear_uid", kLonerUid}}));

    ASSERT_TRUE(accepts(Requests::kAskForFriendship, {{"pear_uid", kLeaderUid}}));
    ASSERT_TRUE(accepts(Requests::kRecommendFriends));
    // Parsed into an object of its own, so that the list is surely the one from this reply and not
    // one that `data` already had.
    FriendsData answer;
    answer.fromJson(reply, nullptr);
    std::set<int> recommended;
    for (const auto& user : answer.getRecom())
        recommended.insert(user->getUid());
    // The loner is offered again although he was turned down, and the leader is missing because he
    // has just become a friend. Comparing sets leaves the order of the recommendations open.
    EXPECT_EQ(recommended, (std::set{kMemberUid, kLonerUid, kWeakRivalUid, kStrongRivalUid}));
}

TEST_F(ServerSocial, MottoAndFaceAreKeptAndShownToOthers) {
    start("veteran");
    // The character takes three bytes in UTF-8, so the motto is 100 characters but 300 bytes long.
    // A limit of 100 counted in bytes would refuse it.
    std::string motto;
    for (int i = 0; i < 100; ++i)  // all that the edit box takes
        motto += "勇";
    ASSERT_TRUE(accepts(Requests::kSetMotto, {{"v", motto}}));
    ASSERT_TRUE(accepts(Requests::kSetFace, {{"v", 5}}));
    // Together with the line before, this pins the upper bound: 5 is the last face, 6 is one too
    // many.
    EXPECT_TRUE(refuses(Error::BadRequest, Requests::kSetFace, {{"v", 6}}));
    EXPECT_EQ(data.getUserAccount().getSignature(), motto);
    EXPECT_EQ(data.getIconIndex(), 5);

    // The new world is built over the same players folder and logIn() empties the client's data,
    // so motto and face can only come from what was stored. The uid stays valid because the
    // fixture keeps it.
    restart();
    logIn();
    // Asks for the player's own uid through the command that describes any hero, and so sees what
    // others are shown.
    ASSERT_TRUE(accepts(Requests::kDescribeHero, {{"pear_uid", data.getUid()}}));
    EXPECT_EQ(reply["sign"], motto);
    EXPECT_EQ(reply["icon"], 5);
}

TEST_F(ServerSocial, AUnionIsFoundByItsNameAndPaysTheAwardsThatItShows) {
    start("veteran");
    ASSERT_TRUE(accepts(Requests::kSearchUnion, {{"name", "Nowhere"}}));
    // A search without a hit is no error: the result is 0 and only the absent "target" tells.
    // Searching for a player differs, as an unknown name there gives NotFound.
    EXPECT_FALSE(reply.isMember("target"));
    ASSERT_TRUE(accepts(Requests::kSearchUnion, {{"name", "Fernwatch"}}));
    AlliaBasicData found;
    found.fromJson(reply["target"], nullptr);
    EXPECT_EQ(found.getID(), kNeighboursUnionId);
    EXPECT_EQ(found.getAdmin(), kLeaderUid);

    ASSERT_TRUE(accepts(Requests::kListUnionAwards, {{"lan", "cn"}, {"herot", 3}}));
    // A copy, because the donation below replaces `reply`.
    const Json::Value award = reply["l"][0];
    // In UTF-8 the high bit of a byte is set only outside ASCII, so a text that begins with a
    // Latin letter fails here.
    EXPECT_NE(award["desc"].asString().at(0) & 0x80, 0) << "not in Chinese";
    ASSERT_TRUE(acts(Requests::kDonate, {{"id", ClassType::mater_iron.id}}));
    // The donation has to pay exactly what the first entry of the list promised, so the list and
    // the payment cannot drift apart.
    EXPECT_EQ(reply["rew"], award["rew"]);
}

TEST_F(ServerSocial, FriendsAnswerInOnePushAndInThePlayersLanguage) {
    start("veteran");
    // Set on the server's record after the login, so the answers must follow the language kept
    // there at the time of the request.
    change([](Player& each) { each.hidden.language = "cn"; });
    const Json::Value replay = jsonObject({{"sd", 1}});
    // One addressee who is no friend spoils the whole request, even though the leader is one:
    // nothing is sent to part of the list.
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kTellFriends,
                        {{"pear_uid", std::vector{kLeaderUid, kLonerUid}}, {"t", 1}, {"content", "Hello"}}));
    ASSERT_TRUE(accepts(Requests::kTellFriends,
                        {{"pear_uid", std::vector{kLeaderUid, kMemberUid}}, {"t", 2}, {"content", replay}}));
    // Both answers share one push, in the order of the addressees, so index 1 is the member's.
    ASSERT_EQ(pushed(Pushes::kChat).size(), 2U);
    const Json::Value answer = ChatData(pushed(Pushes::kChat)[1]).toJson();
    EXPECT_EQ(answer["pear_uid"], kMemberUid);
    EXPECT_EQ(answer["content"], "打得真精彩！");
}

TEST_F(ServerSocial, EachFavourOfAVisitCanBeDoneOnceADay) {
    start("veteran");
    // Visits the member and returns how many of the five favours are still open; each flag counts
    // as 1. It sends a request, so `reply` and `pushes` are those of the visit afterwards.
    const auto openFavours = [this] {
        EXPECT_TRUE(accepts(Requests::kVisit, {{"pear_uid", kMemberUid}}));
        VisitFriendData visit;
        visit.fromJson(reply);
        BasicData& host = visit.getFriendBasicData();
        EXPECT_EQ(host.getUserAccount().getName(), "Tansy");
        EXPECT_EQ(host.getLevel(), data.getLevel() + 1);
        EXPECT_FALSE(host.getHeroData().getActiveEquips().empty());
        EXPECT_GT(host.getFinanceData().getPkCoin(), 0);
        EXPECT_EQ(host.getCampData().getVisitors().size(), 2U);
        // Both sides are negated: the host has something worn in the reply exactly when the visit
        // says that it can be fixed.
        EXPECT_EQ(reply["target"]["base"]["worn"].empty(), !visit.getCanFix());
        return visit.getCanFix() + visit.getCheerOn() + visit.getGainCoin() + visit.getHasChest() +
               visit.getcanUpgLab();
    };
    int open = 5;
    EXPECT_EQ(openFavours(), open);
    // Visiting alone is recorded on the player's side, before any favour is done.
    EXPECT_TRUE(data.getCampData().getVisited().contains(kMemberUid));
    const int coins = data.getCoin();
    const int energy = data.getHeroData().getEng();
    for (const int command : {Requests::kPutOutFriendsFire, Requests::kCheerOn, Requests::kEmptyFriendsMine,
                              Requests::kOpenFriendsChest, Requests::kLendHand}) {
        // The fire is put out at the smith; the other four commands are sent with the lab.
        const char* building = command == Requests::kPutOutFriendsFire ? "smith" : "lab";
        // The loner is no friend of this player. refuses() also proves that the failed try changed
        // nothing, so the favour is still there for the member.
        EXPECT_TRUE(refuses(Error::NotFound, command, {{"pear_uid", kLonerUid}, {"name", building}}));
        EXPECT_TRUE(accepts(command, {{"pear_uid", kMemberUid}, {"name", building}}));
        // Only some error is asked for, not a particular one, hence send() and not refuses().
        EXPECT_NE(send(command, jsonObject({{"pear_uid", kMemberUid}, {"name", building}})), 0);
        // Each favour closes itself and no other: the count goes 5, 4, 3, 2, 1, 0 over the loop.
        EXPECT_EQ(openFavours(), --open) << command;
    }
    EXPECT_GT(data.getCoin(), coins);
    // An exact sum: cheering brings both amounts, and the other four favours together leave the
    // energy as it was.
    EXPECT_EQ(data.getHeroData().getEng(),
              energy + ParamsConfig::cheeron_mine + ParamsConfig::cheeron_friend);
    EXPECT_GT(data.getTaskData().getCurDailyScore(), 0);
    wait(kDay);
    EXPECT_EQ(openFavours(), 5);
}

TEST_F(ServerSocial, ALetterBringsItsRewardOnce) {
    start("novice");
    // A copy, since player() returns a reference to the live record, whose letters change with the
    // claims below.
    const std::vector<Letter> letters = player().mail.letters;
    const int zeus = data.getZeus();
    // The second letter has nothing to claim. at() also makes sure that the preparation has two
    // letters before they are indexed.
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kClaimLetter, {{"id", letters.at(1).id}}));
    ASSERT_TRUE(accepts(Requests::kClaimLetter, {{"id", letters[0].id}}));
    const int richer = data.getZeus();
    EXPECT_GT(richer, zeus);
    // A claimed letter is still known to the server, so the error differs from that of a letter
    // without a reward.
    EXPECT_TRUE(refuses(Error::LetterClaimed, Requests::kClaimLetter, {{"id", letters[0].id}}));
    EXPECT_EQ(data.getZeus(), richer);
    ASSERT_TRUE(accepts(Requests::kDeleteLetter, {{"id", letters[1].id}}));
    // A fresh login shows neither letter: the first was claimed and the second deleted.
    logIn();
    EXPECT_TRUE(data.getMailData().getSysMailDatas().empty());
}

TEST_F(ServerSocial, APasswordChangesOnlyForWhoKnowsIt) {
    start("veteran");
    const std::string old(32, 'a');
    const std::string next(32, 'b');
    EXPECT_TRUE(
        refuses(Error::WrongPassword, Requests::kChangePassword, {{"oldpass", ""}, {"newpass", next}}));
    // Binding sets the password against which the later changes are measured.
    ASSERT_TRUE(accepts(Requests::kBindAccount, {{"email", "wren@example.org"}, {"pass", old}}));
    EXPECT_TRUE(
        refuses(Error::WrongPassword, Requests::kChangePassword, {{"oldpass", next}, {"newpass", next}}));
    EXPECT_TRUE(refuses(Error::BadRequest, Requests::kChangePassword, {{"oldpass", old}, {"newpass", ""}}));
    ASSERT_TRUE(accepts(Requests::kChangePassword, {{"oldpass", old}, {"newpass", next}}));
    // The server keeps the new password just as it was sent.
    EXPECT_EQ(player().account.passwordHex, next);
}

TEST_F(ServerSocial, AFounderAdmitsPromotesAndExpels) {
    start("veteran");
    // Being a member of the neighbours' union does not entitle the player to expel anybody from
    // it.
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kExpelMember,
                        {{"aid", kNeighboursUnionId}, {"pear_uid", kMemberUid}}));
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kFoundUnion, {{"name", "Thistle"}, {"logo", 2}}));
    ASSERT_TRUE(acts(Requests::kLeaveUnion));
    // The name belongs to the neighbours' union. Only now is the name what stands in the way, as
    // the player had to leave his union first.
    EXPECT_TRUE(refuses(Error::BadName, Requests::kFoundUnion, {{"name", "Fernwatch"}, {"logo", 2}}));
    // Read after the refusals, so that the difference is the cost of the one founding that
    // succeeds.
    const int zeus = data.getZeus();
    ASSERT_TRUE(acts(Requests::kFoundUnion, {{"name", "Thistle"}, {"logo", 2}}));
    EXPECT_EQ(zeus - data.getZeus(), ParamsConfig::alia_create_cost);
    EXPECT_EQ(alliance.getBasicData().getAdmin(), data.getUid());
    // A new union starts with two applications, from the loner and the weak rival, who are
    // answered below.
    EXPECT_EQ(alliance.getReqsData().getItems().size(), 2U);

    ASSERT_TRUE(acts(Requests::kAcceptMember, {{"pear_uid", kLonerUid}}));
    EXPECT_EQ(reply["flag"], 1);
    ASSERT_TRUE(acts(Requests::kRejectMember, {{"pear_uid", kWeakRivalUid}}));
    EXPECT_TRUE(alliance.getReqsData().getItems().empty());
    ASSERT_TRUE(acts(Requests::kAppoint, {{"pear_uid", kLonerUid}, {"flag", 1}}));
    EXPECT_TRUE(alliance.getBasicData().isManager(kLonerUid));
    // Not even the founder can expel himself.
    EXPECT_FALSE(acts(Requests::kExpelMember, {{"pear_uid", data.getUid()}}));
    ASSERT_TRUE(acts(Requests::kExpelMember, {{"pear_uid", kLonerUid}}));
    // Expelling takes the manager's office away along with the membership; only the founder is
    // left.
    EXPECT_FALSE(alliance.getBasicData().isManager(kLonerUid));
    EXPECT_EQ(alliance.getMembersData().getMembers().size(), 1U);
    EXPECT_EQ(alliance.getEventsData().getItem(0)->from->getName(), "Burdock");
}

TEST_F(ServerSocial, JoiningAUnionAgainRenewsNeitherDonationsNorHelp) {
    start("veteran");
    const int reputation = player().base.reputation;
    ASSERT_TRUE(acts(Requests::kDonate, {{"id", ClassType::mater_iron.id}}));
    ASSERT_TRUE(acts(Requests::kHelpMember, {{"pear_uid", kLeaderUid}}));
    // Donation and help together bring 10 plus alia_help_recr. This is the baseline: both count as
    // done for today.
    EXPECT_EQ(player().base.reputation, reputation + 10 + ParamsConfig::alia_help_recr);

    ASSERT_TRUE(acts(Requests::kLeaveUnion));
    ASSERT_TRUE(accepts(Requests::kRecommendUnions));
    // Recommendations stand at the top of the reply and not in "allia_data", so acts() would not
    // load them.
    alliance.loadRecom(reply);
    ASSERT_TRUE(accepts(Requests::kApplyToUnion, {{"aid", alliance.getRecom().at(0)->getID()}}));
    // The application is granted at once. The new union id comes inside "userdata", which the
    // fixture also passes on to `data`.
    EXPECT_EQ(pushed(Pushes::kUnionAccepted)["userdata"]["base"]["aid"], kNeighboursUnionId);
    // The donation made before leaving still counts, so leaving and coming back wins no second
    // one.
    EXPECT_FALSE(acts(Requests::kDonate, {{"id", ClassType::mater_iron.id}}));
    ASSERT_TRUE(acts(Requests::kHelpMember, {{"pear_uid", kLeaderUid}}));
    // Helping again is answered politely, with flag 0, and not refused as the donation is.
    EXPECT_EQ(reply["flag"], 0);

    wait(kDay);
    EXPECT_TRUE(acts(Requests::kDonate, {{"id", ClassType::mater_iron.id}}));
    // The leader's call for recruits comes with the donation's reply, for `pushes` holds nothing
    // older.
    EXPECT_EQ(pushed(Pushes::kUnionRecruitment)["from"], kLeaderUid);
}

TEST_F(ServerSocial, TheUnionsChatOfReplaysAlwaysFitsIntoAReply) {
    start("veteran");
    // A single replay of 700 rows is accepted, whereas one of 3000 is refused below. Eight of the
    // small ones test the sum: the server has to drop old lines to keep its replies within bounds.
    const Json::Value replay = jsonObject({{"sd", 7}, {"input", Rows(700, {10, 1000, 1, 1})}});
    for (int i = 0; i < 8; ++i)
        ASSERT_TRUE(acts(Requests::kTellUnion, {{"t", 2}, {"content", replay}}));
    // A reference into `alliance`, so it would also show lines that later requests bring.
    const auto& lines = alliance.getMessagesData().getItems();
    ASSERT_EQ(lines.size(), 18U);  // the client keeps what the server has dropped
    EXPECT_EQ(lines[16]->content, replay);
    EXPECT_EQ(lines[17]->uid, kLeaderUid);
    EXPECT_FALSE(acts(Requests::kTellUnion,
                      {{"t", 2}, {"content", jsonObject({{"input", Rows(3000, {10, 1000, 1, 1})}})}}));
}

using ServerRewards = ServerTest;

TEST_F(ServerRewards, OfALoginComeOnceADayAndAreNeverRefused) {
    start("veteran");
    wait(kDay);
    sync();
    // A reference into the client's data: the flag read in the loop is the one that the claim has
    // just updated.
    const UserAccount& account = data.getUserAccount();
    ASSERT_TRUE(account.getLoginReward());
    ASSERT_EQ(account.getLogRew().at(0), ClassType::coin.id);
    // Fills the purse to its limit. The news of it reaches `data` within change(), so the sum
    // expected below starts from the full purse and goes beyond the limit.
    change([](Player& each) { each.finance.coin = coinLimit(each); });
    const int expected = data.getCoin() + account.getLogRew().at(1);
    // The second claim is accepted like the first but pays nothing, so `expected` is the same in
    // both rounds.
    for (int claim = 0; claim < 2; ++claim) {
        ASSERT_TRUE(accepts(Requests::kClaimLoginReward));
        EXPECT_FALSE(account.getLoginReward());
        EXPECT_EQ(data.getCoin(), expected) << "nobody can make room while the dialog is open";
    }
}

TEST_F(ServerRewards, OfChestsAndAchievementsMustBeEarned) {
    start("novice");
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kOpenDailyChest, {{"idx", 0}}));
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kClaimAchievement, {{"t", 0}}));
    change([](Player& each) {
        // Daily tasks open at this level, and a novice is below it. Without the raise the deeds
        // would not count towards the chest.
        each.base.level = ParamsConfig::daily_task_open_lv;
        for (const Deed deed : {Deed::WinFight, Deed::WinOnMap, Deed::Help, Deed::Forge})
            report(each, deed, 10);
    });
    // The states seen here are 1 for a chest that can be opened and 2 for one that has been.
    ASSERT_EQ(data.getTaskData().getTreasureBoxState(0), 1);
    ASSERT_TRUE(accepts(Requests::kOpenDailyChest, {{"idx", 0}}));
    EXPECT_EQ(data.getTaskData().getTreasureBoxState(0), 2);
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kOpenDailyChest, {{"idx", 0}}));
    ASSERT_TRUE(accepts(Requests::kClaimAchievement, {{"t", 0}}));
    // One claim uses up what the reported deeds had earned.
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kClaimAchievement, {{"t", 0}}));
}

TEST_F(ServerRewards, OfPacksAndCodesHaveTheirLimits) {
    start("novice");
    ASSERT_TRUE(accepts(Requests::kBuyPack, {{"id", "smith"}}));
    EXPECT_EQ(data.getPropCount(ClassType::eng_stone.id), 15);
    EXPECT_TRUE(refuses(Error::NoMoreToday, Requests::kBuyPack, {{"id", "smith"}}));
    // Another pack, so the daily limit does not apply; the player lacks the zeus for it.
    EXPECT_TRUE(refuses(Error::NoZeus, Requests::kBuyPack, {{"id", "march"}}));

    EXPECT_TRUE(refuses(Error::BadCode, Requests::kRedeemCode, {{"code", "guess"}}));
    ASSERT_TRUE(accepts(Requests::kRedeemCode, {{"code", "WELCOME"}}));
    // A code works once for a player, and a used one gets the same error as an unknown one.
    EXPECT_TRUE(refuses(Error::BadCode, Requests::kRedeemCode, {{"code", "WELCOME"}}));
    // The code's present arrives as a gift in the finance data and is opened like any other item.
    EXPECT_TRUE(accepts(Requests::kUseItem, {{"id", data.getFinanceData().getAllGifts()->at(0)->getID()}}));
}

}  // namespace
