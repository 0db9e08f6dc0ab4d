/*
 * Checks the player's data as a whole: how server documents are merged, saved to a file, loaded
 * again and cleared for the next player, and how events, badges and regular requests follow from
 * them. Most tests send a document through receive and then look at DataManager or one of its
 * parts. The sync time ties the parts together: it tells the server since when changes are wanted,
 * and it may move on only when the file has been saved. Several objects here are singletons, so
 * what reset leaves in them would reach the next player.
 */
#include "Classes/configs/ArmTechConfig.h"
#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/MineConfig.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/UnitLabConfig.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/BestEquipData.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/data/CampData.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/LastLayoutData.h"
#include "Classes/data/LayoutData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/PvpReports.h"
#include "Classes/data/SaveUserData.h"
#include "Classes/data/TaskData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/UnitBattleData.h"
#include "engine/stage/Director.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

// One document with all the sections that these tests rely on. The tests check its values, such as
// 7 coins, 3 of item 10000 and level 5, and the random test damages copies of it, so it should
// stay rich in nested lists and objects. Its time is in milliseconds, unlike the other times.
constexpr char kEverything[] = R"({"time": "1699999999000", "next_day": 1700040000,
    "base": {"uid": 7, "name": "Ann", "level": 5, "exp": 900, "herot": 1, "icon": 2, "t": 0, "metal": 12, "tutoria": 10000,
             "vip_tend": 1700000500, "keep_login": 3, "log_rew": [101, 5, 100, 1], "worn": ["mine"],
             "tech": {"tend": 1700000060, "upg": "store", "l": {"store": 1, "popu": 1, "wall": 2, "arms": 3}}},
    "task": {"list": [{"id": 1, "done": true, "cur": {"20": 1}}], "maps": [{"id": 5}], "achievement": [{"id": 4}],
             "daily": {"v": {"1": 2}, "rew": [1, 0]}},
    "hero": {"stat": {"pvp_num": 3}, "eng": 5, "eng_t": 1699990000, "t": 1, "skills": {"v": {"1600": 1}}, "skill": [1600, 0],
             "equip": {"weapon": {"id": 22000, "propid": 9, "lv": 2}}, "pvp": {"n": 2},
             "wonder": {"l": [0, 1], "failed": 1, "retry_n": 2, "rew": [101, 5]}},
    "army": {"armtypes": {"20": 1}, "av_camp": {"20": 4}, "dn_camp": [[20], [20]],
             "recr": {"tstart": 1699999900, "units": [{"id": "20", "count": 5, "tused1": 60}]}, "totem": [0, 10101],
             "techs": {"l": [1, 2], "tend": 1700000100, "upg": 1}, "guard": [[510, 0, 3], [20, 1, 2], [600, 90]],
             "upg": {"v": 20, "tend": 1700000200}, "pop_lv": 1, "gdweak": true},
    "finance": {"coin": 7, "zeus": 3, "ruby": 2, "pkcoin": 1,
                "bag": [[10000, 0, 3], [22000, 22000, 1, {"id": 22000, "lv": 3}], [19001, 0, 1, {"rew": [101, 2]}]]},
    "layout": {"v": [{"name": "wedge", "v": [[20, 1, 2]]}]},
    "maps": {"cur_t": 0, "pve": {"cur": {"id": 2, "tid": "level2"}, "open": [1, 2], "done": [1], "new": [2]}},
    "social": {"friends": [{"uid": 8, "name": "Bob", "worn": ["mine"], "metal": 3}], "recom": [{"uid": 9}], "allia_apply": [1]},
    "mail": {"social": [{"t": "req", "from": {"uid": 9}, "time": 5}], "public": [{"id": "x", "time": 5, "popup": 1}],
             "at": [{"time": 5, "replay": "a", "from": {"uid": 9}, "rob": [101, 5]}],
             "df": [{"time": 5, "replay": "a", "from": {"uid": 9}, "rob": [101, 5]}]},
    "camp": {"visitor": [{"uid": 8, "eq_l": [22000]}], "visited": [8], "bld_fixed": [8], "lott_next": 1700000100}})";

