/*
 * Checks when the scheduler calls its targets, by moving a test stage on in steps of known length
 * and counting what arrives. Plain objects ask the scheduler directly, while nodes ask through
 * themselves and rest when they are off stage. Some targets run a callable inside their call,
 * which ends, starts or destroys timers while the scheduler is busy with the same frame.
 */
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "engine/stage/Scheduler.h"
#include "engine/testing/TestStage.h"

#include <functional>
#include <gmock/gmock.h>

namespace {

using namespace engine;
using testing::ElementsAre;

class Manager : public Object {
public:
    void call(float seconds) {
        times.push_back(seconds);
        then();
    }
    void other(float) { ++others; }
    std::vector<float> times;
    int others = 0;
    std::function<void()> then = [] {};
};

class Timers : public testing::Test {
protected:
    // As the first member, the stage is built before the scheduler is asked for, and it outlives
    // the manager.
    TestStage stage;
    Scheduler& scheduler = Director::shared().getScheduler();
    Ref<Manager> manager = Ref<Manager>::adopt(new Manager);
};

TEST_F(Timers, KeepTheirRhythmInStepsOfATenth) {
    struct Case {
        float interval;
        // The number of calls, with 0 for no limit: 2 at an interval of 1 gives frames 10 and 20
        // and then nothing.
        int repeat;
        // Unless it is 0, it stands in for the first interval: 0.3 before an interval of 1 gives
        // frames 3, 13 and 23.
        float delay;
        std::vector<int> frames;  // in which there is a call, of thirty
    };
    // A late call does not push back the next: an interval of 0.25 is due at 0.25, 0.5, 0.75, 1
    // and 1.25 seconds, hence frames 3, 5, 8, 10 and 13.
    const std::vector<Case> cases = {
        {1, 0, 0, {10, 20, 30}}, {1, 2, 0, {10, 20}},       {0, 3, 0, {1, 2, 3}},
        {0, 1, 0.5f, {5}},       {1, 0, 0.3f, {3, 13, 23}}, {0.25f, 5, 0, {3, 5, 8, 10, 13}},
    };
    for (const Case& each : cases) {
        scheduler.schedule(manager.get(), &Manager::call, each.interval, each.repeat, each.delay);
        std::vector<int> frames;
        for (int frame = 1; frame <= 30; ++frame) {
            manager->times.clear();
            stage.step(0.1f);
            if (!manager->times.empty()) frames.push_back(frame);
        }
        EXPECT_EQ(frames, each.frames) << each.interval << " " << each.repeat << " " << each.delay;
        scheduler.unscheduleAll(manager);
    }
}

TEST_F(Timers, CatchUpWithOneCallAFrame) {
    scheduler.schedule(manager.get(), &Manager::call, 1.0f);
    stage.step(2.5f);
    stage.step(0.25f, 2);
    // The calls due after 1, 2 and 3 seconds come at 2.5, 2.75 and 3, and each is told the time
    // that really passed instead of the interval.
    EXPECT_THAT(manager->times, ElementsAre(2.5f, 0.25f, 0.25f));
}

TEST_F(Timers, MayEndAndStartInsideACall) {
    const Ref<Manager> second = Ref<Manager>::adopt(new Manager);
    Ref<Manager> third = Ref<Manager>::adopt(new Manager);
    scheduler.schedule(manager.get(), &Manager::call, 0);
    scheduler.schedule(second.get(), &Manager::call, 0);
    scheduler.schedule(third.get(), &Manager::call, 0);
    manager->then = [&] {
        scheduler.unschedule(second.get(), &Manager::call);
        third = nullptr;
        // A hundred requests for the same method of the same target make one timer, so the two
        // later frames bring two calls.
        for (int i = 0; i < 100; ++i)
            scheduler.schedule(manager.get(), &Manager::other, 0);
        scheduler.unschedule(manager.get(), &Manager::call);
    };
    stage.step(0.1f);
    EXPECT_EQ(manager->others, 0);  // not in the frame of scheduling
    stage.step(0.1f, 2);
    EXPECT_EQ(manager->times.size(), 1);
    EXPECT_EQ(manager->others, 2);
    EXPECT_TRUE(second->times.empty());
}

TEST_F(Timers, RestWhilePaused) {
    // The last argument lets the timer start paused, so only the second of the three steps brings
    // a call.
    scheduler.schedule(manager.get(), &Manager::call, 0, 0, 0, true);
    stage.step(0.1f);
    scheduler.resumeTarget(manager);
    stage.step(0.1f);
    scheduler.pauseTarget(manager);
    stage.step(0.1f);
    EXPECT_EQ(manager->times.size(), 1);
}

/// Counts what time does to it.
class Figure : public Node {
public:
    bool init() {
        scheduleUpdate();
        schedule(&Figure::timer);
        Director::shared().getScheduler().schedule(this, &Figure::always, 0);
        return true;
    }
    void update(float) override {
        ++updates;
        then();
    }
    void timer(float) { ++timers; }
    void always(float) { ++calls; }
    int updates = 0, timers = 0, calls = 0;
    std::function<void()> then = [] {};
};

TEST_F(Timers, OfANodeRestWhileItIsOffStage) {
    const Ref<Figure> figure = make<Figure>();
    stage.step(0.1f);
    EXPECT_EQ(figure->updates + figure->timers, 0);
    EXPECT_EQ(figure->calls, 1);  // asked of the scheduler itself
    stage.scene()->addChild(figure);
    stage.step(0.1f);
    figure->removeFromParent(false);
    stage.step(0.1f);
    stage.scene()->addChild(figure);
    // An invisible node is still on stage, so its second update comes in this step.
    figure->setVisible(false);
    stage.step(0.1f);
    EXPECT_EQ(figure->updates, 2);
    EXPECT_EQ(figure->timers, 2);
    // Without the false used above, removal ends the timers for good, and adding the node again
    // does not revive them.
    figure->removeFromParent();
    stage.scene()->addChild(figure);
    stage.step(0.1f);
    EXPECT_EQ(figure->updates, 2);
    EXPECT_EQ(figure->timers, 2);
    EXPECT_EQ(figure->calls, 4);
}

TEST_F(Timers, UpdatesMayEndEachOther) {
    const Ref<Figure> first = make<Figure>();
    const Ref<Figure> second = make<Figure>();
    // Held only weakly, so that its removal during the update of the first can destroy it.
    WeakRef<Figure> third = make<Figure>();
    for (Figure* figure : {first.get(), second.get(), third.get()})
        stage.scene()->addChild(figure);
    first->then = [&] {
        second->unscheduleUpdate();
        if (third) third->removeFromParent();
        first->unscheduleUpdate();
    };
    stage.step(0.1f, 3);
    EXPECT_EQ(first->updates, 1);
    EXPECT_EQ(second->updates, 0);
    EXPECT_FALSE(third);
}

TEST_F(Timers, ThatAPausedNodeSchedulesWaitForItToResume) {
    struct Ticker : Node {
        void tick(float) { ++ticks; }
        int ticks = 0;
    };
    auto* ticker = make<Ticker>();
    stage.scene()->addChild(ticker);
    // Paused before it has this timer: the timer has to take over the state of its target.
    scheduler.pauseTarget(ticker);
    ticker->schedule(&Ticker::tick);
    stage.step(0.1f, 3);
    EXPECT_EQ(ticker->ticks, 0);
    scheduler.resumeTarget(ticker);
    stage.step(0.1f, 3);
    EXPECT_EQ(ticker->ticks, 3);
}

}  // namespace
