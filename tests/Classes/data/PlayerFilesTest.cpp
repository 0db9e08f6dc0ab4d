/*
 * Checks what is kept on disk for a player between sittings: activities, drop tables, enemies and
 * the last layout. The tests change an object, load the files of player 7 or 8 and look at what
 * comes back, so they cover both that data survives and that it does not leak to another player.
 * Apart from ActivitiesData these stores are singletons, and the last tests run the whole start
 * sequence of data.reset() and PlayerStart::loadFiles().
 */
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/ActivityData.h"
#include "Classes/data/DropData.h"
#include "Classes/data/LastLayoutData.h"
#include "Classes/data/MysteryCacheData.h"
#include "Classes/data/PlayerStart.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/MyProtocal.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;

class ActivitiesDataTest : public PlayerTest {
protected:
    ActivitiesDataTest() { activities.loadFromFile(7); }
    ActivitiesData activities;
};

TEST_F(ActivitiesDataTest, RemembersWhatThePlayerHasRead) {
    const EventCounter updated(MyProtocal::Msg_UpdateActivityData);
    // The clock stands at 1700000000. Activity 1 ends in this very second and still counts,
    // activity 2 ended one second ago and is dropped.
    activities.syncData(json(R"({"ver": 3, "v": [
        {"id": 1, "tend": 1700000000, "gifts": [{"rew": [101, 5]}]}, {"id": 2, "tend": 1699999999}, {"id": 3, "tend": 1700000009}]})"));
    ASSERT_EQ(activities.getActivityDatas().size(), 2U) << "one is over";
    EXPECT_THAT(activities.getActivity(1)->getGifts(), ElementsAre(GiftPack{{101, 5}}));
    EXPECT_EQ(activities.getunReadCount(), 2);
    // Just the first call changes something. Repeating it or naming the unknown id 99 posts no
    // event, so the count is one for the sync and one for this flag.
    activities.setReadFlag(1, true);
    activities.setReadFlag(1, true);
    activities.setReadFlag(99, true);
    EXPECT_EQ(activities.getunReadCount(), 1);
    EXPECT_EQ(updated.count, 2);

    // An answer with the version already held is skipped, even though its list is empty. An error
    // or a null document must not wipe the activities either.
    activities.syncData(json(R"({"ver": 3, "v": []})"));
    activities.syncData(json(R"({"errmsg": "busy"})"));
    activities.syncData(Json::Value());
    EXPECT_EQ(updated.count, 2) << "nothing new";
    // A newer version replaces the list, but the player's own read mark outlives the "read": false
    // of the server.
    activities.syncData(json(R"({"ver": 4, "v": [{"id": 1, "tend": 1700000000, "read": false}]})"));
    EXPECT_EQ(activities.getunReadCount(), 0);

    // A second object sees the version and the read mark although nothing was saved explicitly.
    // Loading player 8, who has no file, fails and must also clear what player 7 left in memory.
    ActivitiesData next;
    EXPECT_TRUE(next.loadFromFile(7));
    EXPECT_EQ(next.getVer(), 4);
    EXPECT_TRUE(next.getActivity(1)->getisRead());
    EXPECT_FALSE(next.loadFromFile(8));
    EXPECT_EQ(next.getVer(), 0);
    EXPECT_TRUE(next.getActivityDatas().empty());
}

class DropDataTest : public PlayerTest {
protected:
    DropData& drops = DropData::_instance;
};

