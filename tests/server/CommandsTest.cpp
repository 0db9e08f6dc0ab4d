/*
 * Checks the commands around the account: choosing a hero, shopping, skills, limits, cards,
 * top-ups, notices and the boss. Most tests note the player's goods, send requests and compare the
 * difference with prices from the config tables, so they follow a change of those tables. Refusals
 * are checked for their exact error, which also fixes which rule speaks first. The last test
 * throws nonsense at the commands that have a handler and checks the limits that must hold
 * whatever is sent.
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/CrusadeData.h"
#include "Classes/data/GiftDatas.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/rules/Camp.h"
#include "server/rules/NewDay.h"
#include "server/rules/Purse.h"
#include "tests/server/ServerTest.h"

namespace {

using ServerCommands = ServerTest;

TEST_F(ServerCommands, GiveAnAccountOneHeroWithANameOfHisOwn) {
    // A second player is needed so that there is a name already taken.
    const unsigned other = world->preparePlayer("other", "novice");
    const std::string taken = world->getPlayers().find(other)->base.name;
    start("0");
    EXPECT_EQ(data.getHeroType(), nullptr);
    // Without a hero, ordinary commands are refused.
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kBuyCoins));
    ASSERT_TRUE(accepts(Requests::kSetCheckpoint, {{"v", 1}}));
    // Among these are a name in use, an empty one, one with a space, one like a mail address and
    // one of thirteen letters.
    for (const std::string& name : {taken, {"Rowan"}, {""}, {"two words"}, {"a@b.org"}, std::string(13, 'x')})
        EXPECT_TRUE(refuses(Error::BadName, Requests::kChooseHero, {{"t", 4}, {"name", name}})) << name;
    // The fault lies in the hero type here, hence BadRequest and not BadName.
    EXPECT_TRUE(refuses(Error::BadRequest, Requests::kChooseHero, {{"t", 1}, {"name", "Ada"}}));

    // Names need not be Latin letters; these three characters take nine bytes in UTF-8.
    ASSERT_TRUE(accepts(Requests::kChooseHero, {{"t", 4}, {"name", "小石头"}}));
    sync();
    EXPECT_EQ(data.getUserName(), "小石头");
    EXPECT_EQ(data.getHeroType(), data.getHeroData().getHeroType());
    EXPECT_EQ(data.getLevel(), 0);
    EXPECT_EQ(data.getHeroData().updateGetEng(), data.getEngLimit());
    EXPECT_EQ(data.getHeroData().getSpellReplayData(), (std::vector{1600, 0}));
    // The choice is final, even for another hero and another name.
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kChooseHero, {{"t", 5}, {"name", "Ada"}}));
}

TEST_F(ServerCommands, SendOnlyTheSectionsThatAreAskedFor) {
    start("novice");
    ASSERT_TRUE(accepts(Requests::kFetchUserData, {{"keys", std::vector<std::string>{"finance"}}}));
    // The clock fields come along although nobody asked for them. Member names are returned in
    // alphabetical order, so the list has to be written that way.
    EXPECT_EQ(reply.getMemberNames(), (std::vector<std::string>{"finance", "next_day", "time"}));
}

TEST_F(ServerCommands, SellPropsForCoinsOrTheirWorthInZeus) {
    start("novice");
    const int coins = data.getCoin();
    const int zeus = data.getZeus();
    ASSERT_TRUE(accepts(Requests::kBuyItems, {{"id", 10000}, {"count", 3}, {"t", "coin"}}));
    ASSERT_TRUE(accepts(Requests::kBuyItems, {{"id", 11000}, {"count", 5}, {"t", "zeus"}}));
    // This card has its price in zeus, so the wish to pay in coins is ignored: the 2 * 10 appear
    // in the zeus below.
    ASSERT_TRUE(accepts(Requests::kBuyItems, {{"id", 10020}, {"count", 2}, {"t", "coin"}}));
    EXPECT_EQ(coins - data.getCoin(), 3 * 80);
    // The worth of all five is added up to 300 coins before it is converted, so rounding happens
    // once.
    EXPECT_EQ(zeus - data.getZeus(), ItemConfigs::convertToZeus(5 * 60) + 2 * 10);
    EXPECT_EQ(data.getPropCount(10000), 3);

    // 90 potions would cost 7200 coins. With the three in the bag they make 93, so the purse and
    // not the bag is the reason.
    EXPECT_TRUE(refuses(Error::NoCoins, Requests::kBuyItems, {{"id", 10000}, {"count", 90}, {"t", "coin"}}));
    // Together with the three bought above this makes 100, more than the bag takes. Paying in zeus
    // keeps a lack of coins out of the answer.
    EXPECT_TRUE(refuses(Error::BagFull, Requests::kBuyItems, {{"id", 10000}, {"count", 97}, {"t", "zeus"}}));
    EXPECT_TRUE(
        refuses(Error::LevelTooLow, Requests::kBuyItems, {{"id", 10102}, {"count", 1}, {"t", "zeus"}}));
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kBuyItems, {{"id", 14500}, {"count", 1}, {"t", "coin"}}));
    // A negative count is a malformed request and must not turn the purchase into a payout.
    EXPECT_TRUE(
        refuses(Error::BadRequest, Requests::kBuyItems, {{"id", 10000}, {"count", -1}, {"t", "coin"}}));
}

TEST_F(ServerCommands, BuyBackWhatIsInTheBag) {
    start("veteran");
    // Copied, since the sale removes the record from the bag.
    const PieceRecord piece = player().bag.pieces.at(0);
    const int coins = data.getCoin();
    const int potions = data.getPropCount(10000);
    ASSERT_TRUE(accepts(Requests::kSellItems, {{"id", 10000}, {"count", potions}}));
    ASSERT_TRUE(accepts(Requests::kSellItems, {{"id", piece.id}, {"count", 1}}));
    // Potions bring 40, half of their shop price of 80. A piece brings half of its own price,
    // rounded down: 75 would give 37.
    EXPECT_EQ(data.getCoin() - coins, potions * 40 + piece.coin / 2);
    EXPECT_TRUE(refuses(Error::NoItems, Requests::kSellItems, {{"id", 10000}, {"count", 1}}));
    EXPECT_TRUE(refuses(Error::NoItems, Requests::kSellItems, {{"id", piece.id}, {"count", 1}}));
    // A worn weapon is not in the bag and has to be taken off before it can be sold.
    EXPECT_TRUE(refuses(Error::NoItems, Requests::kSellItems,
                        {{"id", player().hero.worn.at("weapon").id}, {"count", 1}}));
}

TEST_F(ServerCommands, BuyNothingThatAMapsTaskStillWaitsFor) {
    constexpr int kApple = 14500;
    start("260");
    // With two apples the task is still waiting, so not even one may go. The third completes it,
    // and then all three can be sold.
    change([](Player& each) { give(each, {{kApple, 2}}); });
    EXPECT_TRUE(refuses(Error::NotNow, Requests::kSellItems, {{"id", kApple}, {"count", 1}}));
    change([](Player& each) { give(each, {{kApple, 1}}); });
    EXPECT_TRUE(accepts(Requests::kSellItems, {{"id", kApple}, {"count", 3}}));
}

TEST_F(ServerCommands, TeachPublicSkillsForZeusAndLaterLevelsForCoinsAndBooks) {
    start("veteran");
    const SpellConfig& skill = *BattleConfigs::sharedConfigs()->getSpellConfig(1021);
    const int coins = data.getCoin();
    const int zeus = data.getZeus();
    const int books = data.getPropCount(skill.getBookType(1));
    // The first lesson opens the skill at level 0 and is paid in zeus although coins are offered;
    // the second raises it to level 1 for coins and books.
    for (int level = 0; level < 2; ++level)
        ASSERT_TRUE(accepts(Requests::kLearnSkill, {{"id", 1021}, {"t", "coin"}}));
    EXPECT_EQ(data.getHeroData().getSkillLevel(1021), 1);
    EXPECT_EQ(zeus - data.getZeus(), skill.getOpenCost(0, 0));
    EXPECT_EQ(coins - data.getCoin(), skill.getOpenCost(1, 1));
    EXPECT_EQ(books - data.getPropCount(skill.getBookType(1)), skill.getBookNum(1));

    // Takes away the books for level 2 and puts the skill into a slot, to see below that a sale
    // empties the slot again.
    change([&](Player& each) {
        each.bag.items.erase(skill.getBookType(2));
        each.hero.skillSlots[2] = 1021;
    });
    EXPECT_TRUE(refuses(Error::NoItems, Requests::kLearnSkill, {{"id", 1021}, {"t", "coin"}}))
        << "the coins stay too";
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kLearnSkill, {{"id", 1600}, {"t", "coin"}}))
        << "another hero's";
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kSellSkill, {{"id", 1500}})) << "his own";
    ASSERT_TRUE(accepts(Requests::kSellSkill, {{"id", 1021}}));
    // -1 means not learned, as 0 is already the first level.
    EXPECT_EQ(data.getHeroData().getSkillLevel(1021), -1);
    EXPECT_EQ(player().hero.skillSlots[2], 0);
    // The coins were counted before the lessons, so the sale must bring more than level 1 cost.
    EXPECT_GT(data.getCoin(), coins);
}

TEST_F(ServerCommands, SellRoomEnergyAndCoinsUpToTheirLimits) {
    start("veteran");
    const int room = data.getPopulationMax();
    const auto buyAll = [this](int command, Error::Code end) {
        // The purchase happens in the condition, so the body stays empty. The first refusal ends
        // the loop, and 50 rounds stop it should a limit be missing.
        for (int i = 0; i < 50 && accepts(command, {{"t", "zeus"}}); ++i) {
        }
        // Asks once more to see that the refusal has the expected reason.
        EXPECT_TRUE(refuses(end, command, {{"t", "zeus"}}));
    };
    buyAll(Requests::kBuyRoom, Error::AtHighest);
    buyAll(Requests::kBuyEnergy, Error::NoMoreToday);
    buyAll(Requests::kBuyCoins, Error::NoMoreToday);
    EXPECT_EQ(data.getPopulationMax(), room + 40);
    // Bought energy may go beyond the limit that applies to natural recovery.
    EXPECT_EQ(data.getHeroData().updateGetEng(), data.getEngLimit() + 200);
    start("novice");
    EXPECT_TRUE(refuses(Error::LevelTooLow, Requests::kBuyRoom));
}

TEST_F(ServerCommands, UseCardsAndOpenPacks) {
    start("veteran");
    const int stones = data.getPropCount(10003);
    // The pack 19001 stands here twice because the veteran owns two; a third use is refused below.
    for (const int item : {10020, 10021, 10024, 10023, 19001, 19001})
        ASSERT_TRUE(accepts(Requests::kUseItem, {{"id", item}}));
    // Exact times can be compared because the clock does not move between the commands.
    EXPECT_EQ(data.getUserAccount().getVipTimeEnd(), kStart + 8 * 86400);
    EXPECT_EQ(data.getUserAccount().getPvpShield(), kStart + ParamsConfig::shied_lv2_hours * 3600);
    EXPECT_EQ(data.getPropCount(10003), stones + 10);
    EXPECT_TRUE(refuses(Error::NoItems, Requests::kUseItem, {{"id", 19001}}));
    EXPECT_TRUE(refuses(Error::BadRequest, Requests::kUseItem, {{"id", 10000}}));
}

TEST_F(ServerCommands, MakeAVipAtOnceWithAllThatADayBrings) {
    start("veteran");
    const int refreshes = player().hero.arenaRefreshes.free;
    // Two cards for the same day: the first brings the hourglass and the extra arena fights, the
    // second merely prolongs.
    change([](Player& each) { each.bag.items[ClassType::vip_day_card.id] = 2; });
    for (const int days : {1, 2}) {
        const int hourglasses = data.getPropCount(10002);
        ASSERT_TRUE(accepts(Requests::kUseItem, {{"id", ClassType::vip_day_card.id}}));
        EXPECT_EQ(data.getPropCount(10002) - hourglasses, days == 1 ? 1 : 0);
        // Compared with the number from before both cards, so the extra fights must not be added
        // twice.
        EXPECT_EQ(player().hero.arenaRefreshes.free, refreshes + ParamsConfig::vip_extra_pvp);
    }

    // A VIP of the morning, whose card then runs out
    wait(kDay);
    sync();
    wait(kDay / 2);
    change([](Player& each) {
        // Ends the VIP time within the same day. A new card must not grant that day's extra fights
        // again.
        each.base.vipEnd = each.now - 1;
        each.bag.items[ClassType::vip_day_card.id] = 1;
    });
    ASSERT_TRUE(accepts(Requests::kUseItem, {{"id", ClassType::vip_day_card.id}}));
    EXPECT_EQ(player().hero.arenaRefreshes.free, ParamsConfig::pvp_free_times + ParamsConfig::vip_extra_pvp);
}

TEST_F(ServerCommands, BringAVipsDailyGiftOnceWhetherHisCardOrTheLoginRewardComesFirst) {
    for (const int first : {Requests::kUseItem, Requests::kClaimLoginReward}) {
        start("veteran");
        wait(kDay);
        sync();
        const int hourglasses = data.getPropCount(10002);
        // The sum of both commands less the first gives the other one, so the loop tries both
        // orders.
        const int second = Requests::kUseItem + Requests::kClaimLoginReward - first;
        for (const int command : {first, second})
            ASSERT_TRUE(accepts(command, {{"id", ClassType::vip_day_card.id}}));
        // Both ways lead to the same daily gift, which must arrive exactly once.
        EXPECT_EQ(data.getPropCount(10002), hourglasses + 1) << first;
    }
}

TEST_F(ServerCommands, GiveAllThatACardBringsHoweverFullTheTreasury) {
    start("veteran");
    // Once with room for 100 coins and once with none. The card's 12000 coins must arrive in full
    // both times, past the limit of the treasury.
    for (const int room : {100, 0}) {
        change([room](Player& each) {
            each.finance.coin = coinLimit(each) - room;
            each.bag.items[ClassType::vip_month_card.id] = 1;
        });
        const int coins = data.getCoin();
        ASSERT_TRUE(accepts(Requests::kUseItem, {{"id", ClassType::vip_month_card.id}}));
        EXPECT_GE(data.getCoin() - coins, 12000);
    }
}

TEST_F(ServerCommands, GiveWhatATopUpShowsAndEachStepsRubiesOnce) {
    start("novice");
    ASSERT_TRUE(accepts(Requests::kLogIn, {{"key", makeLoginKey(uid, kSessionKey)}}));
    const Json::Value pack = reply["pay"]["m_l"][1];
    const int zeus = data.getZeus();
    // The pack's own text from the login reply is sent back as proof of what was bought.
    ASSERT_TRUE(accepts(Requests::kTopUp, {{"data", pack["ext"]}, {"sign", "first"}}));
    EXPECT_EQ(data.getZeus() - zeus, pack["n"].asInt());
    EXPECT_EQ(data.getRuby(), ParamsConfig::frist_pay_ruby + 10);
    ASSERT_TRUE(accepts(Requests::kTopUp, {{"data", pack["ext"]}, {"sign", "second"}}));
    // The second top-up adds 60 alone: neither the bonus for the first payment nor the 10 rubies
    // of the first step come again.
    EXPECT_EQ(data.getRuby(), ParamsConfig::frist_pay_ruby + 10 + 60);
    EXPECT_TRUE(refuses(Error::NotFound, Requests::kTopUp, {{"data", "everything"}}));
}

TEST_F(ServerCommands, DescribeNoticesPacksAndTheBoss) {
    start("veteran");
    int version = 0;
    for (const char* language : {"cn", "tw", "en"}) {
        ASSERT_TRUE(accepts(Requests::kListNotices, {{"lan", language}, {"ver", version}}));
        data.getActivitiesData().syncData(reply);
        // The version last received is sent with the next language, so equal versions would make a
        // change of language go unnoticed.
        EXPECT_NE(data.getActivitiesData().getVer(), version) << "the client would keep the others";
        version = data.getActivitiesData().getVer();
    }
    ASSERT_TRUE(accepts(Requests::kListPacks));
    EXPECT_EQ(GiftData(reply["v"][0]).getID(), "march");
    ASSERT_TRUE(accepts(Requests::kDescribeBoss));
    CrusadeData boss;
    boss.fromJson(reply);
    EXPECT_EQ(boss.getState(), 2);
    // Index 2 is the third place in the ranking, which belongs to this player.
    EXPECT_EQ(reply["ranks"][2]["user"]["uid"].asUInt(), uid);
    int wounds = 0;
    for (const Json::Value& rank : reply["ranks"])
        wounds += rank["score"].asInt();
    // The ranking has to account for all the damage: what the boss has lost is the sum of the
    // scores.
    EXPECT_EQ(boss.getCurHp() + wounds, boss.getMaxHp());
}

/// Every command with a handler, also those that are added later.
TEST_F(ServerCommands, ComeThroughAnyNonsense) {
    start("veteran");
    const Json::Value junk = JsonUtil::GetJsonFromString(
        R"([null, true, -1, 0, 1, 10000, 2147483647, -2147483648, 1e300, "x", "coin", [], {}, [[2147483647]]])");
    // A fixed seed, so a failure comes back with the same nonsense in the next run.
    Dice dice(7);
    for (int command = 300; command < 1000; ++command) {
        // Numbers without a handler are passed over. The same player goes through all rounds, so
        // damage done by one command can surface in a later one.
        for (int round = 0; findCommand(command) && round < 12; ++round) {
            Json::Value body;
            // Each field gets its own random value, which mixes plausible and absurd ones in a
            // single request.
            for (const char* key :
                 {"id", "t", "count", "v", "name", "keys", "idx", "pear_uid", "aid", "units", "form"})
                body[key] = junk[dice.below(static_cast<int>(junk.size()))];
            const int result = send(command, body);
            // Success or one of the known error codes, from -301 to -699; anything else means that
            // a handler failed in an unplanned way.
            EXPECT_TRUE(result == 0 || (result < -300 && result > -700)) << command << " got " << result;
            // Whatever was sent, no currency may drop below zero.
            EXPECT_GE(std::min({data.getCoin(), data.getZeus(), data.getRuby()}), 0);
        }
    }
}

}  // namespace
