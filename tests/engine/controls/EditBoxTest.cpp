/*
 * Drives an edit box on a test stage with taps, typed text and keys, and compares what its
 * delegate was told. Told adds a word for each call to one string, so a single comparison covers
 * both which calls came and their order. Behind lies under the box and takes the touches that miss
 * it, which shows when a tap outside arrives. type() steps the stage after the text, so the effect
 * can be read at once.
 */
#include "engine/controls/EditBox.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/testing/TestStage.h"

#include <functional>
#include <gtest/gtest.h>

namespace {

using namespace engine;

struct Told : EditBoxDelegate {
    void editBoxEditingDidBegin(EditBox*) override { order += "begin "; }
    void editBoxEditingDidEnd(EditBox*) override { order += "end "; }
    void editBoxTextChanged(EditBox*, const std::string& text) override { order += "[" + text + "] "; }
    void editBoxReturn(EditBox*) override { order += "return "; }
    std::string order;
};

/// The screen behind the box.
class Behind : public Layer {
public:
    bool init() {
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
        return true;
    }
    bool ccTouchBegan(Touch*, Event*) override { return true; }
    void ccTouchEnded(Touch*, Event*) override { onTap(); }
    std::function<void()> onTap = [] {};
};

class EditBoxTest : public testing::Test {
protected:
    void SetUp() override {
        behind = make<Behind>();
        stage.scene()->addChild(behind);
        box = make<EditBox>(Size{200, 40}, nullptr);
        box->setPosition({300, 300});
        box->setDelegate(&told);
        stage.scene()->addChild(box);
        stage.step(0.02f);
    }
    void type(const char* text) {
        stage.type(text);
        stage.step(0.02f);
    }

