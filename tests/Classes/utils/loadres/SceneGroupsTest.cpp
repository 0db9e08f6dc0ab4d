/*
 * Loads the resource groups of the scenes one after another through the shared loader, steps the
 * stage until each has come, and fails if anything was logged on the way. The progress shown must
 * not fall while a group loads.
 */
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyScene.h"
#include "engine/base/Log.h"
#include "tests/skeleton/PackageStage.h"

#include <chrono>
#include <gtest/gtest.h>
#include <thread>

// Every picture, atlas and skeleton that the game's scenes name, as the player loads them.
TEST(SceneGroups, LoadWithoutAComplaint) {
    PackageStage stage;
    std::string complaints;
    // The sink holds a reference to a local string, so it has to be taken out again before the
    // test returns.
    engine::Log::setSink([&complaints](const std::string& line) { complaints += line + "\n"; });
    ResourceLoader& loader = *ResourceLoader::sharedLoader();
    for (const char* group : {MyScene::kResource_Login, MyScene::kResource_Story, MyScene::kResource_Common,
                              MyScene::kResource_Map, MyScene::kResource_Camp, MyScene::kResource_War,
                              MyScene::kResource_HeroChoose, MyScene::kResource_SetLayout,
                              MyScene::kResource_WorldMap, MyScene::kResource_Mystery}) {
        EXPECT_TRUE(loader.asyncLoadGroup(group));
        float shown = 0;
        // The limit turns a group that never finishes into a failed state check below.
        for (int i = 0; i < 10'000 && loader.getState() == ResourceLoader::kLoading; ++i) {
            stage.stepFrames();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
            const float next = loader.loadingProcess(0.03f);
            EXPECT_GE(next, shown) << "the bar never goes back";
            shown = next;
        }
        EXPECT_EQ(loader.getState(), ResourceLoader::kIdle);
        loader.unloadGroup(group);
    }
    engine::Log::setSink(nullptr);
    EXPECT_EQ(complaints, "");
}
