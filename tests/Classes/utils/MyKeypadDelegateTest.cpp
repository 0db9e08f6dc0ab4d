/*
 * Checks where the back key leads: from the camp to the login and from the login out of the game,
 * each after a question in the message box. The fixture fills the texts and the widget layouts,
 * registers the delegate for keys and then plays the player, pressing back and tapping the
 * buttons. Scenes, taps and answers take effect over frames, so the helpers step the stage before
 * anything is checked.
 */
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/WaitIndicator.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyKeypadDelegate.h"
#include "Classes/utils/SceneManager.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/testing/RecordingPlatform.h"
#include "tests/skeleton/PackageStage.h"

#include <gmock/gmock.h>

namespace {

class MyKeypadDelegateTest : public testing::Test {
protected:
    MyKeypadDelegateTest() {
        CCLocalizedString::Instance()->init("en");
        WidgetJsonStorage::shareLayoutStorage()->loadWidgetJson();
        engine::Director::shared().getKeyDispatcher().add(&keys);
    }
    ~MyKeypadDelegateTest() override {
        // Loading runs on over several frames, so it has to end before the groups can be unloaded.
        while (ResourceLoader::sharedLoader()->getState() == ResourceLoader::kLoading)
            stage.stepFrames();
        for (const char* group : {"login", "camp"})
            ResourceLoader::sharedLoader()->unloadGroup(group);
        CCLocalizedString::Instance()->purgeCCLocalizedStringCached();
    }
    void show(SceneManager::SceneType type) {
        SceneManager::sharedManager().runScene(type, SceneManager::kReplace);
        stage.stepFrames();
    }
    void pressBack() {
        stage.back();
        stage.stepFrames();
    }
    static bool isAsked() { return MyMessageBox::isShown(); }
    static engine::Scene* scene() { return engine::Director::shared().getRunningScene(); }
    void answer(bool ok) {
        stage.step(0.5f);  // he reads it first
        const engine::Node* button = MyMessageBox::getInstance()->widget(ok ? "ok" : "cancel");
        // A point just inside the button, turned into stage coordinates, which the tap needs. This
        // holds wherever the box is placed.
        const engine::Point place = button->convertToWorldSpace({10, 10});
        stage.tap(place.x, place.y);
        stage.stepFrames(2);
    }

    PackageStage stage;
    MyKeypadDelegate keys;
};

TEST_F(MyKeypadDelegateTest, LeadsBackToTheLogin) {
    show(SceneManager::kCamp);
    pressBack();
    ASSERT_TRUE(isAsked());
    // The second press must not stack another question; a single no then leaves none open.
    pressBack();
    answer(false);
    EXPECT_FALSE(isAsked()) << "there was one question only";

    WaitIndicator::showWaiting();
    pressBack();
    EXPECT_FALSE(isAsked()) << "the reply may have something to say";
    WaitIndicator::hideWaiting();

    pressBack();
    answer(true);
    EXPECT_TRUE(scene()->isTransition());
    // The change of scene is already under way, so the key must not ask again.
    pressBack();
    EXPECT_FALSE(isAsked());
}

TEST_F(MyKeypadDelegateTest, LeadsHomeToTheCamp) {
    show(SceneManager::kLogin);
    // Button 1 must do nothing and 0 must start the change. The check at the top of the second
    // round is the one that proves the first half.
    for (const int button : {1, 0}) {
        EXPECT_FALSE(scene()->isTransition());
        keys.quitToCampSceneCallback(button, nullptr);
        stage.stepFrames(2);
    }
    EXPECT_TRUE(scene()->isTransition());
}

TEST_F(MyKeypadDelegateTest, LeavesTheGameFromTheLogin) {
    show(SceneManager::kLogin);
    stage.stepFrames(100);  // the title screen has the player wait for a moment
    pressBack();
    answer(true);
    // The platform only records the request, so the test goes on and can see that no scene is
    // running any more.
    EXPECT_THAT(stage.platform().asked, testing::Contains("java gameExit"));
    EXPECT_EQ(scene(), nullptr);
}

}  // namespace
