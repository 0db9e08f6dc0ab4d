/*
 * Feeds answers about unions, maps, bosses, activities, drops, rankings and visits to the classes
 * that read them. The first test damages the answers at random and contains no expectation: it
 * passes if nothing crashes or throws. The second fills the stores with good data and checks that
 * data.reset() empties them, so that the next player sees nothing of the last. Many of the stores
 * are shared objects, so a damaged answer also meets what earlier rounds have left behind.
 */
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/data/DropData.h"
#include "Classes/data/GiftDatas.h"
#include "Classes/data/LotteryData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/PvpChallengeData.h"
#include "Classes/data/PvpHeroInfoData.h"
#include "Classes/data/PvPRankListData.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/map/MapGeo.h"
#include "net/Requests.h"
#include "tests/Classes/data/FakeServer.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

/// The answers that are not part of the player's own data.
class AnswersTest : public PlayerTest {
protected:
    AnswersTest() {
        // The aid puts the player into union 5, so that the answers about unions have somewhere to
        // go.
        receive(R"({"base": {"uid": 7, "level": 9, "aid": 5}})");
        MapPvEData::instance().loadFromFile(7);
    }
    /// Reads an answer again and again, with ever other nonsense in it.
    template <class Read>
    void mangleAnswer(const std::string& answer, const Read& read) {
        // The fixed seed gives the same damage in each run, so a failure can be repeated.
        std::mt19937 random(7);
        for (int round = 0; round < 150; ++round) {
            // Each round starts from the whole answer again. Otherwise the damage would add up,
            // and late rounds would hardly get past the first checks of the readers.
            Json::Value document = json(answer);
            for (int i = 0; i < 2; ++i)
                mangle(document, random);
            // Prints the damaged document along with any failure inside read.
            SCOPED_TRACE(JsonUtil::toCompactText(document));
            read(document);
        }
    }
};

TEST_F(AnswersTest, CanBeNonsense) {
    mangleAnswer(
        R"({"time": "5", "basic": {"id": 5, "vice": [7]}, "members": {"l": [{"uid": 7}, 8]}, "dona": {"v": [{"id": 1}]},
                     "reqs": {"l": [{"time": 5, "from": {"uid": 8}}]}, "helps": {"recr": [{"tend": 5, "from": 8}]},
                     "events": {"l": [{"id": 1, "t": "help", "from": 7, "info": {"target": {"uid": 7}}}]},
                     "msg": {"l": [{"id": 1, "uid": 7, "content": "hi"}]}, "recom": [{"id": 3}]})",
        [](const Json::Value& answer) {
            AlliaManager::SharedManager().syncData(answer);
            AlliaManager::SharedManager().getAlliaData().loadRecom(answer);
            // Asks for a sync as well, so that the request is built from whatever the damaged
            // answer has left.
            AlliaManager::SharedManager().requestSync();
        });
    mangleAnswer(
        R"({"t": 1, "done": true, "data": {"id": 1000, "lastp": "1,1", "initp": "0,1", "states": {"1": 3}, "tele_map": {"2": 3},
                     "creep": {"1": {"units": {"20": [1, 5]}, "drop": [1], "user": {"uid": 8}}}, "end_rew": [101, 5],
                     "npc_infos": {"1": {"herot": 1, "eq_l": [22000]}}}})",
        [](const Json::Value& answer) {
            MapPvEData& map = MapPvEData::instance();
            // The order matters: fromJson brings the states and the position, initGeo then creates
            // the geometry that the next line reaches through getMapGeo, and placeHero comes last
            // because it needs both.
            map.fromJson(answer);
            map.initGeo({3, 3}, {10, 10}, {30, 30});
            map.getMapGeo()->setPathFlag(1, 1, true);
            map.placeHero();
            (void)map.getNpcHeroType(1);
        });

    FakeServer server;
    CrusadeManager& crusade = CrusadeManager::SharedManager();
    // The camp has to count as shown during these rounds. The manager is shared, so the old
    // function is kept and put back afterwards, or later tests would run with this one.
    const auto isCampShown = std::exchange(crusade.isCampShown, [] { return true; });
    mangleAnswer(
        R"({"state": 1, "tstart": 1699999000, "tend": 1700000100, "ranks": [{"user": {"uid": 8}, "score": 3}], "champion": {"name": "Bob"}})",
        [&](const Json::Value& answer) {
            // The answer goes the way of a real one here: requestSync asks, and a frame of the
            // fake server delivers it.
            server.answers[Requests::kDescribeBoss] = answer;
            crusade.requestSync(CrusadeManager::kPlain, false);
            server.runFrames(1);
            (void)crusade.getEndTimeStr();
        });
    crusade.isCampShown = isCampShown;

    mangleAnswer(
        R"({"ver": 1, "v": [{"id": 1, "tend": 1700000100, "gifts": [{"rew": [101, 5]}], "ncur": 1}], "l": [[1, 2]]})",
        [](const Json::Value& answer) {
            // A fresh object in each round, so this reader always starts empty, unlike the shared
            // ones.
            ActivitiesData activities;
            activities.syncData(answer);
            activities.setReadFlag(1, true);
            GiftDatas().fromJson(answer);
            LotteryData().fromJson(answer);
        });
    mangleAnswer(
        R"({"flag": 1, "md5": "0cc175b9c0f1b6a831c399e269772661", "l": {"11000": [[1, 5]]}, "pve_drop": {"l": {"7": {"drop": [3], "box": true}}, "l2": [{}]}})",
        [](const Json::Value& answer) { DropData::_instance.fromNet(answer); });
    mangleAnswer(
        R"({"v": 0, "rule": ["a"], "list": [{"uid": 8, "herot": 1, "level": 5, "name": "Bob", "metal": 30, "pvp_win": 2}],
                     "l": [{"user": {"uid": 8}, "flag": 1, "rob": [101, 5]}], "eq_id": [22000], "skills": [11, 2]})",
        [](const Json::Value& answer) {
            // All three read the same document, which therefore mixes the members that each of
            // them looks for.
            PvPRankListData::getInstance().fromJson(answer);
            PvpChallengeData::getInstance().fromJson(answer);
            PvpHeroInfoData().fromJson(answer);
        });
    mangleAnswer(
        R"({"target": {"base": {"uid": 8}, "camp": {"visitor": [{"uid": 7}]}}, "flag": {"coin": true}})",
        [](const Json::Value& answer) { VisitFriendData().fromJson(answer); });
}

