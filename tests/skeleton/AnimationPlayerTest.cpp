/*
 * Checks what an animation's timelines do to a bone, on small skeletons written as JSON within the
 * tests. play() builds such a skeleton and starts its animation "move"; a test then advances the
 * player by seconds and reads the pose of arm(). Positions in a timeline are added to the bone's
 * rest at (1, 2), so a key with x 10 puts the arm at 11.
 */
#include "tests/skeleton/FigureStage.h"

#include <cmath>

namespace {

class AnimationPlayerTest : public FigureStage {
protected:
    /// The bone "arm" rests at (1, 2) and is animated by these timelines.
    AnimationPlayer* play(const std::string& timelines, bool loop = false, const char* more = "") {
        // `more` is pasted in front of the "v" member, so it has to end with a comma, as in
        // "mixed": true, below.
        const std::string animation =
            std::string(R"({"name": "move", )") + more + R"("v": [{"id": 1, "v": [)" + timelines + "]}]}";
        // Each call makes a new skeleton, and arm() then means the bone of the latest one.
        m_skeleton = add(read(
            R"({"name": "arm", "p_id": 0, "x": 1, "y": 2, "attach": [{"v": "red"}, {"v": "blue"}, {"v": "green"}]},
               {"name": "sword_2b", "p_id": 1, "attach": [{"v": "red"}, {"v": "blue"}]})",
            animation));
        AnimationPlayer* player = m_skeleton->createAnimationPlayer("move", loop);
        player->reset(false);
        player->play();
        return player;
    }
    // Bone 0 is the parent that the written bones name with p_id 0; the first written bone is
    // number 1.
    Bone& arm() { return m_skeleton->getBones()[1]; }
    // Brings the angle into -180 to 180, so that 355 and -5 count as the same turn.
    float turnOfArm() { return std::remainder(arm().pose().rotation, 360.0F); }

    Skeleton* m_skeleton = nullptr;
};

constexpr char kMove[] = R"({"t": "tras", "v": [{"t": 0}, {"t": 1, "x": 10}]})";

TEST_F(AnimationPlayerTest, GlidesFromKeyToKey) {
    const struct {
        const char* timeline;
        float time;
        // The rest x of 1 plus the value between the keys. At 1.5 s that is halfway from 10 to 30,
        // so 1 + 20 = 21. Before the first key its value holds: 1 + 4 = 5 at 0.25 s. An unknown
        // "cv" is taken as a straight line.
        float expected;
    } kCases[] = {
        {R"({"t": "tras", "v": [{"t": 0}, {"t": 1, "x": 10}, {"t": 2, "x": 30}]})", 0.5F, 6},
        {R"({"t": "tras", "v": [{"t": 0}, {"t": 1, "x": 10}, {"t": 2, "x": 30}]})", 1.5F, 21},
        {R"({"t": "tras", "v": [{"t": 0.5, "x": 4}, {"t": 1, "x": 10}]})", 0.25F, 5},
        // a step still holds at the next key's time
        {R"({"t": "tras", "v": [{"t": 0, "cv": "stepped"}, {"t": 1, "x": 10}, {"t": 2, "x": 10}]})", 1, 1},
        {R"({"t": "tras", "v": [{"t": 0, "cv": "stepped"}, {"t": 1, "x": 10}, {"t": 2, "x": 10}]})", 1.01F,
         11},
        {R"({"t": "tras", "v": [{"t": 0, "cv": "other"}, {"t": 1, "x": 10}]})", 0.5F, 6},
        // slow, fast, slow: symmetric about the middle
        {R"({"t": "tras", "v": [{"t": 0, "cv": [0.5, 0, 0.5, 1]}, {"t": 1, "x": 10}]})", 0.5F, 6},
    };
    for (const auto& each : kCases) {
        SCOPED_TRACE(each.timeline);
        play(each.timeline)->update(each.time);
        // The tolerance leaves room for curves that are only approximated.
        EXPECT_NEAR(arm().pose().position.x, each.expected, 0.02);
        // The parent does not move the arm, so its place in the world is its own position.
        EXPECT_EQ(arm().getWorldPosition(), arm().pose().position);
    }
    // An easing curve starts slowly.
    play(R"({"t": "tras", "v": [{"t": 0, "cv": [0.5, 0, 0.5, 1]}, {"t": 1, "x": 10}]})")->update(0.2F);
    // A straight line would be at 1 + 2 = 3 after 0.2 s; the curve has left the rest but lags
    // behind.
    EXPECT_GT(arm().pose().position.x, 1);
    EXPECT_LT(arm().pose().position.x, 2.5F);
}

