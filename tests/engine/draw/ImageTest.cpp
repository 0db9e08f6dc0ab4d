/*
 * Saves one blank picture as PNG and as JPEG and checks that decoding and measuring agree on its
 * size, then that measuring a cut-off beginning gives a width of 0.
 */
#include "engine/base/Object.h"
#include "engine/data/Files.h"
#include "engine/draw/Texture.h"
#include "engine/testing/TestStage.h"

#include <gtest/gtest.h>
#include <memory>
#include <SDL_image.h>

namespace {

using namespace engine;

TEST(Image, MeasuresWhatItWouldDecodeAndNothingThatIsCutOff) {
    TestStage stage;
    // A width of 300 does not fit into one byte, so reading half of the field would give 44.
    const std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> surface(
        SDL_CreateRGBSurfaceWithFormat(0, 300, 7, 32, SDL_PIXELFORMAT_RGBA32), SDL_FreeSurface);
    // The names have no extension, and the image functions get bytes alone, so the format must
    // come from the content.
    const std::string png = stage.package() / "a";
    const std::string jpeg = stage.package() / "b";
    ASSERT_EQ(IMG_SavePNG(surface.get(), png.c_str()), 0);
    ASSERT_EQ(IMG_SaveJPG(surface.get(), jpeg.c_str(), 80), 0);
    for (const std::string& path : {png, jpeg}) {
        const std::string bytes = Files::readText(path);
        for (const Image& image :
             {Image::decode(bytes.data(), bytes.size()), Image::measure(bytes.data(), bytes.size())}) {
            EXPECT_EQ(image.width, 300);
            EXPECT_EQ(image.height, 7);
        }
        // A PNG has its height in bytes 20 to 23, so even 23 bytes lack the last part of the size.
        for (std::size_t length = 0; length < 24; ++length) {
            // Apart, so that reading past the end is noticed.
            const std::vector<char> part(bytes.begin(), bytes.begin() + static_cast<std::ptrdiff_t>(length));
            EXPECT_EQ(Image::measure(part.data(), length).width, 0);
        }
    }
}

}  // namespace
