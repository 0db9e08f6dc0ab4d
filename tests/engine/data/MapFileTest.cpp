/*
 * Writes small map files, reads them back and checks their layers, tilesets, properties and
 * objects. read() wraps the given XML in a map element of fixed size, so a test spells out just
 * the part it is about. A map that does not read comes back as null, and the reason can be looked
 * up in the log that SetUp collects.
 */
#include "engine/base/Log.h"
#include "engine/data/MapFile.h"

#include <filesystem>
#include <fstream>
#include <gtest/gtest.h>

namespace {

using namespace engine;

class MapFileTest : public testing::Test {
protected:
    void SetUp() override {
        // The process number keeps test processes that run side by side from writing to the same
        // file.
        m_file = testing::TempDir() + "map" + std::to_string(getpid()) + ".tmx";
        Log::setSink([this](const std::string& line) { m_log += line + "\n"; });
    }
    void TearDown() override {
        Log::setSink(nullptr);
        std::filesystem::remove(m_file);
    }
    /// A map of 2 x 3 tiles of 32 x 20; null when it does not read.
    Ref<MapFile> read(const std::string& inside) {
        // The stream is a temporary that closes at the end of this statement, so the file is
        // complete before MapFile opens it.
        std::ofstream(m_file) << "<map width='2' height='3' tilewidth='32' tileheight='20' "
                                 "backgroundcolor='#102030'>"
                              << inside << "</map>";
        return make<MapFile>(m_file);
    }

