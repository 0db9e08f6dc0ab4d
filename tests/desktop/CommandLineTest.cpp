/*
 * Hands argument lists to CommandLine::parse and checks the value that comes back: options, steps
 * in the order given, and an error text that stays empty on success. Wrong input is told through
 * that text and not by an exception. The tests need no window and no running game.
 */
#include "desktop/CommandLine.h"

#include <gmock/gmock.h>

namespace {

using testing::HasSubstr;

// A second --do adds to the steps of the first. The nothing between the two semicolons makes no
// step, and blanks around a step are dropped. "drag Go to town to 1,2" has to be split at its last
// "to", or the subject would be just "Go".
TEST(CommandLine, TakesStepsInTheirOrder) {
    const CommandLine line = CommandLine::parse({"--do", " tap Go to town ;; drag Go to town to 1,2",
                                                 "--size", "1280x720", "--do", "scene fight,flash"},
                                                true);
    EXPECT_EQ(line.error, "");
    EXPECT_EQ(line.options.width, 1280);
    // Asserted, since the lines below index the steps and must not run on a shorter list.
    ASSERT_EQ(line.steps.size(), 3U);
    EXPECT_EQ(line.steps[0].subject, "Go to town");
    EXPECT_EQ(line.steps[1].subject, "Go to town");
    EXPECT_EQ(line.steps[1].destination, "1,2");
    EXPECT_EQ(line.steps[2].scene, SceneManager::kFight);
    EXPECT_EQ(line.steps[2].transition, SceneManager::kFlash);
}

// Steps alone do not end the play by hand; a false second argument, --offscreen or --picture does
// so on its own.
TEST(CommandLine, EndsByItselfUnlessSomebodyIsThereToPlay) {
    EXPECT_TRUE(CommandLine::parse({"--do", "list"}, true).isPlayedByHand());
    EXPECT_FALSE(CommandLine::parse({}, false).isPlayedByHand());
    EXPECT_FALSE(CommandLine::parse({"--offscreen"}, true).isPlayedByHand());
    EXPECT_FALSE(CommandLine::parse({"--picture", "a.png"}, true).isPlayedByHand());
}

// Each hint is only a part of the expected error, so the wording around it may change.
TEST(CommandLine, SaysInOneLineWhatWouldBeRight) {
    const struct {
        std::vector<std::string> arguments;
        const char* hint;
    } cases[] = {
        {{"--frames", "9x"}, "--frames COUNT"},
        {{"--frames"}, "--frames COUNT"},
        {{"--size", "0x9"}, "WIDTHxHEIGHT"},
        {{"--picture", ""}, "FILE"},
        {{"--language", "xx"}, "en|cn|tw"},
        {{"--server", "localhost"}, "HOST:PORT"},
        {{"--server", "localhost:9000", "--player", "veteran"}, "leave out --server"},
        {{"--server", "localhost:9000", "--faults", "1"}, "leave out --server"},
        {{"--do", "wander 100"}, "COUNT SEED"},
        {{"--player", "nobody"}, "novice, veteran"},
        {{"--tap", "1,2@3"}, "--do"},
        {{"--do", "list; poke it"}, "tap, hold, drag"},
        {{"--do", "tap"}, "tap X"},
        {{"--do", "drag here"}, "drag X to Y"},
        {{"--do", "key up"}, "back|return"},
        {{"--do", "wait -1"}, "SECONDS"},
        {{"--do", "wait nan"}, "SECONDS"},
        {{"--do", "scene moon"}, "world_map"},
        {{"--do", "scene camp,slow"}, "air_ship"},
    };
    for (const auto& [arguments, hint] : cases) {
        const std::string error = CommandLine::parse(arguments, true).error;
        EXPECT_THAT(error, HasSubstr(hint));
        EXPECT_THAT(error, testing::Not(HasSubstr("\n")));
    }
}

}  // namespace
