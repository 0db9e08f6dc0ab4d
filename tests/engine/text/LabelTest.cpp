/*
 * Checks the size of labels, what they hand to the renderer and how they look. The tests on a
 * plain test stage read sizes and recorded draw calls, where letters have fixed widths. The others
 * show a label on a Screen and read its pixels back, taking the red channel for brightness, as the
 * text is light on a dark ground.
 */
#include "engine/base/Log.h"
#include "engine/draw/Recorder.h"
#include "engine/testing/TestStage.h"
#include "engine/text/BitmapLabel.h"
#include "engine/text/Label.h"
#include "tests/engine/Screen.h"

#include <fstream>
#include <gtest/gtest.h>

namespace {

using namespace engine;

TEST(Label, IsAsLargeAsItsTextRightAfterEachChange) {
    TestStage stage;
    const Ref<Label> label = make<Label>("abcde", "Arial", 15);
    EXPECT_EQ(label->getContentSize(), (Size{38, 18}));  // 37.5 rounded up
    label->setString("ab\nabc");
    EXPECT_EQ(label->getContentSize(), (Size{23, 36}));
    label->setString("");
    EXPECT_EQ(label->getContentSize(), Size());
    // The width is a limit and not a size: 40 has room for eight letters of 5, so the lines are
    // "one two" and "three" and the label is 35 wide. A height, in contrast, is taken as given, as
    // the 50 below shows.
    EXPECT_EQ(make<Label>("one two three", "Arial", 10, 40)->getContentSize(), (Size{35, 24}));
    EXPECT_EQ(make<Label>("one", "Arial", 10, 40, 50)->getContentSize(), (Size{15, 50}));
}

TEST(Label, DrawsItsLatestTextInItsColour) {
    TestStage stage;
    auto* label = make<Label>("old", "Arial", 20);
    stage.scene()->addChild(label);
    // Draws the old text first, so that the next step has something to replace.
    stage.step(0);
    label->setString("new");
    label->setColor({255, 0, 0});
    label->setOpacity(128);
    stage.step(0);
    ASSERT_EQ(stage.recorder().getCalls().size(), 1u);
    EXPECT_EQ(stage.recorder().getCalls()[0].texture, "text: new");
    // The colour comes multiplied by the opacity: a red of 255 at 128 of 255 becomes 128.
    EXPECT_EQ(stage.recorder().getCalls()[0].quads.at(0).topLeft.color, (Color4B{128, 0, 0, 128}));
}

TEST(Label, ShowsLatinAndChineseWithTheInstalledFont) {
    Screen screen(200, 60);
    const Ref<Label> label = make<Label>("Wall 城墙", "Arial", 30);
    label->setPosition({100, 30});
    screen.show(*label);
    // Every stretch of the line as wide as a character has some white in it, and the margins have none.
    const Rect box = label->getBoundingBox();
    const auto whitest = [&](float left, float right) {
        int white = 0;
        for (float x = left; x < right; ++x) {
            for (float y = 0; y < 60; ++y)
                white = std::max<int>(white, screen.at(x, y).r);
        }
        return white;
    };
    EXPECT_EQ(whitest(0, box.minX() - 1), 0);
    // The windows are one Chinese character wide and move on by half of that, so a character that
    // is not drawn leaves at least one of them dark.
    for (float x = box.minX(); x + 30 <= box.maxX(); x += 15)
        EXPECT_GT(whitest(x, x + 30), 200) << x;
    EXPECT_EQ(whitest(box.maxX() + 1, 200), 0);
}

TEST(Label, IsAsSharpBetweenTwoUnitsAsOnOne) {
    Screen screen(60, 60);
    const Ref<Label> label = make<Label>("Hill", "Arial", 20);
    // Puts the corner of the label at its position. Measured from the centre, an odd size would
    // bring in a half unit of its own.
    label->setAnchorPoint({});
    const auto pictureAt = [&](Point place) {
        label->setPosition(place);
        screen.show(*label);
        std::vector<int> shades;
        for (float x = 0; x < 60; ++x) {
            for (float y = 0; y < 60; ++y)
                shades.push_back(screen.at(x, y).r);
        }
        return shades;
    };
    // Both coordinates of 9.5 have to end up at 10. Drawn between two pixels, the text would be
    // blurred and its shades would differ.
    EXPECT_EQ(pictureAt({9.5f, 9.5f}), pictureAt({10, 10}));
}

TEST(Label, UsesAllPixelsOfAFineScreen) {
    // Pixels that are neither ink nor paper: a stretched text has many more than a large one.
    const auto countGrey = [](int pixelsPerUnit) {
        // Dividing all measures by the scale keeps the picture at 180 by 90 pixels: at 3 pixels a
        // unit, the screen is 60 by 30 and the font size 20.
        const auto scale = static_cast<float>(pixelsPerUnit);
        Screen screen(180 / scale, 90 / scale, pixelsPerUnit);
        const Ref<Label> label = make<Label>("城墙", "Arial", 60 / scale);
        label->setPosition({90 / scale, 45 / scale});
        screen.show(*label);
        int grey = 0;
        // Starts at a half to read each pixel in its middle, where rounding in the division cannot
        // lead to its neighbour.
        for (float x = 0.5f; x < 180; ++x) {
            for (float y = 0.5f; y < 90; ++y) {
                const int shade = screen.at(x / scale, y / scale).r;
                grey += shade > 20 && shade < 235;
            }
        }
        return grey;
    };
    EXPECT_NEAR(countGrey(3), countGrey(1), 30);
}

TEST(Label, ShowsTheTailsOfItsLettersWhole) {
    for (const int pixelsPerUnit : {1, 2}) {
        Screen screen(80, 60, pixelsPerUnit);
        // Counts the lit pixels. A height of 0 lets the label fit its text, while 50 leaves room
        // below the line at the top, so equal counts mean that the fitted label cuts nothing off.
        const auto inkOf = [&](float size, float height) {
            const Ref<Label> label =
                make<Label>("gypj", "Arial", size, 0, height, TextAlign::Left, VerticalAlign::Top);
            label->setPosition({40, 30});
            screen.show(*label);
            // One pixel in units, so a screen with 2 pixels a unit is read in steps of 0.5.
            const float pixel = 1 / static_cast<float>(pixelsPerUnit);
            int ink = 0;
            for (float x = 0; x < 80; x += pixel) {
                for (float y = 0; y < 60; y += pixel)
                    ink += screen.at(x, y).r > 20;
            }
            return ink;
        };
        for (float size = 14; size <= 30; ++size)
            EXPECT_EQ(inkOf(size, 0), inkOf(size, 50)) << size << " at " << pixelsPerUnit;
    }
}

TEST(Label, CutsOffWhatItsHeightHasNoRoomFor) {
    Screen screen(60, 90);
    for (const VerticalAlign align : {VerticalAlign::Top, VerticalAlign::Center, VerticalAlign::Bottom}) {
        // A height of 20 is too little even for one line of size 30, so each alignment has
        // something to cut.
        const Ref<Label> label = make<Label>("H\nH\nH", "Arial", 30, 0, 20, TextAlign::Center, align);
        label->setPosition({30, 45});
        screen.show(*label);
        EXPECT_EQ(label->getContentSize().height, 20);
        int lit = 0;
        for (float x = 0; x < 60; ++x) {
            for (float y = 0; y < 90; ++y) {
                if (screen.at(x, y).r == 0) continue;
                ++lit;
                EXPECT_TRUE(label->getBoundingBox().contains({x, y}));
            }
        }
        // Keeps a label that draws nothing at all from passing the loop above.
        EXPECT_GT(lit, 0);
    }
}

TEST(Label, ShowsNothingWhenItIsTooLongForTheDevice) {
    Screen screen;
    // At this size the line is tens of thousands of pixels long, far more than common devices
    // allow for a texture.
    const Ref<Label> label = make<Label>(std::string(2000, 'M'), "Arial", 40);
    label->setPosition({32, 32});
    screen.show(*label);
    expectColor(screen.at(32, 32), {0, 0, 0});
}

TEST(BitmapLabel, PlacesTheCharactersThatItsFontHas) {
    TestStage stage;
    Image{32, 16, std::vector<std::uint8_t>(32 * 16 * 4, 255)}.writePng(stage.package() / "num.png");
    // The description mixes line ends and has a double space after one id, which the reader has to
    // cope with.
    std::ofstream(stage.package() / "num.fnt")
        << "info face=\"num\" size=16\n"
           "common lineHeight=20 base=16 scaleW=32 scaleH=16 pages=1\r\n"
           "page id=0 file=\"num.png\"\n"
           "char id=49 x=0 y=0 width=8 height=16 xoffset=1 yoffset=2 xadvance=10 page=0\n"
           "char id=50  x=8 y=0 width=8 height=16 xoffset=0 yoffset=0 xadvance=10 page=0\n"
           "kerning first=49 second=50 amount=-2\n";
    auto* label = make<BitmapLabel>("1x2\n2", "num.fnt", -0.8f);
    label->setAnchorPoint({});
    stage.scene()->addChild(label);
    stage.step(0);
    // The font has no x, so it takes no room and the kerning still joins 1 and 2: 10 - 2 + 10
    // gives 18, and two lines of 20 give 40.
    EXPECT_EQ(label->getContentSize(), (Size{18, 40}));
    ASSERT_EQ(stage.recorder().getCalls().size(), 1u);
    const std::vector<Quad>& quads = stage.recorder().getCalls()[0].quads;
    ASSERT_EQ(quads.size(), 3u);
    // Heights count from the bottom: the 1 hangs 2 below the top of its line at 40 and is 16 high,
    // so it ends at 22. The last 2 ends at 20 - 16 = 4.
    const Point corners[] = {{1, 22}, {8, 24}, {0, 4}};
    for (int i = 0; i < 3; ++i)
        EXPECT_EQ((Point{quads[i].bottomLeft.x, quads[i].bottomLeft.y}), corners[i]) << i;

    std::string log;
    Log::setSink([&](const std::string& line) { log += line; });
    const Ref<BitmapLabel> empty = make<BitmapLabel>("12", "missing.fnt");
    // The sink refers to a local string, so it must be gone before that string is.
    Log::setSink(nullptr);
    EXPECT_EQ(empty->getContentSize(), Size());
    EXPECT_EQ(log, "missing.fnt: is missing or no font");
}

}  // namespace
