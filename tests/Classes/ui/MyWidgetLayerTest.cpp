/*
 * Runs a widget layer, built from a small JSON layout, inside a started game and checks where it
 * puts things and which touches reach its buttons. The fixture shows a probe first and the panel
 * over it, so button handlers and touches that fall through the panel end up in the same note
 * string. Reading that string empties it, so a test's expected words cover what happened since its
 * previous reading. Widget "a" spans 100 to 300 and "b" 400 to 600 across, both 100 to 200 up,
 * which is why taps go to 200,150 and 500,150, their middles.
 */
#include "assets/catalogue.h"
#include "Classes/data/DataChanges.h"
#include "Classes/ui/controls/ButtonWithSkeleton.h"
#include "Classes/ui/controls/CommonButton.h"
#include "Classes/ui/controls/InputBox.h"
#include "Classes/ui/controls/ScaleSuperscriptButton.h"
#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "driver/Driver.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/testing/RecordingAudio.h"
#include "tests/Classes/ui/Probe.h"
#include "tests/ScreenTest.h"

#include <gmock/gmock.h>

namespace {

// Holds the odd cases on purpose: a root with an x of its own, a child with neither class nor
// options that wraps "b", a second "a" whose x is no number, and a child without options. The
// root's four direct children must still be built.
constexpr char kLayouts[] = R"([{"name": "sample", "v": {"classname": "Panel",
  "options": {"name": "sample", "x": 50, "width": 600, "height": 400}, "children": [
    {"classname": "Panel", "options": {"name": "a", "x": 100, "y": 100, "width": 200, "height": 100}},
    {"children": [{"classname": "Panel", "options": {"name": "b", "x": 400, "y": 100, "width": 200, "height": 100}}]},
    {"classname": "Panel", "options": {"name": "a", "x": "far"}},
    {"classname": "Panel"}]}}])";

class MyWidgetLayerTest : public ScreenTest {
protected:
    // The layout has to be registered before the panel asks for it by name, and the probe has to
    // be shown before the panel to lie behind it.
    void SetUp() override {
        start();
        WidgetJsonStorage::shareLayoutStorage()->addLayouts(JsonUtil::GetJsonFromString(kLayouts));
        probe = show(engine::make<Probe>());
        panel = show(engine::make<MyWidgetLayer>("sample"));
    }
    // Keeps the bare pointer, so callers pass string literals, which outlive the handler.
    Handler noting(const char* what) {
        return [this, what] { probe->note(what); };
    }

    Probe* probe = nullptr;
    MyWidgetLayer* panel = nullptr;
};

TEST_F(MyWidgetLayerTest, BuildsAllWidgetsAndNamesTheFirstOfEachName) {
    EXPECT_EQ(panel->getRootWidget()->getWidgetChildren().size(), 4U);
    // The nameless wrapper adds no offset, so "b" stays at the 400,100 of its own options.
    EXPECT_EQ(rectOf("b"), engine::Rect(400, 100, 200, 100));
    // The first "a" wins: its width is 200, while the second gives none.
    EXPECT_EQ(panel->widget("a")->getWidth(), 200);
    EXPECT_EQ(panel->findWidget("default"), nullptr);
}

// A missing widget, picture or layout is reported and skipped rather than ending the run.
// ElementsAre wants just these three complaints, in the order of the calls.
TEST_F(MyWidgetLayerTest, NamesWhatIsMissingAndGoesOn) {
    panel->addLabel("nowhere", "Lost", 20);
    panel->addPicture("a", UIHelper::getImage("no_such_picture"));
    show(engine::make<MyWidgetLayer>("no_such_layout"));
    EXPECT_FALSE(shows("Lost"));
    using testing::HasSubstr;
    EXPECT_THAT(takeComplaints(),
                testing::ElementsAre(HasSubstr("sample/nowhere"), HasSubstr("no_such_picture"),
                                     HasSubstr("no_such_layout")));
}

// The label's box is measured within its widget, 200 wide and 100 high. The right-aligned line
// must end at 200 without starting left of 0, and the text must start at the top, 100, without
// running out below 0.
TEST_F(MyWidgetLayerTest, KeepsLabelsInsideTheirWidget) {
    MyLabel* line = panel->addLabel("a", "", 24, Align::Right);
    MyLabel* text = panel->addText("b", "", 24);
    // The same labels take the short words and then the long ones, so the fit has to be worked out
    // anew in setString and not just on creation.
    for (const char* words : {"Short", "A text that is much too long for such a small box as this one is"}) {
        line->setString(words);
        text->setString(words);
        EXPECT_NEAR(line->getBoundingBox().maxX(), 200, 0.01);
        EXPECT_GE(line->getBoundingBox().minX(), -0.01);
        EXPECT_NEAR(text->getBoundingBox().maxY(), 100, 0.01);
        EXPECT_GE(text->getBoundingBox().minY(), 0);
    }
}