TEST_F(AnimationPlayerTest, TurnsTheShortWay) {
    play(R"({"t": "rot", "v": [{"t": 0, "ang": 350}, {"t": 1, "ang": 10}]})")->update(0.25F);
    // From 350 to 10 is 20 degrees forward, and a quarter of it gives 355, which is -5. The long
    // way round would give 265.
    EXPECT_NEAR(turnOfArm(), -5, 1e-3);
}

TEST_F(AnimationPlayerTest, ScalesAndLights) {
    play(R"({"t": "scl", "v": [{"t": 0, "x": 1, "y": 1}, {"t": 1, "x": 3}]},
            {"t": "colr", "v": [{"alpha": 2}, {"t": 1, "alpha": 1}]})")
        ->update(0.5F);
    EXPECT_FLOAT_EQ(arm().pose().scaleX, 2);
    // The second key names no y, which counts as 0 and not as the key before: halfway from 1 to 0
    // is 0.5.
    EXPECT_FLOAT_EQ(arm().pose().scaleY, 0.5F);
    EXPECT_FLOAT_EQ(arm().getColor().r, 0.5F);
}

TEST_F(AnimationPlayerTest, ShowsTheSamePicturesForwardAndBackward) {
    const char* timeline =
        R"({"t": "att", "v": [{"t": 0, "att": 1}, {"t": 0.5, "att": 3}, {"t": 1, "att": 2}]})";
    // "att" counts the pictures from 1: red, blue, green. At 0.5 s, the time of the second key,
    // the picture before it still shows.
    const std::pair<float, const char*> kShown[] = {
        {0.25F, "red"}, {0.5F, "red"}, {0.75F, "green"}, {1, "blue"}};
    for (const auto& [time, picture] : kShown) {
        SCOPED_TRACE(time);
        play(timeline)->update(time);
        EXPECT_EQ(arm().getFrameName(), picture);

        AnimationPlayer* player = play(timeline);
        player->setReversePlay(true);
        // Has to follow setReversePlay(), since the reset places the player at the end from which
        // it runs back.
        player->reset(false);
        // Steps of 0.125 are exact in binary, so the player lands precisely on `time`: six steps
        // from 1 to 0.25. For time 1 there is no step at all and the reset alone must show the
        // picture.
        for (float left = 1 - time; left > 0; left -= 0.125F)
            player->update(0.125F);
        EXPECT_EQ(arm().getFrameName(), picture);
    }
}

TEST_F(AnimationPlayerTest, LeavesEquipmentAsItIsWorn) {
    m_skeleton = add(read(R"({"name": "sword_2b", "p_id": 0, "attach": [{"v": "red"}, {"v": "blue"}]})",
                          R"({"name": "move", "v": [{"id": 1, "v": [
                              {"t": "att", "v": [{"t": 0, "att": 0}, {"t": 1, "att": 1}]}]}]})"));
    Bone& sword = arm();
    // This index counts from 0, so the sword wears "blue".
    sword.setAttachIndex(1);
    AnimationPlayer* player = m_skeleton->createAnimationPlayer("move", false);
    player->reset(false);
    player->play();
    player->update(0.5F);
    EXPECT_EQ(sword.getFrameName(), "");
    player->update(0.5F);
    // For a plain bone "att" 1 would be the first picture, red. Here the timeline only decides
    // whether something shows; which picture it is depends on what is worn.
    EXPECT_EQ(sword.getFrameName(), "blue");
}

