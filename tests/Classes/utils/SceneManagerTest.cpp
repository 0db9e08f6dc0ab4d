/*
 * Drives the shared scene manager, loader and director frame by frame and checks which scene runs,
 * which pictures the texture cache holds and whether touches are delivered. The fixture begins
 * each test at the login; show() changes the scene without a transition, while runUntil() steps
 * frames through one that loads in the background. Manager and loader outlive a test, so the
 * destructor stops the load, waits for its threads and only then unloads the groups. Some scenes
 * and transitions take parameters from SharedMapManager, where a test puts them before runScene().
 */
#include "assets/catalogue.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/TouchHold.h"
#include "Classes/utils/FlashTransitionScene.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/MyScene.h"
#include "Classes/utils/SceneManager.h"
#include "engine/draw/Texture.h"
#include "engine/draw/TextureCache.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/TransitionScene.h"
#include "skeleton/Skeleton.h"
#include "tests/skeleton/PackageStage.h"

#include <chrono>
#include <gtest/gtest.h>
#include <thread>

namespace {

class SceneManagerTest : public testing::Test {
protected:
    SceneManagerTest() {
        show(SceneManager::kLogin);
        scenes.setCurrentSceneType(SceneManager::kLogin);
    }
    ~SceneManagerTest() override {
        loader.stopLoad();
        ResourceUnit::waitForThreads();
        for (const char* group : {"login", "camp", "war", "worldmap", "mystery", "story", "map"})
            loader.unloadGroup(group);
    }

