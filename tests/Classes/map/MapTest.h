#pragma once

#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/units/MapHero.h"
#include "driver/Driver.h"
#include "driver/Explorer.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

/// For tests on a map: `startOn(2); play("visit pickup_key; visit door")`.
///
/// package/maps/levels.txt has the plans, which count from maplevel1000.
class MapTest : public ScreenTest {
protected:
    enum Enemies { kStanding, kBeaten };

    /// The veteran on a map as nobody has seen it yet, but for its enemies. He has read the first guides.
    void startOn(int map, Enemies enemies = kStanding);
    /// The same in the running game.
    void enterAnew(int map, Enemies enemies = kStanding);

    [[nodiscard]] static MapGround& ground() { return *MapLayer::currentGround(); }
    [[nodiscard]] static MapHero& hero() { return *ground().getMapHero(); }
    [[nodiscard]] static IntPoint heroTile() { return MapPvEData::instance().getHeroVPos(); }
    /// Those of a kind that are on the map, in the order of its file.
    [[nodiscard]] static std::vector<MapItemForHeroAction*> objects(const MapItemType& type);
    /// Sets the hero down some tiles from an object, to spare the test a long walk.
    void putHeroNear(const MapItemWithType& object, IntPoint away);
    /// Taps a point of the map, which must be in the window.
    void tapMap(engine::Point point) { driver().tap(ground().convertToWorldSpace(point)); }
};
