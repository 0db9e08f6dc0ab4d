/*
 * Loads units whose reading a test can hold up, so that a load can be stopped, restarted or
 * changed exactly while a unit is busy. During asyncLoad() a unit reads on a thread, and its end
 * reaches the group through engine::MainQueue. The tests run that queue themselves, so the group
 * doesn't move on to the next unit before they do.
 */
#include "Classes/utils/loadres/ResourceGroup.h"
#include "engine/base/MainQueue.h"

#include <gtest/gtest.h>
#include <pthread.h>
#include <thread>
#include <vector>

namespace {

/// Reads until it is allowed to end, and notes what is done to it.
class GateUnit : public ResourceUnit {
public:
    bool init(const std::string& name, float cost = 1, bool isOpen = true) {
        m_name = name;
        m_cost = cost;
        m_isOpen = isOpen;
        return true;
    }
    // The last reference must be dropped on the main thread, even when the reading outlasts the
    // group's interest in the unit.
    ~GateUnit() override {
        EXPECT_TRUE(engine::MainQueue::isMainThread());
        if (wasDeleted) *wasDeleted = true;
    }
    void open() {
        m_isOpen = true;
        m_isOpen.notify_all();
    }
    [[nodiscard]] std::string uniqName() const override { return m_name; }

    std::atomic<int> reads{0};
    std::vector<std::string> log;  // no lock: the thread and the game must take turns
    bool* wasDeleted = nullptr;

protected:
    void read() override {
        // Counted before the wait, so a test can tell that reading has begun while the gate is
        // still shut.
        ++reads;
        log.emplace_back("reads");
        // Returns at once if the gate is open already, so open() may come before or after the read
        // begins.
        m_isOpen.wait(false);
        log.emplace_back("read");
    }
    void letGo() override { log.emplace_back("let go"); }

private:
    std::string m_name;
    std::atomic<bool> m_isOpen{true};
};

class ResourceGroupTest : public testing::Test {
protected:
    // Waits before the group goes. A gate left shut would make this last for ever, so a test has
    // to open each one it shuts.
    ~ResourceGroupTest() override {
        ResourceUnit::waitForThreads();
        engine::MainQueue::run();
    }
    GateUnit& add(const std::string& name, float cost = 1, bool isOpen = true) {
        auto* unit = engine::make<GateUnit>(name, cost, isOpen);
        EXPECT_TRUE(group->addUnit(unit));
        return *unit;
    }
    template <class Condition>
    void runUntil(Condition condition) {
        for (int i = 0; i < 10'000 && !condition(); ++i) {
            engine::MainQueue::run();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        ASSERT_TRUE(condition());
    }
    void runToEnd() {
        runUntil([this] { return group->isEnd(); });
    }

    // The scope is declared first, so it is there for the units that add() makes and outlives the
    // group.
    const engine::AutoreleaseScope scope;
    const engine::Ref<ResourceGroup> group = engine::Ref<ResourceGroup>::adopt(new ResourceGroup);
};

TEST_F(ResourceGroupTest, LoadsOneUnitAfterTheOtherAndShowsHowFarItIs) {
    GateUnit& first = add("b", 30, false);
    GateUnit& second = add("a", 70, false);
    // A group that isn't loading counts as complete.
    EXPECT_EQ(group->loadingProcess(1), 1);
    group->asyncLoad();
    EXPECT_EQ(group->curUnitName(), "b");
    EXPECT_EQ(group->loadingProcess(2), 0) << "the speed is not known yet";
    first.open();
    runUntil([&] { return second.reads > 0; });
    EXPECT_FLOAT_EQ(group->loadingProcess(0), 0.3f);
    // The first unit, with a cost of 30, took the time of 2 passed in above, which makes a speed
    // of 15. Another 2 give (30 + 2 * 15) / 100 = 0.6.
    EXPECT_FLOAT_EQ(group->loadingProcess(2), 0.6f);
    EXPECT_FLOAT_EQ(group->loadingProcess(100), 1);
    EXPECT_FALSE(group->isEnd());
    second.open();
    runToEnd();
    EXPECT_EQ(group->curUnitName(), "");

    add("late");
    EXPECT_TRUE(group->isEnd()) << "nobody would load it";
}

TEST_F(ResourceGroupTest, LoadsOnADeviceThatHasNoThreadLeft) {
    pthread_attr_t usual;
    pthread_attr_t impossible;
    ASSERT_EQ(pthread_getattr_default_np(&usual), 0);
    ASSERT_EQ(pthread_attr_init(&impossible), 0);
    // No thread can get a stack of 2^50 bytes, so starting one with the default attributes fails
    // and the unit has to be read without it.
    ASSERT_EQ(pthread_attr_setstacksize(&impossible, std::size_t{1} << 50), 0);
    ASSERT_EQ(pthread_setattr_default_np(&impossible), 0);
    GateUnit& unit = add("a");
    group->asyncLoad();
    // The attributes hold for the whole process, so they are put back before anything else wants a
    // thread.
    EXPECT_EQ(pthread_setattr_default_np(&usual), 0);
    runToEnd();
    EXPECT_EQ(unit.reads, 1);
}

TEST_F(ResourceGroupTest, ShowsAProgressThatIsANumberWhenNoTimeHasPassed) {
    add("a");
    GateUnit& second = add("b", 1, false);
    group->asyncLoad();
    runUntil([&] { return second.reads > 0; });
    // The first unit ended with no time counted, so no speed can be derived from it; the result is
    // plainly 1 of 2.
    EXPECT_FLOAT_EQ(group->loadingProcess(0), 0.5f);
    second.open();
}

TEST_F(ResourceGroupTest, BeginsAgainWhileAUnitOfAStoppedLoadIsStillReading) {
    GateUnit& first = add("a", 1, false);
    GateUnit& second = add("b");
    group->asyncLoad();
    group->stopLoad();
    EXPECT_TRUE(group->isEnd());
    // The first unit is still reading for the stopped load when the second load begins. Its end
    // must not carry either of them on to the next unit.
    group->asyncLoad();
    group->stopLoad();
    first.open();
    ResourceUnit::waitForThreads();
    engine::MainQueue::run();
    EXPECT_EQ(second.reads, 0);

    group->asyncLoad();
    runToEnd();
    EXPECT_EQ(second.reads, 1);
}

TEST_F(ResourceGroupTest, KeepsARemovedUnitUntilItHasRead) {
    GateUnit& first = add("a", 1, false);
    GateUnit& second = add("b", 1, false);
    GateUnit& third = add("c");
    bool wasDeleted = false;
    first.wasDeleted = &wasDeleted;
    group->asyncLoad();
    group->removeUnit("a");
    // Drops the pool's reference, so that only the reading still keeps the unit alive.
    engine::AutoreleaseScope::drain();
    EXPECT_FALSE(wasDeleted);
    EXPECT_EQ(group->curUnitName(), "b");
    first.open();
    runUntil([&] { return wasDeleted; });
    EXPECT_EQ(group->curUnitName(), "b") << "its end counts for no other unit";
    second.open();
    runToEnd();
    EXPECT_EQ(third.reads, 1);
    // Of the three costs of 1, that of the removed unit is gone; removing it a second time takes
    // nothing off.
    EXPECT_FLOAT_EQ(group->getTotalCost(), 2);
    group->removeUnit("a");
    EXPECT_FLOAT_EQ(group->getTotalCost(), 2);
}

TEST_F(ResourceGroupTest, LetsGoOfAUnitAsSoonAsItHasRead) {
    using Log = std::vector<std::string>;
    GateUnit& unit = add("a", 1, false);
    group->asyncLoad();
    group->stopLoad();
    group->resycle();
    unit.open();
    ResourceUnit::waitForThreads();
    // The log has no lock, so it is looked at only after the threads are done. Letting go waits
    // for the main queue.
    EXPECT_EQ(unit.log, (Log{"reads", "read"}));
    engine::MainQueue::run();
    EXPECT_EQ(unit.log, (Log{"reads", "read", "let go"}));

    // Whoever wants it again in the meantime gets it.
    group->asyncLoad();
    group->resycle();
    group->syncLoad();
    runToEnd();
    EXPECT_EQ(unit.log.back(), "read");
}

}  // namespace
