/*
 * Loads textures in the background and checks when, how often and with what the target is called.
 * A Loader counts its calls and keeps the texture, while the tests step the stage until the answer
 * arrives, since answers are delivered during a step.
 */
#include "engine/draw/TextureCache.h"
#include "engine/testing/TestStage.h"

#include <chrono>
#include <fstream>
#include <gtest/gtest.h>
#include <thread>

using namespace engine;

namespace {

class Loader : public Object {
public:
    void loaded(Object* texture) {
        ++calls;
        // A failed load may bring null, which the cast passes on unchanged.
        last = static_cast<Texture*>(texture);
    }
    int calls = 0;
    Ref<Texture> last;
};

}  // namespace

TEST(TextureCache, AnswersEachAsynchronousLoadInALaterFrame) {
    TestStage stage;
    Image{8, 4, std::vector<std::uint8_t>(8 * 4 * 4, 255)}.writePng(stage.package() / "good.png");
    std::ofstream(stage.package() / "broken.png") << "no picture";
    TextureCache& cache = TextureCache::shared();
    // The second time it is cached.
    for (const char* name : {"good.png", "good.png", "broken.png", "missing.png"}) {
        SCOPED_TRACE(name);
        auto loader = Ref<Loader>::adopt(new Loader);
        Texture::setDefaultPixelFormat(PixelFormat::RGB565);
        cache.loadAsync(name, {loader.get(), &Loader::loaded});
        // Switched back before any frame runs, so a cache that looked up the format only when
        // finishing the load would produce RGBA8888.
        Texture::setDefaultPixelFormat(PixelFormat::RGBA8888);
        // Holds for the cached picture too: no answer comes from inside loadAsync.
        EXPECT_EQ(loader->calls, 0);
        // Waits at least five seconds of real time before giving up, because the loading does not
        // follow the stage's clock.
        for (int i = 0; i < 5000 && loader->calls == 0; ++i) {
            stage.step(0.01f);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        EXPECT_EQ(loader->calls, 1);
        EXPECT_EQ(loader->last.get(), cache.get(name).get());
        if (std::string_view(name) != "good.png") continue;
        ASSERT_TRUE(loader->last);
        EXPECT_EQ(loader->last->getPixelSize(), (Size{8, 4}));
        EXPECT_EQ(loader->last->getPixelFormat(), PixelFormat::RGB565);  // as it was when asked for
    }
}

TEST(TextureCache, HoldsTheTargetUntilItIsAnswered) {
    TestStage stage;
    auto loader = Ref<Loader>::adopt(new Loader);
    const WeakRef<Loader> watched = loader.get();
    TextureCache::shared().loadAsync("missing.png", {loader.get(), &Loader::loaded});
    // Drops the test's own reference, so the pending load alone keeps the loader alive.
    loader = nullptr;
    EXPECT_TRUE(watched);
    for (int i = 0; i < 5000 && watched; ++i) {
        stage.step(0.01f);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    EXPECT_FALSE(watched);
}
