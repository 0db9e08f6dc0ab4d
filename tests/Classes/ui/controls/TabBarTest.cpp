/*
 * Opens tabs by tap and by index and checks what becomes of the pages and which callbacks are
 * heard, in order. The fixture is the bar's delegate: it writes clicks and tab callbacks into one
 * list, and its allows flag can forbid switching. The two bars differ in what they do with the
 * page they leave: the column hides it, the row takes it out of the tree.
 */
#include "assets/catalogue.h"
#include "Classes/ui/controls/MyNewsBoyTab.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "engine/testing/RecordingAudio.h"
#include "tests/Classes/ui/PanelTest.h"

namespace {

using testing::ElementsAre;

class TabBarTest : public PanelTest, public MyTabDelegate {
protected:
    template <class Bar, class Face>
    Bar* showTabs(const Face& face) {
        Bar* bar = show(Bar::create({600, 400}, false));
        bar->setDelegate(this);
        for (std::size_t i = 0; i < pages.size(); ++i)
            bar->addTab(
                face, [this, i] { heard.push_back("tab " + std::to_string(i)); }, pages[i]);
        return bar;
    }
    // Taps the button's box as stage coordinates, so the bar has to lie at the stage's origin.
    void tapTab(const TabBar* bar, std::size_t index) {
        const engine::Rect box = bar->getTabBtns()[index]->getBoundingBox();
        stage.tap(box.midX(), box.midY());
    }
    bool tabTouchedEnabled() override { return allows; }
    void onTabClick() override { heard.emplace_back("click"); }

    // The Refs keep the pages alive while no bar holds them as children.
    std::array<engine::Ref<engine::Node>, 2> pages{engine::make<engine::Node>(),
                                                   engine::make<engine::Node>()};
    Texts heard;
    bool allows = true;
};

TEST_F(TabBarTest, AColumnHidesThePageThatItLeaves) {
    auto* bar = showTabs<MyPolymerizerTab>(image_ui_item_101);
    EXPECT_EQ(bar->getTabBtns()[0]->getBoundingBox().maxX(), 600);
    EXPECT_EQ(bar->getTabBtns()[0]->getBoundingBox().maxY(), 400);
    bar->setActivatedIndex(0);
    // A page gets its parent when its tab is opened, not in addTab.
    EXPECT_FALSE(pages[1]->getParent());
    tapTab(bar, 1);
    EXPECT_TRUE(pages[0]->isRunning() && !pages[0]->isVisible());
    tapTab(bar, 0);
    EXPECT_TRUE(pages[0]->isVisible() && !pages[1]->isVisible());
    EXPECT_THAT(heard, ElementsAre("click", "tab 0", "click", "tab 1", "click", "tab 0"));
}

TEST_F(TabBarTest, ARowTakesThePageThatItLeavesOffTheStage) {
    auto* bar = showTabs<MyNewsBoyTab>("News");
    bar->setActivatedIndex(0);
    tapTab(bar, 1);
    EXPECT_FALSE(pages[0]->getParent());
    EXPECT_TRUE(pages[1]->isRunning());
    EXPECT_FALSE(bar->getTabBtns()[0]->isActivated());
    EXPECT_TRUE(bar->getTabBtns()[1]->isActivated());
}

TEST_F(TabBarTest, StaysSilentWhenTheTabIsOpenOrSwitchingIsOff) {
    auto* bar = showTabs<MyPolymerizerTab>("Bag");
    tapTab(bar, 0);
    tapTab(bar, 0);
    // There are two tabs, so index 2 is out of range and has no effect.
    bar->setActivatedIndex(2);
    bar->setSwitchAble(false);
    tapTab(bar, 1);
    bar->setSwitchAble(true);
    allows = false;
    tapTab(bar, 1);
    EXPECT_THAT(heard, ElementsAre("click", "tab 0"));
    EXPECT_EQ(stage.audio().effects.size(), 1u);
}

}  // namespace
