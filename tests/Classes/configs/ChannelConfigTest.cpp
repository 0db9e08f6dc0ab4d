/*
 * Checks that the settings of a channel are looked up by the number in the shared APPConfig at the
 * moment of asking, so one loaded table answers differently once that number changes.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/utils/JsonUtil.h"

#include <gtest/gtest.h>

TEST(ChannelConfig, AnswersForTheChannelOfThisBuild) {
    ChannelConfig channels;
    APPConfig::_instance.channel = 4;
    EXPECT_EQ(channels.getHelp(), "");
    EXPECT_FALSE(channels.canRegedister());

    // The help address gets "game/help.php" appended, the download entry without "tp" is passed
    // over, and the text row at the end does no harm.
    channels.fromJson(JsonUtil::GetJsonFromString(R"([
        {"id": 1, "help": "http://one/"},
        {"id": 4, "help": "http://four/", "regedister": true, "s_l": [1, 24],
         "u_l": [{"url": "http://nobody"}, {"tp": 3, "url": "http://four/app"}]},
        {"id": 4, "help": "http://other/"}, "text"])"));
    EXPECT_EQ(channels.getHelp(), "http://four/game/help.php") << "the first row of the id";
    EXPECT_TRUE(channels.canRegedister());
    EXPECT_FALSE(channels.canChangePasswd());
    EXPECT_EQ(channels.getSharePlatTypes(), (std::vector<int>{1, 24}));
    EXPECT_EQ(channels.getDownloadUrl(), "http://four/app");

    APPConfig::_instance.channel = 0;
    EXPECT_EQ(channels.getHelp(), "") << "a row without an address; it has the id 0";
    EXPECT_EQ(channels.getDownloadUrl(), "");
}
