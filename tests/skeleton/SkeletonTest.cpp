/*
 * Checks what figures look like once drawn: which bones appear, where, in which colours and in how
 * many draw calls. The tests build a figure from a few lines of JSON, change its bones, skin, side
 * or batch, and mostly compare the calls recorded for the next frame. Expected coordinates follow
 * from the 20 x 10 pictures, and expected calls from which pictures share an atlas.
 */
#include "skeleton/SkinData.h"
#include "skeleton/SpineBatch.h"
#include "tests/skeleton/FigureStage.h"

#include <cmath>

namespace {

using engine::Point;
using SkeletonTest = FigureStage;

/// The middle of the n-th picture of a call.
Point middle(const engine::Recorder::Call& call, std::size_t index = 0) {
    // The mean of two opposite corners is the middle however the picture is turned or mirrored.
    const engine::Quad& quad = call.quads.at(index);
    return {(quad.bottomLeft.x + quad.topRight.x) / 2, (quad.bottomLeft.y + quad.topRight.y) / 2};
}

// A macro and not a function, so that a failure is reported at the line of the test. The point is
// evaluated once, and the loop makes it a single statement.
#define EXPECT_POINT(point, x_, y_)     \
    do {                                \
        const Point value = point;      \
        EXPECT_NEAR(value.x, x_, 1e-3); \
        EXPECT_NEAR(value.y, y_, 1e-3); \
    } while (false)

TEST_F(SkeletonTest, ShowsOnlyBonesThatTakePart) {
    // Made by hand because add() would activate all bones, and the inactive state is what matters
    // here.
    auto* skeleton =
        new Skeleton(read(R"({"name": "body", "p_id": 0, "attach": [{"v": "red"}, {"v": "blue"}]})", "",
                          R"("draw_order": [1])"));
    skeleton->setOwnDraw();
    stage.scene()->addChild(skeleton);
    Bone& body = *skeleton->findBone("body");
    body.setAttachIndex(0);
    body.setEnable(true);
    // A picture and setEnable(true) are not enough while the bone is inactive.
    EXPECT_TRUE(drawn().empty());
    body.setActive(true);
    body.setEnable(true);
    EXPECT_EQ(drawn().size(), 1U);

    // Only 0 and 1 are in the list, so 5 leaves the picture as it was, whereas -1 below takes it
    // away.
    body.setAttachIndex(5);
    EXPECT_EQ(body.getFrameName(), "red");
    body.setAttachName("blue");
    body.setAttachIndex(-1);
    EXPECT_TRUE(drawn().empty());
    body.restoreLastAttach();
    EXPECT_EQ(body.getFrameName(), "blue");
    body.setAttachName("green");  // not in its list
    EXPECT_EQ(drawn().at(0).texture, stage.package() / "second.png");
}

TEST_F(SkeletonTest, TurnsWithItsNodeInBothKindsOfBatch) {
    const SkeletonData* data = read(R"({"name": "body", "p_id": 0, "y": 10, "rot": 30},
                {"name": "hand", "p_id": 1, "x": 20, "attach": [{"v": "red", "x": 10}]})",
                                    "", R"("draw_order": [2])");
    auto* shared = new SpineBatch(180);
    stage.scene()->addChild(shared, 1);
    for (const bool mirrored : {false, true}) {
        Skeleton* skeleton = add(data, mirrored);
        skeleton->setPosition({100, 50});
        skeleton->setRotation(40);
        skeleton->setScale(2);
        const auto own = drawn().at(0);
        // The same figure is drawn once by itself and once through the shared batch. Two opposite
        // corners must agree, so both ways have to apply the same position, turn, scale and
        // mirroring.
        skeleton->setSpineBatch(shared);
        const auto together = drawn().at(0);
        for (const auto corner : {&engine::Quad::topLeft, &engine::Quad::bottomRight}) {
            EXPECT_NEAR((own.quads[0].*corner).x, (together.quads[0].*corner).x, 1e-3);
            EXPECT_NEAR((own.quads[0].*corner).y, (together.quads[0].*corner).y, 1e-3);
        }
        // 30 degrees to the left and 40 to the right, or both to the right when mirrored
        const float angle = (mirrored ? -70.0F : -10.0F) * 3.14159265F / 180;
        const engine::Quad& quad = own.quads[0];
        // The picture is 20 wide and scaled by 2. Mirroring makes its lower edge run the other
        // way, hence the minus.
        const float width = mirrored ? -40 : 40;
        EXPECT_NEAR(quad.bottomRight.x - quad.bottomLeft.x, width * std::cos(angle), 1e-3);
        EXPECT_NEAR(quad.bottomRight.y - quad.bottomLeft.y, width * std::sin(angle), 1e-3);
        // Otherwise the first call of the next round would still show this figure.
        skeleton->removeFromParent();
    }
}

