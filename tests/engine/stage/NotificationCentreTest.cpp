/*
 * Checks that a handler may remove, release and add listeners, and start a further post, while the
 * centre is still in the middle of posting. The listeners count their calls and keep the object
 * that came with the last one.
 */
#include "engine/stage/NotificationCentre.h"

#include <functional>
#include <gtest/gtest.h>

namespace {

using namespace engine;

class Listener : public Object {
public:
    void hear(Object* object) {
        heard = object;
        ++times;
        then();
    }
    int times = 0;
    Object* heard = nullptr;
    std::function<void()> then = [] {};
};

TEST(NotificationCentre, MayChangeAndNestWhileItPosts) {
    NotificationCentre centre;
    const auto add = [&](const Ref<Listener>& listener) {
        centre.add(listener.get(), &Listener::hear, "news");
    };
    const Ref<Listener> first = Ref<Listener>::adopt(new Listener);
    Ref<Listener> removed = Ref<Listener>::adopt(new Listener);
    Ref<Listener> released = Ref<Listener>::adopt(new Listener);
    const Ref<Listener> late = Ref<Listener>::adopt(new Listener);
    // The first listener is added twice, yet two posts are to give it two calls, not more.
    for (const Ref<Listener>& listener : {first, first, removed, released})
        add(listener);
    first->then = [&] {
        if (first->times > 1) return;
        centre.remove(removed, "news");
        // Drops the reference that the test holds, while the outer post is still under way.
        released = nullptr;
        add(late);
        centre.post("news", late);
    };
    centre.post("news");
    EXPECT_EQ(first->times, 2);
    EXPECT_EQ(removed->times, 0);
    EXPECT_EQ(late->times, 1);  // of the inner post
    EXPECT_EQ(late->heard, late.get());
    centre.post("other news");
    EXPECT_EQ(first->times, 2);
}

}  // namespace
