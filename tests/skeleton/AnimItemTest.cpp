/*
 * Plays packaged animations through AnimItem and checks which state it is in and what it tells its
 * delegate. The fixture is that delegate: every callback appends a word and the state's name to
 * `reports`, so the tests can check the order as well as the number of calls. `whenOver` lets a
 * test act from within onOver, while the item is still in the middle of its update.
 */
#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/AnimDelegate.h"
#include "skeleton/AnimEffectItem.h"
#include "skeleton/AnimItem.h"
#include "skeleton/Skeleton.h"
#include "tests/skeleton/PackageStage.h"

#include <functional>
#include <gmock/gmock.h>

namespace {

using testing::ElementsAre;

class AnimItemTest : public testing::Test, public AnimDelegate {
protected:
    void onOver(const std::string& state) override {
        reports.push_back("over " + state);
        // Called after the report is noted, so the report is there even if the hook drops the
        // item.
        if (whenOver) whenOver();
    }
    void onOverRepeat(const std::string& state) override { reports.push_back("repeat " + state); }
    void onKeyPoint(const std::string& state) override { reports.push_back("key " + state); }

    template <class Item = AnimItem>
    engine::Ref<Item> make() {
        auto item = engine::Ref<Item>::adopt(new Item(spine_war_unit_pikeman));
        item->setAnimDelegate(this);
        return item;
    }
    // Reaches the end exactly if the play has just begun. The player is asked for on each call
    // because a change of state brings another one with another duration.
    static void playToEnd(AnimItem& item) { item.update(item.getCurrentPlayer()->getDuration()); }

    PackageStage stage;
    std::vector<std::string> reports;
    std::function<void()> whenOver;
};

TEST_F(AnimItemTest, GoesOnWithTheSameOrTheNextState) {
    const auto item = make();
    item->update(1);  // idle
    // The second argument plays backward, the third asks for a loop.
    item->changePlayer("walk", false, true);
    playToEnd(*item);
    EXPECT_THAT(reports, ElementsAre("over walk", "repeat walk"));
    EXPECT_TRUE(item->getCurrentPlayer()->isPlaying());
    EXPECT_EQ(item->getCurStateCount(), 2);

    reports.clear();
    item->changePlayer("attack_1", false, false);
    item->setToNextState("stand");
    playToEnd(*item);
    // Both reports carry the name of the state that ended, although the item has moved on to
    // "stand" by the time update() returns.
    EXPECT_THAT(reports, ElementsAre("over attack_1", "repeat attack_1"));
    EXPECT_EQ(item->getCurState(), "stand");
    // The next state starts with fresh counters.
    EXPECT_EQ(item->getCurStateCount(), 0);
    EXPECT_EQ(item->getCurStateTotalDuration(), 0);

    reports.clear();
    playToEnd(*item);
    item->update(0.1F);
    // "over" comes once for a state, "repeat" again with the further update.
    EXPECT_THAT(reports, ElementsAre("over stand", "repeat stand", "repeat stand"));
    item->changePlayer("no such animation", false, true);
    // An unknown name is ignored and the running state stays.
    EXPECT_EQ(item->getCurState(), "stand");
}

TEST_F(AnimItemTest, LetsItsDelegateStartSomethingElseOrDropIt) {
    engine::Ref<AnimItem> item = make();
    item->changePlayer("walk", false, true);
    whenOver = [&] { item->changePlayer("death_1", false, false); };
    playToEnd(*item);
    // The delegate has started another state in onOver, so "repeat walk" must not follow: that
    // play is no longer the current one.
    EXPECT_THAT(reports, ElementsAre("over walk"));
    EXPECT_EQ(item->getCurState(), "death_1");

    whenOver = [&] {
        item->setAnimDelegate(nullptr);
        // Drops the test's reference while the item's own update() is still running. The item has
        // to outlive that call by itself, or update() would go on in freed memory.
        item = nullptr;
    };
    playToEnd(*item);
    EXPECT_EQ(item, nullptr);
}

TEST_F(AnimItemTest, PlaysBackwardFromTheEnd) {
    const auto item = make();
    item->changePlayer("death_1", true, false);
    item->update(0.01F);
    // The percentage is the place on the timeline and not the share already played: a backward
    // play begins near 1.
    EXPECT_GT(item->getCurrentPlayer()->getPercent(), 0.9F);
    item->changePlayer("death_1", false, false);
    item->update(0.01F);
    EXPECT_LT(item->getCurrentPlayer()->getPercent(), 0.1F);
}

TEST_F(AnimItemTest, TellsOfItsKeyPointOnceInAPlay) {
    const auto item = make();
    item->setKeyPointEnabled(true);
    item->setKeyPointTime(0.15F);
    item->changePlayer("attack_1", false, false);
    // The updates end at 0.1, 0.2, 0.3 and 0.4 s. The second one passes 0.15 and reports; the
    // later ones must not report again.
    for (const std::size_t told : {0, 1, 1, 1}) {
        item->update(0.1F);
        EXPECT_EQ(reports.size(), told);
    }
    // Replaying arms the key point anew, and the single step of 0.2 s passes it.
    item->replayPlayer();
    item->update(0.2F);
    EXPECT_EQ(reports.size(), 2U);
}

TEST_F(AnimItemTest, StandsInFrontOfWhatIsHigherUp) {
    const auto item = make();
    stage.scene()->addChild(item->getSkeleton());
    item->setPosition({10, 100});
    item->update(0);
    item->setPositionY(50);
    item->update(0);
    // The order follows the height of the last update, y 50, and not the earlier 100.
    EXPECT_EQ(item->getZOrder(), 590);

    // An item without a skeleton has nothing to place or hit: it stays at the origin whatever
    // position it is given.
    const auto empty = engine::Ref<AnimItem>::adopt(new AnimItem);
    empty->setPosition({10, 100});
    empty->update(1);
    EXPECT_EQ(empty->getPosition(), engine::Point());
    EXPECT_FALSE(empty->hitTest({}));
}

TEST_F(AnimItemTest, FinishesAnEffectAfterOnePlay) {
    const auto effect = make<AnimEffectItem>();
    effect->update(1);
    // Time that passes before an animation is chosen does not finish the effect.
    EXPECT_FALSE(effect->getIsFinished());
    // A loop is asked for, yet an effect ends after one play and never reports "repeat".
    effect->changePlayer("stand", false, true);
    playToEnd(*effect);
    effect->update(5);
    EXPECT_TRUE(effect->getIsFinished());
    EXPECT_THAT(reports, ElementsAre("over stand"));
}

TEST_F(AnimItemTest, PlaysOnASkeletonThatASubclassBrings) {
    // Opens the constructor that takes a finished skeleton instead of an asset's name.
    struct Walker : AnimItem {
        explicit Walker(Skeleton* skeleton) : AnimItem(skeleton) {}
    };
    Walker walker(stage.skeletons.createSkeletonByType(&ClassType::orge_none, false, nullptr));
    walker.setAnimDelegate(this);
    EXPECT_FALSE(walker.hasAnimation("fly"));
    ASSERT_TRUE(walker.hasAnimation("walk"));
    walker.changePlayer("walk", false, false);
    playToEnd(walker);
    EXPECT_THAT(reports, ElementsAre("over walk", "repeat walk"));
}

}  // namespace
