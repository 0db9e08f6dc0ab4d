/*
 * Puts small widgets on the stage, changes their content or lets time pass, and compares the
 * geometry, texts, opacity or draw calls that result. PanelTest supplies the stage and the helpers
 * that show a node and look up what is in it. Animated widgets are stepped to chosen moments of
 * their animation, so the step sizes and counts belong to the checks.
 */
#include "assets/catalogue.h"
#include "Classes/ui/controls/BackgroundSprite.h"
#include "Classes/ui/controls/CCScrollLabel.h"
#include "Classes/ui/controls/ItemIcon.h"
#include "Classes/ui/controls/MarqueeLabel.h"
#include "Classes/ui/controls/ModelMenu.h"
#include "Classes/ui/controls/MyLayerGradient.h"
#include "Classes/ui/controls/SpriteNumber.h"
#include "Classes/ui/controls/Subscript.h"
#include "Classes/ui/controls/TipsFrame.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/draw/Recorder.h"
#include "tests/Classes/ui/PanelTest.h"

namespace {

using testing::ElementsAre;
using SmallWidgetsTest = PanelTest;

TEST_F(SmallWidgetsTest, AScrollLabelBeginsAtTheTopAndShrinksOnlyWhenAsked) {
    for (const bool fits : {false, true}) {
        auto* box = show(CCScrollLabel::create("one", 20, {200, 100}, engine::TextAlign::Left, fits));
        MyLabel* label = seen<MyLabel>(box).front();
        // The world height of the text's upper edge. It equals the height of the box while the
        // text begins at the top.
        const auto top = [label] {
            return label->convertToWorldSpace({0, label->getContentSize().height}).y;
        };
        EXPECT_EQ(box->getSize().height, fits ? label->getRealSize().height : 100);
        EXPECT_EQ(top(), box->getSize().height);

        // Ten lines are too high for the box, so it is 100 high in both cases and the drag has
        // something to scroll.
        box->setString("1\n2\n3\n4\n5\n6\n7\n8\n9\n10");
        EXPECT_EQ(box->getSize().height, 100);
        EXPECT_EQ(top(), 100);
        stage.drag({50, 10}, {50, 90});
        EXPECT_GT(top(), 100);
    }
}

TEST_F(SmallWidgetsTest, AMarqueeSlidesOnlyWhileItsTextIsTooWide) {
    auto* marquee = show(MarqueeLabel::create("a name that is far too long for its box", 100, 20));
    const MyLabel* label = seen<MyLabel>(marquee).front();
    stage.step(1, 10);
    EXPECT_NEAR(label->getBoundingBox().maxX(), 100, 0.1);
    EXPECT_EQ(stage.recorder().getCalls().back().clip.size.width, 100);
    stage.step(1, 5);

    // Replaces the text after a slide; the short one has to be back at x = 0 and still be there 3
    // s later.
    marquee->setString("short");
    stage.step(1, 3);
    EXPECT_EQ(label->getPositionX(), 0);
    marquee->setString("another name that is far too long");
    stage.step(0.5f, 21);
    EXPECT_NEAR(label->getBoundingBox().maxX(), 100, 0.1);
}

TEST_F(SmallWidgetsTest, ANumberHasAPictureForEachDigit) {
    // Zero still needs one picture.
    SpriteNumber* number = SpriteNumber::create(0);
    EXPECT_EQ(number->getChildrenCount(), 1u);
    number->setNumber(105);
    std::vector<engine::Rect> shown;
    for (const engine::Sprite* digit : seen<engine::Sprite>(number))
        shown.push_back(digit->getTextureRect());
    const auto rect = ResourceDataHelper::getTextureRect;
    EXPECT_THAT(shown, ElementsAre(rect(image_ui_num_1), rect(image_ui_num_0), rect(image_ui_num_5)));
    EXPECT_EQ(seen<engine::Sprite>(number).back()->getBoundingBox().maxX(), number->getContentSize().width);
}

TEST_F(SmallWidgetsTest, AnIconIsSqueezedOnlyWhereItIsTooLong) {
    ItemIcon* icon = ItemIcon::create({40, 40}, 0, &image_ui_war_hpbar_own);
    EXPECT_NEAR(icon->getBoundingBox().size.width, 40, 0.01);
    EXPECT_EQ(icon->getScaleY(), 1);
    // The first id puts one child on the icon and the second none, so show must also remove what
    // an earlier item left.
    icon->show(210100, &image_ui_item_101);
    EXPECT_EQ(icon->getChildrenCount(), 1u);
    icon->show(101, &image_ui_item_101);
    EXPECT_EQ(icon->getChildrenCount(), 0u) << "the badge of the piece has stayed";
}

TEST_F(SmallWidgetsTest, ARisingTipGoesWhenItHasFadedIfAsked) {
    // The Refs keep both tips alive once they have no parent, so they can still be asked. After 2
    // s the first is on the stage and after 3.5 s it has gone, while the other has faded but keeps
    // its parent.
    const engine::Ref<TipsRising> going = show(TipsRising::create(101, &image_ui_item_101, 1, 12, true));
    const engine::Ref<TipsRising> staying = show(TipsRising::create(0, nullptr, 1, 12, false));
    stage.step(0.5f, 4);
    EXPECT_THAT(textsOf(going), ElementsAre("X 12"));
    EXPECT_TRUE(going->getParent());
    stage.step(0.5f, 3);
    EXPECT_FALSE(going->getParent());
    EXPECT_EQ(seen<MyLabel>(staying).front()->getDisplayedOpacity(), 0);
    EXPECT_TRUE(staying->getParent());
}

TEST_F(SmallWidgetsTest, ASpeechFrameBeginsAnewWhenShownWhileItFades) {
    TipsFrame* frame = show(TipsFrame::create("Hm", false));
    EXPECT_FALSE(frame->isVisible());
    frame->show();
    stage.step(0.5f, 6);
    EXPECT_LT(frame->getOpacity(), 255);
    // Comes during the fade, 3 s after the first call. Full opacity 2 s later means that the old
    // fade was dropped and the waiting began again.
    frame->show();
    stage.step(0.5f, 4);
    EXPECT_EQ(frame->getOpacity(), 255);
}

TEST_F(SmallWidgetsTest, ABadgeGrowsWithItsNumberAndADotHasNone) {
    Subscript* badge = Subscript::create(true);
    badge->setString(1234567);
    EXPECT_GT(badge->getChildren().front()->getBoundingBox().size.width,
              seen<MyNumber>(badge).front()->getBoundingBox().size.width);
    Subscript* dot = Subscript::create(false);
    dot->setString(3);
    EXPECT_THAT(textsOf<MyNumber>(dot), ElementsAre());
}

TEST_F(SmallWidgetsTest, NothingBehindAModalMenuCanBeTouched) {
    struct Counter : engine::Object {
        bool init() { return true; }
        void chosen(engine::MenuItem*) { ++count; }
        int count = 0;
    };
    // Held for the whole test because the menu items are given a plain pointer to it.
    const engine::Ref<Counter> counter = engine::make<Counter>();
    const auto addItem = [&](engine::Menu* menu, float x) {
        auto* item = engine::make<engine::MenuItem>(
            engine::Size{50, 50}, engine::MenuItem::Chosen{counter.get(), &Counter::chosen});
        item->setPosition({x, 100});
        menu->setAnchorPoint({});
        show(menu)->addChild(item);
    };
    // The plain menu goes in first and the modal one after it. The tap at 100 misses the modal
    // item, yet must not reach the plain one.
    addItem(engine::make<engine::Menu>(), 100);
    addItem(ModelMenu::create(), 300);
    stage.tap(100, 100);
    EXPECT_EQ(counter->count, 0);
    stage.tap(300, 100);
    EXPECT_EQ(counter->count, 1);
}

TEST_F(SmallWidgetsTest, AGradientFadesAsMuchAsItsParent) {
    engine::Node* parent = showBox({});
    parent->setCascadeOpacity(true);
    auto* gradient = MyLayerGradient::create({0, 0, 0, 255}, {0, 0, 0, 0}, {0, -1});
    parent->addChild(gradient);
    // Going back to 255 shows that a lower opacity of the parent leaves no trace in the gradient.
    for (const int opacity : {100, 255}) {
        parent->setOpacity(opacity);
        EXPECT_EQ(gradient->getDisplayedOpacity(), opacity);
    }
}

TEST_F(SmallWidgetsTest, ABackgroundSpansTheScreen) {
    BackgroundSprite* background = show(BackgroundSprite::create());
    ResourceDataHelper::createSpirte(image_ui_item_101, background)->setAnchorPoint({});
    stage.stepFrames();
    // The last quad drawn is the child's picture, and its right edge has to reach the stage's
    // width of 960.
    EXPECT_EQ(stage.recorder().getCalls().back().quads.front().topRight.x, 960);
}

}  // namespace
