/*
 * Feeds server answers to the MapPvEData singleton and checks the hero's position, the creep
 * totals, the fog, the guide flags and the current map. Most tests go through enter(), which
 * parses an answer, lays out a small grid and places the hero, and then question the singleton or
 * read its cache file back. The singleton outlives a single test, so the fixture loads player 7
 * before each one, inside the test folder that PlayerTest holds.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/JsonSerializable.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/UserAccount.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/WarFogData.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"
#include "tests/Classes/data/PlayerTest.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class MapPvEDataTest : public PlayerTest {
protected:
    MapPvEDataTest() { map.loadFromFile(7); }

    // Tiles are 10 by 10 and just the row y = 1 is walkable, so the middle of tile (x, 1) is (10x
    // + 5, 15). The flags must be set after initGeo() has made the grid and before placeHero(),
    // which consults them to reject a position inside a wall.
    void enter(const std::string& answer) {
        map.fromJson(json(answer));
        map.initGeo({5, 5}, {10, 10}, {50, 50});
        for (int x = 0; x < 5; ++x)
            map.getMapGeo()->setPathFlag(x, 1, true);
        map.placeHero();
    }
    // Reads the disk and not the singleton, so an assertion on the result proves that a change has
    // really been written.
    static Json::Value savedFile() {
        Json::Value document;
        JsonSerializable::fromJsonFile(FileUtil::getWritablePath() + "data/7/map_pve_cache.json", document);
        return document;
    }

    MapPvEData& map = MapPvEData::instance();
};

TEST_F(MapPvEDataTest, FindsTheHeroWhereThePlayerLeftHim) {
    // With nothing saved yet, the hero goes to "lastp": tile (1, 1) has its middle at (15, 15).
    // Placing him also writes that tile to the file under the map's id, before save() is called.
    enter(R"({"data": {"id": 1000, "lastp": "1,1"}})");
    EXPECT_EQ(map.getHeroPos(), (engine::Point{15, 15}));
    EXPECT_EQ(savedFile()["1000"]["herop"], "1,1");
    const EventCounter moved(MapPvEData::Msg_HeroPos);
    // Pixel (38, 12) lies in tile (3, 1), which is the position expected after the reload below.
    map.setHeroPos({38, 12});
    EXPECT_EQ(moved.count, 1);
    EXPECT_TRUE(map.save());

    // The saved tile (3, 1) now wins over the "lastp" of the server.
    map.loadFromFile(7);
    enter(R"({"data": {"id": 1000, "lastp": "1,1"}})");
    EXPECT_EQ(map.getHeroVPos(), (IntPoint{3, 1}));
    // With "t" 1 the same id has a separate saved position, so "lastp" counts here and the earlier
    // (3, 1) is found again afterwards.
    enter(R"({"t": 1, "data": {"id": 1000, "lastp": "0,1"}})");
    EXPECT_EQ(map.getHeroVPos(), (IntPoint{0, 1})) << "elite maps are walked for themselves";
    enter(R"({"data": {"id": 1000, "lastp": "1,1"}})");
    EXPECT_EQ(map.getHeroVPos(), (IntPoint{3, 1}));
    // "reload" reverses the priority: the server's tile replaces the saved one.
    enter(R"({"reload": true, "data": {"id": 1000, "lastp": "4,1"}})");
    EXPECT_EQ(map.getHeroVPos(), (IntPoint{4, 1}));

    // Row 2 has no path flag, so the saved tile is unusable and the hero falls back to "lastp".
    map.setHeroVPos({2, 2});
    enter(R"({"data": {"id": 1000, "lastp": "1,1"}})");
    EXPECT_EQ(map.getHeroVPos(), (IntPoint{1, 1})) << "not inside a wall";
}

TEST_F(MapPvEDataTest, CountsTheStarsOfCreepsButNotOfHeroes) {
    // Creep 4 carries a "user" and is an NPC, so it is left out of the totals. Creeps 1 and 3 have
    // states, which makes 2 defeated of 3, with 3 + 1 = 4 stars of 3 * 3 = 9. The state 2 of creep
    // 4 adds nothing.
    enter(
        R"({"done": true, "data": {"id": 1000, "lastp": "1,1", "initp": "0,1", "states": {"1": 3, "3": 1, "4": 2},
        "tele_map": {"21": 22}, "end_rew": [101, 5], "rew_star": true,
        "creep": {"1": {"cost_eng": 2, "fight_max": 3, "units": {"20": [1, 5], "510": [3, 1], "610": [0, 1], "777": [0, 1]}},
                  "2": {}, "3": {}, "4": {"user": {"name": "Bob"}}},
        "npc_infos": {"4": {"name": "Sir Cid", "herot": 1, "eq_l": [22000]}}}})");
    EXPECT_TRUE(map.getIsDone());
    EXPECT_EQ(map.getInitVPos(), (IntPoint{0, 1}));
    EXPECT_EQ(map.getCurCreepDefeated(), 2);
    EXPECT_EQ(map.getTotalCreepNum(), 3);
    EXPECT_EQ(map.getCurStarNum(), 4);
    EXPECT_EQ(map.getTotalStarNum(), 9);
    EXPECT_EQ(map.getTeleporters().at(21), 22);
    EXPECT_THAT(map.getEndRewList(), ElementsAre(Reward(101, 5)));
    EXPECT_TRUE(map.getStarRewDone());

    const auto creep = map.getCreepInfo(1);
    // Of the four units two remain. The hero 510 comes first although 20 precedes it in the
    // answer, and the second number of a pair is the count.
    ASSERT_EQ(creep->getUnitsInfo().size(), 2U) << "without barrels and the unknown";
    EXPECT_TRUE(creep->getUnitsInfo()[0].type->isHero());
    EXPECT_EQ(creep->getUnitsInfo()[1].count, 5);
    EXPECT_FALSE(creep->getIsNPC());
    EXPECT_TRUE(map.getCreepInfo(4)->getIsNPC());
    EXPECT_EQ(map.getNpcHeroName(4), "Sir Cid");
    EXPECT_TRUE(map.getNpcHeroType(4)->isHero());
    EXPECT_THAT(map.getNpcHeroEquips(4), ElementsAre(22000));
    // Lookups answer null for an id that is not on the map, and for a creep without an entry in
    // "npc_infos".
    EXPECT_EQ(map.getCreepInfo(9), nullptr);
    EXPECT_EQ(map.getNpcHeroType(1), nullptr);

    // Another map replaces the creeps and their states, yet the handle taken above must keep its
    // creep alive.
    enter(R"({"data": {"id": 1001}})");
    EXPECT_EQ(creep->getFightMax(), 3) << "a screen may still show it";
    EXPECT_EQ(map.getUnitState(1), 0);
}

TEST_F(MapPvEDataTest, GivesEveryMapItsOwnFog) {
    enter(R"({"data": {"id": 1000, "lastp": "1,1"}})");
    const auto fog = map.getWarFogData();
    // Clears the fog around (15, 15) within 6 and writes it out. Coming back to map 1000 further
    // down has to restore this from the file.
    fog->spread({15, 15}, 6, false);
    fog->toFile();
    enter(R"({"data": {"id": 1001, "lastp": "1,1"}})");
    EXPECT_TRUE(map.getWarFogData()->isInFog({15, 15}));
    enter(R"({"data": {"id": 1000, "lastp": "1,1"}})");
    EXPECT_FALSE(map.getWarFogData()->isInFog({15, 15}));
    EXPECT_TRUE(fog->isInFog({45, 45})) << "the last screen still has its map";
    enter(R"({"data": {"id": 1000, "lastp": "1,1"}, "t": 1})");
    EXPECT_TRUE(map.getWarFogData()->isInFog({15, 15})) << "the elite map";
}

TEST_F(MapPvEDataTest, ExplainsEveryObjectOnce) {
    // Loading without a file has already written the default entries.
    EXPECT_EQ(savedFile()["guide_data"].size(), 11U);
    EXPECT_TRUE(map.needGuide(MapItemType::door.id));
    EXPECT_FALSE(map.needGuide(MapItemType::hero.id));
    // Each part of an explanation is one bit: parts 0 and 2 give 1 + 4 = 5. Part 32 does not fit
    // into 32 bits and is ignored, while 31 is the last that does.
    map.setItemGuided(113, 0);
    map.setItemGuided(113, 2);
    map.setItemGuided(113, 32);
    EXPECT_EQ(savedFile()["guide_data"]["113"], 5);
    map.setItemGuided(113, 31);
    // Sets the lower sixteen bits, 65535, so part 15 counts as explained. No save() follows: the
    // reload finds the marks because they are written at once.
    map.markAll(103);
    map.loadFromFile(7);
    EXPECT_TRUE(map.isItemGuided(113, 31));
    EXPECT_FALSE(map.isItemGuided(113, 1));
    EXPECT_TRUE(map.isItemGuided(103, 15));
    EXPECT_EQ(map.getFirstGuide({113, 103, 101}), 103);
    EXPECT_EQ(map.getFirstGuide({101}), -1);

    // A plain true is turned into all sixteen bits. The size of 11 shows that missing entries are
    // filled in and the foreign id 5 is not kept.
    FileUtil::writeStringToFile(FileUtil::getWritablePath() + "data/7/map_pve_cache.json",
                                R"({"guide_data": {"103": true, "5": 1}})");
    map.loadFromFile(7);
    EXPECT_EQ(savedFile()["guide_data"]["103"], 65535);
    EXPECT_EQ(savedFile()["guide_data"].size(), 11U);
}

TEST_F(MapPvEDataTest, FollowsThePlayerThroughTheMaps) {
    receive(
        R"({"maps": {"pve": {"cur": {"id": 2, "tid": "level2"}, "open": [1, 2, 3], "done": [1, 2], "new": [3]},
                         "pve_x": {"cur": {"id": 9}}}})");
    const MapsIdInfo& maps = data.getMapIdInfo();
    EXPECT_EQ(maps.getCurMapId(), 2);
    EXPECT_EQ(maps.getPve().getLastMapId(), 3);
    // "cur_t" 1 switches the current map to the one of "pve_x", which is 9. It stays in force
    // through the next two replies, which do not mention it, and the empty "new" does not remove
    // the 3 received before.
    receive(R"({"maps": {"cur_t": 1, "pve": {"open": 5, "done": [], "new": []}}})");
    receive(R"({"maps": []})");
    receive(R"({"maps": {"pve": {"done": [1, 2, 3]}}})");
    EXPECT_EQ(maps.getCurMapId(), 9);
    EXPECT_EQ(maps.getPve().getLastMapId(), 0);
    EXPECT_THAT(maps.getPve().getNew(), ElementsAre(3));
    EXPECT_EQ(maps.getPveX().getMaxOpenSetID(), -1);

    // The request names the current map by its kind and id, both taken from the replies above.
    Json::Value body;
    MapPvEData::getReqEnterCurMap(body);
    EXPECT_EQ(body, json(R"({"t": 1, "id": 9})"));
}

}  // namespace
