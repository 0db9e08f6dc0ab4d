/*
 * Queues touches, keys and text through the test stage and checks the order in which a listening
 * layer hears them. Nothing is delivered until frames are stepped, and input that arrives during
 * delivery waits for the following frame.
 */
#include "engine/input/InputQueue.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Layer.h"
#include "engine/stage/Scene.h"
#include "engine/testing/TestStage.h"

#include <gmock/gmock.h>

namespace {

using namespace engine;

/// Hears everything that a player can do.
class Ear : public Layer, public KeyDelegate, public TextDelegate {
public:
    // Returning true claims the finger, without which its moves and its end would not come here.
    bool ccTouchBegan(Touch*, Event*) override { return hear("down"), true; }
    void ccTouchMoved(Touch*, Event*) override { hear("move"); }
    void ccTouchEnded(Touch*, Event*) override { hear("up"); }
    void keyBackClicked() override {
        hear("back");
        // The first back closed the keyboard, so the ear signs up for text again before it queues
        // some.
        Director::shared().getKeyDispatcher().setTextDelegate(this);
        // What comes in meanwhile is for the next frame.
        Director::shared().getInput().text("late");
    }
    void textTyped(const std::string& text) override { hear(text); }
    void backspaceTyped() override { hear("backspace"); }
    void returnTyped() override { hear("return"); }
    void fingerLanded(Point) override {}
    void fingersLifted() override {}
    void keyboardClosed() override {}
    std::vector<std::string> heard;

private:
    void hear(const std::string& what) { heard.push_back(what); }
};

TEST(InputQueue, DeliversFingersKeysAndTextInTheOrderInWhichTheyCame) {
    TestStage stage;
    const Ref<Ear> ear = Ref<Ear>::adopt(new Ear);
    ear->setTouchMode(Layer::TouchMode::OneByOne);
    ear->setTouchEnabled(true);
    stage.scene()->addChild(ear);
    Director::shared().getKeyDispatcher().add(ear.get());
    Director::shared().getKeyDispatcher().setTextDelegate(ear.get());
    // The two moves come with nothing between them and are heard as one. The later move to (4, 4)
    // stays separate because the text "a" lies in between.
    stage.touch().down(1, 1).move(2, 2).move(3, 3);
    stage.type("a");
    stage.touch().move(4, 4);
    stage.returnKey();
    stage.back();  // closes the keyboard
    stage.back();
    stage.touch().up();
    EXPECT_TRUE(ear->heard.empty());
    // Seven entries come from nine inputs: one move is merged, and the first back is used up by
    // the keyboard.
    stage.stepFrames();
    EXPECT_THAT(ear->heard, testing::ElementsAre("down", "move", "a", "move", "return", "back", "up"));
    stage.stepFrames();
    EXPECT_EQ(ear->heard.back(), "late");
}

}  // namespace
