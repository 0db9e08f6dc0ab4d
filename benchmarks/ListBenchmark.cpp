// A frame of a list that is flung from end to end: it must cost the same however long the list is.

#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/ForceLossList.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "tests/skeleton/PackageStage.h"

#include <benchmark/benchmark.h>

namespace {

/// Arguments: rows, and whether they are reused.
void flingAList(benchmark::State& state) {
    PackageStage stage;
    WidgetJsonStorage::shareLayoutStorage()->loadWidgetJson();
    auto* list = ListOf<ForceLossItem, ClassType_CountData>::addTo(
        stage.scene(), {.layout = "forceLossItem", .reused = state.range(1) != 0});
    list->setData({static_cast<std::size_t>(state.range(0)), {20, 12}});

    const float top = list->minContainerOffset().y;
    float speed = 60;  // units a frame, a hard fling
    for (auto _ : state) {
        const float y = list->getContentOffset().y;
        if (y + speed > 0 || y + speed < top) speed = -speed;
        list->setContentOffset({0, y + speed});
        stage.stepFrames();
    }
}
BENCHMARK(flingAList)
    ->ArgsProduct({{20, 1000}, {0, 1}})
    ->ArgNames({"rows", "reused"})
    ->Unit(benchmark::kMicrosecond);

}  // namespace
