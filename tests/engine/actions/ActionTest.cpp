/*
 * Runs actions on the nodes of a TestStage and checks where, when and how often they take effect.
 * Time passes only through stage.step, which takes the seconds of a frame and a number of frames,
 * so the expected values can be worked out by hand. The fixture puts one Actor on the scene, and
 * say() makes a Call that lets it note its x, which shows both the moment and the place of the
 * call. Later tests turn to what calls may change and to who keeps nodes and actions alive.
 */
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "engine/base/Log.h"
#include "engine/stage/Scene.h"
#include "engine/testing/TestStage.h"

#include <cmath>
#include <functional>
#include <gmock/gmock.h>

namespace {

using namespace engine;
using testing::ElementsAre;

/// Does what it is told when an action calls it.
class Actor : public Node {
public:
    // Reports the end of the actor to the test; the flag has to outlive the actor.
    ~Actor() override {
        if (gone) *gone = true;
    }
    // Notes the place before `then` runs, since `then` may move the actor or take it off the
    // stage.
    void speak() {
        calls.push_back(getPositionX());
        then();
    }
    void speakOf(Node* node, void* data) { heard = {node, data}; }
    std::vector<float> calls;
    std::pair<Node*, void*> heard;
    // Does nothing but is not empty, because calling an empty std::function throws.
    std::function<void()> then = [] {};
    bool* gone = nullptr;
};

class Actions : public testing::Test {
protected:
    Actions() { stage.scene()->addChild(actor); }
    Action* say() { return make<Call>(actor.get(), &Actor::speak); }
    TestStage stage;
    // This Ref keeps the actor alive when a test takes it off the stage.
    Ref<Actor> actor = make<Actor>();
};

// Compares with == and no tolerance: an action has to set its exact target at the end instead of
// the sum of its steps.
TEST_F(Actions, EndExactlyWhereTheyShould) {
    struct Case {
        const char* name;
        // A function and not a finished action, so that each frame length gets a fresh one.
        std::function<Action*()> make;
        std::function<bool(const Node&)> isThere;
    };
    const std::vector<Case> cases = {
        {"move to",
         [] {
             return make<MoveTo>(0.7f, Point{33.3f, 0.1f});
         },
         [](const Node& node) {
             return node.getPosition() == Point{33.3f, 0.1f};
         }},
        {"move by",
         [] {
             return make<MoveBy>(0.7f, Point{100, 7});
         },
         [](const Node& node) {
             return node.getPosition() == Point{110, 27};
         }},
        {"bezier",
         [] {
             return make<BezierTo>(0.7f, Point{1, 2}, Point{3, 4}, Point{0.3f, 0.7f});
         },
         [](const Node& node) {
             return node.getPosition() == Point{0.3f, 0.7f};
         }},
        {"place",
         [] {
             return make<Place>(Point{5, 6});
         },
         [](const Node& node) {
             return node.getPosition() == Point{5, 6};
         }},
        {"scale to", [] { return make<ScaleTo>(0.7f, 0.3f, 1.7f); },
         [](const Node& node) { return node.getScaleX() == 0.3f && node.getScaleY() == 1.7f; }},
        {"scale by", [] { return make<ScaleBy>(0.7f, 3.0f); },
         [](const Node& node) { return node.getScaleX() == 6 && node.getScaleY() == 6; }},
        {"rotate to", [] { return make<RotateTo>(0.7f, 10.1f); },
         [](const Node& node) { return node.getRotation() == 10.1f; }},
        {"rotate by", [] { return make<RotateBy>(0.7f, -360.0f); },
         [](const Node& node) { return node.getRotation() == -10; }},
        {"tint",
         [] {
             return make<TintTo>(0.7f, Color3B{1, 200, 3});
         },
         [](const Node& node) {
             return node.getColor() == Color3B{1, 200, 3};
         }},
        {"fade to", [] { return make<FadeTo>(0.7f, 77); },
         [](const Node& node) { return node.getOpacity() == 77; }},
        {"fade in", [] { return make<FadeIn>(0.7f); },
         [](const Node& node) { return node.getOpacity() == 255; }},
        {"fade out", [] { return make<FadeOut>(0.7f); },
         [](const Node& node) { return node.getOpacity() == 0; }},
        {"hide", [] { return make<Hide>(); }, [](const Node& node) { return !node.isVisible(); }},
        {"elastic",
         [] {
             return make<Ease>(make<MoveTo>(0.7f, Point{33.3f, 0.1f}), Ease::Curve::ElasticOut);
         },
         [](const Node& node) {
             return node.getPosition() == Point{33.3f, 0.1f};
         }},
    };
    for (const Case& each : cases) {
        for (const float frame : {0.016f, 0.1f, 3.0f}) {
            SCOPED_TRACE(each.name);
            const Ref<Node> node = make<Node>();
            stage.scene()->addChild(node);
            // The relative cases build on these values: moving by (100, 7) ends at (110, 27),
            // scaling by 3 ends at 6, and turning by -360 from 350 ends at -10.
            node->setPosition({10, 20});
            node->setScale(2);
            node->setRotation(350);
            node->setOpacity(100);
            // A copy is as good as the first.
            node->runAction(each.make()->copy());
            // Just enough frames to cover 0.7 seconds: 44 of 0.016, 7 of 0.1, or a single one of 3
            // that overshoots by far. The action must be over by then, not a frame later.
            stage.step(frame, static_cast<int>(std::ceil(0.7f / frame)));
            EXPECT_TRUE(each.isThere(*node));
            EXPECT_FALSE(node->isRunningActions());
            node->removeFromParent();
        }
    }
}

// The expected values follow from the formulas: In with rate 2 gives 0.5 * 0.5 = 0.25, and Out
// mirrors it to 0.75. InOut with rate 3 gives half of 0.5 cubed, 0.0625, at a quarter of the time.
// The four BounceOut samples fall into its four arcs, one in each.
TEST_F(Actions, BendTimeByTheirCurve) {
    struct Case {
        Ease::Curve curve;
        float rate, t, expected;
    };
    const std::vector<Case> cases = {
        {Ease::Curve::In, 2, 0.5f, 0.25f},
        {Ease::Curve::Out, 2, 0.5f, 0.75f},
        {Ease::Curve::InOut, 3, 0.25f, 0.0625f},
        {Ease::Curve::InOut, 3, 0.75f, 0.9375f},
        {Ease::Curve::ExponentialOut, 1, 0.5f, 0.96875f},
        {Ease::Curve::SineOut, 1, 0.5f, 0.70710678f},
        {Ease::Curve::ElasticOut, 1, 0.25f, 0.9116117f},
        {Ease::Curve::BounceOut, 1, 0.25f, 0.47265625f},
        {Ease::Curve::BounceOut, 1, 0.5f, 0.765625f},
        {Ease::Curve::BounceOut, 1, 0.75f, 0.97265625f},
        {Ease::Curve::BounceOut, 1, 0.95f, 0.984531f},
    };
    for (const Case& each : cases) {
        actor->setPosition({});
        // A move from 0 to 1 in one second makes x the bent time itself.
        actor->runAction(make<Ease>(make<MoveTo>(1.0f, Point{1, 0}), each.curve, each.rate));
        stage.step(each.t);
        EXPECT_NEAR(actor->getPositionX(), each.expected, 1e-5) << static_cast<int>(each.curve);
        actor->stopAllActions();
    }
}

// The first frame of 0.5 covers the move of 0.3 and the delay of 0.1; the remaining 0.1 goes into
// the long move, 30 + 10 = 40. Without that carry, each part would begin a frame late. Both calls
// see 30, because they come before that move.
TEST_F(Actions, OfASequencePassOnTheTimeLeftOver) {
    actor->runAction(make<Sequence>(make<MoveBy>(0.3f, Point{30, 0}), say(), make<Delay>(0.1f), say(),
                                    make<MoveBy>(1.0f, Point{100, 0}), say()));
    stage.step(0.5f);
    EXPECT_THAT(actor->calls, ElementsAre(30, 30));
    EXPECT_NEAR(actor->getPositionX(), 40, 1e-3);
    stage.step(0.9f);
    EXPECT_THAT(actor->calls, ElementsAre(30, 30, 130));
    EXPECT_FALSE(actor->isRunningActions());
}

// The parts last 0.2 and 0.4 seconds, so nothing is said after 0.3. The next frame reaches 0.5,
// and its spare 0.1 moves the actor from 20 to 30.
TEST_F(Actions, TogetherEndWithTheLongest) {
    actor->runAction(make<Sequence>(make<Together>(make<MoveBy>(0.2f, Point{20, 0}),
                                                   make<Sequence>(make<Delay>(0.1f), make<FadeOut>(0.3f))),
                                    say(), make<MoveBy>(1.0f, Point{100, 0})));
    stage.step(0.1f, 3);
    EXPECT_TRUE(actor->calls.empty());
    stage.step(0.2f);
    EXPECT_EQ(actor->calls.size(), 1);
    EXPECT_EQ(actor->getOpacity(), 0);
    EXPECT_NEAR(actor->getPositionX(), 30, 1e-3);
}

// Ten frames of 0.1 hold four rounds of 0.25 although the frames do not fall on their ends. One
// frame of a whole second has to make up four rounds at once.
TEST_F(Actions, RepeatForeverWithoutDriftAndOnceAFrameWhenTheyTakeNoTime) {
    actor->runAction(make<Forever>(make<Sequence>(make<Delay>(0.25f), say())));
    stage.step(0.1f, 10);
    EXPECT_EQ(actor->calls.size(), 4);
    stage.step(1);
    EXPECT_EQ(actor->calls.size(), 8);
    actor->stopAllActions();
    actor->calls.clear();
    // A round without length would never use up the frame's time, so it must run once a frame
    // instead of looping on.
    actor->runAction(make<Forever>(say()));
    stage.step(0.1f, 3);
    EXPECT_EQ(actor->calls.size(), 3);
}

TEST_F(Actions, BlinkAndEndAsTheyBegan) {
    std::string seen;
    actor->runAction(make<Blink>(0.8f, 2));
    for (int i = 0; i < 8; ++i) {
        stage.step(0.1f);
        seen += actor->isVisible() ? '+' : '-';
    }
    // Each of the two blinks lasts 0.4 seconds, hidden in its first half and visible in its
    // second. The fourth frame, at 0.4, already begins the next blink, and the last one ends
    // visible.
    EXPECT_EQ(seen, "-++--+++");
    actor->runAction(make<Blink>(0.8f, 2));
    stage.step(0.1f);
    // Stopped while hidden; stopping has to bring the node back to sight.
    actor->stopAllActions();
    EXPECT_TRUE(actor->isVisible());
}

// The call stops the very sequence it runs in, starts another action, and removes both its own
// node and one whose action is still running. Stepping has to bear such changes to what it is
// walking through.
TEST_F(Actions, MayChangeEverythingInACall) {
    bool gone = false;
    actor->gone = &gone;
    Node* next = make<Node>();
    stage.scene()->addChild(next);
    next->runAction(make<Forever>(make<MoveBy>(1.0f, Point{10, 0})));
    // Holds a plain pointer, because the lambda is stored in the actor and a Ref would keep the
    // actor alive through itself. The pointer is also needed once `actor` is set to null.
    actor->then = [&, act = actor.get()] {
        act->stopAllActions();
        act->runAction(make<MoveBy>(1.0f, Point{10, 0}));
        next->removeFromParent();
        act->removeFromParent();
        actor = nullptr;
        EXPECT_FALSE(gone);  // not while its action is running
    };
    actor->runAction(make<Sequence>(say(), say()));
    stage.step(0.1f);
    EXPECT_TRUE(gone);
}

// The idle actions give the other nodes a place before and after the caller. Whichever side a node
// is on, an action started in the call stays at 0 in this frame and reaches 5 after the next half
// second.
TEST_F(Actions, StartedInACallHaveTheirFirstStepInTheNextFrame) {
    const Ref<Node> before = make<Node>();
    const Ref<Node> after = make<Node>();
    stage.scene()->addChild(before);
    stage.scene()->addChild(after);
    const auto idle = [] { return make<Delay>(9.0f); };
    before->runAction(idle());
    actor->then = [&] {
        for (Node* node : std::initializer_list<Node*>{before, actor, after})
            node->runAction(make<MoveBy>(1.0f, Point{10, 0}));
    };
    actor->runAction(say());
    after->runAction(idle());
    for (const float expected : {0.0f, 5.0f}) {
        stage.step(0.5f);
        for (Node* node : std::initializer_list<Node*>{before, actor, after})
            EXPECT_EQ(node->getPositionX(), expected);
    }
}

// The Ref keeps the action beyond its run, since the node no longer finds it once it is done.
// Running it again starts afresh from the present place, 10 to 20, and stopping it before a frame
// passes leaves 20.
TEST_F(Actions, AreFoundAndStoppedByTheirTagAndCanRunAgain) {
    const Ref<Action> kept = make<MoveBy>(0.1f, Point{10, 0});
    kept->setTag(99);
    actor->runAction(kept);
    EXPECT_EQ(actor->getActionByTag(99), kept.get());
    stage.step(0.1f);
    EXPECT_EQ(actor->getActionByTag(99), nullptr);
    EXPECT_TRUE(kept->isDone());
    actor->runAction(kept);
    EXPECT_FALSE(kept->isDone());
    stage.step(0.1f);
    EXPECT_EQ(actor->getPositionX(), 20);
    actor->runAction(kept);
    actor->stopActionByTag(99);
    stage.step(0.1f);
    EXPECT_EQ(actor->getPositionX(), 20);
}

// Removal with false only pauses: the 0.1 seconds off the stage do not count, so x goes from 10 to
// 20 once the actor is back. Removal without an argument ends the actions for good.
TEST_F(Actions, RestOffStageAndEndWithCleanup) {
    actor->runAction(make<MoveBy>(1.0f, Point{100, 0}));
    stage.step(0.1f);
    actor->removeFromParent(false);
    stage.step(0.1f);
    EXPECT_FLOAT_EQ(actor->getPositionX(), 10);
    stage.scene()->addChild(actor);
    stage.step(0.1f);
    EXPECT_FLOAT_EQ(actor->getPositionX(), 20);
    actor->removeFromParent();
    EXPECT_FALSE(actor->isRunningActions());
}

// The action runs on one node and calls another: the actor must hear of the node that ran it and
// get the data pointer unchanged.
TEST_F(Actions, CallWithTheNodeAndTheCallersData) {
    int data = 0;
    Node* node = make<Node>();
    stage.scene()->addChild(node);
    node->runAction(make<CallWithNode>(actor.get(), &Actor::speakOf, &data));
    stage.stepFrames();
    EXPECT_EQ(actor->heard, (std::pair<Node*, void*>{node, &data}));
}

// A node holds its action, and the action calls the node. If that tie counted as ownership both
// ways, the node would never be freed. Each case leaves the node in another state and expects it
// to go.
TEST_F(Actions, LetANodeGoThatWaitsForItsOwnCall) {
    const struct {
        const char* name;
        std::function<void(Node&)> live;
    } cases[] = {
        {"never added", [](Node&) {}},
        {"removed at rest",
         [&](Node& node) {
             stage.scene()->addChild(&node);
             node.removeFromParent(false);
         }},
        {"stopped",
         [&](Node& node) {
             stage.scene()->addChild(&node);
             node.removeFromParent();
         }},
        {"done",
         [&](Node& node) {
             stage.scene()->addChild(&node);
             // Two frames of one second, enough for the delay to end and the call to be made.
             stage.step(1, 2);
             node.removeFromParent(false);
         }},
    };
    for (const auto& [name, live] : cases) {
        auto* waiting = make<Actor>();
        const WeakRef<Actor> watched(waiting);
        // Still held while the node is checked, so even a living action must not keep the target
        // of its call.
        const Ref<Action> kept = make<Sequence>(make<Delay>(1.0f), make<Call>(waiting, &Actor::speak));
        auto* child = make<Node>();
        // The copy runs on a child and calls the parent, which makes a longer circle of the same
        // kind.
        child->runAction(kept->copy());
        waiting->addChild(child);
        waiting->runAction(kept);
        live(*waiting);
        // Passes no time, but gives the stage a frame in which to let go of what make returned.
        stage.step(0);
        EXPECT_FALSE(watched) << name;
    }
}

TEST_F(Actions, KnowTheirLengthInGroupsAndTheirTagInCopies) {
    Action* both = make<Together>(make<Delay>(2.0f), make<Delay>(3.0f));
    both->setTag(7);
    // The sequence adds up 1, the longer of 2 and 3, and nothing for the call.
    EXPECT_EQ(make<Sequence>(make<Delay>(1.0f), both, say())->getDuration(), 4);
    EXPECT_EQ(both->copy()->getTag(), 7);
}

TEST_F(Actions, SayThatAGroupCannotBeEased) {
    std::string log;
    Log::setSink([&](const std::string& line) { log += line; });
    make<Ease>(make<Sequence>(make<Delay>(1.0f)), Ease::Curve::SineOut);
    // The sink refers to the local `log`, so it is taken out before the test ends.
    Log::setSink(nullptr);
    EXPECT_THAT(log, testing::HasSubstr("cannot be eased"));
}

}  // namespace
