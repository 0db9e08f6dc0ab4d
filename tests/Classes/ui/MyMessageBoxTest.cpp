/*
 * Checks the message box: that it answers its asker once, keeps touches to itself while it is
 * open, fits the screen and goes away with its scene. A probe on the screen asks the questions and
 * notes in order what it hears, and the tests compare those notes.
 */
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/TouchHold.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/SceneManager.h"
#include "driver/Driver.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "tests/Classes/ui/Probe.h"
#include "tests/ScreenTest.h"

namespace {

class MyMessageBoxTest : public ScreenTest {
protected:
    void SetUp() override {
        start();
        probe = show(engine::make<Probe>());
    }
    void TearDown() override { probe = nullptr; }
    // The count 7 comes back unchanged without a slider. With one, the answer is the slider's
    // count, which goes no higher than 5.
    void ask(bool withSlider = false) {
        MyMessageBox::showConfirm("Notice", "Leave?", {probe.get(), &Probe::answered},
                                  BoxAnswer::fromCount(7), withSlider, 5);
        settle();
    }

    engine::Ref<Probe> probe;
};

TEST_F(MyMessageBoxTest, TellsOnceWhatThePlayerHasAnswered) {
    ask();
    // A message that comes while a box is open is dropped and not queued.
    MyMessageBox::showMessage("Second", "Dropped");
    play("tap 20,20; picture question; tap ok");
    EXPECT_EQ(probe->heard(), "opened, closed, answer 0 x7");
    EXPECT_FALSE(shows("Dropped"));

    ask();
    // The same tap beside the box was not heard above, while the box was open; now that it is
    // closed, it reaches the probe.
    play("tap cancel; tap 20,20");
    EXPECT_EQ(probe->heard(), "opened, closed, answer 1 x7, touch");
}

TEST_F(MyMessageBoxTest, AnswersWithTheCountOfItsSlider) {
    // The slider starts at 1 and stops at both ends: minus leaves 1, three times plus and one
    // minus give 1 + 3 - 1 = 3, and plus after a drag to the far end stays at 5.
    const std::pair<const char*, int> cases[] = {
        {"tap minus", 1},
        {"tap plus; tap plus; tap plus; tap minus", 3},
        {"drag middle to 900,300; tap plus", 5},
        {"tap middle", 3},
    };
    for (const auto& [steps, count] : cases) {
        ask(true);
        play(steps + std::string("; tap ok"));
        EXPECT_EQ(probe->heard(), "opened, closed, answer 0 x" + std::to_string(count)) << steps;
    }
}

TEST_F(MyMessageBoxTest, StaysOnTheScreenWithALongText) {
    std::string text;
    for (int line = 0; line < 40; ++line)
        text += "Line " + std::to_string(line) + " of a long notice\n";
    MyMessageBox::showMessage("Notice", text);
    play("wait 0.1; picture long");
    const engine::Rect box = MyMessageBox::getInstance()->getBoundingBox();
    EXPECT_GE(box.minY(), 0);
    EXPECT_LE(box.maxY(), 640);
    EXPECT_FALSE(shows("cancel"));
    play("tap ok");
    EXPECT_FALSE(MyMessageBox::isShown());
}

TEST_F(MyMessageBoxTest, DoesNotAnswerAScreenThatHasGone) {
    ask();
    // The test's own reference keeps the probe alive, so its notes can still be read after it has
    // left the screen.
    probe->removeFromParent();
    play("tap ok");
    EXPECT_EQ(probe->heard(), "opened");
}

TEST_F(MyMessageBoxTest, GivesNoTouchesBackThatSomebodyElseKeepsOff) {
    TouchHold flyingIcon;
    flyingIcon.hold();
    MyMessageBox::showMessage("Notice", "Back to the login?");
    // The box has had time to open fully, yet touches must stay off until the other holder lets go
    // too.
    driver().frames(60);
    EXPECT_FALSE(engine::Director::shared().getTouchDispatcher().isDelivering());
    flyingIcon.release();
    play("tap ok");
    EXPECT_FALSE(MyMessageBox::isShown());
}

TEST_F(MyMessageBoxTest, EndsWithItsScene) {
    ask();
    SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kReplace);
    settle();
    EXPECT_TRUE(UIHelper::canTouch());
    // If the box of the old scene still counted as open, this message would be dropped.
    MyMessageBox::showMessage("Notice", "Again");
    play("shows Again");
}

}  // namespace
