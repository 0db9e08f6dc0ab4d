#include "desktop/CommandLine.h"

#include <gtest/gtest.h>

namespace {

TEST(CommandLine, PutsInputBeforeItsFrames) {
    const CommandLine line = CommandLine::parse({"--tap", "480,320@60", "--type", "a@b@7", "--size",
                                                 "1280x720", "--frames", "90", "--drag", "1,2-3.5,-4@100"},
                                                true);
    EXPECT_EQ(line.error, "");
    EXPECT_TRUE(line.options.window);
    EXPECT_EQ(line.options.frames, 90);
    EXPECT_EQ(line.options.width, 1280);
    EXPECT_EQ(line.options.input.count(7), 1u);
    EXPECT_EQ(line.options.input.count(60), 1u);
    EXPECT_EQ(line.options.input.count(61), 1u);
    EXPECT_EQ(line.options.input.count(111), 1u) << "the finger is lifted";
    EXPECT_FALSE(CommandLine::parse({}, false).options.window);
}

TEST(CommandLine, OpensScenesThroughTransitions) {
    const CommandLine line = CommandLine::parse({"--scene", "camp@60", "--scene", "fight,flash@90"}, false);
    EXPECT_EQ(line.error, "");
    ASSERT_EQ(line.scenes.size(), 2u);
    EXPECT_EQ(line.scenes[0].scene, SceneManager::kCamp);
    EXPECT_EQ(line.scenes[0].transition, SceneManager::kCommon);
    EXPECT_EQ(line.scenes[1].frame, 90);
    EXPECT_EQ(line.scenes[1].scene, SceneManager::kFight);
    EXPECT_EQ(line.scenes[1].transition, SceneManager::kFlash);
}

TEST(CommandLine, NamesWhatItDoesNotUnderstand) {
    const std::vector<std::string> wrong[] = {
        {"--frames", "0"},
        {"--frames", "9x"},
        {"--frames"},
        {"--size", "0x9"},
        {"--tap", "480,320"},
        {"--tap", "480@60"},
        {"--tap", "1,2@0"},
        {"--drag", "1,2@3"},
        {"--key", "up@3"},
        {"--picture", ""},
        {"--sheet", ""},
        {"--unknown", "value"},
        {"stray"},
        {"--type", "no frame"},
        {"--scene", "moon@3"},
        {"--scene", "camp,slow@3"},
    };
    for (const auto& arguments : wrong)
        EXPECT_NE(CommandLine::parse(arguments, true).error.find(arguments[0]), std::string::npos)
            << arguments[0];
}

}  // namespace
