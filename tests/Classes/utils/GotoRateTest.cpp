/*
 * Checks the question that sends players to the store: after the answer 0 it may be asked again,
 * after 1 the channel's address is opened, and both the yes and the number of questions are saved.
 */
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/GotoRate.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/testing/RecordingPlatform.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>

TEST(GotoRate, OpensTheStoreForWhoSaysYes) {
    engine::TestStage stage;
    FileUtil::creatDirectory("configs");
    ChannelConfig::_instance.fromJson(
        JsonUtil::GetJsonFromString(R"([{"id": 0, "u_l": [{"tp": 3, "url": "http://store/game"}]}])"));
    APPSetting& settings = APPSetting::_instance;
    settings.rate_go = false;
    settings.rate_count = 0;
    const auto ask = [&](int answer) {
        stage.platform().alertAnswer = answer;
        GotoRate::getInstance()->toRate();

        stage.stepFrames(2);
    };
    ask(0);
    ask(0);
    EXPECT_FALSE(settings.rate_go);
    EXPECT_EQ(stage.platform().asked.size(), 2u);
    ask(1);
    EXPECT_EQ(stage.platform().asked.back(), "open http://store/game");

    // Wiped first, so that the yes and the count of 3, one for each ask, can only come from the
    // file.
    settings.rate_go = false;
    settings.rate_count = 0;
    settings.loadFromFile();
    EXPECT_TRUE(settings.rate_go);
    EXPECT_EQ(settings.rate_count, 3);
    // The settings and the channel are singletons, so later tests would find what is left here.
    settings.rate_go = false;
    settings.rate_count = 0;
    ChannelConfig::_instance.fromJson({});
}
