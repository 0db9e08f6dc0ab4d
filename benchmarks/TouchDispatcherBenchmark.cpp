/*
 * Times a tap, finger down and up, offered to 500 touch-enabled layers.
 */
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "engine/testing/TestStage.h"

#include <benchmark/benchmark.h>

namespace {

using namespace engine;

/// A tap that 500 layers are asked for and nobody claims.
void dispatchTap(benchmark::State& state) {
    TestStage stage;
    for (int i = 0; i < 500; ++i) {
        auto* layer = make<Layer>();
        layer->setTouchMode(Layer::TouchMode::OneByOne);
        layer->setTouchEnabled(true);
        // As 7 and 100 share no factor, each order from 0 to 99 is given to five layers, in mixed
        // sequence: layer 15 gets 105 % 100 = 5.
        stage.scene()->addChild(layer, i * 7 % 100);
    }
    stage.step(0.01f);
    TouchDispatcher& touches = Director::shared().getTouchDispatcher();
    for (auto _ : state) {
        touches.fingerDown(0, {100, 100});
        touches.fingerUp(0, {100, 100});
    }
}

BENCHMARK(dispatchTap)->Name("Touches/500 layers")->Unit(benchmark::kMicrosecond);

}  // namespace
