/*
 * Sends camp requests for recruiting, studies, the laboratory, the mine, fires and the prize
 * wheel, and checks what they cost and bring. A test picks a prepared player with start(), sends
 * requests through accepts() or refuses(), and reads the outcome from data, reply or player().
 * Where a situation would take long to reach, change() edits the player directly. The order of
 * requests inside a test matters, since later ones build on what the earlier ones left behind.
 */
#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/BldFixConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/data/CampData.h"
#include "Classes/data/LotteryData.h"
#include "net/Requests.h"
#include "server/rules/Camp.h"
#include "tests/server/ServerTest.h"

namespace {

class ServerCamp : public ServerTest {
protected:
    /// As the barracks write them, with the ids as texts.
    static Json::Value orders(const Rewards& units) {
        // Typed as an array from the start, so that an empty order is sent as an empty list and
        // not as null.
        Json::Value list(Json::arrayValue);
        for (const Reward& each : units)
            list.append(jsonObject({{"id", std::to_string(each.getType())}, {"count", each.getCount()}}));
        return list;
    }
    // A class without an entry counts as zero soldiers.
    int soldiers(int unit) {
        const auto& units = data.getArmyData().getAvailableUnits();
        const auto entry = units.find(ClassType::Get(unit));
        return entry == units.end() ? 0 : entry->second;
    }
};

TEST_F(ServerCamp, RecruitsOpenClassesAsFarAsThereIsRoom) {
    start("novice");
    const int coins = data.getCoin();
    // One closed class spoils the whole order, although class 20 alone would be accepted.
    EXPECT_TRUE(
        refuses(Error::NotNow, Requests::kRecruit, {{"units", orders({{20, 1}, {10, 1}})}, {"t", "coin"}}));
    EXPECT_TRUE(refuses(Error::CampFull, Requests::kRecruit, {{"units", orders({{20, 21}})}, {"t", "coin"}}));
    ASSERT_TRUE(accepts(Requests::kRecruit, {{"units", orders({{20, 2}})}, {"t", "coin"}, {"new_tut", 90}}));
    // The coins were counted before both refusals, so the 100 for two soldiers also proves that a
    // refused order takes nothing.
    EXPECT_EQ(coins - data.getCoin(), 100);
    EXPECT_GT(data.getArmyData().getRecrTimeEnd(), kStart);

    const int zeus = data.getZeus();
    ASSERT_TRUE(accepts(Requests::kSpeedUpRecruiting, {{"t", 0}, {"new_tut", 100}}));
    EXPECT_EQ(soldiers(20), 2);
    // This tutorial speed-up is free, unlike the one for eng_max further down, which must cost
    // zeus.
    EXPECT_EQ(data.getZeus(), zeus);
}

TEST_F(ServerCamp, PaysBackCancelledRecruitsButKeepsTheOneInTraining) {
    start("180");
    const int coins = data.getCoin();
    ASSERT_TRUE(accepts(Requests::kRecruit, {{"units", orders({{20, 3}, {10, 2}})}, {"t", "coin"}}));
    // One of the three is already in training, so at most two can be called off.
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kRecruit, {{"units", orders({{20, -3}})}, {"t", "coin"}}));
    // More than the two that were ordered.
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kRecruit, {{"units", orders({{10, -3}})}, {"t", "coin"}}));
    ASSERT_TRUE(accepts(Requests::kRecruit, {{"units", orders({{20, -2}, {10, -2}})}, {"t", "coin"}}));
    // Of five recruits the one in training remains, and with it its price of 50. Class 10 drops
    // out of the queue altogether, which leaves a single entry.
    EXPECT_EQ(coins - data.getCoin(), 50);
    EXPECT_EQ(data.getArmyData().getCallingUnits().size(), 1U);
}

TEST_F(ServerCamp, StudiesOneTechnologyAtATimeEachInItsCurrency) {
    start("veteran");
    const int level = techLevel(player(), TechType::eng_max);
    const int rubies = data.getRuby();
    const int zeus = data.getZeus();
    const int energy = data.getEngLimit();
    // The request offers zeus, but the technology has its own currency: the rubies fall and the
    // zeus stay as they were.
    ASSERT_TRUE(accepts(Requests::kStudyInCamp, {{"name", "eng_max"}, {"t", "zeus"}}));
    EXPECT_EQ(rubies - data.getRuby(), TechsConfig::getTechStudyCost(&TechType::eng_max, level + 1, 3));
    EXPECT_EQ(data.getZeus(), zeus);
    EXPECT_TRUE(refuses(Error::Busy, Requests::kStudyInCamp, {{"name", "wall"}, {"t", "coin"}}));
    // The name does not match the study that is running, yet it is eng_max that gets finished, as
    // the higher energy limit shows.
    ASSERT_TRUE(accepts(Requests::kSpeedUpCampStudy, {{"name", "wall"}, {"t", 0}}));
    EXPECT_GT(data.getEngLimit(), energy);
    EXPECT_LT(data.getZeus(), zeus);

    start("160");
    ASSERT_TRUE(accepts(Requests::kStudyInCamp, {{"name", "arms"}, {"t", "coin"}, {"new_tut", 170}}));
    ASSERT_TRUE(accepts(Requests::kSpeedUpCampStudy, {{"name", "arms"}, {"t", 0}, {"new_tut", 180}}));
    // Prepared players are past the required level, so it is taken away to reach the refusal.
    change([](Player& each) { each.base.level = 0; });
    EXPECT_TRUE(refuses(Error::LevelTooLow, Requests::kStudyInCamp, {{"name", "arms"}, {"t", "coin"}}));
    // Even at level 0 an unknown name is answered with NotFound and not with LevelTooLow.
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kStudyInCamp, {{"name", "magic"}, {"t", "coin"}}));
}

