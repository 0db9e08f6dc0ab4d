/*
 * Checks what the player gets for selling things and pays for shortening a wait. Prices takes its
 * rates from ParamsConfig and the worth of things from the shared ItemConfigs and BattleConfigs,
 * so the fixture loads all three before each test.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/Price.h"
#include "Classes/configs/Prices.h"
#include "Classes/utils/JsonUtil.h"

#include <gtest/gtest.h>

namespace {

class PricesTest : public testing::Test {
protected:
    PricesTest() {
        const auto json = JsonUtil::GetJsonFromString;
        // 0.0625, 0.5 and 0.25 are exact in binary, which keeps rounding errors out of the
        // expected coins.
        ParamsConfig::initiate(json(R"([{"name": "c2z_rate", "v": 0.0625}, {"name": "d2t_rate", "v": 600},
            {"name": "sell_rate", "v": 0.5}, {"name": "skill_sell_rate", "v": 0.25},
            {"name": "piece_combine_num", "v": 10}])"));
        ItemConfigs::sharedConfigs()->loadPropConfigs(json(R"([{"id": 11000, "t_cur": "coin", "v": 301},
            {"id": 10003, "t_cur": "zeus", "v": 5}, {"id": 399999, "t_cur": "zeus", "v": 4}])"));
        BattleConfigs& battle = *BattleConfigs::sharedConfigs();
        battle.loadEquipSkinConfig(json(R"([{"id": 22000, "g_id": 1, "e_t": "el_weapon", "i_coin": 900}])"));
        battle.loadSpellConfig(json("[]"),
                               json(R"([[{"t": 1000, "open": [{"v": 20}, {"v": 100}, {"v": 200}]}]])"));
    }
};

TEST_F(PricesTest, SellAPieceForItsShareOfTheWhole) {
    struct Case {
        const char* what;
        int id;
        int coins;
    };
    // Zeus is turned into coins first: 5 / 0.0625 = 80, and half of that is 40. A piece brings a
    // tenth of the whole, and fractions are dropped: 301 coins give 150. The piece of a skill uses
    // sell_rate, not skill_sell_rate: 20 / 0.0625 * 0.5 / 10 = 16.
    for (const Case& each : {
             Case{"material", 11000, 150},
             Case{"piece of it", 220000, 15},
             Case{"priced in zeus", 10003, 40},
             Case{"piece of that", 200060, 4},
             Case{"piece of a ruby, which has a price of its own", 399999, 32},
             Case{"piece of a skill", 398000, 16},
             Case{"piece of equipment", 440000, 45},
             Case{"unknown", 12345, 0},
         }) {
        EXPECT_EQ(Prices::ofSoldItem(each.id).getCoin(), each.coins) << each.what;
    }
}

TEST_F(PricesTest, SellASkillsFirstLevelAsZeus) {
    const SpellConfig& skill = *BattleConfigs::sharedConfigs()->getSpellConfig(1000);
    // The first 20 is zeus, worth 320 coins, of which a quarter is 80. Later levels cost coins:
    // (320 + 100 + 200) / 4 = 155.
    EXPECT_EQ(Prices::ofSoldSkill(skill, 0), 80);
    EXPECT_EQ(Prices::ofSoldSkill(skill, 2), 155);
}

TEST_F(PricesTest, ChargeEveryBegunStepOfAWait) {
    for (const auto& [seconds, cost] : {std::pair(-700, 0), {0, 0}, {1, 1}, {600, 1}, {601, 2}})
        EXPECT_EQ(Prices::ofSpeedUp(seconds), cost) << seconds;
}

}  // namespace
