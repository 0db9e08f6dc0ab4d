/*
 * Leads the tutorial through its checkpoints with a classroom in place of the game's screens. A
 * step sends an event to ask for its target, a listener answers with a button or a drop area, and
 * the right touch ends the step and moves the progress on. A login is played by setting the
 * checkpoint on the server, resetting the tutorial and then opening a scene, in that order. Most
 * tests look at one lesson or one disturbance this way, while the parameterized one goes from
 * checkpoint 0 to the end, with a node in the scene doing the work of the screens.
 */
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/RectButton.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/MyMessageBoxIcon.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "driver/Driver.h"
#include "engine/input/InputQueue.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/testing/Folders.h"
#include "guidance/TutorialLayer.h"
#include "guidance/TutorialManager.h"
#include "net/Requests.h"
#include "server/Player.h"
#include "tests/guidance/Classroom.h"
#include "tests/ScreenTest.h"

#include <fstream>
#include <gmock/gmock.h>
#include <list>

namespace {

using engine::Point;
using testing::ElementsAre;
using Msg = MyProtocal;

constexpr Point kBeside{30, 300};
constexpr Point kDropPoint{300, 400};
const engine::Rect kDropArea{250, 350, 100, 100};

// Registers its own address in the constructor, so it must not be moved or copied to another place
// afterwards.
class Listener : public engine::Object {
public:
    Listener(const std::string& event, std::function<void()> hear) : m_hear(std::move(hear)) {
        EventUtil::addListener(this, &Listener::onEvent, event);
    }

private:
    void onEvent(engine::Object*) { m_hear(); }
    std::function<void()> m_hear;
};

/// Notes what the requests of a confirmed purchase would carry.
struct Purchase : engine::Object {
    void send(int, void*) {
        Json::Value body;
        Tutorial::addCheckPoint(body);
        // A body to which no checkpoint was added reads as 0 here, so such a purchase is still
        // noted and shows up in the comparison.
        checkPoints.push_back(body["new_tut"].asInt());
    }
    std::vector<int> checkPoints;
};

class TutorialTest : public ScreenTest {
protected:
    /// Logs in at a checkpoint, into an empty scene.
    void loginAt(int checkPoint, SceneManager::SceneType scene = SceneManager::kCamp) {
        // The reset chooses the stage by the checkpoint, so the checkpoint has to be there first.
        // The scene follows last, because a stage begins in it.
        changePlayer([&](Player& player) { player.base.checkpoint = checkPoint; });
        tutorial.resetData();
        enter(scene);
    }
    void enter(SceneManager::SceneType scene) {
        room = Classroom::open(scene);
        settle();
    }
    void on(const std::string& event, std::function<void()> hear) { m_listeners.emplace_back(event, hear); }
    /// Answers these events with the room's button, and notes them.
    void answer(std::initializer_list<const char*> events) {
        for (const char* event : events) {
            // Keeps the pointer and not a copy of the text, so the names must live as long as the
            // listener. The room is looked up when the event comes, so after a change of scene the
            // new room's button is the answer.
            on(event, [this, event] {
                heard.emplace_back(event);
                Tutorial::pointAt(room->button);
            });
        }
    }
    void readOn() {
        while (shown().kind == GuideGesture::kRead)
            play("follow");
    }

    [[nodiscard]] GuideGesture shown() const {
        const TutorialLayer* overlay = tutorial.getCurrTutorialLayer();
        // Without an overlay this gives the default gesture, so callers can read its kind without
        // asking first whether there is a layer.
        return overlay ? overlay->getShownGesture() : GuideGesture();
    }
    [[nodiscard]] Point button() const { return middleOf(worldRectOf(*room->button)); }
    [[nodiscard]] static int reached() {
        // This is the progress as the client's account knows it. The server's is in
        // player().base.checkpoint, and the tests use both.
        return DataManager::SharedManager().getUserAccount().getTutorialFlag();
    }
    [[nodiscard]] static engine::InputQueue& input() { return engine::Director::shared().getInput(); }
    void TearDown() override { room = nullptr; }

