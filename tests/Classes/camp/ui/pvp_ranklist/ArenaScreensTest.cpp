/*
 * Drives the arena, the ranking and the world boss with scripted taps against a test server whose
 * replies can be refused or lost. A test starts the game, shapes the server's player with
 * changePlayer, plays a script and then looks at the requests sent or at the current scene.
 * Trouble set up with refuse or drop is ended by mendServer before the same request is expected to
 * succeed. The fixture adds a check for the fight scene and a raid that leaves the player both an
 * enemy and a shield.
 */
#include "Classes/camp/ui/pvp_ranklist/RankHeroInfo.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/CrusadeData.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/SceneManager.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "server/rules/Neighbours.h"
#include "server/rules/Raids.h"
#include "tests/ScreenTest.h"

namespace {

class ArenaScreensTest : public ScreenTest {
protected:
    static bool isFighting() {
        return SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kFight;
    }
    // The shield goes down before raidCamp and up again for an hour after it, so the player has a
    // fresh raid to avenge and a shield to lose by doing so.
    void raid() {
        changePlayer([](Player& player) {
            player.base.shieldEnd = 0;
            raidCamp(player);
            player.base.shieldEnd = player.now + 3600;
        });
    }
};

TEST_F(ArenaScreensTest, ARefusedChallengeTellsWhyAndARefreshBringsTheOpponentsBack) {
    start();
    changePlayer([](Player& player) {
        player.base.shieldEnd = 0;
        // With one free refresh left, the first tap on refresh_icon goes through at once, while
        // the second has to be confirmed and paid for.
        player.hero.arenaRefreshes.free = 1;
    });
    play("tap hud_arena; picture arena");
    // A refusal without a named error comes up as a box with str_ERR_300 that must be tapped away.
    // The shielded and online errors further down mark the opponent instead, and the script has no
    // box to close.
    refuse(Requests::kShowRival);
    play("tap str_challenge_player#1; shows str_ERR_300; tap ok");
    mendServer();
    refuse(Requests::kShowRival, Error::RivalShielded);
    play("tap str_challenge_player#1; shows ui_pvp_shield_small");
    mendServer();
    refuse(Requests::kShowRival, Error::RivalOnline);
    play("tap str_challenge_player; shows ui_pvp_online; lacks str_challenge_player; picture refused");
    mendServer();

    const int zeus = player().finance.zeus;
    // Assigns the list instead of adding to it, so one rival counts as beaten before either
    // refresh, whatever the refresh before it did. The counter must then read 0 again.
    const auto beatOne = [this] {
        changePlayer([](Player& player) { player.hidden.today.rivalsBeaten = {kWeakRivalUid}; });
    };
    beatOne();
    play("tap refresh_icon; lacks ui_pvp_online; shows :0/");
    beatOne();
    play("tap refresh_icon; tap ok");
    EXPECT_EQ(player().finance.zeus, zeus - ParamsConfig::pvp_f_cost);

    // The rules hide refresh_icon. Going to the ranking and back must close them too, or the
    // challenge button could not be tapped.
    play("tap restraint_helpbtn; shows str_pvp_challenge_rule1; lacks refresh_icon; picture rules");
    play(
        "tap ui_pvp_rank_btn; tap ui_pvp_challenge_btn; lacks str_pvp_challenge_rule1; tap "
        "str_challenge_player#1");
    EXPECT_TRUE(isFighting());
}

TEST_F(ArenaScreensTest, ANewDayForgetsWhomThePlayerHasBeaten) {
    start();
    changePlayer([](Player& player) { player.hidden.today.rivalsBeaten = {kWeakRivalUid}; });
    // The arena stays open while 86400 seconds, one whole day, go by, so the mark must vanish
    // without the screen being reopened.
    play("tap hud_arena; shows ui_pvp_win; wait 86400; lacks ui_pvp_win");
}

TEST_F(ArenaScreensTest, ARevengeAsksBeforeItCostsTheShield) {
    start({.language = "cn"});
    play("tap hud_arena");
    raid();
    play("picture arena_cn; tap revenge#1; shows str_pvp_tips; tap cancel");
    EXPECT_TRUE(sent(Requests::kShowRobber).empty());
    refuse(Requests::kShowRobber);
    // The first ok accepts the loss of the shield, the second closes the refusal.
    play("tap revenge#1; tap ok; tap ok");
    mendServer();
    play("tap revenge#1; tap ok");
    // Refused requests are recorded too: one was refused and one succeeded, while the cancelled
    // question sent none.
    EXPECT_EQ(sent(Requests::kShowRobber).size(), 2U);
    EXPECT_TRUE(isFighting());
}

TEST_F(ArenaScreensTest, TheRankingShowsHeroesAndFetchesItsAwardsOnce) {
    // Both passes expect the same totals at the end, which works because start() begins with an
    // empty record of requests. The language in the picture names keeps the two sets apart.
    for (const Start& how : {Start{.width = 1024, .height = 768}, Start{.language = "cn"}}) {
        start(how);
        play("tap hud_arena; tap ui_pvp_rank_btn; shows rank_top1; shows top-4; picture rank_" +
             how.language);
        play("tap rank_top1; picture hero_" + how.language +
             "; tap el_weapon; shows str_qt_general; tap closeBtn");

        refuse(Requests::kListRankAwards);
        play("wait 5; tap corner; tap ok");
        mendServer();
        play("tap corner; lacks extended_content_board; picture awards_" + how.language);
        play("tap rank_top2; tap returnBtn; tap corner; shows str_pvp_rankings_reward");
        // One request was refused and one answered; opening the awards again uses the answer
        // already there. The tap on rank_top2 while they are open asks for no second hero.
        EXPECT_EQ(sent(Requests::kListRankAwards).size(), 2U);
        EXPECT_EQ(sent(Requests::kDescribeHero).size(), 1U);
    }
}

TEST_F(ArenaScreensTest, AHeroOfWhomTheServerTellsNonsenseHasEmptySlots) {
    start();
    // eq_id has two entries but eq_qual has one, so the lists cannot be read in step to the end.
    RankHeroInfo::show(
        JsonUtil::GetJsonFromString(R"({"name": "Odd", "herot": 9, "eq_id": [1, 28007], "eq_qual": [7]})"));
    settle();
    play("shows Odd; tap skill1; tap el_cloth; drag el_weapon to el_shoe");
    EXPECT_EQ(ToastBox::getCurrent(), nullptr);
    // This tap shows that a toast can appear here at all; without it, the null above would prove
    // little.
    play("tap el_weapon");
    EXPECT_NE(ToastBox::getCurrent(), nullptr);
}

TEST_F(ArenaScreensTest, TheTutorialLeadsToTheFirstOpponent) {
    start({.player = "320"});
    play("follow 330; wait 3");
    EXPECT_EQ(sent(Requests::kShowRival).size(), 1U);
    EXPECT_TRUE(isFighting());
}

TEST_F(ArenaScreensTest, TheBossIsFoughtWhileAttemptsAreLeft) {
    start();
    // All attempts are used up, so the button tells that 0 are left and no request may go out.
    changePlayer([](Player& player) { player.hidden.today.bossFights = ParamsConfig::bosschall_count; });
    play("tap world_boss; picture boss; tap crusade_btn; shows 0 more today; wait 5");
    EXPECT_TRUE(sent(Requests::kShowBoss).empty());
    play("tap awards_btn; picture boss_awards; tap returnBtn; tap awards_btn; tap returnBtn");
    EXPECT_EQ(sent(Requests::kListBossAwards).size(), 1U);
    play("tap rank_top1; shows hero_signature; tap closeBtn; tap closeBtn");

    changePlayer([](Player& player) { player.hidden.today.bossFights = 0; });
    refuse(Requests::kShowBoss);
    play("tap world_boss; tap crusade_btn; tap ok");
    mendServer();
    play("tap crusade_btn");
    EXPECT_TRUE(isFighting());
}

TEST_F(ArenaScreensTest, TheBossesCountdownEndsInTheFight) {
    start({.language = "cn"});
    Json::Value event =
        JsonUtil::GetJsonFromString(R"({"state": 1, "bossid": 290, "name": "Dragon", "max_num": 3})");
    // Eight seconds leave the dialog time to open before 00:00:05 is looked for. Waiting another 8
    // then surely passes the start.
    event["tstart"] = Json::Int64{GameNet::instance().serverTime() + 8};
    event["tend"] = Json::Int64{GameNet::instance().serverTime() + 3600};
    CrusadeManager::SharedManager().getCrusadeData()->fromJson(event);
    openMonsterCrusade();
    settle();
    play("shows str_the_last_time_the_boss_list; shows 00:00:05; lacks crusade_btn; picture waiting_cn");
    play("wait 8; shows str_crusade_ranking; shows crusade_btn; lacks waiting_time");
}

TEST_F(ArenaScreensTest, AChallengeThatIsLostOrMeetsAFriendLeavesTheOthersOpen) {
    start();
    changePlayer([](Player& player) { player.base.shieldEnd = 0; });
    // The second tap comes while the first still waits for its reply, so it must not send another
    // request.
    drop(Requests::kShowRival);
    play(
        "tap hud_arena; tap str_challenge_player#1; tap str_challenge_player#1; wait 6; shows str_notify; "
        "tap ok");
    EXPECT_EQ(sent(Requests::kShowRival).size(), 1U);
    mendServer();
    // Other friend marks may already be on the screen, so the test counts one more instead of
    // exactly one.
    const int friends = count("ui_im_friend_acc");
    refuse(Requests::kShowRival, Error::RivalIsFriend);
    play("tap str_challenge_player#1");
    EXPECT_EQ(count("ui_im_friend_acc"), friends + 1);
    mendServer();
    play("tap str_challenge_player#1");
    EXPECT_TRUE(isFighting());
}

}  // namespace
