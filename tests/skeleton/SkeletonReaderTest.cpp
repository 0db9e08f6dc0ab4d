/*
 * Writes small skeleton files into the stage's package and reads them back. One test checks the
 * values filled in or derived for a sparse file, the other that broken files give null and a
 * fitting log line. The broken files are made from one good file by swapping a single piece of
 * text.
 */
#include "engine/base/Log.h"
#include "tests/skeleton/FigureStage.h"

#include <gmock/gmock.h>

namespace {

using SkeletonReaderTest = FigureStage;
using testing::ElementsAre;
using testing::HasSubstr;

TEST_F(SkeletonReaderTest, FillsInWhatAFileLeavesOut) {
    const SkeletonData* data = read(R"({"draw_order": [1, 0, 1], "bones": [
            {"name": "root", "p_id": -1},
            {"name": "arm", "p_id": 0, "noFlip": 1, "mark": 2, "attach": [{"v": "red", "x": 3, "rot": 90}]}],
        "anim": [
            {"name": "stand", "v": [{"id": 1, "v": [
                {"t": "rot", "v": [{"t": 0}, {"t": 2}]},
                {"t": "tras", "v": [{"t": 0.5}]}]}]},
            {"name": "odd", "v": [{"id": 1, "v": [{"t": "shear", "v": [{}]}, {"t": "rot", "v": []}]}]},
            {"name": "stand", "v": []}]})");
    ASSERT_NE(data, nullptr);
    EXPECT_EQ(data->shadow, -1);
    EXPECT_THAT(data->drawOrder, ElementsAre(1, 0, 1));
    EXPECT_EQ(data->findBoneIndex("arm"), 1);
    EXPECT_EQ(data->findBone("leg"), nullptr);

    const BoneData& arm = data->bones[1];
    EXPECT_EQ(arm.pose.position, engine::Point());
    EXPECT_EQ(arm.pose.scaleX, 1);
    EXPECT_EQ(arm.alpha, 1);
    // Flags may be written as numbers: 1 counts as true, but the 2 given for mark does not.
    EXPECT_TRUE(arm.noFlip);
    EXPECT_FALSE(arm.mark);
    // The attachment turns first and moves afterwards: (10, 0) turned by 90 degrees is (0, 10),
    // and moved by 3 it is (3, 10).
    const engine::Point tip = arm.attachments.at(0).transform.apply(engine::Point{10, 0});
    EXPECT_NEAR(tip.x, 3, 1e-5);
    EXPECT_NEAR(tip.y, 10, 1e-5);

    // The rot keys end at 2 and the tras keys at 0.5, so the longer timeline counts. The second
    // "stand" is empty and must not replace the first.
    EXPECT_EQ(data->animations.at("stand").duration, 2);
    const AnimationData& odd = data->animations.at("odd");
    // An unknown kind of timeline and one without keys are dropped without refusing the file, yet
    // bone 1 stays listed for the animation.
    EXPECT_TRUE(odd.timelines.empty());
    EXPECT_EQ(odd.duration, 0);
    EXPECT_THAT(odd.bones, ElementsAre(1));
}

TEST_F(SkeletonReaderTest, RefusesBrokenFilesAndSaysWhatIsWrong) {
    const std::string good = R"({"draw_order": [1], "shadow": 0, "efct_ids": [1], "sp_array": [1], "bones": [
        {"name": "root", "p_id": -1}, {"name": "arm", "p_id": 0, "attach": [{"v": "red"}]}], "anim": [
        {"name": "stand", "v": [{"id": 1, "v": [{"t": "rot", "v": [{"t": 0}, {"t": 1, "cv": [0, 0, 1, 1]}]}]}]}]})";
    // If the good file were refused too, the refusals below would prove nothing.
    ASSERT_NE(read(good), nullptr);

    std::string log;
    engine::Log::setSink([&](const std::string& line) { log = line; });
    const struct {
        const char* text;
        const char* instead;
        const char* logged;
    } kFaults[] = {
        {R"("draw_order": [1])", R"("draw_order": [2])", "no bone 2"},
        {R"("draw_order": [1], )", "", "draw_order"},
        {R"("shadow": 0)", R"("shadow": -2)", "no bone -2"},
        {R"("efct_ids": [1])", R"("efct_ids": [9])", "no bone 9"},
        {R"("sp_array": [1])", R"("sp_array": ["1"])", "no number"},
        {R"("p_id": -1)", R"("p_id": 0)", "bone 0"},
        {R"("p_id": 0)", R"("p_id": 1)", "bone 1"},
        {R"("p_id": 0)", R"("p_id": -1)", "bone 1"},
        {R"("name": "arm", )", "", "name"},
        {R"({"v": "red"})", "{}", "\"v\""},
        {R"("id": 1)", R"("id": 2)", "animation stand: there is no bone 2"},
        {R"([{"t": 0})", "[{}", "\"t\""},
        {R"("t": 0})", R"("t": 7})", "do not rise"},
        {R"("t": 1)", R"("t": 1e99)", "no sensible number"},
        {"[0, 0, 1, 1]", "[0, 0, 1]", "cv"},
        {R"("anim": [)", R"("anim": [1, )", "name"},
        {R"("anim")", "anim", "no JSON"},
    };
    for (const auto& fault : kFaults) {
        SCOPED_TRACE(fault.instead);
        std::string file = good;
        // Finds the first occurrence only, so the text of a fault must first occur at the place
        // meant: "p_id": 0 hits the arm, as the root has -1.
        const std::size_t place = file.find(fault.text);
        ASSERT_NE(place, std::string::npos) << fault.text;
        file.replace(place, std::strlen(fault.text), fault.instead);
        // Otherwise the message of the previous fault could pass for this one's.
        log.clear();
        EXPECT_EQ(read(file), nullptr);
        EXPECT_THAT(log, HasSubstr(fault.logged));
    }
    EXPECT_EQ(SkeletonReader::load("missing.spine"), nullptr);
    // The sink writes to the local log, which ends with this test, so it must not stay set.
    engine::Log::setSink(nullptr);
}

}  // namespace
