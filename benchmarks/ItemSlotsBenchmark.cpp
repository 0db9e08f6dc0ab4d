// Opening a dialog with a full grid of item slots must take less than a frame of 33 ms, and a frame of
// scrolling it must cost the same however many items there are.

#include "Classes/configs/MaterConfig.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/utils/CCLocalizedString.h"
#include "tests/Classes/ui/slots/BagDialog.h"
#include "tests/skeleton/PackageStage.h"

#include <benchmark/benchmark.h>

namespace {

/// So many stacks of materials, with the texts and layouts that show them.
std::shared_ptr<BattleItems> prepareBag(std::size_t count) {
    CCLocalizedString::Instance()->init("en");
    WidgetJsonStorage::shareLayoutStorage()->loadWidgetJson();
    const auto ids = MaterConfig::sharedConfigs()->getIds();
    const auto items = std::make_shared<BattleItems>();
    for (std::size_t i = 0; i < count; ++i)
        items->emplace_back(std::make_shared<BattleItem>())->initiate(ids[i % ids.size()], 12);
    return items;
}

void openAFullBag(benchmark::State& state) {
    PackageStage stage;
    const auto items = prepareBag(500);

    const auto openAndLeave = [&] {
        BagDialog* bag = openDialog<BagDialog>([&] { return items; }, "str_sell", &MyItemUIEx::sellItem);
        bag->grid->setActiveUIByIndex(0);
        stage.stepFrames();
        bag->leaveNow();
    };
    openAndLeave();  // loads the pictures
    for (auto _ : state)
        openAndLeave();
}
BENCHMARK(openAFullBag)->Unit(benchmark::kMillisecond);

void flingABag(benchmark::State& state) {
    PackageStage stage;
    const auto items = prepareBag(static_cast<std::size_t>(state.range(0)));
    auto* grid = openDialog<BagDialog>([&] { return items; }, "str_sell", &MyItemUIEx::sellItem)->grid;

    const float top = grid->minContainerOffset().y;
    float speed = 60;  // units a frame, a hard fling
    for (auto _ : state) {
        const float y = grid->getContentOffset().y;
        if (y + speed > 0 || y + speed < top) speed = -speed;
        grid->setContentOffset({0, y + speed});
        stage.stepFrames();
    }
}
BENCHMARK(flingABag)->Arg(20)->Arg(500)->ArgName("items")->Unit(benchmark::kMicrosecond);

}  // namespace
