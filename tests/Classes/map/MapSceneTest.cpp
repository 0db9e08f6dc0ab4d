/*
 * Plays the real game by scripts of taps and waits, and checks what a player's map keeps or loses:
 * his place, the lifted fog, beaten creeps and opened doors. A case begins with start or startOn,
 * then mixes play with changePlayer, which alters the player on the server's side between two
 * scripts. Lost and refused requests are set up with drop and refuse, and mendServer ends them.
 * After a restart or a fight the map is built again, so the checks fetch the hero and the objects
 * anew through the helpers of the base class.
 */
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/map/ground/WarFog.h"
#include "Classes/map/MapGeo.h"
#include "Classes/utils/AirShipTransitionScene.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/SceneManager.h"
#include "engine/input/InputQueue.h"
#include "engine/stage/Director.h"
#include "net/Error.h"
#include "net/Requests.h"
#include "tests/Classes/map/MapTest.h"

#include <algorithm>
#include <filesystem>

using engine::Point;

namespace {

class MapSceneTest : public MapTest {
protected:
    static SceneManager::SceneType scene() { return SceneManager::sharedManager().getCurrentSceneType(); }
    static bool isInFog(Point point) { return ground().getWarFog()->isInFog(point); }
};

TEST_F(MapSceneTest, TellsTheStoryAndThenExplainsWhatTheHeroMeets) {
    start({.player = "250"});
    // The story belongs to the first visit, so map 0 has to be among the unseen ones before the
    // script enters it.
    changePlayer([](Player& player) { player.maps.normal.unseen.insert(0); });
    play("map 0; shows str_guide_map1_1_lady; picture story; follow; shows str_guide_map1_2_lady");
    tapMap(hero().getPosition());
    play("shows str_guide_map_camp_1_lady; picture camp");
    readMapGuides(driver());

    // He is sent past the first creep, and stops before it.
    const MapItemForHeroAction& creep = *objects(MapItemType::creep).front();
    // He starts six tiles left of the creep's stopping place and is sent to a point 160 to the
    // right of the creep, so that the straight way leads past it.
    putHeroNear(creep, {-6, 0});
    tapMap(creep.getPosition() + Point(32 * 5, 0));
    play("picture barred; wait 1; shows str_guide_map_creep_1_lady; picture creep");
    // He must stand just outside the creep: his own position misses it, but a point 32 further to
    // the right hits it.
    EXPECT_FALSE(creep.hitTest(hero().getPosition()));
    EXPECT_TRUE(creep.hitTest(hero().getPosition() + Point(32, 0)));
    // Being stopped is not yet a fight, so nothing about the enemy may have been asked of the
    // server.
    EXPECT_TRUE(sent(Requests::kShowMapEnemy).empty());

    readMapGuides(driver());
    // A second, short walk beside the same creep must not bring its guide up again.
    tapMap(hero().getPosition() - Point(64, 0));
    play("wait 1; lacks str_guide_map_creep_1_lady");
}

TEST_F(MapSceneTest, KeepsTheHerosPlaceAndTheLiftedFogThroughARestart) {
    startOn(1);
    // The places are copied now, because the gold is gone from the map once he has visited it.
    const Point gold = objects(MapItemType::pickup_gold).front()->getPosition();
    const Point beyond = gold + Point(0, 200);
    const Point chest = objects(MapItemType::treasure_box).front()->getPosition();
    EXPECT_TRUE(isInFog(beyond));
    play("picture start; visit pickup_gold");
    const IntPoint tile = heroTile();
    EXPECT_FALSE(isInFog(beyond));

    // Only what the device has stored can answer here: the point beyond the gold stays lifted, the
    // chest that he never came near stays dark, and no question goes to the server.
    restart();
    play("map 1");
    EXPECT_EQ(heroTile(), tile);
    EXPECT_FALSE(isInFog(beyond));
    EXPECT_TRUE(isInFog(chest));
    EXPECT_TRUE(objects(MapItemType::pickup_gold).empty());
    EXPECT_TRUE(sent(Requests::kListVisited).empty());
}

TEST_F(MapSceneTest, ComesBackFromAFightToTheSamePlaceHoweverItEnds) {
    startOn(0);
    // The ID is kept instead of the object, since the state is looked up after the scene has
    // changed to the fight and back.
    const int creep = objects(MapItemType::creep).front()->getID();
    play("visit creep; tap str_tofight; wait 4");
    ASSERT_EQ(scene(), SceneManager::kFight);
    const IntPoint tile = heroTile();
    const auto expectBack = [&](bool isBeaten) {
        ASSERT_EQ(scene(), SceneManager::kMap);
        // Converts the position of the drawn hero to a tile instead of calling heroTile, which
        // reads the stored place. A hero set down elsewhere than the data says would otherwise go
        // unnoticed.
        EXPECT_EQ(MapPvEData::instance().getMapGeo()->points2map(hero().getPosition()), tile);
        EXPECT_EQ(MapPvEData::instance().getUnitState(creep) > 0, isBeaten);
        readMapGuides(driver());
    };

    // Three endings follow one another on the same creep: he quits, he fights without beating it,
    // and he wins. The first two must leave its state at 0, or the next visit would not meet a
    // standing enemy.
    play("tap quit; tap ok; wait 2");
    expectBack(false);
    play(
        "visit creep; tap str_tofight; wait 2; deploy; tap enter; tap ui_closebtn; tap ok; fight; tap close");
    expectBack(false);
    play("visit creep");
    fightMapEnemy(driver());
    expectBack(true);
}

TEST_F(MapSceneTest, FindsTheDoorOpenThatHeHasOpenedAfterAFightThatIsNotTheMaps) {
    startOn(2, kBeaten);
    // One portkey opens the door. The fight that follows is a friendly one from the friends' list,
    // so the way back to the map has to bring the opened door along by itself.
    changePlayer([](Player& player) { player.bag.items[ClassType::portkeys.id] = 1; });
    putHeroNear(*objects(MapItemType::door).front(), {0, -3});
    play("visit door; wait 1");
    readMapGuides(driver());
    const std::string spar = "tap hud_friends; tap str_compare#2; wait 1; tap quit";
    play(spar);
    // The finger is put down and lifted by hand, followed by exactly 40 frames, so that the next
    // check falls into the middle of the flight between the two scenes.
    engine::InputQueue& input = engine::Director::shared().getInput();
    const Point yes = driver().locate("ok");
    input.fingerDown(0, yes);
    input.fingerUp(0, yes);
    driver().frames(40);
    EXPECT_NE(dynamic_cast<AirShipTransitionScene*>(engine::Director::shared().getRunningScene()), nullptr);
    play("picture sky; wait 2; lacks str_compare");
    ASSERT_EQ(scene(), SceneManager::kMap);
    EXPECT_EQ(objects(MapItemType::door).front()->getUnitState(), 1);
    readMapGuides(driver());

    // The way back from the fight enters the map again by this request. When it is refused, the
    // map cannot be shown, and the camp is the place to land in.
    refuse(Requests::kEnterMap);
    play(spar + "; tap ok; wait 2; lacks str_compare; shows str_ERR_300; picture refused");
    EXPECT_EQ(scene(), SceneManager::kCamp) << "the fight is over: he must not be left in it";
}

TEST_F(MapSceneTest, ASessionThatEndsOnTheWayBackLeadsToTheTitle) {
    startOn(2, kBeaten);
    readMapGuides(driver());
    play("tap hud_friends; tap str_compare#2; wait 1; tap quit");
    // Set only after the fight has begun, so that it meets the return and not the first entry. A
    // lost session differs from other refusals: it leads to the login instead of the camp.
    refuse(Requests::kEnterMap, Error::LoggedOut);
    play("tap ok; wait 2");
    EXPECT_EQ(scene(), SceneManager::kLogin);
}

TEST_F(MapSceneTest, AMapWithADoorIsClearedByTouches) {
    startOn(2);
    // With no coins the reward has room, and with map 2 taken from the done ones the check at the
    // end proves that this run has cleared it.
    changePlayer([](Player& player) {
        player.base.exp = 334'090;  // a fight brings the next level
        player.finance.coin = 0;
        player.maps.normal.done.erase(2);
    });
    play("clear; tap ui_maptask_complete; tap str_get_reward");
    // The counts are exact, so a creep fought twice or a door opened twice by the touches would
    // show.
    EXPECT_EQ(sent(Requests::kEndMapFight).size(), 3U);
    EXPECT_EQ(sent(Requests::kOpenDoor).size(), 1U);
    EXPECT_TRUE(player().maps.normal.done.contains(2));
    EXPECT_TRUE(player().hidden.maps.at(2).isEndRewardTaken);
}

// The device has no record of this map yet, so one question goes out. The answer lifts the fog at
// the last creep, which counts as beaten, but not in the corner at 10, 10. After the restart the
// stored answer must do without a question.
TEST_F(MapSceneTest, AsksTheServerWhatWasExploredWhenTheDeviceDoesNotKnow) {
    startOn(0, kBeaten);
    EXPECT_EQ(sent(Requests::kListVisited).size(), 1U);
    EXPECT_FALSE(isInFog(objects(MapItemType::creep).back()->getPosition()));
    EXPECT_TRUE(isInFog({10, 10}));

    restart();
    play("map 0");
    EXPECT_TRUE(sent(Requests::kListVisited).empty()) << "the device has kept the answer";
    EXPECT_FALSE(isInFog(objects(MapItemType::creep).back()->getPosition()));
}

TEST_F(MapSceneTest, AsksThatAgainWhenTheAnswerWasLost) {
    // The game starts before the answers are dropped, so that only the entry into the map meets
    // the loss.
    start();
    drop(Requests::kListVisited);
    enterAnew(0, kBeaten);
    mendServer();
    // The wait outlasts the lost request until a box offers ok, which sends the question again to
    // a server that answers by now.
    play("wait 7; tap ok; wait 2; picture lifted");
    EXPECT_FALSE(isInFog(objects(MapItemType::creep).back()->getPosition()));
}

TEST_F(MapSceneTest, AsksThatAgainWhenThePlayerComesBackWhoHasWalkedWithoutTheAnswer) {
    start();
    drop(Requests::kListVisited);
    enterAnew(0, kBeaten);
    play("wait 7; tap ok");
    readMapGuides(driver());
    // This walk lifts some fog without the server's answer. What the device stores from it must
    // not pass for the answer, or the beaten creep would stay dark after the restart.
    tapMap(hero().getPosition() + Point(64, 0));
    mendServer();
    restart();
    play("map 0");
    EXPECT_FALSE(isInFog(objects(MapItemType::creep).back()->getPosition()));
}

TEST_F(MapSceneTest, AsksThatAlsoBeforeThePlayerSeesWhatBecameOfALostWish) {
    start();
    // The purchase and the attempts to learn its outcome are all lost, which leaves the game with
    // an open question when it enters the map. The fog must be lifted although no box about that
    // purchase has appeared yet.
    for (const int command : {Requests::kBuyRoom, Requests::kLogIn, Requests::kFetchUserData})
        drop(command);
    play("tap population_bg; tap ok; wait 7; tap ok");
    enterAnew(0, kBeaten);
    play("lacks ui_button_confirm; picture early");
    EXPECT_FALSE(isInFog(objects(MapItemType::creep).back()->getPosition()));
}

TEST_F(MapSceneTest, LiftsNoFogForWhatThePlayerHasVisitedOnAnotherMap) {
    start();
    play(R"(set tasks.list to [{"id": 105, "t": 13}])");  // on a map that he has cleared
    drop(Requests::kListVisited);
    enterAnew(21);
    // Counts the objects in the fog, as an object that comes to light by mistake lowers the
    // number, wherever it lies.
    const auto countDark = [] {
        return std::ranges::count_if(ground().getMapObjects(),
                                     [](const auto* each) { return isInFog(each->getPosition()); });
    };
    const auto dark = countDark();
    play("wait 7; tap ok");
    readMapGuides(driver());

    // The server lets him go there, and he never hears of it.
    drop(0);
    // The task leads to another map. From here the server has him there while his screen still
    // shows map 21, so places visited on the other map must not lift fog on this one.
    play("tap hud_tasks; tap array_task105[0]; tap str_enter; wait 7");
    mendServer();
    play("wait 12; tap closeBtn; picture after");
    EXPECT_EQ(countDark(), dark);
}

TEST_F(MapSceneTest, StaysWhereNoWayLeadsAndGoesHomeByTheTent) {
    startOn(0);
    const IntPoint start = heroTile();
    // Five tiles down no way leads, so the tap must neither move him nor leave him in a walking
    // pose.
    tapMap(hero().getPosition() + Point(0, -32 * 5));
    EXPECT_EQ(heroTile(), start);
    EXPECT_TRUE(hero().isStand());

    play("visit camp");
    EXPECT_EQ(scene(), SceneManager::kCamp);
    // Once he is home no ground is left, so ground and hero, which follow this pointer, must not
    // be called any more.
    EXPECT_EQ(MapLayer::currentGround(), nullptr);
    EXPECT_DOUBLE_EQ(engine::Director::shared().getFrameInterval(), 1.0 / 30);
}

TEST_F(MapSceneTest, LeadsBackToTheCampFromAFileThatCannotBePlayed) {
    start();
    const std::string head = R"(<map width="2" height="1" tilewidth="32" tileheight="32">
        <properties><property name="skin" value="forest"/></properties>)";
    // In turn: no file at all, a text that breaks off, a map without layers, and one whose path
    // layer has only zeros.
    const std::string files[] = {
        "", head, head + "</map>",
        head + R"(<layer name="path" width="2" height="1"><data encoding="csv">0,0</data></layer></map>)"};
    const std::filesystem::path path = FileUtil::getWritablePath() + "broken.tmx";
    const std::filesystem::path maps = FileUtil::fullPathForFilename("maps/maplevel1000.tmx");
    // The name is given relative to the folder of the real maps, which lets the game find the file
    // in the writable folder.
    SharedMapManager::sharedManager().putValue(SPara::kTmxName, relative(path, maps.parent_path()).string());
    for (const std::string& text : files) {
        // The empty text stands for the missing file and has to come first, because later rounds
        // leave a file behind.
        if (!text.empty()) FileUtil::writeStringToFile(path, text);
        play("scene map; shows str_map_broken; tap ui_button_confirm; wait 1");
        EXPECT_EQ(scene(), SceneManager::kCamp) << text;
    }
    EXPECT_FALSE(takeComplaints().empty());
}

TEST_F(MapSceneTest, ShowsEveryMapWithAllItsObjects) {
    start();
    // Each map is opened for the player before he enters it. The ASSERT ends the test at the first
    // map without a ground, since the lines after it would follow a null pointer.
    for (int map = 0; map < 24; ++map) {
        changePlayer([=](Player& player) { player.maps.normal.open.insert(map); });
        play("map " + std::to_string(map));
        ASSERT_NE(MapLayer::currentGround(), nullptr) << map;
        EXPECT_NE(ground().getCamp(), nullptr) << map;
        EXPECT_TRUE(MapPvEData::instance().getMapGeo()->getPathFlag(heroTile().x, heroTile().y)) << map;
        for (const MapItemForHeroAction* creep : objects(MapItemType::creep))
            EXPECT_NE(MapPvEData::instance().getCreepInfo(creep->getID()), nullptr) << map;
        play("picture map" + std::to_string(map));
    }
}

}  // namespace