    TutorialManager& tutorial = TutorialManager::SharedManager();
    engine::Ref<Classroom> room;
    std::vector<std::string> heard;

private:
    // A list leaves its elements in place when it grows. A vector would move them, although their
    // addresses have been handed out as listeners.
    std::list<Listener> m_listeners;
};

/// The texts of all "TutoMsg_" events by which steps ask screens.
std::vector<std::string> stepEvents() {
    std::ifstream header(engine::sourceFolder() + "/Classes/utils/MyProtocal.h");
    std::vector<std::string> events;
    // Splits the header at its quotation marks, so a constant with the text "TutoMsg_X" yields
    // TutoMsg_X as a piece of its own. The code between two texts begins with other characters and
    // is dropped. If the header cannot be opened, the list is empty and no step gets an answer.
    for (std::string piece; std::getline(header, piece, '"');) {
        if (piece.starts_with("TutoMsg_") && !piece.starts_with("TutoMsg_Net")) events.push_back(piece);
    }
    return events;
}

/// Does for a paused tutorial what the game's screens would: replies, changes the scene, resumes.
class Stagehand : public engine::Node {
public:
    bool init(std::function<void()> work) {
        m_work = std::move(work);
        scheduleUpdate();
        return true;
    }
    void update(float /*seconds*/) override {
        // Steps in only during a pause, so a step that is being shown is left to the player's
        // touch.
        if (TutorialManager::SharedManager().getIsPaused()) m_work();
    }

private:
    std::function<void()> m_work;
};

class WholeTutorialTest : public TutorialTest, public testing::WithParamInterface<const char*> {
protected:
    void answerAllSteps() {
        for (const std::string& event : stepEvents())
            on(event, [this, event] { answerStep(event); });
    }
    void answerStep(const std::string& event) {
        // The final talk gets no target from here, nor does the way back to the camp while the
        // tutorial says that it can be skipped.
        if (event == Msg::TutoMsg_War_FinalTalk) return;
        if (event == Msg::TutoMsg_Map_ReturnCampBtn && tutorial.canSkipReturnCamp()) return;
        // Steps that want a drag are told by the word in their event. They get the fixed drop
        // area, and the others just the button.
        if (event.find("Drag") != std::string::npos)
            return Tutorial::dragTo(room->button, kDropArea, kDropPoint, room);
        Tutorial::pointAt(room->button);
        // Closing the result of the fight also has to bring the checkpoint forward. It is forced
        // into a body and confirmed at once, without waiting for a press.
        if (event != Msg::TutoMsg_War_CloseResult) return;
        Json::Value body;
        Tutorial::forceCheckPoint(body);
        confirm(body);
    }
    /// Through the one request that needs nothing of the player.
    static void confirm(const Json::Value& body) {
        TutorialLayer::sendTutorialProgress(TutorialCheckPoint::Get(body["new_tut"].asInt()));
    }