TEST_F(ServerCamp, RaisesClassesAndTheirTechnologiesInTheLaboratory) {
    start("260+");
    ASSERT_TRUE(accepts(Requests::kUpgradeUnit, {{"id", 20}, {"t", "coin"}, {"new_tut", 290}}));
    // The laboratory takes one class at a time, whichever class is asked for next.
    EXPECT_TRUE(refuses(Error::Busy, Requests::kUpgradeUnit, {{"id", 10}, {"t", "coin"}}));
    ASSERT_TRUE(accepts(Requests::kSpeedUpUpgrade, {{"t", 0}, {"new_tut", 300}}));
    EXPECT_EQ(data.getArmyData().getUnitLevel(ClassType::Get(20)), 1);
    change([](Player& each) { each.base.level = 0; });
    EXPECT_TRUE(refuses(Error::LevelTooLow, Requests::kUpgradeUnit, {{"id", 20}, {"t", "coin"}}));
    EXPECT_TRUE(refuses(Error::LevelTooLow, Requests::kStudyForArmy, {{"id", 1}}));

    // A fresh player, because the level of the former one was set to 0.
    start("veteran");
    const int rubies = data.getRuby();
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kStudyForArmy, {{"id", 8}}));
    ASSERT_TRUE(accepts(Requests::kStudyForArmy, {{"id", ArmTechType::at_sting.id}}));
    // Technologies are compared by address, as there is one shared object for each.
    EXPECT_EQ(data.getArmyData().curTechUpg(), &ArmTechType::at_sting);
    EXPECT_LT(data.getRuby(), rubies);
    EXPECT_TRUE(refuses(Error::Busy, Requests::kStudyForArmy, {{"id", 1}}));
    ASSERT_TRUE(accepts(Requests::kSpeedUpArmyStudy, {{"t", 0}}));
    EXPECT_EQ(data.getArmyData().getTechLevel(&ArmTechType::at_sting), 1);
}

TEST_F(ServerCamp, LeavesInTheMineWhatTheStorehouseCannotTake) {
    start("veteran");
    // Leaves room for exactly 300 coins; the mine must hold at least that many for the test to
    // mean anything.
    change([](Player& each) { each.finance.coin = coinLimit(each) - 300; });
    const int mined = data.getFinanceData().getPkCoin();
    ASSERT_TRUE(accepts(Requests::kEmptyMine));
    // The reply names the amount that was moved, not what is left in the mine.
    EXPECT_EQ(reply["pkcoin"], 300);
    EXPECT_EQ(data.getFinanceData().getPkCoin(), mined - 300);
    EXPECT_EQ(data.getCointLimitRest(), 0);
}

TEST_F(ServerCamp, RepairsOnlyWhatBurns) {
    start("veteran");
    change([](Player& each) { each.base.burning = {"lab"}; });
    const int zeus = data.getZeus();
    ASSERT_TRUE(accepts(Requests::kPutOutFire, {{"name", "lab"}, {"t", "zeus"}}));
    // Paying in zeus costs the coin price for this building and level, converted.
    EXPECT_EQ(zeus - data.getZeus(),
              ItemConfigs::convertToZeus(BldFixConfig::sharedConfigs()->getFixCost("lab", data.getLevel())));
    // The fire is out after the first request, so there is nothing left to pay for.
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kPutOutFire, {{"name", "lab"}, {"t", "coin"}}));
}

TEST_F(ServerCamp, GivesThePrizeAtWhichTheWheelStops) {
    start("veteran");
    ASSERT_TRUE(accepts(Requests::kListPrizes));
    LotteryData wheel;
    wheel.fromJson(reply);
    ASSERT_EQ(wheel.getPrizes().size(), 14U);
    // Currencies are not in the bag, so their ids are looked up in the purse and the rest among
    // the props. The values are read at each call, which makes it usable before and after a draw.
    const auto owned = [this](int id) {
        const std::map<int, int> purse{{100, data.getZeus()},
                                       {101, data.getCoin()},
                                       {106, data.getHeroData().getEng()},
                                       {107, data.getRuby()}};
        return purse.contains(id) ? purse.at(id) : data.getPropCount(id);
    };
    for (int draw = 0; draw < 20; ++draw) {
        std::map<int, int> expected;
        // Records the stock of all prizes before the draw, so a wrong extra gift is noticed as
        // well as a missing one.
        for (const TypeCountData& prize : wheel.getPrizes())
            expected[prize.getType()] = owned(prize.getType());
        ASSERT_TRUE(accepts(Requests::kDrawPrize, {{"fresh", draw > 0}}));
        // The reply is an index into the list fetched at the start, so both sides must keep the
        // same order.
        const TypeCountData& won = wheel.getPrizes().at(reply["v"].asUInt());
        expected[won.getType()] += won.getCount();
        // The first draw is free and the other 19 are paid. This relies on zeus being among the
        // prizes, otherwise the entry would start from zero.
        expected[100] -= draw > 0 ? ParamsConfig::lottery_cost : 0;
        for (const auto& [id, count] : expected)
            EXPECT_EQ(owned(id), count) << id;
    }
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kDrawPrize, {{"fresh", false}}));
    // Waiting out the time that getLotteryNext gives brings the free draw back.
    wait(data.getCampData().getLotteryNext());
    EXPECT_TRUE(accepts(Requests::kDrawPrize, {{"fresh", false}}));
}

}  // namespace