TEST_F(DropDataTest, AsksForTheTableOnlyWhenItIsAnother) {
    // Taken by reference, because fromNet() and loadFromFile() change this shared table and the
    // checks below follow it.
    const auto& sources = BattleConfigs::sharedConfigs()->rewardSources;
    drops.loadFromFile(7);
    drops.fromNet(json(R"({"flag": 1, "md5": "0cc175b9c0f1b6a831c399e269772661", "l": {"11000": [[1, 5]]},
        "pve_drop": {"l": {"7": {"drop": [3, 4], "box": true}}, "l2": {"7": {"drop": [5]}}}})"));
    drops.setHeroType(1);
    // Switching to a player without a file resets the hero type to -1 and empties the reward
    // sources in BattleConfigs as well.
    drops.loadFromFile(8);
    EXPECT_EQ(drops.getMD5(), "");
    EXPECT_EQ(drops.getHeroType(), -1);
    EXPECT_TRUE(sources.empty());

    drops.loadFromFile(7);
    // Flag 0 means that the table held is still right, so the other md5 and the empty "pve_drop"
    // of this answer are ignored.
    drops.fromNet(json(R"({"flag": 0, "md5": "92eb5ffee6ae2fec3ad71c777531578f", "pve_drop": {}})"));
    EXPECT_EQ(drops.getMD5(), "0cc175b9c0f1b6a831c399e269772661");
    // "box": true appends a 0 to the drops 3 and 4. The entry from "l2" has no box and stays at 5
    // alone.
    EXPECT_THAT(drops.getItemByID(7)->getDropItems(), ElementsAre(3, 4, 0));
    EXPECT_THAT(drops.getItemByIDEx(7)->getDropItems(), ElementsAre(5));
    EXPECT_EQ(drops.getItemByID(8), nullptr);
    EXPECT_EQ(sources.size(), 1U);
}

class MysteryCacheDataTest : public PlayerTest {
protected:
    MysteryCacheData& enemies = MysteryCacheData::_instance;
};

TEST_F(MysteryCacheDataTest, KeepsTheEnemiesUntilThePlayerBeginsAnew) {
    enemies.loadFromFile(7);
    // Written to disk at once: the load of player 7 after player 8 finds it without a save.
    enemies.fromJson(3, json(R"({"units": {"20": [1, 2]}})"));
    enemies.loadFromFile(8);
    EXPECT_TRUE(enemies.getJsonData(3).isNull());
    enemies.loadFromFile(7);
    EXPECT_EQ(enemies.getJsonData(3), json(R"({"units": {"20": [1, 2]}})"));
    // Clears the file too, so loading the same player again brings nothing back.
    enemies.reset();
    enemies.loadFromFile(7);
    EXPECT_TRUE(enemies.getJsonData(3).isNull());
}

using PlayerStartTest = PlayerTest;

TEST_F(PlayerStartTest, ANewPlayerKeepsWhatHeDoesInHisFirstSitting) {
    // Imitates a restart of the game. Memory is cleared first, so whatever is found after the
    // second call must come from the files.
    const auto nextStart = [&] {
        data.reset();
        PlayerStart::loadFiles(7);
    };
    // This first start finds no files, yet it must tell the stores whose data they hold, or the
    // changes below could not be written for player 7.
    nextStart();
    LastLayoutData::_instance.setLastPveLayout({{20, 0, 1, 2}});
    DropData::_instance.fromNet(json(R"({"flag": 1, "md5": "0cc175b9c0f1b6a831c399e269772661", "l": {}})"));
    data.getActivitiesData().syncData(json(R"({"ver": 3, "v": []})"));
    MysteryCacheData::_instance.fromJson(3, json(R"({"units": {}})"));
    MysteryCacheData::_instance = {};  // a reset would empty its file
    nextStart();
    EXPECT_EQ(LastLayoutData::_instance.getLastPveLayout().size(), 1U);
    EXPECT_EQ(DropData::_instance.getMD5(), "0cc175b9c0f1b6a831c399e269772661");
    EXPECT_EQ(data.getActivitiesData().getVer(), 3);
    EXPECT_FALSE(MysteryCacheData::_instance.getJsonData(3).isNull());
}

TEST_F(PlayerStartTest, TheNextPlayerFindsNothingOnTheBoard) {
    // The board is shared by the whole process, so data.reset() has to empty it. A missing int is
    // read as 0.
    SharedMapManager::sharedManager().putValue(SPara::kCmd, 5);
    data.reset();
    EXPECT_EQ(SharedMapManager::sharedManager().getAndRemoveValue<int>(SPara::kCmd), 0);
}

}  // namespace