    // Declared first so that it is destroyed last: the box and the stage may still refer to it
    // while they are torn down.
    Told told;
    TestStage stage;
    Ref<Behind> behind;
    Ref<EditBox> box;
};

TEST_F(EditBoxTest, TellsOfEditingInOrder) {
    type("lost");
    stage.tap(300, 300);
    type("城");
    type("b");
    stage.returnKey();
    stage.step(0.02f);
    type("lost");
    EXPECT_EQ(told.order, "begin [城] [城b] end return ");
    box->setText("quiet");
    EXPECT_EQ(box->getView().getText(), "quiet");
    EXPECT_EQ(told.order, "begin [城] [城b] end return ");
}

TEST_F(EditBoxTest, KeepsWhatWasTypedApartFromWhatItsDelegateSets) {
    struct Mask : EditBoxDelegate {
        void editBoxTextChanged(EditBox* box, const std::string& text) override {
            // Sets the text while the argument is still needed: if text referred to the box's own
            // string, typed would become *** instead of x.
            box->setText("***");
            typed = text;
        }
        std::string typed;
    } mask;
    box->setDelegate(&mask);
    box->getView().openKeyboard();
    type("x");
    EXPECT_EQ(mask.typed, "x");
    EXPECT_EQ(box->getText(), "***");
    // mask ends with this test's body but the box lives on in the fixture, so the box must let go
    // of it first.
    box->setDelegate(nullptr);
}

TEST_F(EditBoxTest, TakesNoMoreCharactersThanAllowed) {
    box->setMaxLength(3);
    box->getView().openKeyboard();
    // The limit counts characters, not bytes: 城 and 堡 take three bytes each in UTF-8, yet both fit
    // into 3 together with the a, while b and the later c are dropped.
    type("城堡ab");
    type("c");
    EXPECT_EQ(box->getText(), "城堡a");
}

TEST_F(EditBoxTest, ATapOutsideCountsBeforeItEndsTheEditing) {
    behind->onTap = [this] { told.order += "tap "; };
    box->getView().openKeyboard();
    stage.tap(300, 300);
    EXPECT_TRUE(box->isEditing());
    stage.tap(600, 100);
    EXPECT_EQ(told.order, "begin tap end ");
}

TEST_F(EditBoxTest, StaysOpenUntilTheLastFingerIsLifted) {
    behind->onTap = [this] { told.order += "tap "; };
    box->getView().openKeyboard();
    stage.touch(0).down(600, 100);
    // The second finger's tap counts at once, but the first finger is still down, so no end is
    // told until it lifts too.
    stage.touch(1).down(700, 100).up();
    stage.stepFrames();
    EXPECT_EQ(told.order, "begin tap ");
    stage.touch(0).up();
    stage.stepFrames();
    EXPECT_EQ(told.order, "begin tap tap end ");
}

TEST_F(EditBoxTest, StaysOpenWhenTheTapOutsideOpensItAgain) {
    // Opening again from within the tap takes back the ending that the tap would bring, and no
    // second begin is told.
    behind->onTap = [this] { box->getView().openKeyboard(); };
    box->getView().openKeyboard();
    stage.tap(600, 100);
    EXPECT_EQ(told.order, "begin ");
    EXPECT_TRUE(box->isEditing());
}

TEST_F(EditBoxTest, LeavingTheStageEndsItSilently) {
    box->getView().openKeyboard();
    box->removeFromParent();
    EXPECT_FALSE(box->isEditing());
    EXPECT_EQ(told.order, "begin ");
    box->getView().openKeyboard();
    EXPECT_FALSE(box->isEditing()) << "off stage";
}

TEST_F(EditBoxTest, MayLoseItsDelegateWithItsScreenWhenItEnds) {
    struct Dialog : Node, EditBoxDelegate {
        void editBoxEditingDidEnd(EditBox*) override { removeFromParent(); }
        void editBoxReturn(EditBox*) override { ADD_FAILURE() << "the dialog is gone"; }
    };
    {
        // This reference lasts for the block only. Afterwards the scene holds the dialog, so
        // removeFromParent in the end call lets go of it before the return would be told.
        const Ref<Dialog> dialog = Ref<Dialog>::adopt(new Dialog);
        box->removeFromParent();
        dialog->addChild(box);
        box->setDelegate(dialog);
        stage.scene()->addChild(dialog);
    }
    box->getView().openKeyboard();
    stage.returnKey();
    stage.step(0.02f);
    EXPECT_FALSE(box->isRunning());
}

TEST_F(EditBoxTest, OpensOnlyOneAtATime) {
    Told other;
    const Ref<EditBox> second = make<EditBox>(Size{200, 40}, nullptr);
    second->setDelegate(&other);
    stage.scene()->addChild(second);
    box->getView().openKeyboard();
    second->getView().openKeyboard();
    EXPECT_EQ(told.order, "begin end ");
    type("x");
    EXPECT_EQ(other.order, "begin [x] ");
    box->setTouchEnabled(false);
    stage.tap(300, 300);
    EXPECT_FALSE(box->isEditing()) << "its touches are off";
}

TEST_F(EditBoxTest, LetsItsDialogCloseItselfOnReturn) {
    struct Dialog : Node, EditBoxDelegate {
        void editBoxReturn(EditBox*) override {
            // Watches the dialog while it takes itself off the scene: it must live until its own
            // method returns, and be gone by the end of the test.
            const WeakRef<Node> self(this);
            removeFromParent();
            EXPECT_TRUE(self);
        }
    };
    const WeakRef<Dialog> dialog = make<Dialog>();
    stage.scene()->addChild(dialog.get());
    box->setDelegate(dialog.get());
    stage.tap(300, 300);
    stage.returnKey();
    stage.step(0.02f);
    EXPECT_FALSE(dialog);
}

TEST_F(EditBoxTest, EndsTheEditingWhenItCannotBeSeen) {
    for (const char* typed : {"", "lost"}) {
        told.order.clear();
        stage.scene()->setVisible(true);
        stage.tap(300, 300);
        stage.scene()->setVisible(false);
        // Typed while the scene is hidden: the editing ends without this text, just as in the
        // first pass, where nothing is typed.
        if (*typed) stage.type(typed);
        stage.step(0.02f);
        EXPECT_EQ(told.order, "begin end ");
    }
}

TEST_F(EditBoxTest, KeepsTheBackKeyToItselfWhileItIsOpen) {
    struct Back : KeyDelegate {
        void keyBackClicked() override { ++count; }
        int count = 0;
    } back;
    Director::shared().getKeyDispatcher().add(&back);
    stage.tap(300, 300);
    // The first press closes the box and goes no further; the second finds no open box and reaches
    // Back, hence a count of 1.
    stage.back();
    stage.back();
    stage.step(0.02f);
    EXPECT_EQ(told.order, "begin end ");
    EXPECT_EQ(back.count, 1);
}

TEST_F(EditBoxTest, TakesNoKeysWhileTouchesAreOff) {
    stage.tap(300, 300);
    // With delivery off neither the return key nor text gets through, and the editing is not
    // ended, so begin stays the sole entry.
    Director::shared().getTouchDispatcher().setDelivery(false);
    stage.returnKey();
    type("lost");
    EXPECT_EQ(told.order, "begin ");
}

}  // namespace
