/*
 * Checks three kinds of progress bar by measuring their pictures and reading their texts after
 * each change of value. The boxes have widths that make shares easy to read as pixels, and ends()
 * reduces a bar to the right edges of its visible sprites. The fading bar also depends on time, so
 * its test steps the stage between changes.
 */
#include "assets/catalogue.h"
#include "Classes/ui/controls/FadeProgress.h"
#include "Classes/ui/SwitchProgress.h"
#include "engine/sprites/Sprite.h"
#include "tests/Classes/ui/PanelTest.h"

namespace {

using testing::ElementsAre;
using testing::FloatNear;
using testing::Pointwise;

class ProgressTest : public PanelTest {
protected:
    /// Where the pictures that are seen end: the front one, then the back one.
    static std::vector<float> ends(engine::Node* bar) {
        std::vector<float> all;
        for (const engine::Ref<engine::Node>& child : bar->getChildren()) {
            // Other visible children, such as labels, are left out by the cast, and a hidden
            // picture adds no entry.
            if (child->isVisible() && dynamic_cast<engine::Sprite*>(child.get()))
                all.push_back(child->getBoundingBox().maxX());
        }
        return all;
    }
    static auto are(std::vector<float> lengths) { return Pointwise(FloatNear(0.01f), std::move(lengths)); }

    const ImageData& front = image_ui_war_hpbar_own;
    const ImageData& back = image_ui_war_hpbar_own_bk;
};

TEST_F(ProgressTest, ABarShowsItsShareAndNeverLeavesItsPlace) {
    // In a bar 200 wide the back picture ends at cur and the front one at cur - margin: 50 and 20
    // of 100 give 100 and 60. Shares stay within 0 and 1, and a max of 0 gives an empty bar.
    const struct {
        float max, cur, margin;
        std::vector<float> ends;
    } cases[] = {{100, 25, 0, {50}},   {100, 50, 20, {60, 100}}, {50, 50, 20, {120, 200}},
                 {100, 250, 0, {200}}, {100, -5, 0, {0}},        {0, 0, 0, {0}}};
    MultiProgress* bar = MultiProgress::addToParent(showBox({200, 20}), front, back, 100);
    // One bar serves all cases and gets its value before its max, so setMax has to lay out the
    // pictures again.
    for (const auto& each : cases) {
        bar->setValue(each.cur, each.margin);
        bar->setMax(each.max);
        EXPECT_THAT(ends(bar), are(each.ends)) << each.cur << " of " << each.max;
    }
}

TEST_F(ProgressTest, ABarWiderThanItsPictureShowsNothingElseOfTheAtlas) {
    MultiProgress* bar = MultiProgress::addToParent(showBox({900, 20}), front, 10);
    bar->setIsReverse(true);
    bar->setValue(5);
    // Half of 900 makes the reversed picture start at 450. Its texture part is half of the
    // picture's own width, so the sprite is stretched.
    const engine::Sprite* sprite = seen<engine::Sprite>(bar).front();
    EXPECT_NEAR(sprite->getBoundingBox().minX(), 450, 0.01);
    EXPECT_NEAR(sprite->getTextureRect().size.width, front.w / 2.0, 0.01);
}

TEST_F(ProgressTest, NumbersCanBeReadAsATime) {
    MultiProgress* bar = MultiProgress::addToParent(showBox({200, 20}), front, back, 4000, true);
    bar->setValue(3725.9f, 10);
    EXPECT_THAT(textsOf<MyNumber>(bar), ElementsAre("3725", "-10"));
    bar->setMargin(0);
    // 3725 seconds are 1 * 3600 + 2 * 60 + 5.
    bar->setLabelFormat(MultiProgress::kTime);
    EXPECT_THAT(textsOf<MyNumber>(bar), ElementsAre("01:02:05"));
}

TEST_F(ProgressTest, EachLossMeltsInItsOwnTime) {
    FadeProgress* bar = FadeProgress::addToParent(showBox({100, 20}), front, back, 100);
    bar->setValue(100);
    EXPECT_FALSE(bar->isRunningActions());
    // One unit is one pixel here. The loss from 100 to 70 is still shown after 0.6 s and gone 0.3
    // s later, while the loss to 60, begun in between, keeps its end at 70 until its own time is
    // over.
    bar->setValue(70);
    stage.step(0.1f, 6);
    bar->setValue(60);
    EXPECT_NEAR(ends(bar).back(), 100, 2);
    stage.step(0.1f, 3);
    EXPECT_THAT(ends(bar), are({60, 70}));
    stage.step(0.1f, 10);
    EXPECT_THAT(ends(bar), are({60}));

    bar->setValue(0);
    EXPECT_FALSE(bar->isVisible());
    bar->setValue(5);
    EXPECT_TRUE(bar->isVisible());
}

TEST_F(ProgressTest, TheLoadingBarGrowsUnderATipThatStays) {
    SwitchProgress* bar = show(SwitchProgress::create(400));
    bar->setTip("12 of 30");
    // An empty bar keeps the width of its picture, 0.75 * 400 is 300, and a share of 2 stops at
    // 400.
    for (const auto& [share, width] : {std::pair{0.0f, image_ss_loadingbar.w}, {0.75f, 300}, {2.0f, 400}}) {
        bar->setValue(share);
        EXPECT_EQ(bar->getContentSize().width, static_cast<float>(width));
        EXPECT_EQ(seen<MyLabel>(bar).front()->getBoundingBox().midX(), 200);
    }
}

}  // namespace
