/*
 * Checks that settings survive being saved and loaded by another object, and that unusable values
 * in the file give way to defaults.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/utils/FileUtil.h"
#include "engine/testing/TestFolder.h"

#include <gtest/gtest.h>

namespace {

class APPSettingTest : public testing::Test {
protected:
    static APPSetting load(const char* text) {
        FileUtil::creatDirectory("configs");
        FileUtil::writeStringToFile(FileUtil::getWritablePath() + "configs/app_setting.conf", text);
        APPSetting setting;
        setting.loadFromFile();
        return setting;
    }

    const engine::TestFolder m_folder;
};

TEST_F(APPSettingTest, RemembersWhatWasSet) {
    // With nothing saved yet, the version comes from this shared object. A file that exists but
    // names no version gives 1.0.0 instead, as the next test shows.
    APPConfig::_instance.version = "2.1.0";
    APPSetting first;
    first.loadFromFile();
    EXPECT_EQ(first.version, "2.1.0");
    first.bgmusic_on = false;
    first.bboostx = 2;
    first.save();

    APPSetting second;
    second.loadFromFile();
    EXPECT_FALSE(second.bgmusic_on);
    EXPECT_EQ(second.bboostx, 2);
    EXPECT_EQ(second.version, "2.1.0");
}

TEST_F(APPSettingTest, KeepsDefaultsForWhatTheFileLacks) {
    // Each value is judged by itself: the bad bgmusic_on does not keep bgsound_on from being read.
    const APPSetting old = load(R"({"bgmusic_on": "no", "bgsound_on": false, "bboostx": 7})");
    EXPECT_TRUE(old.bgmusic_on) << "a text is no switch";
    EXPECT_FALSE(old.bgsound_on);
    EXPECT_EQ(old.bboostx, 1) << "there is no such speed";
    EXPECT_EQ(old.version, "1.0.0");

    EXPECT_EQ(load("{broken").version, "1.0.0");
}

}  // namespace
