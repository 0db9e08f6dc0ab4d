/*
 * Checks the word filter, which reads its list from the package, ignores case and also finds words
 * that are spread out by blanks.
 */
#include "Classes/configs/DirtyWordsConfig.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

TEST(DirtyWordsConfig, FindsWordsHoweverTheyAreSpreadOut) {
    const engine::TestFolder folder;
    DirtyWordsConfig words;
    EXPECT_FALSE(words.isDirty("a turnip")) << "without the file every text is clean";
    EXPECT_FALSE(words.checkLoad());

    // The long line is cut after 255 characters and its rest "zz" becomes a word, which makes
    // "Zzz" dirty.
    folder.addToPackage("configs/dirty_words.conf",
                        "  TurNip \r\n\nrotten egg\nx\n" + std::string(255, 'y') + "zz\n");
    EXPECT_TRUE(words.checkLoad());
    for (const char* dirty : {"turnip", "You TURNIP!", "t u r\tnip", "a rotten egg", "xyz", "Zzz"})
        EXPECT_TRUE(words.isDirty(dirty)) << dirty;
    for (const char* clean : {"", "  \t", "turn", "rottenegg"})
        EXPECT_FALSE(words.isDirty(clean)) << clean;
}
