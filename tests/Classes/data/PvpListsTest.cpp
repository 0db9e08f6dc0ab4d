/*
 * Checks how the arena, gift, lottery and invitation data read the lists of the server, above all
 * when these are incomplete or of the wrong type. Each test parses one or more documents into an
 * object and compares its getters. Several objects are filled twice, because fields missing from a
 * second answer are kept in some places and cleared in others. The arena tests need PlayerTest for
 * its JSON helper and the player's own data, the rest run without it.
 */
#include "Classes/configs/SharedPlatType.h"
#include "Classes/data/GiftDatas.h"
#include "Classes/data/InviteConfig.h"
#include "Classes/data/LotteryData.h"
#include "Classes/data/PvpChallengeData.h"
#include "Classes/data/PvpHeroInfoData.h"
#include "Classes/data/PvPRankListData.h"
#include "Classes/data/UserAccount.h"
#include "engine/base/Log.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;
using testing::Pair;

class ArenaTest : public PlayerTest {};

TEST_F(ArenaTest, RanksThePlayers) {
    std::vector<std::string> log;
    // The sink holds a reference to the local list, so it has to be removed before the test ends.
    engine::Log::setSink([&log](const std::string& line) { log.push_back(line); });
    receive(R"({"base": {"metal": 12}})");
    PvPRankListData& ranking = PvPRankListData::getInstance();
    // "v" counts from zero, so 0 becomes rank 1, and the second entry of the list has rank 2. The
    // uid 4000000000 does not fit into a signed 32-bit integer. The player's own 12 medals come
    // from the reply above and not from this list.
    ranking.fromJson(json(R"({"v": 0, "rule": ["a", "b"], "list": [
        {"uid": 4000000000, "herot": 1, "level": 5, "name": "Bob", "metal": 30, "pvp_win": 2, "isvip": 1}, {"name": "Cid"}]})"));
    engine::Log::setSink(nullptr);
    EXPECT_EQ(log.size(), 1U) << "about Cid";
    EXPECT_EQ(ranking.getMyRank(), 1);
    EXPECT_EQ(ranking.getMyMedal(), 12);
    ASSERT_EQ(ranking.getRankListData().size(), 2U);
    EXPECT_EQ(ranking.getRankListData()[0].getUid(), 4000000000);
    EXPECT_TRUE(ranking.getRankListData()[0].getIsVip());
    EXPECT_EQ(ranking.getRankListData()[1].getRank(), 2);

    // A "list" that is no list empties the ranking, while the missing "v" and "rule" leave rank
    // and rules as they were.
    ranking.fromJson(json(R"({"list": 5})"));
    EXPECT_EQ(ranking.getMyRank(), 1);
    EXPECT_THAT(ranking.getPvpRuleData(), ElementsAre("a", "b"));
    EXPECT_TRUE(ranking.getRankListData().empty());
    // -1 stands for no rank and is passed on unchanged instead of being shifted to 0.
    ranking.fromJson(json(R"({"v": -1})"));
    EXPECT_EQ(ranking.getMyRank(), -1);
}

TEST_F(ArenaTest, SuggestsOpponents) {
    PvpChallengeData& opponents = PvpChallengeData::getInstance();
    // "rob" is a flat row of type and count. The last type has no partner and gets the count 0.
    opponents.fromJson(json(R"({"l": [{"user": {"uid": 8}, "flag": 1, "rob": [101, 5, 102]}]})"));
    const auto bob = opponents.getItems().at(0);
    // An answer without "l" clears the list, but the handle to the first opponent must stay
    // usable.
    opponents.fromJson(json("{}"));
    EXPECT_TRUE(opponents.getItems().empty());
    EXPECT_EQ(bob->getUserAccount()->getUid(), 8);
    EXPECT_EQ(bob->getWin(), 1);
    EXPECT_THAT(bob->getRobItems(), ElementsAre(TypeCountData(101, 5), TypeCountData(102, 0)));
}

TEST_F(ArenaTest, ShowsTheHeroOfAnother) {
    PvpHeroInfoData hero;
    // Skills are pairs of id and level too, but here the lone 13 at the end is dropped. The second
    // answer brings just a name, so skills and equipment stay.
    hero.fromJson(json(R"({"eq_id": [22000], "skills": [11, 2, 12, 1, 13], "name": "Bob", "pvp_num": 4})"));
    hero.fromJson(json(R"({"name": "Cid"})"));
    EXPECT_THAT(hero.getSkills(), ElementsAre(Pair(11, 2), Pair(12, 1)));
    EXPECT_THAT(hero.getEquipIDs(), ElementsAre(22000));
    EXPECT_EQ(hero.getName(), "Cid");
    EXPECT_EQ(hero.getPvpShield(), 0);
}

TEST(GiftDatas, CountWhatThePlayerHasBought) {
    GiftDatas gifts;
    gifts.fromJson(JsonUtil::GetJsonFromString(
        R"({"v": [{"id": "a", "ncur": 1, "rew": [101, 5]}, {"id": "a"}, {"id": "b"}]})"));
    // Raises all entries with that id: 1 + 2 = 3 for the first, 0 + 2 = 2 for the second, and "b"
    // stays at 0.
    gifts.increaseNCurByID("a", 2);
    ASSERT_EQ(gifts.getGiftDatas().size(), 3U);
    EXPECT_EQ(gifts.getGiftDatas()[0].getNCur(), 3);
    EXPECT_EQ(gifts.getGiftDatas()[1].getNCur(), 2);
    EXPECT_EQ(gifts.getGiftDatas()[2].getNCur(), 0);
    EXPECT_THAT(gifts.getGiftDatas()[0].getContents(), ElementsAre(Reward(101, 5)));
}

TEST(LotteryData, ListsThePrizes) {
    LotteryData lottery;
    // A prize without a count gets 0, and the 7, which is no list, becomes a default entry.
    // Nothing is skipped, so the prizes keep their positions.
    lottery.fromJson(JsonUtil::GetJsonFromString(R"({"l": [[101, 5], [102], 7]})"));
    EXPECT_THAT(lottery.getPrizes(),
                ElementsAre(TypeCountData(101, 5), TypeCountData(102, 0), TypeCountData()));
}

TEST(InviteConfig, NamesThePlatforms) {
    const InviteItem mail(SharedPlatType::mail.id);
    EXPECT_EQ(mail.getImageName(), "mail");
    EXPECT_EQ(mail.getPlatType(), SharedPlatType::mail.id);
    InviteConfig& platforms = InviteConfig::getInstance();
    platforms.fromJson(JsonUtil::GetJsonFromString(R"([{"name": "Post"}])"));
    // A null document leaves the platforms loaded before.
    platforms.fromJson(Json::Value());
    ASSERT_EQ(platforms.getInviteItems().size(), 1U);
    EXPECT_EQ(platforms.getInviteItems()[0].getName(), "Post");
}

}  // namespace
