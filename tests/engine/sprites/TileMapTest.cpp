/*
 * Writes a small tile picture and a map file, loads them as a TileMap and compares the drawn map,
 * pixel by pixel, with a table of letters. The high bits of a tile's number say how it is
 * mirrored; gidAt() hands them out with the number, and drawing applies them.
 */
#include "engine/draw/TextureCache.h"
#include "engine/sprites/TileMap.h"
#include "engine/testing/TestStage.h"
#include "tests/engine/Screen.h"

#include <fstream>

using namespace engine;

TEST(TileMap, DrawsItsTilesFromTheTopAndMirrorsThem) {
    const TestStage stage;  // for its folders
    Screen screen;
    // Two tiles of 2 x 2 pixels: the first has a red, a green, a blue and a white one, the second is green.
    Image{4, 2, {255, 0, 0,   255, 0,   255, 0,   255, 0, 255, 0, 255, 0, 255, 0, 255,
                 0,   0, 255, 255, 255, 255, 255, 255, 0, 255, 0, 255, 0, 255, 0, 255}}
        .writePng(stage.package() / "tiles.png");
    std::ofstream(stage.package() / "map.tmx") << R"(
        <map width="4" height="2" tilewidth="2" tileheight="2">
        <tileset firstgid="1" name="tiles" tilewidth="2" tileheight="2">
            <image source="tiles.png" width="4" height="2"/></tileset>
        <layer name="ground"><data encoding="csv">1,2147483649,1073741825,536870913,0,2,0,0</data></layer>
        <layer name="path" visible="0"><data encoding="csv">2,2,2,2,2,2,2,2</data></layer>
        </map>)";

    const Ref<TileMap> map = make<TileMap>(make<MapFile>("map.tmx"));
    ASSERT_TRUE(map);
    EXPECT_EQ(map->getContentSize(), (Size{8, 4}));
    ASSERT_TRUE(map->getLayer("path"));
    EXPECT_EQ(map->getLayer("path")->gidAt(0, 0), 2u);
    // 2147483649 is 0x80000001, tile 1 with the bit for mirroring sideways. Likewise 1073741825 is
    // 0x40000001, upside down, and 536870913 is 0x20000001, swapped axes.
    EXPECT_EQ(map->getLayer("ground")->gidAt(1, 0), 0x80000001u);
    // One column past the four of the map, which reads as 0 like an empty cell.
    EXPECT_EQ(map->getLayer("ground")->gidAt(4, 0), 0u);
    EXPECT_FALSE(map->getLayer("sky"));

    TextureCache::shared().get("tiles.png")->setSmooth(false);
    map->setScale(8);
    // The hidden layer would paint the whole map green if it were drawn.
    screen.show(*map);
    // From the top left: as it is, mirrored sideways, upside down, with swapped axes.
    const std::string rows[] = {"rggrbwrb", "bwwbrggw", "  gg    ", "  gg    "};
    for (int row = 0; row < 4; ++row) {
        for (int column = 0; column < 8; ++column) {
            SCOPED_TRACE(std::to_string(column) + ", " + std::to_string(row));
            const char letter = rows[row][column];
            const float x = static_cast<float>(column) * 8 + 4;
            // A map pixel covers 8 by 8 on the screen, and the 4 hits its middle. Screen y counts
            // upwards and rows count downwards, so row 0 is at 28 and row 3 at 4.
            const float y = 28 - static_cast<float>(row) * 8;
            expectColor(screen.at(x, y),
                        {static_cast<std::uint8_t>(letter == 'r' || letter == 'w' ? 255 : 0),
                         static_cast<std::uint8_t>(letter == 'g' || letter == 'w' ? 255 : 0),
                         static_cast<std::uint8_t>(letter == 'b' || letter == 'w' ? 255 : 0)});
        }
    }
}
