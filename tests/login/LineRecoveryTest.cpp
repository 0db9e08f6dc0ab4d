/*
 * Checks that the game and the local server agree again after replies were lost or refused.
 * Typically a test plays up to some action, sets faults, lets the player act and dismiss the
 * message that follows, then mends the server and looks at both sides: player() is the server's
 * state, DataManager the client's. Faults have to be set just before the action they are meant
 * for, since earlier steps need their replies.
 */
#include "Classes/data/DataManager.h"
#include "Classes/data/PvpChallengeData.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/SceneManager.h"
#include "net/GameNet.h"
#include "net/Requests.h"
#include "server/LocalServer.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

namespace {

/// The line goes: what the client sends may arrive, but nothing comes back.
class LineRecoveryTest : public ScreenTest {
protected:
    static constexpr int kAll = 0;
    static constexpr int kCard = 10021;

    void loseLine() { drop(kAll); }
    // Asks the server's copy of the player. The call to at throws if the bag has no entry for the
    // card, so the player needs to own some.
    int cards() { return player().bag.items.at(kCard); }
    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }
};

TEST_F(LineRecoveryTest, TakesNothingTwiceFromAPlayerWhoTriesAgainBeforeHeSeesWhatTheServerHasDone) {
    start();
    play("tap hud_bag; tap tab_sprop; tap ui_item_10021");
    const int before = cards();
    loseLine();
    play("tap str_use; wait 7; tap ok; tap str_use; wait 7; tap ok");
    mendServer();
    // The third tap on str_use in all, yet only one card may be gone: from 10 cards, 9 must be
    // left on both sides.
    play("tap str_use; wait 10; tap ok; picture after");
    EXPECT_EQ(cards(), before - 1);
    EXPECT_EQ(DataManager::SharedManager().getPropCount(kCard), before - 1);

    play("tap ui_item_10021; tap str_use");
    EXPECT_EQ(cards(), before - 2);
}

TEST_F(LineRecoveryTest, TellsAlsoWhatNoSyncBringsHoweverLongTheLineWasAway) {
    // Every length starts a new game, so the count is back at 3. Once the server is mended the
    // player only waits; the 2 has to appear without another tap.
    for (const int seconds : {1, 5, 10, 17}) {
        SCOPED_TRACE(seconds);
        start();
        play("tap shop; tap ui_gift_icon; tap x30; shows 3 left");
        loseLine();
        play("tap buyBtn; tap ok; wait 7; tap ok; wait " + std::to_string(seconds));
        mendServer();
        play("wait 10; shows 2 left");
    }
}

TEST_F(LineRecoveryTest, LeavesAPlayerWhereHeIsWhoWaitsAndLeadsOneToTheTitleWhoTriesFiveTimes) {
    start();
    loseLine();
    for (int minute = 0; minute < 4; ++minute)
        play("wait 60");
    EXPECT_FALSE(MyMessageBox::isShown());
    EXPECT_EQ(scene(), SceneManager::kCamp);

    // The scene is checked at the head of each round, so four failed tries must still leave the
    // player in the camp; the title comes only after the fifth.
    for (int tries = 0; tries < 5; ++tries) {
        EXPECT_EQ(scene(), SceneManager::kCamp);
        play("tap hud_arena; wait 7; tap ok");  // which needs two replies
    }
    play("wait 7");
    EXPECT_EQ(scene(), SceneManager::kLogin);
}

TEST_F(LineRecoveryTest, LetsAFightCountWhoseEndNeverArrived) {
    start();
    play("tap hud_arena; tap str_challenge_player#1; wait 1; deploy; tap enter");
    const int medals = player().base.medals;
    // The end of the fight is answered with an error, and the second fault, which names no
    // command, drops replies. The medals therefore stay as they were, with +0 on the screen, until
    // the server is mended.
    server().setFaults(
        {{.kind = Fault::Kind::Error, .command = Requests::kEndRivalFight}, {.kind = Fault::Kind::Drop}});
    play("fight; wait 8; tap ok; wait 2; shows +0");
    EXPECT_EQ(player().base.medals, medals);
    mendServer();
    play("wait 10");
    EXPECT_GT(player().base.medals, medals);
    EXPECT_EQ(DataManager::SharedManager().getMetal(), player().base.medals);
    play("tap close; wait 3; picture rivals");
}

TEST_F(LineRecoveryTest, TellsOfAFightBeforeTheNextOneBegins) {
    start();
    play("map 3; wait 1; tap 480,100; visit creep; tap str_tofight; wait 4; deploy; tap enter");
    const int before = player().finance.coin;
    server().setFaults({{.kind = Fault::Kind::Error}, {.kind = Fault::Kind::Drop}});
    play("fight; wait 8; tap ok; wait 2");
    mendServer();
    // The second fight is entered but not fought, so the coins gained come from the first.
    play("tap close; wait 1; visit creep; wait 1; tap enter");
    EXPECT_GT(player().finance.coin, before);
}

