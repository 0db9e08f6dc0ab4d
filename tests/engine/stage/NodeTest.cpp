/*
 * Checks the tree of nodes: the order of drawing and entering, changes made in the middle of
 * either, and what opacity, colour and place children get from their parents. Named nodes write to
 * g_log as they enter, exit and are drawn, and run hooks by which a test can interfere. told()
 * hands out the log and empties it, so a call sees only what came since the last one. The
 * fixture's root is on stage from the start, so whatever is added to it enters at once.
 */
#include "engine/draw/Renderer.h"
#include "engine/stage/Layer.h"
#include "engine/stage/Node.h"
#include "engine/stage/ParallaxNode.h"
#include "engine/stage/Scene.h"
#include "engine/testing/TestStage.h"

#include <functional>
#include <gmock/gmock.h>

namespace {

using namespace engine;
using testing::ElementsAre;

std::vector<std::string> g_log;

class Named : public Node {
public:
    bool init(std::string name) {
        m_name = std::move(name);
        return true;
    }
    // The name is written before the base lets the children enter, so parents come first in the
    // log. The hook runs when the children are in.
    void onEnter() override {
        g_log.push_back(m_name + " enter");
        Node::onEnter();
        then();
    }
    // The other way round than on entry: the children have left before the parent writes its line.
    void onExit() override {
        Node::onExit();
        g_log.push_back(m_name + " exit");
    }
    void draw(Renderer&) override {
        g_log.push_back(m_name);
        whenDrawn();
    }
    std::function<void()> then = [] {};
    std::function<void()> whenDrawn = [] {};

private:
    std::string m_name;
};

std::vector<std::string> told() {
    return std::exchange(g_log, {});
}

class Nodes : public testing::Test {
protected:
    Nodes() {
        stage.scene()->addChild(root);
        told();
    }
    Named* add(const std::string& name, int z = 0) {
        auto* node = make<Named>(name);
        root->addChild(node, z);
        return node;
    }
    TestStage stage;
    Ref<Named> root = make<Named>("root");
};

TEST_F(Nodes, AreDrawnByZThenByOrderOfAdding) {
    Named* first = add("first", 1);
    add("second", 1);
    add("behind", -1);
    add("middle");
    told();
    EXPECT_TRUE(root->needsSorting());
    stage.stepFrames();
    EXPECT_FALSE(root->needsSorting());
    // Children below zero are drawn before their parent, the others after it, and equal z goes by
    // the order of adding.
    EXPECT_THAT(told(), ElementsAre("behind", "root", "middle", "first", "second"));
    first->setZOrder(2);
    EXPECT_TRUE(root->needsSorting());
    stage.stepFrames();
    EXPECT_THAT(told(), ElementsAre("behind", "root", "middle", "second", "first"));
    // Sorting is for drawing alone: getChildren() keeps the order of adding, so the node drawn
    // last is still at the front.
    EXPECT_EQ(root->getChildren().front().get(), first);
    root->setVisible(false);
    stage.stepFrames();
    EXPECT_THAT(told(), ElementsAre());
}

TEST_F(Nodes, MayLeaveWhileTheyAreDrawn) {
    WeakRef<Named> first = add("first");
    Named* second = add("second");
    add("third");
    // This frame empties the autorelease pool, which leaves root as the only owner of the three.
    stage.stepFrames();
    told();
    // The hook is stored in the node it removes, so drawing has to keep that node alive until the
    // hook returns. `second` loses its turn, while `third` must not be skipped.
    first->whenDrawn = [&] {
        first->removeFromParent();
        second->removeFromParent();
        EXPECT_TRUE(first);
    };
    stage.stepFrames();
    EXPECT_FALSE(first);
    EXPECT_THAT(told(), ElementsAre("root", "first", "first exit", "second exit", "third"));
    stage.stepFrames();
    EXPECT_THAT(told(), ElementsAre("root", "third"));
}

TEST_F(Nodes, EnterOnceWhenTheyAreAddedByTheirParentsEntry) {
    const Ref<Named> parent = make<Named>("parent");
    parent->addChild(make<Named>("early"));
    // The parent is running by the time its hook is called, so "late" enters on being added and
    // must not be entered again by the parent.
    parent->then = [&] { parent->addChild(make<Named>("late")); };
    root->addChild(parent);
    EXPECT_THAT(told(), ElementsAre("parent enter", "early enter", "late enter"));
    parent->removeFromParent();
    EXPECT_THAT(told(), ElementsAre("early exit", "late exit", "parent exit"));
}

TEST_F(Nodes, StayOffStageWhenASiblingTakesTheirParentAwayAsItEnters) {
    const Ref<Named> dialog = make<Named>("dialog");
    auto* first = make<Named>("first");
    auto* second = make<Named>("second");
    dialog->addChild(first);
    dialog->addChild(second);
    // Takes the dialog away while it is still letting its children enter; `second` must not be
    // entered after that.
    first->then = [&] { dialog->removeFromParent(); };
    root->addChild(dialog);
    EXPECT_FALSE(first->isRunning());
    EXPECT_FALSE(second->isRunning());
}

TEST_F(Nodes, WithAParentCannotBeAddedAgain) {
    Named* child = add("child");
    stage.scene()->addChild(child);
    EXPECT_EQ(child->getParent(), root.get());
    // The one child is root: the second addChild() was refused and changed nothing.
    EXPECT_EQ(stage.scene()->getChildrenCount(), 1);
}

TEST_F(Nodes, FadeAndTintTheirChildrenThroughEveryCascadingLevel) {
    Named* child = add("child");
    const Ref<Node> grandchild = make<Node>();
    child->addChild(grandchild);
    grandchild->setOpacity(100);
    root->setOpacity(128);
    EXPECT_EQ(grandchild->getDisplayedOpacity(), 100);
    root->setCascadeOpacity(true);
    child->setCascadeOpacity(true);
    // 50 in whole numbers. `child` passes on the 128 of root because both levels cascade; with
    // root alone it would end at `child`.
    EXPECT_EQ(grandchild->getDisplayedOpacity(), 100 * 128 / 255);
    child->setOpacity(0);
    EXPECT_EQ(grandchild->getDisplayedOpacity(), 0);
    EXPECT_EQ(grandchild->getOpacity(), 100);
    grandchild->removeFromParent();
    EXPECT_EQ(grandchild->getDisplayedOpacity(), 100);

    // Also when its parent dies instead of letting it go.
    Ref<Node> shade = make<Node>();
    shade->setCascadeOpacity(true);
    shade->setOpacity(10);
    shade->addChild(grandchild);
    // Empties the pool, so `shade` holds the last reference and setting it to null destroys the
    // node.
    AutoreleaseScope::drain();
    shade = nullptr;
    EXPECT_EQ(grandchild->getDisplayedOpacity(), 100);

    child->setCascadeColor(true);
    child->setColor({255, 0, 51});
    grandchild->setColor({100, 100, 100});
    child->addChild(grandchild);
    // Worked out channel by channel: 100 * 255 / 255, 100 * 0 / 255 and 100 * 51 / 255.
    EXPECT_EQ(grandchild->getDisplayedColor(), (Color3B{100, 0, 20}));
}

// The right end is 50 from the anchor, 100 after scaling. Turned by 90 degrees it lies 100 below
// (200, 200), and root adds 10 to x, which makes (210, 100).
TEST_F(Nodes, TurnClockwiseAndScaleAroundTheirAnchor) {
    const Ref<Node> node = make<Node>();
    node->setContentSize({100, 50});
    node->setAnchorPoint({0.5f, 0.5f});
    node->setPosition({200, 200});
    node->setRotation(90);
    node->setScaleX(2);
    root->addChild(node);
    root->setPosition({10, 0});
    const auto isNear = [](Point point, Point expected) { return point.distance(expected) < 1e-3f; };
    // Its right end points down.
    EXPECT_TRUE(isNear(node->convertToWorldSpace({100, 25}), {210, 100}));
    EXPECT_TRUE(isNear(node->convertToNodeSpace({210, 100}), {100, 25}));
    // The box counts in the parent's coordinates, without the 10 of root: 50 wide and 200 high
    // around (200, 200).
    const Rect box = node->getBoundingBox();
    EXPECT_TRUE(isNear(box.origin, {175, 100}));
    EXPECT_TRUE(isNear({box.size.width, box.size.height}, {50, 200}));
}

TEST_F(Nodes, ThatAreLayersStandOnTheirCornerButGrowAroundTheirMiddle) {
    const Ref<Layer> layer = make<Layer>();
    EXPECT_EQ(layer->getContentSize(), (Size{960, 640}));
    layer->setPosition({10, 20});
    EXPECT_EQ(layer->getBoundingBox(), Rect(10, 20, 960, 640));
    layer->setScale(0.5f);
    // The middle stays at (490, 340); less half of 480 by 320, that gives (250, 180).
    EXPECT_EQ(layer->getBoundingBox(), Rect(250, 180, 480, 320));
    layer->setAnchorCounted(true);
    // Now the position is where the middle goes: 10 - 240 and 20 - 160.
    EXPECT_EQ(layer->getBoundingBox(), Rect(-230, -140, 480, 320));
}

TEST_F(Nodes, InAParallaxFollowAtTheirOwnSpeed) {
    const Ref<ParallaxNode> landscape = make<ParallaxNode>();
    const Ref<Node> near = make<Node>();
    const Ref<Node> far = make<Node>();
    landscape->add(near, 1, {1, 1}, {0, 0});
    landscape->add(far, 0, {0.5f, 0}, {30, 40});
    landscape->setPosition({-100, -10});
    EXPECT_EQ(near->getPosition(), Point());
    // `far` follows at half the speed in x and not at all in y: -100 * 0.5 + 30 = -20 and -10 * 0
    // + 40 = 40. As the landscape itself has moved by (-100, -10), the child's own position has to
    // be (80, 50) to make up for it.
    EXPECT_EQ(landscape->nodeToParent().apply(far->getPosition()), (Point{-20, 40}));
}

}  // namespace
