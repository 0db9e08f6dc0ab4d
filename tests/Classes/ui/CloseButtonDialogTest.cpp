/*
 * Checks the life of a dialog: opening, taking touches, waiting for a reply, closing and opening
 * again. SampleDialog notes its button, its finish and its reply in a Probe, which also hears of
 * opening, closing and touches that get past the dialog. The order of these notes is what the
 * tests compare. Reading them with heard() empties the record, so each check covers just what
 * happened since the last one.
 */
#include "Classes/ui/CommonDialog.h"
#include "Classes/ui/WaitIndicator.h"
#include "Classes/utils/SceneManager.h"
#include "driver/Driver.h"
#include "engine/input/InputQueue.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "guidance/GuideTarget.h"
#include "net/Requests.h"
#include "tests/Classes/ui/Probe.h"
#include "tests/ScreenTest.h"

namespace {

class SampleDialog : public CommonDialog {
public:
    bool init(Probe* probe) {
        m_probe = probe;
        CommonDialog::init();
        setTitleByKey("str_notify");
        addTextButton("dialog", "str_determine", [this] { m_probe->note("button"); });
        // The finish must be reported after the dialog has left its parent; a parent that is still
        // there gives another text and fails the test.
        setFinishCallbcak([this] { m_probe->note(getParent() ? "finished too soon" : "finished"); });
        return true;
    }
    void ask() { request(Requests::kFetchUserData, Json::objectValue, &SampleDialog::onReply); }

private:
    void onReply(NetResponse*) { m_probe->note("reply"); }

    Probe* m_probe = nullptr;
};

class CloseButtonDialogTest : public ScreenTest {
protected:
    void SetUp() override {
        start();
        probe = show(engine::make<Probe>());
    }
    // Opens the dialog and waits until it is fully there, using up the note "opened". The returned
    // Ref keeps it alive after it closes, so a test can still ask it or open it again.
    engine::Ref<SampleDialog> open() {
        const engine::Ref<SampleDialog> dialog = openDialog<SampleDialog>(probe);
        settle();
        EXPECT_EQ(probe->heard(), "opened");
        return dialog;
    }
    static bool touchesArrive() { return engine::Director::shared().getTouchDispatcher().isDelivering(); }

    Probe* probe = nullptr;
};

TEST_F(CloseButtonDialogTest, TakesEveryTouchUntilItIsClosed) {
    open();
    // The first tap at 10,10 falls beside the dialog and must not reach the probe; the last one,
    // after closing, must.
    play("tap 10,10; tap str_determine; picture open; tap closeBtn; tap 10,10");
    EXPECT_EQ(probe->heard(), "button, finished, closed, touch");
}

TEST_F(CloseButtonDialogTest, TellsOnceThatItHasClosedHoweverItLeaves) {
    // Both calls of a pair run in the same frame, so the second meets a dialog that is already
    // leaving. Taking it off its parent directly counts as closed but not as finished.
    const std::pair<void (*)(SampleDialog&), const char*> ways[] = {
        {[](SampleDialog& dialog) { dialog.leaveNow(); }, "finished, closed"},
        {[](SampleDialog& dialog) { dialog.toFadeOut(), dialog.toFadeOut(); }, "finished, closed"},
        {[](SampleDialog& dialog) { dialog.toFadeOut(), dialog.leaveNow(); }, "finished, closed"},
        {[](SampleDialog& dialog) { dialog.leaveNow(), dialog.toFadeOut(), dialog.leaveNow(); },
         "finished, closed"},
        {[](SampleDialog& dialog) { dialog.removeFromParent(), dialog.leaveNow(); }, "closed"},
    };
    for (const auto& [leave, heard] : ways) {
        leave(*open());
        settle();
        EXPECT_EQ(probe->heard(), heard);
    }
}

TEST_F(CloseButtonDialogTest, HasNoLiveButtonsWhileItFadesOut) {
    open()->toFadeOut();
    // Nothing may come of this tap: neither "button" from the fading dialog nor "touch" from the
    // probe behind it.
    play("tap 480,320");
    EXPECT_EQ(probe->heard(), "finished, closed");
}

TEST_F(CloseButtonDialogTest, HasNoLiveButtonsWhileItFadesInAndAReplyComes) {
    // Opened without the helper, which would wait for the fade to end.
    const engine::Ref<SampleDialog> dialog = openDialog<SampleDialog>(probe);
    // Showing and hiding the indicator stands for a reply that comes during the fade and lets
    // touches through again. The assertion makes sure that the finger below really reaches the
    // dialog.
    WaitIndicator::showWaiting();
    WaitIndicator::hideWaiting();
    ASSERT_TRUE(touchesArrive());
    const engine::Point place = middleOf(worldRectOf(*dialog->getCloseBtn()));
    engine::Director::shared().getInput().fingerDown(0, place);
    driver().frames(2);
    engine::Director::shared().getInput().fingerUp(0, place);
    settle();
    EXPECT_TRUE(dialog->getVisibility());
    play("tap closeBtn");
    EXPECT_FALSE(dialog->getVisibility());
}

TEST_F(CloseButtonDialogTest, GivesTouchesBackWhenItLeavesWhileOpening) {
    const engine::Ref<SampleDialog> dialog = openDialog<SampleDialog>(probe);
    EXPECT_FALSE(touchesArrive());
    // The scene is replaced while the dialog still holds touches back, so leaving has to release
    // them or the next scene would stay deaf.
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kReplace);
    driver().frames(1);
    EXPECT_TRUE(touchesArrive());
}