// A node of 40 x 20 at scale 0.5 covers 20 x 10, so in the right top corner of a 200 x 100 widget
// its box begins at 200 - 20 = 180 and 100 - 10 = 90. The anchor must not shift that box.
TEST_F(MyWidgetLayerTest, PlacesNodesByTheirOwnAnchorAndScale) {
    for (const engine::Point anchor : {engine::Point{0, 0}, {0.5f, 0.5f}, {1, 0.25f}}) {
        // The cast gives both list elements one type; without it the type of the braced list could
        // not be deduced.
        for (engine::Node* node :
             {engine::make<engine::Node>(), static_cast<engine::Node*>(engine::make<engine::Layer>())}) {
            node->setContentSize({40, 20});
            node->setAnchorPoint(anchor);
            node->setScale(0.5f);
            EXPECT_EQ(panel->put("a", node, Align::RightTop)->getBoundingBox(),
                      engine::Rect(180, 90, 20, 10));
        }
    }
}

TEST_F(MyWidgetLayerTest, RefreshesWhatIsSeenOnceForAllChangesOfAFrame) {
    struct Page : MyWidgetLayer {
        void refresh() override { ++refreshes; }
        int refreshes = 0;
    };
    auto* page = panel->put("a", engine::make<Page>());
    // Returns how many refreshes the change led to. Running three frames instead of one also shows
    // that a refresh isn't repeated in the frames after it.
    const auto refreshesDuring = [&](const std::function<void()>& change) {
        const int before = page->refreshes;
        change();
        driver().frames(3);
        return page->refreshes - before;
    };
    const auto noteTwice = [] {
        DataChanges::note();
        DataChanges::note();
    };

    EXPECT_EQ(refreshesDuring([] {}), 1) << "when it comes to be seen";
    EXPECT_EQ(refreshesDuring(noteTwice), 1);
    EXPECT_EQ(refreshesDuring([] {}), 0);
    // A change noted while the panel is hidden costs no refresh; showing the panel again then
    // brings a single one.
    EXPECT_EQ(refreshesDuring([&] {
                  panel->setVisible(false);
                  DataChanges::note();
              }),
              0);
    EXPECT_EQ(refreshesDuring([&] { panel->setVisible(true); }), 1);

    // A finger that has just gone down holds refreshes back. The two notes made meanwhile aren't
    // lost: they come to one refresh once the finger is lifted.
    engine::TouchDispatcher& fingers = engine::Director::shared().getTouchDispatcher();
    fingers.fingerDown(1, {700, 500});
    EXPECT_EQ(refreshesDuring(noteTwice), 0) << "the player may be dragging something";
    EXPECT_EQ(refreshesDuring([&] { fingers.fingerUp(1, {700, 500}); }), 1);

    fingers.fingerDown(1, {700, 500});
    // The finger stays down for 90 frames and only trembles between 701 and 702, after which it no
    // longer holds refreshes back. The later move from 701 to 650 makes it count again.
    for (int second = 0; second < 3; ++second) {
        driver().frames(30);
        fingers.fingerMoved(1, {701.0f + static_cast<float>(second % 2), 500});
    }
    EXPECT_EQ(refreshesDuring(noteTwice), 1) << "it only rests on the edge of the screen";
    fingers.fingerMoved(1, {650, 500});
    EXPECT_EQ(refreshesDuring(noteTwice), 0);
    fingers.fingerUp(1, {650, 500});
}

TEST_F(MyWidgetLayerTest, LetsButtonsOfItsGroupReachBeyondTheirEdge) {
    CCScaleButton* first = panel->createButton(panel->widget("a"), image_text_btn, noting("first"));
    panel->createButton(panel->widget("b"), image_text_btn, noting("second"));
    const int width = image_text_btn.w;
    // With a button 100 wide around x 200, the edge would be at 150: the tap at 125 lies 25
    // outside and still fires, the one at 110 lies 40 outside and falls through to the probe. A
    // drag 200 upwards is taken by the group but fires no button, hence the empty string, and a
    // drag that ends on the second button still fires the first.
    const std::pair<std::string, const char*> cases[] = {
        {HString::format("tap %d,150", 200 - width * 3 / 4), "first"},
        {HString::format("tap %d,150", 200 - width * 9 / 10), "touch"},
        {"drag 200,150 to 200,350", ""},
        {"drag 200,150 to 500,150", "first"},
    };
    for (const auto& [steps, heard] : cases) {
        play(steps);
        EXPECT_EQ(probe->heard(), heard) << steps;
    }
    // A disabled button lets the touch through to the probe, and so does the place of a removed
    // one, while the second button goes on working.
    first->setEnabled(false);
    play("tap 200,150");
    first->removeFromParent();
    play("tap 200,150; tap 500,150");
    EXPECT_EQ(probe->heard(), "touch, touch, second");
}

