/*
 * Plays the chat through the real screens against the local server: talks with friends, the
 * union's talk, the preview in the camp and shared replays. The tests write with say(), let others
 * write with receive(), and then compare what is on the screen with the requests that the server
 * got and the data that the client keeps. Refused, lost and late answers are set up before the
 * line is said, and they last until mendServer(). Several tests restart the game or change the
 * player on the server to see what the chat keeps and what it drops.
 */
#include "Classes/data/AlliaManager.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/SceneManager.h"
#include "driver/Driver.h"
#include "engine/base/Clock.h"
#include "net/Requests.h"
#include "server/LocalServer.h"
#include "server/Player.h"
#include "server/rules/Neighbours.h"
#include "tests/ScreenTest.h"

namespace {

class ChatTest : public ScreenTest {
protected:
    void say(const std::string& text) { play("tap input_field; type " + text + "; key return"); }

    /// A friend writes.
    void receive(int uid, int type, const Json::Value& content) {
        // Indexing with 0 makes this a JSON array, so the push carries a list with one message.
        // Its time is the server's present time for the player, and pear_uid names the sender.
        Json::Value messages;
        messages[0] = jsonObject({{"t", type}, {"time", player().now}, {"pear_uid", uid}});
        messages[0]["content"] = content;
        server().push(static_cast<unsigned>(player().base.uid), Pushes::kChat, messages);
        // The push has to arrive and be drawn before the test looks at the screen.
        settle();
    }

    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }
    static const ChatDataSet& talks() { return DataManager::SharedManager().getChatDataSet(); }
};

TEST_F(ChatTest, AFriendIsChosenAnswersAndIsRememberedAfterARestart) {
    start();
    play(
        "picture icon; tap camp_chat; lacks camp_chat; tap list_btn; tap str_choose_friends; picture picker");
    play("tap Rowan; tap Tansy; tap myTab; lacks myTab; tap str_choose_friends; tap Rowan; tap myTab");
    EXPECT_EQ(count("chat_frienditem_bg"), 3);
    play("picture panel; tap Rowan; lacks str_choose_friends");

    // A shielded line is not sent and stays in the input field, where the player can correct it.
    say("you idiot");
    play("shows str_word_shield; shows you idiot; tap input_field");
    // Five backspaces take away "idiot" and leave "you ", so typing "there" makes "you there".
    for (int i = 0; i < 5; ++i)
        play("key backspace");
    refuse(Requests::kTellFriends);
    play("type there; key return; tap ok; lacks you there");
    mendServer();
    say("100%s {vs} ready");
    play("shows 100%s {vs} ready; picture talk");
    // The two requests are the refused "you there" and the line after it; the shielded text never
    // reached the server. Index 1 is therefore the accepted line.
    ASSERT_EQ(sent(Requests::kTellFriends).size(), 2U);
    EXPECT_EQ(sent(Requests::kTellFriends)[1]["pear_uid"], JsonUtil::GetJsonFromString("[2]"));
    EXPECT_EQ(talks().getMessages().at(kLeaderUid).size(), 2U) << "the line and its answer";
    EXPECT_TRUE(talks().getLeaveMsgFriendList().empty());
    // Here only the answer is lost, so the line has to stay in the talk after the notice about the
    // connection.
    drop(Requests::kTellFriends);
    say("Lost reply");
    play("wait 6; tap ok; shows Lost reply");
    mendServer();

    // The answer comes after the camp has been left. The line must be stored all the same, which
    // the restart shows.
    delay(Requests::kTellFriends, 3);
    say("Farewell");
    SceneManager::sharedManager().runScene(SceneManager::kWorldMap, SceneManager::kReplace);
    play("wait 4");
    restart();
    play("tap camp_chat; tap list_btn; tap str_choose_friends; tap Rowan; tap myTab; tap Rowan");
    play("shows 100%s {vs} ready; shows Farewell; tap 900,330; shows camp_chat; lacks Farewell");
}

