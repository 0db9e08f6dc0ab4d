/*
 * Checks how configuration files get from the package and the writable folder into the shared
 * configs, and which of the two sources wins. Constructing a ConfigsLoader performs the whole load
 * and leaves the version of each path in its versions, while the content is read back from
 * StoreConfig, ParamsConfig or the shared ConfigsManager. Later replacements go through
 * updateConfig, which has to keep the old data when it refuses. Because these objects are shared,
 * the steps within a test build on each other.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigsLoader.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/StoreConfig.h"
#include "Classes/configs/UpdateResConfig.h"
#include "Classes/utils/FileUtil.h"
#include "engine/base/Log.h"
#include "engine/testing/TestFolder.h"
#include "skeleton/SkinData.h"
#include "tests/Classes/configs/pack.h"

#include <gmock/gmock.h>

namespace {

constexpr char kStore[] = "configs/store.conf";

// The outer "v" is the version of the file, the inner one the value that coins() reads back, so a
// test can tell which file was loaded by either number.
std::string storeOf(int version, int coins) {
    return pack(R"({"v": )" + std::to_string(version) + R"(, "store_l": [{"v": )" + std::to_string(coins) +
                "}]}");
}

class ConfigsLoaderTest : public testing::Test {
protected:
    ConfigsLoaderTest() {
        // The sink refers to this fixture, so the destructor has to remove it before m_log is
        // gone.
        engine::Log::setSink([this](const std::string& line) { m_log += line + "\n"; });
    }
    ~ConfigsLoaderTest() override { engine::Log::setSink(nullptr); }

    static int coins() {
        const TechLevelData* level = StoreConfig::sharedConfigs()->getInfoByStoreLv(0);
        // -1 means that the store has no first level, a value none of the stored rows uses.
        return level ? level->v : -1;
    }

    static void store(const std::string& content) {
        FileUtil::creatDirectory("configs");
        ASSERT_TRUE(FileUtil::writeStringToFile(FileUtil::getWritablePath() + kStore, content));
    }

    const engine::TestFolder m_folder;
    std::string m_log;
};

TEST_F(ConfigsLoaderTest, ReadsThePackageOnceAndTheStoredFilesAfterwards) {
    // With nothing stored yet, the first load takes version 3 from the package and keeps a copy.
    // That copy hides the newer package below, until a stored version 5 replaces it.
    m_folder.addToPackage(kStore, storeOf(3, 5000));
    EXPECT_EQ(ConfigsLoader().versions.at(kStore), 3);
    EXPECT_EQ(coins(), 5000);

    m_folder.addToPackage(kStore, storeOf(4, 6000));
    ConfigsLoader();
    EXPECT_EQ(coins(), 5000) << "the copy counts, which the login keeps up to date";

    store(storeOf(5, 7000));
    EXPECT_EQ(ConfigsLoader().versions.at(kStore), 5);
    EXPECT_EQ(coins(), 7000);
}

TEST_F(ConfigsLoaderTest, StartsWithoutAnyFile) {
    const ConfigsLoader loader;
    // A path is listed with version 0 even when its file was found nowhere.
    EXPECT_EQ(loader.versions.size(), 36u);
    EXPECT_EQ(loader.versions.count("configs/class_equip.conf"), 0u) << "it comes with the resources";
    for (const auto& [path, version] : loader.versions)
        EXPECT_EQ(version, 0) << path;
    EXPECT_EQ(ParamsConfig::sync_internal, 180) << "parameters have defaults";
    EXPECT_THAT(m_log, testing::HasSubstr("configs/store.conf: missing"));
}

TEST_F(ConfigsLoaderTest, FallsBackToThePackageWhenTheStoredFileIsBroken) {
    m_folder.addToPackage(kStore, storeOf(3, 5000));
    // The contents fail at different stages: no packed data, JSON that is cut short, a list in
    // place of an object, and an object without "store_l". The last one shows that a readable
    // version 9 is not enough, as the content has to load too.
    for (const std::string& broken :
         {std::string("cut off"), pack("{\"v\": 9"), pack("[]"), pack("{\"v\": 9}")}) {
        store(broken);
        EXPECT_EQ(ConfigsLoader().versions.at(kStore), 3);
        EXPECT_EQ(coins(), 5000);
        EXPECT_THAT(m_log, testing::HasSubstr(kStore));
        // Emptied so that the next broken file has to produce a message of its own.
        m_log.clear();
    }
}

TEST_F(ConfigsLoaderTest, RefusesBrokenReplacements) {
    m_folder.addToPackage(kStore, storeOf(3, 5000));
    ConfigsManager manager;
    EXPECT_FALSE(manager.updateConfig(kStore, storeOf(4, 6000))) << "nothing is loaded yet";
    manager.loadConfig();

    EXPECT_TRUE(manager.updateConfig(kStore, storeOf(4, 6000)));
    EXPECT_EQ(coins(), 6000);
    m_log.clear();
    // The last content parses and claims version 9, but its "store_l" is an object, so both the
    // coins and version 4 must stay.
    for (const std::string& broken : {std::string(), std::string("no stream"), pack("{"), pack("7"),
                                      pack(R"({"v": 9, "store_l": {}})")}) {
        EXPECT_FALSE(manager.updateConfig(kStore, broken));
        EXPECT_EQ(coins(), 6000);
        EXPECT_EQ(manager.getVersions().at(kStore), 4);
    }
    EXPECT_THAT(m_log, testing::HasSubstr("configs/store.conf: \"store_l\" is no list"));

    // The content is valid here, so the path alone causes the refusal: one climbs out of the
    // folder, one lacks the folder, one is an unknown name and one is empty.
    for (const char* path : {"configs/../userdata.json", "store.conf", "configs/app.conf", ""}) {
        EXPECT_FALSE(manager.updateConfig(path, storeOf(9, 1))) << path;
    }
}

TEST_F(ConfigsLoaderTest, DressesEachClassOnce) {
    m_folder.addToPackage("configs/class_equip.conf",
                          pack(R"({"classEquip_l": [{"t": 20, "v": [{"b": 1, "a": 2}]},
        {"t": 20, "v": [{"b": 3, "a": 4}]}, {"t": 12345, "v": []}]})"));
    // The temporary loader fills the shared ConfigsManager, so the result can be read there after
    // the loader is gone.
    ConfigsLoader();
    const ConfigsManager& manager = Singleton<ConfigsManager>::sharedInstance();
    const SkinData* skin = manager.getSkinDataByClass(&ClassType::pikeman_none);
    ASSERT_NE(skin, nullptr);
    EXPECT_EQ(skin->pairs.at(0).bone, 1) << "the first row of a class counts";
    EXPECT_TRUE(skin->forced);
    EXPECT_EQ(manager.getSkinDataByClass(&ClassType::orge_none), nullptr);
    EXPECT_THAT(m_log, testing::HasSubstr("12345"));
}

TEST_F(ConfigsLoaderTest, DressesClassesInWhatTheResourceUpdateHasBrought) {
    constexpr char kSkins[] = "configs/class_equip.conf";
    const auto skins = [](int bone) {
        return pack(R"({"classEquip_l": [{"t": 20, "v": [{"b": )" + std::to_string(bone) + "}]}]}");
    };
    const auto boneAfterStart = [] {
        ConfigsLoader();
        const SkinData* skin =
            Singleton<ConfigsManager>::sharedInstance().getSkinDataByClass(&ClassType::pikeman_none);
        return skin ? skin->pairs.at(0).bone : -1;
    };
    m_folder.addToPackage(kSkins, skins(1));
    FileUtil::creatDirectory("configs");
    ASSERT_TRUE(FileUtil::writeStringToFile(FileUtil::getWritablePath() + kSkins, skins(2)));
    // With syncRes on, a file in the writable folder counts only once UpdateResConfig has a
    // version for it. The bone is therefore 1 from the package, then 2 after setResVersion, and 1
    // again when the stored file is broken.
    APPConfig::_instance.syncRes = true;
    EXPECT_EQ(boneAfterStart(), 1) << "the index does not know the other file";
    UpdateResConfig::_instance.setResVersion(kSkins, 2);
    EXPECT_EQ(boneAfterStart(), 2);
    ASSERT_TRUE(FileUtil::writeStringToFile(FileUtil::getWritablePath() + kSkins, "broken"));
    EXPECT_EQ(boneAfterStart(), 1);

    // These objects outlive the test, so the entry, the flag and the index are put back for the
    // tests that follow.
    UpdateResConfig::_instance.markMissing({kSkins});
    APPConfig::_instance.syncRes = false;
    UpdateResConfig::_instance.fromJson(Json::Value(), false);
}

TEST(ConfigsManager, KnowsTheClassesOfAUnitKind) {
    // The class lists are there without any load; a kind without classes yields an empty list.
    const ConfigsManager manager;
    EXPECT_EQ(manager.getClassArray(&GlobalType::oric),
              (std::vector<ClassType*>{&ClassType::oric_none, &ClassType::oric_fire, &ClassType::oric_ice}));
    EXPECT_TRUE(manager.getClassArray(&GlobalType::hero_none).empty());
}

}  // namespace
