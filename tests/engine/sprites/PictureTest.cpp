// What nodes look like on the screen.

#include "engine/sprites/ClippingNode.h"
#include "engine/sprites/ColorLayer.h"
#include "engine/sprites/GradientLayer.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/ParticleSystem.h"
#include "engine/sprites/ProgressTimer.h"
#include "engine/sprites/Sprite.h"
#include "tests/engine/Screen.h"

#include <string_view>

using namespace engine;

namespace {

constexpr Color3B kBlack{0, 0, 0};
constexpr Color3B kRed{255, 0, 0};
constexpr Color3B kGreen{0, 255, 0};
constexpr Color3B kBlue{0, 0, 255};
constexpr Color3B kWhite{255, 255, 255};

// Any letter but these four is black, which is also what the screen shows where nothing is drawn.
// So the '.' of the progress cases below can stand for a point that is not covered.
Color3B colorOf(char letter) {
    switch (letter) {
        case 'r':
            return kRed;
        case 'g':
            return kGreen;
        case 'b':
            return kBlue;
        case 'w':
            return kWhite;
        default:
            return kBlack;
    }
}

/// A texture painted with letters, row by row from the top; a blank is clear. Each letter is a square of
/// `size` pixels.
Ref<Texture> paint(std::initializer_list<std::string_view> rows, int size) {
    // The width is taken from the first row alone, so there has to be one, and the other rows must
    // be just as long, or the pixels no longer match the size. Three rows of four letters at size
    // 8 make 32 by 24 pixels.
    Image image{static_cast<int>(rows.begin()->size()) * size, static_cast<int>(rows.size()) * size, {}};
    for (std::string_view row : rows) {
        // Pixels are appended in reading order, so a row of letters is walked `size` times, once
        // for each line of pixels, before the next row begins.
        for (int y = 0; y < size; ++y) {
            for (char letter : row) {
                // With alpha 0 a blank becomes 0, 0, 0, 0; the letters keep their full colour at
                // alpha 255.
                const Color4B color = premultiplied(colorOf(letter), letter == ' ' ? 0 : 255);
                for (int x = 0; x < size; ++x)
                    image.pixels.insert(image.pixels.end(), {color.r, color.g, color.b, color.a});
            }
        }
    }
    return make<Texture>(image, "painted");
}

// Makes a node from `args` and then puts it at `position`, which counts in the coordinates of
// whatever parent it gets later.
template <class T, class... Args>
Ref<T> placed(Point position, Args&&... args) {
    Ref<T> node = make<T>(std::forward<Args>(args)...);
    node->setPosition(position);
    return node;
}

}  // namespace

// The picture is r g over b w. Turned clockwise, its b comes to the top left and its r to the top
// right, so the atlas holds b r over w g beside it. At scale 3 the 16 pixels become 48, from 8 to
// 56 around the middle, and y counts upwards: (16, 48) is in the top left letter and (4, 32) lies
// outside.
TEST(Picture, ShowsFramesUprightHoweverTheyAreStoredAndFlipped) {
    Screen screen;
    // The same picture twice: upright, and turned clockwise to its right.
    const Ref<Texture> atlas = paint({"rgbr", "bwwg", "    "}, 8);
    const Ref<SpriteFrame> upright = make<SpriteFrame>(atlas, Rect(0, 0, 16, 16));
    const Ref<SpriteFrame> turned = make<SpriteFrame>(atlas, Rect(16, 0, 16, 16), true);
    struct Case {
        bool flipX, flipY;
        const char* corners;  // top left, top right, bottom left, bottom right
    };
    for (SpriteFrame* frame : {upright.get(), turned.get()}) {
        // Flips apply to the picture as it is seen, not as it is stored, so one table serves both
        // frames: flipX makes grwb of rgbw either way.
        for (const Case& each : {Case{false, false, "rgbw"},
                                 {true, false, "grwb"},
                                 {false, true, "bwrg"},
                                 {true, true, "wbgr"}}) {
            SCOPED_TRACE(std::string(frame == turned ? "turned " : "upright ") + each.corners);
            const Ref<Sprite> sprite = placed<Sprite>({32, 32}, frame);
            sprite->setFlipX(each.flipX);
            sprite->setFlipY(each.flipY);
            sprite->setScale(3);
            screen.show(*sprite);
            expectColor(screen.at(16, 48), colorOf(each.corners[0]));
            expectColor(screen.at(48, 48), colorOf(each.corners[1]));
            expectColor(screen.at(16, 16), colorOf(each.corners[2]));
            expectColor(screen.at(48, 16), colorOf(each.corners[3]));
            expectColor(screen.at(4, 32), kBlack);
        }
    }
}

