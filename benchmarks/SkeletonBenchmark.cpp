// A full battle: 200 fighters of all kinds, heroes dressed, walking and drawn through one batch. They walk
// just outside the view, since software drawing would spend nearly all its time on filling pixels.

#include "assets/ResourceData.h"
#include "benchmarks/Allocations.h"
#include "Classes/configs/ClassType.h"
#include "engine/draw/GlRenderer.h"
#include "engine/platform/Window.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/stage/Director.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonReader.h"
#include "skeleton/SpineBatch.h"
#include "skeleton/UnitSkeletonFactory.h"
#include "tests/skeleton/PackageStage.h"

#include <benchmark/benchmark.h>

namespace {

constexpr int kSkeletons = 200;
constexpr float kFrame = 1 / 30.0F;

// The constructor fills the scene and runs it warm. After that update() moves the animations on
// and draw() renders a frame, so a benchmark can time the first without the second.
class Battle {
public:
    /// Draws on OpenGL, or into a recorder.
    explicit Battle(bool onGl) {
        if (onGl) {
            // The window comes before the renderer, which needs an OpenGL context to work with.
            // Without OpenGL m_window stays null, and draw() goes by that.
            m_window = std::make_unique<engine::Window>("benchmark", 960, 640, true);
            engine::Director::shared().setRenderer(std::make_unique<engine::GlRenderer>());
        }
        for (const char* atlas : {"war_unit", "war_unit_creeps", "war_unit_rams", "war_hero_magister",
                                  "war_hero_orcthunder", "war_hero_soulblade", "war_effect_sprite"}) {
            engine::SpriteFrameCache::shared().add(std::string("image/") + atlas + ".plist");
        }
        std::vector<ClassType*> kinds;
        for (ClassType* type : *ClassType::s_enums) {
            if (type->isUnit()) kinds.push_back(type);
        }
        // Made ahead of the skeletons, since each of them is given the batch when it is created.
        auto* batch = new SpineBatch(180);
        m_stage.scene()->addChild(batch, 1);
        // An army stands in rows of one kind.
        for (int i = 0; i < kSkeletons; ++i) {
            // Spreads the kinds evenly in runs. With 20 kinds, fighters 0 to 9 get kind 0, fighter
            // 10 gets kind 1 and fighter 199 gets 199 * 20 / 200 = 19, the last. The index stays
            // below kinds.size() because i is below kSkeletons.
            ClassType* type = kinds[i * kinds.size() / kSkeletons];
            const UnitSkeletonFactory& dresser = *UnitSkeletonFactory::sharedManager();
            Skeleton* skeleton = type->isHero()
                                     ? dresser.createHeroSkeleton(type, i % 2 == 0, batch)
                                     : m_stage.skeletons.createSkeletonByType(type, i % 2 == 0, batch);
            // Ten rows of twenty, 40 apart across and 60 apart down. Fighter 45 is in column 5 of
            // row 2, at (1400, 120). The smallest x, 1200, is well past the window's width of 960.
            skeleton->setPosition({1200 + static_cast<float>(i % 20) * 40, static_cast<float>(i / 20) * 60});
            m_stage.scene()->addChild(skeleton);
            AnimationPlayer* player = skeleton->createAnimationPlayer(SkeletonFactory::kWalkAni, true);
            player->reset(true);
            player->play();
            m_players.push_back(player);
            m_bones += skeleton->getBones().size();
        }
        // Sixty frames of 1/30 s make two seconds of walking. They belong to the constructor, so
        // the benchmarks neither time them nor count their allocations.
        for (int i = 0; i < 60; ++i) {  // every animation has come round, every texture been drawn
            update();
            draw();
        }
    }

    // Calls the players directly instead of going through the director, which keeps drawing out of
    // "Skeletons/update".
    void update() {
        for (AnimationPlayer* player : m_players)
            player->update(kFrame);
    }
    void draw() {
        engine::Director::shared().frame(kFrame);
        if (m_window) m_window->present();
    }
    void report(benchmark::State& state) const {
        // This kind of counter is multiplied by the iterations and divided by the time, which
        // gives skeletons per second: 200 of them in iterations of 2 ms show as 100,000 per
        // second.
        state.counters["skeletons"] =
            benchmark::Counter(kSkeletons, benchmark::Counter::kIsIterationInvariantRate);
        state.counters["bones"] = static_cast<double>(m_bones) / kSkeletons;
    }

private:
    std::unique_ptr<engine::Window> m_window;  // outlives the renderer, which goes with the stage
    PackageStage m_stage;
    std::vector<AnimationPlayer*> m_players;
    std::size_t m_bones = 0;
};

void updateSkeletons(benchmark::State& state) {
    Battle battle(false);
    // Read after the Battle is built, so that loading and the warm-up stay out of the difference.
    const long before = countAllocations();
    for (auto _ : state)
        battle.update();
    // Divided by the number of iterations: 500 allocations in 100 iterations are reported as 5.
    state.counters["allocations"] = benchmark::Counter(static_cast<double>(countAllocations() - before),
                                                       benchmark::Counter::kAvgIterations);
    battle.report(state);
}

void drawSkeletons(benchmark::State& state, bool onGl) {
    Battle battle(onGl);
    const long before = countAllocations();
    for (auto _ : state) {
        battle.update();
        battle.draw();
    }
    state.counters["allocations"] = benchmark::Counter(static_cast<double>(countAllocations() - before),
                                                       benchmark::Counter::kAvgIterations);
    state.counters["calls"] = engine::Renderer::current()->drawCalls();
    battle.report(state);
}

void loadSkeletons(benchmark::State& state) {
    const PackageStage stage;
    std::vector<ResourceData*> files;
    // The list is gathered once, ahead of the loop, so the time is that of the reading alone. One
    // iteration reads every file in it.
    ResourceData::GetResourceDataByType(files, ResourceData::kSpine);
    for (auto _ : state) {
        for (const ResourceData* file : files)
            benchmark::DoNotOptimize(SkeletonReader::load(file->loadPath));
    }
    state.counters["files"] = static_cast<double>(files.size());
}

BENCHMARK(updateSkeletons)->Name("Skeletons/update")->Unit(benchmark::kMillisecond);
// The captured flag is passed on as onGl. The same work thus runs once into the recorder and once
// on OpenGL, and the gap between the two times is what OpenGL and presenting add.
BENCHMARK_CAPTURE(drawSkeletons, recorder, false)->Name("Skeletons/recorder")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(drawSkeletons, gl, true)->Name("Skeletons/gl")->Unit(benchmark::kMillisecond);
BENCHMARK(loadSkeletons)->Name("Skeletons/load")->Unit(benchmark::kMillisecond);

}  // namespace
