/*
 * Draws a small picture, half red and half transparent, through GraySprite and reads the screen
 * back.
 */
#include "Classes/utils/render/GraySprite.h"
#include "engine/draw/TextureCache.h"
#include "engine/testing/TestFolder.h"
#include "tests/engine/Screen.h"

TEST(GraySprite, ShowsAPictureInGrayAndOpaque) {
    const engine::TestFolder folder;
    engine::Image picture{8, 8, std::vector<std::uint8_t>(256, 0)};  // the lower half is transparent
    // 128 bytes are the upper four rows of eight pixels, four bytes each.
    for (std::size_t i = 0; i < 128; i += 4) {
        picture.pixels[i] = 100;
        picture.pixels[i + 3] = 255;
    }
    picture.writePng(folder.package() / "red.png");

    Screen screen;
    GraySprite* sprite = GraySprite::create("red.png");
    ASSERT_NE(sprite, nullptr);
    sprite->setPosition({4, 4});
    screen.show(*sprite);
    // Red 100 becomes gray 30, about three tenths of it.
    expectColor(screen.at(4, 6), {30, 30, 30});
    EXPECT_EQ(screen.at(4, 1).a, 255);
    EXPECT_EQ(GraySprite::create("none.png"), nullptr);
    engine::TextureCache::shared().removeAll();
}
