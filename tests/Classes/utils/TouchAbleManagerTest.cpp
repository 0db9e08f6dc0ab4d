/*
 * Registers receivers with a manager and checks who hears a tap and in which order. A receiver
 * adds its letter to heard and then runs an optional callback, with which the tests change the
 * list in the middle of a tap.
 */
#include "Classes/utils/TouchAble.h"
#include "Classes/utils/TouchAbleManager.h"

#include <functional>
#include <gtest/gtest.h>

namespace {

class TouchAbleManagerTest : public testing::Test {
protected:
    class Receiver : public TouchAble {
    public:
        Receiver(TouchAbleManagerTest& test, char name) : m_test(test), m_name(name) {
            setTouchManager(&test.manager);
        }
        void touchDown(const engine::Point& /*point*/) override {
            m_test.heard += m_name;
            if (then) then();
        }
        std::function<void()> then;

    private:
        TouchAbleManagerTest& m_test;
        char m_name;
    };

    std::string tap() {
        heard.clear();
        manager.touchDown({1, 2});
        return heard;
    }

    // The receivers get the address of the manager when they are built, so it has to be declared
    // before them.
    TouchAbleManager manager;
    std::string heard;
    Receiver a{*this, 'a'}, b{*this, 'b'}, c{*this, 'c'};
};

TEST_F(TouchAbleManagerTest, HandsATapToAllWhoAskedForIt) {
    a.activeTouch(true);
    b.activeTouch(true);
    a.activeTouch(true);
    EXPECT_EQ(tap(), "ab");
    a.activeTouch(false);
    EXPECT_EQ(tap(), "ab") << "the last one for a";
    EXPECT_EQ(tap(), "b");
    b.then = [this] { b.activeTouch(false); };
    EXPECT_EQ(tap(), "b");
    EXPECT_EQ(tap(), "");
}

TEST_F(TouchAbleManagerTest, SkipsNobodyWhenReceiversComeAndGoMeanwhile) {
    a.activeTouch(true);
    b.activeTouch(true);
    // Though a leaves the list during the tap, b must not be skipped, and c, which joins during
    // it, is heard from the next tap on.
    a.then = [this] {
        a.removeFromTouchManager();
        c.activeTouch(true);
    };
    EXPECT_EQ(tap(), "ab");
    EXPECT_EQ(tap(), "bc");
    b.then = [this] { manager.clearTouchItems(); };
    EXPECT_EQ(tap(), "b");
    EXPECT_EQ(tap(), "");
    // Setting the count drops the registered receivers at once: b isn't reached by this tap.
    a.then = [this] { manager.setTouchItemCount(1); };
    a.activeTouch(true);
    b.activeTouch(true);
    EXPECT_EQ(tap(), "a");
    b.then = nullptr;
    b.activeTouch(true);
    c.activeTouch(true);
    EXPECT_EQ(tap(), "b") << "there is room for one";
}

}  // namespace