    AutoreleaseScope m_scope;
    std::string m_file;
    std::string m_log;
};

TEST_F(MapFileTest, ReadsTilesInEveryEncoding) {
    const std::string bytes = "AQAAAAIAAAADAAAABAAAAAUAAAAGAACA";
    // Four spellings of the same six tiles, some with line breaks and spaces that must be skipped.
    // 2147483654 is 0x80000006: its highest bit is a flag and has to come through unchanged.
    const std::pair<const char*, std::string> encodings[] = {
        {"encoding='csv'", "\n1,2,\n3,4,\n5,2147483654\n"},
        {"encoding='base64'", "\n  " + bytes + "\n"},
        {"encoding='base64' compression='zlib'", "eJxjZGBgYAJiZiBmAWJWIGZjYGgAAAF4AJY="},
        {"encoding='base64' compression='gzip'", "H4sIAAAAAAACA2NkYGBgAmJmIGYBYlYgZmNgaAAAnoTXQhgAAAA="},
    };
    for (const auto& [attributes, text] : encodings) {
        const Ref<MapFile> map = read("<layer name='path' visible='0'><data " + std::string(attributes) +
                                      ">" + text + "</data></layer>");
        ASSERT_TRUE(map) << attributes << m_log;
        ASSERT_TRUE(map->getLayer("path"));
        EXPECT_FALSE(map->getLayer("path")->visible);
        EXPECT_EQ(map->getLayer("path")->gids, (std::vector<std::uint32_t>{1, 2, 3, 4, 5, 0x80000006}))
            << attributes;
    }
}

TEST_F(MapFileTest, FindsTilesetsAndTilePropertiesByGid) {
    const Ref<MapFile> map = read(
        "<properties><property name='id' value='m7'/><property name='skin' value='forest'/></properties>"
        "<tileset firstgid='1' name='ground' tilewidth='32' tileheight='20'>"
        "<image source='../image/ground.png' width='64' height='64'/></tileset>"
        "<tileset firstgid='5' name='trees' tilewidth='64' tileheight='80'>"
        "<tile id='2'><properties><property name='unittype' value='tree'/></properties>"
        "<objectgroup><object x='1' y='1'/></objectgroup></tile></tileset>");
    ASSERT_TRUE(map);
    EXPECT_EQ(map->getMapId(), "m7");
    EXPECT_EQ(map->getProperties().getText("skin"), "forest");
    EXPECT_EQ(map->getBackgroundColor(), "102030");
    // A gid belongs to the tileset with the highest firstgid not above it: 4 is in ground, as
    // trees starts at 5, and 0 is in none. Flags in the upper bits are taken off first: 0xC0000005
    // is 5, and 0x20000007 is 7, which is tile 7 - 5 = 2 of trees.
    EXPECT_EQ(map->getTileset(0), nullptr);
    EXPECT_EQ(map->getTileset(4)->name, "ground");
    EXPECT_EQ(map->getTileset(0xC0000005)->name, "trees");
    EXPECT_EQ(map->getTileProperties(0x20000007).getText("unittype"), "tree");
    EXPECT_EQ(map->getTileProperties(6).getText("unittype"), "");
    EXPECT_EQ(std::filesystem::path(map->getTilesets()[0].image).filename(), "ground.png");
    EXPECT_TRUE(map->getObjectGroups().empty()) << "a tile's own shapes are no objects of the map";
}

TEST_F(MapFileTest, MeasuresObjectsFromTheLowerLeftCorner) {
    const Ref<MapFile> map = read(
        "<objectgroup name='a'><object name='camp' type='3' x='10.5' y='20' width='8' height='15'>"
        "<properties><property name='unittype' value='map_camp'/></properties></object>"
        "<object gid='2147483655' x='1' y='20' width='8' height='15'/></objectgroup>"
        "<objectgroup name='b'/>");
    ASSERT_TRUE(map);
    ASSERT_EQ(map->getObjectGroups().size(), 2u);
    const PropertyList& camp = map->getObjectGroups()[0].objects.at(0);
    EXPECT_EQ(camp.getText("name"), "camp");
    EXPECT_EQ(camp.getInteger("type"), 3);
    EXPECT_EQ(camp.getNumber("x"), 10.5f);
    // The file counts y downwards, and the map is 3 x 20 = 60 high. The upper edge of camp is at
    // 20 and its height is 15, so its lower edge is 25 from the bottom.
    EXPECT_EQ(camp.getNumber("y"), 60 - 20 - 15);
    EXPECT_EQ(camp.getNumber("creep_objid"), 0);
    EXPECT_EQ(camp.getText("unittype"), "map_camp");
    const PropertyList& tree = map->getObjectGroups()[0].objects.at(1);
    // For an object with a gid, y is already its lower edge, so the height is not taken off. The
    // gid keeps its flag and is read as an integer, since a float cannot hold 0x80000007 exactly.
    EXPECT_EQ(tree.getNumber("y"), 60 - 20);
    EXPECT_EQ(tree.getInteger("gid"), 0x80000007);
}

TEST_F(MapFileTest, KeepsObjectsApartThatAreNestedByMistake) {
    const Ref<MapFile> map = read(
        "<objectgroup><object name='outer'><object name='inner'/>"
        "<properties><property name='a' value='b'/></properties></object></objectgroup>");
    ASSERT_TRUE(map);
    // The inner object ends first in the file and is expected first in the list, under its own
    // name.
    EXPECT_EQ(map->getObjectGroups()[0].objects.at(0).getText("name"), "inner");
}

TEST_F(MapFileTest, RefusesTilesetsWithoutATileSize) {
    // Without tilewidth and tileheight there is nothing to divide the image by, so the whole map
    // is refused.
    EXPECT_FALSE(read("<tileset firstgid='1' name='ground'><image source='ground.png'/></tileset>"));
    EXPECT_NE(m_log.find("tileset ground has no room for tiles"), std::string::npos) << m_log;
}

TEST_F(MapFileTest, RefusesLayersThatAreTooShort) {
    // 3 numbers for 2 x 3 = 6 tiles. The next layer holds characters that base64 does not have,
    // and is refused as well.
    EXPECT_FALSE(read("<layer name='path'><data encoding='csv'>1,2,3</data></layer>"));
    EXPECT_FALSE(read("<layer name='path'><data encoding='base64' compression='zlib'>!!!!</data></layer>"));
    EXPECT_NE(m_log.find("layer path has 3 tiles instead of 2 x 3"), std::string::npos) << m_log;
    EXPECT_FALSE(make<MapFile>("missing.tmx"));
}

}  // namespace
