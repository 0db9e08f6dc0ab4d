/*
 * Checks the chat history kept per friend, the file it is saved in and the list of friends with
 * unread messages. Messages enter through say, data.reset drops what is in memory, and
 * SaveChatData::readChatData brings a player's file back.
 */
#include "Classes/data/ChatData.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/SaveChatData.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

class ChatDataSetTest : public PlayerTest {
protected:
    // The text goes into the JSON unescaped, so it must hold no quotes or backslashes.
    void say(int uid, const std::string& text, bool fromSelf) {
        data.chatMessage(
            json(HString::format(R"({"pear_uid": %d, "content": "%s", "time": 5, "fromSelf": %s})", uid, text,
                                 fromSelf ? "true" : "false")),
            true, !fromSelf);
    }
    ChatDataSet& chat() { return data.getChatDataSet(); }
    SaveChatData& saved = SaveChatData::SharedChatData();
};

TEST_F(ChatDataSetTest, RemembersTheLastMessagesWithEveryFriend) {
    // There is no file for player 7 yet; the messages that follow create what is read back below.
    EXPECT_FALSE(saved.readChatData(7));
    for (int i = 1; i <= 51; ++i)
        say(8, std::to_string(i), false);
    say(3, "hello", true);
    data.reset();
    EXPECT_TRUE(chat().getMessages().empty());

    EXPECT_FALSE(saved.readChatData(9));
    EXPECT_TRUE(chat().getMessages().empty());
    EXPECT_TRUE(saved.readChatData(7));
    const ChatDataSet::Messages& talk = chat().getMessages().at(8);
    // Fifty messages are kept per friend, so the 51st pushes out "1".
    ASSERT_EQ(talk.size(), 50U);
    EXPECT_EQ(talk.front()->getContent(), "2");
    EXPECT_EQ(talk.back()->getContent(), "51");
    EXPECT_FALSE(talk.back()->getFromSelf());
    EXPECT_TRUE(chat().getMessages().at(3).front()->getFromSelf());
    // Messages restored from the file do not count as unread.
    EXPECT_TRUE(chat().getLeaveMsgFriendList().empty());
}

TEST_F(ChatDataSetTest, KeepsWhatArrivesBeforeThePlayersFileIsRead) {
    saved.readChatData(7);
    for (int i = 1; i <= 50; ++i)
        say(8, std::to_string(i), false);
    data.reset();
    say(8, "while you were away", false);
    // The new message joins the fifty from the file and pushes out "1". A second read must neither
    // double the talk nor the unread entry.
    for (int i = 0; i < 2; ++i) {
        EXPECT_TRUE(saved.readChatData(7));
        const ChatDataSet::Messages& talk = chat().getMessages().at(8);
        ASSERT_EQ(talk.size(), 50U);
        EXPECT_EQ(talk.front()->getContent(), "2");
        EXPECT_EQ(talk.back()->getContent(), "while you were away");
        EXPECT_EQ(chat().getLeaveMsgFriendList().size(), 1U);
    }
}

TEST_F(ChatDataSetTest, CountsWhatThePlayerHasNotRead) {
    const EventCounter news(MyProtocal::kNewLeaveWord);
    say(8, "hi", true);
    say(9, "hi", false);
    say(8, "ho", false);
    say(9, "ho", false);
    const auto& waiting = chat().getLeaveMsgFriendList();
    ASSERT_EQ(waiting.size(), 2U);
    // Friend 9 wrote first and yet stands second, so the list is not in order of first arrival.
    // The player's own "hi" to 8 is not counted.
    EXPECT_EQ(waiting[0].uid, 8);
    EXPECT_EQ(waiting[0].count, 1);
    EXPECT_EQ(waiting[1].count, 2);
    EXPECT_EQ(news.count, 3);
    chat().removeFromLeaveMsgFriendList(8);
    ASSERT_EQ(waiting.size(), 1U);
    EXPECT_EQ(waiting[0].uid, 9);
}

TEST_F(ChatDataSetTest, KnowsWhoWroteTheMessagesOfTheFirstVersions) {
    FileUtil::creatDirectory("data/7/");
    // These entries lack fromSelf: a time of 0 marks the player's own message, any other one the
    // friend's. The string among them is skipped.
    FileUtil::writeStringToFile(FileUtil::getWritablePath() + "data/7/chatdata.json",
                                R"([{"pear_uid": 8, "time": 0}, {"pear_uid": 8, "time": 5}, "junk"])");
    EXPECT_TRUE(saved.readChatData(7));
    const ChatDataSet::Messages& talk = chat().getMessages().at(8);
    EXPECT_TRUE(talk[0]->getFromSelf());
    EXPECT_FALSE(talk[1]->getFromSelf());
    // Has the file written anew, to show that old messages are still judged by their time after
    // being saved again.
    say(8, "new", true);
    data.reset();
    EXPECT_TRUE(saved.readChatData(7));
    EXPECT_FALSE(chat().getMessages().at(8)[1]->getNewFormat());
    EXPECT_FALSE(chat().getMessages().at(8)[1]->getFromSelf());
}

}  // namespace
