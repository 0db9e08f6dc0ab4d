#include "Classes/configs/DirtyWordsConfig.h"
#include "engine/data/Files.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

TEST(DirtyWordsConfig, FindsWordsHoweverTheyAreSpreadOut) {
    const std::filesystem::path package = testing::TempDir() + "DirtyWordsConfigTest/";
    std::filesystem::remove_all(package);
    std::filesystem::create_directories(package / "configs");
    engine::Files::setPackagePath(package);

    DirtyWordsConfig words;
    EXPECT_FALSE(words.isDirty("a turnip")) << "without the file every text is clean";
    EXPECT_FALSE(words.checkLoad());

    std::ofstream(package / "configs/dirty_words.conf") << "  TurNip \r\n\nrotten egg\nx\n"
                                                        << std::string(255, 'y') << "zz\n";
    EXPECT_TRUE(words.checkLoad());
    for (const char* dirty : {"turnip", "You TURNIP!", "t u r\tnip", "a rotten egg", "xyz", "Zzz"})
        EXPECT_TRUE(words.isDirty(dirty)) << dirty;
    for (const char* clean : {"", "  \t", "turn", "rottenegg"})
        EXPECT_FALSE(words.isDirty(clean)) << clean;
}
