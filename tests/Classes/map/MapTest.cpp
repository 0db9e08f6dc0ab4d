/*
 * Sets up the server's record of a map first and then lets the game enter it, so that a test finds
 * a known state; also finds objects by kind and moves the hero next to them.
 */
#include "tests/Classes/map/MapTest.h"

#include "Classes/configs/MapItemType.h"
#include "Classes/map/MapGeo.h"
#include "server/rules/Expedition.h"
#include "server/rules/MapPlan.h"

void MapTest::startOn(int map, Enemies enemies) {
    start();
    enterAnew(map, enemies);
}

void MapTest::enterAnew(int map, Enemies enemies) {
    changePlayer([=](Player& player) {
        player.maps.normal.open.insert(map);
        Expedition::enter(player, map, false);
        Expedition expedition(player);
        // Entering may find progress of an earlier visit, so it is emptied before the enemies get
        // their state.
        expedition.getProgress() = {};
        if (enemies == kStanding) return;
        for (const MapItemType* type : {&MapItemType::creep, &MapItemType::npc_hero}) {
            // Creeps and travellers alike get state 2; kStanding leaves them untouched.
            for (const int enemy : expedition.getPlan().findAll(*type))
                expedition.setState(enemy, 2);
        }
    });
    play("map " + std::to_string(map));
    readMapGuides(driver());
}

std::vector<MapItemForHeroAction*> MapTest::objects(const MapItemType& type) {
    std::vector<MapItemForHeroAction*> found = ground().getMapObjects();
    std::erase_if(found, [&](const MapItemForHeroAction* object) { return object->getItemType() != &type; });
    return found;
}

void MapTest::putHeroNear(const MapItemWithType& object, IntPoint away) {
    const MapGeo& geo = *MapPvEData::instance().getMapGeo();
    const IntPoint tile = object.getStopPosition();
    // The wished tile may be a wall, so he lands on the nearest one that can be walked.
    hero().changeToPosition(geo.getTileCentre(geo.nearestPathPoint({tile.x + away.x, tile.y + away.y})));
    driver().frames();
}
