// A frame of two full grids with both heroes casting: battle, views, effects, HUD and batching, into a
// recorder.

#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/war/ui/DragEffect.h"
#include "Classes/war/ui/FighterPortrait.h"
#include "Classes/war/ui/FightingUI.h"
#include "Classes/war/ui/WarInfoData.h"
#include "Classes/war/UnitArmy.h"
#include "engine/draw/Recorder.h"
#include "engine/testing/RecordingAudio.h"
#include "tests/Classes/war/ui/ShownBattle.h"
#include "tests/skeleton/PackageStage.h"

#include <benchmark/benchmark.h>
#include <malloc.h>
#include <optional>

namespace {

using C = ClassType;
// 50 frames to a second, so the 600 frames below are 12 seconds of fighting.
constexpr float kFrame = 0.02f;
constexpr int kHudZ = 1000;
constexpr int kFrames = 600;  // the thick of the fight

// Keeps one stage and puts one fight after another on it. begin() must come before frame(), which
// uses the battle without asking whether there is one.
class Field {
public:
    Field() {
        WidgetJsonStorage::shareLayoutStorage()->loadWidgetJson();
        // The atlases are registered once for all fights, so begin() does not have to add them
        // again.
        for (const char* atlas : {"war_unit", "war_unit_creeps", "war_hero_magister", "war_hero_soulblade",
                                  "ui_war", "face_hero_soulblade", "ui_atlas0", "ui_atlas2_noratation"}) {
            engine::SpriteFrameCache::shared().add(std::string("image/") + atlas + ".plist");
        }
    }

    void begin(bool showsBars) {
        const std::vector<ClassType*> classes{&C::pikeman_none, &C::hackbuteer_none, &C::orge_none,
                                              &C::mage_none, &C::goblin_none};
        // This destroys the previous battle before it makes the new one. Until addHud() replaces
        // the list, m_hud can still hold parts of the old fight, so nothing in between may use it.
        m_shown.emplace();
        m_shown->begin(ShownBattle::fill(
                           {ShownBattle::hero(C::hero_soulblade_none, 0, 2, {1000, 1500, 1502})}, classes, 7),
                       ShownBattle::fill({ShownBattle::hero(C::hero_magister_none, 2, 3, {1702, 1700, 1002})},
                                         classes, 7));
        if (showsBars) m_shown->army->switchHipHp();
        addHud();
    }

    /// Returns the draw calls.
    std::size_t frame() {
        // The battle moves first, so that the HUD parts work from its new state. The stage's step
        // comes last, and the recorder's calls are counted after it.
        m_shown->layer->update(kFrame);
        for (engine::Node* part : m_hud)
            part->update(kFrame);
        m_stage.step(kFrame);
        m_stage.audio().effects.clear();  // the stage's list of sounds would count as growth
        return m_stage.recorder().getCalls().size();
    }

private:
    void addHud() {
        WarInfoData info;
        info._leftName = "Player";
        info._rightName = "Rival";
        DragEffect* dragEffect = DragEffect::create(nullptr);
        m_shown->layer->setDragEffect(dragEffect);
        auto* panel = engine::make<FightingUI>(*m_shown->army, *dragEffect);
        panel->toFadeIn();
        m_hud = {panel};
        for (const bool isLeft : {true, false})
            m_hud.push_back(
                FighterPortrait::create(m_shown->battle().getArmy(isLeft)->getWall(), isLeft, isLeft, info));
        for (engine::Node* part : m_hud)
            m_shown->layer->addChild(part, kHudZ);
    }

    // Members are destroyed in reverse order, so the battle goes while its stage still exists.
    PackageStage m_stage;
    std::vector<engine::Node*> m_hud;
    std::optional<ShownBattle> m_shown;
};

void FightViewFrame(benchmark::State& state) {
    Field field;
    std::size_t mostCalls = 0;
    int frames = 0;
    for (auto _ : state) {
        // A new fight begins at frames 0 and 600 of the 1200, with the timer paused, so that only
        // frames are measured and never the building of a battle.
        if (frames++ % kFrames == 0) {
            state.PauseTiming();
            field.begin(state.range(0) != 0);
            state.ResumeTiming();
        }
        mostCalls = std::max(mostCalls, field.frame());
    }
    state.counters["most_draw_calls"] = static_cast<double>(mostCalls);
}
BENCHMARK(FightViewFrame)
    ->ArgName("bars")
    ->Arg(0)
    ->Arg(1)
    ->Iterations(2 * kFrames)
    ->Unit(benchmark::kMicrosecond);

/// Fifty fights, each left in its middle: the heap after the last against that after the fifth.
void FightViewMemory(benchmark::State& state) {
    Field field;
    std::vector<double> heap;
    // The room is taken before the first reading; otherwise the growth of this list would show up
    // in the heap that it measures.
    heap.reserve(static_cast<std::size_t>(state.max_iterations));
    for (auto _ : state) {
        field.begin(false);
        field.frame();
        // Each reading is taken one frame into a new fight, when the one before has been
        // destroyed, so the readings compare like with like. What a fight leaves behind appears in
        // the next reading.
        heap.push_back(static_cast<double>(mallinfo2().uordblks));
        for (int i = 0; i < kFrames / 2; ++i)
            field.frame();
    }
    // Index 4 is the fifth fight; the earlier ones may still fill caches. This needs at least five
    // iterations, which the fixed 50 below provide.
    state.counters["bytes_grown"] = heap.back() - heap[4];
}
BENCHMARK(FightViewMemory)->Iterations(50)->Unit(benchmark::kMillisecond);

}  // namespace
