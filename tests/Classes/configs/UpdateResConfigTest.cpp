/*
 * Follows an update of resources from comparing two indexes to choosing the file to load.
 * UpdateResConfig first reads the local index, then the server's with the update flag, and lists
 * what has to be downloaded. Once a file is there, setResVersion records it, and updateCfgVersion
 * takes over the version of the whole index. The last test works on the shared instance, because
 * FileUtil and conf_spell follow that one.
 */
#include "assets/catalogue.h"
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/UpdateResConfig.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

namespace {

constexpr char kSpell[] = "configs/spell.conf";

class UpdateResConfigTest : public testing::Test {
protected:
    void read(const char* document, bool update = false) {
        m_index.fromJson(JsonUtil::GetJsonFromString(document), update);
    }

    // Declared before the index, so the folder exists first and goes away last.
    const engine::TestFolder m_folder;
    UpdateResConfig m_index;
};

TEST_F(UpdateResConfigTest, DownloadsWhatIsNewerOnTheServer) {
    FileUtil::creatDirectory("configs");
    read(R"({"v": 1, "l": [{"name": "a.png", "v": 2}, {"name": "b.png", "v": 2}]})");
    read(R"({"v": 5, "l": [{"name": "a.png", "v": 2}, {"name": "b.png", "v": 3, "fsize": 70},
                           {"name": "new.png", "v": 1, "fsize": 9}]})",
         true);
    // a.png has version 2 on both sides and is left out. b.png went from 2 to 3, and new.png is
    // unknown locally.
    ASSERT_EQ(m_index.getUpdataResInfo().size(), 2u);
    EXPECT_EQ(m_index.getUpdataResInfo()[0].name, "b.png");
    EXPECT_EQ(m_index.getUpdataResInfo()[0].cost, 70u);
    // 0 marks a file that the server has and we lack, -1 one that neither index names. The index
    // itself stays at version 1 until the downloads are recorded.
    EXPECT_EQ(m_index.getResVersion("new.png"), 0);
    EXPECT_EQ(m_index.getResVersion("other.png"), -1);
    EXPECT_EQ(m_index.getCfgVersion(), 1);

    m_index.setResVersion("b.png", 3);
    m_index.setResVersion("new.png", 1);
    m_index.updateCfgVersion();

    // A second object reads the index from the disk, which proves that the versions were saved and
    // not just held in memory.
    UpdateResConfig next;
    next.loadFromFile(FileUtil::getWritablePath() + next.getFileName(), false);
    EXPECT_EQ(next.getCfgVersion(), 5);
    EXPECT_EQ(next.getResVersion("a.png"), 2);
    EXPECT_EQ(next.getResVersion("b.png"), 3);
    EXPECT_EQ(next.getResVersion("new.png"), 1) << "a file that the old index did not have";
}

TEST_F(UpdateResConfigTest, RefusesNamesThatLeadOutOfTheFolder) {
    const char* index =
        R"({"v": 1, "l": [{"name": "../../etc/passwd", "v": 9}, {"name": "/etc/passwd", "v": 9},
        {"name": "a\\..\\b", "v": 9}, {"name": "a/..", "v": 9}, {"name": "", "v": 9}, {"v": 9}, 3,
        {"name": "a..b/c.png", "v": 9}]})";
    // Absolute paths, ".." between either kind of slash, empty names and rows without a name are
    // refused. Two dots inside a longer name, as in a..b, are harmless. The same holds for the
    // local index below.
    read(index, true);
    ASSERT_EQ(m_index.getUpdataResInfo().size(), 1u);
    EXPECT_EQ(m_index.getUpdataResInfo()[0].name, "a..b/c.png");
    read(index);
    EXPECT_EQ(m_index.getResVersionMap().size(), 1u);
}

TEST_F(UpdateResConfigTest, LoadsDownloadedFilesOnlyWhenResourcesAreUpdated) {
    const char* index = R"({"v": 1, "l": [{"name": "configs/spell.conf", "v": 1}]})";
    read(index);
    // syncRes is still off, so the path stays relative although the index names the file.
    EXPECT_EQ(conf_spell.loadPath, kSpell);
    m_folder.addToPackage(kSpell, "packaged");
    // The comparison reads up to a zero byte, so it counts on getFileData putting one after the
    // content.
    EXPECT_STREQ(reinterpret_cast<char*>(FileUtil::getFileData(kSpell, "rb", nullptr).get()), "packaged");

    APPConfig::_instance.syncRes = true;
    UpdateResConfig::_instance.fromJson(JsonUtil::GetJsonFromString(index), false);
    EXPECT_EQ(conf_spell.loadPath, FileUtil::getWritablePath() + kSpell);
    // The local index says that the file was downloaded. If it is not there, the load fails rather
    // than falling back on the copy in the package.
    EXPECT_EQ(FileUtil::getFileData(kSpell, "rb", nullptr), nullptr) << "the package is too old";
    // It gets the path of the file itself and must create just the folder above it, or the next
    // line could not write the file.
    FileUtil::creatDirectory(kSpell);
    FileUtil::writeStringToFile(FileUtil::getWritablePath() + kSpell, "downloaded");
    EXPECT_STREQ(reinterpret_cast<char*>(FileUtil::getFileData(kSpell, "rb", nullptr).get()), "downloaded");

    // A file that the server has and we have not got yet.
    m_folder.addToPackage("new.png", "packaged");
    UpdateResConfig::_instance.fromJson(
        JsonUtil::GetJsonFromString(R"({"v": 2, "l": [{"name": "new.png", "v": 1}]})"), true);
    EXPECT_STREQ(reinterpret_cast<char*>(FileUtil::getFileData("new.png", "rb", nullptr).get()), "packaged");

    // markMissing sends the path back to the package, and setResVersion returns it to the
    // downloaded copy. Both orders are checked because the later call has to win.
    UpdateResConfig::_instance.markMissing({kSpell});
    UpdateResConfig::_instance.setResVersion(kSpell, 2);
    EXPECT_EQ(conf_spell.loadPath, FileUtil::getWritablePath() + kSpell) << "the update has fetched it";
    UpdateResConfig::_instance.markMissing({kSpell});
    EXPECT_EQ(conf_spell.loadPath, kSpell) << "the copy has failed";
    EXPECT_STREQ(reinterpret_cast<char*>(FileUtil::getFileData(kSpell, "rb", nullptr).get()), "packaged");
}

}  // namespace
