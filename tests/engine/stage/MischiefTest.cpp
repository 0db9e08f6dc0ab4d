/*
 * Throws random acts at the stage, also from inside the callbacks of its nodes, and checks after
 * each frame that the tree still holds together. Crowd::doSomething() picks an act; a Member calls
 * it again from its callbacks, so acts nest while the engine is in the middle of entering, drawing
 * or handing out touches. The choices come from one seeded generator. Members reach the crowd by a
 * plain pointer, so it has to outlive them.
 */
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/NotificationCentre.h"
#include "engine/stage/Scheduler.h"
#include "engine/testing/TestStage.h"

#include <algorithm>
#include <gtest/gtest.h>
#include <random>

namespace {

using namespace engine;

/// A crowd in which everybody does something foolish whenever they are called.
class Crowd {
public:
    explicit Crowd(unsigned seed) : m_random(seed) {}
    void doSomething();
    /// Nobody acts any more, nor holds anybody by an action.
    void rest();
    /// Whether those below the running scene are on stage, and nobody else is.
    bool isInOrder() const;
    // `count` must be above zero, as it divides. The result runs from 0 to count - 1, so pick(5) -
    // 2 lies between -2 and 2.
    int pick(int count) { return static_cast<int>(m_random() % static_cast<unsigned>(count)); }

private:
    class Member;
    Member* anybody();
    Action* anyAction();

