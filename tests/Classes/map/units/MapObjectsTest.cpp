/*
 * Visits the objects of a map one kind after another and checks both what the player sees and
 * which requests were sent. A test usually sets the player's data, puts the hero near an object,
 * plays a visit and reads the object's state again. Failures are arranged per request: refuse
 * makes the server say no until mendServer is called, drop loses a reply and delay holds it back.
 * Objects are often looked up again by type, because a visit can remove them and entering a map
 * again builds it anew.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/map/ground/Teleport.h"
#include "Classes/map/units/MapEndPoint.h"
#include "Classes/map/units/MapObstacleItem.h"
#include "Classes/map/units/MapTeleporter.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/war/ui/FightInfoData.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "net/Requests.h"
#include "server/rules/Expedition.h"
#include "server/rules/MapPlan.h"
#include "tests/Classes/map/MapTest.h"

using engine::Point;

namespace {

class MapObjectsTest : public MapTest {
protected:
    static MapItemForHeroAction& first(const MapItemType& type) { return *objects(type).front(); }
    // The cast is unchecked, so the type must be one whose objects are MapTriggers; here these are
    // levers, road blocks and doors.
    static bool isOpen(const MapItemType& type) {
        return static_cast<MapTrigger&>(first(type)).getIsOpened();
    }
    static int keys() { return DataManager::SharedManager().getPropCount(ClassType::portkeys.id); }
    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }

    /// Sends the hero from below an obstacle to three tiles behind it; true when he gets there.
    bool passes(const MapItemWithType& obstacle) {
        const IntPoint tile = obstacle.getStopPosition();
        // Tries the middle first and then one tile to either side, a tile being 32 wide. For a
        // stop tile of (10, 7) the first tap is at x 336, y 368, the centre of tile (10, 11).
        for (const float aside : {0.0f, 32.0f, -32.0f}) {
            tapMap({32.0f * static_cast<float>(tile.x) + 16 + aside,
                    32.0f * static_cast<float>(tile.y + 4) + 16});
            play("wait 1");
            readMapGuides(driver());
            // Standing level with the obstacle does not count as having passed it.
            if (heroTile().y > tile.y) return true;
        }
        return false;
    }
    /// From the enemy's own tile, where no board opens.
    void attack(MapItemForHeroAction& enemy) {
        putHeroNear(enemy, {});
        tapMap(enemy.getPosition());
        play("wait 1.5");
    }
    /// The same up to the flash; true when it leads to a fight.
    bool startsFight(MapItemForHeroAction& enemy) {
        putHeroNear(enemy, {});
        ground().onClick(enemy.getPosition());
        // Runs frame by frame and stops as soon as the scene changes; 100 frames without a change
        // mean that no fight came.
        for (int i = 0; i < 100 && scene() == SceneManager::kMap; ++i)
            driver().frames();
        SharedMapManager& board = SharedMapManager::sharedManager();
        FightInfoData* const none = nullptr;
        // The fight data is taken off the board and deleted here, as no fight scene is going to
        // use it. If none was left there, the default is null and the delete does nothing.
        delete board.getAndRemoveValue(MyProtocal::kFightData, none).value<FightInfoData*>();
        return scene() != SceneManager::kMap && board.getValue(SPara::kMapSkin, "") == Any("forest");
    }
};

TEST_F(MapObjectsTest, APickupIsTakenOnceAndComesThroughARefusalAndAFullStore) {
    startOn(0, kBeaten);
    putHeroNear(first(MapItemType::pickup_gold), {0, -3});
    changePlayer([](Player& player) { player.finance.coin = 100'000'000; });
    play("visit pickup_gold; shows str_coin_on_limit");

    changePlayer([](Player& player) { player.finance.coin = 0; });
    refuse(Requests::kPickUp);
    play("visit pickup_gold; tap ui_button_confirm");
    mendServer();
    play("visit pickup_gold; picture taken");
    // The coins were set to 0 before, so the new total is also the gain that the label shows.
    const engine::Rect gain = rectOf("X " + std::to_string(player().finance.coin));
    EXPECT_LT(gain.origin.distance(ground().convertToWorldSpace(hero().getPosition())), 100);
    EXPECT_TRUE(objects(MapItemType::pickup_gold).empty());
    // One request for each visit: the full store, the refusal and the success.
    EXPECT_EQ(sent(Requests::kPickUp).size(), 3U);
}

TEST_F(MapObjectsTest, EquipmentAndAChestAreGoneForGood) {
    startOn(6, kBeaten);
    changePlayer([](Player& player) {
        Expedition expedition(player);
        // With the doors open beforehand, none of them can keep the hero from the equipment or the
        // chest.
        for (const int door : expedition.getPlan().findAll(MapItemType::door))
            expedition.setState(door, 1);
    });
    const int id = first(MapItemType::pickup_equipment).getID();
    putHeroNear(first(MapItemType::pickup_equipment), {0, -2});
    play("picture equipment; visit pickup_equipment");
    EXPECT_EQ(sent(Requests::kPickUp).back()["id"], id);

    putHeroNear(first(MapItemType::treasure_box), {3, 0});
    play(
        "shows bigmap_box_closed; picture chest; visit treasure_box; lacks bigmap_box_closed; picture "
        "emptied");
    EXPECT_GT(hero().getZOrder(), first(MapItemType::treasure_box).getZOrder()) << "it hides his legs";
    // Entering the map again shows that the server has kept both: the equipment is gone, and the
    // chest stands open and can no longer be selected.
    play("map 6; shows bigmap_box_open_up");
    EXPECT_TRUE(objects(MapItemType::pickup_equipment).empty());
    EXPECT_EQ(ground().findSelected(first(MapItemType::treasure_box).getPosition()), nullptr);
}

TEST_F(MapObjectsTest, ADoorLetsNobodyThroughUntilItHasTakenAKey) {
    startOn(2, kBeaten);
    // Starts without keys, so that the single one picked up later is what opens the door.
    changePlayer([](Player& player) { player.bag.items.erase(ClassType::portkeys.id); });
    MapItemForHeroAction& door = first(MapItemType::door);
    putHeroNear(door, {0, -3});
    EXPECT_FALSE(passes(door));
    play("visit door; shows str_toast_lack_of_key; picture locked");
    // The lack of a key is noticed before anything is sent to the server.
    EXPECT_TRUE(sent(Requests::kOpenDoor).empty());

    play("visit pickup_key");
    EXPECT_EQ(keys(), 1);
    play("visit door; wait 1; picture open");
    EXPECT_EQ(keys(), 0);
    EXPECT_TRUE(passes(door));
}

TEST_F(MapObjectsTest, ALeverLowersAndRaisesItsRoadBlock) {
    startOn(1, kBeaten);
    MapItemForHeroAction& block = first(MapItemType::roadblock);
    putHeroNear(block, {0, -3});
    EXPECT_FALSE(passes(block));
    play("picture blocked");

    putHeroNear(first(MapItemType::organ), {0, -2});
    // An odd number of throws leaves the road block open, which the walk at the end relies on.
    for (const bool open : {true, false, true}) {
        play("visit organ");
        EXPECT_EQ(isOpen(MapItemType::organ), open);
        EXPECT_EQ(isOpen(MapItemType::roadblock), open);
    }
    play("picture lever");
    putHeroNear(block, {0, -3});
    EXPECT_TRUE(passes(block));
}

TEST_F(MapObjectsTest, AGateTakesTheHeroToItsTwinWhileNothingCanBeTouched) {
    startOn(4, kBeaten);
    const auto gates = objects(MapItemType::teleporter_bind);
    putHeroNear(*gates[0], {});
    // Called directly, as if he had just walked onto the gate, so the frames can be counted from
    // the start of the jump.
    gates[0]->onHeroStop();
    // After 50 frames he is in the middle of the jump: hidden, with touches held back. Only after
    // settle has he arrived at the twin.
    driver().frames(50);
    EXPECT_FALSE(hero().isVisible());
    EXPECT_FALSE(engine::Director::shared().getTouchDispatcher().isDelivering());
    settle();
    EXPECT_EQ(heroTile(), gates[1]->getVPos());
    EXPECT_TRUE(hero().isVisible());

    // The picture shows him at the second gate, and the visit to #2 takes him back to the first.
    play("picture gate; visit teleporter_bind#2");
    EXPECT_EQ(heroTile(), gates[0]->getVPos());
}

TEST_F(MapObjectsTest, ATeleporterCanBeLitAfterARefusal) {
    startOn(3, kBeaten);
    putHeroNear(first(MapItemType::teleporter), {2, 0});
    refuse(Requests::kLightTeleporter);
    play("picture teleporter; visit teleporter; tap ui_button_confirm");
    mendServer();
    // The map is loaded again before the check, so the state 1 comes from what the server stored
    // and not from the object that was visited.
    play("visit teleporter; map 3");
    EXPECT_EQ(first(MapItemType::teleporter).getUnitState(), 1);
}

TEST_F(MapObjectsTest, TheHeroStandsAgainWheneverNoFightComes) {
    startOn(3);
    // The reference is used to the end of the test, which works because the map is not entered
    // again in between.
    MapItemForHeroAction& creep = first(MapItemType::creep);
    const auto info = MapPvEData::instance().getCreepInfo(creep.getID());
    // With the fights used up, the attack must end in a message and leave the hero standing
    // instead of frozen in his walk.
    info->setFightedNum(info->getFightMax());
    attack(creep);
    play("shows str_no_more_chances");
    EXPECT_TRUE(hero().isStand());

    info->setFightedNum(0);
    refuse(Requests::kShowMapEnemy);
    attack(creep);
    play("tap ui_button_confirm");
    EXPECT_TRUE(hero().isStand());

    mendServer();
    EXPECT_TRUE(startsFight(creep));
    // The attack without chances sent nothing, so the two requests are the refused one and the one
    // that led to a fight.
    EXPECT_EQ(sent(Requests::kShowMapEnemy).size(), 2U);
    EXPECT_EQ(sent(Requests::kShowMapEnemy).back()["t"], "pve");
}

TEST_F(MapObjectsTest, AStrangerIsFoughtLikeACreepAndAFenceHoldsASoldier) {
    startOn(3);
    putHeroNear(first(MapItemType::creep_fence), {0, -4});
    play("wait 3; picture fence");
    MapItemForHeroAction& stranger = first(MapItemType::npc_hero);
    const int id = stranger.getID();
    putHeroNear(stranger, {-3, 0});
    play("picture stranger; shows " + MapPvEData::instance().getNpcHeroName(id));
    EXPECT_TRUE(startsFight(stranger));
    EXPECT_EQ(sent(Requests::kShowMapEnemy).back()["id"], id);

    // The map is entered again with its creeps beaten, which frees the fence from its soldier.
    enterAnew(3, kBeaten);
    EXPECT_FALSE(first(MapItemType::creep_fence).getIsEnable()) << "a creep's defeat empties it";
}

TEST_F(MapObjectsTest, AfterALostReplyTheMapShowsWhatTheServerHasDone) {
    startOn(1, kBeaten);
    putHeroNear(first(MapItemType::organ), {0, -2});
    // The server carries out a dropped request and only its reply is lost. The wait of 8 seconds
    // outlasts the client's patience, and the tap on ok answers the message that follows.
    drop(Requests::kThrowLever);
    play("visit organ; wait 8; tap ok; wait 1");
    EXPECT_TRUE(isOpen(MapItemType::organ));
    EXPECT_TRUE(isOpen(MapItemType::roadblock));

    enterAnew(2, kBeaten);
    // Exactly one key is given, so the door can be paid for once and a second attempt could not
    // hide a lost first one.
    changePlayer([](Player& player) { player.bag.items[ClassType::portkeys.id] = 1; });
    putHeroNear(first(MapItemType::door), {0, -3});
    drop(Requests::kOpenDoor);
    play("visit door; wait 8; tap ok; wait 1");
    EXPECT_TRUE(isOpen(MapItemType::door));
    drop(Requests::kPickUp);
    play("visit pickup_zeus; wait 8; tap ok; wait 1");
    EXPECT_TRUE(objects(MapItemType::pickup_zeus).empty());
    drop(Requests::kOpenBox);
    play("visit treasure_box; wait 8; tap ok; wait 1; lacks bigmap_box_closed");

    enterAnew(3, kBeaten);
    putHeroNear(first(MapItemType::teleporter), {2, 0});
    drop(Requests::kLightTeleporter);
    play("visit teleporter; wait 8; tap ok; wait 1");
    EXPECT_EQ(first(MapItemType::teleporter).getUnitState(), 1);
}

TEST_F(MapObjectsTest, ALateReplyFindsThePlayerAtHome) {
    startOn(0, kBeaten);
    putHeroNear(first(MapItemType::treasure_box), {});
    // The reply is held back for 4 seconds; the hero leaves at once and the wait of 5 seconds lets
    // it arrive when its map is gone.
    delay(Requests::kOpenBox, 4);
    play("visit treasure_box");
    Teleport::showGoHome(hero().getPosition());
    play("wait 5");
    EXPECT_EQ(scene(), SceneManager::kCamp);
}

TEST_F(MapObjectsTest, AnExitAsksFirstAndPutsTheHeroBackAtTheStart) {
    startOn(0, kBeaten);
    const IntPoint start = heroTile();
    putHeroNear(first(MapItemType::creep), {-4, 0});
    // An exit is put in by hand, 64 by 64 in size. Its corner is 96 left of the hero and 32 below
    // him, so its centre lies 64 to his left at his own height.
    ground().addItem(
        engine::make<MapEndPoint>(engine::Rect(hero().getPosition() - Point(96, 32), {64, 64}), 99));
    play("visit end_point; picture exit; tap ui_closebtn");
    // Closing the question must not leave the map; the request may go out only after the
    // confirmation.
    EXPECT_TRUE(sent(Requests::kLeaveMap).empty());
    play("visit end_point; tap ui_button_confirm");
    EXPECT_NE(scene(), SceneManager::kMap);
    EXPECT_EQ(heroTile(), start);
}

}  // namespace
