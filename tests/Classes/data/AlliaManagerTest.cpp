/*
 * Feeds answers of the server to the shared AlliaManager and checks the union's data, the file
 * saved for each union and the messages sent to the screens. setUnion goes through the player's
 * own data, as joining and leaving do in the game, while sync hands an answer straight to the
 * manager. data.reset() followed by setUnion plays a restart: memory is emptied and the file read
 * again. Screens may hold entries by shared pointer, and isCurrent tells them whether an entry
 * still belongs to the data.
 */
#include "Classes/configs/AlliaEventType.h"
#include "Classes/configs/TipMsgData.h"
#include "Classes/configs/TipMsgType.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/JsonSerializable.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "net/Requests.h"
#include "tests/Classes/data/FakeServer.h"
#include "tests/Classes/data/PlayerTest.h"

#include <algorithm>

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class AlliaManagerTest : public PlayerTest {
protected:
    /// The server tells in which union Ann is.
    void setUnion(int id) {
        receive(HString::format(R"({"base": {"uid": 7, "name": "Ann", "aid": %d}})", id));
    }
    void sync(const std::string& answer) { manager.syncData(json(answer)); }

    std::vector<std::string> names() {
        std::vector<std::string> names;
        for (const auto& member : manager.getAlliaData().getMembersData().getMembers())
            names.push_back(member->getName());
        return names;
    }
    // Parsing the file and printing it again makes the comparison independent of its layout; the
    // members come out in alphabetical order. The 7 in the path is Ann's uid.
    std::string savedFile(const char* name) {
        Json::Value document;
        JsonSerializable::fromJsonFile(FileUtil::getWritablePath() + "data/7/" + name, document);
        return JsonUtil::toCompactText(document);
    }

    AlliaManager& manager = AlliaManager::SharedManager();
    FakeServer server;
};

TEST_F(AlliaManagerTest, CompletesWhatTheServerSendsInPieces) {
    setUnion(5);
    sync(R"({"time": "9", "basic": {"id": 5, "name": "Wolves", "admin": 8, "vice": [7]},
             "members": {"l": [{"uid": 7, "name": "old"}, {"uid": 8, "name": "Bob"}, {"uid": 9, "name": "Cid"}]}})");
    const auto bob = manager.getAlliaData().getMembersData().getMemberByUid(8);
    const auto cid = manager.getAlliaData().getMembersData().getMemberByUid(9);
    // In a later list a bare number means a member who is already known. 8 and 7 stay, 4 is
    // unknown and skipped, and 9 is missing, so Cid has left. The order is that of the new list.
    sync(R"({"basic": {"logo": 3}, "members": {"l": [8, 4, {"uid": 6, "name": "Dan"}, 7]}})");

    // Ann's name comes from her own player data. Her row still says "old", as the saved file
    // shows.
    EXPECT_THAT(names(), ElementsAre("Bob", "Dan", "Ann"));
    EXPECT_TRUE(bob->isCurrent());
    EXPECT_FALSE(cid->isCurrent());
    // Cid is out of the union, but whoever still holds him must be able to read him.
    EXPECT_EQ(cid->getName(), "Cid");
    EXPECT_EQ(manager.getAlliaData().getBasicData().getName(), "Wolves");
    // Only the logo came with the second answer, so vice still has 7 in it from the first.
    EXPECT_TRUE(manager.getAlliaData().getBasicData().isManager(7));
    EXPECT_EQ(
        savedFile("alliadata_5.json"),
        R"({"basic":{"admin":8,"id":5,"logo":3,"name":"Wolves","vice":[7]},)"
        R"("members":{"l":[{"name":"Bob","uid":8},{"name":"Dan","uid":6},{"name":"old","uid":7}]},"time":"9"})");

    // The next start of the game goes on from there.
    data.reset();
    EXPECT_THAT(names(), IsEmpty());
    setUnion(5);
    EXPECT_THAT(names(), ElementsAre("Bob", "Dan", "Ann"));
    EXPECT_EQ(GameNet::instance().getAlliaSyncTime(), 9);
}

