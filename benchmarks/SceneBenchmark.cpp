// What the player waits for: the start of the game, and the way from one scene to the next.

#include "Classes/GameApplication.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyScene.h"
#include "engine/draw/GlRenderer.h"
#include "engine/platform/Window.h"
#include "engine/stage/Director.h"
#include "net/GameNet.h"
#include "tests/skeleton/PackageStage.h"

#include <benchmark/benchmark.h>

namespace {

/// Every start but the first of a version, up to the first frame.
void startTheGame(benchmark::State& state) {
    const engine::Window window("benchmark", 960, 640,
                                true);  // outlives the renderer, which goes with the stage
    PackageStage stage;
    engine::Director::shared().setRenderer(std::make_unique<engine::GlRenderer>());
    GameApplication().applicationDidFinishLaunching();
    GameNet::instance().stop();
    for (auto _ : state) {
        GameApplication game;
        game.applicationDidFinishLaunching();
        stage.stepFrames();
        state.PauseTiming();
        GameNet::instance().stop();
        ResourceLoader::sharedLoader()->unloadGroup(MyScene::kResource_Login);
        state.ResumeTiming();
    }
    GameNet::instance().hooks() = {};
}
BENCHMARK(startTheGame)->Unit(benchmark::kMillisecond);

/// From the camp to the world map and back, at once: all pictures are read anew.
void changeTheScene(benchmark::State& state) {
    const engine::Window window("benchmark", 960, 640, true);
    PackageStage stage;
    engine::Director::shared().setRenderer(std::make_unique<engine::GlRenderer>());
    const auto show = [&stage](SceneManager::SceneType type) {
        SceneManager::sharedManager().runScene(type, SceneManager::kReplace);
        stage.stepFrames();
    };
    for (auto _ : state) {
        show(SceneManager::kCamp);
        show(SceneManager::kWorldMap);
    }
    state.SetItemsProcessed(2 * state.iterations());
}
BENCHMARK(changeTheScene)->Unit(benchmark::kMillisecond);

}  // namespace
