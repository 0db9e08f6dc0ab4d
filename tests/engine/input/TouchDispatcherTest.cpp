/*
 * Lands, moves and lifts fingers on a test stage and checks which layers are told, in what order,
 * and how a touch ends when its claimant goes away. Areas write each event into one shared log,
 * which told() hands over and empties, so a test reads it after every step it wants to look at
 * separately. Fingers are queued first and delivered by stepFrames(), whereas cancelling happens
 * at once. The order of asking follows what was drawn, so a change to the scene needs a frame
 * before the next finger lands.
 */
#include "engine/draw/Renderer.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "engine/testing/TestStage.h"

#include <functional>
#include <gmock/gmock.h>

namespace {

using namespace engine;
using testing::ElementsAre;

std::vector<std::string> g_log;

/// A named area that writes down what it is told and claims what lies in it.
class Area : public Layer {
public:
    bool init(std::string name, bool claims = true) {
        m_name = std::move(name);
        m_claims = claims;
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
        return true;
    }
    // Uses the swallows flag as it is at this moment, so changing the flag later has no effect
    // until this is called again.
    void registerWithTouchDispatcher() override {
        Director::shared().getTouchDispatcher().add(this, getTouchPriority(), swallows);
    }
    void onExit() override {
        g_log.push_back(m_name + " exit");
        Layer::onExit();
    }
    // The claim is read after the handler has run, even if the handler has just removed this area,
    // so the area must outlive its own event.
    bool ccTouchBegan(Touch*, Event*) override { return note("began"), m_claims; }
    void ccTouchMoved(Touch*, Event*) override { note("moved"); }
    void ccTouchEnded(Touch*, Event*) override { note("ended"); }
    void ccTouchCancelled(Touch*, Event*) override { note("cancelled"); }