    std::mt19937 m_random;
    // Weak, so that a member really dies when the stage lets go of it; anybody() sweeps out the
    // dead.
    std::vector<WeakRef<Member>> m_members;
    // Keeps some members alive beyond their removal, so that they can be added again or acted on
    // while off stage.
    std::vector<Ref<Member>> m_kept;
    // How many acts are under way inside each other. At 5 doSomething() does nothing.
    int m_depth = 0;
};

class Crowd::Member : public Layer {
public:
    bool init(Crowd* crowd) {
        m_crowd = crowd;
        return true;
    }
    void act() { m_crowd->doSomething(); }
    void hear(Object*) { act(); }
    void timer(float) { act(); }
    void update(float) override { act(); }
    void draw(Renderer&) override { act(); }
    // The base goes first, so the act meets a node that is already on stage and may take it off
    // again before the caller gets control back.
    void onEnter() override {
        Layer::onEnter();
        act();
    }
    void onExit() override {
        Layer::onExit();
        act();
    }
    // The act may have removed this very node, and m_crowd is read after it, so the caller must
    // hold the node meanwhile.
    bool ccTouchBegan(Touch*, Event*) override {
        act();
        return m_crowd->pick(2) == 0;
    }
    void ccTouchMoved(Touch*, Event*) override { act(); }
    void ccTouchEnded(Touch*, Event*) override { act(); }
    void ccTouchCancelled(Touch*, Event*) override { act(); }
    void touchesBegan(TouchSet*, Event*) override { act(); }
    void touchesMoved(TouchSet*, Event*) override { act(); }
    void touchesEnded(TouchSet*, Event*) override { act(); }
    void touchesCancelled(TouchSet*, Event*) override { act(); }

private:
    Crowd* m_crowd = nullptr;
};

// Adds a newcomer on each call while fewer than 60 are alive, so the list is not empty when pick()
// needs a count above zero. A newcomer has no other owner than the autorelease pool, so callers
// that go on working with it take a Ref.
Crowd::Member* Crowd::anybody() {
    std::erase_if(m_members, [](const WeakRef<Member>& member) { return !member; });
    if (m_members.size() < 60) m_members.emplace_back(make<Member>(this));
    return m_members[pick(static_cast<int>(m_members.size()))].get();
}

Action* Crowd::anyAction() {
    Action* call = make<Call>(anybody(), &Member::act);
    switch (pick(5)) {
        case 0:
            return call;
        case 1:
            return make<Forever>(make<Sequence>(make<Delay>(0.1f), call));
        case 2:
            return make<Together>(call, make<Blink>(0.3f, 2), make<RemoveSelf>());
        case 3:
            return make<Sequence>(call, call->copy(), make<FadeOut>(0.1f));
        default:
            return make<Ease>(make<MoveBy>(0.2f, Point{5, 5}), Ease::Curve::BounceOut);
    }
}

void Crowd::doSomething() {
    if (m_depth == 5) return;
    ++m_depth;
    // Held for the whole act, which may remove either of them and, through nested acts, drop the
    // last other reference.
    const Ref<Member> one = anybody();
    const Ref<Member> other = anybody();
    Director& director = Director::shared();
    switch (pick(18)) {
        case 0:
        case 1:
            // Only the childless, so that nobody becomes their own ancestor.
            if (!other->getParent() && other->getChildrenCount() == 0 && one != other) {
                one->addChild(other, pick(5) - 2);
            }
            break;
        case 2:
            if (!one->getParent()) director.getRunningScene()->addChild(one);
            break;
        case 3:
            one->removeFromParent(pick(2) == 0);
            break;
        case 4:
            one->removeAllChildren();
            break;
        case 5:
            one->runAction(anyAction());
            break;
        case 6:
            one->stopAllActions();
            break;
        case 7:
            one->setTouchMode(pick(2) ? Layer::TouchMode::OneByOne : Layer::TouchMode::Sets);
            one->setTouchEnabled(pick(3) > 0);
            break;
        case 8:
            one->setTouchPriority(pick(3));
            break;
        case 9:
            pick(3) ? one->scheduleUpdate() : one->unscheduleUpdate();
            break;
        case 10:
            pick(3) ? one->schedule(&Member::timer) : one->unscheduleAll();
            break;
        case 11:
            director.getTouchDispatcher().setDelivery(pick(4) > 0);
            break;
        case 12:
            one->setZOrder(pick(5) - 2);
            break;
        case 13:
            m_kept.push_back(one);
            break;
        case 14:
            m_kept.clear();
            break;
        case 15:
            NotificationCentre::shared().add(one.get(), &Member::hear, "news");
            break;
        case 16:
            NotificationCentre::shared().post("news");
            break;
        default:
            // One act in 18 comes here and one in 20 of those replaces the scene, about one in
            // 360, so a scene lasts a while before its whole crowd goes with it.
            if (pick(20) == 0) director.replace(make<Scene>());
            break;
    }
    --m_depth;
}

void Crowd::rest() {
    // Set before anybody is let go: at this depth doSomething() returns at once, so nothing is
    // added to m_members while the loop walks it. It is not set back, so the teardown of the stage
    // starts no acts either.
    m_depth = 5;
    m_kept.clear();
    for (const WeakRef<Member>& member : m_members) {
        if (member) member->cleanup();
    }
}

bool Crowd::isInOrder() const {
    // Comparing a member with its direct parent is enough, since the rule carries from parent to
    // parent up to a scene. Without a parent a member must be off stage; the dead are skipped.
    return std::all_of(m_members.begin(), m_members.end(), [](const WeakRef<Member>& member) {
        const Node* parent = member ? member->getParent() : nullptr;
        return !member || member->isRunning() == (parent && parent->isRunning());
    });
}

TEST(Stage, SurvivesWhateverItsNodesDoWhenTheyAreCalled) {
    for (unsigned seed = 0; seed < 5; ++seed) {
        Crowd crowd(seed);
        // Declared after the crowd and so destroyed before it, while leaving members can still
        // call it.
        TestStage stage;
        for (int frame = 0; frame < 200; ++frame) {
            crowd.doSomething();
            TestStage::Finger& finger = stage.touch(crowd.pick(3));
            const auto x = static_cast<float>(crowd.pick(960));
            // The finger's state is not looked at, so a move or an up may come without a down, and
            // a down may come twice.
            switch (crowd.pick(3)) {
                case 0:
                    finger.down(x, 100);
                    break;
                case 1:
                    finger.move(x, 200);
                    break;
                default:
                    finger.up();
                    break;
            }
            stage.step(0.05f);
            ASSERT_TRUE(stage.scene()->isRunning());
            ASSERT_TRUE(crowd.isInOrder()) << "seed " << seed << ", frame " << frame;
        }
        crowd.rest();
    }
}

}  // namespace