TEST(Picture, CutsThePartThatATextureRectNames) {
    Screen screen;
    const Ref<Texture> atlas = paint({"br", "wg"}, 16);
    // The left half of a picture that is stored turned clockwise: its upper half as it is stored.
    const Ref<Sprite> sprite = placed<Sprite>({16, 32}, make<SpriteFrame>(atlas, Rect(0, 0, 32, 32), true));
    // The rect counts in the upright picture, r g over b w, whose left half is r over b. The
    // sprite then covers x from 8 to 24 and y from 16 to 48, so (28, 40) is beside it.
    sprite->setTextureRect({0, 0, 16, 32});
    EXPECT_EQ(sprite->getContentSize(), (Size{16, 32}));
    screen.show(*sprite);
    expectColor(screen.at(16, 40), kRed);
    expectColor(screen.at(16, 24), kBlue);
    expectColor(screen.at(28, 40), kBlack);
}

// Opacities multiply on the way down: 128 * 128 / 255 is 64, so white over red gives 255, 64, 64.
// The tinted sprite is faded by the 128 of `inner` alone, and that much green over red gives 127,
// 128, 0.
TEST(Picture, FadesThroughTwoCascadingLevels) {
    Screen screen;
    const Ref<Node> outer = make<Node>();
    const Ref<Node> inner = make<Node>();
    const Ref<Sprite> faded = placed<Sprite>({16, 32}, paint({"w"}, 16), Rect(0, 0, 16, 16));
    const Ref<Sprite> tinted = placed<Sprite>({48, 32}, paint({"w"}, 16), Rect(0, 0, 16, 16));
    tinted->setColor(kGreen);
    outer->addChild(placed<ColorLayer>({0, 0}, Color4B{255, 0, 0, 255}, 64, 64));
    outer->addChild(inner);
    inner->addChild(faded);
    inner->addChild(tinted);
    // Cascading is switched on after the children were added, so the change has to reach nodes
    // that already hang below.
    outer->setCascadeOpacity(true);
    inner->setCascadeOpacity(true);
    inner->setOpacity(128);
    faded->setOpacity(128);
    screen.show(*outer);
    expectColor(screen.at(2, 32), kRed);
    expectColor(screen.at(16, 32), {255, 64, 64});
    expectColor(screen.at(48, 32), {127, 128, 0});
}

TEST(Picture, StretchesOnlyTheMiddleOfANineSlice) {
    Screen screen;
    const Ref<Texture> texture = paint({"rgr", "gwg", "rgr"}, 4);
    // Without smoothing a pixel takes the colour of a single texel, so neighbouring letters do not
    // blend where they are stretched.
    texture->setSmooth(false);
    const Ref<NineSlice> slice = placed<NineSlice>({32, 32}, make<SpriteFrame>(texture), Rect(4, 4, 4, 4));
    // 48 by 24 around (32, 32) reaches from 8 to 56 and from 20 to 44. The corners keep their 4
    // pixels, so red ends at x = 12 and x = 13 is green already.
    slice->setContentSize({48, 24});
    screen.show(*slice);
    expectColor(screen.at(10, 42), kRed);
    expectColor(screen.at(54, 22), kRed);
    expectColor(screen.at(13, 42), kGreen);  // the corners are as large as ever
    expectColor(screen.at(10, 32), kGreen);
    expectColor(screen.at(32, 32), kWhite);
    expectColor(screen.at(32, 46), kBlack);

    // No room for the middle: the corners share what there is.
    slice->setContentSize({4, 24});
    screen.show(*slice);
    // Two corners of 4 pixels do not fit into a width of 4, so each gets 2: from 30 to 32 and from
    // 32 to 34.
    expectColor(screen.at(30.5f, 42), kRed);
    expectColor(screen.at(33.5f, 42), kRed);
    expectColor(screen.at(35, 42), kBlack);

    // A slice without a frame is still a usable node: its image size is empty, it accepts a
    // content size, and it draws nothing.
    const Ref<NineSlice> missing = make<NineSlice>(nullptr);
    EXPECT_EQ(missing->getImageSize(), Size());
    missing->setContentSize({64, 64});
    screen.show(*missing);
    expectColor(screen.at(32, 32), kBlack);
}

// The ring is centred on 8 + 24 = 32 and covers 20 to 44, with its hole from 28 to 36; the outer
// stencil ends at x = 32. Only what lies within both may show, so (42, 32) stays black although it
// is on the ring.
TEST(Picture, ClipsToTheShapeOfAStencil) {
    Screen screen;
    const Ref<Texture> ring = paint({"www", "w w", "www"}, 8);
    // At a threshold of 1 the whole square of the sprite counts as stencil, hole included. At 0.05
    // pixels as clear as the hole are left out.
    for (const float threshold : {1.0f, 0.05f}) {
        SCOPED_TRACE(threshold);
        const Ref<ClippingNode> outer = make<ClippingNode>(placed<ColorLayer>({0, 0}, Color4B(), 32, 64));
        const Ref<ClippingNode> inner =
            placed<ClippingNode>({8, 8}, placed<Sprite>({24, 24}, ring, Rect(0, 0, 24, 24)), threshold);
        // The -8 cancels the position of `inner`, so unclipped blue would cover everything from 0
        // to 64.
        inner->addChild(placed<ColorLayer>({-8, -8}, Color4B{0, 0, 255, 255}, 64, 64));
        outer->addChild(inner);
        screen.show(*outer);
        expectColor(screen.at(22, 32), kBlue);
        expectColor(screen.at(30, 32), threshold == 1 ? kBlue : kBlack);  // the hole
        expectColor(screen.at(16, 32), kBlack);                           // beside the ring
        expectColor(screen.at(42, 32), kBlack);                           // beside the outer stencil
    }
}