TEST_F(LineRecoveryTest, ShowsNoLineAsSaidThatWasHeldBack) {
    start();
    play("tap camp_chat; tap friend_btn; tap list_btn; tap choose_btn; tap Rowan; tap myTab; tap Rowan");
    loseLine();
    play("tap input_field; type Well met; key return; wait 7; tap ok");
    play("tap input_field; type Never sent; key return; wait 7; tap ok");
    mendServer();
    play("wait 10; shows Well met; lacks Never sent");
    // A single request shows that the second text was not sent and the first was not sent again.
    EXPECT_EQ(sent(Requests::kTellFriends).size(), 1U);
}

TEST_F(LineRecoveryTest, LeavesTheClockAloneWhenAReplyHasWaitedForThePlayersReturn) {
    start();
    // The sync is requested just before the player leaves, so its reply is read only on his
    // return. A clock set from the time in it would lag by the whole absence.
    DataManager::SharedManager().requestSync();
    play("away 7200");
    EXPECT_EQ(GameNet::instance().serverTime(), server().getWorld().getMilliseconds() / 1000);
}

TEST_F(LineRecoveryTest, LetsThePlayerGoOnInPeaceWhileOneOfTheServersServicesHangs) {
    for (const int service :
         {Requests::kListPacks, Requests::kFetchUnion, Requests::kFetchUserData, Requests::kLogIn}) {
        SCOPED_TRACE(service);
        start();
        drop(Requests::kBuyRoom);
        drop(service);
        play("tap population_bg; tap ok; wait 7; tap ok");
        mendServer();
        // mendServer lifted the fault for this service too, so it is set again: from here on
        // purchases are answered while the service still hangs.
        drop(service);
        // Ninety seconds in steps of three, so that a message opening in between is noticed. The
        // limit of five requests for user data below forces pauses between the tries.
        for (int i = 0; i < 30; ++i) {
            play("wait 3");
            EXPECT_FALSE(MyMessageBox::isShown());
        }
        EXPECT_LE(sent(Requests::kFetchUserData).size(), 5U) << "a server that is only overloaded stays so";
        EXPECT_EQ(DataManager::SharedManager().getZeus(), player().finance.zeus);
        const int before = player().finance.zeus;
        play("tap population_bg; tap ok; wait 1; lacks ui_button_confirm");
        EXPECT_LT(player().finance.zeus, before);
    }
}

TEST_F(LineRecoveryTest, LetsThePlayerGoOnWhileTheServerRefusesLogins) {
    start();
    refuse(Requests::kLogIn);
    drop(Requests::kBuyRoom);
    play("tap population_bg; tap ok; wait 7; tap ok");
    mendServer();
    refuse(Requests::kLogIn);
    // Read after the lost purchase, so the fall checked below belongs to the new one.
    const int before = player().finance.zeus;
    play("tap population_bg; tap ok; wait 1; lacks ui_button_confirm");
    EXPECT_LT(player().finance.zeus, before);
}

TEST_F(LineRecoveryTest, LetsALessonGoOnWithoutALogin) {
    for (const Fault::Kind kind : {Fault::Kind::Error, Fault::Kind::Drop}) {
        const Fault noLogins{.kind = kind, .amount = -300, .command = Requests::kLogIn};
        start({.player = "140"});
        server().setFaults({noLogins, {.kind = Fault::Kind::Drop, .command = Requests::kPutOn}});
        while (sent(Requests::kPutOn).empty())
            play("follow");
        play("wait 7");
        // This list has no entry for kPutOn any more, while logins go on failing; the lesson must
        // reach 160 without one.
        server().setFaults({noLogins});
        play("follow 160");
    }
}

TEST_F(LineRecoveryTest, LetsALessonGoOnHoweverLongThePlayerRestsAfterALostReply) {
    for (const auto& [checkpoint, command, next] :
         {std::tuple{"140", Requests::kPutOn, "160"}, {"120", Requests::kClaimTask, "130"}}) {
        start({.player = checkpoint});
        drop(command);
        while (sent(command).empty())
            play("follow");
        mendServer();
        // The rest begins after the server is mended, so the lesson has to go on although 200
        // seconds have passed since the lost reply.
        play("wait 200; follow " + std::string(next));
    }
}

TEST_F(LineRecoveryTest, TellsOfANewLevelOnlyWhenTheLessonHasItsAnswer) {
    for (const auto& [checkpoint, next] : {std::pair{"120", "130"}, {"150", "160"}, {"210", "220"}}) {
        SCOPED_TRACE(checkpoint);
        start({.player = checkpoint});
        drop(Requests::kClaimTask);
        while (sent(Requests::kClaimTask).empty())
            play("follow");
        mendServer();
        // Waiting alone must not bring the level message. With the next claim delayed by 3, the
        // message has to be absent right after the step and present three seconds later, which
        // ties it to the reply.
        play("wait 30; lacks okBtn; picture waits");
        delay(Requests::kClaimTask, 3);
        play("follow; lacks okBtn; wait 3; shows okBtn; picture told; follow " + std::string(next));
        while (shows("okBtn"))
            play("follow");
    }
}

}  // namespace
