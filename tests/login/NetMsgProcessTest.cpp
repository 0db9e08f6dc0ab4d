/*
 * Runs the filter that sees a reply before the game code that asked for it. The first half hands
 * it NetResponse objects built by hand and looks at what it leaves: the handled flag, the message
 * box, the events and the data held by DataManager. The second half lets real requests go to the
 * server, so that lost replies and pushes reach the same filter through GameNet. EventCounter
 * listens for the events on which the screens depend. The tests share the singletons of the
 * client, so the screen has to be started before the data is looked at.
 */
#include "Classes/data/AlliaManager.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "login/NetMsgProcess.h"
#include "net/GameNet.h"
#include "net/NetResponse.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "server/rules/Mail.h"
#include "server/rules/Neighbours.h"
#include "tests/ScreenTest.h"

namespace {

class NetMsgProcessTest : public ScreenTest {
protected:
    /// Whether the caller would be called.
    static bool passes(int command, int result, const std::string& body = "{}") {
        // The reply goes straight into the filter, without a connection, so nothing but the filter
        // can have set handled. A reply with that flag is kept from its caller.
        NetResponse reply;
        reply.command = command;
        reply.result = result;
        reply.json = JsonUtil::GetJsonFromString(body);
        NetMsgProcess::def_netrsp_filter(&reply);
        return !reply.handled;
    }
};

// It counts from its construction on, so it has to exist before the message that should raise the
// event.
class EventCounter : public engine::Object {
public:
    explicit EventCounter(const char* event) { EventUtil::addListener(this, &EventCounter::hear, event); }
    void hear(engine::Object*) { ++heard; }
    int heard = 0;
};

TEST_F(NetMsgProcessTest, ShowsTheErrorsThatNoCallerDealsWithAndTakesTheDataOfAll) {
    start();
    // One and the same ServerFault ends in three ways: kForge's caller gets it, kTakeApart's
    // caller is spared it and a box appears, and for kHeartBeat there is neither box nor caller.
    const struct {
        int command, result;
        bool reachesCaller, isShown;
    } cases[] = {
        {Requests::kTakeApart, 0, true, false},
        {Requests::kForge, Error::ServerFault, true, false},
        {Requests::kTakeApart, Error::ServerFault, false, true},
        {Requests::kForge, Error::BossIsDead, false, false},
        {Requests::kTakeApart, Error::LoggedOut, false, false},
        {Requests::kHeartBeat, Error::ServerFault, false, false},
    };
    // Each case brings another number of coins, so a match proves that this very body was taken
    // over, even when the result is an error or the caller is never called.
    int coins = 0;
    for (const auto& [command, result, reachesCaller, isShown] : cases) {
        SCOPED_TRACE(testing::Message() << command << " " << result);
        const std::string body = R"({"userdata": {"finance": {"coin": )" + std::to_string(++coins) + "}}}";
        EXPECT_EQ(passes(command, result, body), reachesCaller);
        EXPECT_EQ(DataManager::SharedManager().getCoin(), coins);
        EXPECT_EQ(MyMessageBox::isShown(), isShown);
        // The box has to be closed here, or it would still be shown in the next case and spoil its
        // check.
        if (isShown) play("wait 0.5; tap ui_button_confirm");
    }
}

TEST_F(NetMsgProcessTest, HandsPushesToTheDataAndSkipsWhatIsBroken) {
    start();
    DataManager& data = DataManager::SharedManager();
    EventCounter chat(MyProtocal::kChatUpdata);
    // The 3 between the messages is no object and is passed over. Two good messages in one push
    // still make a single event.
    passes(Pushes::kChat, 0, R"([{"uid": 7, "msg": "a"}, 3, {"uid": 7, "msg": "b"}])");
    EXPECT_EQ(chat.heard, 1);
    EXPECT_TRUE(data.getChatDataSet().hasNewMessage());

    EventCounter tips(MyProtocal::kTipMsg);
    passes(Pushes::kTips, 0,
           R"([{"t": "friend_acc", "from": []}, {"t": "unknown"}, 5, {"t": "vt_cheer", "info": 1}])");
    // Four entries come in and two events go out: the unknown kind and the bare 5 raise none, and
    // they don't stop the entry that follows them.
    EXPECT_EQ(tips.heard, 2);

    for (const auto& [push, event] : {std::pair{Pushes::kFriendState, MyProtocal::Msg_FriendOnline},
                                      {Pushes::kUnionAccepted, MyProtocal::Msg_AlliaAccepted},
                                      {Pushes::kUnionRecruitment, MyProtocal::Msg_AlliaSync}}) {
        // A fresh counter for every push starts at zero, so the 3 below stands for the three
        // bodies of this push alone.
        EventCounter news(event);
        for (const char* body : {R"({"uid": 7, "state": 1})", "[3]", "null"})
            passes(push, 0, body);
        // Bodies of the wrong shape, an array and a null, raise the event as well, so listeners
        // must not take it as proof of new data.
        EXPECT_EQ(news.heard, 3) << push;
    }
    // A number from the range of pushes that nobody knows is marked as handled too.
    EXPECT_FALSE(passes(60099, 0));
}

TEST_F(NetMsgProcessTest, TellsWhatALostReplyHasBoughtAlsoBetweenTwoLessons) {
    for (const char* name : {"veteran", "260"}) {
        start({.player = name});
        const int before = player().finance.zeus;
        // The server carries out the purchase and only its answer is lost, which is why the
        // player's own record below has less zeus.
        drop(Requests::kBuyRoom);
        // Eight seconds are longer than a request may stay open, so the time-out has been dealt
        // with before the second tap.
        play("tap population_bg; tap ok; wait 8; tap ok; wait 1");
        EXPECT_LT(player().finance.zeus, before) << name;
        // The client never saw the reply, so it can agree with the server only if it has asked for
        // the data again.
        EXPECT_EQ(DataManager::SharedManager().getZeus(), player().finance.zeus) << name;
    }
}

/// What the server sends unasked, on its whole way: the socket, the cipher, the game's filter, the data.
class PushesTest : public ScreenTest {
protected:
    // No caller is given and nobody waits, so what the tests see afterwards has come through the
    // filter.
    void ask(int command, std::initializer_list<JsonMember> body) {
        GameNet::instance().request(command, jsonObject(body), {}, false);
        settle();
    }
};

TEST_F(PushesTest, TellOfFriendsAndTheUnion) {
    start();
    DataManager& data = DataManager::SharedManager();
    AlliaData& alliance = AlliaManager::SharedManager().getAlliaData();

    EventCounter tips(MyProtocal::kTipMsg);
    // The friendship is ended first, so that the request after it is a real one. The three calls
    // together raise two tips.
    ask(Requests::kEndFriendship, {{"pear_uid", kMemberUid}});
    ask(Requests::kAskForFriendship, {{"pear_uid", kMemberUid}});
    ask(Requests::kCheerOn, {{"pear_uid", kMemberUid}});
    EXPECT_EQ(tips.heard, 2);
    play("shows Tansy");

    // The loner's request is laid into the mail on the server, as there must be one to accept.
    changePlayer([](Player& each) { sendFriendMail(each, "req", kLonerUid); });
    EventCounter online(MyProtocal::Msg_FriendOnline);
    ask(Requests::kAcceptFriendship, {{"pear_uid", kLonerUid}});
    EXPECT_EQ(online.heard, 1);
    EXPECT_TRUE(data.getFriendsData().isFriend(kLonerUid));

    ask(Requests::kTellFriends,
        {{"pear_uid", std::vector{kLeaderUid, kLonerUid}}, {"t", 1}, {"content", "Hello"}});
    EXPECT_TRUE(data.getChatDataSet().hasNewMessage());
    EXPECT_EQ(data.getChatDataSet().getLeaveMsgFriendList().size(), 2U);

    EventCounter accepted(MyProtocal::Msg_AlliaAccepted);
    // The player has to be out of the union, with the id at 0, before an application can be
    // accepted and counted.
    ask(Requests::kLeaveUnion, {{"aid", kNeighboursUnionId}});
    EXPECT_EQ(alliance.getID(), 0);
    ask(Requests::kApplyToUnion, {{"aid", kNeighboursUnionId}});
    EXPECT_EQ(accepted.heard, 1);
    EXPECT_EQ(alliance.getMembersData().getMembers().size(), 3U);

    ask(Requests::kHelpMember, {{"aid", kNeighboursUnionId}, {"pear_uid", kLeaderUid}});
    EXPECT_TRUE(alliance.getHelpsData().getItems().empty());
    // A day goes by, 86400 seconds, before the member's call for help arrives. Until then the list
    // is empty.
    play("wait 86400");
    // This one must end the test when it fails, because the next line reads the first item.
    ASSERT_EQ(alliance.getHelpsData().getItems().size(), 1U);
    EXPECT_EQ(alliance.getHelpsData().getItem(0)->from, kLeaderUid);
}

}  // namespace