TEST_F(AlliaManagerTest, KeepsTheLatestEventsAndMessages) {
    setUnion(5);
    Json::Value answer = json(R"({"members": {"l": [{"uid": 8, "name": "Bob"}]}})");
    for (int id = 1; id <= 101; ++id) {
        const std::string entry =
            HString::format(R"({"id": %d, "t": "join", "from": 8, "content": "%d"})", id, id);
        // One entry more than is kept of each kind: 31 events for a limit of 30, and 101 messages
        // for a limit of 100. Id 1 has to go from both.
        if (id <= 31) answer["events"]["l"].append(json(entry));
        answer["msg"]["l"].append(json(entry));
    }
    manager.syncData(answer);
    // Event 32 has an unknown type, 33 comes from somebody who is no member, and 34 names nobody,
    // so all three are dropped. Event 30 is known already and replaces its old entry; its sender
    // comes as an object and need not be a member.
    sync(R"({"events": {"l": [{"id": 32, "t": "dance", "from": 8}, {"id": 33, "t": "join", "from": 99},
                              {"id": 34, "t": "join"}, {"id": 30, "t": "exit", "from": {"name": "Eve"}}]},
             "msg": {"l": [{"id": 50, "content": "changed"}]}})");

    AlliaData& alliance = manager.getAlliaData();
    // The second round checks the same things after a restart, now read from the file.
    for (int start = 0; start < 2; ++start) {
        EXPECT_EQ(alliance.getEventsData().getItems().size(), 30U);
        // Index 0 is the entry that came last. The changed event 30 moves there, ahead of 31, and
        // 2 ends up at index 29.
        EXPECT_EQ(alliance.getEventsData().getItem(0)->type, &AlliaEventType::exit);
        EXPECT_EQ(alliance.getEventsData().getItem(0)->from->getName(), "Eve");
        EXPECT_EQ(alliance.getEventsData().getItem(1)->id, 31);
        EXPECT_EQ(alliance.getEventsData().getItem(29)->id, 2);
        EXPECT_EQ(alliance.getEventsData().getItem(30), nullptr);
        const AlliaMessagesData& chat = alliance.getMessagesData();
        EXPECT_EQ(chat.getItems().size(), 100U);
        EXPECT_EQ(chat.getItems().front()->id, 2);
        // Messages are stored oldest first, and a changed one keeps its place: the list starts at
        // id 2, so index 48 is id 50.
        EXPECT_EQ(chat.getItems()[48]->content, "changed");
        EXPECT_EQ(chat.getMaxMessageID(), 101);
        data.reset();
        setUnion(5);
    }
}

TEST_F(AlliaManagerTest, TellsThePlayerWhoHelpedHim) {
    setUnion(5);
    const EventCounter tips(MyProtocal::kTipMsg);
    std::string events;
    for (int id = 1; id <= 5; ++id) {
        // The target may be a bare uid or an object, and odd and even ids try both forms. All five
        // help Ann, while event 6 helps somebody else.
        events += HString::format(
            R"({"id": %d, "t": "help", "from": {"uid": 8, "name": "Bob"}, "info": {"target": %s}},)", id,
            id % 2 ? "7" : R"({"uid": 7})");
    }
    events += R"({"id": 6, "t": "help", "from": {"uid": 8}, "info": {"target": 9}})";
    sync(R"({"events": {"l": [)" + events + "]}}");
    // One message announces the whole answer, and of the five tips four are kept.
    EXPECT_EQ(tips.count, 1);
    ASSERT_EQ(data.getTipMsgData().messages.size(), 4U);
    EXPECT_EQ(data.getTipMsgData().messages[0].type, &TipMsgType::vt_union_boost_rec);
    EXPECT_EQ(data.getTipMsgData().messages[0].from, "Bob");

    // The same events again, first from the server and then from the file after a restart. Neither
    // may bring up the tips a second time.
    sync(R"({"events": {"l": [)" + events + "]}}");
    data.reset();
    setUnion(5);
    EXPECT_EQ(manager.getAlliaData().getEventsData().getItems().size(), 6U);
    EXPECT_EQ(tips.count, 1) << "what is known is no news";
}

TEST_F(AlliaManagerTest, AsksForNewsOnlyInAUnion) {
    EXPECT_THAT(server.runFrames(200), IsEmpty());
    // The answer has to be ready before setUnion, because joining sends a request at once.
    server.answers[Requests::kFetchUnion] = json(R"({"basic": {"name": "Wolves"}})");
    setUnion(5);
    EXPECT_THAT(server.runFrames(0), ElementsAre(Requests::kFetchUnion));
    EXPECT_EQ(manager.getAlliaData().getBasicData().getName(), "Wolves");
    // 180 frames pass quietly, and the next one asks again.
    EXPECT_THAT(server.runFrames(180), IsEmpty());
    // Without an answer the request fails, and what was known before must stay.
    server.answers.clear();
    EXPECT_THAT(server.runFrames(1), ElementsAre(Requests::kFetchUnion));
    EXPECT_EQ(manager.getAlliaData().getBasicData().getName(), "Wolves") << "the request failed";

    const EventCounter kicked(MyProtocal::Msg_AlliaKicked);
    setUnion(0);
    // Hearing twice that there is no union must not tell the player twice.
    setUnion(0);
    EXPECT_EQ(kicked.count, 1);
    EXPECT_EQ(manager.getAlliaData().getBasicData().getName(), "");
    EXPECT_THAT(server.runFrames(200), IsEmpty());
}