TEST_F(AnswersTest, AreForgottenWithThePlayer) {
    MapPvEData& map = MapPvEData::instance();
    DropData& drops = DropData::_instance;
    map.fromJson(json(R"({"data": {"id": 1000, "lastp": "1,1", "creep": {"1": {}}}})"));
    // The file is loaded first, so that the drops belong to player 7 when the answer comes.
    drops.loadFromFile(7);
    drops.fromNet(json(R"({"md5": "0cc175b9c0f1b6a831c399e269772661", "pve_drop": {"l": {"7": {}}}})"));
    drops.setHeroType(1);
    data.getActivitiesData().loadFromFile(7);
    data.getActivitiesData().syncData(json(R"({"ver": 3, "v": [{"id": 1, "tend": 1700000100}]})"));
    data.getGiftDatas().fromJson(json(R"({"v": [{"id": "a"}]})"));
    PvPRankListData::getInstance().fromJson(json(R"({"v": 4, "list": []})"));
    PvpChallengeData::getInstance().fromJson(json(R"({"l": [{}]})"));

    data.reset();
    EXPECT_EQ(map.getTotalCreepNum(), 0);
    // Without a player there is no file to write to, so save has to refuse; it must not write an
    // empty map over that of player 7.
    EXPECT_FALSE(map.save()) << "into whose file?";
    EXPECT_EQ(drops.getMD5(), "");
    // -1 means that no hero type is set, so the 1 from above is gone.
    EXPECT_EQ(drops.getHeroType(), -1);
    EXPECT_EQ(drops.getItemByID(7), nullptr);
    EXPECT_EQ(data.getActivitiesData().getVer(), 0);
    EXPECT_TRUE(data.getGiftDatas().getGiftDatas().empty());
    // The ranking was read with a v of 4, so -1 shows that it has been cleared.
    EXPECT_EQ(PvPRankListData::getInstance().getMyRank(), -1);
    EXPECT_TRUE(PvpChallengeData::getInstance().getItems().empty());
}

}  // namespace
