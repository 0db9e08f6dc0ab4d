/*
 * Checks where the hero can walk and where he stands when a map is entered again. The walking
 * tests put him on a tile, order a walk by a click on the ground and step him by hand, so that a
 * new order can fall on an exact frame. The re-entry tests change object states in the player's
 * data, load the map anew and see whether he kept his tile or went back to the start.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/DataManager.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/units/MapObstacleItem.h"
#include "server/rules/Expedition.h"
#include "tests/Classes/map/MapTest.h"

using engine::Point;

namespace {

class MapHeroTest : public MapTest {
protected:
    // The map must hold at least one object of the type, since front() on an empty list is
    // undefined.
    static MapItemForHeroAction& first(const MapItemType& type) { return *objects(type).front(); }
    static Point centreOf(IntPoint tile) { return MapPvEData::instance().getMapGeo()->getTileCentre(tile); }
    static IntPoint startTile() { return MapPvEData::instance().getInitVPos(); }

    // Steps the hero alone and ends early once he stands, so a count of 1000 (about 22 seconds of
    // walking) means "until he arrives".
    static void walkOn(int frames) {
        for (int i = 0; i < frames && hero().isWalk(); ++i)
            hero().update(1.0F / 45);
    }
    /// Between two tiles, counted from an object.
    struct Walk {
        IntPoint from, to;
    };
    /// After some frames of the walk he is sent up or down past the object, and again when he stands. Whether
    /// he has not even come level with it.
    static bool isStopped(const MapItemForHeroAction& object, Walk walk, int frames) {
        const IntPoint middle = object.getStopPosition();
        const auto place = [&](IntPoint tile) { return centreOf({middle.x + tile.x, middle.y + tile.y}); };
        hero().changeToPosition(place(walk.from));
        ground().onClick(place(walk.to));
        walkOn(frames);
        // The first round interrupts the walk under way; the second repeats the order once he has
        // come to rest.
        for (int i = 0; i < 2; ++i) {
            // The target is always across the object: a walk begun at y 3 is sent to -5, one begun
            // at y -3 to 5.
            ground().onClick(place({walk.to.x, walk.from.y > 0 ? -5 : 5}));
            walkOn(1000);
        }
        // The product is positive while he is on the side he came from. Begun at y 3, he gives 3
        // when one tile above the middle, but 0 when level with it, which counts as passing.
        return (heroTile().y - middle.y) * walk.from.y > 0;
    }
    /// The object must stand on an upright trail.
    static void expectNobodyPasses(const MapItemForHeroAction& object) {
        constexpr int kFramesATile = 8;
        constexpr Walk kWalks[] = {
            {{-1, 3}, {-1, 5}}, {{1, 3}, {1, 5}}, {{-1, 5}, {-1, 2}}, {{0, 5}, {0, 2}}, {{1, 5}, {1, 2}},
        };
        for (const auto& [from, to] : kWalks) {
            // The new order comes after 1 to 8 frames, so it catches him at different points
            // between two tiles.
            for (int frames = 1; frames <= kFramesATile; ++frames) {
                EXPECT_TRUE(isStopped(object, {from, to}, frames))
                    << from.x << "," << from.y << " " << frames;
                // The same walk mirrored to the other side: {-1, 3} to {-1, 5} becomes {-1, -3} to
                // {-1, -5}.
                const Walk below{{from.x, -from.y}, {to.x, -to.y}};
                EXPECT_TRUE(isStopped(object, below, frames)) << from.x << "," << -from.y << " " << frames;
            }
        }
        // Round a corner
        for (int frames = 1; frames <= 3 * kFramesATile; ++frames)
            EXPECT_TRUE(isStopped(object, {{-4, -6}, {-1, -6}}, frames)) << frames;
    }
    /// Enters the map again, with these states of its objects; whether the hero is where he was.
    bool staysAt(const MapItemForHeroAction& object, const std::map<int, int>& states) {
        const int map = player().maps.normal.current.id;
        hero().changeToPosition(object.getPosition());
        const IntPoint tile = heroTile();
        changePlayer([&](Player& player) {
            for (const auto& [id, state] : states)
                Expedition(player).setState(id, state);
        });
        play("map " + std::to_string(map));
        readMapGuides(driver());
        // A third place is an error of its own, which the returned value alone could not tell from
        // a return to the start.
        EXPECT_TRUE(heroTile() == tile || heroTile() == startTile());
        return heroTile() == tile;
    }
};

TEST_F(MapHeroTest, PassesNothingThatBarsHisWayWheneverHeIsSent) {
    startOn(1, kBeaten);
    expectNobodyPasses(first(MapItemType::roadblock));
    enterAnew(1);
    expectNobodyPasses(*objects(MapItemType::creep).back());
    enterAnew(2, kBeaten);
    // A key in the bag would open the door, so the keys go first.
    changePlayer([](Player& player) { player.bag.items.erase(ClassType::portkeys.id); });
    expectNobodyPasses(first(MapItemType::door));
}

TEST_F(MapHeroTest, LeavesWhatIsClosedAtOnceWhereverHeStandsBeforeIt) {
    startOn(1, kBeaten);
    const IntPoint block = first(MapItemType::roadblock).getStopPosition();
    // The goal is three tiles higher than the block while he starts one below it, so a hero held
    // there would never reach it.
    const IntPoint goal{block.x - 15, block.y + 3};  // on the way to its lever
    for (const int column : {-1, 0, 1}) {
        hero().changeToPosition(centreOf({block.x + column, block.y - 1}));
        ground().onClick(centreOf(goal));
        walkOn(1000);
        EXPECT_EQ(heroTile(), goal) << column;
    }
}

TEST_F(MapHeroTest, KeepsHisLooksWhenTheServerNamesNoHeroThatThereIs) {
    startOn(0);
    const auto looks = hero().getChildren();
    Json::Value damaged;
    // The synced data holds nothing but this field, so a change in the hero's children could come
    // only from it.
    damaged["base"]["herot"] = -1;
    DataManager::SharedManager().syncData(damaged);
    settle();
    EXPECT_EQ(hero().getChildren(), looks);
}

TEST_F(MapHeroTest, BeginsAtTheStartOnceNoWayLeadsThereAnyMore) {
    startOn(3, kBeaten);
    const auto teleporters = objects(MapItemType::teleporter);
    const int upper = teleporters[0]->getID();
    const int lower = teleporters[1]->getID();
    const int block = first(MapItemType::roadblock).getID();
    const int chief = objects(MapItemType::creep).back()->getID();
    // staysAt resets no state, so the calls below build on one another: with the block back at 0,
    // opening the upper teleporter is not enough, and adding the lower one is.
    const auto isBehind = [&](const std::map<int, int>& states) {
        return staysAt(first(MapItemType::treasure_box), states);
    };
    EXPECT_TRUE(isBehind({{block, 1}}));
    EXPECT_FALSE(isBehind({{block, 0}}));
    EXPECT_FALSE(isBehind({{upper, 1}}));
    EXPECT_TRUE(isBehind({{lower, 1}}));
    EXPECT_FALSE(isBehind({{chief, 0}}));
    EXPECT_TRUE(staysAt(first(MapItemType::teleporter), {}));

    enterAnew(4, kBeaten);
    EXPECT_TRUE(staysAt(*objects(MapItemType::creep).back(), {}));  // beyond a gate

    enterAnew(5, kBeaten);
    // With the doors and road blocks all set to 1, the creep at the bend is the one thing that
    // differs between the two checks.
    std::map<int, int> states;
    for (const MapItemType* type : {&MapItemType::door, &MapItemType::roadblock}) {
        for (const MapItemForHeroAction* obstacle : objects(*type))
            states[obstacle->getID()] = 1;
    }
    const int atBend = objects(MapItemType::creep).back()->getID();
    EXPECT_TRUE(isBehind(states));
    states[atBend] = 0;
    EXPECT_FALSE(isBehind(states)) << "nobody walks round a chief";
}

TEST_F(MapHeroTest, TakesNoWalkAlongToAnotherPlace) {
    startOn(0);
    MapItemForHeroAction& creep = first(MapItemType::creep);
    putHeroNear(creep, {-5, 0});
    play("visit creep; shows str_enemy_lineup");
    const IntPoint elsewhere = startTile();
    // He is moved while the line-up board is still open, so the tap on str_tofight must not set
    // him walking from the new place.
    hero().changeToPosition(centreOf(elsewhere));
    play("tap str_tofight; wait 2");
    EXPECT_EQ(heroTile(), elsewhere);
}

}  // namespace
