/*
 * Plays the tutorial through scripted touches and compares the checkpoint that the server has
 * stored after each lesson. One journey serves four tests, each with its own mishap: refused
 * requests, lost replies, restarts or pauses. Between the lessons it plays freely, since later
 * ones need won fights, finished maps or a higher level. A last test starts in the middle of the
 * tutorial, with players who come back after a long absence.
 */
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/utils/SceneManager.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"
#include "server/LocalServer.h"
#include "server/Player.h"
#include "server/rules/Purse.h"
#include "tests/ScreenTest.h"

#include <map>

namespace {

constexpr int kExp = 105;

/// By checkpoint, a request that a touch of the lesson sets off; mostly the last one.
const std::map<int, int> kRequests = {
    {90, Requests::kRecruit},
    {100, Requests::kSpeedUpRecruiting},
    {120, Requests::kShowTaskEnemy},
    {130, Requests::kClaimTask},
    {140, Requests::kForge},
    {150, Requests::kPutOn},
    {160, Requests::kClaimTask},
    {170, Requests::kStudyInCamp},
    {180, Requests::kSpeedUpCampStudy},
    {190, Requests::kRecruit},
    {200, Requests::kSpeedUpRecruiting},
    {210, Requests::kShowTaskEnemy},
    {220, Requests::kClaimTask},
    {230, Requests::kBuyEquipment},
    {240, Requests::kPutOn},
    {250, Requests::kEnterMap},
    {260, Requests::kClaimTask},
    {290, Requests::kUpgradeUnit},
    {300, Requests::kSpeedUpUpgrade},
    {310, Requests::kInfuse},
    {320, Requests::kStrengthen},
    {330, Requests::kListRivals},
    {350, Requests::kSetTotem},
};

// The guide layer may be absent or merely hidden, and neither counts as guidance.
bool isGuided() {
    const TaskGuideLayer* guide = TaskGuideManager::SharedManager().getGuideLayer();
    return guide && guide->isVisible();
}

/// The whole tutorial, from the title screen on. In a lesson the player knows no screen and only follows the
/// pointer; as that touch goes to the real button, a pointer beside its target ends the journey.
class NewPlayerTest : public ScreenTest {
protected:
    /// What happens to the player in every lesson.
    enum Mishap { kRefused, kReplyLost, kKilled, kCalledAway };

    // The mishap is stored first because choosing the hero already depends on it. The order of the
    // rest is that of the tutorial: the free play between two groups of lessons brings the player
    // to where the next group begins.
    void playTutorial(const std::string& hero, Mishap mishap) {
        m_mishap = mishap;
        chooseHero(hero);
        learn({80, 90, 100, 110, 120, 130, 140, 150, 160, 170, 180, 190, 200, 210, 220});
        winOwnTask();
        learn({230, 240, 250});
        exploreFirstMap();
        learn({260});
        exploreSecondMap();
        learn({290, 300});
        exploreThirdMap();
        learn({310, 320, 330});
        leaveArena();
        learn({340, 350});
        reachLevel(9);
        learn({360});
        leaveUnionHall();
        reachLevel(12);
        learn({370});
        play("follow 10000; lacks str_tutorial_36_3_lady");
        EXPECT_EQ(player().base.checkpoint, TutorialCheckPoint::end.id);
        EXPECT_FALSE(Tutorial::isShown());
    }

private:
    // Brings the mishap into the way to each checkpoint. Failing requests are provoked before the
    // checkpoint is reached and pauses are repeated until it is, while a restart comes only after
    // the server has it.
    void learn(std::initializer_list<int> checkpoints) {
        for (const int checkpoint : checkpoints) {
            SCOPED_TRACE("on the way to checkpoint " + std::to_string(checkpoint));
            const bool fails = m_mishap == kRefused || m_mishap == kReplyLost;
            if (fails && kRequests.contains(checkpoint)) failOnce(kRequests.at(checkpoint));
            while (m_mishap == kCalledAway && player().base.checkpoint < checkpoint)
                followAfterPause();
            play("follow " + std::to_string(checkpoint));
            EXPECT_EQ(player().base.checkpoint, checkpoint);
            if (m_mishap == kKilled) startAgain();
        }
    }
    void failOnce(int command) {
        // Requests of earlier lessons are counted too, as recruiting occurs at 90 and again at
        // 190, so only a growing number shows that the new one has gone out.
        const std::size_t before = sent(command).size();
        m_mishap == kRefused ? refuse(command) : drop(command);
        while (sent(command).size() == before)
            play("follow");
        // Mended as soon as the request has failed, so that its repetition in the same lesson gets
        // through.
        mendServer();
        // A refusal is an answer, but after a lost reply only the passing of time can tell the
        // game that something went wrong.
        if (m_mishap == kReplyLost) play("wait 30");
        if (shows("str_notify")) play("tap ok");
    }
    /// He has looked at another app, and comes back richer. His line is slow.
    void followAfterPause() {
        server().addFault({.kind = Fault::Kind::Delay, .amount = 700});
        server().getWorld().changePlayer(player().uid(), [](Player& player) { ++player.finance.coin; });
        play("away 5; wait 1; follow");
        // Ends the delay in each round, as the next one adds its own.
        mendServer();
    }
    void startAgain() {
        restart();
        play("tap play");
    }
    /// What is left of a lesson after its checkpoint.
    void finishLesson() {
        while (Tutorial::isShown())
            play("follow; wait 1");
    }