TEST(Picture, ShowsProgressAsShareOfACircleOrABar) {
    Screen screen;
    const Ref<ProgressTimer> timer =
        placed<ProgressTimer>({32, 32}, make<Sprite>(paint({"w"}, 32), Rect(0, 0, 32, 32)));
    struct Case {
        float percent;
        const char* seen;  // just after noon, 3, 6 and 9 o'clock, and just before noon
    };
    // The points lie 2 pixels past or before the hour marks, and the circle fills clockwise from
    // noon. (46, 30) is 98 degrees round, about 27 percent, so 30 reaches it and 10 does not; (30,
    // 46) is at about 98 percent, so 80 falls short of it.
    for (const Case& each : {Case{0, "....."}, {10, "w...."}, {30, "ww..."}, {80, "wwww."}, {100, "wwwww"}}) {
        SCOPED_TRACE(each.percent);
        timer->setPercentage(each.percent);
        screen.show(*timer);
        expectColor(screen.at(34, 46), colorOf(each.seen[0]));
        expectColor(screen.at(46, 30), colorOf(each.seen[1]));
        expectColor(screen.at(30, 18), colorOf(each.seen[2]));
        expectColor(screen.at(18, 34), colorOf(each.seen[3]));
        expectColor(screen.at(30, 46), colorOf(each.seen[4]));
    }

    timer->setType(ProgressTimer::Type::Bar);
    // With the midpoint at 0, 0 and change in y alone, the bar keeps its full width and grows from
    // the bottom: 25 percent of 32 is 8 pixels, from y = 16 to 24.
    timer->setMidpoint({0, 0});
    timer->setBarChangeRate({0, 1});
    timer->setPercentage(25);
    screen.show(*timer);
    expectColor(screen.at(20, 22), kWhite);
    expectColor(screen.at(44, 22), kWhite);
    expectColor(screen.at(32, 26), kBlack);
}

TEST(Picture, PassesFromOneColourToTheOtherAndFades) {
    Screen screen;
    const Ref<Node> parent = make<Node>();
    const Ref<GradientLayer> layer =
        make<GradientLayer>(Color4B{255, 0, 0, 255}, Color4B{0, 0, 255, 255}, Point{1, 0});
    layer->setContentSize({64, 64});
    parent->addChild(layer);
    screen.show(*parent);
    // The colour changes by 255 / 64, about 4, from one pixel to the next, so even the outermost
    // pixels are not quite pure and the comparison needs some room.
    expectColor(screen.at(0, 32), kRed, 6);
    expectColor(screen.at(32, 32), {127, 0, 127}, 6);
    expectColor(screen.at(63, 32), kBlue, 6);
    parent->setCascadeOpacity(true);
    // 51 is a fifth of 255, and over black a fifth of the red is left.
    parent->setOpacity(51);
    screen.show(*parent);
    expectColor(screen.at(0, 32), {51, 0, 0});
}

// One particle is born with the emitter at x = 16, then the emitter moves to 48. A free particle
// stays at its birthplace, a relative one goes along.
TEST(Picture, LeavesFreeParticlesBehindTheirEmitter) {
    Screen screen;
    for (const auto type : {ParticleSystem::PositionType::Free, ParticleSystem::PositionType::Relative}) {
        const bool isFree = type == ParticleSystem::PositionType::Free;
        SCOPED_TRACE(isFree);
        const Ref<ParticleSystem> particles = placed<ParticleSystem>({16, 32}, 10);
        auto& settings = particles->getSettings();
        settings = {};
        // Ten a second makes one particle in the update of 0.1 seconds below, and without speed it
        // does not drift away from the point that is looked at.
        settings.rate = 10;
        settings.speed = {};
        settings.life = {10, 0};
        settings.startSize = settings.endSize = {4, 0};
        settings.endColor = settings.startColor;
        particles->setPositionType(type);
        particles->setTexture(paint({"w"}, 4));
        particles->setScale(2);
        particles->update(0.1f);
        particles->setPosition({48, 32});
        screen.show(*particles);
        expectColor(screen.at(16, 32), isFree ? kWhite : kBlack);
        expectColor(screen.at(48, 32), isFree ? kBlack : kWhite);
        // stop() ends the births but not the lives. After 9.8 more seconds the particle is just
        // short of its 10, and the next 0.2 take it over the end. Without stop() new ones would go
        // on appearing at 48.
        particles->stop();
        particles->update(9.8f);
        screen.show(*particles);
        expectColor(screen.at(isFree ? 16 : 48, 32), kWhite);
        particles->update(0.2f);
        screen.show(*particles);
        expectColor(screen.at(isFree ? 16 : 48, 32), kBlack);
    }
}