TEST_F(SkeletonTest, MirrorsPlacesButNotThePicturesThatMustStayReadable) {
    Skeleton* skeleton =
        add(read(R"({"name": "sign", "p_id": 0, "x": 30, "noFlip": true, "attach": [{"v": "red"}]},
                                     {"name": "hand", "p_id": 0, "x": 30, "attach": [{"v": "red"}]})",
                 "", R"("draw_order": [1, 2])"));
    skeleton->setPosition({100, 0});
    skeleton->setFlipX(true);
    const auto calls = drawn();
    const engine::Quad& sign = calls.at(0).quads.at(0);
    const engine::Quad& hand = calls.at(0).quads.at(1);
    // The bone lies 30 to the right of 100, so mirrored it lies at 100 - 30 = 70. That holds for
    // both bones.
    EXPECT_POINT(middle(calls[0]), 70, 0);
    // The sign still runs from 60 to 80 and can be read, while the hand runs from 80 to 60.
    EXPECT_LT(sign.bottomLeft.x, sign.bottomRight.x);
    EXPECT_POINT(middle(calls[0], 1), 70, 0);
    EXPECT_GT(hand.bottomLeft.x, hand.bottomRight.x);
}

TEST_F(SkeletonTest, WearsTheColourOfItsSide) {
    Skeleton* skeleton =
        add(read(R"({"name": "flag", "p_id": 0, "mark": true, "attach": [{"v": "red", "v1": "blue"}]})", ""));
    Bone& flag = *skeleton->findBone("flag");
    // A marked bone takes "v1" while the figure is not flipped and "v" once it is flipped and the
    // index is set again.
    EXPECT_EQ(flag.getFrameName(), "blue");
    skeleton->setFlipX(true);
    flag.setAttachIndex(0);
    EXPECT_EQ(flag.getFrameName(), "red");
    skeleton->setFlipX(false);
    flag.setAttachIndex(0);
    EXPECT_EQ(flag.getFrameName(), "blue");
}

TEST_F(SkeletonTest, FadesAllButItsSpecialBones) {
    Skeleton* skeleton = add(read(R"({"name": "body", "p_id": 0, "alpha": 0.5, "attach": [{"v": "red"}]},
                                     {"name": "spark", "p_id": 0, "attach": [{"v": "red"}]})",
                                  "", R"("draw_order": [1, 2], "sp_array": [2])"));
    const auto alphas = [&] {
        const auto call = drawn().at(0);
        return std::pair<int, int>{call.quads.at(0).topLeft.color.a, call.quads.at(1).topLeft.color.r};
    };
    skeleton->setOpacity(128);
    // The body has 0.5 x 128 = 64. The spark is listed in sp_array and keeps its full 255 until
    // special bones are told to follow the figure's colour.
    EXPECT_EQ(alphas(), std::pair(64, 255));
    skeleton->setSpBoneColorEnable(true);
    EXPECT_EQ(alphas(), std::pair(64, 128));
    skeleton->setColor(9);  // brighter than bright
    // Even halved by the body's own alpha, 9 is far above 1, so the values must stop at 255 and
    // not wrap round.
    EXPECT_EQ(alphas(), std::pair(255, 255));
}

TEST_F(SkeletonTest, PutsSkinsOnAndOff) {
    Skeleton* skeleton = add(read(R"({"name": "body", "p_id": 0, "attach": [{"v": "red"}, {"v": "blue"}]},
                                     {"name": "skin_hat", "p_id": 0, "attach": [{"v": "red"}]})",
                                  ""));
    skeleton->activeAllBones(false);
    Bone& body = *skeleton->findBone("body");
    Bone& hat = *skeleton->findBone("skin_hat");
    body.setActive(true);
    // Leaves the body switched off, so that the skin below can show the difference between forced
    // and not.
    body.setEnable(false);
    body.setActive(false);
    skeleton->resetSkin();
    EXPECT_EQ(hat.getFrameName(), "");

    // Pairs of bone and picture index: the body gets "blue" and the hat "red". The figure has
    // bones 0 to 2, so 3 and -1 must be passed over without harm.
    SkinData skin{{{1, 1}, {2, 0}, {3, 0}, {-1, 0}}, false};
    skin.attach(*skeleton);
    // Without force the skin leaves the disabled body off, though it turns the hat on.
    EXPECT_FALSE(body.getEnable());
    EXPECT_TRUE(hat.getEnable());
    EXPECT_EQ(hat.getFrameName(), "red");
    skin.forced = true;
    skin.attach(*skeleton);
    EXPECT_TRUE(body.getEnable());
    EXPECT_EQ(body.getFrameName(), "blue");
    // Taking the skin off disables its bones and removes their pictures, even where force had
    // turned them on.
    skin.detach(*skeleton);
    EXPECT_FALSE(body.getEnable());
    EXPECT_EQ(body.getFrameName(), "");
}