class DataManagerTest : public PlayerTest {
protected:
    // Reads from the disk and not from the cache, to see what a restart would find; the compact
    // form makes documents comparable as text.
    std::string savedFile() {
        Json::Value document;
        JsonSerializable::fromJsonFile(FileUtil::getWritablePath() + "data/7/userdata.json", document);
        return JsonUtil::toCompactText(document);
    }
    /// Whatever a screen may ask, and a day of frames.
    void useEverything() {
        const HeroData& hero = data.getHeroData();
        (void)hero.getHeroBattleData();
        (void)hero.getEquipReplayData();
        (void)data.getArmyData().getGuardLayout();
        (void)data.getPopulationLeft();
        (void)data.getWallHp();
        (void)data.getCointLimitRest();
        (void)data.getUserAccount().getInviteKey();
        (void)data.getTaskData().getDailyRewardCount();
        (void)data.getFriendsData().getVerifiedSorted();
        (void)data.getMapIdInfo().getPve().getLastMapId();
        (void)data.getCampData().getLotteryNext();
        (void)PvpReports::getInstance().getRevengeUsersArray();
        (void)CallingUnitManager::getInstance().getUnCommittedCost();
        (void)CallingUnitManager::getInstance().getSpeedUpCost();
        // The steps cross the deadlines in kEverything: the building technology ends at 60
        // seconds, and the study, the class upgrade and the new day all come within 24 hours. The
        // clock then goes back, so that every round begins at the same time.
        for (const std::int64_t seconds : {0, 60, 24 * 3600}) {
            setServerTime(kNow + seconds);
            (void)data.getHeroData().updateGetEng();
            (void)hero.getNextEngWait();
            data.update(1);
        }
        setServerTime(kNow);
    }
};

TEST_F(DataManagerTest, MergesWhatAnUpdateBringsAndKeepsTheRest) {
    const EventCounter synced(MyProtocal::Msg_SyncData);
    receive(kEverything);
    // Sections of the wrong type, here a list for finance and a number for task, must leave the
    // old values alone. Within army only av_camp is sent, and the totems stay.
    receive(
        R"({"base": {"level": 6}, "finance": [], "army": {"av_camp": {"20": 5}}, "hero": {"eng": 6}, "task": 5})");
    EXPECT_EQ(synced.count, 2);
    EXPECT_EQ(data.getLevel(), 6);
    EXPECT_EQ(data.getUserName(), "Ann");
    EXPECT_EQ(data.getCoin(), 7);
    EXPECT_EQ(data.getPropCount(10000), 3);
    EXPECT_EQ(data.getHeroData().getSkillLevel(1600), 1);
    EXPECT_EQ(data.getArmyData().getTotems().size(), 2U);
    EXPECT_TRUE(data.getTaskData().isDone(1));
    EXPECT_EQ(data.getLayoutData().getNames().at(0), "wedge");
    EXPECT_TRUE(data.isTutorialDone());
}

TEST_F(DataManagerTest, KeepsALessonThatTheServerHasNotHeardOfYet) {
    receive(R"({"base": {"tutoria": 170}})");
    // The player is ahead of the server here, so a reply that still says 170 must not throw the
    // lesson back.
    data.getUserAccount().setTutorialFlag(180);
    receive(R"({"base": {"tutoria": 170}})");
    EXPECT_EQ(data.getUserAccount().getTutorialFlag(), 180);

    // Once it has, its word holds again.
    receive(R"({"base": {"tutoria": 180}})");
    receive(R"({"base": {"tutoria": 100}})");
    EXPECT_EQ(data.getUserAccount().getTutorialFlag(), 100);
}

TEST_F(DataManagerTest, SurvivesWhateverTheServerSends) {
    // A fixed seed repeats the same sequence of damage, so a failing round can be run again.
    std::mt19937 random(5);
    // Without this, data.update would not reach the regular requests.
    data.setIsLogined(true);
    for (int round = 0; round < 400; ++round) {
        Json::Value document = json(kEverything);
        for (int i = 0; i < 3; ++i)
            mangle(document, random);
        // Prints the damaged document beside any check that fails within the round.
        SCOPED_TRACE(JsonUtil::toCompactText(document));
        // Nothing is reset between rounds, so each document also meets the leftovers of the
        // earlier ones. The test asks for no particular values, only that reading and using the
        // data goes through.
        data.syncData(document);
        useEverything();
    }
}

TEST_F(DataManagerTest, TellsOfNewsOnlyWhenThePlayerKnowsTheOld) {
    const EventCounter levels(MyProtocal::kHeroUpgrade);
    const EventCounter tasks(MyProtocal::kTaskDone);
    receive(kEverything);
    EXPECT_EQ(levels.count + tasks.count, 0);
    // A sync time other than 0 means that the player has seen data before; the first document was
    // a first load, and its finished task was no news.
    GameNet::instance().setSyncTime(1);
    // Task 1 was done already, so only task 2 counts, and the level that is repeated next is not
    // told again.
    receive(
        R"({"base": {"level": 6}, "task": {"list": [{"id": 1, "done": true}, {"id": 2, "done": true}]}})");
    receive(R"({"base": {"level": 6}})");
    EXPECT_EQ(levels.count, 1);
    EXPECT_EQ(tasks.count, 1);
}

