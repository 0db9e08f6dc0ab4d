/*
 * Reads a small text of keys and values and pins down how comments, quotes and repeated keys are
 * treated.
 */
#include "Classes/utils/SimpleConfig.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

namespace {

TEST(SimpleConfig, ReadsKeysAndValues) {
    const engine::TestFolder folder;
    folder.addToPackage(
        "game.txt",
        "\n name =  Bracken Fray  # ours\r\nquoted = \"a # b\" #c\nopen = \"a # b\nname = second\n"
        "no value\n= no key\nsum = 1 = 1");
    SimpleConfig config;
    EXPECT_FALSE(config.open("missing.txt"));
    ASSERT_TRUE(config.open("game.txt"));
    // The first of two equal keys wins. A # between two quotes belongs to the value, but an open
    // quote doesn't protect it. Spaces before a comment are kept.
    const struct {
        const char* key;
        const char* value;
    } cases[] = {{"name", "Bracken Fray  "}, {"quoted", "\"a # b\" "}, {"open", "\"a "},
                 {"sum", "1 = 1"},           {"no value", ""},         {"", ""}};
    for (const auto& [key, value] : cases)
        EXPECT_EQ(config.getValue(key), value) << key;
}

}  // namespace
