/*
 * Drags and taps a slider and a menu on a test stage, with a Listener that collects each value it
 * is told and counts the items chosen.
 */
#include "engine/controls/Menu.h"
#include "engine/controls/Slider.h"
#include "engine/draw/Texture.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>

namespace {

using namespace engine;

class Listener : public Object {
public:
    void changed(Slider* slider) { values.push_back(slider->getValue()); }
    void chosen(MenuItem*) { ++choices; }
    std::vector<float> values;
    int choices = 0;
};

TEST(Slider, FollowsTheFingerWithinWhatIsAllowed) {
    TestStage stage;
    const Ref<Listener> listener = Ref<Listener>::adopt(new Listener);
    // 100 x 10 pixels of 4 bytes each make the 4000.
    const Ref<Texture> bar = make<Texture>(Image{100, 10, std::vector<std::uint8_t>(4000)}, "bar");
    const auto sprite = [&] { return make<Sprite>(bar.get(), Rect(0, 0, 100, 10)); };
    const Ref<Slider> slider = make<Slider>(sprite(), sprite(), sprite());
    slider->setPosition({200, 200});
    slider->setMaximumValue(10);
    slider->setMinimumAllowedValue(2);
    slider->setValueChanged({listener.get(), &Listener::changed});
    stage.scene()->addChild(slider);
    stage.step(0.02f);

    // The press in the middle of the bar gives 5 of 10. The finger ends left of the bar, where the
    // value stops at the allowed 2, and the thumb stands at 2 / 10 of 100 = 20.
    stage.drag({200, 200}, {100, 200}, 2);
    EXPECT_EQ(listener->values.front(), 5);
    EXPECT_EQ(slider->getValue(), 2);
    EXPECT_EQ(slider->getThumb()->getPositionX(), 20);
    EXPECT_EQ(slider->getProgress()->getTextureRect().size.width, 20) << "cut, not stretched";

    slider->setValue(11);
    EXPECT_EQ(slider->getValue(), 10);
    // Minimum and maximum now meet, so the thumb's place cannot be found by dividing by the range;
    // it goes to 0.
    slider->setMaximumValue(0);
    EXPECT_EQ(slider->getThumb()->getPositionX(), 0) << "a range of nothing";
    slider->setEnabled(false);
    listener->values.clear();
    stage.tap(200, 200);
    EXPECT_TRUE(listener->values.empty());
}

TEST(Menu, CallsBackForItemsOnWhichAFingerLandsAndLifts) {
    TestStage stage;
    const Ref<Listener> listener = Ref<Listener>::adopt(new Listener);
    auto* menu = make<Menu>();
    auto* item = make<MenuItem>(Size{100, 50}, MenuItem::Chosen(listener.get(), &Listener::chosen));
    item->setPosition({200, 200});
    menu->addChild(item);
    menu->addChild(make<Node>());
    stage.scene()->addChild(menu);
    stage.step(0.02f);

    stage.tap(200, 200);
    EXPECT_EQ(listener->choices, 1);
    // Lands on the item but lifts elsewhere, and the next tap misses it, so neither counts; the
    // last tap finds it disabled.
    stage.drag({200, 200}, {400, 200});
    stage.tap(400, 200);
    item->setEnabled(false);
    stage.tap(200, 200);
    EXPECT_EQ(listener->choices, 1);
}

}  // namespace
