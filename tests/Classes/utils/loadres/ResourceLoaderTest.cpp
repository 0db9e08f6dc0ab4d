/*
 * Writes a small package of pictures, lists and maps, registers them with the shared loader in one
 * group and checks what the caches hold after loading and unloading. load() starts the background
 * load and steps frames until the loader is idle again. The loader outlives a test, so the names
 * its add methods return go through added(), and the destructor removes those units from the
 * group. Before that it stops the load, waits for the threads and steps a frame, so that nothing
 * is still under way when the group is unloaded.
 */
#include "assets/catalogue.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/utils/loadres/PixelFmtConfig.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/loadres/TmxResourceUnit.h"
#include "engine/data/MapFile.h"
#include "engine/draw/TextureCache.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/testing/TestStage.h"

#include <fstream>
#include <gtest/gtest.h>
#include <thread>

namespace {

constexpr char kGroup[] = "test";
constexpr char kMap[] = "maps/test.tmx";

class ResourceLoaderTest : public testing::Test {
protected:
    ResourceLoaderTest() {
        addPicture(image_login_bg);
        addPicture(image_ui_login1);
        // The list names a single frame, landing4, and hasFrame() looks for just that one.
        addFile("image/ui_login1.plist", R"(<plist><dict><key>frames</key><dict>
            <key>landing4</key><dict><key>w</key><integer>2</integer><key>h</key><integer>2</integer></dict>
            </dict></dict></plist>)");
        // The formats are kept in a shared instance, so they are read anew for this package and
        // not carried over from an earlier test.
        PixelFmtConfig::_instance.loadFromFile();
    }
    ~ResourceLoaderTest() override {
        loader.stopLoad();
        ResourceUnit::waitForThreads();
        stage.step(0.03f);
        loader.unloadGroup(kGroup);
        for (const std::string& name : m_added)
            loader.removeResource(kGroup, name);
    }

