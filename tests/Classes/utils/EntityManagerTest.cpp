/*
 * Runs the entity pool, the gapless array and the object counter through their edge cases.
 * Entities go in with addEntityToActive, run in updateEntities and, once finished, are put aside
 * for fetchEntity or deleted. Spark counts its living instances and calls hooks from update and
 * finish, so a test can change the pool while it walks over its entities and then see what was
 * destroyed.
 */
#include "Classes/utils/EntityManager.h"
#include "engine/base/Log.h"

#include <functional>
#include <gmock/gmock.h>
#include <string>

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

class Spark : public Entity {
public:
    explicit Spark(int kind = 1) {
        id = kind;
        ++s_alive;
    }
    ~Spark() override { --s_alive; }
    void update(float) override {
        // Counted before the hook, so a hook already sees its own run.
        ++updates;
        if (onUpdate) onUpdate();
    }
    void finish() override {
        Entity::finish();
        if (onFinish) onFinish();
    }

    int updates = 0;
    std::function<void()> onUpdate;
    std::function<void()> onFinish;
    // Shared by the tests of one process, so each has to end with 0 or the next one's counts are
    // off.
    static inline int s_alive = 0;
};

class Follower : public EntityListener {
public:
    void onTargetFinish() override { ++told; }
    int told = 0;
};

TEST(CompactArray, StaysWithoutGapsAndWithinItsCapacity) {
    int numbers[5];
    CompactArray<int> array(4);
    for (int i = 0; i < 4; ++i)
        EXPECT_TRUE(array.add(&numbers[i]));
    EXPECT_FALSE(array.add(&numbers[4]));
    EXPECT_TRUE(array.remove(&numbers[1]));
    EXPECT_FALSE(array.remove(&numbers[1]));
    EXPECT_FALSE(array.remove(nullptr));
    // Later pointers move up and keep their order; the last one is not swapped into the gap.
    EXPECT_THAT(std::vector(array.begin(), array.end()), ElementsAre(&numbers[0], &numbers[2], &numbers[3]));
    EXPECT_TRUE(array.add(&numbers[4]));
    EXPECT_EQ(array.getFirst(), &numbers[0]);
    array.clear();
    EXPECT_EQ(array.getFirst(), nullptr);
}

TEST(EntityManager, UsesFinishedEntitiesAgainInTheirOrder) {
    EntityManager pool(8, 2);
    EXPECT_EQ(pool.fetchEntity<Spark>(1), nullptr);
    Spark* sparks[] = {new Spark, new Spark, new Spark(2), new Spark};
    for (Spark* spark : sparks)
        pool.addEntityToActive(spark);
    sparks[1]->onUpdate = [&] { sparks[1]->finish(); };
    pool.updateEntities(0.02f);
    EXPECT_EQ(pool.fetchEntity<Spark>(1), nullptr);  // only put aside in the next frame

    // With sparks[1] from the frame before, three of kind 1 are now finished and two can be put
    // aside. The order in the pool decides, not the time of finishing: 0 and 1 are kept, 3 is
    // deleted.
    sparks[0]->finish();
    sparks[3]->finish();
    pool.updateEntities(0.02f);
    std::vector<Entity*> running;
    pool.fetchActiveEntity(1, running);
    pool.fetchActiveEntity(2, running);
    EXPECT_THAT(running, ElementsAre(sparks[2]));
    EXPECT_EQ(Spark::s_alive, 3);  // the third of its kind found no room

    Spark* again = pool.fetchEntity<Spark>(1);
    EXPECT_EQ(again, sparks[0]);
    again->start();
    pool.addEntityToActive(again);
    pool.updateEntities(0.02f);
    // One update in the first frame and one now; none while it was finished.
    EXPECT_EQ(again->updates, 2);
    EXPECT_EQ(pool.fetchEntity<Spark>(1), sparks[1]);
    // A fetched entity belongs to its caller until it is added again.
    delete sparks[1];
}

TEST(EntityManager, RunsAddedEntitiesInTheSameFrameAndDropsThoseWithoutRoom) {
    EntityManager pool(2, 2);
    Spark* second = new Spark;
    Spark* third = new Spark;
    Follower follower;
    third->listener = &follower;
    Spark* first = new Spark;
    first->onUpdate = [&] {
        // The pool holds two and first is running, so second takes the last place. third is told
        // to finish and deleted only after the hook, which leaves two sparks alive.
        pool.addEntityToActive(second);
        pool.addEntityToActive(third);
        EXPECT_EQ(third->updates, 0);  // still there for its caller
    };
    pool.addEntityToActive(first);
    pool.updateEntities(0.02f);
    EXPECT_EQ(second->updates, 1);
    EXPECT_EQ(follower.told, 1);
    EXPECT_EQ(Spark::s_alive, 2);
}

TEST(EntityManager, CanBeClearedByARunningEntity) {
    EntityManager pool(4, 4);
    Follower follower;
    Spark* bomb = new Spark;
    Spark* next = new Spark;
    next->listener = &follower;
    // Clearing finishes next, whose hook adds another spark in the middle of it; the final 0 shows
    // that this one goes too.
    next->onFinish = [&] { pool.addEntityToActive(new Spark); };
    bomb->onUpdate = [&] {
        pool.clear();
        EXPECT_FALSE(pool.isAnyEntityActive());
        EXPECT_EQ(bomb->updates, 1);  // not destroyed while it runs
    };
    pool.addEntityToActive(bomb);
    pool.addEntityToActive(next);
    pool.updateEntities(0.02f);
    EXPECT_EQ(follower.told, 1);
    EXPECT_EQ(Spark::s_alive, 0);
}

TEST(EntityManager, FinishesAllBeforeTheFirstIsDestroyed) {
    // Added first and listening to target: if it were destroyed before target finished, target
    // would call a listener that is gone.
    struct Shadow : Spark, EntityListener {
        void onTargetFinish() override { ++updates; }
    };
    EntityManager pool(4, 4);
    auto* shadow = new Shadow;
    auto* target = new Spark;
    target->listener = shadow;
    pool.addEntityToActive(shadow);
    pool.addEntityToActive(target);
    pool.clear();
    EXPECT_EQ(Spark::s_alive, 0);
}

struct Counted : ObjectCounter<Counted, 2> {};

TEST(ObjectCounter, WarnsWhenThereAreTooManyAndWhenTheyAreGone) {
    std::vector<std::string> log;
    engine::Log::setSink([&](const std::string& line) { log.push_back(line); });
    {
        // The log in order: checkZero complains about the two alive, third makes 3 and passes the
        // threshold, its end returns to 2, and the end of the block brings 0. The last checkZero
        // writes nothing.
        Counted first;
        Counted second = first;
        Counted::checkZero();
        { const Counted third; }
    }
    Counted::checkZero();
    // The sink refers to the local log, so it must not outlive this test.
    engine::Log::setSink(nullptr);
    EXPECT_THAT(log, ElementsAre(HasSubstr("expected to be 0 but not"), HasSubstr("Count: 3, Threshold: 2"),
                                 HasSubstr("lower to threshold"), HasSubstr("lower to 0")));
}

}  // namespace
