// Opening a dialog with a full grid of item slots: it must take less than a frame of 33 ms.

#include "Classes/configs/MaterConfig.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/utils/CCLocalizedString.h"
#include "engine/base/Log.h"
#include "tests/Classes/ui/slots/BagDialog.h"
#include "tests/skeleton/PackageStage.h"

#include <benchmark/benchmark.h>

namespace {

void openAFullBag(benchmark::State& state) {
    engine::Log::setSink([](const std::string&) {});
    PackageStage stage;
    CCLocalizedString::Instance()->init("en");
    WidgetJsonStorage::shareLayoutStorage()->loadWidgetJson();
    const auto items = std::make_shared<BattleItems>();
    for (const int id : MaterConfig::sharedConfigs()->getIds())
        items->emplace_back(std::make_shared<BattleItem>())->initiate(id, 12);

    const auto openAndLeave = [&] {
        BagDialog* bag = openDialog<BagDialog>([&] { return items; }, "str_sell", &MyItemUIEx::sellItem);
        bag->grid->setActiveUIByIndex(0);
        stage.stepFrames();
        bag->leaveNow();
    };
    openAndLeave();  // loads the pictures
    for (auto _ : state)
        openAndLeave();
    engine::Log::setSink(nullptr);
}
BENCHMARK(openAFullBag)->Unit(benchmark::kMillisecond);

}  // namespace
