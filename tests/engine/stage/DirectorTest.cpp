/*
 * Records in g_log what scenes and nodes are called for, and compares the record with the order
 * the Director has to keep. Replacing a scene, ending or touching is only a request;
 * stage.stepFrames() carries it out. SceneChanges starts its tests with logging scene 1 running
 * and an empty log, and LoggingTransition, numbered 9, leaves swapping and finishing to the test.
 * The later tests look at the steps within a frame and at the design size.
 */
#include "engine/base/MainQueue.h"
#include "engine/input/InputQueue.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Layer.h"
#include "engine/stage/Scheduler.h"
#include "engine/stage/TransitionScene.h"
#include "engine/testing/TestStage.h"

#include <gmock/gmock.h>

namespace {

using namespace engine;
using testing::ElementsAre;

// Outlives the single test, and the setup writes to it too, so it is cleared after the setup
// wherever a test compares it.
std::vector<std::string> g_log;

// "nobody" turns up between two scenes, when the old one is let go before the next is set.
std::string running() {
    const Scene* scene = Director::shared().getRunningScene();
    return !scene ? "nobody" : scene->getTag() == -1 ? "first" : std::to_string(scene->getTag());
}

/// Writes down what happens to it, and which scene is the running one then.
class LoggingScene : public Scene {
public:
    bool init(int number) {
        setTag(number);
        return true;
    }
    // The tag can still be read here, because the Scene part is destroyed only after this body.
    ~LoggingScene() override { note("gone"); }
    void onEnter() override {
        note("enter");
        Scene::onEnter();
    }
    void onExit() override {
        note("exit");
        Scene::onExit();
    }
    void onEnterTransitionDidFinish() override { note("shown"); }

private:
    void note(const std::string& what) {
        g_log.push_back(std::to_string(getTag()) + " " + what + " (" + running() + ")");
    }
};

class LoggingTransition : public TransitionScene {
public:
    bool init(Scene* incoming) {
        setTag(9);
        return TransitionScene::init(incoming);
    }
    ~LoggingTransition() override { g_log.push_back("9 gone (" + running() + ")"); }
    void onEnter() override {
        g_log.push_back("9 enter (" + running() + ")");
        TransitionScene::onEnter();
    }
    void onExit() override {
        g_log.push_back("9 exit (" + running() + ")");
        TransitionScene::onExit();
    }
    // The outgoing scene leaves before the incoming one enters, so the two are not on stage
    // together.
    void swap() {
        getOutgoing()->onExit();
        getIncoming()->onEnter();
    }
};

class SceneChanges : public testing::Test {
protected:
    SceneChanges() {
        // replace() takes effect only in a frame, so one is stepped before the log is emptied;
        // otherwise the entry of scene 1 would show up in the tests.
        Director::shared().replace(make<LoggingScene>(1));
        stage.stepFrames();
        g_log.clear();
    }
    TestStage stage;
};

TEST_F(SceneChanges, ReplaceExitsAndReleasesTheOldSceneBeforeTheNewOneEnters) {
    Director::shared().replace(make<LoggingScene>(2));
    EXPECT_THAT(g_log, ElementsAre());
    stage.stepFrames();
    EXPECT_THAT(g_log, ElementsAre("1 exit (1)", "1 gone (nobody)", "2 enter (2)", "2 shown (2)"));
}

TEST_F(SceneChanges, TheLastReplaceOfAFrameWins) {
    Director::shared().replace(make<LoggingScene>(2));
    Director::shared().replace(make<LoggingScene>(3));
    g_log.clear();
    stage.stepFrames();
    EXPECT_EQ(running(), "3");
    // When the dropped scene 2 dies is left open; what counts is that it did not enter.
    EXPECT_THAT(g_log, testing::Not(testing::Contains(testing::HasSubstr("2 enter"))));
}

TEST_F(SceneChanges, ATransitionSwapsTheScenesItself) {
    auto* transition = make<LoggingTransition>(make<LoggingScene>(2));
    Director::shared().replace(transition);
    stage.stepFrames();
    EXPECT_THAT(g_log, ElementsAre("9 enter (9)"));
    // The transition comes in without an exit of scene 1, which stays on stage until swap().
    EXPECT_TRUE(transition->getOutgoing()->isRunning());

    transition->swap();
    transition->finish();
    g_log.clear();
    stage.stepFrames();
    // Scene 2 entered in swap(), so here it only becomes the running scene and does not enter
    // again. The transition dies after that, hence the (2) in its line, and its hold on scene 1
    // ends with it. The pointer `transition` must not be used from here on.
    EXPECT_THAT(g_log, ElementsAre("9 exit (9)", "9 gone (2)", "1 gone (2)"));
    EXPECT_TRUE(stage.scene()->isRunning());
}

TEST_F(SceneChanges, AThirdSceneEndsATransitionWithWhateverItHasEntered) {
    const struct { bool swapped, finishes; } kCases[] = {{false, false}, {true, false}, {true, true}};
    for (const auto& [swapped, finishes] : kCases) {
        Director::shared().replace(make<LoggingScene>(1));
        stage.stepFrames();
        auto* transition = make<LoggingTransition>(make<LoggingScene>(2));
        Director::shared().replace(transition);
        stage.stepFrames();
        if (swapped) transition->swap();
        Director::shared().replace(make<LoggingScene>(3));
        // Finishing comes after scene 3 was asked for and must not push it aside in favour of
        // scene 2.
        if (finishes) transition->finish();
        g_log.clear();
        stage.stepFrames();
        // Whichever scene the transition has on stage is owed an exit: 1 before swap(), 2 after
        // it. The three deaths may come in any order, but all of them before scene 3 enters.
        const std::string entered = swapped ? "2" : "1";
        EXPECT_THAT(g_log, ElementsAre("9 exit (9)", entered + " exit (9)", testing::HasSubstr("gone"),
                                       testing::HasSubstr("gone"), testing::HasSubstr("gone"), "3 enter (3)",
                                       "3 shown (3)"));
    }
}

TEST_F(SceneChanges, EndExitsTheRunningSceneOnceItsFrameIsOver) {
    struct Quitter : Node {
        // Ending in the middle of an update does not cut the frame short: it is still drawn, and
        // then the scene exits. The second frame stepped below adds nothing to the log.
        void update(float) override { Director::shared().end(); }
        void draw(Renderer&) override { g_log.push_back("drawn"); }
    };
    const Ref<Node> quitter = Ref<Node>::adopt(new Quitter);
    stage.scene()->addChild(quitter);
    quitter->scheduleUpdate();
    stage.stepFrames(2);
    EXPECT_THAT(g_log, ElementsAre("drawn", "1 exit (1)", "1 gone (nobody)"));
    EXPECT_TRUE(Director::shared().isEnding());
}

TEST(Director, RunsTheStepsOfAFrameInOrder) {
    struct Watcher : Layer {
        void update(float) override { g_log.push_back("update"); }
        void timer(float) { g_log.push_back("timer"); }
        void draw(Renderer&) override { g_log.push_back("draw"); }
        bool ccTouchBegan(Touch*, Event*) override {
            g_log.push_back("touch");
            return true;
        }
        ~Watcher() override { g_log.push_back("released"); }
    };
    TestStage stage;
    const Ref<Watcher> watcher = Ref<Watcher>::adopt(new Watcher);
    watcher->setTouchMode(Layer::TouchMode::OneByOne);
    watcher->setTouchEnabled(true);
    stage.scene()->addChild(watcher);
    watcher->schedule(&Watcher::timer);
    watcher->scheduleUpdate();
    (new Watcher)->autorelease();
    // The unnamed Watcher above belongs to the autorelease pool alone, so its "released" marks the
    // emptying of the pool at the end of the frame. The other one is held by `watcher` and
    // outlives the check.
    g_log.clear();
    stage.touch().down(10, 10);
    // Posted after the touch and yet run before it: the frame sets the order, not the requests. In
    // the same way the update comes before the timer, which was scheduled first.
    MainQueue::post([] { g_log.push_back("posted"); });
    stage.stepFrames();
    EXPECT_THAT(g_log, ElementsAre("posted", "touch", "update", "timer", "draw", "released"));
}

TEST(Director, LetsANewSceneUpdateBeforeItHearsOfTouchesAndKeys) {
    struct Opening : Layer, KeyDelegate {
        void update(float) override { g_log.push_back("update"); }
        bool ccTouchBegan(Touch*, Event*) override {
            g_log.push_back("touch");
            return true;
        }
        void keyBackClicked() override { g_log.push_back("back"); }
    };
    TestStage stage;
    const Ref<Opening> opening = Ref<Opening>::adopt(new Opening);
    opening->setTouchMode(Layer::TouchMode::OneByOne);
    opening->setTouchEnabled(true);
    opening->scheduleUpdate();
    Director::shared().getKeyDispatcher().add(opening);
    auto* scene = make<Scene>();
    scene->addChild(opening);
    Director::shared().replace(scene);
    // Touch and key arrive before the scene has run at all. The first frame only updates it, the
    // second hands out both and then updates, and the third is an update alone.
    stage.touch().down(10, 10);
    stage.back();
    g_log.clear();
    stage.stepFrames(3);
    EXPECT_THAT(g_log, ElementsAre("update", "touch", "back", "update", "update"));
}

TEST(Director, KeepsOneDesignSideAndFitsTheOtherToTheScreen) {
    TestStage stage(1280, 720);
    Director& director = Director::shared();
    EXPECT_EQ(director.getWindowSize(), (Size{1280, 720}));
    director.setDesignSize(960, 640, Director::Policy::FixedHeight);
    // The height is kept, so the scale is 720 / 640 = 1.125 and the width becomes 1280 / 1.125 =
    // 1137.78.
    EXPECT_FLOAT_EQ(director.getWindowSize().width, 1137.7778f);
    EXPECT_FLOAT_EQ(director.getWindowSize().height, 640);
    EXPECT_FLOAT_EQ(director.getViewScale(), 1.125f);
    director.setFrameSize({1024, 768});
    director.setDesignSize(960, 640, Director::Policy::FixedWidth);
    // Now the width is kept: the scale is 1024 / 960, and 768 divided by it is 720.
    EXPECT_EQ(director.getWindowSize(), (Size{960, 720}));
}

}  // namespace
