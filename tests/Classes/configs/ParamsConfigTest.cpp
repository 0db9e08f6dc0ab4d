/*
 * Checks how rows of name, v and note turn into the static values of ParamsConfig. Those values
 * are shared by the whole program, so each test calls initiate first, which also puts back the
 * default of whatever the document leaves out.
 */
#include "Classes/configs/ParamsConfig.h"
#include "Classes/utils/JsonUtil.h"

#include <gtest/gtest.h>

namespace {

void initiate(const char* rows) {
    ParamsConfig::initiate(JsonUtil::GetJsonFromString(rows));
}

}  // namespace

TEST(ParamsConfig, HasSensibleValuesWithoutAFile) {
    ParamsConfig::initiate(Json::Value());
    EXPECT_EQ(ParamsConfig::wboss_time_limit, 90);
    EXPECT_EQ(ParamsConfig::sync_internal, 180);
    EXPECT_FLOAT_EQ(ParamsConfig::coin_to_zeus_rate, 0.01f);
    EXPECT_EQ(ParamsConfig::speedup_time, 10);
    EXPECT_EQ(ParamsConfig::feedback, "");
}

TEST(ParamsConfig, ReadsNumbersAndNotes) {
    // Whole numbers lose their fraction, so 7.9 becomes 7. Text comes from the note or, where
    // there is none, from the number: 12.5 gives "12".
    initiate(R"([{"name": "d2t_rate", "v": 90}, {"name": "hero_eng_recover", "v": 7.9},
                 {"name": "max_friend", "v": 80}, {"name": "shop_open_lv", "v": 0, "note": "x"},
                 {"name": "feedback", "v": 0, "note": "http://127.0.0.1/"}, {"name": "help", "v": 12.5}])");
    EXPECT_EQ(ParamsConfig::diamond2time_rate, 90);
    // speedup_time follows d2t_rate: a rate of 90 brings it from its default of 10 down to 1.
    EXPECT_EQ(ParamsConfig::speedup_time, 1);
    EXPECT_EQ(ParamsConfig::hero_eng_recover, 7);
    EXPECT_EQ(ParamsConfig::max_friend, 50) << "its name in the file has a blank";
    EXPECT_EQ(ParamsConfig::shop_open_lv, 4) << "0 means not given";
    EXPECT_EQ(ParamsConfig::feedback, "http://127.0.0.1/");
    EXPECT_EQ(ParamsConfig::help, "12");

    initiate(R"([{"name": "max_frien d", "v": 80}])");
    EXPECT_EQ(ParamsConfig::max_friend, 80);
    EXPECT_EQ(ParamsConfig::hero_eng_recover, 5) << "what a new file leaves out gets its default back";
    EXPECT_EQ(ParamsConfig::feedback, "");
}

TEST(ParamsConfig, SurvivesAbsurdRows) {
    initiate(R"([7, null, [], {"v": 3}, {"name": {}, "v": "text"}, {"name": "pvp_rankcount", "v": 1e300},
                 {"name": "hero_eng_max", "v": [1]}, {"name": "d2t_rate", "v": 3e38}, {"name": "c2z_rate", "v": 1e-60}])");
    EXPECT_EQ(ParamsConfig::pvp_rankcount, 20);
    EXPECT_EQ(ParamsConfig::hero_eng_max, 200);
    // 1e-60 is above zero as a double but becomes 0 as a float, so a check for zero has to look at
    // the converted value.
    EXPECT_FLOAT_EQ(ParamsConfig::coin_to_zeus_rate, 0.01f) << "prices are divided by it";
}