// Unlike the buttons of the group, this one stays silent when the finger is lifted over "b"; just
// the tap fires it. Pressing must also give back the scale set from outside, 0.8, and not reset it
// to 1.
TEST_F(MyWidgetLayerTest, FiresAButtonOnlyWhenTheFingerIsLiftedOnIt) {
    RectTextButton* button = panel->addTextButton("a", "str_determine", noting("fired"));
    button->setScale(0.8f);
    play("drag 200,150 to 500,150; tap 200,150");
    EXPECT_EQ(probe->heard(), "fired");
    EXPECT_FLOAT_EQ(button->getScaleX(), 0.8f);

    button->setTouchEnabled(false);
    play("shows text_btn_small_disable; tap 200,150");
    EXPECT_EQ(probe->heard(), "touch");
}

TEST_F(MyWidgetLayerTest, ClicksOnceForEachButtonThatIsPressed) {
    panel->createButton(panel->widget("a"), image_text_btn, noting("of the group"));
    panel->addTextButton("b", "str_determine", noting("by itself"));
    for (const char* button : {"tap 200,150", "tap 500,150"}) {
        // The recorded sounds add up, so they are cleared before each tap; comparing with a vector
        // of one then catches a click that is played twice.
        audio().effects.clear();
        play(button);
        EXPECT_EQ(audio().effects, std::vector{sound_click.loadPath}) << button;
    }
    EXPECT_EQ(probe->heard(), "of the group, by itself");
}

TEST_F(MyWidgetLayerTest, SwapsAPressedButtonsPictureAndHidesABadgeOfNothing) {
    auto* swapping =
        panel->addButton(panel->widget("a"),
                         engine::make<CommonButton>(image_text_btn, image_text_btn_disable, noting("fired")));
    // Calling selected() directly shows the pressed look without a finger. The tap that follows
    // has to bring the normal picture back as well as run the handler.
    swapping->selected();
    EXPECT_TRUE(shows("text_btn_disable"));
    play("tap 200,150; lacks text_btn_disable");
    EXPECT_EQ(probe->heard(), "fired");

    auto* counting = panel->addButton(panel->widget("b"), ScaleSuperscriptButton::create(image_camp_mail));
    counting->setCount(8765);
    play("shows 8765; picture badge");
    counting->setCount(0);
    play("lacks 8765");
}

TEST_F(MyWidgetLayerTest, ReadsALayoutsPlacesWithoutBuildingIt) {
    auto* bare = engine::make<MyWidgetLayer>();
    // With false as second argument no nodes are made, yet size and places can be asked for. The
    // root reports position 0,0 although the layout gives it x 50, and "b" is found inside its
    // nameless wrapper.
    bare->setRootLayout("sample", false);
    EXPECT_EQ(bare->getChildrenCount(), 0U);
    EXPECT_EQ(bare->getContentSize(), (engine::Size{600, 400}));
    EXPECT_EQ(bare->widgetInfo("sample")->getPosition(), engine::Point());
    EXPECT_EQ(bare->widgetInfo("a")->getPosition(), (engine::Point{100, 100}));
    EXPECT_EQ(bare->widgetInfo("b")->getWidth(), 200);
}

TEST_F(MyWidgetLayerTest, TakesTypedTextInAnInputBox) {
    // The text is copied only in toReturn, so the final check fails if that was not called after
    // the typing.
    struct NameBox : InputBox {
        void toReturn() override { confirmed = getTalkTextField()->getText(); }
        std::string confirmed;
    };
    auto* box = show(engine::make<NameBox>(image_ui_savelineup_board, engine::Size{80, 80},
                                           image_ui_board_background_deep, engine::Size{500, 76}));
    play("tap 380,600; type Fern 蕨草; picture typing; key return; tap str_determine");
    EXPECT_EQ(box->confirmed, "Fern 蕨草");
}

TEST_F(MyWidgetLayerTest, HitsASkeletonButtonOnlyBetweenItsFades) {
    auto* button = panel->put("a", new ButtonWithSkeleton(spine_ui_button));
    button->setImageData(&image_ui_button_mage_none, true);
    button->scheduleUpdate();
    // hitTest gets the button's middle each time, so the changing answers come from the state of
    // the fade and not from the place: false right after a fade begins, true a second after the
    // fade in.
    const engine::Point middle = button->getCenterPoint();
    button->toAnima_FadeIn();
    EXPECT_FALSE(button->hitTest(middle));
    UIHelper::setGray(panel->addTextButton("b", "str_determine", {}), true);
    play("wait 1; picture enabled");
    EXPECT_TRUE(button->hitTest(middle));

    button->toAnima_FadeOut();
    EXPECT_FALSE(button->hitTest(middle));
    play("wait 1");
    EXPECT_FALSE(button->isVisible());
}

}  // namespace
