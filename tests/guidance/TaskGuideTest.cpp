/*
 * Checks what the guide layer does with touches while it leads the player to a target, and when
 * the guidance ends. SetUp lays the layer over a classroom and starts a guidance; the tests then
 * point at something, touch it or miss it, and compare what the room has felt with the state of
 * the manager. The room writes its touches down as letters, a plain tap being "be" and a drag
 * "bme".
 */
#include "Classes/configs/TaskKind.h"
#include "Classes/ui/CommonDialog.h"
#include "Classes/utils/EventUtil.h"
#include "driver/Driver.h"
#include "engine/input/InputQueue.h"
#include "guidance/TapMark.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/TutorialManager.h"
#include "tests/guidance/Classroom.h"
#include "tests/ScreenTest.h"

namespace {

using engine::Point;

constexpr Point kBeside{30, 300};

// Serves both as the end callback of the layer and as the listener to an event, since both take
// this signature.
class Counter : public engine::Object {
public:
    void count(engine::Object*) { ++calls; }
    int calls = 0;
};

class TaskGuideTest : public ScreenTest {
protected:
    void SetUp() override {
        start();
        room = Classroom::open(SceneManager::kCamp);
        settle();
        guide = manager.createGuideLayer(room->getParent(), room);
        // Measured once, after the scene has settled. It does not follow the button if a test
        // moves it.
        area = worldRectOf(*room->button);
        manager.startGuidance(TaskKind::Recruit, -1);
    }
    void TearDown() override { room = nullptr; }