    void chooseHero(const std::string& hero) {
        play("tap play; tap " + hero + "; tap start_btn; tap nameText; type Ysolde; key return; tap sure");
        play("tap str_tutorial_skip");
        // Only the player who is killed goes on to 50, ahead of the first checkpoint in the
        // lessons, and after the restart he has to skip once more.
        if (m_mishap != kKilled) return;
        play("follow 50");
        startAgain();
        play("tap str_tutorial_skip");
    }

    void winOwnTask() {
        finishLesson();
        // The lesson may have left the task list open, and then it need not be opened again.
        if (!shows("startTaskBtn")) play("tap hud_tasks");
        play("tap startTaskBtn; deploy; fight; shows war_result_title_win; tap close; wait 2");
        play("tap hud_tasks; tap startTaskBtn");
        closeLevelUp(4);
        if (shows("startTaskBtn")) play("tap closeBtn");
    }
    void closeLevelUp(int level) {
        EXPECT_EQ(player().base.level, level);
        play("wait 1; tap okBtn");
    }

    // --- Maps ---

    /// The lessons leave room in the camp, and the enemies of the second map expect it to be used.
    void recruit() {
        play("tap barrack");
        for (int soldier = 0; soldier < 5; ++soldier)
            play("tap warrior_cost#1");
        play("tap str_confirm; tap str_speedup; tap closeBtn");
    }
    void enterMap(int map) {
        finishLesson();
        // A lesson may already have led onto the map, where the way through the main screen does
        // not exist.
        if (SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kMap) return;
        if (shows("closeBtn")) play("tap closeBtn");
        play("tap hud_map; tap flag_of_map_" + std::to_string(map) + "; tap str_enter");
    }
    /// Without a spell or a thought for the formation, so a fight may be lost now and then.
    void beat(const std::string& creep) {
        // Stops at the first victory. Three defeats are noted as a failure, but the journey goes
        // on, so that later trouble shows as well.
        if (attack(creep) || attack(creep) || attack(creep)) return;
        ADD_FAILURE() << creep << " is too strong for a beginner of level " << player().base.level;
    }
    bool attack(const std::string& creep) {
        play("visit " + creep + "; tap str_tofight; wait 4; shows enter");
        // A fight may belong to a lesson. Its pointer has to be followed until the guide is gone,
        // before the troops are deployed freely.
        while (isGuided())
            play("follow");
        play("deploy; fight");
        if (shows("str_war_spoils")) play("tap box1; wait 1; tap 10,10; tap 10,10");
        // Read before the result is closed below, because nothing shows the outcome afterwards.
        const bool isWon = !shows("war_result_title_lose");
        if (shows("ui_replenish_btn")) play("tap ui_replenish_btn; tap ok; tap ui_speedup_btn");
        play("tap close; wait 1");
        return isWon;
    }
    void claimMapTask(int level) {
        play("tap ui_maptask_complete; tap str_get_reward");
        // This message comes only with some rewards, and it has to be confirmed before the
        // level-up can be closed.
        if (shows("do not fit")) play("tap ok");
        closeLevelUp(level);
    }