TEST_F(DataManagerTest, AsksForNewsFromTimeToTimeAndOnANewDay) {
    engine::Director::shared().frame(0);  // what earlier tests have asked for
    // Static, so that the filter can count without capturing anything.
    static int requests, packs;
    requests = packs = 0;
    const GameNet::Filter count = [](NetResponse* response) {
        requests += response->command == 303;
        packs += response->command == 813;
    };
    GameNet::instance().addRspFilter(count);
    const auto runFrames = [](int seconds) {
        for (int i = 0; i < seconds; ++i)
            engine::Director::shared().frame(1);
        // The filter sees responses, not requests, so one more frame without time lets the last
        // ones arrive before the count is taken and set back to 0.
        engine::Director::shared().frame(0);
        return std::exchange(requests, 0);
    };
    EXPECT_EQ(runFrames(400), 0) << "nobody is logged in";
    data.setIsLogined(true);
    // The interval has to be exceeded: 180 seconds ask for nothing, and the next one does.
    EXPECT_EQ(runFrames(180), 0);
    EXPECT_EQ(runFrames(1), 1);

    receive(R"({"next_day": 1700000010})");
    // The same holds for the day: at next_day itself nothing happens, and one second later news is
    // asked for.
    setServerTime(kNow + 10);
    EXPECT_EQ(runFrames(1), 0);
    setServerTime(kNow + 11);
    EXPECT_EQ(runFrames(2), 1);
    receive(R"({"next_day": 1700000010})");
    EXPECT_EQ(runFrames(30), 0) << "by the server's clock it is still the same day";
    EXPECT_EQ(packs, 0);
    // A different next_day shows that the server has turned to a new day, and only now are the
    // packs asked for.
    receive(R"({"next_day": 1700000011})");
    setServerTime(kNow + 12);
    EXPECT_EQ(runFrames(2), 1);
    EXPECT_EQ(packs, 1) << "their limits are daily ones";
    // GameNet lives on after this test and would go on calling the filter.
    GameNet::instance().removeRspFilter(count);
}

TEST_F(DataManagerTest, CountsWhatWaitsToBeDone) {
    // The configurations come first, because the badges are counted from them when a document
    // arrives. Small tables keep the expected numbers easy to follow.
    BarrackConfig::sharedConfigs()->fromJson(json(R"([[], [{"v": 20}, {"v": 10}]])"));
    UnitLabConfig::sharedConfigs()->fromJson(
        json(R"([[], [{"cls": 20, "l": [{"v": 1}, {"v": 9}]}, {"cls": 10, "l": [{"v": 1}]}]])"));
    ArmTechConfig::sharedConfigs()->fromJson(
        json(R"([{"t": 1, "l": [{"herolv": 5}, {"herolv": 6}]}, {"t": 2, "l": [{"herolv": 6}]}])"));
    // An empty table leaves the mine without a further level, which is why it is missing from the
    // six technologies below.
    MineConfig::sharedConfigs()->fromJson(json("[]"));
    MysteryLandConfig::_instance.fromJson(
        json(R"({"openlv": 5, "failmax": 5, "l": [{}, {"id": 1}, {"id": 2}]})"));

    receive(R"({"base": {"level": 2}, "finance": {"pkcoin": 1}})");
    EXPECT_EQ(data.pkCoinBadge, 0) << "beginners have none";
    receive(R"({"base": {"level": 5, "herot": 1},
        "hero": {"t": 1, "skills": {"v": {"1600": 0}}, "equip": {"weapon": {"id": 22000, "propid": 9, "qual": 0}},
                 "wonder": {"l": [0], "failed": 2}},
        "finance": {"bag": [[11000, 0, 2], [11001, 0, 1], [22000, 22000, 1, {"id": 22000, "qual": 3}],
                            [22001, 22001, 1, {"id": 22001, "qual": 2}]]}})");
    EXPECT_EQ(data.skillUpgradeBadge, 1);
    EXPECT_EQ(data.unitUpgradeBadge, 1) << "ogres are not open yet";
    // Technology 1 needs hero level 5 for its first level and technology 2 needs 6, so at level 5
    // only one waits.
    EXPECT_EQ(data.armTechBadge, 1);
    // The sum of the skill, unit and technology badges above.
    EXPECT_EQ(data.labBadge, 3);
    EXPECT_EQ(data.userTechBadge, 6) << "all but the mine";
    EXPECT_EQ(data.forgeBadge, 2);
    EXPECT_EQ(data.strengthenBadge, 2);
    // Forge and strengthening together, 2 + 2.
    EXPECT_EQ(data.workshopBadge, 4);
    // The coin came with the first document; reaching level 5 is enough to show it.
    EXPECT_EQ(data.pkCoinBadge, 1);
    // Two of the five allowed failures are used up, which leaves 3.
    EXPECT_EQ(data.mysteryBadge, 3);

    receive(R"({"army": {"upg": {"v": 20, "tend": 1700009000}, "techs": {"upg": 1, "tend": 1700009000}},
                "base": {"tech": {"upg": "wall", "tend": 1700009000}},
                "hero": {"wonder": {"l": [0], "failed": 5, "retry_n": 2}}})");
    // The class and the study are under way and drop out, so of the three only the skill is left.
    EXPECT_EQ(data.labBadge, 1) << "what is being worked on does not wait";
    EXPECT_EQ(data.userTechBadge, 5);
    EXPECT_EQ(data.mysteryBadge, 1);
}