TEST_F(AlliaManagerTest, MixesNothingOfTheLastUnionIntoTheNext) {
    const EventCounter kicked(MyProtocal::Msg_AlliaKicked);
    setUnion(5);
    sync(R"({"time": "9", "basic": {"name": "Wolves"}, "dona": {"v": [{"id": 11000, "count": 2, "v": 3}]}})");
    const auto donation = manager.getAlliaData().getDonatData().getItems().at(0);
    // Delivers the request that joining caused, so that the one below is the only one left open.
    server.runFrames(0);

    // No frame runs between this request and the change to union 6, so its answer can only come
    // when the player is already elsewhere.
    manager.requestSync();
    server.answers[Requests::kFetchUnion] = json(R"({"basic": {"logo": 1}})");
    setUnion(6);
    // Changing straight from one union to another counts as leaving the first. The donation is no
    // longer current but can still be read.
    EXPECT_EQ(kicked.count, 1);
    EXPECT_FALSE(donation->isCurrent());
    EXPECT_EQ(donation->count, 2);
    server.runFrames(0);
    // Neither the name nor the time nor the donations of union 5 may show up in this file.
    EXPECT_EQ(savedFile("alliadata_6.json"), R"({"basic":{"logo":1}})");

    // Union 5 has a file of its own, from which its name and sync time come back.
    setUnion(5);
    EXPECT_EQ(manager.getAlliaData().getBasicData().getName(), "Wolves");
    EXPECT_EQ(GameNet::instance().getAlliaSyncTime(), 9);
}

TEST_F(AlliaManagerTest, ForgetsWhatCameAboutAUnionAfterLeavingIt) {
    setUnion(5);
    setUnion(0);
    // The answer arrives while the player is in no union, so it must not turn up in the next one.
    sync(
        R"({"dona": {"v": [{"id": 11000, "count": 2, "v": 3}]}, "members": {"l": [{"uid": 8, "name": "Bob"}]}})");
    setUnion(6);
    EXPECT_THAT(names(), IsEmpty());
    EXPECT_THAT(manager.getAlliaData().getDonatData().getItems(), IsEmpty());
}

TEST_F(AlliaManagerTest, ShowsWhoNeedsHelpInTime) {
    setUnion(5);
    const EventCounter updated(MyProtocal::kUnionHelpUpdated);
    AlliaHelpsData& helps = manager.getAlliaData().getHelpsData();
    // The test counts on a clock that stands between these two end times: the entry from 9 is
    // over, the one from 8 is not.
    sync(R"({"helps": {"recr": [{"tend": 1700000010, "from": 8}, {"tend": 1699999999, "from": 9}]}})");
    const auto late = helps.getItem(0);
    EXPECT_EQ(late->from, 9);
    EXPECT_EQ(helps.clearExpire(), 1);
    EXPECT_FALSE(late->isCurrent());
    EXPECT_EQ(helps.getItem(0)->from, 8);
    manager.onPushRecr(json(R"({"tend": 1700000020, "from": 6})"));
    // The pushed entry takes the place of the list, so the one from 8 is gone too.
    ASSERT_EQ(helps.getItems().size(), 1U);
    EXPECT_EQ(helps.getItem(0)->from, 6);
    EXPECT_EQ(updated.count, 2);
}

TEST_F(AlliaManagerTest, ListsWhoWantsToJoinAndUnionsToJoin) {
    setUnion(5);
    sync(R"({"reqs": {"l": [{"time": 1, "from": {"uid": 8}}, {"time": 2, "from": {"uid": 9}}]}})");
    AlliaReqsData& requests = manager.getAlliaData().getReqsData();
    // The list is read from its end, so index 0 is the request that stands last in the answer.
    const auto accepted = requests.getItem(0);
    EXPECT_EQ(accepted->from->getUid(), 9);
    requests.removeByUid(9);
    EXPECT_FALSE(accepted->isCurrent());
    EXPECT_EQ(requests.getItem(0)->from->getUid(), 8);
    EXPECT_EQ(requests.getItem(1), nullptr);

    AlliaData& alliance = manager.getAlliaData();
    alliance.loadRecom(json(R"({"recom": [{"id": 3, "name": "Bears", "mem_n": 12}]})"));
    const auto bears = alliance.getRecom().at(0);
    // An answer without recom says nothing about it and leaves the list alone; only an empty list
    // clears it.
    alliance.loadRecom(json("{}"));
    EXPECT_TRUE(bears->isCurrent());
    alliance.loadRecom(json(R"({"recom": []})"));
    EXPECT_FALSE(bears->isCurrent());
    EXPECT_EQ(bears->getMemberCount(), 12);
}

}  // namespace