TEST_F(SkeletonTest, IsHitInTheBoxAboveItsFeet) {
    Skeleton* skeleton = add(read(R"({"name": "gp", "p_id": 0, "x": 7, "y": 8})", "",
                                  R"("draw_order": [], "wid": 40, "hei": 80, "efct_ids": [1])"));
    skeleton->setPosition({100, 50});
    skeleton->setScale(2);
    // Without the scale, the 40 x 80 box around the feet at (100, 50) spans 80 to 120 and 50 to
    // 130. These two points lie just inside its corners; the third is one below the feet.
    EXPECT_TRUE(skeleton->hitTest({80, 50}));
    EXPECT_TRUE(skeleton->hitTest({119, 129}));
    EXPECT_FALSE(skeleton->hitTest({100, 49}));
    // The size does include the scale: 40 x 2 and 80 x 2.
    EXPECT_EQ(skeleton->getSize(), (engine::Size{80, 160}));
    EXPECT_EQ(skeleton->getTopPoint(), (Point{100, 98}));
    // Both points stay in the figure's own coordinates, without its position and scale.
    EXPECT_EQ(skeleton->getEffectPoint(), (Point{7, 8}));
    EXPECT_EQ(skeleton->getGpPoint(), (Point{7, 8}));

    // A figure without data must answer with null or zero and not fail.
    auto* bare = new Skeleton(nullptr);
    EXPECT_EQ(bare->getRootBone(), nullptr);
    EXPECT_EQ(bare->getGpPoint(), Point());
    EXPECT_EQ(bare->createAnimationPlayer("stand", true), nullptr);
}

TEST_F(SkeletonTest, SharesDrawCallsInABatch) {
    auto* batch = new SpineBatch(4);
    stage.scene()->addChild(batch, 1);
    // The draw order names the same bone five times, which gives five pictures from one atlas.
    const SkeletonData* reds =
        read(R"({"name": "a", "p_id": 0, "attach": [{"v": "red"}]})", "", R"("draw_order": [1, 1, 1, 1, 1])");
    add(reds)->setSpineBatch(batch);
    auto calls = drawn();
    ASSERT_EQ(calls.size(), 2U);
    // A batch made for 4 puts three pictures into a call here, so five are split into 3 and 2.
    EXPECT_EQ(calls[0].quads.size(), 3U);
    EXPECT_EQ(calls[1].quads.size(), 2U);

    // Blue shares its atlas with the reds, but green comes between them, so it cannot join their
    // call.
    const SkeletonData* mixed = read(R"({"name": "a", "p_id": 0, "attach": [{"v": "green"}]},
                                        {"name": "b", "p_id": 0, "attach": [{"v": "blue"}]})",
                                     "", R"("draw_order": [1, 2])");
    Skeleton* second = add(mixed);
    second->setSpineBatch(batch);
    EXPECT_EQ(drawn().size(), 4U);  // 3 red, 2 red, green, blue

    second->findBone("b")->setDebug(true);
    calls = drawn();
    ASSERT_EQ(calls.size(), 5U);
    EXPECT_EQ(calls[4].shape, engine::DrawCall::Shape::ClosedLines);  // on top of its picture
    // Hiding the bone takes away both its picture and its outline, 5 - 2 = 3 calls. Showing the
    // whole figure does not bring the bone back.
    second->findBone("b")->setVisible(false);
    second->setVisible(true);
    EXPECT_EQ(drawn().size(), 3U);
}

TEST_F(SkeletonTest, KeepsItsPicturesWhenTheirAtlasIsUnloaded) {
    add(read(R"({"name": "a", "p_id": 0, "attach": [{"v": "red"}]})", "", R"("draw_order": [1])"));
    // The cache is emptied before the first frame is drawn, so the bone must hold on to its
    // picture and not look it up while drawing.
    engine::SpriteFrameCache::shared().removeAll();
    EXPECT_EQ(drawn().at(0).texture, stage.package() / "first.png");
}

TEST_F(SkeletonTest, IsDrawnWithTheProgramThatItWasGiven) {
    Skeleton* skeleton =
        add(read(R"({"name": "a", "p_id": 0, "attach": [{"v": "red"}]})", "", R"("draw_order": [1])"));
    // Null comes second to show that the first program does not stick. The cast gives both
    // elements one type, which the braced list needs.
    for (engine::Program* program :
         {engine::make<engine::Program>("grey", "grey"), static_cast<engine::Program*>(nullptr)}) {
        skeleton->setProgram(program);
        EXPECT_EQ(drawn().at(0).program.get(), program);
    }
}

}  // namespace