TEST_F(AnimationPlayerTest, EndsOrComesRound) {
    AnimationPlayer* once = play(kMove);
    // The first three steps reach 0.9 s; the fourth would pass the end at 1 s, so it stops there
    // and returns false.
    for (const bool playing : {true, true, true, false, false}) {
        EXPECT_EQ(once->update(0.3F), playing);
    }
    EXPECT_EQ(once->getPercent(), 1);
    EXPECT_FLOAT_EQ(arm().pose().position.x, 11);

    AnimationPlayer* looping = play(kMove, true);
    for (int i = 0; i < 3; ++i)
        EXPECT_TRUE(looping->update(0.3F));
    EXPECT_FALSE(looping->isCycleCompleted());
    EXPECT_TRUE(looping->update(0.3F));
    EXPECT_TRUE(looping->isCycleCompleted());
    // Four steps make 1.2 s. The 0.2 s beyond the end are carried into the next round, so x is 1 +
    // 2 = 3.
    EXPECT_NEAR(looping->getElapsedTime(), 0.2F, 1e-5);
    EXPECT_NEAR(arm().pose().position.x, 3, 1e-4);
    looping->reset(false);
    EXPECT_FALSE(looping->isCycleCompleted());

    AnimationPlayer* backward = play(kMove);
    backward->setReversePlay(true);
    backward->reset(false);
    EXPECT_TRUE(backward->update(0.7F));
    // Running back for 0.7 s leaves 0.3 s on the timeline: 1 + 3 = 4. The next step would go below
    // 0 and stops at the first key.
    EXPECT_NEAR(arm().pose().position.x, 4, 1e-4);
    EXPECT_FALSE(backward->update(0.7F));
    EXPECT_FLOAT_EQ(arm().pose().position.x, 1);
}

TEST_F(AnimationPlayerTest, SurvivesAnimationsThatTakeNoTime) {
    // With a single key at 0 the duration is 0. Neither the percentage nor the overlay's fading
    // may divide by it, and the loop must not turn forever.
    for (const char* mixed : {"", R"("mixed": true, )"}) {
        AnimationPlayer* player = play(R"({"t": "tras", "v": [{"t": 0, "x": 5}]})", true, mixed);
        player->update(0.1F);
        EXPECT_EQ(player->getPercent(), 1);
        EXPECT_TRUE(std::isfinite(arm().pose().position.x));
    }
}

TEST_F(AnimationPlayerTest, FadesAnOverlayOutOverThePose) {
    AnimationPlayer* shake =
        play(R"({"t": "tras", "v": [{"t": 0, "x": 8}, {"t": 1, "x": 8}]})", false, R"("mixed": true, )");
    // An overlay draws the present pose towards its own, 1 + 8 = 9, by the share of time that is
    // left. From 1 the distance is 8, of which 0.75 gives 7; then 2 * 0.5 gives 8, and 1 * 0.25
    // gives 8.25. Nothing restores the pose in between, so the steps build on each other.
    const float kExpected[] = {1 + 8 * 0.75F, 7 + 2 * 0.5F, 8 + 1 * 0.25F};
    for (const float x : kExpected) {
        EXPECT_TRUE(shake->update(0.25F));
        EXPECT_NEAR(arm().pose().position.x, x, 1e-4);
    }
    EXPECT_FALSE(shake->update(0.25F));
    // No time is left, so the last step has no weight and the pose stays.
    EXPECT_NEAR(arm().pose().position.x, 8.25F, 1e-4);
}

TEST_F(AnimationPlayerTest, ShowsSpecialBonesOnlyInTheirAnimations) {
    m_skeleton = new Skeleton(read(R"({"name": "spark", "p_id": 0}, {"name": "skin_hat", "p_id": 0})",
                                   R"({"name": "stand", "v": []},
                                      {"name": "shoot", "v": [{"id": 1, "v": []}, {"id": 2, "v": []}]})",
                                   R"("draw_order": [], "sp_array": [1])"));
    // Makes every bone active, so that what is enabled below depends on the animation alone.
    for (Bone& bone : m_skeleton->getBones())
        bone.setActive(true);
    m_skeleton->createAnimationPlayer("shoot", false)->reset(false);
    EXPECT_TRUE(arm().getEnable());
    // "shoot" names this bone too, but "sp_array" lists only bone 1, so being named is not enough.
    EXPECT_FALSE(m_skeleton->findBone("skin_hat")->getEnable());
    // The reset of another animation is enough to hide the bone; no update is needed.
    m_skeleton->createAnimationPlayer("stand", false)->reset(false);
    EXPECT_FALSE(arm().getEnable());
}

TEST_F(AnimationPlayerTest, StopsInItsPoseAndGoesOnFromThere) {
    AnimationPlayer* player = play(kMove);
    player->update(0.5F);
    player->stop();
    // A stopped player takes no time: x stays at 1 + 5 = 6, and after play() the next 0.25 s lead
    // from 0.5 to 0.75, which is 8.5.
    EXPECT_FALSE(player->update(0.25F));
    EXPECT_FLOAT_EQ(arm().pose().position.x, 6);
    player->play();
    player->update(0.25F);
    EXPECT_FLOAT_EQ(arm().pose().position.x, 8.5F);
}

}  // namespace
