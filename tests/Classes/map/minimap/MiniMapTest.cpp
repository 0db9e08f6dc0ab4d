/*
 * Plays two scenes with the mini map open over a running game, in which a reading taken early (a
 * number of path tiles, a tile, an icon's place) is what a later step is compared with or aimed
 * at.
 */
#include "Classes/configs/MapItemType.h"
#include "tests/Classes/map/MapTest.h"

namespace {

class MiniMapTest : public MapTest {};

TEST_F(MiniMapTest, ShowsOnlyWhatTheHeroHasSeen) {
    startOn(2);
    play("tap hud_minimap; shows minimap_orc; shows minimap_camp; lacks minimap_door_closed; picture start");
    const int tiles = count("minimap_path");
    const IntPoint tile = heroTile();
    // A tap inside the open map must not send the hero walking underneath it.
    play("tap 560,320; tap ui_closebtn; lacks minimap_path");
    EXPECT_EQ(heroTile(), tile);

    putHeroNear(*objects(MapItemType::pickup_key).front(), {0, -2});
    play("visit pickup_key");
    putHeroNear(*objects(MapItemType::door).front(), {0, -3});
    play("tap hud_minimap; shows minimap_door_closed; tap ui_closebtn");
    play("visit door");
    readMapGuides(driver());
    play("tap hud_minimap; shows minimap_door_open; picture door");
    EXPECT_GT(count("minimap_path"), tiles);
}

TEST_F(MiniMapTest, TakesTheHeroToAnotherLitTeleporter) {
    start({.language = "cn", .width = 1024, .height = 768});
    enterAnew(3, kBeaten);
    const auto teleporters = objects(MapItemType::teleporter);
    putHeroNear(*teleporters.back(), {});
    tapMap(teleporters.back()->getPosition());
    play("shows minimap_teleportericon_big_taken; lacks minimap_orc");
    // The place is kept as a point, so the second visit can tap it without looking the icon up by
    // name.
    const engine::Point other = driver().locate("minimap_teleportericon_big_taken");
    play("tap minimap_teleportericon_big_taken; tap ui_closebtn");

    putHeroNear(*teleporters.front(), {});
    readMapGuides(driver());
    tapMap(teleporters.front()->getPosition());
    play("shows ui_closebtn; picture teleporters");
    driver().tap(other);
    play("wait 2; lacks minimap_path");
    EXPECT_EQ(heroTile(), teleporters.back()->getVPos());
}

}  // namespace