TEST_F(DataManagerTest, StartsFromTheFileAndAsksForWhatHasChangedSince) {
    SaveUserData& saved = SaveUserData::SharedUserData();
    EXPECT_FALSE(saved.load(7));
    receive(kEverything);
    // Brings only the level, so the file must hold the merged state and not just the latest
    // document.
    receive(R"({"base": {"level": 6}, "time": "1700000000000"})");
    data.reset();
    // Cleared by hand, so that the value checked at the end can only come from the file.
    GameNet::instance().setSyncTime(0);
    EXPECT_EQ(data.getLevel(), -1);

    EXPECT_TRUE(saved.load(7));
    EXPECT_EQ(data.getLevel(), 6);
    EXPECT_EQ(data.getCoin(), 7);
    // The text in the document comes back as a number of milliseconds.
    EXPECT_EQ(GameNet::instance().getSyncTime(), 1'700'000'000'000);
}

TEST_F(DataManagerTest, NeverLosesTheFileAndAsksAgainForWhatWasNotSaved) {
    SaveUserData::SharedUserData().load(7);
    receive(R"({"base": {"level": 1}, "time": "1"})");
    bool saved = false;
    int failures = 0;
    // Each round lets the nth file operation fail. Once saving needs fewer than n operations,
    // nothing fails and the loop ends, so every step of saving has been interrupted once.
    for (int n = 1; !saved; ++n) {
        const std::string before = savedFile();
        FileUtil::failOperation(n);
        // Round n sends level and time n + 1; in round 1 that is 2, so each document differs from
        // the one on disk.
        receive(HString::format(R"({"base": {"level": %d}, "time": "%d"})", n + 1, n + 1));
        FileUtil::failOperation(0);
        // The sync time serves as the sign of success: after a failed save it stays behind, and
        // the same changes are asked for again.
        saved = GameNet::instance().getSyncTime() == n + 1;
        if (saved) {
            EXPECT_EQ(savedFile(), HString::format(R"({"base":{"level":%d},"time":"%d"})", n + 1, n + 1));
        } else {
            ++failures;
            EXPECT_EQ(savedFile(), before) << n;
        }
    }
    // Makes sure that several steps were really interrupted; a saving that never met the failure
    // would pass the loop at once.
    EXPECT_GT(failures, 2);
}

TEST_F(DataManagerTest, LeavesNothingOfOnePlayerToTheNext) {
    SaveUserData& saved = SaveUserData::SharedUserData();
    LastLayoutData& formations = LastLayoutData::_instance;
    saved.load(7);
    formations.loadFromFile(7);
    receive(kEverything);
    // No call to save follows, yet the layout is read back from player 7's file at the end, so
    // setting it has to write it.
    formations.setLastPvpLayout({{20, 1, 2}});
    // An uncommitted change is known to no server document, so only the reset can remove it.
    CallingUnitManager::getInstance().updateCallingUnit(BetterEnum<ClassType>::Get(20), 3);
    BestEquipData::_instance.fromJson(json(R"({"l": [{"id": 22000}]})"));

    data.reset();
    EXPECT_TRUE(BestEquipData::_instance.getAllEquips()->empty());
    EXPECT_TRUE(CallingUnitManager::getInstance().getCallingUnits().empty());
    // Player 8 has no file, and a failed load must not leave player 7's data in its place.
    EXPECT_FALSE(saved.load(8));
    EXPECT_FALSE(formations.loadFromFile(8));
    EXPECT_TRUE(formations.getLastPvpLayout().empty());
    receive(R"({"base": {"level": 1}})");
    // The cache is what gets written to the file, so one field of player 7 left in it would be
    // saved for player 8.
    EXPECT_EQ(JsonUtil::toCompactText(saved.cache), R"({"base":{"level":1}})");
    EXPECT_EQ(data.getPropCount(10000), 0);

    EXPECT_TRUE(formations.loadFromFile(7));
    EXPECT_EQ(formations.getLastPvpLayout(), (LastLayoutData::Layout{{20, 1, 2}}));
    EXPECT_TRUE(formations.getLastPveLayout().empty());
}

}  // namespace