    void exploreFirstMap() {
        enterMap(0);
        for (const char* creep : {"creep#1", "creep#2", "creep#3"})
            beat(creep);
    }
    void exploreSecondMap() {
        finishLesson();
        // Recruiting needs the barrack, so it comes before the map is entered.
        recruit();
        enterMap(1);
        beat("creep#1");
        play("visit pickup_collection_apple#1");
        beat("creep#2");
        play("visit pickup_collection_apple#2; visit organ");
        beat("creep#3");
        play("visit pickup_collection_apple");
        claimMapTask(6);
    }
    void exploreThirdMap() {
        enterMap(2);
        beat("creep#1");
        play("visit pickup_key");
        beat("creep#2");
        play("visit door");
        beat("creep#3");
        claimMapTask(7);
    }

    // --- The late lessons ---

    void leaveArena() {
        // A killed player has restarted after the last lesson and is out of the arena already.
        if (m_mishap != kKilled) play("tap quit; tap ok");
    }
    void leaveUnionHall() {
        // Here too, the restart has taken the player out of the hall, and what is checked below is
        // no longer on show.
        if (m_mishap == kKilled) return;
        play("shows str_union_advantage1; shows str_tutorial_34_1_lady; wait 2; picture union_hall");
        finishLesson();
        play("tap join; shows Fernwatch; tap closeBtn");
    }
    /// The server stands in for the play between the late lessons.
    void reachLevel(int level) {
        finishLesson();
        changePlayer([level](Player& player) {
            // Gives just the experience that is missing, so the player arrives at the start of the
            // level whatever the fights have earned.
            give(player, {{kExp, expOfLevel(level) - player.base.exp}});
        });
        // The change was made on the server alone, and the restart makes the game load it.
        startAgain();
    }

    Mishap m_mishap = kRefused;
};

// A suite for each, so that they can run side by side.
class NewSoulbladeTest : public NewPlayerTest {};
class NewOrcthunderTest : public NewPlayerTest {};
class NewMagisterTest : public NewPlayerTest {};
class NewCommuterTest : public NewPlayerTest {};

TEST_F(NewSoulbladeTest, RepeatsEveryStepThatIsRefused) {
    // The journeys also differ in the size of the screen, so the pointer has to find its targets
    // in more than one layout.
    start({.player = "", .width = 1136});
    playTutorial("Soulblade", kRefused);
}

TEST_F(NewOrcthunderTest, GoesOnFromEveryCheckpointAfterBeingKilled) {
    start({.player = ""});
    playTutorial("Orcthunder", kKilled);
}

TEST_F(NewMagisterTest, RepeatsEveryStepWhoseReplyIsLost) {
    start({.player = "", .width = 1024, .height = 768});
    playTutorial("Magister", kReplyLost);
}

TEST_F(NewCommuterTest, FindsThePointerOnItsTargetAfterEveryPause) {
    start({.player = ""});
    playTutorial("Soulblade", kCalledAway);
}

TEST_F(NewPlayerTest, NeedNotSpeedUpWhatHasEndedWhileHeWasAway) {
    // Each pair starts one lesson before a request to speed up: 90 comes before 100, 170 before
    // 180 and 290 before 300. The goal lies at or beyond that lesson, so it has to be passed
    // without the request.
    for (const auto& [from, to] : {std::pair{90, 110}, {170, 190}, {290, 300}}) {
        start({.player = std::to_string(from)});
        // Lets the work that was started run out before the game is opened again, so there is
        // nothing left to speed up.
        play("wait 3600");
        restart();
        play("follow " + std::to_string(to));
        for (const int speedUp :
             {Requests::kSpeedUpRecruiting, Requests::kSpeedUpCampStudy, Requests::kSpeedUpUpgrade})
            EXPECT_TRUE(sent(speedUp).empty()) << from;
    }
}

}  // namespace
