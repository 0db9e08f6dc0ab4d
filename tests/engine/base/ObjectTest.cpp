/*
 * Checks that weak references are already empty when a destructor starts, and that a callback
 * keeps its target alive through a call but not beyond it.
 */
#include "engine/base/Callback.h"
#include "engine/base/Object.h"

#include <gtest/gtest.h>

namespace {

using namespace engine;

class Mixin {
public:
    virtual ~Mixin() = default;
    int mixed(int value) { return value + m_base; }

private:
    int m_base = 10;
};

class Player : public Object, public Mixin {
public:
    bool init() { return true; }
    ~Player() override {
        // Members outlive the destructor's body, so self can still be asked here.
        if (died) *died = !self;
    }
    int dismiss(int value) {
        g_only = nullptr;
        return value + m_value;  // still there: the call holds it
    }
    static inline Ref<Player> g_only;
    WeakRef<Player> self{this};
    bool* died = nullptr;

private:
    int m_value = 5;
};

TEST(Object, IsGoneForWatchersWhenItsDestructorStarts) {
    bool died = false;
    WeakRef<Player> watcher;
    {
        AutoreleaseScope scope;
        auto* player = make<Player>();
        player->died = &died;
        watcher = player;
        EXPECT_EQ(watcher.get(), player);
    }
    EXPECT_TRUE(died);
    EXPECT_EQ(watcher.get(), nullptr);
}

TEST(Callback, HoldsItsTargetDuringTheCallOnly) {
    Player::g_only = Ref<Player>::adopt(new Player);
    const Callback<int(int)> dismiss(Player::g_only.get(), &Player::dismiss);
    // mixed belongs to the second base, so the pointer must be converted to the Mixin part for
    // m_base to read as 10: 1 + 10 = 11.
    const Callback<int(int)> mixed(Player::g_only.get(), &Player::mixed);
    EXPECT_EQ(mixed(1), 11);
    EXPECT_FALSE(dismiss == mixed);
    EXPECT_EQ(dismiss(1), 6);
    // The first dismiss cleared g_only, the last owner, so the player is gone and the call yields
    // 0 instead of 6.
    EXPECT_EQ(dismiss(1), 0);
    EXPECT_FALSE(mixed);
}

}  // namespace
