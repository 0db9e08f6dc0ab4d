/*
 * Puts the largest and the smallest int into several configuration tables, then asks for the sums
 * and limits computed from them. The results need not be exact, but none may be negative. As the
 * tables are shared objects, they are loaded anew for both values.
 */
#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/data/BattleLayout.h"
#include "Classes/data/TaskData.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using HugeNumbers = PlayerTest;

// The sanitizer ends the test at an overflow.
TEST_F(HugeNumbers, InDownloadedTablesOverflowNothing) {
    for (const char* huge : {"2147483647", "-2147483648"}) {
        const auto table = [huge](std::string text) {
            // The search starts over after a replacement and ends because the inserted number
            // contains no '#'.
            for (std::size_t at = 0; (at = text.find('#')) != text.npos;)
                text.replace(at, 1, huge);
            return json(text);
        };
        const Json::Value levels = table(R"([{"v": #}])");
        DepotConfig::sharedConfigs()->fromJson(levels);
        BuyExtendedConfig::sharedConfigs()->fromJson(table(R"({"popu_l": [{"popu": #}, {"popu": #}]})"));
        DailyTaskConfig::sharedConfigs()->fromJson(table(R"({"task_l": [{"max_num": #, "score": #}]})"));
        MysteryLandConfig::_instance.fromJson(table(R"({"failmax": #})"));
        BattleConfigs::sharedConfigs()->loadWarConfig(table(
            R"([{"t": 2, "wid": #, "hei": #, "classes": [{"t": 20, "r_l": [{"popu": #}], "c_l": [{"hp": 1}]}]}])"));

        BattleLayout layout;
        // Two entries of type 20 give the population more than one huge number to add up.
        layout.fromJson(json("[[20, 0, 3, 2], [20, 0, 4, 3]]"), nullptr);
        EXPECT_GE(layout.getPopulation(), 0);
        EXPECT_GE(data.getPopulationLeft(), 0);
        EXPECT_GE(data.getTaskData().getMaxDailyScore(), 0);
        EXPECT_GE(MysteryLandConfig::_instance.failMax, 0);
    }
    // These objects outlive the test, so they are emptied for the tests that follow.
    DailyTaskConfig::sharedConfigs()->fromJson({});
    MysteryLandConfig::_instance.fromJson({});
}

}  // namespace
