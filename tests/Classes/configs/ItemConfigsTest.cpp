/*
 * Checks the tables behind items and prices: props, experience levels, materials, the exchange
 * between coin and zeus, and a price that falls with time. The exchange rate is a static member of
 * ParamsConfig, so the test sets it before each group of conversions.
 */
#include "Classes/configs/FreshPriceScale.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/utils/JsonUtil.h"
#include "net/GameNet.h"

#include <gtest/gtest.h>

namespace {

Json::Value json(const char* text) {
    return JsonUtil::GetJsonFromString(text);
}

}  // namespace

TEST(ItemConfigs, SellsPropsForCoinOrZeus) {
    ItemConfigs items;
    items.loadPropConfigs(
        json(R"([{"id": 1}, {"id": 2, "t_cur": "zeus"}, {"id": 3, "t_cur": "Coin", "v": 5}, {"id": 3}, 7])"));
    // A missing "t_cur" gives 0. "Coin" with a capital letter gives 1 just like "zeus", so the
    // spelling matters.
    EXPECT_EQ(items.getPropConfig(1)->getCurType(), 0);
    EXPECT_EQ(items.getPropConfig(2)->getCurType(), 1);
    EXPECT_EQ(items.getPropConfig(3)->getCurType(), 1);
    EXPECT_EQ(items.getPropConfig(3)->getValue(), 5) << "the first row counts";
    EXPECT_EQ(items.getPropConfig(4), nullptr);

    // Whoever holds a prop can go on using it after a reload has emptied the table.
    const auto prop = items.getPropConfig(3);
    items.loadPropConfigs({});
    EXPECT_TRUE(items.getPropConfigs().empty());
    EXPECT_EQ(prop->getValue(), 5);
}

TEST(ItemConfigs, KnowsTheExperienceOfEachLevel) {
    ItemConfigs items;
    items.loadLevelConfigs(json(R"([{"xp": 100}, {"xp": 250}])"));
    // Levels are row positions counted from 0, so level 1 is the second row and 2 is already
    // outside.
    EXPECT_EQ(items.getLevelConfig(1)->getXp(), 250);
    for (const int level : {-1, 2})
        EXPECT_EQ(items.getLevelConfig(level), nullptr) << level;
}

TEST(ItemConfigs, ConvertsBetweenCoinAndZeus) {
    ParamsConfig::coin_to_zeus_rate = 0;
    EXPECT_EQ(ItemConfigs::convertToCoin(5, true), 1) << "before the parameters are read";

    ParamsConfig::coin_to_zeus_rate = 0.5F;
    // 5 coins at 0.5 make 2.5, rounded up to 3. The result is at least 1, even for 0 and -8.
    const std::pair<int, int> zeus[] = {{0, 1}, {5, 3}, {2, 1}, {-8, 1}};
    for (const auto& [coin, expected] : zeus)
        EXPECT_EQ(ItemConfigs::convertToZeus(coin), expected) << coin;
    // 2.25 / 0.5 is 4.5, and the flag decides between rounding up and down.
    EXPECT_EQ(ItemConfigs::convertToCoin(2.25F, true), 5);
    EXPECT_EQ(ItemConfigs::convertToCoin(2.25F, false), 4);
    EXPECT_EQ(ItemConfigs::convertToCoin(0.25F, true), 1);
}

TEST(MaterConfig, ListsMaterialsInTheOrderOfTheFile) {
    MaterConfig maters;
    maters.fromJson(json(R"([{"id": 11001, "exp": 10, "v": 2}, {"id": 11000, "exp": 5}])"));
    EXPECT_EQ(maters.getIds(), (std::vector<int>{11001, 11000}));
    EXPECT_EQ(maters.getExp(11001), 10);
    EXPECT_EQ(maters.getRarity(11001), 2);
    EXPECT_EQ(maters.getExp(5), 0);
    EXPECT_EQ(maters.getMaterConf(5), nullptr);
}

TEST(FreshPriceScale, FallsWithTheTimeThatHasPassed) {
    FreshPriceScale scale;
    scale.fromJson(json(R"([{"elapse": 60, "cost": 50}, {"elapse": 180, "cost": 20}])"));
    const std::int64_t now = GameNet::instance().serverTime();
    // "elapse" counts minutes and "cost" is a percentage: 60 minutes are 3600 seconds, so 3500
    // still pays the full price and 3700 pays half. The samples stay 100 seconds away from both
    // limits, so a second that passes during the test changes nothing. -5 stands for a time in the
    // future.
    const std::pair<int, double> shares[] = {{0, 1},       {3500, 1},    {3700, 0.5},
                                             {10700, 0.5}, {10900, 0.2}, {-5, 1}};
    for (const auto& [seconds, share] : shares)
        EXPECT_EQ(scale.getFreshPriceScale(now - seconds), share) << seconds;
}