TEST_F(CloseButtonDialogTest, OpensAgainAfterItHasFinished) {
    const engine::Ref<SampleDialog> dialog = open();
    play("tap closeBtn");
    // The second call finds the dialog already open and must add no second "opened".
    dialog->open();
    dialog->open();
    play("wait 0.5; tap str_determine; tap closeBtn");
    EXPECT_EQ(probe->heard(), "finished, closed, opened, button, finished, closed");
}

TEST_F(CloseButtonDialogTest, WaitsForItsReplyAndDropsOneThatComesTooLate) {
    const engine::Ref<SampleDialog> dialog = open();
    delay(Requests::kFetchUserData, 2);
    dialog->ask();
    // Touches are blocked from the start of the request, but the loading sign appears somewhere
    // between the 15th and the 40th frame.
    driver().frames(15);
    EXPECT_FALSE(touchesArrive());
    EXPECT_FALSE(shows("loading")) << "a short wait is not seen";
    driver().frames(25);
    EXPECT_TRUE(shows("loading"));
    play("wait 2; tap str_determine");
    EXPECT_EQ(probe->heard(), "reply, button");

    dialog->ask();
    // The dialog leaves with its request under way. The reply comes during the wait of 3 seconds
    // and must not be noted.
    dialog->leaveNow();
    play("wait 3; tap 10,10");
    EXPECT_EQ(probe->heard(), "finished, closed, touch");
}

TEST_F(CloseButtonDialogTest, StaysInTheMiddleWhenItGrows) {
    const engine::Ref<SampleDialog> dialog = open();
    const engine::Rect before = dialog->getBoundingBox();
    const float closeButton = dialog->getCloseBtn()->getPositionY();
    dialog->setHeight(static_cast<int>(before.size.height) + 100);
    EXPECT_FLOAT_EQ(dialog->getBoundingBox().midY(), before.midY());
    // The button keeps its distance from the top edge: seen from the bottom of the dialog, it
    // moves up by the full 100.
    EXPECT_FLOAT_EQ(dialog->getCloseBtn()->getPositionY(), closeButton + 100);
    EXPECT_EQ(dialog->getContentBg()->getBoundingBox(), engine::Rect({}, dialog->getContentSize()));
}

}  // namespace