    void openRoom(SceneManager::SceneType scene) {
        room = Classroom::open(scene);
        // The room is kept from hosting the tutorial by itself; goOn does that when the time has
        // come. Each press puts the checkpoint that is due into m_request, from which goOn takes
        // it.
        room->hosts = false;
        room->whenPressed = [this] { Tutorial::addCheckPoint(m_request); };
        room->addChild(engine::make<Stagehand>([this] { goOn(); }));
    }
    // Does one thing per call, in order of urgency. A request that is waiting is confirmed and
    // answered first, then a stage that belongs elsewhere gets its scene, and only when neither
    // applies is the tutorial hosted and resumed.
    void goOn() {
        const TutorialStage* stage = tutorial.getAvaliableTutoStage();
        if (!m_request.isNull()) {
            // Empties m_request before anything is sent, so that the same request cannot be
            // confirmed twice.
            confirm(std::exchange(m_request, {}));
            Tutorial::replied(true);
        } else if (stage && !tutorial.isStageInCurrScene(stage)) {
            // A stage that is not for the camp is taken to the map. The fight is opened by the
            // test itself, at the start.
            openRoom(stage->isCampTuto() ? SceneManager::kCamp : SceneManager::kMap);
        } else {
            Tutorial::host(room);
            Tutorial::resume();
        }
    }

private:
    Json::Value m_request;
};

// Following fails at a dialogue without lines, and where there is nothing to touch.
TEST_P(WholeTutorialTest, LeadsThroughEveryCheckPointToItsEnd) {
    start({.language = GetParam()});
    changePlayer([](Player& player) { player.base.checkpoint = 0; });
    tutorial.resetData();
    // The listeners come before the room, since an event that nobody hears would leave its step
    // without a target.
    answerAllSteps();
    openRoom(SceneManager::kFight);
    play("follow end");

    std::vector<int> reported;
    for (const Json::Value& body : sent(Requests::kSetCheckpoint)) {
        // Reports of the same checkpoint in a row count as one. A return to an earlier one would
        // still be seen, because the order is compared as well.
        if (reported.empty() || reported.back() != body["v"].asInt()) reported.push_back(body["v"].asInt());
    }
    EXPECT_THAT(reported, ElementsAre(31, 50, 51, 60, 80, 90, 100, 110, 120, 130, 140, 150, 160, 170, 180,
                                      190, 200, 210, 220, 230, 240, 250, 260, 290, 300, 310, 320, 330, 340,
                                      350, 360, 370, 10000));
    const std::size_t reports = sent(Requests::kSetCheckpoint).size();
    // Resuming a finished tutorial must not send anything more.
    tutorial.resume();
    settle();
    EXPECT_EQ(sent(Requests::kSetCheckpoint).size(), reports);
    EXPECT_EQ(player().base.checkpoint, 10000);
}

INSTANTIATE_TEST_SUITE_P(Languages, WholeTutorialTest, testing::Values("en", "cn"));

TEST_F(TutorialTest, GoesOnAfterALoginWithTheStageAfterTheCheckPoint) {
    start();
    using Check = TutorialCheckPoint;
    // A checkpoint in the middle of the first fight, such as 60, leads back to its beginning.
    // Where no stage follows, next is null and the account is set to 10000, the mark of a finished
    // tutorial.
    const struct {
        int reached;
        Check* next;
    } cases[] = {
        {0, &Check::war_begin_talking},
        {60, &Check::war_begin_talking},
        {90, &Check::recruit_boost},
        {240, &Check::enter_map},
        {260, &Check::upgrade_soldier},
        {270, nullptr},
        {95, nullptr},
        {370, nullptr},
        {10000, nullptr},
    };
    for (const auto& row : cases) {
        SCOPED_TRACE(row.reached);
        DataManager::SharedManager().getUserAccount().setTutorialFlag(row.reached);
        tutorial.resetData();
        EXPECT_TRUE(row.next ? Tutorial::isAt({row.next}) : !tutorial.getCurrTutorialStage());
        EXPECT_EQ(reached(), row.next ? row.reached : 10000);
    }
    settle();
    // Four rows have no next stage, but the last of them stands at 10000 already, so three are
    // reported.
    EXPECT_EQ(sent(Requests::kSetCheckpoint).size(), 3U);
}

TEST_F(TutorialTest, OpensTheBarracksAgainOnlyAfterALogin) {
    start();
    answer({Msg::TutoMsg_Camp_Barrack, Msg::TutoMsg_Camp_AddNewSoldiers, Msg::TutoMsg_Camp_Recurit,
            Msg::TutoMsg_Camp_CloseBarrack});
    loginAt(190);
    play("follow 200");  // nobody is in training, so the speed-up passes by itself
    EXPECT_THAT(heard, ElementsAre(Msg::TutoMsg_Camp_Barrack, Msg::TutoMsg_Camp_CloseBarrack));

    loginAt(180);
    while (Tutorial::isShown())
        play("follow");
    // Opening the room anew has started the count of presses again, so these 8 belong to the
    // second login alone.
    EXPECT_EQ(room->presses, 8);
    heard.clear();
    // The step was reached without a login in between, so the barracks are still open and the
    // reply leads straight to closing them. After the login at 190 they had to be opened first.
    Tutorial::replied(true);
    settle();
    EXPECT_THAT(heard, ElementsAre(Msg::TutoMsg_Camp_CloseBarrack));
}

TEST_F(TutorialTest, LetsOnlyTheTouchOnItsTargetThrough) {
    start();
    answer({Msg::TutoMsg_Camp_Recharge});
    loginAt(100);
    driver().tap(kBeside);
    // A drag that begins beside the target and ends on it does not count, as the touch has to
    // begin there.
    driver().drag(kBeside, button());
    EXPECT_EQ(room->presses, 0);
    EXPECT_EQ(reached(), 100);

    room->button->setPosition({200, 500});
    settle();
    // The pointer has to go along when its button is moved.
    EXPECT_EQ(shown().from, button());
    driver().drag(button(), kBeside);  // a finger that slides off has pressed it all the same
    EXPECT_EQ(room->presses, 1);
    EXPECT_EQ(player().base.checkpoint, 110);

    play("shows str_tutorial_11_1_lady");
    // While lines are shown, a tap on the button turns to the next line and is kept from the
    // button.
    driver().tap(button());
    play("shows str_tutorial_11_2_lady");
    EXPECT_EQ(room->presses, 1);
    EXPECT_EQ(room->touches, "");
}

TEST_F(TutorialTest, EndsADragOnlyWhenItsOneFingerIsLiftedInTheDropArea) {
    start();
    on(Msg::TutoMsg_War_DragHero, [&] { Tutorial::dragTo(room->button, kDropArea, kDropPoint, room); });
    loginAt(0, SceneManager::kFight);
    readOn();
    play("picture drag");

    // Lifted outside the drop area, the drag is cancelled for the room, hence "bmc". The tap on
    // the drop point adds nothing, because it did not begin on the button.
    driver().drag(button(), kBeside);
    driver().tap(kDropPoint);
    EXPECT_EQ(room->touches, "bmc");

    input().fingerDown(0, button());
    // The second finger is ignored, even when it is lifted on the drop point. The first has its
    // touch cancelled before it is lifted there, so that does not count either, and the room gets
    // just "bc".
    input().fingerDown(1, button());
    driver().frames();
    input().fingerUp(1, kDropPoint);
    driver().frames();
    engine::Director::shared().getTouchDispatcher().cancelAll();
    input().fingerUp(0, kDropPoint);
    driver().tap(kDropPoint);
    EXPECT_EQ(room->touches, "bmcbc");
    EXPECT_EQ(reached(), 31);

    play("follow");
    EXPECT_EQ(room->touches, "bmcbcbme");
    EXPECT_EQ(reached(), 50);
}

TEST_F(TutorialTest, KeepsItsPointerWhenOnlyTheEdgeOfTheButtonIsTouched) {
    start({.player = "210"});
    const engine::Rect button = rectOf("hud_tasks");
    // Two taps on the very border of the button, at the middle of a side and of its lower edge.
    // They must not use the pointer up, or follow would have nothing left to touch.
    driver().tap({button.minX(), button.midY()});
    driver().tap({button.midX(), button.minY()});
    play("lacks startTaskBtn; follow; shows startTaskBtn");
}

TEST_F(TutorialTest, TakesThePointerAwayBeforeTheScreenHearsOfTheTap) {
    start();
    answer({Msg::TutoMsg_Camp_MapBtn});
    loginAt(240);
    // Starts with another kind than the expected one, so the test fails if the press is never
    // heard.
    GuideGesture::Kind pictured = GuideGesture::kTap;
    room->whenPressed = [&] { pictured = shown().kind; };
    play("follow");
    EXPECT_EQ(pictured, GuideGesture::kNone);
}

TEST_F(TutorialTest, RepeatsARefusedStepWithItsConfirmationUnderTheError) {
    start();
    answer({Msg::TutoMsg_Camp_HallBuilding, Msg::TutoMsg_Camp_HallResearchBtn, Msg::TutoMsg_Camp_CloseHall});
    on(Msg::TutoMsg_Camp_HallResearchConfirm, [] { Tutorial::pointAtConfirmation(); });
    loginAt(160);
    readOn();
    play("follow");
    // Stands for the screen that the first tap has opened. The tutorial waits for it before it
    // asks for the next target.
    Tutorial::resume();
    readOn();
    Purchase purchase;
    room->whenPressed = [&] {
        DialogUtils::confirmToPurchase(1, DialogUtils::kUpgrade, {&purchase, &Purchase::send});
    };
    play("follow");

    play("picture confirmation; follow");
    // The purchase is on its way, so nothing is shown until the reply.
    EXPECT_FALSE(Tutorial::isShown());

    // The error is up before the tutorial learns of the refusal. The confirmation that comes back
    // must lie beneath it and be ready once the error is closed.
    MyMessageBox::showMessage("Sorry", "Refused");
    Tutorial::replied(false);
    play("wait 0.5; shows Refused; picture refused");
    driver().tap(middleOf(worldRectOf(*MyMessageBox::getInstance()->getButtonOk())));
    play("lacks Refused; follow");
    EXPECT_FALSE(MyMessageBoxIcon::isShown());
    // The purchase is sent twice, and both times it has to carry the same checkpoint, since the
    // first was refused.
    EXPECT_THAT(purchase.checkPoints, ElementsAre(170, 170));

    Tutorial::replied(true);
    settle();
    EXPECT_EQ(heard.back(), Msg::TutoMsg_Camp_CloseHall);
    // After the reply the checkpoint has been delivered, so a later request must go out without
    // one.
    Json::Value later;
    Tutorial::addCheckPoint(later);
    EXPECT_TRUE(later.isNull());
}

TEST_F(TutorialTest, WaitsForAScreenWithoutAskingItTwice) {
    start();
    // Answers with a pause instead of a target, as a screen does that is not ready yet. The count
    // at the end shows that it was asked once.
    on(Msg::TutoMsg_Camp_Recharge, [&] {
        heard.emplace_back("asked");
        Tutorial::pause();
    });
    loginAt(100);
    // During the pause touches reach the room as if there were no tutorial.
    driver().tap(kBeside);
    EXPECT_EQ(room->touches, "be");

    auto* gone = engine::make<Classroom>();
    // The target is named while the tutorial is paused, so it stays hidden for now. The first
    // resume is swallowed by skipNextResume, and the second shows the step.
    Tutorial::pointAt(worldRectOf(*room->button), gone);
    Tutorial::skipNextResume();
    Tutorial::resume();
    EXPECT_FALSE(Tutorial::isShown());
    Tutorial::resume();
    Tutorial::resume();  // must not end the step that is shown
    settle();
    EXPECT_EQ(reached(), 100);

    play("follow");
    EXPECT_EQ(room->touches, "bebe");
    EXPECT_EQ(reached(), 110);
    EXPECT_EQ(heard.size(), 1U);
}

TEST_F(TutorialTest, BeginsAStageWhenLevelSceneAndAFreeViewAreThere) {
    start({.player = "220"});
    loginAt(220);
    // The player's level is too low for this lesson, so the login shows nothing.
    EXPECT_FALSE(Tutorial::isShown());
    Tutorial::succeededAndLeaving();  // the fight of a task, between the lessons

    changePlayer([](Player& player) { player.base.level = 4; });
    play("tap ui_button_confirm");  // the new level would cover the next scene's buildings
    enter(SceneManager::kMap);
    // The level is high enough now, but the lesson belongs to the camp and must not begin on the
    // map.
    EXPECT_FALSE(tutorial.getCurrTutorialLayer());

    const std::pair<int, std::string> lessons[] = {{220, "str_tutorial_23_1_lady"},
                                                   {330, "str_tutorial_31_1_lady"}};
    for (const auto& [checkPoint, line] : lessons) {
        changePlayer([reached = checkPoint](Player& player) { player.base.checkpoint = reached; });
        tutorial.resetData();
        room = Classroom::open(SceneManager::kCamp);
        auto* dialog = engine::make<CloseButtonDialog>("ui_commdialog.json");
        // The dialog is in the scene before the first frames run, so the lesson finds its view
        // covered from the start and has to wait until the dialog has left.
        room->addChild(dialog);
        dialog->setVisible(true);
        settle();
        EXPECT_FALSE(Tutorial::isShown());
        dialog->leaveNow();
        play("shows " + line);
    }
}

TEST_F(TutorialTest, TeachesALostFightAgain) {
    start();
    answer({Msg::TutoMsg_Camp_TaskBtn, Msg::TutoMsg_Camp_TaskStartBtn, Msg::TutoMsg_War_DragSoliders,
            Msg::TutoMsg_War_DragHero, Msg::TutoMsg_War_Start, Msg::TutoMsg_War_CloseResult});
    loginAt(110);
    for (const bool won : {false, true}) {
        // Asked in both rounds: after the lost fight the same stage must be current again.
        ASSERT_TRUE(Tutorial::isAt({&TutorialCheckPoint::formation_tuto}));
        play("follow");
        Tutorial::resume();
        play("follow");
        // Clears the screen for the change to the fight, where the steps go on once the new room
        // is open.
        Tutorial::succeededAndLeaving();
        EXPECT_FALSE(Tutorial::isShown());
        enter(SceneManager::kFight);
        readOn();
        play("follow; follow; follow");
        // Must come before the result is closed, since closing it would otherwise end the stage.
        // In the second round it is left out, and the next stage is reached.
        if (!won) Tutorial::repeatStage();
        play("follow");
        enter(SceneManager::kCamp);
        EXPECT_EQ(heard.back(), Msg::TutoMsg_Camp_TaskBtn);
    }
    EXPECT_TRUE(Tutorial::isAt({&TutorialCheckPoint::claim1To2}));
}

TEST_F(TutorialTest, ClosesTheTasksAlsoWhenNoLevelUpIsShown) {
    start();
    answer({Msg::TutoMsg_Camp_TaskBtn, Msg::TutoMsg_Camp_TaskStartBtn});
    on(TutorialManager::kCloseTasksDialog, [&] { heard.emplace_back("closed"); });
    bool answers = false;
    // In the first round the step is passed at once, as when no new level is to be shown. In the
    // second nobody answers, and a tap beside frees the player. Both must close the tasks and go
    // on to the same line.
    on(Msg::TutoMsg_Camp_CloseUpgradeDialog, [&] {
        if (answers) Tutorial::passStep();
    });
    for (const bool passes : {true, false}) {
        answers = passes;
        loginAt(150);
        play("follow");
        Tutorial::resume();
        play("follow");
        Tutorial::replied(true);
        if (!passes) driver().tap(kBeside);
        play("shows str_tutorial_18_1_lady");
        EXPECT_EQ(heard.back(), "closed");
    }
}

TEST_F(TutorialTest, NamesThePlayersOwnUnitAndBearsAnEmptyBag) {
    start({.player = "novice:magister"});
    answer({Msg::TutoMsg_Camp_Barrack});
    loginAt(80);
    readOn();
    play("follow; shows the Ogre.; picture lady");
    loginAt(140);
    // The bag is empty, so the line has no name to fill in and ends in a bare exclamation mark.
    play("shows Fresh from the forge: !");
}

// Calls the hooks in a state in which none of them has a step to act on, first after a login and
// then with the tutorial finished. Null targets are among them. The progress and the request body
// must stay as they were.
TEST_F(TutorialTest, BearsEveryHookWhenItIsOverOrALoginTakesItsStepAway) {
    start();
    loginAt(80);
    for (const int checkPoint : {80, 10000}) {
        DataManager::SharedManager().getUserAccount().setTutorialFlag(checkPoint);
        tutorial.resetData();
        // Keeps the room from hosting the tutorial again, which could begin a step in the midst of
        // the calls.
        room->hosts = false;
        Json::Value body;
        Tutorial::pointAt(room->button);
        Tutorial::pointAt(nullptr);
        Tutorial::pointAtConfirmation();
        Tutorial::dragTo(nullptr, kDropArea, kDropPoint, nullptr);
        Tutorial::passStep();
        Tutorial::forceCheckPoint(body);
        Tutorial::replied(false);
        Tutorial::succeededAndLeaving();
        Tutorial::resume();
        driver().tap(kBeside);
        EXPECT_TRUE(body.isNull());
        EXPECT_EQ(reached(), checkPoint);
    }
    // One "be" for each round: nothing is left on the screen that would keep the tap from the
    // room.
    EXPECT_EQ(room->touches, "bebe");
}

}  // namespace