    TaskGuideManager& manager = TaskGuideManager::SharedManager();
    engine::Ref<Classroom> room;
    TaskGuideLayer* guide = nullptr;
    engine::Rect area;
    Counter ends;
};

TEST_F(TaskGuideTest, LetsEveryTouchThroughAndGoesOnOnlyFromItsTarget) {
    manager.pointAt(room->button, TaskGuideManager::kLeadsOn);
    play("picture arrow; follow");
    // With kLeadsOn the arrow goes but the guidance lasts, awaiting its next target. With
    // kArrives, below, the same touch ends it.
    EXPECT_TRUE(manager.isGuiding(TaskKind::Recruit));
    EXPECT_FALSE(guide->isVisible());

    manager.pointAt(room->button, TaskGuideManager::kArrives, room->button);
    play("follow");
    EXPECT_EQ(room->presses, 1);
    EXPECT_FALSE(manager.isGuiding());

    manager.startGuidance(TaskKind::Recruit, -1);
    manager.pointAt(room->button, TaskGuideManager::kLeadsOn);
    // A tap off the target gives the guidance up, so it must be started again for the next case. A
    // null target gives it up as well.
    driver().tap(kBeside);
    EXPECT_FALSE(manager.isGuiding());
    EXPECT_EQ(room->touches, "bebe");

    manager.startGuidance(TaskKind::Recruit, -1);
    manager.pointAt(nullptr, TaskGuideManager::kLeadsOn);
    EXPECT_FALSE(manager.isGuiding());
}

TEST_F(TaskGuideTest, ShowsItsArrowByStyleAndHandsOnWholeTouchesOnly) {
    // arrowWithLines holds while lines are read, arrowAfter once they are done. With kNoArrow no
    // touch follows the reading, so the "be" must come from one of the reading taps. With
    // kArrowWhileReading the room feels nothing, and the end callback stays silent too.
    const struct {
        TaskGuideLayer::ArrowShowStyle style;
        bool arrowWithLines;
        bool arrowAfter;
        const char* touches;
    } cases[] = {
        {TaskGuideLayer::kNoArrow, false, false, "be"},
        {TaskGuideLayer::kArrow, true, true, "be"},
        {TaskGuideLayer::kArrowWhileReading, true, false, ""},
        {TaskGuideLayer::kArrowAfterReading, false, true, "be"},
    };
    // The taps below are counted by this number. With a single line, the rows would not show what
    // happens between two lines.
    const std::size_t lines = SpeechBox::readLines("str_guide_map1", TaskGuideLayer::roleNameList).size();
    ASSERT_GT(lines, 1U);
    for (const auto& row : cases) {
        SCOPED_TRACE(row.style);
        room->touches.clear();
        ends.calls = 0;
        guide->setGuideStringArray("map1");
        guide->setEndCallbackO(&ends, &Counter::count);
        guide->showGuide(middleOf(area), area, row.style);
        for (std::size_t line = 0; line < lines; ++line) {
            EXPECT_EQ(guide->getShownGesture().kind, GuideGesture::kRead);
            EXPECT_EQ(TaskGuideLayer::getNodeFromParent<TapMark>(guide)->isVisible(), row.arrowWithLines);
            driver().tap(middleOf(area));
        }
        EXPECT_EQ(guide->isVisible(), row.arrowAfter);
        if (row.arrowAfter) play("follow");
        EXPECT_EQ(room->touches, row.touches);
        EXPECT_EQ(ends.calls, room->touches.empty() ? 0 : 1);
    }
}

TEST_F(TaskGuideTest, KeepsATapOnTheSpeechBoxFromWhatLiesBehindIt) {
    guide->setEndCallbackO(&ends, &Counter::count);
    guide->showLines("map1");
    while (guide->isVisible())
        play("follow");
    EXPECT_EQ(room->touches, "");
    EXPECT_EQ(ends.calls, 1);
}

TEST_F(TaskGuideTest, CountsADragOnlyWhenItEndsInItsArea) {
    // The first point lies outside the drop area, which spans 250 to 350 across and 350 to 450 in
    // height, and the second is its middle. The room feels both drags in full, but only the second
    // keeps the guidance going and calls back.
    for (const Point end : {kBeside, Point{300, 400}}) {
        manager.setIsGuiding(true);
        guide->setEndCallbackO(&ends, &Counter::count);
        guide->showGuide(middleOf(area), area, {300, 400}, {250, 350, 100, 100}, TaskGuideLayer::kArrow);
        driver().drag(middleOf(area), end);
        EXPECT_EQ(manager.isGuiding(), end != kBeside);
    }
    EXPECT_EQ(ends.calls, 1);
    EXPECT_EQ(room->touches, "bmebme");
}

TEST_F(TaskGuideTest, EndsATouchUnderWhichItWasStopped) {
    manager.pointAt(room->button, TaskGuideManager::kLeadsOn);
    engine::Director::shared().getInput().fingerDown(0, middleOf(area));
    driver().frames();
    // Stopped while the finger is still down. The room has felt the beginning, so it must also get
    // the end, or it would be left with a touch that never finishes.
    manager.stopGuidance();
    engine::Director::shared().getInput().fingerUp(0, middleOf(area));
    settle();
    EXPECT_EQ(room->touches, "be");
}

TEST_F(TaskGuideTest, LiesUnderADialogThatCoversItsTarget) {
    manager.pointAt(room->button, TaskGuideManager::kArrives, room->button);
    const engine::Ref<CommonDialog> dialog = openDialog<CommonDialog>();
    settle();
    // The dialog takes this tap. It neither presses the button nor counts as a miss, which would
    // have ended the guidance.
    driver().tap(middleOf(area));
    EXPECT_EQ(room->presses, 0);
    EXPECT_TRUE(manager.isGuiding());

    manager.pointAt(dialog->getCloseBtn(), TaskGuideManager::kArrives, dialog->getCloseBtn());
    play("follow");
    EXPECT_FALSE(manager.isGuiding());
    EXPECT_FALSE(dialog->getVisibility());
}

TEST_F(TaskGuideTest, AsksOnlyCampAndMapToLeadAndIsForgottenWithItsSceneAndAtLogin) {
    EventUtil::addListener(&ends, &Counter::count, TaskGuideManager::kShowTaskGuide);
    // Three scenes are opened but two events are expected, for the map and the camp. The world map
    // comes last, so that afterwards no guide layer is left.
    for (const auto scene : {SceneManager::kMap, SceneManager::kCamp, SceneManager::kWorldMap}) {
        Classroom::open(scene);
        settle();
        manager.startGuidance(TaskKind::Study, 3);
    }
    EXPECT_EQ(ends.calls, 2);
    EXPECT_FALSE(manager.getGuideLayer());
    // Resetting the tutorial, as at a login, must also forget the guidance of a task.
    TutorialManager::SharedManager().resetData();
    EXPECT_FALSE(manager.isGuiding());
}

}  // namespace
