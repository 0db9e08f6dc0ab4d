/*
 * Checks how named frames get from a plist into the shared SpriteFrameCache, when they are
 * replaced, and how the cache, sprites and particle systems answer to bad files. The fixture first
 * writes two opaque white pictures of 64 by 32 and a plist into the stage's package folder. The
 * last test uses one of the pictures to place a sprite by its edges.
 */
#include "engine/draw/TextureCache.h"
#include "engine/sprites/ParticleSystem.h"
#include "engine/sprites/Sprite.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/testing/TestStage.h"

#include <fstream>
#include <gtest/gtest.h>
#include <thread>

using namespace engine;

namespace {

class Atlas : public testing::Test {
protected:
    Atlas() {
        std::filesystem::create_directory(stage.package() / "image");
        for (const char* name : {"image/one.png", "image/two.png"}) {
            Image{64, 32, std::vector<std::uint8_t>(64 * 32 * 4, 255)}.writePng(stage.package() / name);
        }
        std::ofstream(stage.package() / "image/one.plist") << R"(<plist><dict>
            <key>texture</key><string>one.png</string>
            <key>frames</key><dict>
                <key>hero </key><dict><key>x</key><integer>2</integer><key>y</key><integer>4</integer>
                    <key>w</key><integer>20</integer><key>h</key><integer>10</integer><key>turned</key><true/></dict>
            </dict></dict></plist>)";
    }

    // Declared before `cache`, so the stage stands by the time the shared cache is asked for.
    TestStage stage;
    SpriteFrameCache& cache = SpriteFrameCache::shared();
};

}  // namespace

TEST_F(Atlas, KeepsAFrameUntilItsPictureIsAnother) {
    ASSERT_TRUE(cache.add("image/one.plist"));
    EXPECT_FALSE(cache.get("hero"));  // the blank belongs to the name
    const Ref<SpriteFrame> frame = cache.get("hero ");
    ASSERT_TRUE(frame);
    EXPECT_EQ(frame->getRect(), Rect(2, 4, 20, 10));
    EXPECT_TRUE(frame->isTurned());
    EXPECT_EQ(frame->getTexture(), TextureCache::shared().get("image/one.png"));

    // The same plist with the same picture must leave the very same frame in place; only another
    // texture puts a new one under the name.
    ASSERT_TRUE(cache.add("image/one.plist"));
    EXPECT_EQ(cache.get("hero "), frame);
    ASSERT_TRUE(cache.add("image/one.plist", "image/two.png"));
    EXPECT_EQ(cache.get("hero ")->getTexture()->getPath(), stage.package() / "image/two.png");

    cache.remove("image/one.plist");
    EXPECT_FALSE(cache.get("hero "));
    EXPECT_EQ(frame->getSize(), (Size{20, 10}));  // whoever holds it may go on
}

TEST_F(Atlas, GoesOnWithoutBrokenOrMissingFiles) {
    std::ofstream(stage.package() / "image/broken.png") << "no picture";
    std::ofstream(stage.package() / "image/broken.plist") << "<plist><dict><key>frames";
    EXPECT_FALSE(cache.add("image/missing.plist"));
    EXPECT_FALSE(cache.add("image/broken.plist"));
    // The plist can be read here and the picture cannot, which is enough for add() to fail.
    EXPECT_FALSE(cache.add("image/one.plist", "image/broken.png"));
    EXPECT_FALSE(Sprite::fromFile("image/missing.png"));
    EXPECT_FALSE(Sprite::fromFile("image/broken.png"));
    EXPECT_FALSE(Sprite::fromFrame("missing"));
    EXPECT_FALSE(make<ParticleSystem>("image/missing.plist"));
}

TEST_F(Atlas, IsReadOnOtherThreadsOnceItsTextureIsLoaded) {
    // Both flags start as the opposite of what is expected, so a thread that wrote nothing would
    // fail the test.
    bool early = true;
    bool late = false;
    // On another thread add() fails as long as the texture is missing. Once load() has run on the
    // test's own thread, the same call succeeds.
    std::thread([&] { early = cache.add("image/one.plist"); }).join();
    EXPECT_FALSE(early);
    TextureCache::shared().load("image/one.png");
    std::thread([&] { late = cache.add("image/one.plist"); }).join();
    EXPECT_TRUE(late);
    EXPECT_TRUE(cache.get("hero "));
}

TEST_F(Atlas, PlacesSpritesByTheirEdges) {
    const Ref<Sprite> sprite = Sprite::fromFile("image/one.png");
    sprite->setLeft(10);
    sprite->setButtom(10);
    // The position is the middle of the 64 by 32 picture: 10 + 32 and 10 + 16.
    EXPECT_EQ(sprite->getPosition(), (Point{42, 26}));
    sprite->setWidth(128);
    sprite->setHeight(16);
    sprite->setRight(100);
    sprite->setTop(100);
    // A right edge at 100 and a width of 128 put the left edge at -28; a top at 100 and a height
    // of 16 put the bottom at 84.
    EXPECT_EQ(sprite->getBoundingBox(), Rect(-28, 84, 128, 16));
    sprite->setHeightConstrain(64);
    EXPECT_EQ(sprite->getBoundingBox().size, (Size{128, 64}));
}
