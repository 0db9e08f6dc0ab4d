// A frame of the camp with all its buildings and walkers, drawn into the recorder.

#include "Classes/data/DataManager.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyScene.h"
#include "tests/skeleton/PackageStage.h"

#include <benchmark/benchmark.h>

namespace {

/// Six classes, of which five stroll about, and two fires.
constexpr char kPlayer[] = R"({
    "base": {"uid": 7, "name": "Ann", "level": 25, "herot": 3, "tutoria": 10000, "worn": ["depot", "barrack"]},
    "hero": {"t": 3},
    "army": {"av_camp": {"10": 5, "20": 5, "30": 5, "40": 5, "50": 5, "60": 5}}})";

void frameOfAFullCamp(benchmark::State& state) {
    {
        PackageStage stage;
        WidgetJsonStorage::shareLayoutStorage()->loadWidgetJson();
        ResourceLoader::sharedLoader()->loadGroup(MyScene::kResource_Common);
        DataManager::SharedManager().initiate(JsonUtil::GetJsonFromString(kPlayer), false);
        SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kReplace);
        stage.stepFrames(120);
        for (auto _ : state)
            stage.stepFrames();
        ResourceLoader::sharedLoader()->reset();
    }
    DataManager::SharedManager().reset();
}
BENCHMARK(frameOfAFullCamp)->Unit(benchmark::kMicrosecond);

}  // namespace
