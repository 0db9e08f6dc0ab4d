/*
 * Checks file access in the writable folder and in the package: making folders, replacing a file
 * in one piece, copying out of the package and choosing between a downloaded and a packaged copy.
 * Each test gets its own test folder and mostly reads results back through getFileData.
 * failOperation makes a chosen file operation fail, which shows what is left behind.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/UpdateResConfig.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/testing/TestFolder.h"

#include <filesystem>
#include <gtest/gtest.h>

namespace {

namespace fs = std::filesystem;

class FileUtilTest : public testing::Test {
protected:
    static std::string read(const std::string& path) {
        const auto data = FileUtil::getFileData(path, "rb", nullptr);
        // Taken as a C string, so the data has to end with a zero byte. "(none)" tells a file that
        // can't be read from an empty one.
        return data ? reinterpret_cast<const char*>(data.get()) : "(none)";
    }

    // Declared before m_root, so the test folder is set up when getWritablePath is asked.
    const engine::TestFolder m_folder;
    const std::string m_root = FileUtil::getWritablePath();
};

TEST_F(FileUtilTest, MakesTheFoldersOfAPath) {
    EXPECT_FALSE(FileUtil::creatDirectory(""));
    EXPECT_FALSE(FileUtil::creatDirectory(std::string(258, 'a')));
    EXPECT_FALSE(fs::exists(m_root));
    EXPECT_TRUE(FileUtil::creatDirectory("data/7"));
    // The last part has a dot and counts as a file name, so only its parents are made, while
    // data/7 becomes a folder as a whole. The path may be relative or start with the writable
    // folder.
    EXPECT_TRUE(FileUtil::creatDirectory(m_root + "configs/deep/app.conf"));
    EXPECT_TRUE(fs::is_directory(m_root + "data/7"));
    EXPECT_TRUE(fs::is_directory(m_root + "configs/deep"));
    EXPECT_FALSE(fs::exists(m_root + "configs/deep/app"));
    EXPECT_EQ(fs::status(m_root + "data").permissions() & fs::perms::others_write, fs::perms::none);

    // A plain file in the place of a parent folder makes the call fail.
    ASSERT_TRUE(FileUtil::writeStringToFile(m_root + "file", ""));
    EXPECT_FALSE(FileUtil::creatDirectory("file/below"));
}

TEST_F(FileUtilTest, KeepsTheOldFileUntilTheNewOneIsComplete) {
    const std::string path = m_root + "save.json";
    // Also brings the root folder into being, and is the second entry next to save.json in the
    // count below.
    ASSERT_TRUE(FileUtil::creatDirectory("configs"));
    ASSERT_TRUE(FileUtil::writeStringToFile(path, "old"));
    int failures = 0;
    while (true) {
        // Round 1 fails the first operation, round 2 the second, and so on until the write needs
        // fewer operations than that and succeeds. Each step of the write is thus interrupted
        // once.
        FileUtil::failOperation(failures + 1);
        if (FileUtil::writeStringToFile(path, "new")) break;
        ++failures;
        EXPECT_EQ(read(path), "old") << "after operation " << failures;
        EXPECT_EQ(std::distance(fs::directory_iterator(m_root), {}), 2);  // nothing half done stays behind
    }
    FileUtil::failOperation(0);
    EXPECT_GE(failures, 4);
    EXPECT_EQ(read(path), "new");

    EXPECT_FALSE(FileUtil::writeStringToFile("", "text"));
    // Writing does not make a missing parent folder.
    EXPECT_FALSE(FileUtil::writeBinaryFile(m_root + "missing/folder", "text", 4));
    EXPECT_TRUE(FileUtil::removeFile(path));
    EXPECT_FALSE(FileUtil::removeFile(path));
}

TEST_F(FileUtilTest, CopiesFilesOutOfThePackage) {
    m_folder.addToPackage("configs/app.conf", "packaged");
    EXPECT_TRUE(FileUtil::copyFileFromPackage("configs/app.conf", "copy/app.conf"));
    EXPECT_EQ(read(m_root + "copy/app.conf"), "packaged");
    // Without a dot the name is still a file here, unlike in creatDirectory.
    EXPECT_TRUE(FileUtil::copyFileFromPackage("configs/app.conf", "copy/readme"));
    EXPECT_EQ(read(m_root + "copy/readme"), "packaged");
    EXPECT_FALSE(FileUtil::copyFileFromPackage("configs/none.conf", "copy/none.conf"));
    // A copy that breaks off must not leave a partial file under the final name.
    FileUtil::failOperation(3);
    EXPECT_FALSE(FileUtil::copyFileFromPackage("configs/app.conf", "copy/second.conf"));
    EXPECT_FALSE(FileUtil::isFileExist(m_root + "copy/second.conf"));
}

TEST_F(FileUtilTest, PrefersDownloadedFilesWhileResourcesAreUpdated) {
    m_folder.addToPackage("configs/spell.conf", "packaged");
    m_folder.addToPackage("configs/unit.conf", "packaged");
    ASSERT_TRUE(FileUtil::copyFileFromPackage("configs/spell.conf", "configs/spell.conf"));
    ASSERT_TRUE(FileUtil::writeStringToFile(m_root + "configs/spell.conf", "downloaded"));
    // spell.conf and gone.conf are listed, unit.conf is not. Once syncRes is on, a listed file is
    // read from the writable folder only, even if the package has it too; an unlisted one still
    // comes from the package.
    UpdateResConfig::_instance.fromJson(
        JsonUtil::GetJsonFromString(
            R"({"l":[{"name":"configs/spell.conf","v":2},{"name":"gone.conf","v":1}]})"),
        false);
    EXPECT_EQ(read("configs/spell.conf"), "packaged");

    APPConfig::_instance.syncRes = true;
    EXPECT_EQ(read("configs/spell.conf"), "downloaded");
    EXPECT_EQ(read("configs/unit.conf"), "packaged");
    m_folder.addToPackage("gone.conf", "packaged");
    EXPECT_EQ(read("gone.conf"), "(none)");  // has to be downloaded first
    APPConfig::_instance.syncRes = false;
}

}  // namespace