    bool swallows = true;
    std::function<void(const std::string&)> then = [](const std::string&) {};

private:
    // Writes the event, runs the test's handler and then closes the event with a dot. If a cancel
    // came in nested, the log would read "began", "cancelled", ".", "." instead of "began", ".",
    // "cancelled", ".".
    void note(const std::string& what) {
        g_log.push_back(m_name + " " + what);
        then(what);
        // Whatever it does, it is told of no other event before this one is over.
        g_log.push_back(".");
    }
    std::string m_name;
    bool m_claims = true;
};

/// What was logged since the last call, without the marks between events.
std::vector<std::string> told() {
    std::vector<std::string> log = std::exchange(g_log, {});
    std::erase(log, ".");
    return log;
}

class Touches : public testing::Test {
protected:
    // Areas also log when the previous test's stage is taken down, so what is left over is thrown
    // away first.
    Touches() { told(); }
    // Returns a borrowed pointer, to be used while the node is still in the scene. Without a
    // parent the area goes directly into the running scene.
    Area* add(const std::string& name, int z = 0, Node* parent = nullptr, bool claims = true) {
        auto* area = make<Area>(name, claims);
        (parent ? parent : stage.scene())->addChild(area, z);
        return area;
    }
    /// Who is asked for a finger that lands here.
    std::vector<std::string> asked(float x = 10, float y = 10) {
        // Lets the changes made so far be drawn, and the next line drops what that logged.
        stage.stepFrames();
        told();
        stage.touch().down(x, y);
        stage.stepFrames();
        std::vector<std::string> log = told();
        // Lifts the finger and discards its end, so that a test can ask several times without a
        // finger staying down.
        stage.touch().up();
        stage.stepFrames();
        told();
        return log;
    }
    TestStage stage;
    TouchDispatcher& dispatcher = Director::shared().getTouchDispatcher();
};

TEST_F(Touches, AskTheTopmostDrawnFirst) {
    Area* low = add("low", 0, nullptr, false);
    add("high", 5, nullptr, false);
    Area* late = add("late", 0, nullptr, false);
    add("below", -1, late, false);
    add("above", 0, late, false);
    // None of them claims, so the whole order shows. A child with a negative z is drawn before its
    // parent and is therefore asked after it, and among equals the one added later comes first.
    EXPECT_THAT(asked(), ElementsAre("high began", "above began", "late began", "below began", "low began"));
    low->setZOrder(9);
    EXPECT_EQ(asked().front(), "low began");
    // Priority goes before drawing order, with the lower number first: "late" at -1 beats "low",
    // which lies on top with z 9.
    late->setTouchPriority(-1);
    EXPECT_EQ(asked().front(), "late began");
}

TEST_F(Touches, AreSwallowedByAClaimUnlessRegisteredOtherwise) {
    add("back");
    Area* front = add("front");
    EXPECT_THAT(asked(), ElementsAre("front began"));
    front->swallows = false;
    // Registering again replaces the first entry. A second entry would have "front" asked twice.
    front->registerWithTouchDispatcher();
    EXPECT_THAT(asked(), ElementsAre("front began", "back began"));
}

TEST_F(Touches, PassWhatIsHiddenOrOffTheRunningScene) {
    Area* parent = add("parent");
    add("child", 0, parent);
    const Ref<Area> loose = make<Area>("loose");
    loose->onEnter();  // a game may do so by hand
    parent->setVisible(false);
    // The child is visible itself but hidden through its parent, and the loose area was entered
    // without being part of the scene.
    EXPECT_THAT(asked(), ElementsAre());
    parent->setVisible(true);
    EXPECT_THAT(asked(), ElementsAre("child began"));
    // Balances the onEnter above, since no parent will do it.
    loose->onExit();
}

TEST_F(Touches, ReachRowsOnlyInsideTheirList) {
    struct List : Node {
        void visit(Renderer& renderer) override {
            // The clip set while drawing also limits touches. Its right edge is outside: x 99
            // reaches the row, x 100 does not.
            renderer.pushClip({0, 0, 100, 100});
            Node::visit(renderer);
            renderer.popClip();
        }
    };
    const Ref<List> list = Ref<List>::adopt(new List);
    stage.scene()->addChild(list);
    add("row", 0, list);
    EXPECT_THAT(asked(99, 50), ElementsAre("row began"));
    EXPECT_THAT(asked(100, 50), ElementsAre());
}

TEST_F(Touches, GoOnToTheirEndWhenTheClaimantIsHidden) {
    Area* area = add("area");
    stage.touch().down(10, 10);
    stage.stepFrames();
    area->setVisible(false);
    stage.touch().move(20, 10);
    stage.touch().move(30, 10);
    stage.touch().up();
    stage.stepFrames();
    // Hiding matters for new fingers, not for one already claimed. The two moves of one frame
    // arrive as a single one.
    EXPECT_THAT(told(), ElementsAre("area began", "area moved", "area ended"));
}

TEST_F(Touches, AreCancelledBeforeTheirClaimantLeaves) {
    struct Case {
        const char* what;
        std::function<void(Area*)> act;
        std::vector<std::string> told;
    };
    const std::vector<Case> cases = {
        {"disabled", [](Area* area) { area->setTouchEnabled(false); }, {"area cancelled"}},
        {"removed", [](Area* area) { area->removeFromParent(); }, {"area cancelled", "area exit"}},
        {"delivery off", [&](Area*) { dispatcher.setDelivery(false); }, {"area cancelled"}},
        {"background", [&](Area*) { dispatcher.cancelAll(); }, {"area cancelled"}},
        {"priority", [&](Area* area) { area->setTouchPriority(3); }, {}},
        {"no change", [&](Area* area) { area->setTouchEnabled(true); }, {}},
        {"scene replaced",
         [&](Area*) {
             // The replacement takes effect in the next frame, so this case steps by itself. The
             // other cases are checked with no frame in between, as their cancel has to come at
             // once.
             Director::shared().replace(make<Scene>());
             stage.stepFrames();
         },
         {"area cancelled", "area exit"}},
    };
    for (const Case& each : cases) {
        SCOPED_TRACE(each.what);
        Area* area = add("area");
        stage.touch().down(10, 10);
        stage.stepFrames();
        told();
        each.act(area);
        EXPECT_EQ(told(), each.told);
        // Undoes the "delivery off" case. Lifting the finger then ends the touches that survived
        // their case, so the next round starts without a finger down.
        dispatcher.setDelivery(true);
        stage.touch().up();
        stage.stepFrames();
        stage.scene()->removeAllChildren();
        told();
    }
}

TEST_F(Touches, MayChangeEverythingInsideAHandler) {
    // Plays one touch from landing to lifting and runs act inside the handler of the event named
    // by when. The handler refers to both parameters, so the area is taken out of the scene before
    // they go away.
    const auto play = [&](const std::string& when, const std::function<void(Area*)>& act) {
        Area* area = add("area");
        area->then = [&, area](const std::string& what) {
            if (what == when) act(area);
        };
        told();
        stage.stepFrames();
        stage.touch().down(10, 10);
        // Landing and moving fall into the same frame, so acting on "began" must also hold back a
        // move that is already waiting.
        stage.touch().move(20, 20);
        stage.stepFrames();
        stage.touch().up();
        stage.stepFrames();
        stage.scene()->removeAllChildren();
        dispatcher.setDelivery(true);
        // Takes the log directly because told() would strip the dots that this test is about.
        // Exits are dropped, as they come at different places depending on the act.
        std::vector<std::string> log = std::exchange(g_log, {});
        std::erase(log, "area exit");
        return log;
    };
    const auto leave = [](Area* area) { area->removeFromParent(); };
    const auto disable = [](Area* area) { area->setTouchEnabled(false); };
    const auto silence = [&](Area*) { dispatcher.setDelivery(false); };
    for (const auto& act : std::vector<std::function<void(Area*)>>{leave, disable, silence}) {
        // The cancel waits until "began" is over and comes in place of the move.
        EXPECT_THAT(play("began", act), ElementsAre("area began", ".", "area cancelled", "."));
        EXPECT_THAT(play("moved", act),
                    ElementsAre("area began", ".", "area moved", ".", "area cancelled", "."));
        // A touch that is already ending is not cancelled as well.
        EXPECT_THAT(play("ended", act), ElementsAre("area began", ".", "area moved", ".", "area ended", "."));
    }
}

TEST_F(Touches, AreNoTapWhenNobodySawThemLifted) {
    add("area");
    stage.touch().down(10, 10);
    stage.stepFrames();
    stage.touch().down(20, 20);
    stage.stepFrames();
    // The second landing without a lift in between proves the first finger lost, so it is
    // cancelled and does not count as ended.
    EXPECT_THAT(told(), ElementsAre("area began", "area cancelled", "area began"));
}

TEST_F(Touches, ReachNobodyUntilLiftedWhenTheyLandWithDeliveryOff) {
    add("area");
    dispatcher.setDelivery(false);
    stage.touch().down(10, 10);
    stage.stepFrames();
    dispatcher.setDelivery(true);
    stage.touch().move(20, 20);
    stage.touch().up();
    stage.stepFrames();
    // Switching delivery on again does not hand over a finger that landed before. The next one is
    // delivered as usual.
    EXPECT_THAT(told(), ElementsAre());
    EXPECT_THAT(asked(), ElementsAre("area began"));
}

TEST_F(Touches, NobodyClaimsComeInSets) {
    struct Board : Layer {
        // Writes the id of each finger with its previous and current x, so "1:100>120" is finger 1
        // going from 100 to 120.
        void note(const char* what, TouchSet* touches) {
            std::string line = what;
            for (const Ref<Touch>& touch : *touches) {
                const Point from = touch->getPreviousLocation();
                const Point to = touch->getLocation();
                char text[64];
                std::snprintf(text, sizeof text, " %d:%g>%g", touch->getId(), from.x, to.x);
                line += text;
            }
            g_log.push_back(line);
        }
        void touchesBegan(TouchSet* touches, Event*) override { note("began", touches); }
        void touchesMoved(TouchSet* touches, Event*) override { note("moved", touches); }
        void touchesEnded(TouchSet* touches, Event*) override { note("ended", touches); }
        void touchesCancelled(TouchSet* touches, Event*) override { note("cancelled", touches); }
    };
    const Ref<Board> board = Ref<Board>::adopt(new Board);
    board->setTouchEnabled(true);
    stage.scene()->addChild(board);
    Area* button = add("button");
    stage.touch(0).down(10, 0);
    stage.stepFrames();
    // Finger 0 belongs to the button and stays down to the end, yet it must not appear in any of
    // the board's sets.
    EXPECT_THAT(told(), ElementsAre("button began"));
    button->setVisible(false);

    stage.touch(1).down(100, 0);
    stage.touch(2).down(200, 0);
    stage.stepFrames();
    // Each landing is a call of its own, and the set holds the unclaimed fingers already down as
    // well. A new finger's previous x is 0, and finger 1 has caught up to 100>100 by the second
    // call.
    EXPECT_THAT(told(), ElementsAre("began 1:0>100", "began 1:100>100 2:0>200"));
    stage.touch(1).move(110, 0);
    stage.touch(2).move(190, 0);
    stage.touch(1).move(120, 0);
    stage.stepFrames();
    // Three moves in one frame become one call, from where each finger was before to where it is
    // last: finger 1 skips 110.
    EXPECT_THAT(told(), ElementsAre("moved 1:100>120 2:200>190"));
    stage.touch(2).move(180, 0);
    stage.stepFrames();
    // A resting finger is listed too, with equal positions.
    EXPECT_THAT(told(), ElementsAre("moved 1:120>120 2:190>180"));
    stage.touch(1).up();
    stage.stepFrames();
    // Unlike the sets for landing and moving, this one has just the lifted finger.
    EXPECT_THAT(told(), ElementsAre("ended 1:120>120"));
    board->removeFromParent();
    EXPECT_THAT(told(), ElementsAre("cancelled 2:190>180"));
}

}  // namespace