TEST_F(ChatTest, UnreadLinesArePreviewedAndMarkedUntilTheyAreOpened) {
    start({.language = "cn", .width = 1136});
    play("shows 欢迎加入");
    receive(kLeaderUid, 1,
            "今晚一起去打巨龙吧，记得多带一些弓箭手和治疗药水，我们在营地门口集合，不见不散！");
    play("lacks 欢迎加入; shows 今晚; lacks 不见不散; picture preview; tap camp_chat; tap list_btn");
    receive(kMemberUid, 1, "在吗？");
    // Y grows upwards, so Tansy, who wrote last, stands above Rowan.
    EXPECT_GT(rectOf("Tansy").minY(), rectOf("Rowan").minY());
    EXPECT_EQ(count("friend_new_msg_flag"), 2);
    play("picture marks; tap Rowan; shows 不见不散");
    say("好的，马上来");
    play("picture talk; tap list_btn");
    // Opening Rowan's talk took away his mark; the one left is Tansy's, and her line is still
    // previewed when the chat is closed.
    EXPECT_EQ(count("friend_new_msg_flag"), 1);
    play("tap 100,250; lacks str_choose_friends; tap ally_btn; picture union; tap close_btn; shows 在吗");
    // With Tansy's talk opened and the union's seen before, nothing is unread, so the preview
    // goes. A tap where it was must not open the chat, but a tap on a new preview does.
    play("tap camp_chat; tap list_btn; tap Tansy; tap close_btn; lacks 在吗; lacks 欢迎加入");

    play("lacks chat_icon_msgframe; picture all_read; tap 200,40; lacks list_btn");
    receive(kMemberUid, 1, "还在吗？");
    play("tap 还在吗; shows list_btn");
}

TEST_F(ChatTest, AnUnreadLineStaysThroughEverySyncAndGoesWithItsUnion) {
    start();
    // The long wait lets the client sync repeatedly; a sync brings the same union lines again and
    // must not make them read.
    play("shows Welcome aboard!; wait 200; shows Welcome aboard!");
    // Leaving the union takes both the player's union id and the server's alliance record.
    changePlayer([](Player& player) {
        player.base.unionId = 0;
        player.hidden.alliance.reset();
    });
    play("lacks Welcome aboard!; lacks chat_icon_msgframe");
}

TEST_F(ChatTest, TheUnionHearsALineEverySixSecondsAndSharesReplays) {
    start({.width = 1024, .height = 768});
    play("tap camp_chat; tap ally_btn; shows Welcome aboard!");
    // A refused line does not start the pause: "Good morning" can be said right after it, and only
    // then is "Too hasty" held back.
    refuse(Requests::kTellUnion);
    say("Anybody?");
    play("tap ok");
    mendServer();
    say("Good morning");
    say("Too hasty");
    play("shows str_speak_frequently; shows Good morning; lacks Too hasty; wait 6");
    play("tap input_field");
    // A line of nothing but spaces is neither sent nor starts a pause, so "In good time" still
    // goes out at once.
    driver().type("   ");
    play("key return");
    say("In good time");
    play("shows In good time; picture union");
    // The three are "Anybody?", "Good morning" and "In good time".
    ASSERT_EQ(sent(Requests::kTellUnion).size(), 3U);
    EXPECT_EQ(sent(Requests::kTellUnion)[2]["aid"], kNeighboursUnionId);

    // A drag that begins on a replay's icon scrolls the list. Only the tap that follows may open
    // the replay, hence the look at the scene in between.
    play("drag 400,400 to 400,130; drag chat_video_icon to 200,150");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    play("picture scrolled; tap chat_video_icon");
    EXPECT_EQ(scene(), SceneManager::kReplay);
    play("lacks str_battle_refused; wait 2; picture replay; tap ui_closebtn; tap ok; shows camp_chat");
}

TEST_F(ChatTest, ThePauseEndsWithTheSixthSecondAfterTheAnswer) {
    start();
    play("tap camp_chat; tap ally_btn");
    const engine::Clock& clock = engine::Clock::get();
    // At the beginning of a second, so that the answer comes within the same one.
    const auto sayAt = [&](std::int64_t second) {
        play("tap input_field; type Hello");
        // The text is typed beforehand, so that just the return key falls on the wanted second. If
        // that second had already passed, the loop would not wait and the timing would be wrong.
        while (clock.seconds() < second)
            driver().frames();
        play("key return");
    };
    // Three seconds ahead leave time for opening the field and typing.
    const std::int64_t first = clock.seconds() + 3;
    sayAt(first);
    sayAt(first + 5);
    // Five seconds after the first line the pause still holds, so the second attempt sends
    // nothing.
    EXPECT_EQ(sent(Requests::kTellUnion).size(), 1U);

    // Ten seconds after the first line its pause is over and cannot affect this pair. At second +
    // 6 the next line is allowed, which makes 1 + 2 = 3 requests.
    const std::int64_t second = first + 10;
    sayAt(second);
    sayAt(second + 6);
    EXPECT_EQ(sent(Requests::kTellUnion).size(), 3U);
}