    void addFile(const std::string& name, const std::string& content) {
        std::filesystem::create_directories((stage.package() / name).parent_path());
        std::ofstream(stage.package() / name) << content;
    }
    void addPicture(const ImageData& image) {
        std::filesystem::create_directories((stage.package() / image.relativePath).parent_path());
        // 4 x 4 pixels of 4 bytes make the 64 bytes, all 255, so the picture is white and opaque.
        engine::Image{4, 4, std::vector<std::uint8_t>(64, 255)}.writePng(stage.package() /
                                                                         image.relativePath);
    }
    // The reference points into the vector and holds only until the next call, which may move the
    // strings.
    const std::string& added(std::string name) { return m_added.emplace_back(std::move(name)); }
    /// The player sees frames until everything is there.
    void load() {
        ASSERT_TRUE(loader.asyncLoadGroup(kGroup));
        // The limit turns a load that never ends into a failed test.
        for (int i = 0; i < 10'000 && loader.getState() == ResourceLoader::kLoading; ++i) {
            stage.step(0.03f);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        ASSERT_EQ(loader.getState(), ResourceLoader::kIdle);
    }
    static bool isLoaded(const ImageData& image) {
        return engine::TextureCache::shared().get(image.loadPath) != nullptr;
    }
    static bool hasFrame() { return engine::SpriteFrameCache::shared().get("landing4") != nullptr; }

    engine::TestStage stage;
    ResourceLoader& loader = *ResourceLoader::sharedLoader();

private:
    std::vector<std::string> m_added;
};

TEST_F(ResourceLoaderTest, LoadsAndReleasesWhatAScreenNeeds) {
    added(loader.addSingleImage(kGroup, &image_login_bg));
    EXPECT_EQ(added(loader.addPListImage(kGroup, &plist_ui_login1)), "image/ui_login1.plist");
    // The second call finds the unit that is there and returns the same name, so it isn't noted
    // for removal again.
    EXPECT_EQ(loader.addPListImage(kGroup, &plist_ui_login1), "image/ui_login1.plist");
    const auto pixels = [](const ImageData& image) { return static_cast<float>(image.w * image.h); };
    // The cost follows from the sizes in the catalogue, not from the 4 x 4 files: a thousandth of
    // the pixels of each picture, and 20 more for the list. The list that was added twice counts
    // once.
    EXPECT_FLOAT_EQ(loader.costFromGroupName(kGroup),
                    pixels(image_login_bg) / 1000 + pixels(image_ui_login1) / 1000 + 20);
    load();
    EXPECT_TRUE(isLoaded(image_login_bg));
    EXPECT_TRUE(hasFrame());
    loader.unloadGroup(kGroup);
    EXPECT_FALSE(isLoaded(image_login_bg));
    EXPECT_FALSE(isLoaded(image_ui_login1));
    EXPECT_FALSE(hasFrame());

    // Unloading frees the contents but leaves the units in the group, so it can be loaded again
    // without adding anything, this time in a single call.
    EXPECT_TRUE(loader.loadGroup(kGroup));
    EXPECT_TRUE(isLoaded(image_login_bg));
    EXPECT_TRUE(hasFrame());
}

TEST_F(ResourceLoaderTest, EndsWhateverIsMissingOrBroken) {
    // Overwrites the good picture of the fixture with text. The next units lack their list, their
    // picture, their sound or their whole map, or break off in the middle. Only the last one is
    // complete, so its frame shows that the group went on past each failure.
    addFile("image/login_bg.png", "no picture");
    addPicture(image_ui_login2);
    addFile(kMap, "<map");
    added(loader.addSingleImage(kGroup, &image_login_bg));
    added(loader.addPListImage(kGroup, &plist_ui_login2));
    added(loader.addPListImage(kGroup, &plist_ui_war));
    added(loader.addSound(kGroup, &sound_hit1));
    added(loader.addTmxMap(kGroup, kMap));
    added(loader.addTmxMap(kGroup, "maps/none.tmx"));
    added(loader.addPListImage(kGroup, &plist_ui_login1));
    // A null picture adds no unit and gives an empty name, so there is nothing to note for
    // removal.
    EXPECT_EQ(loader.addSingleImage(kGroup, nullptr), "");
    load();
    EXPECT_TRUE(hasFrame()) << "the last one is there";
    EXPECT_EQ(TmxResourceUnit::find(kMap), nullptr);
}

TEST_F(ResourceLoaderTest, RefusesASecondLoadUntilTheFirstEnds) {
    added(loader.addSingleImage(kGroup, &image_login_bg));
    EXPECT_FALSE(loader.asyncLoadGroup("no such group"));
    EXPECT_EQ(loader.getState(), ResourceLoader::kIdle);
    ASSERT_TRUE(loader.asyncLoadGroup(kGroup));
    EXPECT_FALSE(loader.asyncLoadGroup("set_layout"));
    EXPECT_FALSE(loader.loadGroup("set_layout"));
    // The refused calls leave the running load as it is.
    EXPECT_EQ(loader.curGroup(), loader.findGroup(kGroup));

    loader.stopLoad();
    EXPECT_EQ(loader.getState(), ResourceLoader::kIdle);
    // The loader takes a new load straight after stopLoad(), even if a thread is still busy with
    // the old one.
    load();
    EXPECT_TRUE(isLoaded(image_login_bg));

    ASSERT_TRUE(loader.asyncLoadGroup(kGroup));
    // Unloading a group that is being loaded stops the load too. What a thread is still reading
    // can be released only in a later frame, hence the loop.
    loader.unloadGroup(kGroup);
    EXPECT_EQ(loader.getState(), ResourceLoader::kIdle);
    for (int i = 0; i < 10'000 && isLoaded(image_login_bg); ++i)
        stage.step(0.03f);
    EXPECT_FALSE(isLoaded(image_login_bg));
}

TEST_F(ResourceLoaderTest, TakesPicturesInTheirPixelFormat) {
    // The line that begins with # counts for nothing, and of the two other lines for login_bg the
    // first wins. Leading spaces, a tab and further words do no harm. A name without a format is
    // passed over, an unknown format such as NONE falls back to RGBA8888, and the last line needs
    // no line break.
    addFile("image/image_pixel_fmt.txt",
            "# login_bg RGB888\n\n  ui_login1\tRGBA4444 more\r\nlogin_bg RGB565\nlogin_bg RGBA8888\nalone\n"
            "ui_war NONE\nlast A8");
    PixelFmtConfig::_instance.loadFromFile();
    EXPECT_EQ(PixelFmtConfig::_instance.getResPixelFmt("login_bg"), engine::PixelFormat::RGB565);
    EXPECT_EQ(PixelFmtConfig::_instance.getResPixelFmt("#"), engine::PixelFormat::RGBA8888);
    EXPECT_EQ(PixelFmtConfig::_instance.getResPixelFmt("ui_war"), engine::PixelFormat::RGBA8888);
    EXPECT_EQ(PixelFmtConfig::_instance.getResPixelFmt("last"), engine::PixelFormat::A8);
    // The format is looked up by the name of the picture, and it applies to one that comes with a
    // list as well.
    added(loader.addPListImage(kGroup, &plist_ui_login1));
    load();
    EXPECT_EQ(engine::TextureCache::shared().get("image/ui_login1.png")->getPixelFormat(),
              engine::PixelFormat::RGBA4444);
}

TEST_F(ResourceLoaderTest, ReadsTheObjectsOfAMap) {
    // The gid 2147483650 is 2^31 + 2. The top bit marks a mirrored tile, and the 2 that remains is
    // the first tile of tileset b, which brings its size of 40 x 50 and its properties to the
    // wolf.
    addFile(kMap, R"(<map width="4" height="3" tilewidth="32" tileheight="32">
        <properties><property name="skin" value="forest"/></properties>
        <tileset firstgid="1" name="a" tilewidth="32" tileheight="32"><image source="a.png" width="32" height="32"/></tileset>
        <tileset firstgid="2" name="b" tilewidth="40" tileheight="50"><image source="b.png" width="40" height="50"/>
          <tile id="0"><properties><property name="unittype" value="creep"/>
            <property name="towards" value="left"/></properties></tile></tileset>
        <objectgroup name="one">
          <object name="wolf" type="7" gid="2147483650" x="10" y="96">
            <properties><property name="creep_objid" value="12"/></properties></object>
          <object name="dropped" x="1" y="1" width="5" height="6"/></objectgroup>
        <objectgroup name="two"><object x="1" y="1" width="5" height="6">
            <properties><property name="unittype" value="camp"/></properties></object></objectgroup>
        </map>)");
    added(loader.addTmxMap(kGroup, kMap));
    load();
    const TmxResourceUnit* map = TmxResourceUnit::find(kMap);
    ASSERT_NE(map, nullptr);
    // The skin is a property of the map itself, and loading the map hands it on to MapPvEData.
    EXPECT_EQ(MapPvEData::instance().getSkin(), "forest");
    // The object called dropped has neither a tile nor a unit type, so two of the three remain, in
    // the order of their groups.
    ASSERT_EQ(map->getObjects().size(), 2u);
    const TmxObjInfo& wolf = map->getObjects()[0];
    // The file counts y from the top and gives the lower edge of a tile object. The map is 3 * 32
    // = 96 high, so y = 96 - 96 = 0.
    EXPECT_EQ(wolf.rect, engine::Rect(10, 0, 40, 50));
    // The unit type comes from the tile here, whereas creepObjId below is a property of the object
    // itself.
    EXPECT_EQ(wolf.unitType, "creep");
    EXPECT_EQ(wolf.type, 7);
    EXPECT_EQ(wolf.creepObjId, 12);
    EXPECT_TRUE(wolf.isFacingLeft);
    EXPECT_EQ(map->getObjects()[1].unitType, "camp");
    EXPECT_EQ(map->getObjects()[1].rect.size, engine::Size(5, 6));

    loader.unloadGroup(kGroup);
    EXPECT_EQ(TmxResourceUnit::find(kMap), nullptr);
    // The next visit adds the map anew, whether or not the old one has been removed.
    loader.addTmxMap(kGroup, kMap);
    load();
    EXPECT_NE(TmxResourceUnit::find(kMap), nullptr);
}

}  // namespace
