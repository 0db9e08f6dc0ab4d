/*
 * Makes toasts that fade and then remove themselves. Each show() builds a box through the init()
 * of its kind, which measures the content, sizes the back with addBack() and starts the clock with
 * fadeAway(). After that show() sets the place and presents the box in the scene. This order
 * matters where the place depends on the finished height.
 */
#include "Classes/ui/ToastBox.h"

#include "assets/catalogue.h"
#include "Classes/configs/Reward.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Scene.h"

#include <algorithm>

using engine::make;

namespace {

constexpr float kSeconds = 4;
constexpr float kFontSize = 20;
constexpr float kTextWidth = 330;
constexpr engine::Size kMargins{20, 16};
constexpr float kTextAboveCentre = 130;
constexpr float kRewardLine = 40;

MyLabel* createText(const std::string& text) {
    return MyLabel::create(text, kFontSize, false, kTextWidth, engine::TextAlign::Center);
}

}  // namespace

// --- Showing ---

void ToastBox::show(const std::string& text, engine::Scene* scene) {
    make<ToastBox>(text)->presentAbove(ScreenLayout::getVisibleCenter().y + kTextAboveCentre, scene);
}

void ToastBox::show(const std::string& text, engine::Point at, engine::Scene* scene) {
    auto* toast = make<ToastBox>(text);
    // The anchor is still the centre that addBack() set, so `at` is the middle of the toast.
    toast->setPosition(at);
    toast->present(scene);
}

void ToastBox::show(const std::string& text, const std::vector<Reward>& rewards, engine::Scene* scene) {
    make<ToastBox>(text, rewards)->presentAbove(ScreenLayout::getVisibleCenter().y, scene);
}

void ToastBox::show(engine::Node* content, engine::Scene* scene) {
    auto* toast = make<ToastBox>(content);
    // make() gives null when init() refuses, as it does for null content.
    if (!toast) return;
    // In the middle of the upper half, or of the whole screen when it is too high for that.
    const float half = ScreenLayout::getVisibleCenter().y;
    const float height = toast->getContentSize().height;
    // On a screen 800 high that starts at 0, a box of 100 gets its lower edge at 550 and so its
    // middle at 600. A box of 500 is higher than half the screen and starts at 150, with its
    // middle at 400.
    toast->presentAbove((height > half ? half : 1.5f * half) - height / 2, scene);
}

void ToastBox::presentAbove(float y, engine::Scene* scene) {
    const engine::Rect screen = ScreenLayout::getVisibleRect();
    setAnchorPoint({0.5f, 0});
    // With the anchor at the bottom, y is the lower edge. The limit keeps the top on the screen:
    // with the screen's top at 800, a box of 100 asked for at 750 is moved down to 700.
    setPosition({screen.midX(), std::min(y, screen.maxY() - getContentSize().height)});
    present(scene);
}

// --- The three kinds ---

bool ToastBox::init(const std::string& text) {
    MyLabel* label = createText(text);
    addBack(label->getContentSize());
    UIHelper::addNodeToCenter(this, label, 1);
    // Uses the present value of _lifeTime and leaves four seconds in its place. The other two
    // kinds do not look at it.
    fadeAway(std::exchange(_lifeTime, kSeconds));
    return true;
}

bool ToastBox::init(engine::Node* content) {
    if (!content) return false;
    addBack(content->getBoundingBox().size);
    content->setCascadeOpacity(true);
    UIHelper::addNodeToCenter(this, content, 1);
    fadeAway(kSeconds);
    return true;
}

bool ToastBox::init(const std::string& text, const std::vector<Reward>& rewards) {
    MyLabel* label = createText(text);
    const engine::Size title = label->getContentSize();
    // Reserves one line more than there are rewards: a title 24 high with two rewards asks for 24
    // + 3 * 40 = 144, before the margins.
    addBack({kTextWidth, title.height + kRewardLine * static_cast<float>(rewards.size() + 1)});
    const engine::Size size = getContentSize();
    label->setPosition({size.width / 2, size.height - title.height / 2 - 10});
    addChild(label, 1);

    // Starts at the lower edge of the title, and each reward goes 40 further down. In a box 160
    // high with a title of 24, the title's middle is at 138, its lower edge at 126, and the icons'
    // middles are at 86 and 46.
    engine::Point at{size.width * 0.4f, label->getPositionY() - title.height / 2};
    for (const Reward& reward : rewards) {
        at.y -= kRewardLine;
        engine::Sprite* icon = UIHelper::createItemIcon(reward.getType());
        icon->setWidth(kRewardLine);
        icon->setHeight(kRewardLine);
        icon->setPosition(at);
        addChild(icon, 1);
        MyLabel* count = MyLabel::create(HString::format("X %d", reward.getCount()), kFontSize);
        count->setAnchorPoint({0, 0.5f});
        count->setPosition(at + engine::Point{50, 0});
        addChild(count, 1);
    }
    fadeAway(kSeconds);
    return true;
}

void ToastBox::addBack(engine::Size inside) {
    // Width and height are each at least those of the back's own picture, so a short text does not
    // make the box smaller than that.
    setContentSize({std::max(inside.width + kMargins.width, static_cast<float>(image_ui_toast_back.w)),
                    std::max(inside.height + kMargins.height, static_cast<float>(image_ui_toast_back.h))});
    setAnchorPoint({0.5f, 0.5f});
    // Lets the fade of the box reach its children, which would otherwise stay opaque until it is
    // removed.
    setCascadeOpacity(true);
    UIHelper::setBackground(this, image_ui_toast_back);
}

void ToastBox::fadeAway(float seconds) {
    // Half the time the toast stands still, and half it fades: of four seconds, two and two.
    runAction(make<engine::Sequence>(make<engine::Delay>(seconds / 2), make<engine::FadeOut>(seconds / 2),
                                     make<engine::RemoveSelf>()));
}
