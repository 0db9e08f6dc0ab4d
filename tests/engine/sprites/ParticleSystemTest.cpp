/*
 * Writes a particle file and its picture, then steps time and counts the quads drawn. The numbers
 * follow from 10 particles a second, a limit of 15 and a life of 10 seconds.
 */
#include "engine/draw/Recorder.h"
#include "engine/sprites/ParticleSystem.h"
#include "engine/stage/Scene.h"
#include "engine/testing/TestStage.h"

#include <fstream>
#include <gtest/gtest.h>

using namespace engine;

TEST(ParticleSystem, EmitsWhatItsFileSaysUntilStopped) {
    TestStage stage;
    Image{4, 4, std::vector<std::uint8_t>(64, 255)}.writePng(stage.package() / "spark.png");
    std::ofstream(stage.package() / "fire.plist") << R"(<plist><dict>
        <key>texture</key><string>spark.png</string><key>max</key><integer>15</integer>
        <key>rate</key><real>10</real><key>additive</key><true/><key>width</key><real>30</real>
        <key>life</key><real>10</real><key>speed</key><real>0</real>
        <key>startSize</key><real>6</real><key>endSize</key><real>6</real>
        <key>positionVariance</key><dict><key>x</key><real>3</real></dict></dict></plist>)";
    const Ref<ParticleSystem> fire = make<ParticleSystem>("fire.plist");
    ASSERT_TRUE(fire);
    EXPECT_EQ(fire->getContentSize().width, 30);
    fire->setPosition({100, 100});
    stage.scene()->addChild(fire);

    const auto count = [&stage] {
        const auto& calls = stage.recorder().getCalls();
        // An empty recording counts as no particles, since then there is no draw call to look
        // into.
        return calls.empty() ? 0 : static_cast<int>(calls.front().quads.size());
    };
    stage.step(0.25f, 4);
    EXPECT_EQ(count(), 10);
    EXPECT_EQ(stage.recorder().getCalls().front().blend, (Blend{1, 1}));
    for (const Quad& quad : stage.recorder().getCalls().front().quads) {
        EXPECT_FLOAT_EQ(quad.topRight.x - quad.topLeft.x, 6);
        // Half of size 6 above the emitter at 100. The left edge is 97, give or take the variance
        // of 3.
        EXPECT_FLOAT_EQ(quad.topLeft.y, 103);
        EXPECT_NEAR(quad.topLeft.x, 97, 3);
    }
    stage.step(0.25f, 4);
    EXPECT_EQ(count(), 15);  // its maximum
    fire->removeFromParent();
    stage.scene()->addChild(fire);
    fire->restart();
    stage.step(0.25f, 2);
    // Half a second gives 5, so the restart cleared the earlier 15.
    EXPECT_EQ(count(), 5);
    fire->stop();
    stage.step(0.25f, 2);
    // Stopping ends the emission but leaves living particles alone.
    EXPECT_EQ(count(), 5);
    // Ten more seconds outlast the life of the youngest.
    stage.step(0.25f, 40);
    EXPECT_EQ(count(), 0);
}