    // A failed ASSERT_EQ leaves only this helper; the calling test goes on.
    void show(SceneManager::SceneType type) {
        scenes.runScene(type, SceneManager::kReplace);
        stage.stepFrames();
        ASSERT_EQ(scenes.getCurrentSceneType(), type);
    }
    // Steps frames until the condition holds, at most 10,000 times, so that a change that never
    // ends fails instead of hanging. The sleep gives the loading threads real time while the
    // loader is busy.
    template <class Condition>
    void runUntil(Condition condition) {
        for (int i = 0; i < 10'000 && !condition(); ++i) {
            stage.stepFrames();
            if (loader.getState() == ResourceLoader::kLoading)
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        ASSERT_TRUE(condition());
    }
    // The current scene is null as long as a transition runs, so a scene that is there again marks
    // its end.
    void runToEnd() {
        runUntil([this] { return scenes.getCurrentScene() != nullptr; });
    }
    static bool isLoaded(const ImageData& image) {
        return engine::TextureCache::shared().get(engine::Files::fullPath(image.loadPath)) != nullptr;
    }
    static bool takesTouches() { return engine::Director::shared().getTouchDispatcher().isDelivering(); }

    // Declared first, so the stage is built before the singletons are fetched and before the
    // constructor shows the login.
    PackageStage stage;
    SceneManager& scenes = SceneManager::sharedManager();
    ResourceLoader& loader = *ResourceLoader::sharedLoader();
};

TEST_F(SceneManagerTest, RemembersTheWayBack) {
    show(SceneManager::kCamp);
    show(SceneManager::kFight);
    EXPECT_EQ(scenes.getLastSceneType(), SceneManager::kCamp);
    show(SceneManager::kFight);
    EXPECT_EQ(scenes.getLastSceneType(), SceneManager::kCamp) << "another round is no other place";
    show(SceneManager::kReplay);
    EXPECT_EQ(scenes.getLastSceneType(), SceneManager::kFight);
    // Neither the fights nor the replay count as main scenes, so the camp is still the last one
    // and goBackMainScene() leads there.
    EXPECT_EQ(scenes.getLastMainSceneType(), SceneManager::kCamp);
    scenes.goBackMainScene(SceneManager::kReplace);
    stage.stepFrames();
    EXPECT_TRUE(scenes.getCurrentScene()->isCampScene());
}

TEST_F(SceneManagerTest, LoadsWhatASceneNeedsAndReleasesItWhenTheSceneIsLeft) {
    show(SceneManager::kCamp);
    EXPECT_TRUE(isLoaded(image_camp_back2));
    EXPECT_TRUE(isLoaded(image_ui_login2)) << "the loading bar needs the login's pictures everywhere";
    SharedMapManager::sharedManager().putValue(SPara::kMapSkin, "forest");
    show(SceneManager::kFight);
    EXPECT_FALSE(isLoaded(image_camp_back2));
    EXPECT_TRUE(isLoaded(image_war_back_forest)) << "the picture behind the battle is that of the map";
    show(SceneManager::kLogin);
    EXPECT_FALSE(isLoaded(image_war_back_forest));
    // Takes the skin out of the shared map, where later tests would find it.
    SharedMapManager::sharedManager().getAndRemoveValue(SPara::kMapSkin, "");
}

TEST_F(SceneManagerTest, ReachesTheNextSceneThroughEveryTransition) {
    show(SceneManager::kCamp);
    // The scenes alternate: the first change goes from the camp to the world map, the second back
    // again, so the old picture of one round is the new one of the round before.
    for (const auto transition : {SceneManager::kCommon, SceneManager::kAirShip, SceneManager::kFlash,
                                  SceneManager::kMove, SceneManager::kCommon}) {
        SCOPED_TRACE(transition);
        const bool isInCamp = scenes.getCurrentSceneType() == SceneManager::kCamp;
        const ImageData& oldImage = isInCamp ? image_camp_back2 : image_worldmap;
        const ImageData& newImage = isInCamp ? image_worldmap : image_camp_back2;
        ASSERT_TRUE(isLoaded(oldImage));
        scenes.runScene(isInCamp ? SceneManager::kWorldMap : SceneManager::kCamp, transition);
        stage.stepFrames();
        EXPECT_EQ(scenes.getCurrentScene(), nullptr);
        EXPECT_FALSE(takesTouches());
        // The temporary takes its hold and gives it back at the end of the statement. That must
        // not end the hold of the transition, so touches stay off until the new scene is there.
        TouchHold().hold();  // a dialog that opens and is gone
        EXPECT_FALSE(takesTouches());

        runToEnd();
        EXPECT_EQ(scenes.getCurrentSceneType(), isInCamp ? SceneManager::kWorldMap : SceneManager::kCamp);
        EXPECT_EQ(scenes.getCurrentScene()->getPosition(), engine::Point());
        EXPECT_TRUE(scenes.getCurrentScene()->isRunning());
        EXPECT_FALSE(isLoaded(oldImage));
        EXPECT_TRUE(isLoaded(newImage));
        EXPECT_TRUE(takesTouches());
    }
}

TEST_F(SceneManagerTest, KeepsTheBattlesPicturesBetweenTwoRounds) {
    show(SceneManager::kFight);
    // The references keep the first scene and its texture alive. No new object can get their
    // addresses, so the pointer comparisons at the end really tell old from new.
    const engine::Ref<MyScene> first = scenes.getCurrentScene();
    const engine::Ref<engine::Texture> picture =
        engine::TextureCache::shared().get(engine::Files::fullPath(image_ui_war.loadPath));
    ASSERT_TRUE(picture);
    SharedMapManager::sharedManager().putValue(MyProtocal::kIndex, 2);
    scenes.runScene(SceneManager::kFight, SceneManager::kBattleSwitch);
    stage.stepFrames();
    // The 2 is gone after the first frames: the transition has taken it out of the map, so it
    // can't leak into a later change.
    EXPECT_EQ(SharedMapManager::sharedManager().getAndRemoveValue<int>(MyProtocal::kIndex), 0);
    const auto children = engine::Director::shared().getRunningScene()->getChildren();
    ASSERT_EQ(children.size(), 1u);
    // The index chooses the attachment: with 2, the bone at position 3 shows the frame of its
    // attachment at position 2.
    Bone& number = dynamic_cast<Skeleton&>(*children[0]).getBones().at(3);
    EXPECT_EQ(number.getFrameName(), number.getSetup().attachments.at(2).frame);
    runToEnd();
    EXPECT_NE(scenes.getCurrentScene(), first);
    EXPECT_FALSE(first->isRunning());
    EXPECT_EQ(engine::TextureCache::shared().get(engine::Files::fullPath(image_ui_war.loadPath)), picture);
}

TEST_F(SceneManagerTest, SlidesANewSceneInFromTheSideThatWasAskedFor) {
    show(SceneManager::kCamp);
    // Flag 0 brings the new scene in from positive x and 1 from negative x. The last 0 shows that
    // the 1 before it leaves no trace.
    for (const int flag : {0, 1, 0}) {
        SharedMapManager::sharedManager().putValue(SPara::kFlag, flag);
        scenes.runScene(SceneManager::kWorldMap, SceneManager::kMove);
        stage.stepFrames();
        const engine::Ref<engine::Scene> next =
            dynamic_cast<engine::TransitionScene&>(*engine::Director::shared().getRunningScene())
                .getIncoming();
        // The incoming scene stays at x = 0 until the slide begins, so the sign is read at the
        // first frame that moves it.
        runUntil([&next] { return next->getPositionX() != 0; });
        EXPECT_EQ(next->getPositionX() > 0, flag == 0);
        runToEnd();
        EXPECT_EQ(scenes.getCurrentScene(), next);
        EXPECT_EQ(SharedMapManager::sharedManager().getAndRemoveValue<int>(SPara::kFlag), 0);
    }
}

TEST_F(SceneManagerTest, LeavesATransitionForTheLoginAtAnyMoment) {
    // The numbers of frames cut the transition off at different stages, from its very beginning to
    // late in its course.
    for (const int frames : {1, 10, 60, 90, 110, 150}) {
        SCOPED_TRACE(frames);
        show(SceneManager::kCamp);
        scenes.runScene(SceneManager::kWorldMap, SceneManager::kAirShip);
        // The first step is taken in any case, as the current scene can still be the camp before
        // it. After that, a current scene means the transition is over and there is nothing left
        // to interrupt.
        for (int i = 0; i < frames && !(i > 0 && scenes.getCurrentScene()); ++i)
            stage.stepFrames();
        show(SceneManager::kLogin);
        stage.stepFrames(100);  // the title screen has the player wait for a moment
        EXPECT_TRUE(takesTouches());
        EXPECT_NE(loader.getState(), ResourceLoader::kLoading);
        EXPECT_TRUE(isLoaded(image_login_bg));
        // A picture whose thread was still reading when the scene was left is released in a later
        // frame, so the threads have to finish before frames are stepped for it.
        ResourceUnit::waitForThreads();
        runUntil([] { return !isLoaded(image_worldmap) && !isLoaded(image_camp_back2); });
    }
}

TEST_F(SceneManagerTest, ReplacesATransitionByTheSceneOfASecondOne) {
    show(SceneManager::kCamp);
    scenes.runScene(SceneManager::kWorldMap, SceneManager::kCommon);
    stage.stepFrames(3);
    // A change asked for during a transition gets no transition of its own: after the next frames
    // the mystery scene is already current and loaded.
    scenes.runScene(SceneManager::kMystery, SceneManager::kCommon);
    stage.stepFrames();
    EXPECT_EQ(scenes.getCurrentSceneType(), SceneManager::kMystery);
    EXPECT_TRUE(isLoaded(image_mystery_map1));
}

TEST_F(SceneManagerTest, WaitsForABusyLoaderAndThenLoadsTheScene) {
    show(SceneManager::kCamp);
    scenes.runScene(SceneManager::kWorldMap, SceneManager::kMove);
    // Keeps the loader busy with another group before the transition has had its first frame, so
    // its own load has to wait.
    ASSERT_TRUE(loader.asyncLoadGroup("mystery"));
    stage.stepFrames();
    runToEnd();
    EXPECT_EQ(scenes.getCurrentSceneType(), SceneManager::kWorldMap);
    EXPECT_TRUE(isLoaded(image_worldmap));
}

TEST_F(SceneManagerTest, DoesNotWaitForFilesThatAreMissing) {
    // From here on files are looked up in a folder that lacks the pictures of the fight. Every
    // transition has to reach its end all the same.
    engine::Files::setPackagePath(stage.package());
    for (const auto transition : {SceneManager::kCommon, SceneManager::kAirShip, SceneManager::kFlash,
                                  SceneManager::kBattleSwitch, SceneManager::kMove}) {
        SCOPED_TRACE(transition);
        scenes.runScene(SceneManager::kFight, transition);
        stage.stepFrames();
        runToEnd();
    }
}

}  // namespace