TEST_F(ChatTest, ANewSenderNeverPassesForTheFriendWhoseRowHeTakes) {
    start();
    const auto& unionLines = AlliaManager::SharedManager().getAlliaData().getMessagesData().getItems();
    // Rowan's talk gets a replay taken from the union's lines, so that it can be told from the
    // stranger's talk by its icon.
    receive(kLeaderUid, 2, unionLines.front()->content);
    play("tap camp_chat; tap list_btn; shows Rowan");
    // The list is open when the stranger's row comes in and moves the others. Rowan's name must
    // stand on one row only, and tapping it must open his talk.
    receive(777, 1, "From a stranger");
    EXPECT_EQ(count("Rowan"), 1);

    play("picture stranger; tap Rowan; lacks From a stranger; tap chat_video_icon");
    EXPECT_EQ(scene(), SceneManager::kReplay);
}

TEST_F(ChatTest, WhoReadsOlderLinesGoesOnReadingAndAtTheEndSeesTheNewest) {
    start();
    for (int line = 10; line < 30; ++line)
        receive(kServiceUid, 1, "Line " + std::to_string(line));
    play("tap camp_chat; shows Line 29; drag 200,380 to 200,230; wait 2; shows Line 22; picture reading");
    const engine::Rect place = rectOf("Line 22");
    receive(kServiceUid, 1, "Newest");
    // A new line at the bottom must not move the lines for someone who has scrolled up. Back at
    // the end, the list follows new lines again.
    EXPECT_EQ(rectOf("Line 22"), place);
    play("drag 200,150 to 200,400; wait 2; shows Newest");
    receive(kServiceUid, 1, "Still newer");
    play("shows Still newer");
}

TEST_F(ChatTest, WithoutUnionAndFriendsNothingCanBeSaid) {
    start();
    play("tap camp_chat; tap ally_btn; shows Welcome aboard!");
    // The chat is open on the union's talk while union and friends vanish, so the dialog has to
    // change under the player's eyes.
    changePlayer([](Player& player) {
        player.base.unionId = 0;
        player.hidden.alliance.reset();
        player.social.friends.clear();
    });
    play("shows str_to; tap ally_btn; shows str_join_union_to_chat; lacks Welcome aboard!");
    play("tap close_btn; tap camp_chat; tap input_field; tap list_btn; shows str_choose_friends");
    play("lacks chat_frienditem_bg; picture nobody");
}

TEST_F(ChatTest, WhatOthersSendDoesNoHarmNowOrAtTheNextStart) {
    start();
    // An overlong name, format signs and a number are put where a replay has its own data. The
    // same object is sent as a text and as a replay.
    const Json::Value damaged = jsonObject({{"lname", std::string(5000, 'W')}, {"rname", "%s%n"}, {"la", 7}});
    receive(kServiceUid, 1, std::string(60'000, 'W'));
    receive(kServiceUid, 1, "{ui_item_100}#1,2,3#@\n@%s\xFF\xE5");
    receive(kServiceUid, 1, damaged);
    receive(kServiceUid, 2, "no replay");
    // A type that the chat does not know, with a number as content.
    receive(kServiceUid, 9, 9);
    receive(kServiceUid, 2, damaged);
    receive(777, 1, "From a stranger");
    play("tap camp_chat; tap list_btn; picture stranger; tap friend_new_msg_flag; shows From a stranger");
    EXPECT_TRUE(talks().getLeaveMsgFriendList().empty());

    // The stored messages are read anew at the start, so the same content has to be survived a
    // second time.
    restart();
    play("tap camp_chat; shows {ui_item_100}; lacks no replay; picture harmless; tap chat_video_icon");
    play("shows str_battle_refused");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    // The name on the right must end inside the list although the name on the left has 5000
    // letters.
    EXPECT_LT(rectOf("%s%n").maxX(), rectOf("list").maxX());
}

}  // namespace
